export type { AnimationDocument, AnimationPlayerProps } from './animationPlayer';
export { AnimationPlayer } from './WebPlayer';
