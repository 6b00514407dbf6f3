/*
 * Supplies the slides that stand in when the request fails or brings an empty list. They have the
 * shape of the server's slides plus a packaged picture, so the carousel draws both kinds with one
 * component. Texts are looked up at each call through the t that is passed in, and thus follow the
 * current language.
 */
import { type ImageSourcePropType } from 'react-native';
import { type OnboardingSlide as ServerSlide } from 'tavro_library';
import {
  Illustration2,
  Illustration3,
  Illustration4,
  Illustration5,
  Illustration6,
  Illustration7,
  Logo,
} from '../../../assets';

/**
 * CarouselItem draws image and fileAsset independently, so a slide should carry one of them; both
 * would share one box.
 */
export interface OnboardingSlide extends ServerSlide {
  /** A picture that comes with the app. */
  image?: ImageSourcePropType;
}

/** What the app says of itself when the server has no slides. */
export const getDefaultOnboarding = (t: (key: string) => string): OnboardingSlide[] => [
  {
    title: t('onboarding.title.welcome'),
    image: Logo,
    description: t('onboarding.subtitle.welcome'),
  },
  {
    title: t('onboarding.title.yourPlan'),
    image: Illustration2,
    description: t('onboarding.subtitle.yourPlan'),
  },
  {
    title: t('onboarding.title.flexible'),
    image: Illustration3,
    description: t('onboarding.subtitle.flexible'),
  },
  {
    title: t('onboarding.title.manage'),
    image: Illustration4,
    description: t('onboarding.subtitle.manage'),
  },
  {
    title: t('onboarding.title.invite'),
    image: Illustration5,
    description: t('onboarding.subtitle.invite'),
  },
  {
    title: t('onboarding.title.beAwesome'),
    image: Illustration6,
    description: t('onboarding.subtitle.beAwesome'),
  },
  {
    title: t('onboarding.title.glad'),
    image: Illustration7,
    description: t('onboarding.subtitle.glad'),
  },
];
