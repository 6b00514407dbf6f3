import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** Fills its parent with a linear gradient. */
export const GradientContainer = ({ style, ...props }: LinearGradientProps) => (
  <LinearGradient {...props} style={[styles.container, style]} />
);

const styles = StyleSheet.create({ container: { flex: 1 } });
