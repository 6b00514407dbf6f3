import { Image, View } from 'react-native';
import type { PictureRendition } from 'tavro_library';
import { VideoPlayIcon } from '../../../assets';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

interface HowToVideoProps {
  title?: string | undefined;
  /** Of the picture that stands for the video. */
  renditions?: readonly PictureRendition[] | undefined;
  onPress?: (() => void) | undefined;
}

/** A video that can be opened. */
export function HowToVideo({ title, renditions, onPress }: HowToVideoProps) {
  const drawn = useStyles(styles);
  const { help } = useTheme().theme;
  return (
    <Touchable label={title} role="link" disabled={!onPress} onPress={onPress} style={drawn.tile}>
      {title ? (
        <Typography
          type={TypographyType.L3}
          weight="ExtraBold"
          letterSpacing={scale(1)}
          numberOfLines={2}
          color={help.howToOptionsTextColor}
          style={drawn.title}
        >
          {title}
        </Typography>
      ) : null}
      <View style={drawn.box}>
        {renditions && <ImageParser renditions={renditions} resizeMode="contain" />}
        <View style={drawn.veil}>
          <Image source={VideoPlayIcon} resizeMode="contain" style={drawn.play} />
        </View>
      </View>
    </Touchable>
  );
}

const WIDTH = scale(135);

const styles = createStyles(({ help }) => ({
  tile: { justifyContent: 'flex-end', width: WIDTH, gap: scale(10) },
  title: { width: '100%' },
  box: {
    width: WIDTH,
    height: scale(98),
    overflow: 'hidden',
    borderRadius: scale(8),
    backgroundColor: help.videoContainerColor,
  },
  veil: {
    position: 'absolute',
    top: 0,
    start: 0,
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${help.videoContainerColor}33`,
  },
  play: { width: scale(36), height: scale(36) },
}));
