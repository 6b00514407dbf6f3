import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createStore } from 'tavro_library';

const isAskedFor = createStore(false);
void AccessibilityInfo.isReduceMotionEnabled().then(isAskedFor.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', isAskedFor.set);

/** Whether the phone is set so that nothing moves across the screen. */
export const useReducedMotion = () => useSyncExternalStore(isAskedFor.subscribe, isAskedFor.get);

interface Away {
  opacity?: number;
  translateX?: number;
  translateY?: number;
}

/** How a view differs from its place while it is away: where nothing is to move, it fades there. */
export function useCalmWay(away: Away): Away {
  const isMotionReduced = useReducedMotion();
  return isMotionReduced && (away.translateX || away.translateY) ? { opacity: 0 } : away;
}
