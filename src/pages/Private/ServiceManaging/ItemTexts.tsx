import { View } from 'react-native';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../theme';

/** Keeps the plus of a calling code before its digits, in Arabic too. */
const LEFT_TO_RIGHT = '\u200E';

/** A number or a country, with what is said of it. */
export function ItemTexts({ value, description }: { value: string; description?: string }) {
  const { texts, about } = useStyles(styles);
  return (
    <View style={texts}>
      <Typography type={TypographyType.P1} bold align="left">
        {value}
      </Typography>
      {description ? (
        <Typography type={TypographyType.P3} weight="Regular" align="left" style={about}>
          {LEFT_TO_RIGHT + description}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles(({ V2 }) => ({
  texts: { flex: 1, gap: scale(2) },
  // The colour meant for it is too faint to be read.
  about: { color: V2.text.secondary },
}));
