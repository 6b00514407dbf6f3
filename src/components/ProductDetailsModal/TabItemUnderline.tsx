/*
 * Draws one tab title as a pressable strip and tells the selected one by colour, opacity and a
 * line beneath it. It keeps no state: the parent says whether it is selected, and the selected
 * styles come last in the style arrays so that they win over the base ones.
 */
import { createStyles, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Typography } from '../UI/Typography/Typography';

interface TabItemUnderlineProps {
  title: string | undefined;
  selected: boolean;
  onPress: () => void;
}

/** A tab whose title is underlined while it is selected. */
export function TabItemUnderline({ title, selected, onPress }: TabItemUnderlineProps) {
  const drawn = useStyles(styles);
  return (
    <Touchable
      role="tab"
      label={title}
      aria-selected={selected}
      onPress={onPress}
      drawnSize={{ width: scale(75), height: scale(30) }}
      style={[drawn.tab, selected && drawn.selectedTab]}
    >
      <Typography
        bold
        uppercase
        numberOfLines={1}
        size={scale(12)}
        lineHeight={scale(18)}
        letterSpacing={scale(1.2)}
        style={[drawn.title, selected && drawn.selectedTitle]}
      >
        {title}
      </Typography>
    </Touchable>
  );
}

/**
 * The bottom border is 2 thick in both states and merely transparent when unselected, so selecting
 * a tab does not shift its title.
 */
const styles = createStyles(({ alerts, tab, text }) => ({
  tab: {
    flexGrow: 1,
    justifyContent: 'center',
    minWidth: scale(75),
    maxWidth: scale(125),
    height: scale(30),
    marginHorizontal: scale(10),
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: tab.borderColorSelected },
  title: { color: text.altGrey, opacity: 0.6 },
  selectedTitle: { color: alerts.green, opacity: 1 },
}));
