import { loadSession } from '../startUp/sessionStore';
import { page } from './page';

/** What customers see first. */
export const Home = page(() => import('../../pages/Private/ReVidad/Home').then(({ Home }) => Home));

/** What everyone else sees first. */
export const Onboarding = page(() =>
  import('../../pages/Private/Onboarding/OnboardingWrapper').then(
    ({ OnboardingWrapper }) => OnboardingWrapper,
  ),
);

/** Loads the page that will come first while the start is still under way. */
export async function loadFirstPage(): Promise<void> {
  await ((await loadSession()) ? Home : Onboarding).load();
}
