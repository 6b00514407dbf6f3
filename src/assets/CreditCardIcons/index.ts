export { default as AmexIcon } from './amex.png';
export { default as MadaIcon } from './mada.png';
export { default as MastercardIcon } from './mastercard.png';
export { default as VisaIcon } from './visa.png';
