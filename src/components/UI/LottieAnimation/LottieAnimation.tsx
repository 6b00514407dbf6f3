import {
  loadingSpinner,
  loadingSpinnerV2,
  registerBackground,
  registerLogo,
} from '../../../assets/animations';
import {
  AnimationPlayer,
  type AnimationDocument,
  type AnimationPlayerProps,
} from '../../../platform/animation';
import { useReducedMotion } from '../../overlay/useReducedMotion';

export enum AnimationsEnum {
  LoadingSpinner,
  LoadingSpinnerV2,
  None,
  RegisterLogo,
  RegisterBackground,
}

const documents: Partial<Record<AnimationsEnum, AnimationDocument>> = {
  [AnimationsEnum.LoadingSpinnerV2]: loadingSpinnerV2,
  [AnimationsEnum.RegisterLogo]: registerLogo,
  [AnimationsEnum.RegisterBackground]: registerBackground,
};

/** Those that only adorn a page, with the moment at which they can stand still. */
const adornments: Partial<Record<AnimationsEnum, number>> = {
  [AnimationsEnum.RegisterLogo]: 0.99,
  [AnimationsEnum.RegisterBackground]: 0.5,
};

/** The loading spinner stands in for whatever has no animation of its own. */
export const getSource = (name = AnimationsEnum.LoadingSpinner): AnimationDocument =>
  documents[name] ?? loadingSpinner;

type LottieAnimationProps = Omit<AnimationPlayerProps, 'document'> & {
  /** Which of the app's animations; the loading spinner when not given. */
  name?: AnimationsEnum;
};

/** One of the app's own animations. */
export function LottieAnimation({ name, ...settings }: LottieAnimationProps) {
  const rest = name && adornments[name];
  const stillness = useReducedMotion() && rest && { autoPlay: false, progress: rest };
  return <AnimationPlayer document={getSource(name)} {...settings} {...stillness} />;
}
