/*
 * Draws a round pressable whose picture follows the operation and whose tint follows the colour,
 * both looked up here, so that a caller names a meaning and not an image or a colour code. The
 * props take the enums' values as plain strings, such as 'white'.
 */
import { Image } from 'react-native';
import { OperationPropsEnum } from 'tavro_library';
import { ShopPlusIcon, ShopSubtractIcon } from '../../assets/icons/Shop';
import { circle, createStyles, scale, useStyles, useTheme } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';

export enum ColorTypesEnum {
  WHITE = 'white',
  ORANGE = 'orange',
}

interface OperatorButtonProps {
  operation: `${OperationPropsEnum}`;
  color: `${ColorTypesEnum}`;
  onPress: () => void;
  /** It stays where it is, but takes no presses. */
  disabledButton?: boolean;
  /** What a screen reader calls it, such as "More data". */
  label: string;
}

/**
 * The circle and the drawnSize told to Touchable both come from this number, so they change
 * together.
 */
const SIZE = 28;

/** The small round plus or minus beside an amount. */
export function OperatorButton({
  operation,
  color,
  onPress,
  disabledButton = false,
  label,
}: OperatorButtonProps) {
  const { operatorIcon } = useTheme().theme;
  const drawn = useStyles(styles);
  // Orange alone picks the primary tint. A colour added to the enum would be drawn as secondary
  // until it gets a case here.
  const tone = color === ColorTypesEnum.ORANGE ? 'primary' : 'secondary';
  return (
    <Touchable
      label={label}
      disabled={disabledButton}
      onPress={onPress}
      drawnSize={{ width: scale(SIZE), height: scale(SIZE) }}
      style={[drawn.button, disabledButton && drawn.disabled]}
    >
      <Image
        source={operation === OperationPropsEnum.PLUS ? ShopPlusIcon : ShopSubtractIcon}
        resizeMode="contain"
        style={[drawn.icon, { tintColor: operatorIcon.color[tone] }]}
      />
    </Touchable>
  );
}

const styles = createStyles(({ operatorIcon }) => ({
  button: {
    ...circle(SIZE),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: operatorIcon.background,
    zIndex: 9000,
  },
  disabled: { opacity: 0.4 },
  icon: { width: scale(16), height: scale(16) },
}));
