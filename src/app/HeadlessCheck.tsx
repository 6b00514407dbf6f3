import '../texts';
import type * as AppModule from './App';
import { setupRemoteConfig } from './startUp/remoteConfig';

/**
 * Evaluating the app keeps a phone busy for a good while: what it needs from outside is asked for
 * first, the texts when the code loads and the operator's values here.
 */
function Start() {
  void setupRemoteConfig();
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const { App } = require('./App') as typeof AppModule;
  return <App />;
}

/** The system also starts the app without a screen, to hand it a push in the background. */
export const HeadlessCheck = ({ isHeadless = false }: { isHeadless?: boolean }) =>
  isHeadless ? null : <Start />;
