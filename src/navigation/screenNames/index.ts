export * from './appStack';
export * from './authStack';
export * from './helpStack';
export * from './homeStack';
export * from './mirelStack';
export * from './rechargeStack';
export * from './shopCategories';
export * from './shopStack';
