import {
  useNavigationState,
  type NavigationProp,
  type ParamListBase,
  type RouteProp,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState, type ComponentType } from 'react';
import { getHeldRoutes, type RouteRule } from '../../navigation';
import { screenLayout, stackOptions } from './stackOptions';
import { useVisitor } from './useVisitor';

/** What every screen gets, whether it reads it or not. */
export interface PageProps {
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
  /** Leaves the More area for the first tab; only its own screens have it. */
  customBack?: () => void;
  /** What the shop's tab was opened with, such as a category; only the shop's first screen has it. */
  params?: RouteProp<ParamListBase>['params'];
  /** Changes these parameters. */
  shopStackNavigation?: NavigationProp<ParamListBase>;
}

export type Page = ComponentType<PageProps>;

type PropsFromStack = (stack: PageProps) => Partial<PageProps>;

/** A stack that holds those of its routes that the visitor finds. */
export function createRouteStack<Name extends string>(
  routes: Readonly<Record<Name, RouteRule>>,
  pages: Readonly<Record<NoInfer<Name>, Page>>,
  /** What a screen is given of the stack's own. */
  handOn?: Readonly<Partial<Record<NoInfer<Name>, PropsFromStack>>>,
): Page {
  const Stack = createNativeStackNavigator();
  return function RouteStack(stack: PageProps) {
    const { route } = stack;
    const visitor = useVisitor();
    // Until something in it changes, the navigator outside doesn't know what the stack has open.
    const [firstRoute] = useState(() => getHeldRoutes(routes, visitor)[0]);
    const openRoute = useNavigationState((outside) => {
      const { state } = outside.routes.find(({ key }) => key === route.key) ?? {};
      return state?.routes.at(state.index ?? -1)?.name;
    });
    return (
      <Stack.Navigator screenOptions={stackOptions} screenLayout={screenLayout}>
        {getHeldRoutes(routes, visitor, openRoute ?? firstRoute).map((name) => {
          const Screen: Page = pages[name];
          const getProps = handOn?.[name];
          return getProps ? (
            <Stack.Screen key={name} name={name}>
              {(props) => <Screen {...props} {...getProps(stack)} />}
            </Stack.Screen>
          ) : (
            <Stack.Screen key={name} name={name} component={Screen} />
          );
        })}
      </Stack.Navigator>
    );
  };
}
