import type { ReactNode } from 'react';
import {
  Image,
  ImageBackground,
  StyleSheet,
  View,
  type ImageResizeMode,
  type ImageStyle,
  type StyleProp,
  type ViewProps,
} from 'react-native';
import type { PictureRendition } from 'tavro_library';
import { Logo } from '../../../assets';
import { useTheme } from '../../../theme';
import { AnimatedPicture } from './AnimatedPicture';
import { getSource } from './renditions';
import { VectorPicture } from './VectorPicture';

type ImageParserProps = Omit<ViewProps, 'style'> & {
  /** The same picture in several sizes, or one picture, animation or vector picture. */
  renditions?: readonly PictureRendition[];
  resizeMode?: ImageResizeMode;
  /** Width to height, where the box leaves one of them open. */
  aspectRatio?: number;
  /** Lies behind the children; a single rendition is faded. */
  isBackgroundImage?: boolean;
  /** Lies behind its siblings, for a single rendition. */
  isBannerImage?: boolean;
  /** Gives a vector picture a container, which takes the style and the other properties. */
  shouldAddCustomStylesToSvg?: boolean;
  /** For a single rendition. */
  opacity?: number;
  style?: StyleProp<ImageStyle>;
};

const WIDE = 16 / 9;

/** A picture of the content server. */
export function ImageParser({
  renditions = [],
  resizeMode = 'contain',
  aspectRatio = WIDE,
  isBackgroundImage = false,
  isBannerImage = false,
  shouldAddCustomStylesToSvg = false,
  opacity,
  children,
  style,
  ...others
}: ImageParserProps) {
  const { theme } = useTheme();
  const [first] = renditions;

  if (first && renditions.length === 1) {
    const single = [
      isBackgroundImage ? styles.background : isBannerImage ? styles.banner : styles.whole,
      { aspectRatio },
      opacity ? { opacity } : undefined,
    ];
    const draw = (picture: ReactNode) => (
      <View {...others} style={style}>
        {picture}
        {children}
      </View>
    );
    if (first.path.includes('.svg')) {
      const picture = <VectorPicture address={first.path} style={single} />;
      return shouldAddCustomStylesToSvg ? draw(picture) : picture;
    }
    if (first.path.includes('.json')) {
      return draw(
        <AnimatedPicture key={first.path} rendition={first} style={[single, styles.wide]} />,
      );
    }
    return draw(<Image source={{ uri: first.path }} resizeMode={resizeMode} style={single} />);
  }

  const address = getSource(renditions)?.path;
  const picture = address
    ? { source: { uri: address } }
    : { source: Logo, tintColor: theme.text.altGrey };

  return isBackgroundImage ? (
    <ImageBackground
      {...others}
      {...picture}
      resizeMode={resizeMode}
      style={[styles.fullWidth, style]}
    >
      {children}
    </ImageBackground>
  ) : (
    <Image
      {...others}
      {...picture}
      resizeMode={resizeMode}
      style={[styles.whole, { aspectRatio }, style]}
    />
  );
}

const styles = StyleSheet.create({
  whole: { alignSelf: 'center', width: '100%', height: '100%' },
  background: {
    alignSelf: 'center',
    position: 'absolute',
    width: '100%',
    height: '100%',
    opacity: 0.7,
  },
  banner: { alignSelf: 'center', position: 'absolute', width: '100%', height: '100%', zIndex: -2 },
  wide: { aspectRatio: WIDE },
  fullWidth: { width: '100%' },
});
