export * from './foundation/helpers/dates';
export * from './foundation/helpers/mobileNumberValidations';
export * from './foundation/helpers/money';
export * from './foundation/helpers/phoneNumbers';
export * from './foundation/languages';
