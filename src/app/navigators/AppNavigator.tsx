import { useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useLayoutEffect, useState } from 'react';
import { onSessionEnd, useSession } from 'tavro_library';
import { AppStackScreensEnum, getTabNavigatorName, setVisitor } from '../../navigation';
import { journeyPages } from './pages';
import { screenLayout, stackOptions } from './stackOptions';
import { TabNavigator } from './TabNavigator';
import { useForcedLogout } from './useForcedLogout';
import { useVisitor } from './useVisitor';

const Root = createNativeStackNavigator();

/**
 * Another role gets tabs of its own, which begin at their first, and so does the next user. Those below
 * the result of a checkout load what it has changed, so they begin when they are first seen.
 */
function RoleTabs() {
  const isFocused = useIsFocused();
  const [wasSeen, setWasSeen] = useState(isFocused);
  if (isFocused && !wasSeen) setWasSeen(true);
  const name = getTabNavigatorName(useSession().session.role);
  const [users, setUsers] = useState(0);
  useEffect(() => onSessionEnd(() => setUsers((count) => count + 1)), []);
  return wasSeen && <TabNavigator key={`${name}/${users}`} />;
}

/** The tabs of the session's role, and the journeys that cover the whole screen. */
export function AppNavigator() {
  const visitor = useVisitor();
  useLayoutEffect(() => setVisitor(visitor));
  useForcedLogout();

  return (
    <Root.Navigator screenOptions={stackOptions} screenLayout={screenLayout}>
      <Root.Screen name={AppStackScreensEnum.APP} component={RoleTabs} />
      {Object.entries(journeyPages).map(([name, component]) => (
        // Left by its own buttons, not by a swipe.
        <Root.Screen
          key={name}
          name={name}
          component={component}
          options={{ gestureEnabled: false }}
        />
      ))}
    </Root.Navigator>
  );
}
