/*
 * Prints a card's details in four rows: brand, number, expiry with security code, and owner. The
 * number is first matched to a brand, which supplies the type that the mask needs and a name for
 * cards that come without one. The component draws no background and holds no state; `variant`
 * picks the text colour that suits the background its parent has drawn.
 */
import { Image, StyleSheet, View } from 'react-native';
import { formatCreditCardSecurity, maskCreditCardNumber } from 'tavro_library';
import { CheckIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { circle, scale, useTheme } from '../../../theme';
import { Typography, TypographyType } from '../Typography/Typography';
import { CreditCardName } from './cardFace';

/**
 * The values are keys of `theme.creditCard.text`, so a new variant needs a colour there too.
 */
export enum CardContentVariants {
  PRIMARY = 'primary',
  SECONDARY = 'secondary',
}

/** What is printed on a card. */
export interface CreditCardInfo {
  /**
   * Read twice, to find the brand and to be masked for display. A saved card's number may already
   * have asterisks in its middle, as "400555******0001" has.
   */
  cardNumber: string;
  /** As it is to be shown. */
  cardDateExpire: string;
  /** Only its length is shown. */
  cardSecurityCode: string;
  cardOwner: string;
  /** The brand's name; told from the number when empty. */
  cardType?: string | undefined;
}

interface CreditCardContentProps {
  creditCardInfo: CreditCardInfo;
  variant?: CardContentVariants;
  /** Draws the round mark of a card that can be chosen. */
  hasCheckMark?: boolean | undefined;
  /**
   * Only changes the colour of the mark, so it has no effect without `hasCheckMark`.
   */
  isSelected?: boolean | undefined;
}

/** The print of a card, its number masked. */
export function CreditCardContent({
  creditCardInfo,
  variant = CardContentVariants.PRIMARY,
  hasCheckMark = false,
  isSelected = false,
}: CreditCardContentProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { cardNumber, cardDateExpire, cardSecurityCode, cardOwner, cardType } = creditCardInfo;
  // Looked up even when `cardType` is given, because the mask takes its type from here. Both
  // fields are empty strings when no brand is found; if `cardType` is empty too, the brand's place
  // stays blank.
  const brand = CreditCardName(cardNumber);
  // Spread into each text before its own props, so that a single line can still override it. `as
  // const` keeps the alignment a literal type instead of a plain string.
  const text = { align: 'left' as const, color: theme.creditCard.text[variant] };
  // Colours both the ring and the tick. The tick is drawn on unselected cards as well, so this
  // colour alone tells the two states apart.
  const markColor = isSelected ? theme.input.icon.valid : theme.text.altGrey;
  return (
    <View style={styles.face}>
      <View style={styles.row}>
        <Typography
          {...text}
          type={cardType ? TypographyType.L3Button : TypographyType.L2}
          uppercase
          style={styles.brand}
        >
          {cardType || brand.name}
        </Typography>
        {hasCheckMark && (
          <View
            style={[styles.mark, { borderColor: markColor, backgroundColor: theme.background }]}
          >
            <Image
              source={CheckIcon}
              resizeMode="contain"
              style={[styles.tick, { tintColor: markColor }]}
            />
          </View>
        )}
      </View>
      <Typography {...text} type={TypographyType.H4} bold style={styles.number}>
        {maskCreditCardNumber(cardNumber, brand.type)}
      </Typography>
      <View style={styles.row}>
        <Typography {...text} type={TypographyType.P2}>
          {t('checkout.steps.payment.methods.valid')}
          <Typography {...text} type={TypographyType.P2} bold>
            {cardDateExpire}
          </Typography>
        </Typography>
        <Typography {...text} type={TypographyType.H5}>
          {t('checkout.steps.payment.methods.cvv')}
          {formatCreditCardSecurity(cardSecurityCode)}
        </Typography>
      </View>
      <Typography {...text} type={TypographyType.P1}>
        {cardOwner}
      </Typography>
    </View>
  );
}

/**
 * Holds what doesn't depend on the theme; colours are added while drawing. `brand` may shrink, so
 * that a long name gives way to the mark beside it.
 */
const styles = StyleSheet.create({
  face: { flexGrow: 1, justifyContent: 'space-between', gap: scale(4) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  brand: { flexShrink: 1 },
  // Else its groups would change places in Arabic.
  number: { writingDirection: 'ltr', alignSelf: 'flex-start' },
  mark: { ...circle(30), alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
  tick: { width: scale(14), height: scale(14) },
});
