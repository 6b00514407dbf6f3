import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import {
  BasketProvider,
  FeatureTogglesProvider,
  FeedbackProvider,
  InboxProvider,
  SessionProvider,
  useFeedbackOperations,
} from 'tavro_library';
import { BadgeContextProvider } from '../components/BadgeContext/BadgeContext';
import { BasketManager } from '../components/Basket/BasketManager';
import { ErrorBoundary } from '../components/ErrorBoundary/ErrorBoundary';
import { OverlayHost } from '../components/overlay/OverlayHost';
import { Spinner } from '../components/UI/Spinner/Spinner';
import { ThemeManager } from '../theme';
import { loadFirstPage } from './navigators/firstPages';
import { Routes } from './Routes';
import { ConfigHandler } from './startUp/ConfigHandler';
import { ErrorFallback } from './startUp/ErrorFallback';
import { SessionHandler } from './startUp/SessionHandler';
import { TextsGate } from './startUp/TextsGate';
import { VersionCheck } from './startUp/VersionCheck';

/**
 * The order of this tree is the order of the start: nothing inside a handler is drawn before the
 * handler has done its part.
 */
export function App() {
  useEffect(() => {
    // Needed only after the session, but fetched beside it.
    loadFirstPage().catch(() => {});
  }, []);

  return (
    <ThemeManager>
      <TextsGate>
        <ErrorBoundary fallback={(resetError) => <ErrorFallback resetError={resetError} />}>
          <ConfigHandler>
            <FeatureTogglesProvider>
              <FeedbackProvider>
                <SessionProvider>
                  <InboxProvider>
                    <BasketProvider>
                      <SessionHandler>
                        <Screens />
                      </SessionHandler>
                    </BasketProvider>
                  </InboxProvider>
                </SessionProvider>
              </FeedbackProvider>
            </FeatureTogglesProvider>
          </ConfigHandler>
        </ErrorBoundary>
      </TextsGate>
    </ThemeManager>
  );
}

/** What is drawn once it is clear who uses the app. */
function Screens() {
  const { isLoading } = useFeedbackOperations();
  return (
    <>
      <OverlayHost>
        <BasketManager>
          <VersionCheck>
            <BadgeContextProvider>
              <SafeAreaProvider>
                <Routes />
              </SafeAreaProvider>
            </BadgeContextProvider>
          </VersionCheck>
        </BasketManager>
      </OverlayHost>
      {isLoading && <Spinner />}
    </>
  );
}
