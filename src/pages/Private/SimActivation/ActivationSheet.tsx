/*
 * Lays out a bottom sheet with a heading, free content and one large button. It keeps no state and
 * its visible prop is fixed, so a parent opens it by drawing it and shuts it by drawing it no
 * longer.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonSize } from 'tavro_library';
import { BottomSheetModal } from '../../../components/UI-V2/BottomSheetModal/BottomSheetModal';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { scale } from '../../../theme';

interface ActivationSheetProps {
  title: string;
  children: ReactNode;
  /** The title of the one button. */
  button: string;
  /**
   * Pressing the button calls only this; if the sheet is to go away then, the parent has to see to
   * it.
   */
  onPress: () => void;
  /**
   * A request to close: the sheet stays until the parent stops drawing it.
   */
  handleClose: () => void;
}

/** Tells something on the way of an activation; open for as long as it is drawn. */
export const ActivationSheet = ({
  title,
  children,
  button,
  onPress,
  handleClose,
}: ActivationSheetProps) => (
  <BottomSheetModal
    visible
    onClose={handleClose}
    accessibilityLabel={title}
    headerElement={
      <TypographyV2 type={TypographyTypeV2.ButtonL} role="heading" style={styles.title}>
        {title}
      </TypographyV2>
    }
    middleElement={<View style={styles.content}>{children}</View>}
    footerElement={<ButtonV2 title={button} size={ButtonSize.Large} onPress={onPress} />}
  />
);

const styles = StyleSheet.create({
  title: { textAlign: 'center' },
  content: { gap: scale(12), marginVertical: scale(20) },
});
