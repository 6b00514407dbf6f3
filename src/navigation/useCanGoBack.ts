import { useNavigation } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { navigationRef } from './container';

const subscribe = (onChange: () => void) => navigationRef.addListener('state', onChange);

/** Whether anything lies below the screen; follows what changes further out, as a link being opened. */
export function useCanGoBack(): boolean {
  const navigation = useNavigation();
  return useSyncExternalStore(subscribe, () => navigation.canGoBack());
}
