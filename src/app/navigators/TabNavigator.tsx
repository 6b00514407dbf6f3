import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useFeedbackOperations } from 'tavro_library';
import { getHeldRoutes, getTabOfLink, getTabs } from '../../navigation';
import { getLaunchLink } from '../../platform/links';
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
  // Who comes by a link to another tab needn't wait for the first one.
  const [linked] = useState(() => getTabOfLink({ ...visitor, link: { url: getLaunchLink() } }));
  const tabs = getHeldRoutes(getTabs(visitor), visitor);

  // What was loading for these tabs must not cover the next ones. Under a checkout that signs its
  // buyer in, the loading is that of the checkout.
  const leave = useEffectEvent(() => {
    if (isLoading && isFocused) hideLoading();
  });
  useEffect(() => () => leave(), []);

  return (
    <Tabs.Navigator
      initialRouteName={tabs.find((name) => name === linked?.name)}
      tabBar={(props) => <TabBarWithBasket {...props} />}
      screenOptions={{ headerShown: false }}
      screenLayout={screenLayout}
    >
      {tabs.map((name) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={tabPages[name]}
          initialParams={name === linked?.name ? linked.params : undefined}
        />
      ))}
    </Tabs.Navigator>
  );
}
