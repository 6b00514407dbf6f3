import {
  getFocusedRouteNameFromRoute,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import type { TabRule } from '../../../navigation';

/** Whether the bar shows on the screen that a tab shows. */
export function getTabBarVisibility({ bar }: TabRule, route: RouteProp<ParamListBase>): boolean {
  if (typeof bar === 'string') return bar === 'everywhere';
  const screen = getFocusedRouteNameFromRoute(route) ?? '';
  return 'onlyOn' in bar ? bar.onlyOn.includes(screen) : !bar.exceptOn.includes(screen);
}
