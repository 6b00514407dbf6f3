/*
 * Draws one saved card as a tile with its brand name, number, holder and expiry, and a brand
 * picture where one is known. It keeps no state and handles no presses: the parent decides
 * isSelected, which switches border, background, text colour and check mark together. The text
 * colour is picked once and handed down to each Detail, so the texts change as one.
 */
import { Image, View, type ImageSourcePropType } from 'react-native';
import type { SavedCard } from 'tavro_library';
import {
  AmericanExpressIcon,
  DiscoverIcon,
  FilledCheckCircle,
  MasterCardIcon,
  RuPayIcon,
  VisaIconV2,
} from '../../../assets';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { ColorsV2, createStyles, scale, useStyles } from '../../../theme';

/** By the ways in which brands are written, in lower case. */
const brandPictures: Partial<Record<string, ImageSourcePropType>> = {
  americanexpress: AmericanExpressIcon,
  'american express': AmericanExpressIcon,
  amex: AmericanExpressIcon,
  discover: DiscoverIcon,
  mastercard: MasterCardIcon,
  'master card': MasterCardIcon,
  rupay: RuPayIcon,
  visa: VisaIconV2,
};

interface CreditCardProps {
  cardInfo: SavedCard;
  /**
   * Affects looks only; the same texts are shown either way.
   */
  isSelected: boolean;
}

/** A saved card of the second generation. */
export function CreditCard({ cardInfo, isSelected }: CreditCardProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Month and year are joined below just as they come, without padding: a month of 9 and a year of
  // 2027 read 9/2027.
  const { cardType, cardNumber, cardOwner, expiryDate } = cardInfo;
  // Lower case makes "Visa" and "VISA" find the same entry. An unlisted brand gives undefined, and
  // the card is then drawn without a picture, its name still standing at the top.
  const picture = brandPictures[cardType.toLowerCase()];
  // A style object and not a bare colour, so it fits into style arrays and into Detail's color as
  // it is.
  const color = isSelected ? drawn.chosenText : drawn.text;
  return (
    <View style={[drawn.frame, isSelected && drawn.chosenFrame]}>
      <View style={[drawn.card, isSelected && drawn.chosenCard]}>
        <View style={[drawn.row, drawn.head]}>
          <TypographyV2 type={TypographyTypeV2.BodyL} style={color}>
            {cardType}
          </TypographyV2>
          {isSelected && <Image source={FilledCheckCircle} style={drawn.mark} />}
        </View>
        <TypographyV2 type={TypographyTypeV2.H3} style={[color, drawn.number]}>
          {cardNumber}
        </TypographyV2>
        <View style={drawn.row}>
          <Detail label={t('creditCard.placeholder.name')} text={cardOwner} color={color} isLong />
          <Detail
            label={t('creditCard.placeholder.expiry')}
            text={`${expiryDate.month}/${expiryDate.centuryYear}`}
            color={color}
          />
          {picture && (
            <Image source={picture} alt={cardType} resizeMode="contain" style={drawn.brand} />
          )}
        </View>
      </View>
    </View>
  );
}

interface DetailProps {
  label: string;
  text: string;
  color: { color: string };
  /** Takes what the others leave. */
  isLong?: boolean;
}

/**
 * With isLong the text takes the free width and pushes its neighbours to the end of the row. Both
 * lines are cut to one, so a long name can't make the tile taller.
 */
const Detail = ({ label, text, color, isLong = false }: DetailProps) => (
  <View style={{ flex: isLong ? 1 : undefined }}>
    <TypographyV2 type={TypographyTypeV2.BodyS} numberOfLines={1} style={color}>
      {label}
    </TypographyV2>
    <TypographyV2 type={TypographyTypeV2.ButtonL} numberOfLines={1} style={color}>
      {text}
    </TypographyV2>
  </View>
);

/**
 * The frame has its border even when not chosen, only transparent, so that choosing a card doesn't
 * shift its content. The head's least height equals that of the check mark for the same reason.
 */
const styles = createStyles(({ V2: { creditCard } }) => ({
  frame: { borderWidth: 1.5, borderRadius: scale(16), borderColor: 'transparent' },
  chosenFrame: { borderColor: ColorsV2.orange[500] },
  card: {
    gap: scale(16),
    padding: scale(16),
    borderWidth: 1.5,
    borderRadius: scale(14),
    borderColor: creditCard.creditCardBorderColor,
  },
  chosenCard: { backgroundColor: ColorsV2.blue[700] },
  text: { color: creditCard.creditCardTextColor },
  chosenText: { color: creditCard.creditCardActiveTextColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(16) },
  head: { justifyContent: 'space-between', minHeight: scale(24) },
  // Its own green would vanish on the chosen card's blue.
  mark: { width: scale(24), height: scale(24), tintColor: creditCard.creditCardActiveTextColor },
  // Else its groups would change places in Arabic.
  number: { writingDirection: 'ltr', alignSelf: 'flex-start' },
  brand: { width: scale(40), height: scale(24) },
}));
