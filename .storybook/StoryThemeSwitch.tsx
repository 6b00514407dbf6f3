/*
 * Gives a story the theme and layout that it would have in the app, and two buttons to change
 * them. The mode is state of this component and goes down through ThemeContext together with its
 * setter, so a story can switch it too. The direction is no state here: it is read from the
 * platform while drawing, and changed by way of the language.
 */
import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { LanguageEnum } from 'tavro_library';
import { isRightToLeft } from '../src/platform/direction';
import { changeLanguage } from '../src/texts';
import { createStyles, ThemeMode } from '../src/theme';
import { LayoutRoot } from '../src/theme/LayoutRoot';
import { ThemeContext } from '../src/theme/ThemeContext';
import { darkThemeV1, lightThemeV1 } from '../src/theme/themes';

/** Draws a story in one mode, below the buttons that bring the other mode and the other direction. */
export function StoryThemeSwitch({ children }: { children: ReactNode }) {
  const [mode, setMode] = useState(ThemeMode.DARK);
  const isDark = mode === ThemeMode.DARK;
  const { theme } = isDark ? darkThemeV1 : lightThemeV1;
  const { bar, button, page } = styles(theme);

  // The direction follows the language, and would be put right at once if it went alone.
  const turnAround = () => void changeLanguage(isRightToLeft() ? LanguageEnum.EN : LanguageEnum.AR);

  return (
    <ThemeContext value={{ mode, setMode, theme }}>
      <LayoutRoot>
        <View style={page}>
          <View style={bar}>
            <Text
              role="button"
              style={button}
              onPress={() => setMode(isDark ? ThemeMode.LIGHT : ThemeMode.DARK)}
            >
              {isDark ? 'Light' : 'Dark'}
            </Text>
            <Text role="button" style={button} onPress={turnAround}>
              {isRightToLeft() ? 'Left to right' : 'Right to left'}
            </Text>
          </View>
          {children}
        </View>
      </LayoutRoot>
    </ThemeContext>
  );
}

/**
 * Called with the theme that was just chosen: the component stands above the provider it draws, so
 * it couldn't read that theme from the context itself.
 */
const styles = createStyles((theme) => ({
  page: { flex: 1, backgroundColor: theme.background },
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { padding: 14, fontFamily: 'Tavro-Regular', color: theme.V2.text.secondary },
}));
