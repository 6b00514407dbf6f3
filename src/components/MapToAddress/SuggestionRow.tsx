/*
 * Draws one pressable row of text, whose label carries the full text even where two lines cut it
 * off.
 */
import { StyleSheet } from 'react-native';
import { scale } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface SuggestionRowProps {
  text: string;
  onPress: () => void;
}

export const SuggestionRow = ({ text, onPress }: SuggestionRowProps) => (
  <Touchable label={text} onPress={onPress} style={styles.row}>
    <Typography type={TypographyType.P2} weight="Regular" align="left" numberOfLines={2}>
      {text}
    </Typography>
  </Touchable>
);

/**
 * The height is fixed, so texts of one line and of two give equally high rows.
 */
const styles = StyleSheet.create({
  row: { justifyContent: 'center', height: scale(70), paddingHorizontal: scale(20) },
});
