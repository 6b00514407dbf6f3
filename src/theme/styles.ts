import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { alignText } from './textAlign';
import { useTheme } from './ThemeContext';
import { type Theme } from './themes';

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;
type StyleName = keyof ViewStyle | keyof TextStyle | keyof ImageStyle;

/** Refuses misspelt style names, which the compiler lets pass in what a function returns. */
type KnownNames<Styles> = {
  [Name in keyof Styles]: { [Unknown in Exclude<keyof Styles[Name], StyleName>]: never };
};

/** One style sheet for each theme. */
type ThemedStyles<Styles> = (theme: Theme) => Styles;

/** Describes styles in the theme's colours; each theme's sheet is made when it is first drawn. */
export function createStyles<Styles extends NamedStyles>(
  describe: (theme: Theme) => Styles & KnownNames<Styles>,
): ThemedStyles<Styles> {
  const sheets = new Map<Theme, Styles>();
  return (theme) => {
    const known = sheets.get(theme);
    if (known) return known;
    const described: Styles = describe(theme);
    for (const style of Object.values<TextStyle>(described)) {
      if (style.textAlign) style.textAlign = alignText(style.textAlign);
    }
    const sheet = StyleSheet.create(described);
    sheets.set(theme, sheet);
    return sheet;
  };
}

/** The styles in the colours of the current theme. */
export const useStyles = <Styles>(styles: ThemedStyles<Styles>): Styles => styles(useTheme().theme);
