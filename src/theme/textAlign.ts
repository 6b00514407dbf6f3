import { Platform, type TextStyle } from 'react-native';

type TextAlign = TextStyle['textAlign'];

const PAGE_NAMES: Record<string, string> = { left: 'start', right: 'end' };

/** Phones take "left" for the side where the line starts; the page has a name of its own for it. */
export const alignText = (align: TextAlign): TextAlign =>
  Platform.OS === 'web' ? ((PAGE_NAMES[align ?? ''] ?? align) as TextAlign) : align;
