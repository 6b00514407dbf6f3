/*
 * Wraps each section of the page in later over one shared dynamic import, and gives the games'
 * container a shimmer card of its own as second argument.
 */
import { later } from '../../../../components/ErrorBoundary/later';
import { GamificationContainerShimmer } from './GamificationContainerShimmer';

const loadSections = () => import('./sections');

export const AddonSection = later(async () => (await loadSections()).AddonSection);

export const GamificationContainer = later(
  async () => (await loadSections()).GamificationContainer,
  <GamificationContainerShimmer isLoading />,
);

export const HistorySection = later(async () => (await loadSections()).HistorySection);

export const SDFSection = later(async () => (await loadSections()).SDFSection);
