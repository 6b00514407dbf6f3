import {
  KeyboardAvoidingView as Avoiding,
  Platform,
  type KeyboardAvoidingViewProps,
} from 'react-native';

type AvoidanceProps = Pick<
  KeyboardAvoidingViewProps,
  'children' | 'behavior' | 'keyboardVerticalOffset' | 'enabled'
>;

/** Moves its content out of the keyboard's way on iPhones; elsewhere the window itself makes room. */
export const KeyboardAvoidingView = ({
  children,
  behavior = 'padding',
  ...props
}: AvoidanceProps) =>
  Platform.OS === 'ios' ? (
    <Avoiding {...props} behavior={behavior} style={{ flex: 1 }}>
      {children}
    </Avoiding>
  ) : (
    children
  );
