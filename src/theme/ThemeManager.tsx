import { setBackgroundColorAsync } from 'expo-system-ui';
import { useCallback, useEffect, useState, type ReactNode } from 'react';
import { Platform, StatusBar, StyleSheet, View } from 'react-native';
import { LayoutRoot } from './LayoutRoot';
import { ThemeMode } from './mode';
import { fetchUserThemePreference, storeUserThemePreference } from './preference';
import { ThemeContext } from './ThemeContext';
import { darkThemeV1, lightThemeV1 } from './themes';

/** Draws the app in the remembered mode, and nothing before that mode is known. */
export function ThemeManager({ children }: { children: ReactNode }) {
  const [mode, holdMode] = useState<string>();

  const setMode = useCallback((chosen: ThemeMode) => {
    holdMode(chosen);
    void storeUserThemePreference(chosen);
  }, []);

  useEffect(() => {
    fetchUserThemePreference().then(
      (stored) => (stored ? holdMode(stored) : setMode(ThemeMode.LIGHT)),
      // Nothing is written: a choice that couldn't be read now may still be there next time.
      () => holdMode(ThemeMode.LIGHT),
    );
  }, [setMode]);

  const { theme } = mode === ThemeMode.DARK ? darkThemeV1 : lightThemeV1;

  useEffect(() => {
    // What shows behind the app while it turns, resizes or scrolls past its end.
    if (mode) void setBackgroundColorAsync(theme.background);
  }, [mode, theme]);

  if (!mode) return null;
  return (
    <ThemeContext value={{ mode, setMode, theme }}>
      <LayoutRoot>
        <StatusBar barStyle={theme.barStyle} />
        {children}
        {Platform.OS === 'android' && (
          <View style={[styles.statusBar, { backgroundColor: theme.background }]} />
        )}
      </LayoutRoot>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  // Android no longer colours its status bar; the app is drawn behind it.
  statusBar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: StatusBar.currentHeight,
    pointerEvents: 'none',
  },
});
