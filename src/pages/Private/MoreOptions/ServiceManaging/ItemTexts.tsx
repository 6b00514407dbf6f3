import { View } from 'react-native';
import { groupPhoneNumber } from 'tavro_library';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../../theme';

/** Keeps the plus of a calling code before its digits, in Arabic too. */
const LEFT_TO_RIGHT = '\u200E';

interface ItemTextsProps {
  value: string;
  /** Under it: a calling code, or a few words. */
  description?: string | undefined;
}

/** What a row is about. */
export function ItemTexts({ value, description }: ItemTextsProps) {
  const { texts, about } = useStyles(styles);
  return (
    <View style={texts}>
      <Typography type={TypographyType.P1} bold align="left">
        {groupPhoneNumber(value)}
      </Typography>
      {description ? (
        <Typography type={TypographyType.P3} weight="Regular" align="left" style={about}>
          {description.replace(/^\+/, `${LEFT_TO_RIGHT}+`)}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles(({ text }) => ({
  texts: { flex: 1, gap: scale(4) },
  about: { color: text.label },
}));
