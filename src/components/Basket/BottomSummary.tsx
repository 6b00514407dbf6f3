import { type ReactNode } from 'react';
import { View } from 'react-native';
import { Colors, createStyles, Metrics, scale, useStyles } from '../../theme';
import { Overlay } from '../overlay/Overlay';

interface BottomSummaryProps {
  isOpen: boolean;
  children: ReactNode;
  /** What a screen reader calls the sheet. */
  label: string;
  /** Asked for by a press beside the sheet, a drag downwards or the back button. */
  onClose: () => void;
  /** The sheet is out of sight. */
  onClosed?: () => void;
}

/** The sheet in which a basket is shown whole: as high as what it holds, up to most of the screen. */
export function BottomSummary({ isOpen, children, label, onClose, onClosed }: BottomSummaryProps) {
  const drawn = useStyles(styles);
  return (
    <Overlay
      isVisible={isOpen}
      label={label}
      avoidKeyboard
      backdropOpacity={0.5}
      onBack={onClose}
      onBackdropPress={onClose}
      onPageLeft={onClose}
      onDragAway={onClose}
      onHidden={onClosed}
    >
      <View style={drawn.sheet}>
        {children}
        <View style={drawn.handle} />
      </View>
    </Overlay>
  );
}

const styles = createStyles(({ basket }) => ({
  sheet: {
    flexShrink: 1,
    maxHeight: Metrics.screen.height * 0.8,
    paddingTop: scale(24),
    overflow: 'hidden',
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: basket.contentBackgroundMiniBasket,
  },
  handle: {
    position: 'absolute',
    top: scale(10),
    alignSelf: 'center',
    width: scale(45),
    height: scale(5),
    borderRadius: scale(5),
    pointerEvents: 'none',
    backgroundColor: Colors.palette.grey.altGrey,
  },
}));
