import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Takes the press of Android's back button while the screen is shown. */
export function useBackButton(onPress: () => void) {
  const isFocused = useIsFocused();
  const press = useEffectEvent(onPress);
  useEffect(() => {
    if (!isFocused) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      press();
      return true;
    });
    return () => subscription.remove();
  }, [isFocused]);
}
