/*
 * Plays an animation with Lottie's native view, which calls the document `source`.
 */
import LottieView from 'lottie-react-native';
import type { AnimationPlayerProps } from './animationPlayer';

export const AnimationPlayer = ({ document, ...props }: AnimationPlayerProps) => (
  <LottieView source={document} {...props} />
);
