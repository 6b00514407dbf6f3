/**
 * The two modes a theme is built for, as plain strings that can be compared with 'light' and
 * 'dark'.
 */
export enum ThemeMode {
  LIGHT = 'light',
  DARK = 'dark',
}
