import { createNavigationContainerRef } from '@react-navigation/native';
import type { RouteParams } from './routeParams';
import { AppStackScreensEnum } from './screenNames';

/** The app's one navigation container, also for code outside the screens. */
export const navigationRef =
  createNavigationContainerRef<Record<string, RouteParams | undefined>>();

const getRootRoutes = () =>
  (navigationRef.isReady() ? navigationRef.getRootState()?.routes : undefined) ?? [];

/** The tab that is shown, or lies below a journey. */
export function getOpenTab(): string | undefined {
  const tabs = getRootRoutes()[0]?.state;
  return tabs ? tabs.routes[tabs.index ?? 0]?.name : undefined;
}

/** The journeys that cover the tabs, such as a checkout, from the lowest up. */
export const getJourneys = () =>
  getRootRoutes().filter(({ name }) => name !== AppStackScreensEnum.APP);
