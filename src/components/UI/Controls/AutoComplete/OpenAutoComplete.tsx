import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Metrics, scale } from '../../../../theme';
import { Overlay } from '../../../overlay/Overlay';

interface OpenAutoCompleteProps {
  isOpen: boolean;
  /** Space above it. */
  top: number;
  /** What a screen reader calls it. */
  label: string;
  onClose: () => void;
  /** It stands still: a field in it can take the focus now. */
  onShown: () => void;
  children: ReactNode;
}

/** Lifts an input with its list above the screen, where the list stays clear of the keyboard. */
export const OpenAutoComplete = ({
  isOpen,
  top,
  label,
  onClose,
  onShown,
  children,
}: OpenAutoCompleteProps) => (
  <Overlay
    isVisible={isOpen}
    placement="fill"
    motion="fade"
    avoidKeyboard
    label={label}
    onBack={onClose}
    onBackdropPress={onClose}
    onPageLeft={onClose}
    onShown={onShown}
  >
    <View pointerEvents="box-none" style={[styles.room, { paddingTop: top }]}>
      {children}
    </View>
  </Overlay>
);

const styles = StyleSheet.create({
  room: {
    flexShrink: 1,
    alignSelf: 'center',
    width: Metrics.screen.width,
    paddingHorizontal: scale(20),
  },
});
