import { lazy } from 'react';

// The plans are what customers open the home for: nothing else is loaded before them.
const loadSections = () => import('./sections');

export const GamificationContainer = lazy(async () => ({
  default: (await loadSections()).GamificationContainer,
}));

export const HistorySection = lazy(async () => ({
  default: (await loadSections()).HistorySection,
}));

export const SDFSection = lazy(async () => ({ default: (await loadSections()).SDFSection }));
