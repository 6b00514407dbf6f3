/*
 * Draws a quantity between two buttons and keeps no quantity of its own: a press hands the next
 * number to `onChange`, and the display changes only when the owner passes a new `value`. The
 * limits are compared with the value at each render and decide the icon, label, action and
 * disabled state of the buttons. Both buttons are drawn by one helper component, which reads the
 * same style sheet.
 */
import {
  Image,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native';
import { MinusIcon, PlusIcon, TrashcanIcon } from '../../../../assets';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles } from '../../../../theme';
import { Typography, TypographyType } from '../../Typography/Typography';
import { Touchable } from '../Touchable/Touchable';

export enum CounterVariants {
  REGULAR,
  OUTLINED,
}

interface CounterProps {
  value: number;
  /** Asked for the next quantity; the owner keeps it. */
  onChange: (value: number) => void;
  /** Removes the item, which the minus button then does at the lowest quantity. */
  onDelete?: () => void;
  minValue?: number;
  /**
   * Plus is disabled from this value on, so both 5 of 5 and 6 of 5 block it; the default of
   * Infinity leaves it open.
   */
  maxValue?: number;
  variant?: CounterVariants;
  /** Shows the quantity alone. */
  disabled?: boolean;
}

/** A quantity between its plus and its minus button. */
export function Counter({
  value,
  onChange,
  onDelete,
  minValue = 1,
  maxValue = Infinity,
  variant = CounterVariants.REGULAR,
  disabled = false,
}: CounterProps) {
  const { t } = useTranslation();
  const { pill, outlined, quantity, minus } = useStyles(styles);
  // At or below the minimum the minus button stops counting down and runs `onDelete`, or is
  // disabled without one. With the default minimum of 1, a value of 2 asks for 1, while 1 or 0
  // asks for removal.
  const isLowest = value <= minValue;
  // The trashcan and its label appear only at exactly the minimum. A value of 0 with a minimum of
  // 1 keeps the minus picture and its label, though the press still removes.
  const isLast = value === minValue && onDelete;
  return (
    <View style={[pill, variant === CounterVariants.OUTLINED && outlined]}>
      {!disabled && (
        <CounterButton
          label={t('accessibility.counter.more')}
          source={PlusIcon}
          disabled={value >= maxValue}
          onPress={() => onChange(value + 1)}
        />
      )}
      <Typography type={TypographyType.L1} style={quantity}>
        {value}
      </Typography>
      {!disabled && (
        <CounterButton
          label={t(isLast ? 'accessibility.counter.remove' : 'accessibility.counter.less')}
          source={isLast ? TrashcanIcon : MinusIcon}
          pictureStyle={!isLast && minus}
          disabled={isLowest && !onDelete}
          onPress={isLowest ? onDelete : () => onChange(value - 1)}
        />
      )}
    </View>
  );
}

interface CounterButtonProps {
  label: string;
  source: ImageSourcePropType;
  /**
   * Laid over the common picture size: the minus sign passes its own lower height, the trashcan
   * passes false and stays square.
   */
  pictureStyle?: StyleProp<ImageStyle>;
  disabled: boolean;
  /**
   * Undefined only when the value is lowest and there is no `onDelete`, the same case in which
   * `disabled` is true.
   */
  onPress: (() => void) | undefined;
}

function CounterButton({ source, pictureStyle, disabled, onPress, label }: CounterButtonProps) {
  const { button, picture, unusable } = useStyles(styles);
  return (
    <Touchable
      label={label}
      disabled={disabled}
      onPress={onPress}
      drawnSize={LEAST_SIZE}
      style={button}
    >
      <Image source={source} style={[picture, pictureStyle, disabled && unusable]} />
    </Touchable>
  );
}

/** Of a button in the narrowest counter, that of a basket's row. */
const LEAST_SIZE = { width: scale(30), height: scale(36) };

/**
 * The button's minimum height is taken from the size that `Touchable` is told, so the two stay in
 * step when that constant changes.
 */
const styles = createStyles(({ counter }) => ({
  pill: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: '100%',
    borderRadius: scale(20),
    backgroundColor: counter.backgroundRegular,
  },
  outlined: {
    borderWidth: scale(2),
    borderColor: counter.border,
    backgroundColor: counter.backgroundOutlined,
  },
  quantity: { width: '100%', paddingVertical: scale(5), color: counter.textColor },
  button: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: LEAST_SIZE.height,
  },
  picture: { width: scale(12), height: scale(12), tintColor: counter.actionColor },
  minus: { height: scale(4) },
  unusable: { opacity: 0.3 },
}));
