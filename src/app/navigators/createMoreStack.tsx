import type { NavigationState, PartialState } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { AppStackScreensEnum, getHeldRoutes, isSignedIn, stacks } from '../../navigation';
import type { Page, PageProps } from './createRouteStack';
import { screenLayout, stackOptions } from './stackOptions';
import { useVisitor } from './useVisitor';
import { WithAccountHeader } from './WithAccountHeader';

type MoreRoute = keyof typeof stacks.More;
type NewRoutes = PartialState<NavigationState>['routes'];

interface MoreScreen {
  /** Stands below the account header while someone is signed in. */
  hasAccountHeader?: boolean;
  /** Left one step at a time, like any other screen, instead of for the first tab. */
  goesBackOneStep?: boolean;
}

const screens: Readonly<Record<MoreRoute, MoreScreen>> = {
  Search: { hasAccountHeader: true },
  HelpStack: { goesBackOneStep: true },
  Inbox: { hasAccountHeader: true },
  myOrder: { hasAccountHeader: true },
  Rewards: { hasAccountHeader: true },
  EarnRewards: {},
  PaymentPreferences: { hasAccountHeader: true },
  AddPaymentPreferences: { goesBackOneStep: true },
  History: { hasAccountHeader: true },
};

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
      <Stack.Navigator screenOptions={stackOptions} screenLayout={screenLayout}>
        {getHeldRoutes(stacks.More, visitor).map((name) => {
          const Page = pages[name];
          const { hasAccountHeader, goesBackOneStep } = screens[name];
          return (
            <Stack.Screen key={name} name={name}>
              {(props) => {
                const page = (
                  <Page {...props} customBack={goesBackOneStep ? undefined : customBack} />
                );
                return hasAccountHeader && isSignedIn(visitor) ? (
                  <WithAccountHeader>{page}</WithAccountHeader>
                ) : (
                  page
                );
              }}
            </Stack.Screen>
          );
        })}
      </Stack.Navigator>
    );
  };
}
