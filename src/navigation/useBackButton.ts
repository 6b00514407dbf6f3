import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/**
 * Takes the press of Android's back button while the page is shown. What has begun last comes first, also
 * after another page was above.
 */
export function useBackButton(onPress: () => void, isOn = true) {
  const navigation = use(NavigationContext);
  const press = useEffectEvent(() => {
    if (navigation?.isFocused() === false) return false;
    onPress();
    return true;
  });
  useEffect(() => {
    if (!isOn) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => subscription.remove();
  }, [isOn]);
}
