/*
 * Lists the actions that the pop-up of UserActionsBar holds, each as a line with an icon and a
 * label. It decides nothing itself: the bar says through isOff which lines are disabled, and
 * onChoose hands the pressed action back to it.
 */
import { Fragment } from 'react';
import { View } from 'react-native';
import type { PlanActionButton } from 'tavro_library';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { Icon } from '../UI/Icon/Icon';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface MoreOptionsElementsProps {
  actions: readonly PlanActionButton[];
  isOff: (action: PlanActionButton) => boolean;
  onChoose: (action: PlanActionButton) => void;
}

/** The actions that found no room in the row, line by line. */
export function MoreOptionsElements({ actions, isOff, onChoose }: MoreOptionsElementsProps) {
  const { icons } = useTheme().theme;
  const { line, off, divider } = useStyles(styles);
  // The key sits on the fragment because a divider and its line belong together. Dividers come
  // before every line but the first, so three actions get two. The action's id doubles as the
  // icon's name.
  return actions.map((action, index) => (
    <Fragment key={action.id}>
      {index > 0 && <View style={divider} />}
      <Touchable
        label={action.label}
        disabled={isOff(action)}
        onPress={() => onChoose(action)}
        style={[line, isOff(action) && off]}
      >
        <Icon name={action.id} size={20} tintColor={icons.primary} />
        <Typography type={TypographyType.L3} bold uppercase>
          {action.label}
        </Typography>
      </Touchable>
    </Fragment>
  ));
}

/**
 * A line never gets lower than 44, even where scale(50) comes out smaller.
 */
const styles = createStyles(({ userActionsBar }) => ({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(15),
    minHeight: Math.max(44, scale(50)),
    paddingHorizontal: scale(20),
  },
  off: { opacity: 0.4 },
  divider: { height: 1, marginHorizontal: scale(20), backgroundColor: userActionsBar.divider },
}));
