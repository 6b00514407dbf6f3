import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { useFeedbackOperations } from 'tavro_library';
import { getHeldRoutes, getTabs } from '../../navigation';
import { tabPages } from './pages';
import { screenLayout } from './stackOptions';
import { TabBarWithBasket } from './tabBar/TabBarWithBasket';
import { useVisitor } from './useVisitor';

const Tabs = createBottomTabNavigator();

/** The tabs that the visitor finds. */
export function TabNavigator() {
  const visitor = useVisitor();
  const { isLoading, hideLoading } = useFeedbackOperations();
  const isFocused = useIsFocused();

  // What was loading for these tabs must not cover the next ones, whose own loading begins before any
  // later effect. Under a checkout that signs its buyer in, the loading is that of the checkout.
  const leave = useEffectEvent(() => {
    if (isLoading && isFocused) hideLoading();
  });
  useLayoutEffect(() => () => leave(), []);

  return (
    <Tabs.Navigator
      tabBar={(props) => <TabBarWithBasket {...props} />}
      screenOptions={{ headerShown: false }}
      screenLayout={screenLayout}
    >
      {getHeldRoutes(getTabs(visitor), visitor).map((name) => (
        <Tabs.Screen key={name} name={name} component={tabPages[name]} />
      ))}
    </Tabs.Navigator>
  );
}
