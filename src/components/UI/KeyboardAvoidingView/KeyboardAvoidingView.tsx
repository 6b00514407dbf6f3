import {
  KeyboardAvoidingView as Avoiding,
  StyleSheet,
  type KeyboardAvoidingViewProps,
} from 'react-native';

type AvoidanceProps = Pick<
  KeyboardAvoidingViewProps,
  'children' | 'behavior' | 'keyboardVerticalOffset' | 'enabled'
>;

/** Moves its content out of the keyboard's way; the app is drawn behind it on every phone. */
export const KeyboardAvoidingView = ({ behavior = 'padding', ...props }: AvoidanceProps) => (
  <Avoiding {...props} behavior={behavior} style={styles.room} />
);

const styles = StyleSheet.create({ room: { flex: 1 } });
