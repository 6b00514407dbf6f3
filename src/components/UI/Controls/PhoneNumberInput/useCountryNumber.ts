/*
 * Keeps the country and calling code that go with a form's number, and sends edits back to the
 * form. The form owns the number itself; the country, code and search live in state here. Typing
 * and choosing a country both update that state and then go through deliver, so the form and the
 * shown code change together.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import {
  countryCodes,
  mobileNumberDigits,
  useFeatureTogglesContext,
  type CountryCode,
} from 'tavro_library';
import {
  filterByCallingCode,
  filterByName,
  getCallingCode,
  getDefaultCode,
  handleCountryInfo,
  readGivenNumber,
  readTypedNumber,
} from './countries';
import { type PhoneNumberInputProps } from './phoneNumberProps';
import { cleanPhoneNumber, joinPhoneNumber, type PhoneNumberValue } from './phoneNumbers';

type FormNumber = Pick<
  PhoneNumberInputProps,
  | 'phoneNumber'
  | 'completePhoneNumber'
  | 'setPhoneNumber'
  | 'showIndicativeSelector'
  | 'onChangeHandler'
>;

/** Keeps the country of a form's number, and the list to choose it from. */
export function useCountryNumber({
  phoneNumber,
  completePhoneNumber,
  setPhoneNumber,
  showIndicativeSelector = false,
  onChangeHandler,
}: FormNumber) {
  const { enableNonSaudiCountryCodes } = useFeatureTogglesContext();
  // Read on the first render only: a number that the form sets later moves neither the country nor
  // the code.
  const [given] = useState(() => readGivenNumber(phoneNumber, completePhoneNumber));
  const [country, setCountry] = useState(given?.country ?? getDefaultCode());
  const [indicative, setIndicative] = useState(
    given?.value.indicative ?? getCallingCode(getDefaultCode()),
  );
  const [searched, setSearched] = useState('');
  const [countries, setCountries] = useState(() =>
    handleCountryInfo(countryCodes, showIndicativeSelector || enableNonSaudiCountryCodes),
  );

  // As an effect event it can run from an effect without dependencies, so the split parts are
  // handed over on mounting and not again whenever setPhoneNumber changes.
  const deliverGiven = useEffectEvent(() => {
    if (given) setPhoneNumber(given.value);
  });
  useEffect(() => deliverGiven(), []);

  // A form that splits the number itself may split it elsewhere than after the calling code.
  const number =
    onChangeHandler && completePhoneNumber.startsWith(indicative)
      ? completePhoneNumber.slice(indicative.length)
      : phoneNumber;

  // An emptied number takes the setPhoneNumber path even when there is an onChangeHandler, because
  // the joined text would then be a bare calling code such as 966.
  const deliver = (value: PhoneNumberValue) => {
    if (onChangeHandler && value.number) onChangeHandler(joinPhoneNumber(value));
    else setPhoneNumber(value);
  };

  const changeNumber = (typed: string) => {
    const text = cleanPhoneNumber(typed);
    const read = readTypedNumber(text, indicative);
    if (read) {
      setCountry(read.country);
      setIndicative(read.value.indicative);
    }
    // The cut to the maximum length applies only to text that names no country; a recognised
    // number goes out with its own code, not the one chosen before.
    deliver(read?.value ?? { number: text.slice(0, mobileNumberDigits.maximum), indicative });
  };

  // The digits stay as they are and only the code before them changes.
  const chooseCountry = (chosen: CountryCode) => {
    const code = getCallingCode(chosen);
    setCountry(chosen);
    setIndicative(code);
    deliver({ number, indicative: code });
  };

  const searchFor = (text: string) => {
    setSearched(text);
    // Without its plus, "+96" searches the calling codes just as "96" does; text with letters
    // searches the names.
    const digits = cleanPhoneNumber(text).replace(/^\+/, '');
    setCountries(
      /^[0-9]+$/.test(digits)
        ? filterByCallingCode(countryCodes, digits)
        : filterByName(countryCodes, text),
    );
  };

  return {
    /** What stands after the calling code. */
    number,
    indicative,
    country,
    countries,
    searched,
    changeNumber,
    chooseCountry,
    searchFor,
  };
}
