import { type ReactNode } from 'react';
import { View, type TextStyle, type ViewStyle } from 'react-native';
import { type ButtonStyleEnum } from 'tavro_library';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';
import { type OverlayPlacement } from '../../overlay/layers';
import { Button } from '../Controls/Buttons/Button/Button';
import { Spinner } from '../Spinner/Spinner';
import { Typography, TypographyType } from '../Typography/Typography';
import { CROSS_ABOVE_BOX, ModalCloseButton } from './ModalCloseButton';

interface FeedbackOverlayButton {
  label: string;
  action: () => void;
  variant?: ButtonStyleEnum;
}

interface FeedbackOverlayProps {
  isVisible?: boolean;
  /** The user wants it gone; with `closeOnAction` that is also so after each button's action. */
  onClose?: (() => void) | undefined;
  title?: string | undefined;
  titleBold?: boolean;
  message?: string | undefined;
  /** A text with parts in styles of their own, in place of the message. */
  TransElement?: ReactNode;
  textAlign?: TextStyle['textAlign'];
  /** Drawn between the message and the buttons. */
  children?: ReactNode;
  buttons?: FeedbackOverlayButton[] | undefined;
  closeOnAction?: boolean;
  /** Buttons side by side instead of one under the other. */
  alignRow?: boolean;
  darkerBackdrop?: boolean;
  /** Where the box stands on the screen; at its bottom when not given. */
  justifyContent?: ViewStyle['justifyContent'];
  /** Lays the spinner over the box. */
  isLoading?: boolean;
  avoidKeyboard?: boolean;
}

/** The message box of the first generation: to confirm, to report, or to tell of a failure. */
export function FeedbackOverlay({
  isVisible = false,
  onClose,
  title,
  titleBold = false,
  message,
  TransElement,
  textAlign = 'left',
  children,
  buttons = [],
  closeOnAction = true,
  alignRow = false,
  darkerBackdrop = false,
  justifyContent,
  isLoading = false,
  avoidKeyboard = false,
}: FeedbackOverlayProps) {
  const { backdrop, darkerBackdrop: darker } = useTheme().theme.shop.modal;
  const { room, box, header, heading, footer, row, rowButton, columnButton } = useStyles(styles);

  return (
    <Overlay
      isVisible={isVisible}
      label={title || message}
      placement={placements[justifyContent ?? 'flex-end'] ?? 'bottom'}
      duration={10}
      backdropColor={darkerBackdrop ? darker : backdrop}
      backdropOpacity={1}
      avoidKeyboard={avoidKeyboard}
      onBack={onClose}
      onBackdropPress={onClose}
    >
      <View pointerEvents="box-none" style={room}>
        <View style={box}>
          <View style={header}>
            {title ? (
              <Typography
                type={TypographyType.P1}
                role="heading"
                size={scale(16)}
                lineHeight={scale(20)}
                letterSpacing={scale(0.5)}
                bold={titleBold}
                align={textAlign}
                style={heading}
              >
                {title}
              </Typography>
            ) : null}
            <Message align={textAlign}>{TransElement ?? message}</Message>
          </View>
          {children}
          <View style={[footer, alignRow && row]}>
            {buttons.map(({ label, action, variant }, position) => (
              <Button
                key={position}
                title={label}
                variant={variant}
                style={alignRow ? rowButton : columnButton}
                onPress={() => {
                  action();
                  if (closeOnAction) onClose?.();
                }}
              />
            ))}
          </View>
          {isLoading && <Spinner />}
        </View>
        <ModalCloseButton onPress={onClose} />
      </View>
    </Overlay>
  );
}

/** The text style of the box's message. */
const Message = ({
  align = 'left',
  children,
}: {
  align?: TextStyle['textAlign'];
  children?: ReactNode;
}) => (
  <Typography type={TypographyType.P1} letterSpacing={scale(1)} align={align}>
    {children}
  </Typography>
);

const placements: Partial<Record<NonNullable<ViewStyle['justifyContent']>, OverlayPlacement>> = {
  'flex-start': 'top',
  center: 'center',
};

const styles = createStyles(({ modal }) => ({
  room: { alignSelf: 'center', width: Metrics.screen.width, paddingTop: CROSS_ABOVE_BOX },
  box: {
    alignItems: 'center',
    paddingTop: scale(30),
    paddingHorizontal: scale(30),
    borderRadius: scale(10),
    overflow: 'hidden',
    backgroundColor: modal.modalBackground,
  },
  header: { width: '100%', paddingTop: scale(20), paddingBottom: scale(28) },
  heading: { marginBottom: scale(20) },
  footer: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    alignItems: 'center',
    width: '100%',
    paddingBottom: scale(40),
  },
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end' },
  rowButton: { flex: 1, width: 'auto' },
  columnButton: { width: '100%' },
}));
