import { View } from 'react-native';
import { Typography } from '../../../../components/UI/Typography/Typography';
import { circle, createStyles, scale, useStyles } from '../../../../theme';
import { useLineColors } from './lineLook';

interface UserNameBadgeProps {
  /** The name that the customer gave the line, if any. */
  alias: string | undefined;
  /** The line's place in the list, which chooses its colour. */
  index: number;
  /** In the design's units. */
  width?: number;
}

/** Stands for a line on a pill. */
export function UserNameBadge({ alias, index, width = 18 }: UserNameBadgeProps) {
  const { badge, letter } = useStyles(styles);
  const getLineColor = useLineColors();
  return (
    <View style={[badge, circle(width), { backgroundColor: getLineColor(index) }]}>
      {alias ? (
        <Typography
          weight="ExtraBold"
          uppercase
          size={scale(10)}
          lineHeight={scale(12)}
          style={letter}
        >
          {alias.charAt(0)}
        </Typography>
      ) : null}
    </View>
  );
}

const styles = createStyles(({ reVidad: { shared } }) => ({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: shared.userNameBadge.borderColor,
  },
  letter: { color: shared.userNameBadge.borderColor },
}));
