import {
  useNavigationState,
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { getHeldRoutes, type RouteRule } from '../../navigation';
import { screenLayout, stackOptions } from './stackOptions';
import { useVisitor } from './useVisitor';

/** What every screen gets, whether it reads it or not. */
export interface PageProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
  /** Leaves the More area for the first tab; only its own screens have it. */
  customBack?: () => void;
}

export type Page = ComponentType<PageProps>;

/** A stack that holds those of its routes that the visitor finds. */
export function createRouteStack<Name extends string>(
  routes: Readonly<Record<Name, RouteRule>>,
  pages: Readonly<Record<NoInfer<Name>, Page>>,
): Page {
  const Stack = createNativeStackNavigator();
  return function RouteStack({ route }: PageProps) {
    const visitor = useVisitor();
    const openRoute = useNavigationState((outside) => {
      const { state } = outside.routes.find(({ key }) => key === route.key) ?? {};
      return state?.routes.at(state.index ?? -1)?.name;
    });
    return (
      <Stack.Navigator screenOptions={stackOptions} screenLayout={screenLayout}>
        {getHeldRoutes(routes, visitor, openRoute).map((name) => (
          <Stack.Screen key={name} name={name} component={pages[name]} />
        ))}
      </Stack.Navigator>
    );
  };
}
