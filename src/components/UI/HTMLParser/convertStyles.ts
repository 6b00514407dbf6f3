import { type TextStyle } from 'react-native';
import { alignText } from '../../../theme';

const BOLD = /^(bold|bolder|[6-9]00)$/;
const ALIGNMENTS = ['left', 'right', 'center', 'justify'] as const;
const LINES = ['underline', 'line-through'] as const;

/** How the inline styles that make sense on a phone are written there. */
const conversions: Record<string, (value: string) => TextStyle> = {
  color: (color) => ({ color }),
  'background-color': (backgroundColor) => ({ backgroundColor }),
  'font-weight': (weight) => (BOLD.test(weight) ? { fontFamily: 'Tavro-Bold' } : {}),
  'font-style': (style) => (style === 'italic' ? { fontStyle: 'italic' } : {}),
  'text-align': (value) => {
    const textAlign = ALIGNMENTS.find((alignment) => alignment === value);
    return textAlign ? { textAlign: alignText(textAlign) } : {};
  },
  'text-decoration': (value) => {
    const textDecorationLine = LINES.find((line) => value.includes(line));
    return textDecorationLine ? { textDecorationLine } : {};
  },
};

const toCssName = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/** The inline styles of an element, less the ignored ones, which are named as in CSS or as here. */
export function convertStyles(css: string | undefined, ignored: readonly string[]): TextStyle {
  const ignoredNames = ignored.map(toCssName);
  return (css ?? '').split(';').reduce<TextStyle>((styles, declaration) => {
    const [name = '', value = ''] = declaration.split(':').map((part) => part.trim().toLowerCase());
    const convert = Object.hasOwn(conversions, name) ? conversions[name] : undefined;
    return convert && value && !ignoredNames.includes(name)
      ? { ...styles, ...convert(value) }
      : styles;
  }, {});
}
