/*
 * Builds a tile from a picture area and a caption band, stacked inside one `Touchable`. Colours
 * come from the theme unless the caller passes others, and the remaining touch properties go
 * straight through. The title doubles as the spoken label when no other is given, so a tile with
 * neither has no label.
 */
import { Image, View, type ImageSourcePropType } from 'react-native';
import { createStyles, scale, useStyles } from '../../../../../theme';
import { Typography, TypographyType } from '../../../Typography/Typography';
import { Touchable, type TouchableProps } from '../../Touchable/Touchable';

/**
 * `label` is left out because `accessibilityLabel` or the title fills it, and `children` because
 * the tile draws its own content.
 */
interface DynamicButtonProps extends Omit<TouchableProps, 'label' | 'children'> {
  image?: ImageSourcePropType;
  title?: string;
  titleColor?: string;
  /** Fill of the band behind the title. */
  titleBackgroundColor?: string;
  /** Fill of the tile. */
  buttonBackgroundColor?: string;
  /** What a screen reader calls the tile; the title when not given. */
  accessibilityLabel?: string | undefined;
}

/** A large tile with a picture above a caption, for choices side by side. */
export function DynamicButton({
  image,
  title,
  titleColor,
  titleBackgroundColor,
  buttonBackgroundColor,
  accessibilityLabel = title,
  style,
  ...props
}: DynamicButtonProps) {
  const { tile, pictureArea, picture, band, caption } = useStyles(styles);
  // Order decides who wins: `pressedOpacity` stands before the spread, so a caller can replace it,
  // and `style` comes last, so it can override even `buttonBackgroundColor`. A missing or empty
  // colour adds nothing and leaves the theme's in place.
  return (
    <Touchable
      pressedOpacity={0.6}
      {...props}
      label={accessibilityLabel}
      style={[tile, buttonBackgroundColor && { backgroundColor: buttonBackgroundColor }, style]}
    >
      <View style={pictureArea}>
        <Image source={image} resizeMode="contain" style={picture} />
      </View>
      <View style={[band, titleBackgroundColor && { backgroundColor: titleBackgroundColor }]}>
        <Typography
          type={TypographyType.L3}
          weight="Bold"
          uppercase
          size={12}
          lineHeight={20}
          letterSpacing={1}
          style={[caption, titleColor && { color: titleColor }]}
        >
          {title}
        </Typography>
      </View>
    </Touchable>
  );
}

/**
 * Shared by the tile and the lower corners of the band. The tile doesn't clip its content, so a
 * band with a smaller radius would stick out at the corners.
 */
const RADIUS = scale(14);

const styles = createStyles(({ dynamic }) => ({
  tile: {
    flex: 1,
    height: scale(150),
    borderRadius: RADIUS,
    backgroundColor: dynamic.backgroundColor,
    boxShadow: `0 ${scale(-8)}px ${scale(8)}px rgba(0, 0, 0, 0.15)`,
  },
  pictureArea: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: scale(20) },
  picture: { width: '100%', height: '100%' },
  band: {
    flex: 0.9,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scale(20),
    borderBottomStartRadius: RADIUS,
    borderBottomEndRadius: RADIUS,
    backgroundColor: dynamic.backgroundColorFooter,
  },
  caption: { color: dynamic.text },
}));
