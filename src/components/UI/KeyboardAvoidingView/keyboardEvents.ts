import { Platform } from 'react-native';

/** iPhones tell before the keyboard moves, other phones only afterwards. */
const moment = Platform.OS === 'ios' ? 'Will' : 'Did';

export const showEvent = `keyboard${moment}Show` as const;
export const hideEvent = `keyboard${moment}Hide` as const;
