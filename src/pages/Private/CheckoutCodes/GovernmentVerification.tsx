/*
 * Takes an identity number, settles which type of identity it is and proves it by a code.
 * useCheckoutGovernmentVerification gets the number on each render and gives back the type, the
 * options, the errors and the actions; this component keeps the text and what is open. The way
 * leads from a number with a type, through onSubmitIdType, which opens the code entry, to
 * onSubmitOtp, and a success submits the step.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  CheckoutStepIdentifierEnum,
  SELF_ACTIVATION_DIGIT_VALIDATION,
  SelfActivationFieldsEnum,
  useCheckoutGovernmentVerification,
  useFeedbackOperations,
  type CheckoutManager,
} from 'tavro_library';
import { CodePage } from '../../../components/CodePage/CodePage';
import { ErrorWarning } from '../../../components/UI/Controls/Input/ErrorWarning';
import { InputCustomer } from '../../../components/UI/Controls/InputCustomer/InputCustomer';
import { SelectInput } from '../../../components/UI/Controls/SelectInput/SelectInput';
import { VerifyOTP } from '../../../components/UI/VerifyOTP/VerifyOTP';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

/**
 * The full length of an identity number: it limits the input and decides in `change` whether a
 * type may be kept.
 */
const { idNumberDigits } = SELF_ACTIVATION_DIGIT_VALIDATION;

interface GovernmentVerificationProps extends Pick<CheckoutManager, 'summary' | 'submitStep'> {
  goBack: () => void;
}

/** Proves that a number belongs to an identity. Both checkouts show it. */
export function GovernmentVerification({
  summary,
  submitStep,
  goBack,
}: GovernmentVerificationProps) {
  const { t, i18n } = useTranslation();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const [idNumber, setIdNumber] = useState('');
  const [isListOpen, setIsListOpen] = useState(false);
  // Set by the callback of onSubmitIdType, cleared on closing or success. It also decides where an
  // error is shown: below the fields while false, in the code entry while true.
  const [isModalVisible, setModalVisible] = useState(false);
  const unit = useCheckoutGovernmentVerification({
    language: i18n.language,
    idNumber,
    contactOtpMsisdn: summary?.contactOtpDetails?.phoneNumber,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    // The proven number is renamed to customerId, so as not to hide the typed idNumber of the
    // state. The entry is closed before the step is submitted.
    proceedCallback: ({ phoneNumber, idType, idNumber: customerId }) => {
      setModalVisible(false);
      void submitStep({
        id: CheckoutStepIdentifierEnum.GovernmentVerification,
        payload: { phoneNumber, customerIdType: idType, customerId },
      });
    },
  });
  const { idType, errorType, customErrorMessage } = unit;
  // Names for the types come from here, while the hook holds the chosen one; both the input and
  // the list look it up by id, and find nothing as long as no type is set.
  const idTypes = unit.dropdownOptions[SelfActivationFieldsEnum.ID_NUMBER_TYPE];

  // Every edit comes through here, also the clearing of the field, which counts as an edit to an
  // empty text.
  const change = (text: string) => {
    // A refusal is of the number before.
    if (errorType) unit.onResetState();
    setIdNumber(text);
    // A type holds only for a number of full length. If that were 10 digits, deleting one leaves
    // 9: the type is dropped, and with it the button is disabled until there is a type again.
    if (text.length !== idNumberDigits) unit.setSelectedIdType(undefined);
  };

  return (
    <CodePage
      title={t('checkout.steps.governmentVerification.title')}
      subtitle={t('checkout.steps.governmentVerification.subtitle')}
      description={t('checkout.steps.governmentVerification.description')}
      summary={summary}
      goBack={goBack}
      button={{
        title: t('checkout.buttons.validate'),
        disabled: !idType,
        // Reached only with a type set, as the button is disabled without one. The keyboard goes
        // first, so that it doesn't remain up when the code entry opens.
        onPress: () => {
          Keyboard.dismiss();
          void unit.onSubmitIdType(() => setModalVisible(true));
        },
      }}
    >
      <View style={styles.fields}>
        <InputCustomer
          name={SelfActivationFieldsEnum.ID_NUMBER}
          label={t('checkout.steps.governmentVerification.input.idNumber')}
          placeHolder={t('checkout.steps.governmentVerification.input.idNumber')}
          keyboardType="number-pad"
          width={100}
          maxLength={idNumberDigits}
          value={idNumber}
          onChange={({ value }) => change(value)}
          onClearCustomerType={() => change('')}
          typeIdNumber={idTypes.find(({ id }) => id === idType?.id)?.name}
        />
        {unit.shouldShowIdTypeDropdown && (
          <SelectInput
            dropdownOptions={idTypes}
            selectedOption={idTypes.find(({ id }) => id === idType?.id)}
            headerLabel={t('checkout.steps.governmentVerification.input.idType')}
            placeholder={t('checkout.steps.governmentVerification.input.idType')}
            isOpen={isListOpen}
            handleSelectStatus={setIsListOpen}
            onOptionSelected={({ id }) => {
              // Choosing a type by hand also enables the button, which depends on idType and not
              // on where it came from.
              unit.setSelectedIdType(id);
              setIsListOpen(false);
            }}
          />
        )}
        {errorType && customErrorMessage && !isModalVisible ? (
          <ErrorWarning showIcon errorMessage={customErrorMessage} />
        ) : null}
      </View>
      <VerifyOTP
        isVisible={isModalVisible}
        phoneNumberToVerify={idNumber}
        customDescription={t('modals.validateNationalIdentifier.actionDescription')}
        isLoading={isLoading}
        isMocked={false}
        hasError={errorType !== undefined}
        customErrorMessage={customErrorMessage}
        onConfirm={(code) => void unit.onSubmitOtp(code)}
        onClose={() => {
          // The hook is told before the entry is hidden, so that it can let go of the code under
          // way. A resend calls onSubmitIdType without the callback, since the entry is already
          // open.
          unit.onCloseOtp();
          setModalVisible(false);
        }}
        resendCode={() => void unit.onSubmitIdType()}
      />
    </CodePage>
  );
}

const styles = StyleSheet.create({ fields: { gap: scale(16), paddingHorizontal: scale(20) } });
