import { StyleSheet } from 'react-native';
import { isValidMobileNumber, type TOOFormValues } from 'tavro_library';
import { PhoneNumberInput } from '../../../../components/UI/Controls/PhoneNumberInput/PhoneNumberInput';

type PhoneNumber = Pick<TOOFormValues, 'phoneNumber' | 'phoneNumberIndicative'>;

interface TransferPhoneNumberProps {
  label: string;
  value: PhoneNumber;
  onChange: (value: PhoneNumber) => void;
  /** Why a number that is one won't do. */
  refusal?: string | undefined;
}

/** A Saudi mobile number, as the request keeps it. */
export function TransferPhoneNumber({ label, value, onChange, refusal }: TransferPhoneNumberProps) {
  const completeNumber = value.phoneNumberIndicative + value.phoneNumber;
  return (
    <PhoneNumberInput
      forceSaudiNumber
      label={label}
      placeholder={label}
      phoneNumber={value.phoneNumber}
      completePhoneNumber={completeNumber}
      setPhoneNumber={({ number, indicative }) =>
        onChange({ phoneNumber: number, phoneNumberIndicative: indicative })
      }
      isValidNumber={!refusal && isValidMobileNumber(completeNumber, true)}
      errorMessage={refusal}
      style={styles.field}
    />
  );
}

// The form keeps the fields apart.
const styles = StyleSheet.create({ field: { marginTop: 0 } });
