import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

interface Tab {
  navigation: NavigationProp<ParamListBase>;
  route: { key: string };
}

/**
 * Tells a tab that it was left, or is open again. A tab is never taken down, so what a flow has left in
 * it has to go by itself. Below a checkout it stays open: the way back leads to what was there.
 */
export function useOnTabSwitch(
  { navigation, route: { key } }: Tab,
  onSwitch: (isOpen: boolean) => void,
) {
  const tell = useEffectEvent(onSwitch);
  useEffect(() => {
    let wasOpen = true;
    return navigation.addListener('state', ({ data: { state } }) => {
      const isOpen = state.routes[state.index]?.key === key;
      if (isOpen !== wasOpen) tell(isOpen);
      wasOpen = isOpen;
    });
  }, [navigation, key]);
}
