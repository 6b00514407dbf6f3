import { useEffect, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import {
  CodeField,
  Cursor,
  useBlurOnFulfill,
  useClearByFocusCell,
} from 'react-native-confirmation-code-field';
import { isRightToLeft } from '../../../platform/direction';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { TextEntry } from '../Controls/TextEntry/TextEntry';

interface CodeCell {
  index: number;
  /** The digit, the blinking cursor where the next one goes, or nothing. */
  content: ReactNode;
  digit: string;
}

interface CodeCellsProps {
  /** The code as its owner holds it. */
  value: string;
  /** Every new code: typed, pasted, offered by the system, or cut short by a press on a cell. */
  onChange: (code: string) => void;
  cellCount: number;
  disabled: boolean;
  /** What a screen reader calls the field; a general name when not given. */
  label?: string | undefined;
  /** The row of cells, which spread over its width. */
  style: StyleProp<ViewStyle>;
  children: (cell: CodeCell) => ReactNode;
}

/** A code is read from the left in Arabic too. */
const fromTheLeft = { flexDirection: isRightToLeft() ? 'row-reverse' : 'row' } as const;

/** Pasted codes come with blanks, dashes and words around them. */
const readDigits = (text: string, count: number): string =>
  text.replace(/[^0-9\u0660-\u0669\u06F0-\u06F9]/g, '').slice(0, count);

/**
 * One text field, which the system can fill with the code of a message, under a cell for each digit.
 * It is ready to be typed into as soon as it is shown.
 */
export function CodeCells({
  value,
  onChange,
  cellCount,
  disabled,
  label,
  style,
  children: drawCell,
}: CodeCellsProps) {
  const { t } = useTranslation();
  const field = useBlurOnFulfill({ value, cellCount });
  useEffect(() => {
    if (disabled) field.current?.blur();
  }, [disabled, field]);

  const [cutAtPressedCell, followCell] = useClearByFocusCell({
    value,
    setValue: (beforeCell) => {
      if (!disabled && beforeCell !== value) onChange(beforeCell);
    },
  });

  return (
    <CodeField
      {...cutAtPressedCell}
      ref={field}
      InputComponent={TextEntry}
      accessibilityLabel={label || t('accessibility.code', { length: cellCount })}
      value={value}
      onChangeText={(text: string) => onChange(readDigits(text, cellCount))}
      cellCount={cellCount}
      // What is pasted is cut to its digits first.
      maxLength={undefined}
      keyboardType="number-pad"
      textContentType="oneTimeCode"
      editable={!disabled}
      autoFocus
      rootStyle={[fromTheLeft, style]}
      textInputStyle={overCells}
      renderCell={({ index, symbol, isFocused }) => (
        <View
          key={index}
          testID={`codeField_item_${index}`}
          aria-hidden
          onLayout={followCell(index)}
        >
          {drawCell({ index, digit: symbol, content: symbol || (isFocused && <Cursor />) })}
        </View>
      )}
    />
  );
}

// The cells are drawn smaller than a finger needs.
const overCells = { top: scale(-2), bottom: scale(-2), color: 'transparent' };
