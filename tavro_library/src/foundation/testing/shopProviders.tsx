/*
 * Wraps its children in the feature flags, the session and the basket, in that order from the
 * outside in, so that the basket's provider stands within the session's and both within the flags.
 */
import type { ReactNode } from 'react';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from '../flags/FeatureToggles';
import { BasketProvider } from '../holders/shopBasket';
import { SessionProvider } from '../session/SessionProvider';

/**
 * The spread comes first, so the three flags below it win over their defaults.
 */
const FLAGS = {
  ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
  enableStockManagement: true,
  isPelmar1855LoyaltyIt2Enabled: true,
  isTvr2532Enabled: true,
};

/** What stands around the screens of the shop, for tests. */
export const ShopProviders = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={FLAGS}>
    <SessionProvider>
      <BasketProvider>{children}</BasketProvider>
    </SessionProvider>
  </FeatureTogglesContext>
);
