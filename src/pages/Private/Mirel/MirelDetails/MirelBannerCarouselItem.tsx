/*
 * Draws one banner of the offers carousel. With a `url` the banner is a link that opens through
 * `openOutside`; with none, or an empty one, it is a plain view of the same size.
 */
import { StyleSheet, View } from 'react-native';
import type { ContentPicture } from 'tavro_library';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { openOutside } from '../../../../platform/outside';
import { Metrics, scale } from '../../../../theme';

interface Banner {
  /** Where it leads, if anywhere. */
  url: string | undefined;
  fileAsset: ContentPicture | undefined;
  /** What a screen reader calls it. */
  label: string;
}

/** An offer of the loyalty programme. */
export function MirelBannerCarouselItem({ item: { url, fileAsset, label } }: { item: Banner }) {
  // Without a file there is no picture, but the banner keeps its fixed size, so the carousel's
  // layout holds.
  const picture = fileAsset && (
    <ImageParser renditions={fileAsset.renditions} resizeMode="stretch" style={styles.picture} />
  );
  return url ? (
    <Touchable
      role="link"
      label={label}
      pressedOpacity={0.7}
      onPress={() => void openOutside(url)}
      style={styles.banner}
    >
      {picture}
    </Touchable>
  ) : (
    <View style={styles.banner}>{picture}</View>
  );
}

/**
 * The width is worked out once, when the module loads: a screen of 390 with `scale(48)` giving 48
 * makes 342, which leaves 24 on either side.
 */
const styles = StyleSheet.create({
  banner: {
    alignSelf: 'center',
    width: Metrics.screen.width - scale(48),
    height: scale(140),
    borderRadius: scale(12),
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
});
