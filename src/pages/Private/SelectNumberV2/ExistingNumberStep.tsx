/*
 * Takes the buyer through moving a number: the list of operators, then the field for the number,
 * then a code entry laid over the page. useExistingNumberV2 holds the operator, the validation and
 * the state of the code, while this component holds only whether the code entry is open and how
 * long its code lasts. A tap on an operator brings up the field, Continue hands the number to the
 * hook, and the hook opens the code entry through startOtpCallback. An accepted code closes the
 * entry and confirms the checkout through the hook, which was given onSubmit for the basket.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  type DonorOperator,
  type NumberToSelect,
  useExistingNumberV2,
  useFeatureTogglesContext,
  useFeedbackOperations,
} from 'tavro_library';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { CodeEntry } from '../../../components/UI-V2/CodeEntry/CodeEntry';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import {
  Notification,
  NotificationStateTypes,
} from '../../../components/UI-V2/NotificationComponent/Notification';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import type { NumberSubStepProps } from './NewNumberStep';
import { OperatorsList } from './OperatorsList';
import { StepPage, StepTitle } from './StepPage';

/** A number that comes from another operator: from which, which one, and whose it is. */
export function ExistingNumberStep({
  simName,
  productToBeConfigured,
  summarySelectedNumber,
  goBack,
  onSubmit,
}: NumberSubStepProps & {
  onSubmit: (number: NumberToSelect, operator: DonorOperator) => unknown;
}) {
  const { t } = useTranslation();
  const { isTvr2559Enabled } = useFeatureTogglesContext();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const { showToastError } = useToast();
  const [isCodeEntryOpen, setIsCodeEntryOpen] = useState(false);
  const [codeLifetime, setCodeLifetime] = useState<number>();
  // A number that was chosen as a new one is left out, so it never prefills the field for a number
  // that is moved.
  const chosenBefore = summarySelectedNumber?.isNewNumber ? undefined : summarySelectedNumber;
  // The field shows visualPhoneNumber, but the validation, the code entry and a resend all take
  // completePhoneNumber. Keep the two apart: what is drawn is not what is sent.
  const { completePhoneNumber, isNumberValid, ...phone } = usePhoneNumber({
    customErrorMessage: t('checkout.v2.steps.selectNumber.existingNumber.inputError'),
    initialValue: chosenBefore?.phoneNumber,
  });
  const unit = useExistingNumberV2({
    numberInfo: productToBeConfigured,
    updateBasketWithExistingNumber: onSubmit,
    startOtpCallback: (seconds) => {
      // The lifetime is stored together with the flag, so the code entry already has its duration
      // when it is first drawn.
      setCodeLifetime(seconds);
      setIsCodeEntryOpen(true);
    },
    showToastErrorCallback: showToastError,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const { selectedOperator, numberValidation, operatorsList } = unit;
  // Decides which of the two views the page draws. The operator lives in the hook, so selecting or
  // clearing it there is all it takes to move between the list and the field.
  const hasOperator = selectedOperator.operator !== '';
  // Where the server gives no reason, the same number may well pass the next time.
  const refusal = isTvr2559Enabled ? numberValidation.errorMessage : undefined;

  // Goes back one view at a time. From the list it leaves the step; from the field it clears the
  // operator, which brings the list back. The validation is reset as well, because its answer was
  // given for the operator that is being left. The button in the refusal notification takes the
  // same way.
  const leave = () => {
    if (!hasOperator) return goBack();
    unit.handleOperatorSelection({ id: '', operator: '', name: '', isVEK: false });
    unit.resetNumberValidationStatus();
  };

  // The number chosen before belongs to its operator. If it was with A, a tap on A keeps it in the
  // field, while a tap on B empties the field first. Without an earlier choice nothing is emptied,
  // so digits typed before going back to the list stay.
  const selectOperator = (operator: DonorOperator) => {
    if (chosenBefore?.operator && chosenBefore.operator !== operator.operator)
      phone.handlePhoneNumberChange('');
    unit.handleOperatorSelection(operator);
  };

  // Picks the one place where a failure is told. As long as the validation has no objection, the
  // field shows its own format error. A refusal with a reason is told by the notification, so the
  // field stays silent; without one the field shows a general text, and Continue stays enabled for
  // another try with the same number.
  const getError = () => {
    if (numberValidation.isValid) return phone.errorMessage;
    return refusal ? '' : t('checkout.v2.steps.selectNumber.exitingNumber.addNumber.invalid');
  };

  // Stands below all the hooks, because an early return above one of them would change their order
  // between renders. During a load the page stays, so a new attempt is not covered by the error of
  // the last one.
  if (unit.hasError && !isLoading)
    return <GenericErrorModal onTryAgain={unit.onTryAgain} onBack={goBack} />;
  return (
    <>
      <StepPage
        title={t('checkout.v2.headerBar.title.moveNumber')}
        subtitle={simName}
        onBack={leave}
      >
        {hasOperator ? (
          <>
            <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
              <StepTitle>
                {t('checkout.v2.steps.selectNumber.exitingNumber.addNumber.title', {
                  categoryName: selectedOperator.name,
                })}
              </StepTitle>
              <Notification
                isOpen={refusal !== undefined}
                notificationState={NotificationStateTypes.ERROR}
                title={refusal?.title}
                description={refusal?.description}
                actionButton={
                  refusal?.buttonText
                    ? { title: refusal.buttonText, buttonType: ButtonType.Ghost, onPress: leave }
                    : undefined
                }
              />
              <TextField
                size={TextFieldSizeEnum.Large}
                keyboardType="phone-pad"
                autoComplete="tel"
                value={phone.visualPhoneNumber}
                onChangeText={(text) => {
                  // The last answer was about the old digits. Without this reset a refusal would
                  // keep Continue disabled even after the buyer has corrected the number.
                  unit.resetNumberValidationStatus();
                  phone.handlePhoneNumberChange(text);
                }}
                title={t('checkout.v2.steps.selectNumber.exitingNumber.addNumber.placeholder')}
                placeholder={t(
                  'checkout.v2.steps.selectNumber.exitingNumber.addNumber.placeholder',
                )}
                success={isNumberValid}
                error={getError()}
              />
            </ScrollView>
            <ButtonV2
              title={t('checkout.v2.buttons.continue')}
              size={ButtonSize.Large}
              fullWidth
              disabled={!isNumberValid || refusal !== undefined}
              onPress={() => {
                // A tap on this button, which stands outside the scroll view, does not take the
                // focus from the field, so the keyboard has to be closed by hand before the code
                // entry can come up.
                Keyboard.dismiss();
                void unit.handleMsisdnSelection(completePhoneNumber);
              }}
            />
          </>
        ) : (
          <View style={styles.page}>
            <StepTitle>{t('checkout.v2.steps.selectNumber.exitingNumber.title')}</StepTitle>
            <OperatorsList operatorsList={operatorsList} onPressOperator={selectOperator} />
          </View>
        )}
      </StepPage>
      {isCodeEntryOpen && (
        <CodeEntry
          receiverIdentification={completePhoneNumber}
          durationInSeconds={codeLifetime}
          isLoading={isLoading}
          error={unit.otpError}
          hasError={unit.otpStatus.hasError}
          handleSubmit={(code) =>
            void unit.onSubmitOtp(code, () => {
              // Runs as the callback of onSubmitOtp, not straight after the tap, so the entry
              // stays open for its error while the code is not accepted. It is closed first and
              // the checkout confirmed after that.
              setIsCodeEntryOpen(false);
              unit.onConfirmCheckout();
            })
          }
          handleResendCode={(onResent) => void unit.onResendOtp(completePhoneNumber, onResent)}
          handleClose={() => {
            // The hook keeps its own state of the code and has to be told separately; the local
            // flag only takes the entry off the screen.
            unit.onCloseOtp();
            setIsCodeEntryOpen(false);
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: scale(16) },
});
