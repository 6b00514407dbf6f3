import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useState } from 'react';

interface Tab {
  navigation: NavigationProp<ParamListBase>;
  route: { key: string };
}

/**
 * Whether the tab is the one that is open, be it below a checkout, from which the way back leads to what
 * was there. A tab is never taken down: what a flow has left behind has to go by itself.
 */
export function useIsOpenTab({ navigation, route: { key } }: Tab): boolean {
  const [isOpen, setIsOpen] = useState(true);
  useEffect(
    () =>
      navigation.addListener('state', ({ data: { state } }) =>
        setIsOpen(state.routes[state.index]?.key === key),
      ),
    [navigation, key],
  );
  return isOpen;
}
