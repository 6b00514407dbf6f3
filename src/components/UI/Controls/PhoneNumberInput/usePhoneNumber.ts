import { useState } from 'react';
import { isValidMobileNumber } from 'tavro_library';
import { useTranslation } from '../../../../texts';
import { InputStatus } from '../Input/inputLook';
import {
  cleanPhoneNumber,
  getInputStatus,
  joinPhoneNumber,
  splitPhoneNumber,
  type PhoneNumberValue,
} from './phoneNumbers';

interface PhoneNumberOptions {
  customOnChange?: ((value: PhoneNumberValue) => void) | undefined;
  /** Replaces the text that asks for a Saudi number. */
  customErrorMessage?: string | undefined;
  initialValue?: string | undefined;
}

/** Keeps the Saudi mobile number that is typed into a text field of the second generation. */
export function usePhoneNumber({
  customOnChange,
  customErrorMessage,
  initialValue = '',
}: PhoneNumberOptions = {}) {
  const { t } = useTranslation();
  const [visualPhoneNumber, setVisualPhoneNumber] = useState(initialValue);
  const [phoneNumber, setPhoneNumber] = useState<PhoneNumberValue>({
    number: initialValue,
    indicative: '',
  });

  const completePhoneNumber = joinPhoneNumber(phoneNumber);
  const isNumberValid = isValidMobileNumber(completePhoneNumber, true);
  const isInvalid =
    getInputStatus(completePhoneNumber, isNumberValid, true) === InputStatus.Invalid;

  return {
    phoneNumber,
    /** What the field shows. */
    visualPhoneNumber,
    /** What forms send. */
    completePhoneNumber,
    isNumberValid,
    errorMessage: isInvalid ? (customErrorMessage ?? t('login.input.validation.saudi')) : undefined,
    handlePhoneNumberChange: (text: string) => {
      const value = splitPhoneNumber(text);
      setVisualPhoneNumber(cleanPhoneNumber(text));
      setPhoneNumber(value);
      customOnChange?.(value);
    },
  };
}
