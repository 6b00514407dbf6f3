import { useFeatureTogglesContext } from 'tavro_library';
import { CountryAutoComplete } from './CountryAutoComplete';
import { type PhoneNumberInputProps } from './phoneNumberProps';
import { SaudiNumberInput } from './SaudiNumberInput';

/** The mobile number of a first-generation form, which keeps it and judges it. */
export function PhoneNumberInput(props: PhoneNumberInputProps) {
  const { enableSaudiNumbersRestriction } = useFeatureTogglesContext();
  const isSaudiOnly = enableSaudiNumbersRestriction || props.forceSaudiNumber;
  return isSaudiOnly && !props.showIndicativeSelector ? (
    <SaudiNumberInput {...props} />
  ) : (
    <CountryAutoComplete {...props} />
  );
}
