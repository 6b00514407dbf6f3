import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ButtonType } from 'tavro_library';
import { createStyles, Metrics, scale, useStyles } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';
import { ButtonV2 } from '../Button/Button';
import { Loader } from '../Loader/Loader';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

interface AlertProps {
  title: string;
  children?: ReactNode;
  /** Drawn under the content. */
  actions?: ReactNode;
  /** The back button or the space beside the box was pressed. */
  handleClose: () => void;
  /** Covers the whole screen with the loading animation, so that nothing can be pressed. */
  isLoading?: boolean;
}

/** A box in the middle of the screen that wants an answer; open for as long as it is drawn. */
export function Alert({ title, children, actions, handleClose, isLoading = false }: AlertProps) {
  const { room, box, heading, cover } = useStyles(styles);
  return (
    <Overlay
      placement="fill"
      motion="fade"
      label={title}
      onBack={handleClose}
      onBackdropPress={handleClose}
    >
      <View style={room}>
        <View style={box}>
          <TypographyV2 type={TypographyTypeV2.H4} role="heading" style={heading}>
            {title}
          </TypographyV2>
          {children}
          {actions}
        </View>
        {isLoading && (
          <View style={cover}>
            <Loader />
          </View>
        )}
      </View>
    </Overlay>
  );
}

interface AlertAction {
  title: string;
  action: () => void;
  /** The primary kind when not given. */
  variant?: ButtonType;
}

interface AlertWithActionsProps extends Omit<AlertProps, 'actions'> {
  actions: readonly AlertAction[];
  /** "row" sets two buttons side by side, "column" one above the other. */
  alignment: 'row' | 'column';
}

/** An alert that is answered with one of its buttons. */
export function AlertWithActions({ actions, alignment, ...alert }: AlertWithActionsProps) {
  return (
    <Alert
      {...alert}
      actions={
        <View style={[layout.actions, { flexDirection: alignment }]}>
          {actions.map(({ title, action, variant }) => (
            <ButtonV2
              key={title}
              title={title}
              buttonType={variant}
              onPress={action}
              style={alignment === 'row' && layout.half}
            />
          ))}
        </View>
      }
    />
  );
}

const layout = StyleSheet.create({
  actions: { justifyContent: 'center', gap: scale(8), width: '100%' },
  half: { width: '48%' },
});

const styles = createStyles(({ V2: { alert } }) => ({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  box: {
    alignItems: 'center',
    gap: scale(16),
    width: Metrics.screen.width * 0.9,
    padding: scale(24),
    borderRadius: scale(16),
    // As a border it would leave dark corners in some browsers.
    boxShadow: `0 0 0 1px ${alert.alertBorderColor}`,
    backgroundColor: alert.alertBackgroundColor,
  },
  heading: { textAlign: 'center' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
  },
}));
