import '../texts';
import type * as AppModule from './App';
import { setupRemoteConfig } from './startUp/remoteConfig';

void setupRemoteConfig();

/**
 * Evaluating the app keeps a phone busy for a good while, so it waits for the first drawing: by then
 * the texts and the operator's values have been asked for.
 */
function Start() {
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const { App } = require('./App') as typeof AppModule;
  return <App />;
}

/** The system also starts the app without a screen, to hand it a push in the background. */
export const HeadlessCheck = ({ isHeadless = false }: { isHeadless?: boolean }) =>
  isHeadless ? null : <Start />;
