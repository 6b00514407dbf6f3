/*
 * Draws the ways to pay as rows to press and reports the choice through one callback. When the
 * credit card option brings saved cards, it leaves the rows, and its cards stand in a carousel
 * above them with a button for another card. Paying from the carousel passes the method together
 * with the selected card, while that button and the rows pass the method alone. The only state
 * kept here is the position of the selected card.
 */
import { useState, type ReactNode } from 'react';
import { Image, View, type ViewStyle } from 'react-native';
import {
  ImageParser as ContentPictures,
  PaymentMethodEnum,
  type PaymentMethodOption,
  type SavedCard,
} from 'tavro_library';
import { PlusIcon } from '../../assets';
import { useTranslation } from '../../texts';
import { Colors, createStyles, scale, useStyles, useTheme } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { CreditCardCarousel } from '../UI/CreditCard/CreditCardCarousel';
import { ImageParser } from '../UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { useApplePayAvailable } from './useApplePaySheet';

/**
 * Without savedCard, the credit card method means that none of the saved cards was picked.
 */
type OnChoose = (method: PaymentMethodEnum, savedCard?: SavedCard) => void;

interface PaymentMethodsListProps {
  /**
   * Ids must be unique, as they serve as the keys of the rows. An id is also shown as the title
   * where an option has none.
   */
  paymentMethods: readonly PaymentMethodOption[];
  onPress: OnChoose;
}

/** The ways to pay, with the cards that the account has saved above them. */
export function PaymentMethodsList({ paymentMethods, onPress }: PaymentMethodsListProps) {
  const { t, i18n } = useTranslation();
  const { theme } = useTheme();
  const { hint } = useStyles(styles);
  // Whatever the given list says, Apple Pay gets a row only while this is true.
  const canPayWithApple = useApplePayAvailable();
  // Takes the first credit card option. If there is none, or it has no cards, the result is an
  // empty array, so the length below can be read without a check.
  const savedCards =
    paymentMethods.find(({ id }) => id === PaymentMethodEnum.CreditCard)?.availableCards ?? [];
  const hasSavedCards = savedCards.length > 0;
  // Each condition holds back one method in one case and lets the others through, in their given
  // order. With credit card, wallet and Apple Pay given, one saved card and no Apple Pay on the
  // phone, only the wallet is left.
  const rows = paymentMethods.filter(
    ({ id }) =>
      (id !== PaymentMethodEnum.ApplePay || canPayWithApple) &&
      (id !== PaymentMethodEnum.CreditCard || !hasSavedCards),
  );
  // The shop may send the key of a text in place of one.
  const say = (text: string) => (i18n.exists(text) ? t(text) : text);
  // A title may be a key to translate, but a description is shown as it comes. "Balance" with "SAR
  // 120" is read out as "Balance SAR 120"; without a description, trim takes off the space left at
  // the end.
  return (
    <View>
      {hasSavedCards && <WalletSavedCreditCards creditCards={savedCards} onPress={onPress} />}
      <Typography
        type={TypographyType.L2}
        size={scale(12)}
        bold
        uppercase
        align="left"
        letterSpacing={1}
        color={theme.text.midGrey}
        style={hint}
      >
        {t(hasSavedCards ? 'checkout.steps.payment.methods.otherLabel' : 'payment.hint')}
      </Typography>
      {rows.map(({ id, title = id, description = '', isHighlighted, imagePath }) => (
        <ListItem
          key={id}
          label={`${say(title)} ${description}`.trim()}
          itemHeight={50}
          onPress={() => onPress(id as PaymentMethodEnum)}
          leftContent={
            imagePath && (
              <ImageParser
                renditions={[{ path: ContentPictures.parseRenditionImage(imagePath) }]}
                shouldAddCustomStylesToSvg
                style={{ width: scale(24), height: scale(24) }}
              />
            )
          }
          rightContent={
            <Typography
              type={TypographyType.L2}
              bold
              color={isHighlighted ? theme.text.yellow : Colors.palette.grey.altGrey}
            >
              {description}
            </Typography>
          }
        >
          <Typography type={TypographyType.L2} bold uppercase align="left">
            {say(title)}
          </Typography>
        </ListItem>
      ))}
    </View>
  );
}

interface ListItemProps {
  /** What a screen reader calls it. */
  label: string;
  children?: ReactNode;
  /**
   * Takes no room of its own when empty, as for an option without a picture.
   */
  leftContent?: ReactNode;
  rightContent?: ReactNode;
  onPress: () => void;
  /**
   * The least height before scaling; taller content can still stretch the card.
   */
  itemHeight?: number;
  /** Where the children stand in their column. */
  alignContent?: ViewStyle['alignItems'];
}

/** A card that can be pressed, with something at either end. */
function ListItem({
  label,
  children,
  leftContent,
  rightContent,
  onPress,
  itemHeight = 44,
  alignContent = 'flex-start',
}: ListItemProps) {
  // The column takes all the width that the two ends leave, which keeps the right content at the
  // far edge even when there is nothing on the left.
  const { card, column } = useStyles(styles);
  return (
    <Touchable label={label} onPress={onPress} style={[card, { minHeight: scale(itemHeight) }]}>
      {leftContent}
      <View style={[column, { alignItems: alignContent }]}>{children}</View>
      {rightContent}
    </Touchable>
  );
}

interface WalletSavedCreditCardsProps {
  /**
   * Holds at least one card, since the list draws this part only then; the first position is
   * therefore filled at the start.
   */
  creditCards: SavedCard[];
  onPress: OnChoose;
}

/** The saved cards, one of which can pay at once, and the way to another card. */
function WalletSavedCreditCards({ creditCards, onPress }: WalletSavedCreditCardsProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { titles, otherCard, plus } = useStyles(styles);
  // A position in creditCards, not the id of a card. The carousel moves it, and paying looks up
  // the card at that position.
  const [selected, setSelected] = useState(0);
  // Used both as the visible text and for screen readers, so the two can't differ.
  const payOther = t('checkout.steps.payment.button.payOtherCard');
  return (
    <View>
      <View style={titles}>
        <Typography type={TypographyType.H5} bold align="left">
          {t('checkout.steps.payment.methods.wallet')}
        </Typography>
        <Typography
          type={TypographyType.L2}
          size={scale(12)}
          bold
          uppercase
          align="left"
          color={theme.text.midGrey}
        >
          {t('checkout.steps.payment.methods.credit.type')}
        </Typography>
      </View>
      <CreditCardCarousel
        cards={creditCards}
        selectedItem={selected}
        setSelectedItem={setSelected}
        hasCheckMark
        onPayNow={() => onPress(PaymentMethodEnum.CreditCard, creditCards[selected])}
      />
      <Touchable
        label={payOther}
        onPress={() => onPress(PaymentMethodEnum.CreditCard)}
        style={otherCard}
      >
        <Image source={PlusIcon} resizeMode="contain" style={plus} />
        <Typography type={TypographyType.L2} bold uppercase color={theme.text.orange}>
          {payOther}
        </Typography>
      </Touchable>
    </View>
  );
}

/**
 * One sheet for the three components above, built from the theme so that its colours follow it.
 */
const styles = createStyles((theme) => ({
  hint: { marginBottom: scale(20) },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    marginBottom: scale(10),
    paddingHorizontal: scale(15),
    paddingVertical: scale(6),
    borderRadius: scale(8),
    backgroundColor: theme.listItem.background,
    boxShadow: '0 0 8px rgba(0, 0, 0, 0.15)',
  },
  column: { flex: 1, marginHorizontal: scale(16) },
  titles: { gap: scale(4), marginBottom: scale(16) },
  otherCard: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(10),
    minHeight: 44,
    marginVertical: scale(40),
  },
  plus: { width: scale(14), height: scale(14), tintColor: theme.text.orange },
}));
