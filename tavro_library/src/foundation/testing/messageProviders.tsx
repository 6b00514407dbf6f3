/*
 * Nests the providers so that the session and the inbox both sit under the feature toggles, which
 * are the defaults with two switched on; the inbox provider can also read the session around it.
 */
import type { ReactNode } from 'react';
import { DEFAULT_FEATURE_TOGGLES_CONTEXT, FeatureTogglesContext } from '../flags/FeatureToggles';
import { InboxProvider } from '../holders/inboxBadge';
import { SessionProvider } from '../session/SessionProvider';

const FLAGS = {
  ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
  enabledNotificationsProductTranslations: true,
  enableCampaignOfffersProductDetailsPage: true,
};

/** What stands around the messages of a line, for tests. */
export const MessageProviders = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={FLAGS}>
    <SessionProvider>
      <InboxProvider>{children}</InboxProvider>
    </SessionProvider>
  </FeatureTogglesContext>
);
