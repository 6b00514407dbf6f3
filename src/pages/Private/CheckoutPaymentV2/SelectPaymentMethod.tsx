/*
 * Lists the ways to pay, under a carousel of saved cards if there are any. Both parts report a
 * choice through the same callback, which takes the id of a payment method and, for a saved card,
 * the card as well. The position of the carousel is state of the saved cards' section alone; the
 * parent learns of a card only when the button is pressed.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  PaymentMethodEnum,
  type PaymentMethodOption,
  type SavedCard,
} from 'tavro_library';
import { getCardName } from '../../../components/UI/CreditCard/cardFace';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { CardCarousel } from './CardCarousel';
import { mapPaymentMethodsToList } from './paymentListItem';

/**
 * Both buttons of the saved cards pass the same id, that of the credit card. Only the second
 * argument tells them apart: with it the saved card is meant, without it another one.
 */
type OnChoose = (id: string, selectedSavedCard?: SavedCard) => void;

interface SelectPaymentMethodProps {
  /** Nothing, until they are known. */
  paymentMethods: readonly PaymentMethodOption[] | undefined;
  /**
   * Undefined becomes an empty list by the default below, which keeps the whole section of saved
   * cards away.
   */
  savedCreditCards: readonly SavedCard[] | undefined;
  handleSelectPaymentMethod: OnChoose;
}

/** The ways to pay, with the cards that the account has saved above them. */
export function SelectPaymentMethod({
  paymentMethods = [],
  savedCreditCards = [],
  handleSelectPaymentMethod,
}: SelectPaymentMethodProps) {
  const { t } = useTranslation();
  const { page } = useStyles(styles);
  // Every row but the last gets a divider: of three rows, 0 and 1 have one and 2 has none.
  const rows = mapPaymentMethodsToList({ paymentMethods, onClick: handleSelectPaymentMethod });
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={page}>
      <TypographyV2 type={TypographyTypeV2.H3} weight={TypographyWeight.Bold} role="heading">
        {t('checkout.v2.steps.payment.select.title')}
      </TypographyV2>
      {savedCreditCards.length > 0 && (
        <SavedCardsList creditCards={savedCreditCards} onPress={handleSelectPaymentMethod} />
      )}
      <View>
        {rows.map((row, index) => (
          <ListItem
            key={row.id}
            item={row}
            showDivider={index < rows.length - 1}
            titleComponentProps={{
              type: TypographyTypeV2.ButtonM,
              weight: TypographyWeight.Bold,
            }}
          />
        ))}
      </View>
    </ScrollView>
  );
}

interface SavedCardsListProps {
  creditCards: readonly SavedCard[];
  onPress: OnChoose;
}

/** The saved cards, the one in front of which can pay, and the way to another card. */
function SavedCardsList({ creditCards, onPress }: SavedCardsListProps) {
  const { t } = useTranslation();
  const { savedCards, label } = useStyles(styles);
  // An index into `creditCards` that the carousel moves. It starts at the first card, which exists
  // because the parent renders this section only for a list that isn't empty.
  const [selected, setSelected] = useState(0);
  const card = creditCards[selected];
  // Also opens the button's accessibility label, followed by the card's name, so a screen reader
  // says which card would pay.
  const use = t('checkout.v2.steps.payment.buttons.pay');
  return (
    <View style={savedCards}>
      <TypographyV2 type={TypographyTypeV2.H5} style={label}>
        {t('checkout.v2.steps.payment.savedCard.title')}
      </TypographyV2>
      <CardCarousel cards={creditCards} selectedItem={selected} setSelectedItem={setSelected} />
      <ButtonV2
        size={ButtonSize.Large}
        title={use}
        accessibilityLabel={card && `${use}: ${getCardName(card)}`}
        onPress={() => onPress(PaymentMethodEnum.CreditCard, card)}
      />
      <ButtonV2
        size={ButtonSize.Large}
        buttonType={ButtonType.Tertiary}
        title={t('checkout.v2.steps.payment.savedCard.payWithOther')}
        onPress={() => onPress(PaymentMethodEnum.CreditCard)}
      />
      <TypographyV2 type={TypographyTypeV2.H5} style={label}>
        {t('checkout.v2.steps.payment.savedCard.others')}
      </TypographyV2>
    </View>
  );
}

/**
 * Shared by both components, each of which takes only the parts it needs.
 */
const styles = createStyles(({ V2: { text } }) => ({
  page: { gap: scale(16), paddingHorizontal: scale(20), paddingBottom: scale(24) },
  savedCards: { gap: scale(16) },
  label: { color: text.secondary },
}));
