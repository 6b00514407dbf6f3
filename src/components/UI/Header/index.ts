export { HeaderButton, HeaderButtonEnum } from './HeaderButton';
export { StepperHeader } from './StepperHeader';
