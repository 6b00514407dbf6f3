/*
 * Takes the details of a new card and saves them in two steps. The button submits the card through
 * useCreatePaymentLogic; when that yields a page in payfortHtml, a web view runs it and its answer
 * goes to saveCardToken together with the card. Success leads to the list of cards through
 * openCards. The form's state and the payment's state both live in this component, so the two
 * steps read the same card.
 */
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  ButtonStyleEnum,
  PaymentMethodEnum,
  useCreatePaymentLogic,
  useFeedbackOperations,
} from 'tavro_library';
import { createPaymentInfoFromUserForm } from '../../../components/Payments/cardRules';
import { CreditCardForm } from '../../../components/Payments/CreditCardForm';
import { PayfortAutoSubmitterWebView } from '../../../components/Payments/PayfortAutoSubmitterWebView';
import { useCardForm } from '../../../components/Payments/useCardForm';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { ErrorImage } from '../../../components/UI/ErrorSection/ErrorSection';
import { HeaderButton, HeaderButtonEnum } from '../../../components/UI/Header/HeaderButton';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { CardOptions } from './CardOptions';

/**
 * The shouldReload parameter tells the list of cards to fetch again when it comes into focus.
 * Without it a list that is already mounted would go on showing its old cards.
 */
const openCards = () =>
  navigate(AppStackScreensEnum.MORE_STACK, {
    screen: AppStackScreensEnum.PAYMENT_PREFERENCES,
    params: { shouldReload: true },
  });

/** Saves a new card to the account, without paying anything. */
export function CreatePaymentPage() {
  const { t, i18n } = useTranslation();
  const navigation = useNavigation();
  // Shared loading state rather than the form's own; it keeps the save button off while something
  // is under way.
  const { isLoading } = useFeedbackOperations();
  const form = useCardForm();
  const payment = useCreatePaymentLogic({
    language: i18n.language,
    translator: t,
    onSuccessCallback: openCards,
  });
  // A function, not a value, so that submitting and saving the token each read the form at the
  // moment they run. The card type comes from the form's cardProperties and stands after the
  // spread, so it wins over one that the helper may have set.
  const getCard = () => ({
    ...createPaymentInfoFromUserForm({ creditCardInfoForm: form.getValues() }),
    cardType: form.cardProperties.cardType,
  });

  // Stands after all hooks, as an early return above them would change their order between
  // renders. Both ways out are offered: back to the cards, which are then reloaded, or another try
  // through payment.reload.
  if (payment.hasError)
    return (
      <ErrorComponent
        title={t('error.title')}
        subtitle={t('paymentPreferences.save.error.message')}
        actionTitle={t('error.card.label')}
        illustration={<ErrorImage />}
        section={SectionName.CreatePayment}
        actionButtons={[
          { title: t('paymentPreferences.save.error.button'), action: openCards },
          {
            title: t('error.action.tryAgain'),
            action: payment.reload,
            variant: ButtonStyleEnum.Tertiary,
          },
        ]}
      />
    );

  // The web view is keyed by its HTML, so a new page mounts a fresh view instead of reusing one
  // that has already submitted. Taps are handled while the keyboard is open; otherwise the first
  // tap on the save button would only close it. The button needs a form that is valid and changed,
  // and no loading.
  return (
    <SafeArea insets={ALL_EDGES}>
      <KeyboardAvoidingView>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.page}
        >
          <HeaderButton type={HeaderButtonEnum.Back} action={navigation.goBack} />
          <HeaderTitle
            title={t('paymentPreferences.header.title')}
            subtitle={t('paymentPreferences.wallet.addNewCard')}
          />
          {payment.payfortHtml && (
            <PayfortAutoSubmitterWebView
              key={payment.payfortHtml}
              html={payment.payfortHtml}
              onPayfortAuthorizationComplete={(answer, responseCode) =>
                payment.saveCardToken(answer, getCard(), responseCode)
              }
            />
          )}
          <View style={styles.form}>
            <CreditCardForm
              form={form}
              paymentMethod={PaymentMethodEnum.CreditCard}
              showScanner
              hasSaveOption={false}
            />
            <CardOptions
              options={payment.options}
              onPress={({ id }) => payment.onToggleClick(id)}
            />
            <Button
              title={t('paymentPreferences.actions.save')}
              disabled={!form.isValid || !form.isDirty || isLoading}
              onPress={() => void payment.submitCardDetails(getCard())}
            />
          </View>
        </ScrollView>
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

/**
 * The side margin belongs to the form alone, so header and title can use the full width of the
 * page.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: scale(40) },
  form: { gap: scale(24), marginTop: scale(10), marginHorizontal: scale(20) },
});
