import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ColorValue } from 'react-native';
import { Overlay } from './Overlay';

interface BottomSheetProps {
  /** The sheet opens when this turns on and closes when it turns off. */
  isVisible: boolean;
  children?: ReactNode;
  overlayColor?: ColorValue | undefined;
  handleColor?: ColorValue | undefined;
  /** The space above the sheet was pressed; the sheet then closes by itself. */
  onOverlayPress?: (() => void) | undefined;
  /** The back button; the press also reaches the screen below. */
  onBack?: (() => void) | undefined;
  /** The sheet has closed, whatever closed it. */
  onClosed?: (() => void) | undefined;
  /** What a screen reader calls the sheet. */
  label?: string | undefined;
}

/** A sheet as high as its content, with a handle; a tap above it or a drag downwards closes it. */
export function BottomSheet({
  isVisible,
  children,
  overlayColor,
  handleColor,
  onOverlayPress,
  onBack,
  onClosed,
  label,
}: BottomSheetProps) {
  const [isDismissed, setIsDismissed] = useState(false);
  if (isDismissed && !isVisible) setIsDismissed(false);

  return (
    <Overlay
      isVisible={isVisible && !isDismissed}
      label={label}
      backdropColor={overlayColor}
      backdropOpacity={overlayColor === undefined ? undefined : 1}
      avoidKeyboard
      letsBackThrough
      onBack={onBack}
      onBackdropPress={() => {
        setIsDismissed(true);
        onOverlayPress?.();
      }}
      onDragAway={() => setIsDismissed(true)}
      onHidden={onClosed}
    >
      {children}
      <View style={[styles.handle, { backgroundColor: handleColor }]} pointerEvents="none" />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  handle: {
    position: 'absolute',
    top: 16,
    alignSelf: 'center',
    width: 45,
    height: 5,
    borderRadius: 5,
  },
});
