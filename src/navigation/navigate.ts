import {
  CommonActions,
  StackActions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { getJourneys, navigationRef } from './container';
import { isRouteParams, type RouteParams } from './routeParams';
import { findWay, holdsScreens } from './routes';
import { AppStackScreensEnum } from './screenNames';
import type { ParamsOf } from './screenParams';
import { forgetWaiting, goOnceLeft, mayLeave } from './stay';
import type { Visitor } from './visitor';

/** For names and parameters that come from outside. */
export type Navigate = (name: string, params?: RouteParams) => void;

let visitor: Visitor | undefined;

/** The navigators say for whom they are drawn. */
export const setVisitor = (drawnFor: Visitor) => void (visitor = drawnFor);

/** Returns to a route that is open already instead of opening a second one, at every depth. */
function withPop(params?: RouteParams): RouteParams | undefined {
  if (!params || !('screen' in params)) return params;
  const inner = isRouteParams(params.params) ? withPop(params.params) : params.params;
  return { ...params, params: inner, pop: true };
}

/** Reaches from the first of the routes, one inside the other, into the last. */
export function reachInto([outermost = '', ...inside]: readonly string[], params?: RouteParams) {
  const nested = inside.reduceRight<RouteParams | undefined>(
    (inner, screen) => ({ screen, params: inner }),
    params,
  );
  return { name: outermost, params: nested };
}

type State = NavigationState | PartialState<NavigationState>;

const isMounted = (state: State | undefined, name: string): boolean =>
  state?.routeNames?.includes(name) ||
  state?.routes.some((route) => isMounted(route.state, name)) ||
  false;

const isInOpenStack = (state: State | undefined, name: string): boolean => {
  if (!state) return false;
  const open = state.routes[state.index ?? state.routes.length - 1];
  return (
    (state.type === 'stack' && state.routeNames?.includes(name)) || isInOpenStack(open?.state, name)
  );
};

/** The help lies above a journey, and a journey is not left for one of its own pages. */
const leavesJourney = (name: string) =>
  name !== AppStackScreensEnum.JOURNEY_HELP && !isInOpenStack(getJourneys().at(-1)?.state, name);

/** Whether to go there now. Where a page has to stay, `go` follows once that was left. */
function mayGoTo(name: string, go: () => void) {
  if (!leavesJourney(name)) return true;
  if (!mayLeave()) {
    goOnceLeft(go);
    return false;
  }
  forgetWaiting();
  return true;
}

/**
 * Opens a route by name, the nearest when several have it; where a page has to stay, once that was left.
 * A route that the user's role lacks changes nothing: the container would open the tab all the same and
 * show its first screen.
 */
export const navigate = <Name extends string>(name: Name, given?: ParamsOf<Name>): void => {
  const params = given as RouteParams | undefined;
  if (!navigationRef.isReady() || !visitor) return;
  const way = findWay(name, visitor);
  if (!way || !holdsScreens(name, params, visitor)) return;
  if (!mayGoTo(name, () => navigate(name, given))) return;
  // A tab that was never shown has no navigator yet that would know the name.
  const target = isMounted(navigationRef.getRootState(), name)
    ? { name, params }
    : reachInto(way, params);
  navigationRef.dispatch(
    CommonActions.navigate(target.name, withPop(target.params), { pop: true }),
  );
};

/**
 * Opens one more screen of a route, also above one that is open; where a page has to stay, once that was
 * left. Does nothing, and says so, where no open stack has the route.
 */
export function push<Name extends string>(name: Name, params?: ParamsOf<Name>): boolean {
  if (!navigationRef.isReady() || !isInOpenStack(navigationRef.getRootState(), name)) return false;
  if (mayGoTo(name, () => push(name, params)))
    navigationRef.dispatch(StackActions.push(name, params));
  return true;
}
