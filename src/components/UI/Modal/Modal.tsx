import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Metrics, moderateScale, useTheme } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';

export enum EnumBackdropOpacity {
  Transparent = 'transparent',
  Medium = 'medium',
  FullyOpaque = 'opaque',
}

const opacities: Record<EnumBackdropOpacity, number> = {
  [EnumBackdropOpacity.Transparent]: 0,
  [EnumBackdropOpacity.Medium]: 0.8,
  [EnumBackdropOpacity.FullyOpaque]: 1,
};

const getBackdropOpacity = (opacity?: EnumBackdropOpacity): number | undefined =>
  opacity && opacities[opacity];

interface ModalViewProps {
  isVisible: boolean;
  children?: ReactNode;
  /** Between 0 and 1. */
  backdropOpacity?: number | undefined;
  onBackdropPress?: (() => void) | undefined;
  /** The back button was pressed. */
  onBackButtonPress?: (() => void) | undefined;
  /** The modal has finished hiding. */
  onModalHide?: (() => void) | undefined;
  /** What a screen reader calls the modal; its first line when not given. */
  accessibilityLabel?: string | undefined;
  /** Its page was left; for what is not to be there again. */
  onPageLeft?: (() => void) | undefined;
}

/** The frame of a modal: its content stands at the bottom of the screen, above the keyboard. */
export function ModalView({
  isVisible,
  children,
  backdropOpacity,
  onBackdropPress,
  onBackButtonPress,
  onModalHide,
  accessibilityLabel,
  onPageLeft,
}: ModalViewProps) {
  const { theme } = useTheme();
  return (
    <Overlay
      isVisible={isVisible}
      avoidKeyboard
      label={accessibilityLabel}
      backdropColor={theme.modal.backdropColor}
      backdropOpacity={backdropOpacity}
      onBackdropPress={onBackdropPress}
      onBack={onBackButtonPress}
      onHidden={onModalHide}
      onPageLeft={onPageLeft}
    >
      {children}
    </Overlay>
  );
}

interface ModalProps extends Pick<
  ModalViewProps,
  'children' | 'onBackdropPress' | 'onBackButtonPress' | 'accessibilityLabel'
> {
  isVisible?: boolean;
  /** Per cent of the screen's height. */
  height: number;
  /** Opacity of the sheet's background as two hexadecimal digits. */
  opacityCode?: string;
  backdropOpacity?: EnumBackdropOpacity;
  /** The modal has finished hiding. */
  onModalClose?: () => void;
  /** Space that the sheet keeps free at its bottom, in device units. */
  bottomInset?: number;
}

/** A sheet of a given height; it closes only when its owner clears `isVisible`. */
export function Modal({
  isVisible = false,
  children,
  height,
  opacityCode = 'FF',
  backdropOpacity = EnumBackdropOpacity.Transparent,
  onModalClose,
  bottomInset = 0,
  ...events
}: ModalProps) {
  const { theme } = useTheme();
  return (
    <ModalView
      {...events}
      isVisible={isVisible}
      backdropOpacity={getBackdropOpacity(backdropOpacity)}
      onModalHide={onModalClose}
    >
      <View
        style={[
          styles.sheet,
          {
            height: (Metrics.screen.height * height) / 100,
            paddingBottom: bottomInset,
            backgroundColor: theme.modal.modalBackground + opacityCode,
          },
        ]}
      >
        {children}
      </View>
    </ModalView>
  );
}

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    borderTopStartRadius: moderateScale(10),
    borderTopEndRadius: moderateScale(10),
  },
});
