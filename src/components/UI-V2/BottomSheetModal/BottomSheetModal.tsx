import { type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';
import { BottomSheet } from '../../overlay/BottomSheet';
import { Spinner } from '../../UI/Spinner/Spinner';
import { useInsets } from '../InsetsContainer/useInsets';

interface BottomSheetModalProps {
  visible?: boolean;
  /** Any sign that the sheet should go or has gone; one closing can bring several. */
  onClose?: (() => void) | undefined;
  headerElement?: ReactNode;
  middleElement?: ReactNode;
  footerElement?: ReactNode;
  /** What a screen reader calls the sheet. */
  accessibilityLabel?: string | undefined;
  /** Lays the spinner over the sheet. */
  isLoading?: boolean;
}

/** The bottom sheet of the second generation, as high as the three elements in it. */
export function BottomSheetModal({
  visible = false,
  onClose,
  headerElement,
  middleElement,
  footerElement,
  accessibilityLabel,
  isLoading = false,
}: BottomSheetModalProps) {
  const { bottomSheet } = useTheme().theme.V2;
  const { bottom } = useInsets();
  const { sheet } = useStyles(styles);
  return (
    <BottomSheet
      isVisible={visible}
      label={accessibilityLabel}
      overlayColor={bottomSheet.overlayColor}
      handleColor={bottomSheet.indicatorColor}
      onOverlayPress={onClose}
      onBack={onClose}
      onClosed={onClose}
    >
      <View style={[sheet, { paddingBottom: scale(16) + bottom }]}>
        {headerElement}
        {middleElement}
        {footerElement}
        {isLoading && <Spinner />}
      </View>
    </BottomSheet>
  );
}

const styles = createStyles((theme) => ({
  sheet: {
    alignSelf: 'center',
    width: Metrics.screen.width,
    paddingTop: scale(37),
    paddingHorizontal: scale(16),
    borderTopStartRadius: scale(24),
    borderTopEndRadius: scale(24),
    backgroundColor: theme.V2.bottomSheet.backgroundColor,
  },
}));
