export { AddonSection } from './AddonSection';
export { GamificationContainer } from './GamificationContainer';
export { HistorySection } from './HistorySection';
export { SDFSection } from './SDFSection';
