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

/** The loading spinner stands in for whatever has no animation of its own. */
export const getSource = (name = AnimationsEnum.LoadingSpinner): AnimationDocument =>
  documents[name] ?? loadingSpinner;

type LottieAnimationProps = Omit<AnimationPlayerProps, 'document'> & {
  /** Which of the app's animations; the loading spinner when not given. */
  name?: AnimationsEnum;
};

/** One of the app's own animations. */
export const LottieAnimation = ({ name, ...settings }: LottieAnimationProps) => (
  <AnimationPlayer document={getSource(name)} {...settings} />
);
