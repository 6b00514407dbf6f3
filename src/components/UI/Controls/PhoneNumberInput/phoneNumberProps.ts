import { type ReactNode } from 'react';
import { type StyleProp, type ViewStyle } from 'react-native';
import { type PhoneNumberValue } from './phoneNumbers';

export interface PhoneNumberInputProps {
  /** The form's number without its calling code. */
  phoneNumber: string;
  /** The form's number with its calling code. */
  completePhoneNumber: string;
  setPhoneNumber: (value: PhoneNumberValue) => void;
  /** The form's verdict on the complete number. */
  isValidNumber?: boolean | undefined;
  /** Shown above the number once there is one. */
  label?: string | undefined;
  placeholder?: string | undefined;
  /** Space around the field in device units: top, end, bottom, start. */
  distance?: readonly number[] | undefined;
  /** Takes the place of `distance`. */
  style?: StyleProp<ViewStyle>;
  /** False when the number takes the focus, true when it loses it. */
  onFocusChange?: ((hasLeft: boolean) => void) | undefined;
  hideErrorMessage?: boolean | undefined;
  /** Offers the calling codes of all countries, whatever the flags say. */
  showIndicativeSelector?: boolean | undefined;
  /** Takes Saudi numbers only, whatever the flags say. */
  forceSaudiNumber?: boolean | undefined;
  disabled?: boolean | undefined;
  errorMessage?: string | undefined;
  /** Drawn at the end of the field. */
  rightElement?: ReactNode;
  /** For forms that split the number themselves: takes the whole text in place of its parts. */
  onChangeHandler?: ((text: string) => void) | undefined;
  /** Whether the list of countries is open. */
  isAutoCompleteOpen?: boolean | undefined;
  /** Asks the form to open or close that list. */
  setAutoCompleteOpen?: ((isOpen: boolean) => void) | undefined;
}

export const DEFAULT_DISTANCE: readonly number[] = [0, 20, 0, 20];

export const toPadding = ([top, end, bottom, start]: readonly number[]): ViewStyle => ({
  paddingTop: top,
  paddingEnd: end,
  paddingBottom: bottom,
  paddingStart: start,
});
