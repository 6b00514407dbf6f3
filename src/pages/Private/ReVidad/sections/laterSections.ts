/*
 * Wraps each section of the page in later, with loaders that share one dynamic import, so the
 * sections come from a single module.
 */
import { later } from '../../../../components/ErrorBoundary/later';

const loadSections = () => import('./sections');

export const AddonSection = later(async () => (await loadSections()).AddonSection);

export const GamificationContainer = later(
  async () => (await loadSections()).GamificationContainer,
);

export const HistorySection = later(async () => (await loadSections()).HistorySection);

export const SDFSection = later(async () => (await loadSections()).SDFSection);
