/*
 * Asks for a phone number, submits it for the current basket and shows whatever error comes back.
 * The text and its validity belong to usePhoneNumber, the submission to
 * useSubscriptionDesignation, and this component holds only the error. Through its fullScreen flag
 * that single value chooses between a sheet that lets the user try another number and an ErrorPage
 * that leads elsewhere.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
  useFeedbackOperations,
  useSubscriptionDesignation,
  type TargetNumberError,
} from 'tavro_library';
import { CrossIconV2 } from '../../../assets';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { GenericBottomSheetError } from '../../../components/UI-V2/GenericError/GenericBottomSheetError';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ErrorPage } from './ErrorPage';

/** Asks for the line that a purchase is for. */
export function SubscriptionDesignation({ goBack }: { goBack: () => void }) {
  const { t } = useTranslation();
  const { basket } = useCheckoutBasketContext();
  const { summary } = useCheckoutManagerContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  // Undefined means that no error is showing. Since both error views read this one value, they
  // can't be open together.
  const [error, setError] = useState<TargetNumberError>();
  // Starts from the number already in the checkout summary, if there is one, so a user who returns
  // to this step needn't type it again.
  const phone = usePhoneNumber({
    customErrorMessage: t('checkout.v2.steps.externalTargetNumber.inputError'),
    initialValue: summary?.subscriptionDesignationDetails?.phoneNumber,
  });
  // Tied to the basket's id; the number itself is passed only on submit, and a failure comes back
  // through the setter given to stepSubmit.
  const { stepSubmit } = useSubscriptionDesignation({
    shoppingCartId: basket.id,
    translator: t,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });

  // Serves both the retry button and closing the sheet, so either way the user returns to the form
  // to enter a number afresh.
  const askAgain = () => {
    setError(undefined);
    // Uses the same handler as typing, so the shown number, the complete number and the validity
    // are all updated by the hook together.
    phone.handlePhoneNumberChange('');
  };

  // The sheet compares fullScreen strictly with false because error?.fullScreen is undefined when
  // there is no error; a plain negation would open the sheet at once. With false the sheet opens,
  // with true ErrorPage is mounted, and with no error neither shows.
  return (
    <>
      <InsetsContainer>
        <TopNavigation
          title={t('checkout.v2.headerBar.title')}
          iconSource={CrossIconV2}
          onBackPress={goBack}
        />
        <KeyboardAvoidingView>
          <PageV2ContentContainer>
            <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
              <TypographyV2
                type={TypographyTypeV2.H3}
                weight={TypographyWeight.Bold}
                role="heading"
              >
                {t('checkout.v2.steps.externalTargetNumber.title')}
              </TypographyV2>
              <TextField
                size={TextFieldSizeEnum.Large}
                keyboardType="phone-pad"
                value={phone.visualPhoneNumber}
                onChangeText={phone.handlePhoneNumberChange}
                placeholder={t('checkout.v2.steps.externalTargetNumber.mobileNumer.placeholder')}
                success={phone.isNumberValid}
                error={phone.errorMessage}
              />
            </ScrollView>
            <ButtonV2
              title={t('checkout.v2.buttons.continue')}
              size={ButtonSize.Large}
              buttonType={ButtonType.Primary}
              fullWidth
              disabled={!phone.isNumberValid}
              onPress={() => {
                // Dismissed first, so that the keyboard isn't left over the error sheet or the
                // next step.
                Keyboard.dismiss();
                // Submits completePhoneNumber and not visualPhoneNumber, which is the text meant
                // for the field. The setter is passed straight in, so an error reported by the
                // hook appears on the next render.
                void stepSubmit(phone.completePhoneNumber, setError);
              }}
            />
          </PageV2ContentContainer>
        </KeyboardAvoidingView>
      </InsetsContainer>
      <GenericBottomSheetError
        isModalOpen={error?.fullScreen === false}
        title={error?.errorMessage}
        description={error?.errorDescription}
        onPressTryAgain={askAgain}
        onClose={askAgain}
      />
      {error?.fullScreen && (
        <ErrorPage
          title={error.errorMessage}
          description={error.errorDescription}
          onPressGoToShop={() => {
            // Cleared before leaving, because the error lives in this component: if it is still
            // mounted when the user returns, ErrorPage would otherwise still be in front of the
            // form. Support clears it too, but both leave the typed number alone, unlike askAgain.
            setError(undefined);
            navigate(AppStackScreensEnum.APP, { screen: AppStackScreensEnum.SHOP_STACK });
          }}
          onPressContactSupport={() => setError(undefined)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: scale(16), paddingVertical: scale(16) },
});
