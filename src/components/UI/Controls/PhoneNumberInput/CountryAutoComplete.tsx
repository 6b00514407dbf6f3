/*
 * Draws one phone field twice while the country list is open: the closed drawing stays in its
 * place on the form, and a second one with the list goes into OpenAutoComplete. Both take number,
 * code and countries from a single useCountryNumber call, so they show the same values. The form
 * owns the open flag and the stored number; this component only asks for changes to them.
 */
import { useId, useRef } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';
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
import { getInputStatus } from './phoneNumbers';
import { useCountryNumber } from './useCountryNumber';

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
  const errorId = useId();
  // Both drawings pass this ref on, but CountryCodeBox attaches it only in its open form, so it
  // points at the search entry and is null while the list is closed.
  const search = useRef<TextInput>(null);

  // Typing, clearing and choosing a country go back to the form through this hook; setPhoneNumber
  // and onChangeHandler are not called anywhere else here.
  const {
    number,
    indicative,
    country,
    countries,
    searched,
    changeNumber,
    chooseCountry,
    searchFor,
  } = useCountryNumber({
    phoneNumber,
    completePhoneNumber,
    setPhoneNumber,
    showIndicativeSelector,
    onChangeHandler,
  });

  // The last argument says that numbers of other countries count too, so nine digits with the code
  // are long enough: 96651234 is still Initial, while 966512345 is Complete if valid.
  const inputStatus = getInputStatus(completePhoneNumber, isValidNumber, false);
  const error = errorMessage ?? t('login.input.validation');
  // The field carries a note only when the form lets the message show, under the same id that
  // AutoComplete gets.
  const showsError = inputStatus === InputStatus.Invalid && !hideErrorMessage;

  // A plain function and not a component: a component defined in here would be a new type at each
  // render, and React would remount the entries and lose their focus.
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
              onChange={({ value }) => changeNumber(value)}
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
                      onPress={() => changeNumber('')}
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
              onPress={() => {
                // Only the code changes: with 966 and 512345678 stored, choosing Germany gives 49
                // and 512345678.
                chooseCountry(option);
                setAutoCompleteOpen?.(false);
              }}
            />
          )}
        />
      }
    />
  );

  // A given style replaces the padding from distance instead of adding to it. The focus waits for
  // onShown, because the search entry does not exist before the open drawing is mounted.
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

/**
 * Worked out once when the module loads, so a later change of reading direction does not reach
 * these styles.
 */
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
