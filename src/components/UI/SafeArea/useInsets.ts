import { use } from 'react';
import { SafeAreaInsetsContext, type EdgeInsets } from 'react-native-safe-area-context';

const NONE: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The device's safe-area insets; none where nothing measures them, as on the page of a crashed app. */
export const useInsets = (): EdgeInsets => use(SafeAreaInsetsContext) ?? NONE;
