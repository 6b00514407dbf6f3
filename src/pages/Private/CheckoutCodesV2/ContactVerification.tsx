/*
 * Runs one checkout step in two layers: a page with a phone field and, after a code has been
 * requested, a code entry drawn beside it. What is typed goes through usePhoneNumber, and its
 * complete form serves the first request, the resend and the receiver shown in the code entry.
 * useCheckoutContactOtp does the requests and reports back through callbacks that set the code's
 * lifetime, show toasts and, at the end, close the code entry and submit the step. The order is a
 * valid number, a request, a code and then submitStep.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  CheckoutStepIdentifierEnum,
  useCheckoutContactOtp,
  useCheckoutManagerContext,
  useFeatureTogglesContext,
  useFeedbackOperations,
} from 'tavro_library';
import { CrossIconV2 } from '../../../assets';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { CodeEntry } from '../../../components/UI-V2/CodeEntry/CodeEntry';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { TermsOfServiceText } from '../../../components/UI-V2/TermsOfServiceText/TermsOfServiceText';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

/** Asks a buyer for a number and proves it by a code, which also signs them in. */
export function ContactVerification() {
  const { t, i18n } = useTranslation();
  const { content, description, foot } = useStyles(styles);
  const { isTvr7488Enabled } = useFeatureTogglesContext();
  const { submitStep, goBack } = useCheckoutManagerContext();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { showToast, showToastError } = useToast();
  // Kept apart from the request itself: it turns true only in the callback handed to
  // onSubmitMsisdn, so pressing the button does not open the code entry by itself.
  const [isCodeEntryOpen, setIsCodeEntryOpen] = useState(false);
  // Seconds, as the code entry takes them. It stays undefined until startOtpCallback reports a
  // lifetime, and a later report, for example after a resend, replaces the value.
  const [codeLifetime, setCodeLifetime] = useState<number>();

  // The visual form is for the text field and the complete form for requests; sending the visual
  // one would tie the request to how the number is laid out. The rest object supplies the change
  // handler.
  const { visualPhoneNumber, completePhoneNumber, isNumberValid, errorMessage, ...phone } =
    usePhoneNumber({ customErrorMessage: t('checkout.v2.steps.contactVerification.inputError') });

  // Each render passes new callbacks, so onErrorCallback closes over the isCodeEntryOpen of the
  // render that made it.
  const unit = useCheckoutContactOtp({
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    startOtpCallback: setCodeLifetime,
    showToastErrorCallback: showToastError,
    // The number submitted is the one the unit hands back, not the current content of the field.
    // The code entry is closed first, so it is not left over the page while the step is being
    // submitted.
    proceedCallback: (phoneNumber) => {
      setIsCodeEntryOpen(false);
      void submitStep({ id: CheckoutStepIdentifierEnum.ContactOtp, payload: { phoneNumber } });
    },
    // Handles a failed createOtp while the page alone is showing, where nothing else on it would
    // display the message. With the code entry open, the same failure reaches the user through the
    // otpError, otpHasError and customErrorMessage props below.
    onErrorCallback: (operation, { title, description: message }) => {
      // An open code entry says it by itself.
      if (operation === 'createOtp' && !isCodeEntryOpen)
        showToast({ type: ToastType.ERROR, title, message });
    },
  });

  // Selects between two wordings of the title and description. When isForLine is true the texts
  // are asked for without a context, otherwise with 'buyer'.
  const context = unit.isForLine ? undefined : 'buyer';

  // The keyboard is dismissed first because the scroll view keeps it up on handled taps, and it
  // would otherwise still belong to the phone field when the code entry appears. The button is
  // disabled until isNumberValid, so this runs with a number the field has accepted.
  const askForCode = () => {
    Keyboard.dismiss();
    void unit.onSubmitMsisdn(completePhoneNumber, () => setIsCodeEntryOpen(true));
  };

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
            <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={content}>
              <TypographyV2
                type={TypographyTypeV2.H3}
                weight={TypographyWeight.Bold}
                role="heading"
              >
                {t('checkout.v2.steps.contactVerification.title', { context })}
              </TypographyV2>
              <TypographyV2 type={TypographyTypeV2.BodyL} style={description}>
                {t('checkout.v2.steps.contactVerification.description', { context })}
              </TypographyV2>
              <TextField
                size={TextFieldSizeEnum.Large}
                keyboardType="phone-pad"
                autoComplete="tel"
                value={visualPhoneNumber}
                onChangeText={phone.handlePhoneNumberChange}
                title={t('checkout.v2.steps.contactVerification.inputPlaceholder')}
                placeholder={t('checkout.v2.steps.contactVerification.inputPlaceholder')}
                success={isNumberValid}
                error={errorMessage}
              />
            </ScrollView>
            <View style={foot}>
              {isTvr7488Enabled && <TermsOfServiceText i18nKey="login.disclaimer" />}
              <ButtonV2
                title={t('checkout.v2.buttons.continue')}
                size={ButtonSize.Large}
                buttonType={ButtonType.Primary}
                fullWidth
                disabled={!isNumberValid}
                onPress={askForCode}
              />
            </View>
          </PageV2ContentContainer>
        </KeyboardAvoidingView>
      </InsetsContainer>
      {isCodeEntryOpen && (
        <CodeEntry
          receiverIdentification={completePhoneNumber}
          durationInSeconds={codeLifetime}
          isLoading={isLoading}
          error={unit.otpError}
          hasError={unit.otpHasError}
          customErrorMessage={unit.customErrorMessage}
          handleSubmit={(code) => void unit.onSubmitOtp(code)}
          handleResendCode={(onResent) => void unit.onSubmitMsisdn(completePhoneNumber, onResent)}
          handleClose={() => {
            // The unit is told as well as the local flag: it holds the code's errors, while the
            // flag only decides whether the entry is drawn.
            unit.onCloseOtp();
            setIsCodeEntryOpen(false);
          }}
        />
      )}
    </>
  );
}

const styles = createStyles(({ V2 }) => ({
  content: { gap: scale(16), paddingVertical: scale(16) },
  description: { color: V2.text.secondary },
  foot: { gap: scale(16), paddingTop: scale(16) },
}));
