export { default as HelpIcon } from './help.png';
export { default as MirelMenuIcon } from './mirel.png';
export { default as MoreMenuIcon } from './more.png';
export { default as ProfileMenuIcon } from './profile.png';
export { default as ReVidadIcon } from './home.png';
export { default as SearchMenuIcon } from './search.png';
export { default as ShopIcon } from './shop.png';
