import { StyleSheet, View } from 'react-native';
import { Divider } from '../../../components/UI/Divider/Divider';

/** A faint line as wide as the card. */
export const Rule = () => (
  <View style={styles.width}>
    <Divider />
  </View>
);

const styles = StyleSheet.create({ width: { overflow: 'hidden' } });
