import {
  getFocusedRouteNameFromRoute,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import type { TabRule } from '../../../navigation';

/** Whether the bar shows on the screen that a tab shows. */
export function getTabBarVisibility({ bar }: TabRule, route: RouteProp<ParamListBase>): boolean {
  if (typeof bar === 'string') return bar === 'shown';
  const screen = getFocusedRouteNameFromRoute(route) ?? '';
  return 'only' in bar ? bar.only.includes(screen) : !bar.except.includes(screen);
}
