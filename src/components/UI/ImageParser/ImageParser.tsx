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
  /** Width to height, for a box that leaves one of them open; 16:9 among several renditions. */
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
  isBannerImage,
  shouldAddCustomStylesToSvg,
  opacity,
  ...picture
}: ImageParserProps) {
  const [first] = renditions;
  if (!first || renditions.length > 1) {
    return <FittingRendition renditions={renditions} {...picture} />;
  }
  const only = { isBannerImage, shouldAddCustomStylesToSvg, opacity };
  return <OnlyRendition rendition={first} {...only} {...picture} />;
}

type OnlyRenditionProps = Omit<ImageParserProps, 'renditions'> & { rendition: PictureRendition };

function OnlyRendition({
  rendition,
  resizeMode = 'contain',
  aspectRatio,
  isBackgroundImage,
  isBannerImage,
  shouldAddCustomStylesToSvg,
  opacity,
  children,
  ...container
}: OnlyRenditionProps) {
  const { path } = rendition;
  const placement = isBackgroundImage ? 'background' : isBannerImage ? 'banner' : 'whole';
  const style = [styles[placement], { aspectRatio }, opacity ? { opacity } : undefined];

  if (path.includes('.svg') && !shouldAddCustomStylesToSvg) {
    return <VectorPicture address={path} style={style} />;
  }
  return (
    <View {...container}>
      {path.includes('.svg') ? (
        <VectorPicture address={path} style={style} />
      ) : path.includes('.json') ? (
        <AnimatedPicture key={path} rendition={rendition} style={[style, styles.wide]} />
      ) : (
        <Image source={{ uri: path }} resizeMode={resizeMode} style={style} />
      )}
      {children}
    </View>
  );
}

type FittingRenditionProps = ImageParserProps & { renditions: readonly PictureRendition[] };

/** The rendition made for this screen, else the tinted logo. */
function FittingRendition({
  renditions,
  resizeMode = 'contain',
  aspectRatio = WIDE,
  isBackgroundImage,
  children,
  style,
  ...others
}: FittingRenditionProps) {
  const { theme } = useTheme();
  const address = getSource(renditions)?.path;
  const picture = {
    ...others,
    ...(address ? { source: { uri: address } } : { source: Logo, tintColor: theme.text.altGrey }),
    resizeMode,
  };

  return isBackgroundImage ? (
    <ImageBackground {...picture} style={[styles.fullWidth, style]}>
      {children}
    </ImageBackground>
  ) : (
    <Image {...picture} style={[styles.whole, { aspectRatio }, style]} />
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
