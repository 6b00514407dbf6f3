/*
 * Leads a buyer from the donor operator through the check of the number to the basket. The
 * operator is picked first, because the check depends on it; the number is then validated, with a
 * code sent where needed, and confirming hands number and operator to the caller. Operators,
 * checks and codes come from the shared port-in hook, while this one holds the choices and the
 * message of a refusal.
 */
import { useState } from 'react';
import type { NumberToSelect } from '../../checkout/checkoutSummary';
import { useFeatureTogglesContext } from '../../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../../foundation/holders/useLoadingCallbacks';
import { type DonorOperator, listDonorsOfFirstCheckout } from './donorOperators';
import { getOpenOrderErrorText } from './refusedNumbers';
import { NO_OPERATOR, usePortInNumberValidation } from './usePortInNumberValidation';

export interface NumberValidation {
  isValid: boolean;
  errorMessage?: string;
}

/**
 * One shared object, so setting it again while it is already held causes no new state.
 */
const VALID: NumberValidation = { isValid: true };

/** A number brought along from another operator, in the first checkout. */
export function useExistingNumberLogic({
  numberInfo,
  updateBasketWithExistingNumber,
  showOtpCallback,
  language,
  ...callbacks
}: LoadingCallbacks & {
  /** The SIM that gets the number. */
  numberInfo: NumberToSelect;
  updateBasketWithExistingNumber: (number: NumberToSelect, operator: DonorOperator) => void;
  /** A code is on its way; gets its lifetime in seconds. */
  showOtpCallback?: (seconds: number) => void;
  language: string;
}) {
  const { enableMigrationVekSmsTemplateId } = useFeatureTogglesContext();
  const portIn = usePortInNumberValidation({
    relatedCategoryId: numberInfo.relatedCategoryId,
    buildList: listDonorsOfFirstCheckout,
    language,
  });
  const [selectedOperator, setSelectedOperator] = useState(NO_OPERATOR);
  const [selectedMsisdn, setSelectedMsisdn] = useState('');
  const [numberValidation, setNumberValidation] = useState(VALID);
  const { isVEK, name } = selectedOperator;
  // Decides how numbers are checked and codes are sent, and is false while the toggle is off. The
  // basket gets the operator's own isVEK instead.
  const isVek = isVEK && enableMigrationVekSmsTemplateId;
  useLoadingCallbacks(portIn.isLoadingOperators, callbacks);

  return {
    operatorsList: portIn.operatorsList,
    hasError: portIn.haveOperatorsFailed,
    reload: portIn.reloadOperators,
    selectedOperator,
    selectedMsisdn,
    numberValidation,
    isNumberValidating: portIn.isCheckingNumber,
    otpStatus: portIn.otpStatus,
    /** What to say in place of "the code is wrong", where typing it again is no use. */
    customErrorMessage:
      portIn.otpError?.status === 'attempts' ? undefined : portIn.otpError?.description,

    // A code belongs to the operator it was asked for, so a new operator drops it together with
    // the last refusal.
    handleOperatorSelection(operator: DonorOperator) {
      portIn.forgetCode();
      setSelectedOperator(operator);
      setNumberValidation(VALID);
    },

    resetNumberValidationStatus: () => setNumberValidation(VALID),

    async handleMsisdnSelection(msisdn: string) {
      setSelectedMsisdn(msisdn);
      // The number is stored before the answer comes, so that it is there for onConfirmCheckout. A
      // refusal empties it again below, and the refused number can't be confirmed.
      const { isValid, errorCode, lock } = await portIn.validateNumber({
        msisdnToValidate: msisdn,
        isVek,
        successCallback: showOtpCallback,
      });
      if (isValid) return;
      setSelectedMsisdn('');
      // The text of a lock goes before the one derived from the error code.
      setNumberValidation({
        isValid,
        errorMessage: lock?.description ?? getOpenOrderErrorText(errorCode),
      });
    },

    onSubmitOtp: (code: string) => portIn.submitOtp(code),
    onCloseOtp: portIn.forgetCode,
    // A failure is swallowed here, so the caller gets undefined and no rejection.
    onResendOtp: (msisdn: string) => portIn.generateOtp(msisdn, isVek).catch(() => undefined),

    onConfirmCheckout: () =>
      updateBasketWithExistingNumber(
        { ...numberInfo, phoneNumber: selectedMsisdn, operator: name, isNewNumber: false, isVEK },
        selectedOperator,
      ),
  };
}
