import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createStore } from 'tavro_library';

const isAskedFor = createStore(false);
void AccessibilityInfo.isReduceMotionEnabled().then(isAskedFor.set);
AccessibilityInfo.addEventListener('reduceMotionChanged', isAskedFor.set);

/** Whether the phone is set so that nothing moves across the screen. */
export const useReducedMotion = () => useSyncExternalStore(isAskedFor.subscribe, isAskedFor.get);
