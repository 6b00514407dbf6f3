import type { NavigationState, PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppStackScreensEnum, getHeldRoutes, stacks } from '../../navigation';
import type { Page, PageProps } from './createRouteStack';
import { stackOptions, withLoading } from './stackOptions';
import { useVisitor } from './useVisitor';

type MoreRoute = keyof typeof stacks.More;
type NewRoutes = PartialState<NavigationState>['routes'];

/** These are left one step at a time, like any other screen. */
const goesBackOneStep: readonly string[] = [
  AppStackScreensEnum.HELP_STACK,
  AppStackScreensEnum.PAYMENT_PREFERENCES_ADD,
];

/** The stack behind the More menu. */
export function createMoreStack(pages: Readonly<Record<MoreRoute, Page>>): Page {
  const Stack = createNativeStackNavigator();

  return function MoreStack({ navigation }: PageProps) {
    const visitor = useVisitor();

    /** Shows the first tab, and lets the More area begin anew the next time. */
    const customBack = () => {
      const routes = navigation
        .getState()
        ?.routes.map((route) =>
          route.name === AppStackScreensEnum.MORE_STACK ? { name: route.name } : route,
        );
      // The type wants either all routes new or none.
      if (routes) navigation.reset({ index: 0, routes: routes as NewRoutes });
    };

    return (
      <Stack.Navigator screenOptions={stackOptions} screenLayout={withLoading}>
        {getHeldRoutes(stacks.More, visitor).map((name) => {
          const Page = pages[name];
          return (
            <Stack.Screen key={name} name={name}>
              {(props) => (
                <Page
                  {...props}
                  customBack={goesBackOneStep.includes(name) ? undefined : customBack}
                />
              )}
            </Stack.Screen>
          );
        })}
      </Stack.Navigator>
    );
  };
}
