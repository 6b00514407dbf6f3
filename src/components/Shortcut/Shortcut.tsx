/*
 * Draws a framed card that is pressed as one: a picture in a filled circle, two texts and, unless
 * it is turned off, an arrow. Colours that differ from card to card come in as props and are laid
 * over the themed styles at render, while sizes and the other colours come from `createStyles`.
 * The caller's `style` reaches the outer frame alone; the press and the row layout belong to the
 * `Touchable` inside it.
 */
import {
  Image,
  View,
  type ColorValue,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { BackIcon } from '../../assets';
import { isRightToLeft } from '../../platform/direction';
import { createStyles, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface ShortcutProps {
  /** The picture in the circle. */
  source: ImageSourcePropType;
  title: string;
  description: string;
  /** Fills the circle. */
  backgroundColor: ColorValue;
  /** Frames the card and the circle. */
  borderColor: ColorValue;
  /** Colour of the picture. */
  tintColor: ColorValue;
  onPress: () => void;
  /** Draws an arrow that points onwards. */
  showArrow?: boolean;
  /** Width and margins of the card. */
  style?: StyleProp<ViewStyle>;
}

/** A framed card that leads to another part of the app. */
export function Shortcut({
  source,
  title,
  description,
  backgroundColor,
  borderColor,
  tintColor,
  onPress,
  showArrow = true,
  style,
}: ShortcutProps) {
  // The arrow is the back icon: drawn as it is where the layout runs from right to left, and
  // turned by 180 degrees elsewhere.
  const drawn = useStyles(styles);
  // `style` stands last in the list of the frame, so that a width or a margin from the caller wins
  // over the full width of `card`.
  return (
    <View style={[drawn.card, { borderColor }, style]}>
      <Touchable
        // Named by its texts.
        label={undefined}
        onPress={onPress}
        style={drawn.row}
      >
        <View style={[drawn.circle, { backgroundColor, borderColor }]}>
          <Image source={source} resizeMode="contain" style={[drawn.picture, { tintColor }]} />
        </View>
        <View style={drawn.texts}>
          <Typography type={TypographyType.L1} align="left" style={drawn.title}>
            {title}
          </Typography>
          <Typography
            type={TypographyType.P2}
            weight="Regular"
            lineHeight={scale(18)}
            align="left"
            style={drawn.description}
          >
            {description}
          </Typography>
        </View>
        {showArrow && (
          <Image
            source={BackIcon}
            resizeMode="contain"
            style={[drawn.arrow, !isRightToLeft() && drawn.turned]}
          />
        )}
      </Touchable>
    </View>
  );
}

/**
 * Sizes that depend on each other: the circle is round because its radius of 20 is half its side
 * of 40, so both change together. `texts` takes the width that circle and arrow leave, which makes
 * a long description wrap instead of pushing the arrow out.
 */
const styles = createStyles(({ optionList, shop, text }) => ({
  card: { alignSelf: 'center', width: '100%', borderWidth: 1, borderRadius: scale(12) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(16),
    padding: scale(16),
    // Within the frame, whose inner corners are tighter.
    borderRadius: scale(12) - 1,
    backgroundColor: optionList.cardBackground,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(40),
    height: scale(40),
    borderWidth: 1,
    borderRadius: scale(20),
  },
  picture: { width: scale(24), height: scale(24) },
  texts: { flex: 1 },
  title: { color: shop.plans.validity.items.inactive },
  description: { color: shop.plans.validity.title },
  arrow: { width: scale(10), height: scale(17), tintColor: text.black },
  turned: { transform: [{ rotate: '180deg' }] },
}));
