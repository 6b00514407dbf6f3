import { CommonActions, type NavigationAction } from '@react-navigation/native';
import { navigationRef } from './container';
import { reachInto } from './navigate';
import type { RouteParams } from './routeParams';
import { findWay } from './routes';
import { AppStackScreensEnum } from './screenNames';

interface ResetRoute {
  /** A root route, or one further inside, as "Login". */
  name: string;
  params?: RouteParams;
}

const toRoot = ({ name, params }: ResetRoute) => reachInto(findWay(name) ?? [name], params);

/**
 * Begins the navigation anew, with the last of the routes shown and the others below it. It works on
 * the container: signing in or out removes the very screen that asks for it.
 */
export function resetNavigation(routes: readonly ResetRoute[]) {
  const reset = () =>
    navigationRef.resetRoot({ index: routes.length - 1, routes: routes.map(toRoot) });
  if (navigationRef.isReady()) return reset();
  const stopWaiting = navigationRef.addListener('ready', () => {
    stopWaiting();
    reset();
  });
}

/** Where whoever has bought something goes on. */
export const getTabAfterPurchase = (isUserAuthenticated: boolean): ResetRoute => ({
  name: isUserAuthenticated ? AppStackScreensEnum.MY_TAVRO_STACK : AppStackScreensEnum.SHOP_STACK,
});

/** Begins the tabs below a journey anew, with the given one. The journey stays. */
export function renewTabs(first: ResetRoute) {
  const root = navigationRef.getRootState();
  if (!root) return;
  const { key, index, routes } = root;
  navigationRef.dispatch({
    ...CommonActions.reset({
      index,
      // The type wants either all routes new or none.
      routes: routes.map((route) =>
        route.name === AppStackScreensEnum.APP ? toRoot(first) : route,
      ) as ReturnType<typeof toRoot>[],
    }),
    target: key,
  });
}

/** The arrow of a page that nothing lies below, as when a link has led there, leads to the first page. */
export function leaveLastPage({ type, source }: NavigationAction) {
  if (type === 'GO_BACK' && source && source === navigationRef.getCurrentRoute()?.key)
    resetNavigation([{ name: AppStackScreensEnum.APP }]);
}
