/*
 * Shows the number that the code went to and, under it, a card with the bank's logo, a text and
 * the code's field. It holds no state of its own: code, error and duration come from the parent,
 * and each action goes back through a callback. Below the field stands the resend button, the
 * countdown or neither, but not both at once.
 */
import { Trans } from 'react-i18next';
import { Image, View } from 'react-native';
import { ButtonSize } from 'tavro_library';
import { VekBankIcon } from '../../../assets';
import { transformDigits } from '../../../components/Forms/transformDigits';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { TimerBar } from '../../../components/UI-V2/TimerBar/TimerBar';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { ColorsV2, createStyles, scale, useStyles, useTheme } from '../../../theme';
import { VekNumberRow } from './VekNumberRow';

interface VekBankCardProps {
  vekPayNumber: string;
  onPressEdit: () => void;
  otpValueNumber: string;
  /**
   * Gets the text after `transformDigits`, not as typed: "١٢" arrives as "12".
   */
  handleOtpValueChange: (code: string) => void;
  /** The code is of no use any more; an empty text says only that. */
  inputErrorMessage: string | undefined;
  /** How long the code holds. */
  otpDurationInSeconds: number;
  /**
   * Comes from the timer bar, which is rendered only while there is no error, no check under way
   * and a duration above 0. A parent that doesn't know the duration yet can therefore pass 0.
   */
  onOtpExpired: () => void;
  /** The code is being checked, and can't run out meanwhile. */
  isLoading: boolean;
  /**
   * Can be reached only while `inputErrorMessage` is set, since the button isn't there otherwise.
   */
  onResendVekPayCode: () => void;
}

/** Where the code of the operator's bank is typed, as long as it holds. */
export function VekBankCard({
  vekPayNumber,
  onPressEdit,
  otpValueNumber,
  handleOtpValueChange,
  inputErrorMessage,
  otpDurationInSeconds,
  onOtpExpired,
  isLoading,
  onResendVekPayCode,
}: VekBankCardProps) {
  // Handed to `Trans` as well, which puts the bold element, at index 0 of `components`, around the
  // part that the translation marks with 0.
  const { t } = useTranslation();
  const { background } = useTheme().theme.V2;
  const { card, head, logo, body } = useStyles(styles);
  const title = t('checkout.v2.steps.payment.vek.bank.card.placeholder');
  // Compared with undefined because '' is an error too. A plain truth test would take '' for no
  // error, hide the resend button and let the countdown go on.
  const isOtpInvalid = inputErrorMessage !== undefined;
  return (
    <>
      <VekNumberRow vekPayNumber={vekPayNumber} onPressEdit={onPressEdit} />
      <View style={card}>
        <View style={head}>
          <Image source={VekBankIcon} resizeMode="contain" style={logo} />
        </View>
        <View style={body}>
          <TypographyV2 type={TypographyTypeV2.BodyM}>
            <Trans
              t={t}
              i18nKey="checkout.v2.steps.payment.vek.bank.card.description"
              components={[
                <TypographyV2
                  key="0"
                  type={TypographyTypeV2.BodyM}
                  weight={TypographyWeight.Bold}
                />,
              ]}
            />
          </TypographyV2>
          <TextField
            size={TextFieldSizeEnum.Large}
            title={title}
            placeholder={title}
            keyboardType="number-pad"
            autoComplete="one-time-code"
            value={otpValueNumber}
            error={inputErrorMessage}
            onChangeText={(typed) => handleOtpValueChange(transformDigits(typed))}
          />
          {isOtpInvalid && (
            <ButtonV2
              size={ButtonSize.Large}
              title={t('checkout.v2.steps.payment.vek.bank.card.resend')}
              onPress={onResendVekPayCode}
            />
          )}
          {!isOtpInvalid && !isLoading && otpDurationInSeconds > 0 && (
            <TimerBar
              durationInSeconds={otpDurationInSeconds}
              backgroundColor={background.container.primary}
              onTimerEnd={onOtpExpired}
            />
          )}
        </View>
      </View>
    </>
  );
}

/**
 * `overflow` cuts the backgrounds of head and body to the card's round corners. The head's grey is
 * a fixed colour, the body's comes from the theme.
 */
const styles = createStyles(({ V2: { background } }) => ({
  card: { borderRadius: scale(12), overflow: 'hidden' },
  head: { padding: scale(12), backgroundColor: ColorsV2.grey[100] },
  logo: { alignSelf: 'flex-start', height: scale(24), width: scale(96) },
  body: { gap: scale(16), padding: scale(16), backgroundColor: background.container.primary },
}));
