import {
  BasketProvider,
  FeatureTogglesProvider,
  FeedbackProvider,
  InboxProvider,
  SessionProvider,
} from 'tavro_library';
import { ErrorBoundary } from '../components/ErrorBoundary/ErrorBoundary';
import { later } from '../components/ErrorBoundary/later';
import { ThemeManager } from '../theme';
import type * as ScreensModule from './Screens';
import { ConfigHandler } from './startUp/ConfigHandler';
import { ErrorFallback } from './startUp/ErrorFallback';
import { SessionHandler } from './startUp/SessionHandler';
import { TextsGate } from './startUp/TextsGate';

/** Most of the app's code. Evaluating it keeps a phone busy, which is best done while it waits anyway. */
const Screens = later(() => {
  // Not a part of its own, or every page would bring along what it shares with this.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const { Screens: Loaded, loadFirstPage } = require('./Screens') as typeof ScreensModule;
  // Drawing it tells of a failure.
  loadFirstPage().catch(() => {});
  return Promise.resolve(Loaded);
});

/**
 * The order of this tree is the order of the start: nothing inside a handler is drawn before the
 * handler has done its part.
 */
export function App() {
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
                      <SessionHandler prepare={Screens.load}>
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
