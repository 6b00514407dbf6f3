export { loadingSpinner } from './loadingSpinner';
export { loadingSpinnerV2 } from './loadingSpinnerV2';
export { registerBackground } from './registerBackground';
export { registerLogo } from './registerLogo';
