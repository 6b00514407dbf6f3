import { useFeatureTogglesContext } from 'tavro_library';
import { Onboarding } from './Onboarding';
import { OnboardingV2 } from './OnboardingV2';

/** The first screen of everyone who isn't signed in. */
export const OnboardingWrapper = () =>
  useFeatureTogglesContext().isTvr8729Enabled ? <OnboardingV2 /> : <Onboarding />;
