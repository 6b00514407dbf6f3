import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Platform, TextInput, type GestureResponderEvent, type TextInputProps } from 'react-native';
import { isRightToLeft } from '../../../../platform/direction';
import { alignText } from '../../../../theme';
import { limitDigits } from '../../../Forms/limitDigits';
import { focusInReach } from '../../../overlay/reach';
import { useFieldInUse } from './typing';
import { useCursor } from './useCursor';

/** Whether a keyboard types numbers to count with, or to dial. */
export const isNumericKeyboard = (keyboardType: TextInputProps['keyboardType']): boolean =>
  keyboardType === 'number-pad' || keyboardType === 'numeric';

/** Numbers are copied with blanks around them, and with the invisible marks of their direction. */
const AROUND_NUMBERS = /[\s\p{Cf}]/gu;

/** Phones begin sentences with a capital letter, and addresses too. */
const AS_TYPED = { autoCapitalize: 'none', autoCorrect: false } as const;

/** Above this, a text would run into the title of its field. */
export const ROOM_FOR_LARGER_LETTERS = 1.3;

export interface TextEntryProps extends TextInputProps {
  ref?: Ref<TextInput> | undefined;
  /** With a keyboard for numbers, so many digits, which then arrive alone, and as ASCII digits. */
  maxLength?: number | undefined;
  /** Writes from the left in Arabic too, as numbers are. */
  isLeftToRight?: boolean;
}

/**
 * The text element of every field; texts start where their line does.
 *
 * In an overlay the owner's answer to a typed letter comes one drawing late. A phone's text field would
 * already put the old text back, and the cursor with it, so the typed text stands in until then.
 */
export function TextEntry({
  ref,
  value,
  onChangeText,
  style,
  isLeftToRight = false,
  maxLength,
  onPressIn,
  onFocus,
  onBlur,
  ...props
}: TextEntryProps) {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput, []);
  // The page's text fields can't take it while they are covered, and forget the wish.
  const isAwaited = Platform.OS === 'web' && props.autoFocus;
  useEffect(() => {
    if (isAwaited) focusInReach(field.current);
  }, [isAwaited]);
  const [typed, setTyped] = useState<string>();
  const shown = typed ?? value;
  const keepCursor = useCursor(field, shown);
  const [isFocused, setIsFocused] = useState(false);
  const [wasTypedInto, setWasTypedInto] = useState(false);
  useFieldInUse(isFocused || (wasTypedInto && Boolean(value)));
  useEffect(() => {
    // What the owner hasn't taken over by now, it has refused.
    // eslint-disable-next-line react-hooks/set-state-in-effect
    setTyped(undefined);
  }, [typed]);

  const isNumeric = isNumericKeyboard(props.keyboardType);
  const read = (text: string) => {
    if (!isNumeric) return text;
    return maxLength === undefined
      ? text.replace(AROUND_NUMBERS, '')
      : limitDigits(value ?? '', text, maxLength);
  };

  const standsAtEnd = isLeftToRight && isRightToLeft();
  // Android's text fields alone know no start, only left and right.
  const isSwapped = Platform.OS === 'android' && isRightToLeft();

  // The page's text fields tell of a press only as a click, which would go on to what they stand in.
  const press = {
    onClick: (event: GestureResponderEvent) => {
      event.stopPropagation();
      onPressIn?.(event);
    },
  };

  return (
    <TextInput
      ref={field}
      {...(Platform.OS === 'web' ? press : { onPressIn })}
      {...(props.keyboardType === 'email-address' && AS_TYPED)}
      maxFontSizeMultiplier={ROOM_FOR_LARGER_LETTERS}
      {...props}
      value={shown}
      // The field itself would cut a pasted number before it is read.
      maxLength={isNumeric ? undefined : maxLength}
      onChangeText={(text) => {
        keepCursor();
        setTyped(text);
        setWasTypedInto(true);
        onChangeText?.(read(text));
      }}
      onFocus={(event) => {
        setIsFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setIsFocused(false);
        onBlur?.(event);
      }}
      style={[
        // What has the focus shows by its cursor and its frame.
        { outlineStyle: 'solid', outlineWidth: 0 },
        { textAlign: alignText(standsAtEnd === isSwapped ? 'left' : 'right') },
        style,
      ]}
    />
  );
}
