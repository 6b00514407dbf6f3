import { navigationRef } from './container';
import { reachInto } from './navigate';
import type { RouteParams } from './routeParams';
import { findWay } from './routes';

interface ResetRoute {
  /** A root route, or one further inside, as "Login". */
  name: string;
  params?: RouteParams;
}

/**
 * Begins the navigation anew, with the last of the routes shown and the others below it. It works on
 * the container: signing in or out removes the very screen that asks for it.
 */
export function resetNavigation(routes: readonly ResetRoute[]) {
  const reset = () =>
    navigationRef.resetRoot({
      index: routes.length - 1,
      routes: routes.map(({ name, params }) => reachInto(findWay(name) ?? [name], params)),
    });
  if (navigationRef.isReady()) return reset();
  const stopWaiting = navigationRef.addListener('ready', () => {
    stopWaiting();
    reset();
  });
}
