/*
 * Draws a box and its label as one pressable row, with no state of its own. A press hands the
 * opposite of isChecked to onChange, and the tick follows once the caller passes the new value
 * back. The label is both drawn and given to Touchable.
 */
import { Image, View } from 'react-native';
import { CheckIcon } from '../../../assets';
import { createStyles, scale, useStyles } from '../../../theme';
import { Touchable } from '../../UI/Controls/Touchable/Touchable';
import { TypographyTypeV2, TypographyV2 } from '../Typography/Typography';

interface CheckboxProps {
  label: string;
  isChecked: boolean;
  /**
   * Receives the value asked for, not the present one: pressed while isChecked is true, it gets
   * false.
   */
  onChange: (isChecked: boolean) => void;
  disabled?: boolean;
}

/** A choice of yes or no; its label can be pressed too. */
export function Checkbox({ label, isChecked, onChange, disabled = false }: CheckboxProps) {
  const { row, faded, box, checked, tick } = useStyles(styles);
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChecked}
      label={label}
      disabled={disabled}
      onPress={() => onChange(!isChecked)}
      style={[row, disabled && faded]}
    >
      <View style={[box, isChecked && checked]}>
        {isChecked && <Image source={CheckIcon} resizeMode="contain" style={tick} />}
      </View>
      <TypographyV2 type={TypographyTypeV2.ButtonM}>{label}</TypographyV2>
    </Touchable>
  );
}

/**
 * The row is at least scale(44) high around a scale(24) box, so there is more to press than the
 * box.
 */
const styles = createStyles(({ V2: { checkbox } }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), minHeight: scale(44) },
  faded: { opacity: 0.4 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(24),
    height: scale(24),
    borderWidth: scale(1),
    borderRadius: scale(4),
    borderColor: checkbox.border,
  },
  checked: {
    borderColor: checkbox.activeBackgroundColor,
    backgroundColor: checkbox.activeBackgroundColor,
  },
  tick: { width: scale(14), height: scale(14), tintColor: '#FFFFFF' },
}));
