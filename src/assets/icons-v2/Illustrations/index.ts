export { default as NafathLogo1 } from './nafath_logo_1.png';
export { default as SimActivationIllustration } from './sim_self_activation.png';
export { default as SimSelfActivationHelperImage } from './sim-self-activation-helper.png';
