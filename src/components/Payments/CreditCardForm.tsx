/*
 * Draws the inputs of a new card over a form state that the caller owns: values and errors come in
 * through form, and edits go back through change, so the component that pays works on the same
 * values. What is kept here is only where the focus has been, which holds a verdict back until a
 * field was left. The camera is a second way in: a scanned card is converted to form values and
 * entered with fill.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { findCardPicture, PaymentMethodEnum, useFeatureTogglesContext } from 'tavro_library';
import { CameraIcon, CrossIcon, DefaultCardIcon, SecureCheck } from '../../assets';
import { canScanCards, scanCard } from '../../platform/cardScanner';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Input } from '../UI/Controls/Input/Input';
import { InputIcon } from '../UI/Controls/Input/InputIcon';
import { InputStatus } from '../UI/Controls/Input/inputLook';
import { Switch } from '../UI/Controls/Switch/Switch';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { resolveBrandingIcon } from './brandPictures';
import { processScanCardInfo } from './cardRules';
import { CreditCardInput } from './CreditCardInput';
import type { CardForm } from './useCardForm';

interface CardLabels {
  instructions: string;
  scan: string;
  cardNumber: string;
}

/**
 * These are keys for the translator, not texts. The record is partial, so a method without an
 * entry gives undefined; the form then leaves out the instructions and both scan buttons, and the
 * number gets an empty label.
 */
const labels: Partial<Record<PaymentMethodEnum, CardLabels>> = {
  [PaymentMethodEnum.CreditCard]: {
    instructions: 'creditCard.scanCardOrEnterDetails',
    scan: 'creditCard.scanCard',
    cardNumber: 'checkout.steps.payment.methods.credit.label',
  },
  [PaymentMethodEnum.DebitCard]: {
    instructions: 'debitCard.scanCardOrEnterDetails',
    scan: 'debitCard.scanCard',
    cardNumber: 'checkout.steps.payment.methods.debit.label',
  },
};

interface CreditCardFormProps {
  form: CardForm;
  paymentMethod: PaymentMethodEnum;
  /** Says what the form is for, and offers the camera where there is a scanner. */
  showScanner: boolean;
  /** The card can be saved for the next time. */
  hasSaveOption?: boolean;
}

/** The form for a new card, first generation. */
export function CreditCardForm({
  form,
  paymentMethod,
  showScanner,
  hasSaveOption = true,
}: CreditCardFormProps) {
  const { t } = useTranslation();
  // The save switch needs both this toggle and the caller's hasSaveOption. With either off it
  // isn't drawn, and saveCard stays at whatever the form holds.
  const { enableSaveCards } = useFeatureTogglesContext();
  const { block, heading, secured, lock, scanButton, scanIcon } = useStyles(styles);
  // The three fields of the card row share this flag, since they look like one field and get one
  // status.
  const [hasLeftCard, setHasLeftCard] = useState(false);
  // Kept apart from hasLeftCard because the wide scan button belongs to the number alone: it shows
  // while that field has the focus and is still empty, and goes with the first digit.
  const [isNumberFocused, setNumberFocused] = useState(false);
  // The owner's name gets no invalid look here: it is Complete once it was left with something in
  // it, and Initial otherwise.
  const [hasLeftOwner, setHasLeftOwner] = useState(false);
  const { values, errors, cardProperties, change } = form;
  const { cardNumber, cardDateExpire, cardSecurityCode, cardOwner } = values;
  const method = labels[paymentMethod];

  // The form is filled with nothing before the scanner opens, and a second time only if a card
  // came back. A scan that gives no card ends after the first call.
  const openCardScan = async () => {
    form.fill();
    const card = await scanCard();
    if (card) form.fill(processScanCardInfo(card));
  };

  // Gives one status for the whole row. With a number typed and an error on the date, it is
  // Initial while a field has the focus and turns Invalid once the focus has left. CreditCardInput
  // shows the error texts only in the Invalid state, so this also decides when they appear.
  const getCardStatus = () => {
    // A row left without a single character stays Initial, so tapping into the form and out again
    // doesn't turn it red.
    if (!hasLeftCard || !(cardNumber || cardDateExpire || cardSecurityCode))
      return InputStatus.Initial;
    // One faulty field is enough to mark the row; which one it was can be told from the errors
    // passed along with the status.
    return errors.cardNumber || errors.cardDateExpire || errors.cardSecurityCode
      ? InputStatus.Invalid
      : InputStatus.Complete;
  };

  return (
    <View style={block}>
      {showScanner && method && (
        <>
          <Typography type={TypographyType.L1} uppercase bold align="left">
            {t(method.instructions)}
          </Typography>
          <View style={heading}>
            <Typography type={TypographyType.P3} align="left" style={secured}>
              {t('checkout.steps.payment.secured')}
            </Typography>
            <Image source={SecureCheck} resizeMode="contain" style={lock} />
          </View>
        </>
      )}
      <CreditCardInput
        values={{ cardNumber, cardDateExpire, cardSecurityCode }}
        onChange={({ name, value }) => change(name, value)}
        leftIcon={<BrandIcon cardNumber={cardNumber} />}
        cardNumberInfo={{ label: method ? t(method.cardNumber) : '' }}
        securityCodeInfo={{
          label: t('checkout.steps.payment.methods.credit.cvv'),
          maxLength: cardProperties.cardSecurityLength,
        }}
        inputStatus={getCardStatus()}
        errors={{
          cardNumber: errors.cardNumber && 'checkout.creditCard.invalidCardNumber',
          cardDateExpire: errors.cardDateExpire && 'checkout.creditCard.invalidData',
          cardSecurityCode: errors.cardSecurityCode && 'checkout.creditCard.invalidCode',
        }}
        onTouchEvent={(hasLeft, name) => {
          // The row reports false on focus and true on blur. Focusing the number gives hasLeftCard
          // false and isNumberFocused true; leaving it gives true and false; focusing the date
          // gives false for both.
          setHasLeftCard(hasLeft);
          setNumberFocused(name === 'cardNumber' && !hasLeft);
        }}
        scanIcon={
          canScanCards &&
          method && (
            <Touchable label={t(method.scan)} onPress={() => void openCardScan()}>
              <Image source={CameraIcon} resizeMode="contain" style={scanIcon} />
            </Touchable>
          )
        }
      />
      {canScanCards && showScanner && isNumberFocused && !cardNumber && method && (
        <Touchable label={t(method.scan)} onPress={() => void openCardScan()} style={scanButton}>
          <Typography type={TypographyType.L3Button} uppercase>
            {t(method.scan)}
          </Typography>
          <Image source={CameraIcon} resizeMode="contain" style={scanIcon} />
        </Touchable>
      )}
      <Input
        name="cardOwner"
        label={t('checkout.steps.payment.methods.credit.cardName')}
        placeholder={t('checkout.steps.payment.methods.credit.cardName')}
        value={cardOwner}
        onChange={({ value }) => change('cardOwner', value)}
        onTouchEvent={setHasLeftOwner}
        inputStatus={hasLeftOwner && cardOwner ? InputStatus.Complete : InputStatus.Initial}
        rightElement={
          cardOwner ? (
            <InputIcon
              source={CrossIcon}
              accessibilityLabel={t('accessibility.clear')}
              onPress={() => change('cardOwner', '')}
            />
          ) : undefined
        }
      />
      {hasSaveOption && enableSaveCards && (
        <Switch
          value={values.saveCard}
          onChange={(isOn) => change('saveCard', isOn)}
          descriptionLabel={t('checkout.buttons.saveCard')}
        />
      )}
    </View>
  );
}

/** The sign of the card's brand, as soon as the number tells it. */
function BrandIcon({ cardNumber }: { cardNumber: string }) {
  const { theme } = useTheme();
  // There are three outcomes: the brand's picture if one is found, the default card while the
  // field is empty, and nothing when digits are typed but no picture belongs to them.
  const picture = resolveBrandingIcon(findCardPicture(cardNumber));
  if (picture) return <Image source={picture} resizeMode="contain" style={inPlace.brand} />;
  return cardNumber ? null : (
    <Image
      source={DefaultCardIcon}
      resizeMode="contain"
      style={[inPlace.brand, { tintColor: theme.input.text.default }]}
    />
  );
}

/**
 * These sizes don't depend on the theme, so they need no createStyles. The default card gets its
 * tint inline, while brand pictures are drawn without one and keep their own colours.
 */
const inPlace = StyleSheet.create({ brand: { width: scale(24), height: scale(16) } });

const styles = createStyles((theme) => ({
  block: { width: '100%', gap: scale(16) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  secured: { color: theme.text.midGrey },
  lock: { width: scale(14), height: scale(14), tintColor: theme.text.midGrey },
  scanButton: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(12),
    minHeight: scale(44),
    borderRadius: scale(8),
    backgroundColor: theme.checkout.scanCardBackground,
  },
  scanIcon: { width: scale(20), height: scale(20), tintColor: theme.text.black },
}));
