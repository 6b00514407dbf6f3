/*
 * Draws the fields for a new card, and the security code field that can also stand alone. The
 * values live in the caller's form: each field shows a value from it and sends edits back through
 * change, while a scan writes its result through fill. The card number steers the rest, since the
 * brand picture, the allowed number length and the security code's length are worked out from it
 * again on each render or edit.
 */
import { Image, View } from 'react-native';
import { ButtonSize, ButtonType, findCardPicture, PaymentMethodEnum } from 'tavro_library';
import { CameraOutlineIcon } from '../../../assets';
import { limitDigits } from '../../../components/Forms/limitDigits';
import { transformDigits } from '../../../components/Forms/transformDigits';
import type { LiveForm } from '../../../components/Forms/useLiveForm';
import { useRoomForTwo } from '../../../components/Forms/useRoomForTwo';
import { resolveBrandingIcon } from '../../../components/Payments/brandPictures';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { canScanCards, scanCard } from '../../../platform/cardScanner';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import {
  formatExpirationDate,
  maskCreditCardNumber,
  processScanCardInfo,
  resolveCardInfo,
  shouldDisplayScanButton,
  type CreditCardFormValues,
} from './cardRules';
import { FormField } from './FormField';

/**
 * The keys double as the type of the paymentMethod prop, so a method added here becomes acceptable
 * to the form at once, and one without texts is refused by the type checker.
 */
const numberTexts = {
  [PaymentMethodEnum.CreditCard]: {
    title: 'checkout.v2.steps.payment.creditCard.cardNumber',
    error: 'checkout.v2.steps.payment.creditCard.form.errors.creditCardNumber',
  },
  [PaymentMethodEnum.DebitCard]: {
    title: 'checkout.v2.steps.payment.debitCard.cardNumber',
    error: 'checkout.v2.steps.payment.creditCard.form.errors.debitCardNumber',
  },
};

interface CreditCardFormProps {
  /**
   * Owned by the caller, who also reads it on submitting; no copy of the values is kept here.
   */
  form: LiveForm<CreditCardFormValues>;
  paymentMethod: keyof typeof numberTexts;
}

/** The form for a new card, second generation. */
export function CreditCardForm({
  form: { values, errors, change, fill },
  paymentMethod,
}: CreditCardFormProps) {
  const { t } = useTranslation();
  // Worked out from the stored number on each render, so the security code's limit follows the
  // brand while the number is being typed.
  const { maxCvvLength } = resolveCardInfo(values.creditCardNumber);
  // May be empty, in which case the number field gets no icon.
  const brandPicture = resolveBrandingIcon(findCardPicture(values.creditCardNumber));
  const number = numberTexts[paymentMethod];
  // Decides whether expiry date and security code share a row or stand one below the other. Only
  // in a row do they get flex 1, which splits the width evenly.
  const hasRoomForTwo = useRoomForTwo();

  // A scan that yields no card leaves the form untouched. Otherwise the result goes through
  // processScanCardInfo first, so that fill receives it in the form's own shape.
  const openScanner = async () => {
    const card = await scanCard();
    if (card) fill(processScanCardInfo(card));
  };

  return (
    <View style={{ gap: scale(16) }}>
      <FormField
        title={t(number.title)}
        error={errors.creditCardNumber && t(number.error)}
        value={maskCreditCardNumber(values.creditCardNumber)}
        keyboardType="number-pad"
        autoComplete="cc-number"
        onChangeText={(typed) => {
          // The new number may be of another brand than the one in whose place it comes.
          const { maxNumberLength } = resolveCardInfo(transformDigits(typed));
          // If the stored number's brand allows 15 digits and the pasted one's 16, the stored
          // number's limit would be one digit too short. The stored number is passed along with
          // the typed text because the field shows a masked form of it, not the stored value
          // itself.
          change('creditCardNumber', limitDigits(values.creditCardNumber, typed, maxNumberLength));
        }}
        renderRightIcon={
          brandPicture && (
            <Image
              source={brandPicture}
              resizeMode="contain"
              style={{ width: scale(24), height: scale(24) }}
            />
          )
        }
      />
      {canScanCards && shouldDisplayScanButton(values) && (
        <ButtonV2
          size={ButtonSize.Small}
          buttonType={ButtonType.Secondary}
          leftIcon={CameraOutlineIcon}
          title={t('creditCard.scanCard')}
          onPress={() => void openScanner()}
        />
      )}
      <View style={{ flexDirection: hasRoomForTwo ? 'row' : 'column', gap: scale(16) }}>
        <View style={hasRoomForTwo && { flex: 1 }}>
          <FormField
            title={t('checkout.v2.steps.payment.creditCard.date')}
            error={
              errors.expirationDate &&
              t('checkout.v2.steps.payment.creditCard.form.errors.expirationDate')
            }
            value={values.expirationDate}
            keyboardType="number-pad"
            autoComplete="cc-exp"
            onChangeText={(typed) => change('expirationDate', formatExpirationDate(typed))}
          />
        </View>
        <View style={hasRoomForTwo && { flex: 1 }}>
          <SecurityCodeField
            value={values.cvv}
            hasError={Boolean(errors.cvv)}
            maxLength={maxCvvLength}
            onChange={(code) => change('cvv', code)}
          />
        </View>
      </View>
      <FormField
        title={t('checkout.v2.steps.payment.creditCard.nameOnCard')}
        error={
          errors.nameOnCard && t('checkout.v2.steps.payment.creditCard.form.errors.nameOnCard')
        }
        value={values.nameOnCard}
        maxLength={160}
        autoComplete="cc-name"
        onChangeText={(name) => change('nameOnCard', name)}
      />
    </View>
  );
}

interface SecurityCodeFieldProps {
  value: string;
  /**
   * Says only that there is a mistake; the words for it are chosen inside the field, so callers
   * need no text key.
   */
  hasError: boolean;
  /**
   * Depends on the card's brand, so the caller must work it out from the card in question.
   */
  maxLength: number;
  onChange: (code: string) => void;
  autoFocus?: boolean;
}

/**
 * Takes a plain value and callback instead of a LiveForm, so it can be used where the code is the
 * only thing asked for. The input is hidden as it is typed.
 */
export function SecurityCodeField({
  value,
  hasError,
  maxLength,
  onChange,
  autoFocus = false,
}: SecurityCodeFieldProps) {
  const { t } = useTranslation();
  return (
    <FormField
      title={t('checkout.v2.steps.payment.creditCard.cvv')}
      error={hasError ? t('checkout.v2.steps.payment.creditCard.form.errors.cvv') : undefined}
      value={value}
      maxLength={maxLength}
      keyboardType="number-pad"
      secureTextEntry
      autoFocus={autoFocus}
      autoComplete="cc-csc"
      onChangeText={onChange}
    />
  );
}
