import { useEffect, useEffectEvent, useId, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
import {
  countryCodes,
  mobileNumberValidations,
  useFeatureTogglesContext,
  type CountryCode,
} from 'tavro_library';
import { CrossIcon } from '../../../../assets';
import { isRightToLeft } from '../../../../platform/direction';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';
import { AutoComplete } from '../AutoComplete/AutoComplete';
import { Dropdown } from '../AutoComplete/Dropdown';
import { OpenAutoComplete } from '../AutoComplete/OpenAutoComplete';
import { Input } from '../Input/Input';
import { InputIcon } from '../Input/InputIcon';
import { InputStatus, InputVariants } from '../Input/inputLook';
import { CountryCodeBox } from './CountryCodeBox';
import { CountryItem } from './CountryItem';
import { DEFAULT_DISTANCE, toPadding, type PhoneNumberInputProps } from './phoneNumberProps';
import {
  cleanPhoneNumber,
  filterByCallingCode,
  filterByName,
  getCallingCode,
  getDefaultCode,
  getInputStatus,
  handleCountryInfo,
  joinPhoneNumber,
  readGivenNumber,
  readTypedNumber,
  type PhoneNumberValue,
} from './phoneNumbers';

const { maximum } = mobileNumberValidations.digits;

/** A mobile number after its calling code, which is chosen from a list of countries. */
export function CountryAutoComplete({
  phoneNumber,
  completePhoneNumber,
  setPhoneNumber,
  isValidNumber = true,
  label,
  placeholder,
  distance = DEFAULT_DISTANCE,
  style,
  onFocusChange,
  hideErrorMessage = false,
  showIndicativeSelector = false,
  disabled = false,
  errorMessage,
  rightElement,
  onChangeHandler,
  isAutoCompleteOpen = false,
  setAutoCompleteOpen,
}: PhoneNumberInputProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { enableNonSaudiCountryCodes } = useFeatureTogglesContext();
  const errorId = useId();
  const search = useRef<TextInput>(null);

  const [given] = useState(() => readGivenNumber(phoneNumber, completePhoneNumber));
  const [country, setCountry] = useState(given?.country ?? getDefaultCode());
  const [indicative, setIndicative] = useState(
    given?.value.indicative ?? getCallingCode(getDefaultCode()),
  );
  const [searched, setSearched] = useState('');
  const [countries, setCountries] = useState(() =>
    handleCountryInfo(countryCodes, showIndicativeSelector || enableNonSaudiCountryCodes),
  );

  const deliverGiven = useEffectEvent(() => {
    if (given) setPhoneNumber(given.value);
  });
  useEffect(() => deliverGiven(), []);

  // A form that splits the number itself may split it elsewhere than after the calling code.
  const number =
    onChangeHandler && completePhoneNumber.startsWith(indicative)
      ? completePhoneNumber.slice(indicative.length)
      : phoneNumber;

  const deliver = (value: PhoneNumberValue) => {
    if (onChangeHandler && value.number) onChangeHandler(joinPhoneNumber(value));
    else setPhoneNumber(value);
  };

  const change = (typed: string) => {
    const text = cleanPhoneNumber(typed);
    const read = readTypedNumber(text, indicative);
    if (read) {
      setCountry(read.country);
      setIndicative(read.value.indicative);
    }
    deliver(read?.value ?? { number: text.slice(0, maximum), indicative });
  };

  const choose = (chosen: CountryCode) => {
    const code = getCallingCode(chosen);
    setAutoCompleteOpen?.(false);
    setCountry(chosen);
    setIndicative(code);
    deliver({ number, indicative: code });
  };

  const searchFor = (text: string) => {
    setSearched(text);
    const digits = cleanPhoneNumber(text).replace(/^\+/, '');
    setCountries(
      /^[0-9]+$/.test(digits)
        ? filterByCallingCode(countryCodes, digits)
        : filterByName(countryCodes, text),
    );
  };

  const inputStatus = getInputStatus(completePhoneNumber, isValidNumber, false);
  const error = errorMessage ?? t('login.input.validation');
  const showsError = inputStatus === InputStatus.Invalid && !hideErrorMessage;

  const draw = (isOpen: boolean) => (
    <AutoComplete
      isOpen={isOpen}
      backgroundColor={theme.input.dropdown.background}
      inputStatus={inputStatus}
      errorMessage={error}
      // Said once, below the closed field.
      hideErrorMessage={hideErrorMessage || isOpen}
      errorId={errorId}
      inputElement={
        <View style={styles.row}>
          <CountryCodeBox
            ref={search}
            code={indicative}
            inputStatus={inputStatus}
            disabled={disabled}
            isOpen={isOpen}
            onOpen={() => setAutoCompleteOpen?.(true)}
            searched={searched}
            onSearch={searchFor}
          />
          <View style={styles.number}>
            <Input
              name="phoneNumberLogin"
              variant={InputVariants.SIMPLE}
              value={number}
              onChange={({ value }) => change(value)}
              label={label}
              placeholder={placeholder ?? t('checkout.steps.signIn.enterPhoneNumber')}
              inputStatus={inputStatus}
              note={showsError ? { id: errorId, text: error } : undefined}
              keyboardType="number-pad"
              disabled={disabled}
              onTouchEvent={onFocusChange}
              rightElement={
                <>
                  {number && !disabled ? (
                    <InputIcon
                      source={CrossIcon}
                      accessibilityLabel={t('accessibility.clear')}
                      onPress={() => deliver({ number: '', indicative })}
                    />
                  ) : null}
                  {rightElement}
                </>
              }
            />
          </View>
        </View>
      }
      renderElement={
        <Dropdown
          backgroundColor={theme.input.dropdown.background}
          dropdownOptions={countries}
          renderItem={(option) => (
            <CountryItem
              country={option}
              isSelected={option === country}
              onPress={() => choose(option)}
            />
          )}
        />
      }
    />
  );

  return (
    <View style={[styles.holder, style ? style : toPadding(distance)]}>
      <View style={isAutoCompleteOpen && styles.below}>{draw(false)}</View>
      <OpenAutoComplete
        isOpen={isAutoCompleteOpen}
        top={scale(90, true)}
        label={t('accessibility.countries')}
        onClose={() => setAutoCompleteOpen?.(false)}
        onShown={() => search.current?.focus()}
      >
        {draw(true)}
      </OpenAutoComplete>
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { alignSelf: 'stretch', minHeight: scale(55), marginTop: scale(20) },
  row: {
    flex: 1,
    // The code stands left of the number in Arabic too.
    flexDirection: isRightToLeft() ? 'row-reverse' : 'row',
    alignItems: 'center',
  },
  number: { flex: 1 },
  // Keeps its place, and gets the focus back.
  below: { opacity: 0 },
});
