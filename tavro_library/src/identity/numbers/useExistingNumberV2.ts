/*
 * Takes a number from another operator to the second checkout, starting from what the checkout
 * summary already holds. The picked operator is completed from the loaded list, and the number is
 * validated against it. An unchanged number skips validation and submits the step again as it
 * stands. Otherwise the caller confirms after the check, and the basket update gets the number
 * held in the state.
 */
import { useState } from 'react';
import { useCheckoutManagerContext } from '../../checkout/checkoutContexts';
import type { NumberToSelect } from '../../checkout/checkoutSummary';
import { getConfigs } from '../../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { type ShowToast, showOtpErrorToast } from '../../foundation/session/otpErrors';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import { buildDonorOperatorList, type DonorOperator, listDonorsByName } from './donorOperators';
import { findKeptNumber } from './numberSlots';
import { getNewNumberErrorContent, type RefusedNumberNotice } from './refusedNumbers';
import { NO_OPERATOR, usePortInNumberValidation } from './usePortInNumberValidation';

export interface NumberValidationV2 {
  isValid: boolean;
  errorMessage?: RefusedNumberNotice;
}

const VALID: NumberValidationV2 = { isValid: true };

/**
 * A missing category becomes an empty id. That is the sign below to look up the full entry in the
 * loaded operators; until one matches, this reduced form is used.
 */
const readOperator = ({ category, operator, categoryName, isVEK }: NumberToSelect) => ({
  id: category ?? '',
  operator: operator ?? '',
  name: categoryName,
  isVEK: isVEK ?? false,
});

/** A number brought along from another operator, in the second checkout. */
export function useExistingNumberV2({
  numberInfo,
  updateBasketWithExistingNumber,
  startOtpCallback,
  showToastErrorCallback,
  ...callbacks
}: LoadingCallbacks & {
  /** The SIM that gets the number. */
  numberInfo?: NumberToSelect;
  updateBasketWithExistingNumber: (number: NumberToSelect, operator: DonorOperator) => void;
  /** A code is on its way; gets its lifetime in seconds. */
  startOtpCallback: (seconds: number) => void;
  showToastErrorCallback?: ShowToast;
}) {
  const { isTvr2559Enabled, isTvr5493Enabled } = useFeatureTogglesContext();
  const { summary, submitStep } = useCheckoutManagerContext();
  const chosen = findKeptNumber(summary, numberInfo);
  // A number that was newly reserved says nothing about a donor operator, so it is treated as if
  // nothing had been kept.
  const keptNumber = chosen?.isNewNumber ? undefined : chosen;
  // The toggle decides how the donor list is built, and further down whether the operator goes
  // along with the check.
  const portIn = usePortInNumberValidation({
    relatedCategoryId: numberInfo?.relatedCategoryId,
    buildList: isTvr2559Enabled ? buildDonorOperatorList : listDonorsByName,
    language: getConfigs().language ?? '',
  });
  // The initializer runs on the first render only. A number that appears in the summary later
  // doesn't replace the operator picked here.
  const [pickedOperator, setPickedOperator] = useState<DonorOperator>(() =>
    keptNumber?.operator ? readOperator(keptNumber) : NO_OPERATOR,
  );
  // A basket says of an operator only who it is.
  const selectedOperator =
    (!pickedOperator.id && pickedOperator.operator
      ? portIn.operatorsList.find(({ operator, isVEK }) =>
          pickedOperator.isVEK ? isVEK : operator === pickedOperator.operator,
        )
      : undefined) ?? pickedOperator;
  const [msisdnToBring, setMsisdnToBring] = useState('');
  const [numberValidation, setNumberValidation] = useState(VALID);
  const { isVEK: isVek, operator } = selectedOperator;
  const { otpStatus } = portIn;

  // Loading covers the operators, the check of a number and the code, so the callbacks see one
  // continuous state while the steps follow each other.
  useLoadingCallbacks(
    portIn.isLoadingOperators || portIn.isCheckingNumber || otpStatus.isLoading,
    callbacks,
  );

  return {
    operatorsList: portIn.operatorsList,
    hasError: portIn.haveOperatorsFailed,
    onTryAgain: portIn.reloadOperators,
    selectedOperator,
    numberValidation,
    otpStatus,
    otpError: portIn.otpError,

    // A code that is under way was asked for with the previous operator and must not be used for
    // the next one.
    handleOperatorSelection(next: DonorOperator) {
      portIn.forgetCode();
      setPickedOperator(next);
    },

    resetNumberValidationStatus: () => setNumberValidation(VALID),

    async handleMsisdnSelection(msisdn: string) {
      setMsisdnToBring(msisdn);
      // Clears the last refusal first, so that its message doesn't stand beside a new number while
      // the answer is awaited. The shortcut below needs the same number and the same operator, and
      // an operator without a value never counts as unchanged.
      setNumberValidation(VALID);
      // Nothing has changed since it was proven.
      if (keptNumber?.phoneNumber === msisdn && operator && keptNumber.operator === operator)
        return submitStep({
          id: CheckoutStepIdentifierEnum.NumberSelection,
          payload: summary?.numberSelectionDetails,
        });
      const { isValid, errorCode, lock } = await portIn.validateNumber({
        msisdnToValidate: msisdn,
        isVek,
        operatorId: isTvr2559Enabled ? operator : undefined,
        successCallback: startOtpCallback,
      });
      if (isValid) return;
      // A refused number is emptied, so onConfirmCheckout can't pass it on. A lock brings its own
      // title and description; otherwise the notice is derived from the error code.
      setMsisdnToBring('');
      setNumberValidation({
        isValid,
        errorMessage: lock
          ? { title: lock.title, description: lock.description }
          : getNewNumberErrorContent(errorCode),
      });
    },

    // The error stays readable through otpError in any case; the toast is an addition that depends
    // on the toggle.
    async onSubmitOtp(code: string, onValid?: () => void) {
      const error = await portIn.submitOtp(code, onValid);
      if (error && isTvr5493Enabled) showOtpErrorToast(error, showToastErrorCallback);
    },

    onCloseOtp: portIn.forgetCode,

    // When sending fails, onSent isn't called and the promise resolves to undefined instead of
    // rejecting.
    onResendOtp: (msisdn: string, onSent?: () => void) =>
      portIn.generateOtp(msisdn, isVek).then(
        () => onSent?.(),
        () => undefined,
      ),

    // Without a SIM there is no slot to fill, so nothing happens.
    onConfirmCheckout() {
      if (!numberInfo) return;
      updateBasketWithExistingNumber(
        { ...numberInfo, phoneNumber: msisdnToBring, isNewNumber: false, isVEK: isVek },
        selectedOperator,
      );
    },
  };
}
