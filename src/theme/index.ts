export { Colors, ColorsV2 } from './colors';
export { Metrics, moderateScale, scale } from './metrics';
export { ThemeMode } from './mode';
export { getColorWithOpacity, opacityToHex } from './opacity';
export { createStyles, useStyles, type ThemedStyles } from './styles';
export { alignText } from './textAlign';
export { useTheme, type ThemeContextValue } from './ThemeContext';
export { ThemeManager } from './ThemeManager';
export { type Theme } from './themes';
