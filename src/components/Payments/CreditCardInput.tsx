import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type DimensionValue, type TextInputProps } from 'react-native';
import { isRightToLeft } from '../../platform/direction';
import { useTranslation } from '../../texts';
import { scale, useTheme } from '../../theme';
import { limitDigits } from '../Forms/limitDigits';
import { transformDigits } from '../Forms/transformDigits';
import { getBorderColor, InputStatus } from '../UI/Controls/Input/inputLook';
import { applyMask } from '../UI/Controls/MaskedInput/masks';
import { TextEntry } from '../UI/Controls/TextEntry/TextEntry';
import { groupCardDigits } from '../UI/CreditCard/cardFace';
import { getCardProperties } from './cardRules';

interface CardTexts {
  cardNumber: string;
  cardDateExpire: string;
  cardSecurityCode: string;
}

type CardField = keyof CardTexts;

interface CreditCardInputProps {
  values: CardTexts;
  onChange: (change: { name: CardField; value: string }) => void;
  /** Stands before the number: the sign of the card's brand. */
  leftIcon?: ReactNode;
  cardNumberInfo: { label: string };
  securityCodeInfo: { label: string; maxLength: number };
  inputStatus?: InputStatus;
  /** Told of each field: false when it takes the focus, true when it loses it. */
  onTouchEvent?: (hasLeft: boolean, name: CardField) => void;
  /** The keys of their texts. */
  errors?: Partial<Record<CardField, string | undefined>>;
  /** Stands in the place of the security code as long as nothing is typed. */
  scanIcon?: ReactNode;
}

/** Number, date and code of a card in one row that looks like one field. */
export function CreditCardInput({
  values,
  onChange,
  leftIcon,
  cardNumberInfo,
  securityCodeInfo,
  inputStatus = InputStatus.Initial,
  onTouchEvent,
  errors = {},
  scanIcon,
}: CreditCardInputProps) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const [focused, setFocused] = useState<CardField>();
  const isEmpty = !Object.values(values).some(Boolean);
  const isInvalid = inputStatus === InputStatus.Invalid;
  const borderColor = getBorderColor({ value: values.cardNumber, inputStatus, theme });

  const drawField = (name: CardField, width: DimensionValue, field: TextInputProps) => {
    const error = isInvalid ? errors[name] : undefined;
    return (
      <View style={[styles.box, { width }]}>
        {name === 'cardNumber' && leftIcon}
        <TextEntry
          {...field}
          aria-label={field.placeholder}
          accessibilityHint={error && t(error)}
          {...{ 'aria-invalid': Boolean(error) }}
          value={values[name]}
          isLeftToRight
          keyboardType="number-pad"
          autoCorrect={false}
          placeholderTextColor={theme.input.placeholder}
          maxFontSizeMultiplier={1.2}
          onFocus={() => {
            setFocused(name);
            onTouchEvent?.(false, name);
          }}
          onBlur={() => {
            setFocused(undefined);
            onTouchEvent?.(true, name);
          }}
          style={[
            styles.text,
            { color: error ? theme.input.text.invalid : theme.input.text.default },
            name !== 'cardNumber' && styles.centred,
          ]}
        />
      </View>
    );
  };

  return (
    <View style={[styles.row, { borderColor }]}>
      {drawField('cardNumber', '60%', {
        placeholder: cardNumberInfo.label,
        autoComplete: 'cc-number',
        onChangeText: (typed) => {
          // The new number may be of another brand than the one in whose place it comes.
          const { cardType, cardNumberDigits } = getCardProperties(transformDigits(typed));
          const digits = limitDigits(values.cardNumber, typed, cardNumberDigits);
          onChange({ name: 'cardNumber', value: groupCardDigits(digits, cardType) });
        },
      })}
      {drawField('cardDateExpire', '22%', {
        placeholder: 'MM/YY',
        autoComplete: 'cc-exp',
        onChangeText: (typed) => {
          const hasCentury = transformDigits(typed).length === 6;
          const date = hasCentury ? typed : limitDigits(values.cardDateExpire, typed, 4);
          onChange({
            name: 'cardDateExpire',
            value: applyMask('datetime', { format: 'MM/YY' }, date),
          });
        },
      })}
      {scanIcon && isEmpty && !focused ? (
        <View style={[styles.box, styles.scan]}>{scanIcon}</View>
      ) : (
        drawField('cardSecurityCode', '18%', {
          placeholder: securityCodeInfo.label,
          maxLength: securityCodeInfo.maxLength,
          secureTextEntry: true,
          autoComplete: 'cc-csc',
          onChangeText: (code) => onChange({ name: 'cardSecurityCode', value: code }),
        })
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    // The fields of a card stand as they do on it, in Arabic too.
    flexDirection: isRightToLeft() ? 'row-reverse' : 'row',
    width: '100%',
    height: scale(55),
    borderWidth: scale(2),
    borderRadius: scale(8),
    overflow: 'hidden',
  },
  box: {
    flexDirection: isRightToLeft() ? 'row-reverse' : 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(8),
  },
  text: {
    flex: 1,
    // Else a field of the page is never narrower than twenty letters.
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontFamily: 'Tavro-Regular',
    fontSize: scale(14),
  },
  centred: { textAlign: 'center' },
  scan: { width: '18%', justifyContent: 'center' },
});
