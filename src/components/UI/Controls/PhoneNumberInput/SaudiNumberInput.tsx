/*
 * Keeps the text as typed beside the number that the form stores, because the stored pair cannot
 * tell 0512345678 from 512345678. A change is cleaned, kept as text and handed to the form, either
 * split or whole. When the number comes back changed in the props, getShownText decides what the
 * field shows next.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { Input } from '../Input/Input';
import { DEFAULT_DISTANCE, toPadding, type PhoneNumberInputProps } from './phoneNumberProps';
import {
  cleanPhoneNumber,
  getInputStatus,
  getShownText,
  NO_NUMBER,
  splitPhoneNumber,
} from './phoneNumbers';

/** A Saudi mobile number, typed with or without its calling code. */
export function SaudiNumberInput({
  phoneNumber,
  completePhoneNumber,
  setPhoneNumber,
  isValidNumber = false,
  label,
  placeholder,
  distance = DEFAULT_DISTANCE,
  style,
  onFocusChange,
  hideErrorMessage,
  disabled,
  errorMessage,
  rightElement,
  onChangeHandler,
}: PhoneNumberInputProps) {
  const { t } = useTranslation();
  // A form that splits the number itself has no text of its own but the whole one.
  const own = cleanPhoneNumber(onChangeHandler ? completePhoneNumber : phoneNumber);
  // The props that the text was last matched with.
  const [known, setKnown] = useState({ own, completePhoneNumber });
  const [text, setText] = useState(() => getShownText(own, own, completePhoneNumber));

  // State is set while rendering, so React starts over before the old text reaches the screen.
  // Storing the new props first makes the condition false the next time, which ends the loop.
  if (known.own !== own || known.completePhoneNumber !== completePhoneNumber) {
    setKnown({ own, completePhoneNumber });
    setText(getShownText(text, own, completePhoneNumber));
  }

  const change = (typed: string) => {
    const cleaned = cleanPhoneNumber(typed);
    setText(cleaned);
    // Emptying goes to setPhoneNumber even when onChangeHandler is given, so a form that splits
    // the number itself must handle both.
    if (!cleaned) setPhoneNumber(NO_NUMBER);
    else if (onChangeHandler) onChangeHandler(cleaned);
    else setPhoneNumber(splitPhoneNumber(cleaned));
  };

  // A style of the caller's, or an empty distance, switches the padding off and the plain top
  // margin on; the style comes last and can override that margin.
  const hasDistance = !style && distance.length > 0;
  return (
    <View style={[styles.container, hasDistance ? toPadding(distance) : styles.apart, style]}>
      <Input
        name="phoneNumber"
        value={text}
        onChange={({ value }) => change(value)}
        label={label}
        placeholder={placeholder ?? t('checkout.steps.signIn.enterPhoneNumber')}
        inputStatus={getInputStatus(completePhoneNumber, isValidNumber, true)}
        errorMessage={errorMessage ?? t('login.input.validation.saudi')}
        hideErrorMessage={hideErrorMessage}
        keyboardType="number-pad"
        disabled={disabled}
        rightElement={rightElement}
        onTouchEvent={onFocusChange}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignSelf: 'stretch' },
  apart: { marginTop: scale(20) },
});
