/*
 * Moves the line into another number's account in two steps: the number is picked and validated,
 * then a code sent to its owner is confirmed. The registry hook does the requests and reports back
 * by callbacks; the page itself keeps just the code's lifetime, which doubles as the sign that a
 * code was sent, and the function that restarts the countdown. One of two code entries is shown,
 * depending on a feature toggle, and both use the same handlers. A failed submit replaces
 * everything with an error page that starts over.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  RegisterTypeEnum,
  useFeatureTogglesContext,
  useFeedbackOperations,
  useRegistry,
} from 'tavro_library';
import { OtpValidator } from '../../../components/UI-V2/OtpValidator/OtpValidator';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { ContactsAutoComplete } from '../../../components/UI/ContactsAutoComplete/ContactsAutoComplete';
import { useDeviceContactsLogic } from '../../../components/UI/ContactsAutoComplete/useDeviceContactsLogic';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { InputStatus } from '../../../components/UI/Controls/Input/inputLook';
import { SAUDI_CODE } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { NavigationHeaderTitle } from '../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { ALL_EDGES, SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { openApp } from './openApp';
import { RegisterError } from './RegisterError';
import { useSuccessPage } from './useSuccessPage';

/** Puts the line into the account of another number, whose owner agrees by a code. */
export function RegisterAnotherAccount() {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const { registerOrderInformation } = useScreenParams<'RegisterAnotherAccount'>();
  const { isTvr5493Enabled } = useFeatureTogglesContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { showToastError } = useToast();
  const openSuccessPage = useSuccessPage();

  // The country code given here has to match the one given to the field below, as both deal with
  // the same input.
  const {
    contacts,
    selectedContact,
    searchValue,
    inputStatus,
    isAutoCompleteOpen,
    setAutoCompleteOpen,
    handleContactSelection,
    onSearchValueChange,
  } = useDeviceContactsLogic({ translator: t, indicative: SAUDI_CODE });

  /** How long the code holds, in seconds; set while it is asked for. */
  const [codeLifetime, setCodeLifetime] = useState<number>();
  // Restarts the countdown of the open code entry; undefined until a code is asked for again. It
  // is a ref because a callback reads it later and nothing on screen depends on it.
  const onResent = useRef<() => void>(undefined);
  // Starts from the order information that the previous page had loaded. The target number
  // defaults to an empty string because the code entries are rendered with it as text.
  const {
    confirmTargetAccount,
    errorMessages,
    errors,
    fetchUserInformation,
    isSubmitUnclear,
    loading,
    onCloseOtp,
    otpTargetMsisdn = '',
    resetRegistryState,
    resetValidateTargetAccountStatus,
    validateTargetAccount,
  } = useRegistry({
    initialData: registerOrderInformation,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onAlreadyRegistered: openApp,
    // The number and the count come from the registry here, so no choice has to be stored before
    // submitting as on the page before.
    onRegisterSuccess: (registeredNumber, numberOfSubscriptions) => {
      openSuccessPage({
        registeredNumber,
        numberOfSubscriptions,
        registrationType: RegisterTypeEnum.OTHER_ACCOUNT,
      });
    },
    // Runs for the first code and for each one sent again.
    startOtpCallback: (lifetime) => {
      setCodeLifetime(lifetime);
      // Needed because setting the same lifetime changes nothing: if both codes hold 120 seconds,
      // the second 120 causes no new render, and just this call starts the countdown anew. For the
      // first code there is nothing to call.
      onResent.current?.();
    },
    showToastErrorCallback: showToastError,
  });

  // Clears the restart function too, or the next first code would call the one of an entry that is
  // gone.
  const closeCodeEntry = () => {
    setCodeLifetime(undefined);
    onResent.current = undefined;
  };
  // For a customer who closes the entry: the registry is told as well. The retry after a failed
  // submit resets the whole registry instead.
  const leaveCodeEntry = () => {
    onCloseOtp();
    closeCodeEntry();
  };
  // Serves both the first code and another one. Without a number it does nothing.
  const sendCode = () => {
    if (selectedContact?.msisdn) void validateTargetAccount(selectedContact.msisdn);
  };
  const confirm = (code: string) => void confirmTargetAccount(code);

  // Comes before the rest, so the code entry goes away together with the form.
  if (errors.registerSubmit)
    return (
      <RegisterError
        subtitle={
          isSubmitUnclear
            ? t('error.register.unclear.subTitle')
            : t('error.register.submitAccount.subTitle')
        }
        tryAgain={() => {
          closeCodeEntry();
          // Empties the field, so that the number is entered anew.
          onSearchValueChange('');
          resetRegistryState();
          fetchUserInformation();
        }}
        navigateBack={goBack}
      />
    );

  // Compared with undefined, so a lifetime of 0 would still count as sent.
  const isCodeSent = codeLifetime !== undefined;
  // Hidden while the registration is submitted, but the lifetime stays. Should the submit end
  // without an error page or a success, the entry comes back.
  const isCodeEntryOpen = isCodeSent && !loading.registerSubmit;
  // Also while another code is sent: the entry is ready to be typed into once that has ended.
  const isCodeLoading = loading.confirmAccountOtp || loading.validateAccount;
  // A refused number replaces the form only before a code was sent; afterwards the code entry
  // shows the error. OtpValidator is mounted just while it is open, whereas VerifyOTP stays
  // mounted and is told by isVisible. VerifyOTP hands over no restart function, so there a new
  // code only sets the lifetime.
  return (
    <SafeArea insets={ALL_EDGES}>
      <KeyboardAvoidingView>
        <View style={styles.page}>
          <NavigationHeaderTitle title={t('register.otherAccount')} />
          {errors.validateAccount && !isCodeSent ? (
            <View style={styles.refusal}>
              <ErrorSection
                image
                message={errorMessages.validateAccount}
                onReload={resetValidateTargetAccountStatus}
              />
            </View>
          ) : (
            <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
              <Typography type={TypographyType.P1} align="left">
                {t('register.otherAccount.subtitle')}
              </Typography>
              <ContactsAutoComplete
                contacts={contacts.filtered}
                onContactSelection={handleContactSelection}
                isContactLoading={false}
                onSearchValueChange={onSearchValueChange}
                searchValue={searchValue}
                selectedContact={selectedContact}
                inputStatus={inputStatus}
                isAutoCompleteOpen={isAutoCompleteOpen}
                setAutoCompleteOpen={setAutoCompleteOpen}
                isSearchValueFromAccount={false}
                canContactBeFromAccount={false}
                indicative={SAUDI_CODE}
              />
              <View style={styles.foot}>
                <Button
                  title={t('register.otherAccount.proceed')}
                  disabled={inputStatus !== InputStatus.Valid || !selectedContact?.msisdn}
                  onPress={sendCode}
                />
              </View>
            </ScrollView>
          )}
        </View>
      </KeyboardAvoidingView>
      {isTvr5493Enabled ? (
        isCodeEntryOpen && (
          <OtpValidator
            durationInSeconds={codeLifetime}
            receiverIdentification={otpTargetMsisdn}
            isLoading={isCodeLoading}
            error={errors.confirmAccountOtpV2 ?? errors.validateAccountOtpV2}
            handleSubmit={confirm}
            handleClose={leaveCodeEntry}
            handleResendCode={(restart) => {
              // Stored before the request, because startOtpCallback reads it once the new code is
              // on its way. If that callback doesn't run, the countdown is left as it is.
              onResent.current = restart;
              sendCode();
            }}
          />
        )
      ) : (
        <VerifyOTP
          isVisible={isCodeEntryOpen}
          phoneNumberToVerify={otpTargetMsisdn}
          isLoading={isCodeLoading}
          hasError={errors.confirmAccountOtp || errors.validateAccount}
          customErrorMessage={
            errors.validateAccountOtpV2?.title ?? errors.confirmAccountOtpV2?.description
          }
          onConfirm={confirm}
          onClose={leaveCodeEntry}
          resendCode={sendCode}
        />
      )}
    </SafeArea>
  );
}

/**
 * The form fills the page and its foot takes the free height, which keeps the button at the lower
 * end while the page can still scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: scale(10), paddingHorizontal: scale(20) },
  refusal: { flex: 1, justifyContent: 'center' },
  form: { flexGrow: 1, gap: scale(24) },
  foot: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center' },
});
