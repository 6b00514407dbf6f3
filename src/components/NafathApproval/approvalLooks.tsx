/*
 * Holds what differs between the two generations of the approval: how text and buttons are drawn,
 * where the countdown stands, the text keys and the statuses that offer a new request. The
 * components of both generations take the same props, so NafathApproval can draw either without
 * asking which it has.
 */
import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonSize, ButtonStyleEnum, ButtonType, NafathAuthStatus } from 'tavro_library';
import { useTheme } from '../../theme';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { ButtonV2 } from '../UI-V2/Button/Button';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../UI-V2/Typography/Typography';

interface ApprovalTextProps {
  tone?: 'error' | 'success' | undefined;
  isStrong?: boolean;
  children: ReactNode;
}

interface ApprovalButtonProps {
  title: string;
  /** Goes on with the approval, in place of asking for another. */
  isForward?: boolean;
  onPress: () => void;
}

/** How the approval differs between the generations. */
export interface ApprovalLook {
  Text: (props: ApprovalTextProps) => ReactNode;
  Button: (props: ApprovalButtonProps) => ReactNode;
  /** What the countdown stands by. */
  countdownPlace: 'number' | 'action';
  countdownKey: string;
  continueKey: string;
  newRequestKey: string;
  /** When another approval can be asked for. */
  newRequestOn: readonly NafathAuthStatus[];
}

/**
 * Only a text with a tone is a live region, so a screen reader announces the outcome politely but
 * not every tick of the countdown, which has no tone. Without a tone the colour is left to
 * Typography.
 */
function FirstText({ tone, isStrong = false, children }: ApprovalTextProps) {
  const { alerts, text } = useTheme().theme;
  const colours = { error: text.error, success: alerts.green };
  return (
    <Typography
      type={TypographyType.P1}
      bold={isStrong}
      color={tone && colours[tone]}
      aria-live={tone && 'polite'}
    >
      {children}
    </Typography>
  );
}

/**
 * Unlike FirstText this sets a colour in every case, falling back to the primary text colour
 * without a tone.
 */
function SecondText({ tone, isStrong = false, children }: ApprovalTextProps) {
  const { text, textField } = useTheme().theme.V2;
  const colours = { error: textField.error.textColor, success: textField.success.borderColor };
  return (
    <TypographyV2
      type={TypographyTypeV2.BodyL}
      weight={isStrong ? TypographyWeight.Bold : TypographyWeight.Regular}
      aria-live={tone && 'polite'}
      style={{ textAlign: 'center', color: tone ? colours[tone] : text.primary }}
    >
      {children}
    </TypographyV2>
  );
}

/**
 * isForward is taken out of the props before they are spread, so Button gets only the variant made
 * from it.
 */
const FirstButton = ({ isForward = false, ...button }: ApprovalButtonProps) => (
  <Button {...button} variant={isForward ? ButtonStyleEnum.Primary : ButtonStyleEnum.Tertiary} />
);

/**
 * isForward is left unused: in this generation going on and asking again look the same.
 */
const SecondButton = ({ title, onPress }: ApprovalButtonProps) => (
  <ButtonV2
    title={title}
    size={ButtonSize.Large}
    buttonType={ButtonType.Primary}
    fullWidth
    onPress={onPress}
    style={styles.wide}
  />
);

/**
 * The first generation lists all five for a new request; the second leaves out
 * AUTH_REQUEST_ORDER_ERROR and AUTH_REQUEST_FAILED, so its button does not appear for those.
 */
const { AUTH_FAILED, EXPIRED, NO_RESPONSE, AUTH_REQUEST_ORDER_ERROR, AUTH_REQUEST_FAILED } =
  NafathAuthStatus;

/**
 * With satisfies each look is checked while the keys "first" and "second" are kept, and
 * NafathApproval types its generation by them. Annotated as a Record, any string would pass there.
 */
export const approvalLooks = {
  first: {
    Text: FirstText,
    Button: FirstButton,
    countdownPlace: 'action',
    countdownKey: 'nafath.request.expiringIn',
    continueKey: 'nafath.success.close',
    newRequestKey: 'nafath.sendNewRequest',
    newRequestOn: [
      AUTH_FAILED,
      EXPIRED,
      NO_RESPONSE,
      AUTH_REQUEST_ORDER_ERROR,
      AUTH_REQUEST_FAILED,
    ],
  },
  second: {
    Text: SecondText,
    Button: SecondButton,
    countdownPlace: 'number',
    countdownKey: 'nafath.v2.verification.expiresIn',
    continueKey: 'checkout.v2.buttons.continue',
    newRequestKey: 'nafath.v2.buttons.resend',
    newRequestOn: [AUTH_FAILED, EXPIRED, NO_RESPONSE],
  },
} satisfies Record<string, ApprovalLook>;

/**
 * Stands below SecondButton, which works because the button reads it only when drawn, after the
 * module has loaded.
 */
const styles = StyleSheet.create({ wide: { alignSelf: 'stretch' } });
