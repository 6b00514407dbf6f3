import { Image, StyleSheet } from 'react-native';
import { IllustrationError } from '../../../assets';
import { scale } from '../../../theme';

/** What the pages for failures of the whole app show between their texts. */
export const ErrorIllustration = () => (
  <Image source={IllustrationError} resizeMode="contain" style={styles.picture} />
);

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: scale(82),
    height: scale(82),
  },
});
