import { Image, StyleSheet, View } from 'react-native';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { scale } from '../../../theme';
import { type OnboardingSlide } from './defaultSlides';

/** One page of the carousel. */
export const CarouselItem = ({ item }: { item: OnboardingSlide }) => (
  <View style={styles.page}>
    <View style={styles.title}>
      <Typography type={TypographyType.H3} numberOfLines={2} role="heading" aria-level={1}>
        {item.title}
      </Typography>
    </View>
    <View style={styles.picture}>
      {item.image && <Image source={item.image} resizeMode="contain" style={styles.packaged} />}
      {item.fileAsset && <ImageParser renditions={item.fileAsset.renditions} aspectRatio={1} />}
    </View>
    <View style={styles.description}>
      <Typography type={TypographyType.P1} numberOfLines={2}>
        {item.description}
      </Typography>
    </View>
  </View>
);

// Texts of one line and of two take the same room, so that the pictures stand still while paging.
const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: scale(32) },
  title: { justifyContent: 'flex-end', minHeight: scale(72) },
  picture: {
    justifyContent: 'center',
    width: scale(240),
    height: scale(240),
    marginVertical: scale(24),
  },
  packaged: { alignSelf: 'center', maxWidth: '100%', maxHeight: '100%' },
  description: { minHeight: scale(40) },
});
