/*
 * Shows the saved cards in a carousel, with the options of the card in front and a button to
 * remove it. The data and the server calls come from useManagePaymentLogic; this component keeps
 * only which card is chosen and which question is open. An option for AUTO_PAY and a removal first
 * pass through CardConfirmation, other options are switched at once. Coming back into focus
 * reloads the list after a new card or a failure. Failures that come to light later are told in a
 * toast that names the card.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  ButtonStyleEnum,
  type ManagePaymentOption,
  ManagePaymentOptionsId,
  useManagePaymentLogic,
} from 'tavro_library';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { getCardName } from '../../../components/UI/CreditCard/cardFace';
import { CreditCardCarousel } from '../../../components/UI/CreditCard/CreditCardCarousel';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { ErrorImage } from '../../../components/UI/ErrorSection/ErrorSection';
import { AccountPageTitle } from '../../../components/UI/NavigationHeaderTitle/AccountPageTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useUnseenFailure } from '../../../components/UI-V2/Toast/useUnseenFailure';
import { useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { Metrics, scale } from '../../../theme';
import { CardConfirmation, type CardQuestion } from './CardConfirmation';
import { CardOptions } from './CardOptions';

/** Can be looked at and switched, but stays. */
const FIXED_CARD = '-1';

/** The cards that the account keeps, one in front with what it may be used for. */
export function PaymentPreferences({ customBack }: { customBack?: () => void }) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  // Set by the page that saves a new card, and cleared again in comeBack once it has been acted
  // on.
  const { shouldReload: hasNewCard } = useScreenParams<'PaymentPreferences'>();
  /** Empty on the way to add one; not given while nobody has chosen. */
  const [selectedCardId, setSelectedCardId] = useState<string>();
  // Both the dialog and a lock: while it is set, the carousel can't change the chosen card.
  const [question, setQuestion] = useState<CardQuestion>();
  // Works out selectedCard from the chosen id. With undefined, the choice is left to the hook.
  const cards = useManagePaymentLogic({ selectedCardId, translator: t });
  const { availableCards, selectedCard, isLoading, hasError, isUpdateInProgress, reload } = cards;
  const tellUnseen = useUnseenFailure();
  // Says nothing when no card is in front. It holds the card of the render in which the action
  // began, so after a long wait it still names that card and not the one shown by then.
  const tellOfCard = (title: string) =>
    selectedCard &&
    tellUnseen(title, t('paymentPreferences.unconfirmed', { cardName: getCardName(selectedCard) }));
  // Hands the choice back to useManagePaymentLogic, for when the list or its default has changed
  // and the old id may no longer fit.
  const chooseAnew = () => {
    setSelectedCardId(undefined);
    // It was about the card that was in front.
    setQuestion(undefined);
  };

  // An effect event, so the listener below sees the current parameter and error without being
  // added again. A plain return to a healthy list reloads nothing. After an error it only reloads
  // and keeps the choice; after a new card it also drops the choice and clears the parameter, or
  // each later focus would reload again.
  const comeBack = useEffectEvent(() => {
    if (!hasNewCard && !hasError) return;
    reload();
    if (!hasNewCard) return;
    chooseAnew();
    navigation.setParams({ shouldReload: undefined });
  });
  // The listener's unsubscribe function is returned as the effect's cleanup, so it goes away with
  // the screen.
  useEffect(() => navigation.addListener('focus', () => comeBack()), [navigation]);

  // The onNewDefault callback is given only by the direct way through pressOption. After a
  // confirmed question it is left out, so the choice isn't reset through it.
  const switchOption = async (id: ManagePaymentOptionsId, onNewDefault?: () => void) => {
    // Read before the wait, while selectedCard still is the card that was pressed. An unknown id
    // leaves the title empty.
    const { title = '' } = selectedCard?.options.find((option) => option.id === id) ?? {};
    // A falsy answer ends here without a word; anything else brings the card back in front and
    // tells of it.
    if (!(await cards.onToggleClick(id, onNewDefault))) return;
    // It is said at the card, and meanwhile another one may have come in front.
    setSelectedCardId(selectedCard?.id);
    tellOfCard(title);
  };
  // Like switchOption, it speaks up only on a truthy answer, but it doesn't bring the card back in
  // front.
  const removeCard = async () => {
    if (await cards.onRemoveCard(chooseAnew))
      tellOfCard(t('paymentPreferences.actions.removeCard'));
  };
  // Remembers whether AUTO_PAY was on when pressed, since the question's wording depends on it.
  // The other options go straight through and may reset the choice by chooseAnew.
  const pressOption = ({ id: action, isActive: isActionActive }: ManagePaymentOption) => {
    if (action === ManagePaymentOptionsId.AUTO_PAY) setQuestion({ action, isActionActive });
    else void switchOption(action, chooseAnew);
  };

  // The carousel has one place more than there are cards, for adding one. With three cards, index
  // 3 finds no card, so the fallback id is stored; with no selectedCard, selectedItem is 3 again.
  // The position is found with indexOf, so selectedCard has to be the very object held in
  // availableCards, not a copy. The dialog needs both a question and a card, and the error view
  // covers the page instead of replacing it.
  return (
    <SafeArea insets={['left', 'right', 'bottom']}>
      <ScrollView
        scrollEnabled={!isLoading}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <AccountPageTitle title={t('paymentPreferences.header.title')} customBack={customBack} />
        {isLoading ? (
          <CardPlaceholders />
        ) : (
          <>
            <Typography
              type={TypographyType.L2}
              role="heading"
              uppercase
              bold
              letterSpacing={1.2}
              align="left"
              style={styles.subtitle}
            >
              {t('paymentPreferences.wallet.myWallet')}
            </Typography>
            <View style={styles.cards}>
              <CreditCardCarousel
                canAddCard
                cards={availableCards}
                selectedItem={
                  selectedCard ? availableCards.indexOf(selectedCard) : availableCards.length
                }
                setSelectedItem={(index) => {
                  // The cards may still be moving when one of them is asked about.
                  if (!question) setSelectedCardId(availableCards[index]?.id ?? '');
                }}
              />
            </View>
            {selectedCard && (
              <CardOptions
                options={selectedCard.options}
                isUpdating={isUpdateInProgress}
                onPress={pressOption}
                style={styles.options}
              />
            )}
            {selectedCard && selectedCard.id !== FIXED_CARD && (
              <Button
                variant={ButtonStyleEnum.Link}
                title={t('paymentPreferences.actions.removeCard')}
                disabled={isUpdateInProgress}
                onPress={() => setQuestion({ action: 'remove', isActionActive: false })}
                style={styles.remove}
              />
            )}
          </>
        )}
      </ScrollView>

      {question && selectedCard && (
        <CardConfirmation
          question={question}
          card={selectedCard}
          onConfirm={() =>
            void (question.action === 'remove' ? removeCard() : switchOption(question.action))
          }
          onClose={() => setQuestion(undefined)}
        />
      )}
      {hasError && (
        <ErrorComponent
          coverScreen
          title={t('error.title')}
          subtitle={t('error.subtitle')}
          actionTitle={t('error.card.label')}
          illustration={<ErrorImage />}
          section={SectionName.PaymentPreferences}
          actionButtons={[
            { title: t('error.action.return'), action: customBack ?? navigation.goBack },
            {
              title: t('error.action.tryAgain'),
              action: reload,
              variant: ButtonStyleEnum.Tertiary,
            },
          ]}
        />
      )}
    </SafeArea>
  );
}

/**
 * Follows the order and margins of the loaded page, so little moves when the cards arrive. Hidden
 * from screen readers, as it tells nothing.
 */
const CardPlaceholders = () => (
  <View aria-hidden>
    <Shimmer plain style={styles.subtitlePlaceholder} />
    <View style={styles.cardPlaceholders}>
      <Shimmer plain style={styles.cardPlaceholder} />
      <Shimmer plain style={styles.cardPlaceholder} />
    </View>
    <Shimmer plain style={styles.optionsPlaceholder} />
  </View>
);

const SIDE = scale(30);
/**
 * What is left between the two side margins. If scale left 30 as it is, a screen 390 wide would
 * give 390 - 60 = 330.
 */
const CARD_WIDTH = Metrics.screen.width - 2 * SIDE;

/**
 * The row of placeholders starts 10 before SIDE because each card brings a margin of 10, which
 * puts the first one exactly at SIDE. On the 390 wide screen it runs from 30 to 360 and the second
 * starts at 380, so 10 of it peek in. That needs flexShrink 0, or both would be squeezed into the
 * row, and the hidden overflow cuts off the rest.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: scale(40) },
  subtitle: { marginHorizontal: SIDE, marginTop: scale(10), marginBottom: scale(20) },
  // The dots below them stand a little further in.
  cards: { marginHorizontal: scale(20) },
  options: { marginHorizontal: SIDE, marginTop: scale(20) },
  remove: { alignSelf: 'center', width: CARD_WIDTH, marginTop: scale(20) },
  subtitlePlaceholder: {
    width: scale(80),
    height: scale(18),
    borderRadius: scale(4),
    marginHorizontal: SIDE,
    marginTop: scale(10),
    marginBottom: scale(20),
  },
  cardPlaceholders: { flexDirection: 'row', marginStart: SIDE - scale(10), overflow: 'hidden' },
  cardPlaceholder: {
    flexShrink: 0,
    width: CARD_WIDTH,
    height: scale(172),
    borderRadius: scale(14),
    marginHorizontal: scale(10),
  },
  optionsPlaceholder: {
    width: CARD_WIDTH,
    height: scale(255),
    borderRadius: scale(14),
    marginTop: scale(40),
    marginHorizontal: SIDE,
  },
});
