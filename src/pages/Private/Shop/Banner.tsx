import { View } from 'react-native';
import type { ContentPicture } from 'tavro_library';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { GradientContainer } from '../../../components/UI/GradientContainer/GradientContainer';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { createStyles, getColorWithOpacity, scale, useStyles, useTheme } from '../../../theme';

/** Its height in the design's units. */
export const BANNER_SIZE = 250;

interface BannerProps {
  images?: ContentPicture | undefined;
  /** Behind the picture. */
  backgroundColor?: string | undefined;
  /** Without it, the banner is only looked at. */
  onPress?: (() => void) | undefined;
  /** What a screen reader calls it. */
  label: string;
}

/** The wide picture at the top of a category, which fades into the page. */
export function Banner({ images, backgroundColor = 'transparent', onPress, label }: BannerProps) {
  const { background } = useTheme().theme;
  const { banner, picture } = useStyles(styles);
  if (!images?.renditions?.length) return null;
  const content = (
    <>
      <View style={picture}>
        <ImageParser isBannerImage renditions={images.renditions} resizeMode="cover" />
      </View>
      <GradientContainer
        colors={[background, getColorWithOpacity(background, 0)]}
        start={{ x: 1, y: 1 }}
        end={{ x: 1, y: 0.1 }}
      />
    </>
  );
  const style = [banner, { backgroundColor }];
  return onPress ? (
    <Touchable label={label} role="link" pressedOpacity={0.7} onPress={onPress} style={style}>
      {content}
    </Touchable>
  ) : (
    <View style={style}>{content}</View>
  );
}

const styles = createStyles(() => ({
  banner: { width: '100%', height: scale(BANNER_SIZE) },
  picture: { position: 'absolute', width: '100%', height: '100%' },
}));
