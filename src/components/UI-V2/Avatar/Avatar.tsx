import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { UserIcon } from '../../../assets';
import { circle, ColorsV2, createStyles, scale, useStyles, useTheme } from '../../../theme';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../Typography/Typography';

/** The sizes from the largest to the smallest. */
export enum AvatarSizesEnum {
  ONE = '1',
  TWO = '2',
  THREE = '3',
  FOUR = '4',
}

const AVATAR_SIZES = sizes(56, 48, 40, 32);
const BADGE_SIZES = sizes(18, 16, 14, 12);
/** Font sizes on the screen; nothing scales them further. */
const BADGE_TEXT_FONT_SIZES = sizes(12, 12, 8, 8);
const AVATAR_TEXT_FONT_SIZES = sizes(24, 22, 18, 14);

interface AvatarProps {
  size: AvatarSizesEnum;
  /** The badge on the lower corner. */
  state?: 'active' | 'not-active' | 'icon' | 'badge' | 'default';
  /** How `value` is shown; without it, or without a value, stands a picture of a user. */
  fallback?: 'image' | 'initials';
  /** A picture or its address, or a text that gives its first character. */
  value?: string | ImageSourcePropType | undefined;
  /** What the state "badge" shows. */
  badgeValue?: string;
  /** What the state "icon" shows. */
  badgeIcon?: ImageSourcePropType;
  /** Dims a picture. */
  disabled?: boolean;
}

/** A person or a line in a circle. */
export function Avatar({ size, state = 'default', ...props }: AvatarProps) {
  const { frame } = useStyles(styles);
  const box = circle(AVATAR_SIZES[size]);
  return (
    <View style={box}>
      <View style={[frame, box]}>
        <AvatarContent size={size} {...props} />
      </View>
      {state !== 'default' && <AvatarBadge size={size} state={state} {...props} />}
    </View>
  );
}

type AvatarContentProps = Pick<AvatarProps, 'size' | 'fallback' | 'value' | 'disabled'>;

function AvatarContent({ size, fallback, value, disabled }: AvatarContentProps) {
  const { letter } = useStyles(styles);
  if (value && fallback === 'image') {
    return typeof value === 'string' ? (
      <Image source={{ uri: value }} style={[fixed.photo, disabled && { opacity: 0.4 }]} />
    ) : (
      <Image source={value} style={[fixed.picture, disabled && fixed.disabledPicture]} />
    );
  }
  if (value && typeof value === 'string' && fallback === 'initials') {
    return (
      <Letters size={AVATAR_TEXT_FONT_SIZES[size]} style={letter}>
        {Array.from(value)[0]?.toUpperCase()}
      </Letters>
    );
  }
  return <Image source={UserIcon} resizeMode="contain" />;
}

type AvatarBadgeProps = Pick<AvatarProps, 'size' | 'badgeValue' | 'badgeIcon'> & {
  state: Exclude<AvatarProps['state'], 'default' | undefined>;
};

function AvatarBadge({ size, state, badgeValue = '', badgeIcon = UserIcon }: AvatarBadgeProps) {
  const { activeColor, notActiveColor } = useTheme().theme.V2.avatar;
  const { badge, badgePicture, badgeLetter } = useStyles(styles);
  const backgroundColor = state === 'not-active' ? notActiveColor : activeColor;
  return (
    <View style={[badge, circle(BADGE_SIZES[size]), { backgroundColor }]}>
      {state === 'icon' && <Image source={badgeIcon} resizeMode="contain" style={badgePicture} />}
      {state === 'badge' && (
        <Letters size={BADGE_TEXT_FONT_SIZES[size]} style={badgeLetter}>
          {badgeValue}
        </Letters>
      )}
    </View>
  );
}

interface LettersProps {
  size: number;
  style: StyleProp<TextStyle>;
  children: string | undefined;
}

/** A circle can't grow with the reader's font size, so neither do its letters. */
const Letters = ({ size, style, children }: LettersProps) => (
  <TypographyV2
    type={TypographyTypeV2.BodyL}
    weight={TypographyWeight.Bold}
    allowFontScaling={false}
    style={[style, { fontSize: size, lineHeight: size * 1.25 }]}
  >
    {children}
  </TypographyV2>
);

function sizes(one: number, two: number, three: number, four: number) {
  return { 1: one, 2: two, 3: three, 4: four } satisfies Record<AvatarSizesEnum, number>;
}

const fixed = StyleSheet.create({
  photo: { width: '100%', height: '100%' },
  picture: { width: 24, height: 24 },
  disabledPicture: { tintColor: ColorsV2.grey[500], opacity: 0.5 },
});

const styles = createStyles(({ V2: { avatar } }) => ({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: scale(1),
    borderColor: avatar.borderColor,
    backgroundColor: avatar.backgroundColor,
  },
  letter: { color: avatar.iconColor },
  badge: {
    position: 'absolute',
    bottom: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
    // Sets the badge off from the picture below it.
    borderWidth: scale(2),
    borderColor: avatar.backgroundColor,
  },
  badgePicture: { width: '60%', height: '60%', tintColor: avatar.letterColor },
  badgeLetter: { color: avatar.letterColor },
}));
