import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';

/** Parameters of a route; `screen` and `params` reach into the navigator that the route holds. */
export type RouteParams = { [name: string]: unknown };

export type Navigate = (name: string, params?: RouteParams) => void;

/** The app's one navigation container, also for code outside the screens. */
export const navigationRef =
  createNavigationContainerRef<Record<string, RouteParams | undefined>>();

const isRecord = (value: unknown): value is RouteParams =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Returns to a route that is open already instead of opening a second one, at every depth. */
export function withPop(params?: RouteParams): RouteParams | undefined {
  if (!params || !('screen' in params)) return params;
  const inner = isRecord(params.params) ? withPop(params.params) : params.params;
  return { ...params, params: inner, pop: true };
}

/** Opens a route by name in whichever mounted navigator holds it. */
export const navigate: Navigate = (name, params) => {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(CommonActions.navigate({ name, params: withPop(params), pop: true }));
};
