import { useEffect } from 'react';
import { BackHandler } from 'react-native';

let stays = 0;

export const mayLeave = () => stays === 0;

/**
 * Keeps the screen while something is under way whose end has to be seen: neither the phone's own way
 * back nor a link leads away from it.
 */
export function useStay(isUnderWay: boolean) {
  useEffect(() => {
    if (!isUnderWay) return undefined;
    stays += 1;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => {
      stays -= 1;
      subscription.remove();
    };
  }, [isUnderWay]);
}
