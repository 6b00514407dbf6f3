import { Image, StyleSheet, type ImageStyle } from 'react-native';
import { BackIcon, CrossIcon } from '../../../assets';
import { useTranslation } from '../../../texts';
import { mirrored, scale, useTheme } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';

export enum HeaderButtonEnum {
  Back = 'back',
  Close = 'close',
}

interface HeaderButtonProps {
  action?: () => void;
  /** The back arrow or, when not given, the cross. */
  type?: HeaderButtonEnum;
  /** Drops the space at the sides of the back arrow. */
  noMargin?: boolean;
  /** Width and height of the picture, already scaled. */
  size?: number | `${number}px`;
  /** On a coloured ground; the theme's own when not given. */
  color?: string;
}

const looks = {
  [HeaderButtonEnum.Back]: {
    source: BackIcon,
    size: { width: scale(9), height: scale(16) },
    label: 'accessibility.back',
  },
  [HeaderButtonEnum.Close]: {
    source: CrossIcon,
    size: { width: scale(26), height: scale(26) },
    label: 'accessibility.close',
  },
};

/** The back arrow or the cross at the top of a screen. */
export function HeaderButton({
  action,
  type = HeaderButtonEnum.Close,
  noMargin = false,
  size,
  color,
}: HeaderButtonProps) {
  const { theme } = useTheme();
  const { t } = useTranslation();
  const look = looks[type];
  const side = size === undefined ? undefined : parseFloat(`${size}`);
  const picture: ImageStyle = side === undefined ? look.size : { width: side, height: side };
  return (
    <Touchable
      label={t(look.label)}
      hitSlop={40}
      onPress={action}
      style={type === HeaderButtonEnum.Back && !noMargin && styles.back}
    >
      <Image
        source={look.source}
        resizeMode="contain"
        style={[picture, { tintColor: color ?? theme.navigation.back }, mirrored]}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  back: {
    // No wider than itself: above a form, a press beside it would lose what was typed.
    alignSelf: 'flex-start',
    justifyContent: 'center',
    height: scale(44),
    marginStart: scale(20),
    paddingEnd: scale(30),
  },
});
