import { createContext, use } from 'react';
import { ThemeMode } from './mode';
import { lightThemeV1, type Theme } from './themes';

type ThemeContextValue = {
  /** The mode as it was stored; whatever isn't "dark" is drawn light. */
  mode: string;
  /** Changes the mode at once and remembers it. */
  setMode: (mode: ThemeMode) => void;
  theme: Theme;
};

const withoutManager: ThemeContextValue = {
  mode: ThemeMode.LIGHT,
  setMode: (mode) => {
    withoutManager.mode = mode;
  },
  theme: lightThemeV1.theme,
};

export const ThemeContext = createContext(withoutManager);

export const useTheme = (): ThemeContextValue => use(ThemeContext);
