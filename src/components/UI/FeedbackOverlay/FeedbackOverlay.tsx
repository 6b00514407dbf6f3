import { type ReactNode } from 'react';
import { Image, View, type TextStyle, type ViewStyle } from 'react-native';
import { type ButtonStyleEnum } from 'tavro_library';
import { CrossIcon } from '../../../assets';
import { createStyles, Metrics, scale, useStyles, useTheme } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';
import { type OverlayPlacement } from '../../overlay/layers';
import { Button } from '../Controls/Buttons/Button/Button';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Spinner } from '../Spinner/Spinner';
import { Typography, TypographyType } from '../Typography/Typography';
import { useLabels } from '../useLabels';

export interface FeedbackOverlayButton {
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
  const getLabel = useLabels();
  const { backdrop, darkerBackdrop: darker } = useTheme().theme.shop.modal;
  const { room, box, cross, crossIcon, header, heading, footer, row, rowButton, columnButton } =
    useStyles(styles);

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
        <Touchable
          label={getLabel('accessibility.close')}
          hitSlop={30}
          onPress={onClose}
          style={cross}
        >
          <Image source={CrossIcon} resizeMode="contain" style={crossIcon} />
        </Touchable>
      </View>
    </Overlay>
  );
}

/** The text style of the box's message. */
export const Message = ({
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

const CROSS = scale(35);
const ABOVE_BOX = scale(18);

const styles = createStyles(({ modal }) => ({
  // The cross stands on the box's edge, and must lie in a view of its own to be pressed there.
  room: { alignSelf: 'center', width: Metrics.screen.width, paddingTop: ABOVE_BOX },
  box: {
    alignItems: 'center',
    paddingTop: scale(30),
    paddingHorizontal: scale(30),
    borderRadius: scale(10),
    overflow: 'hidden',
    backgroundColor: modal.modalBackground,
  },
  cross: {
    position: 'absolute',
    top: 0,
    end: scale(30),
    alignItems: 'center',
    justifyContent: 'center',
    width: CROSS,
    height: CROSS,
    borderRadius: CROSS / 2,
    backgroundColor: modal.modalBackground,
    boxShadow: `0 0 ${scale(17.5)}px rgba(0, 0, 0, 0.4)`,
  },
  crossIcon: { width: scale(15), height: scale(15), tintColor: modal.modalClose },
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
