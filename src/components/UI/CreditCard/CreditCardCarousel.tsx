/*
 * Draws saved cards as pages to swipe through, with an optional last page that leads to the form
 * for a new card. The owner holds the selection: `selectedItem` sets the page, the active dot and
 * the check mark, and a turned page is reported through `setSelectedItem`, so these follow once
 * the new index is passed back in. A card's face is built in two layers, the background from
 * `CreditCardPlaceholder` and the print from `CreditCardContent`.
 */
import { Image, View } from 'react-native';
import { ButtonStyleEnum, type SavedCard } from 'tavro_library';
import { PlusIcon } from '../../../assets';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { Button } from '../Controls/Buttons/Button/Button';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Pager } from '../Pager/Pager';
import { Stepper } from '../Stepper/Stepper';
import { Typography, TypographyType } from '../Typography/Typography';
import { getCardName } from './cardFace';
import { CreditCardContent } from './CreditCardContent';
import { CARD_SIZE, CardVariantsEnum, CreditCardPlaceholder } from './CreditCardPlaceholder';

interface CreditCardCarouselProps {
  /**
   * Their order is that of the pages. Each `id` becomes a React key, so ids must differ from one
   * another and from "add", the key of the last page.
   */
  cards: readonly SavedCard[];
  /** The index of the card in front. */
  selectedItem: number;
  setSelectedItem: (index: number) => void;
  /** Ends with the way to add a card. */
  canAddCard?: boolean;
  /** Draws a button that pays with the card in front. */
  onPayNow?: () => void;
  /** Draws a mark on the cards, which the selected one has. */
  hasCheckMark?: boolean;
}

/** More dots would run out of the line. */
const MOST_DOTS = 10;

/** Saved cards that are swiped through; the one in front is selected. */
export function CreditCardCarousel({
  cards,
  selectedItem,
  setSelectedItem,
  canAddCard = false,
  onPayNow,
  hasCheckMark,
}: CreditCardCarouselProps) {
  const { t } = useTranslation();
  // Without cards and without a way to add one there is no page to show. The return stands after
  // the hook, as React needs the same hooks to run at each drawing.
  if (!cards.length && !canAddCard) return null;
  // Undefined on the page for adding a card: with two cards that page has index 2, while `cards`
  // ends at 1. The pay button then gets no accessibility label, instead of one that reads a
  // missing card.
  const card = cards[selectedItem];
  // Both the button's title and the start of its accessibility label, which goes on with a colon
  // and the card, such as "Visa 0001".
  const use = t('checkout.v2.steps.payment.buttons.pay');
  // `Number(true)` is 1, so two cards and the page for adding one make 3 dots. It has to match the
  // number of children given to `Pager`, or the active dot would drift from the page.
  const pages = cards.length + Number(canAddCard);
  return (
    <View style={{ gap: scale(20) }}>
      <Pager page={selectedItem} onTurn={setSelectedItem} label={t('accessibility.savedCards')}>
        {[
          ...cards.map((card, index) => (
            <SavedCardFace
              key={card.id}
              card={card}
              hasCheckMark={hasCheckMark}
              isSelected={index === selectedItem}
            />
          )),
          ...(canAddCard
            ? [
                <AddCardButton
                  key="add"
                  text={t('paymentPreferences.wallet.addNewCard')}
                  action={() =>
                    navigate(AppStackScreensEnum.MORE_STACK, {
                      screen: AppStackScreensEnum.PAYMENT_PREFERENCES_ADD,
                    })
                  }
                />,
              ]
            : []),
        ]}
      </Pager>
      {onPayNow && (
        <Button
          variant={ButtonStyleEnum.Tertiary}
          title={use}
          accessibilityLabel={card && `${use}: ${getCardName(card)}`}
          onPress={onPayNow}
          style={{ alignSelf: 'center', maxWidth: '100%' }}
        />
      )}
      {cards.length > 0 && cards.length <= MOST_DOTS && (
        <Stepper
          templateStepper="cardsCarouselStepper"
          length={pages}
          activeDotIndex={selectedItem}
        />
      )}
    </View>
  );
}

interface SavedCardFaceProps {
  card: SavedCard;
  /**
   * Handed on together with `isSelected` through `mark`; when left out, both count as false in
   * `CreditCardContent`.
   */
  hasCheckMark?: boolean | undefined;
  isSelected?: boolean;
}

/** A saved card, drawn as a card. */
export function SavedCardFace({ card, ...mark }: SavedCardFaceProps) {
  const { cardNumber, expiryDate, securityCode, cardOwner, cardType } = card;
  // Joined without padding or shortening: month 5 and year 2031 give "5/2031", where
  // `formatExpiryDate` would give "05/31".
  const cardDateExpire = `${expiryDate.month}/${expiryDate.centuryYear}`;
  return (
    <CreditCardPlaceholder variant={CardVariantsEnum.PRIMARY}>
      <CreditCardContent
        {...mark}
        creditCardInfo={{
          cardNumber,
          cardDateExpire,
          cardSecurityCode: securityCode,
          cardOwner,
          cardType,
        }}
      />
    </CreditCardPlaceholder>
  );
}

interface AddCardButtonProps {
  action: () => void;
  text: string;
}

/** An empty place for a card, as large as one. */
function AddCardButton({ action, text }: AddCardButtonProps) {
  const { frame, plus, title } = useStyles(styles);
  return (
    <Touchable label={text} onPress={action} style={[CARD_SIZE, frame]}>
      <Image source={PlusIcon} resizeMode="contain" style={plus} />
      <Typography
        type={TypographyType.P3}
        weight="ExtraBold"
        uppercase
        letterSpacing={1}
        numberOfLines={1}
        style={title}
      >
        {text}
      </Typography>
    </Touchable>
  );
}

/**
 * The title is held to 80% of the width, so that a long translation is cut to its one line and
 * leaves room for the plus.
 */
const styles = createStyles((theme) => ({
  frame: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(14),
    borderColor: theme.paymentPreferences.addCardButton.border,
  },
  plus: {
    width: scale(12),
    height: scale(12),
    tintColor: theme.paymentPreferences.addCardButton.icon,
  },
  title: { maxWidth: '80%', marginHorizontal: scale(10) },
}));
