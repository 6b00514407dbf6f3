import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect, useEffectEvent } from 'react';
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

  // What was loading for these tabs must not cover the next ones.
  const leave = useEffectEvent(() => {
    if (isLoading) hideLoading();
  });
  useEffect(() => () => leave(), []);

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
