export * from './checkout';
export * from './help';
export * from './links/openLink';
export * from './links/pages';
export * from './links/parseLink';
export * from './navigate';
export * from './screenNames';
