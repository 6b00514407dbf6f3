import { useEffect, useId, useRef, useState, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { isRightToLeft } from '../../../../platform/direction';
import { scale, ThemeMode, useTheme } from '../../../../theme';
import { focusInReach } from '../../../overlay/reach';
import { Typography, TypographyType } from '../../Typography/Typography';
import { isNumericKeyboard, TextEntry } from '../TextEntry/TextEntry';
import { ErrorWarning } from './ErrorWarning';
import { getBorderColor, getTextColor, InputStatus, InputVariants } from './inputLook';

interface InputChange {
  name: string | undefined;
  value: string;
}

export interface InputFieldProps extends Pick<
  TextInputProps,
  'placeholder' | 'keyboardType' | 'maxLength' | 'accessibilityLabel' | 'onSubmitEditing'
> {
  /** Comes back with every change. */
  name?: string | undefined;
  /** The text shown; the field keeps none of its own. */
  value?: string | undefined;
  onChange?: ((change: InputChange) => void) | undefined;
  /** Shown above the text once there is one. */
  label?: string | undefined;
  variant?: InputVariants | undefined;
  inputStatus?: InputStatus | undefined;
  /** Shown below the field while its status is invalid. */
  errorMessage?: string | undefined;
  /** Never shows the error message. */
  hideErrorMessage?: boolean | undefined;
  /** Drawn before the text. */
  leftElement?: ReactNode;
  /** Drawn after the text. */
  rightElement?: ReactNode;
  /** Leaves the field once the text is as long as it may be. */
  blurOnFulfill?: boolean | undefined;
  /** Takes the focus when this turns on. */
  focusedInput?: boolean | undefined;
  /** False when the field takes the focus, true when it loses it. */
  onTouchEvent?: ((hasLeft: boolean) => void) | undefined;
  /** A press on the field begins. */
  onPress?: (() => void) | undefined;
  disabled?: boolean | undefined;
  editable?: boolean | undefined;
  /** Leaves more of a short field to its text. */
  isNarrow?: boolean | undefined;
  /** More than one makes the field higher. */
  numberOfLines?: number | undefined;
  /** What is written beside the field, for a screen reader: its text and the id of its view. */
  note?: { id: string; text: string } | undefined;
  /** Laid over the text's own style. */
  customInputStyles?: StyleProp<TextStyle>;
}

/** The frame of every first-generation field; `format` says what becomes of the typed text. */
export function InputField({
  name,
  value = '',
  onChange,
  label = '',
  placeholder,
  variant = InputVariants.OUTLINED,
  inputStatus = InputStatus.Initial,
  errorMessage,
  hideErrorMessage = false,
  leftElement,
  rightElement,
  keyboardType,
  maxLength,
  blurOnFulfill = false,
  focusedInput = false,
  onTouchEvent,
  onPress,
  onSubmitEditing,
  disabled = false,
  editable = true,
  isNarrow = false,
  numberOfLines = 1,
  accessibilityLabel,
  note,
  customInputStyles,
  format,
}: InputFieldProps & { format: (typed: string) => string }) {
  const { mode, theme } = useTheme();
  const field = useRef<TextInput>(null);
  const errorId = useId();
  const [selection, setSelection] = useState<{ start: number; end: number }>();

  useEffect(() => {
    if (focusedInput) focusInReach(field.current);
  }, [focusedInput]);

  const isFull = Boolean(value) && value.length === maxLength;
  useEffect(() => {
    if (blurOnFulfill && isFull) field.current?.blur();
  }, [blurOnFulfill, isFull, value]);

  const isMultiLine = numberOfLines > 1;
  const hasLabel = Boolean(label && value);
  const hasError = inputStatus === InputStatus.Invalid;
  const error = !hideErrorMessage && hasError && errorMessage ? errorMessage : undefined;
  const frameColor = getBorderColor({ value, inputStatus, theme });

  // The page ties the error to its field by these; phones read it as the field's hint.
  const pageOnly = { 'aria-invalid': hasError, 'aria-describedby': error ? errorId : note?.id };

  return (
    <>
      <View
        style={[
          styles.row,
          looks[variant],
          isMultiLine && styles.highRow,
          variant === InputVariants.OUTLINED && { borderColor: frameColor },
        ]}
      >
        {leftElement}
        <View style={[styles.area, isNarrow && styles.narrowArea, !hasLabel && styles.centred]}>
          {hasLabel && (
            <Typography
              type={TypographyType.L2}
              numberOfLines={1}
              uppercase
              align="left"
              color={theme.text.label}
              style={[styles.label, !isMultiLine && styles.labelInText]}
            >
              {label}
            </Typography>
          )}
          <TextEntry
            ref={field}
            {...pageOnly}
            accessibilityLabel={accessibilityLabel || label || placeholder || name}
            accessibilityHint={error ?? note?.text}
            value={value}
            onChangeText={(typed) => onChange?.({ name, value: format(typed) })}
            onFocus={() => {
              onTouchEvent?.(false);
              // Phones put the cursor before the digits where the line runs the other way.
              if (isRightToLeft() && value && isNumericKeyboard(keyboardType))
                setSelection({ start: value.length, end: value.length });
            }}
            selection={selection}
            onSelectionChange={() => setSelection(undefined)}
            onBlur={() => onTouchEvent?.(true)}
            onPressIn={onPress}
            onSubmitEditing={onSubmitEditing}
            placeholder={placeholder}
            placeholderTextColor={theme.input.placeholder}
            keyboardType={keyboardType}
            keyboardAppearance={mode === ThemeMode.DARK ? 'dark' : 'light'}
            maxLength={maxLength}
            editable={editable && !disabled}
            multiline={isMultiLine}
            numberOfLines={numberOfLines}
            autoCorrect={false}
            autoCapitalize="none"
            underlineColorAndroid="transparent"
            style={[
              styles.text,
              { color: getTextColor({ inputStatus, theme }) },
              isMultiLine ? value && styles.highText : hasLabel && styles.belowLabel,
              !value && (isMultiLine ? styles.emptyHighText : styles.emptyText),
              customInputStyles,
            ]}
          />
        </View>
        {variant === InputVariants.REGULAR && (
          <View style={[styles.underline, { backgroundColor: frameColor }]} />
        )}
        {rightElement}
      </View>
      {error && (
        <View id={errorId} style={styles.error}>
          <ErrorWarning showIcon errorMessage={error} />
        </View>
      )}
    </>
  );
}

const looks: Record<InputVariants, ViewStyle> = {
  [InputVariants.REGULAR]: { width: '100%', alignSelf: 'center' },
  [InputVariants.OUTLINED]: {
    width: '100%',
    alignSelf: 'center',
    borderWidth: scale(2),
    borderRadius: scale(8),
  },
  [InputVariants.SIMPLE]: { width: '100%', alignSelf: 'flex-start' },
  [InputVariants.SIDE_ACTION]: { width: '82.6%', alignSelf: 'center' },
};

const styles = StyleSheet.create({
  row: {
    height: scale(55),
    overflow: 'hidden',
    // What stands left of a number in English stands left of it in Arabic too.
    flexDirection: isRightToLeft() ? 'row-reverse' : 'row',
  },
  highRow: { height: scale(120) },
  area: { flex: 1, marginHorizontal: scale(20) },
  narrowArea: { marginHorizontal: scale(10) },
  centred: { justifyContent: 'center' },
  label: { alignSelf: 'flex-start', marginTop: scale(5) },
  text: {
    width: '100%',
    padding: 0,
    fontFamily: 'Tavro-Regular',
    fontSize: scale(14),
    lineHeight: scale(21),
  },
  // The text's own area reaches over the label, so that a press anywhere in the field finds it.
  labelInText: { position: 'absolute', top: 0, start: 0, end: 0 },
  belowLabel: { height: '100%', paddingTop: scale(18), paddingBottom: scale(4) },
  emptyText: { height: '100%' },
  highText: { height: scale(90) },
  emptyHighText: { height: '100%', paddingVertical: scale(14) },
  underline: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: scale(2),
    borderRadius: scale(20),
  },
  error: { marginStart: scale(5), marginVertical: scale(10) },
});
