import { Image, StyleSheet, View } from 'react-native';
import { IllustrationReVidadError } from '../../assets';
import { scale } from '../../theme';
import { ErrorSection } from '../UI/ErrorSection/ErrorSection';

/** Takes the place of a part of the account area that failed to load. */
export const ReVidadErrorPage = ({ reload }: { reload: () => void }) => (
  <View style={styles.block}>
    <Image source={IllustrationReVidadError} resizeMode="contain" style={styles.picture} />
    <ErrorSection onReload={reload} />
  </View>
);

const styles = StyleSheet.create({
  block: { paddingVertical: scale(20), alignItems: 'center', justifyContent: 'center' },
  picture: { width: scale(155), height: scale(120), marginBottom: scale(60) },
});
