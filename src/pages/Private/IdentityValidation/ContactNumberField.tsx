/*
 * Wraps a text field around usePhoneNumber, which supplies the text to show, its validity and an
 * error message. Edits go to that hook first and reach the caller as separate number and
 * indicative.
 */
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { useTranslation } from '../../../texts';

interface ContactNumber {
  phoneNumber: string;
  phoneNumberIndicative: string;
}

interface ContactNumberFieldProps {
  title: string;
  /** What the form holds when the field is first shown. */
  initialValue: ContactNumber;
  onChange: (changes: ContactNumber) => void;
  errorMessage?: string | undefined;
}

/** The number to reach a buyer by. */
export function ContactNumberField({
  title,
  initialValue,
  onChange,
  errorMessage,
}: ContactNumberFieldProps) {
  const { t } = useTranslation();
  // The hook takes one string, with the indicative in front: '12' and '345' start as '12345'. On a
  // change it hands back the two parts, which are renamed here to the form's fields.
  const phone = usePhoneNumber({
    initialValue: initialValue.phoneNumberIndicative + initialValue.phoneNumber,
    customOnChange: ({ number, indicative }) =>
      onChange({ phoneNumber: number, phoneNumberIndicative: indicative }),
  });
  // The caller's message takes precedence; the hook's own shows only when that one is null or
  // undefined.
  return (
    <TextField
      size={TextFieldSizeEnum.Large}
      keyboardType="phone-pad"
      autoComplete="tel"
      value={phone.visualPhoneNumber}
      onChangeText={phone.handlePhoneNumberChange}
      title={title}
      placeholder={t('checkout.v2.steps.identityMsisdnValidation.input.placeholder')}
      success={phone.isNumberValid}
      error={errorMessage ?? phone.errorMessage}
    />
  );
}
