export { default as IllustrationAccountAvatar } from './accountAvatar.png';
export { default as IllustrationAvatar } from './avatar.png';
export { default as IllustrationAvatar2 } from './avatar2.png';
export { default as IllustrationAvatar3 } from './avatar3.png';
export { default as IllustrationEmptyBasket } from './emptyBasket.png';
export { default as IllustrationError } from './Illustration_error.png';
export { default as IllustrationReVidadError } from './illustration_reVidad_error.png';
export { default as IllustrationUserAvatar } from './userAvatar.png';
