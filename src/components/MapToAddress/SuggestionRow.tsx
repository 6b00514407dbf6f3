import { StyleSheet } from 'react-native';
import { scale } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface SuggestionRowProps {
  text: string;
  /** The row below the field keeps more distance. */
  isFirst?: boolean;
  onPress: () => void;
}

export const SuggestionRow = ({ text, isFirst = false, onPress }: SuggestionRowProps) => (
  <Touchable label={text} onPress={onPress} style={[styles.row, isFirst && styles.first]}>
    <Typography type={TypographyType.P2} weight="Regular" align="left" numberOfLines={2}>
      {text}
    </Typography>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { justifyContent: 'center', height: scale(70), paddingHorizontal: scale(20) },
  first: { height: scale(90), paddingTop: scale(20) },
});
