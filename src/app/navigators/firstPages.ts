import { isLinkToShopList } from '../../navigation';
import { getLaunchLink } from '../../platform/links';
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

/** What most links lead to. */
export const Shop = page(() => import('../../pages/Private/Shop/Shop').then(({ Shop }) => Shop));

async function findFirstPage() {
  const link = getLaunchLink();
  if (link) return isLinkToShopList(link) ? Shop : undefined;
  return (await loadSession()) ? Home : Onboarding;
}

/** Loads the page that will come first while the start is still under way. */
export const loadFirstPage = async () => (await findFirstPage())?.load();
