import { View } from 'react-native';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../theme';

interface CountMarkProps {
  count: number;
  /** Read out in place of the bare number. */
  label: string;
  /** In place of the colours of news. */
  colors?: { background: string; text: string };
}

const MOST = 99;

/** A number on the upper corner of an icon. */
export function CountMark({ count, label, colors }: CountMarkProps) {
  const { mark, number } = useStyles(styles);
  return (
    <View
      accessible
      role="img"
      aria-label={label}
      style={[mark, colors && { backgroundColor: colors.background }]}
    >
      <TypographyV2
        type={TypographyTypeV2.Caption}
        allowFontScaling={false}
        style={[number, colors && { color: colors.text }]}
      >
        {count > MOST ? `${MOST}+` : count}
      </TypographyV2>
    </View>
  );
}

const styles = createStyles(({ V2: { bottomNavigation, notificationBadge } }) => ({
  mark: {
    position: 'absolute',
    top: -scale(4),
    start: scale(15),
    minWidth: scale(18),
    height: scale(18),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scale(3),
    // The colour of what lies below sets the number off from the icon.
    borderWidth: scale(1.5),
    borderColor: bottomNavigation.backgroundColor,
    borderRadius: scale(9),
    backgroundColor: notificationBadge.backgroundColor,
  },
  number: { color: notificationBadge.textColor },
}));
