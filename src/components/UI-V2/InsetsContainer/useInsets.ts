import { use } from 'react';
import {
  initialWindowMetrics,
  SafeAreaInsetsContext,
  type EdgeInsets,
} from 'react-native-safe-area-context';

const NONE: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The space that the phone keeps for itself; also for what stands outside the provider of it. */
export const useInsets = (): EdgeInsets =>
  use(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? NONE;
