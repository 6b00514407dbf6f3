export { type AnimationDocument, type AnimationPlayerProps } from './animationPlayer';
export { AnimationPlayer } from './WebPlayer';
