import { type ReactNode } from 'react';
import { View } from 'react-native';
import { CrossIconV2 } from '../../../assets';
import { createStyles, Metrics, scale, useStyles } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';
import { Spinner } from '../../UI/Spinner/Spinner';
import { useInsets } from '../InsetsContainer/useInsets';
import { TopNavigation } from '../TopNavigation/TopNavigation';

interface ModalV2Props {
  title?: string | undefined;
  children?: ReactNode;
  /** The cross, the space above the sheet or the back button was pressed. */
  onClose?: (() => void) | undefined;
  /** Lays the spinner over the whole sheet. */
  isLoading?: boolean;
}

/** A sheet over the whole screen for a task of its own; open for as long as it is drawn. */
export function ModalV2({ title, children, onClose, isLoading = false }: ModalV2Props) {
  const { top, bottom } = useInsets();
  const { room, sheet, content } = useStyles(styles);
  return (
    <Overlay
      placement="fill"
      avoidKeyboard
      label={title}
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <View pointerEvents="box-none" style={[room, { paddingTop: Math.max(top, LEAST_ROOM) }]}>
        <View style={[sheet, { paddingBottom: bottom + scale(24) }]}>
          <TopNavigation title={title} iconSource={CrossIconV2} onBackPress={onClose} />
          <View style={content}>{children}</View>
        </View>
        {isLoading && <Spinner bottomInset={bottom} />}
      </View>
    </Overlay>
  );
}

/** Enough to see, and to press, the screen below. */
const LEAST_ROOM = scale(24);

const styles = createStyles((theme) => ({
  room: { flex: 1, alignSelf: 'center', width: Metrics.screen.width },
  sheet: {
    flex: 1,
    padding: scale(8),
    borderTopStartRadius: scale(16),
    borderTopEndRadius: scale(16),
    backgroundColor: theme.V2.background.surface.primary,
  },
  content: { flex: 1, padding: scale(16) },
}));
