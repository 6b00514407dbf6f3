export { default as AmericanExpressIcon } from './americanExpress.png';
export { default as DiscoverIcon } from './discover.png';
export { default as MasterCardIcon } from './mastercard.png';
export { default as RuPayIcon } from './ruPay.png';
export { default as VisaIconV2 } from './visa.png';
