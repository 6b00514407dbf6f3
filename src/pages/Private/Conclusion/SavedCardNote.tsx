/*
 * Confirms after payment that the card was kept, with a picture of that card. It draws nothing
 * unless the payment details hold a card whose rememberMe is set, so callers can place it without
 * checking first.
 */
import { View } from 'react-native';
import type { CheckoutSummary } from 'tavro_library';
import { formatExpiryDate } from '../../../components/UI/CreditCard/cardFace';
import { CreditCardContent } from '../../../components/UI/CreditCard/CreditCardContent';
import {
  CardVariantsEnum,
  CreditCardPlaceholder,
} from '../../../components/UI/CreditCard/CreditCardPlaceholder';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

/** Says that the card which has paid was kept for the next time, if the buyer wanted that. */
export function SavedCardNote({ paymentDetails }: Pick<CheckoutSummary, 'paymentDetails'>) {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  // The style named card is renamed to frame, because card is the payment card below.
  const { note, card: frame } = useStyles(styles);
  const card = paymentDetails?.card;
  // Covers a payment without a card, a card of a kind that has no rememberMe field, and a buyer
  // who declined. The "in" test also narrows the type, without which the field couldn't be read.
  // The hooks stand above this return so that they run on each render.
  if (!card || !('rememberMe' in card) || !card.rememberMe) return null;
  // The texts get defaults because the card's face expects strings. The expiry date has none and
  // is read with "?." below.
  const { cardNumber = '', expiryDate, securityCode = '', cardOwner = '' } = card;
  // Shared by both lines of text so that they look alike.
  const line = {
    type: TypographyType.L2,
    bold: true,
    size: scale(14),
    lineHeight: scale(21),
    color: text.green,
  };
  return (
    <View style={note}>
      <Typography {...line}>{t('payment-finish.messages.cardSaved')}</Typography>
      <Typography {...line}>
        {t('successPages.cardDetails.infoTitle.transactionCompleted')}
      </Typography>
      <View style={frame}>
        <CreditCardPlaceholder variant={CardVariantsEnum.PRIMARY}>
          <CreditCardContent
            creditCardInfo={{
              cardNumber,
              cardDateExpire: formatExpiryDate(expiryDate?.month, expiryDate?.centuryYear),
              cardSecurityCode: securityCode,
              cardOwner,
            }}
          />
        </CreditCardPlaceholder>
      </View>
    </View>
  );
}

const styles = createStyles(() => ({
  note: { marginTop: scale(30) },
  card: { marginVertical: scale(20) },
}));
