/*
 * Draws a pressable tab: a title, an optional icon before it and a coloured line below while it is
 * selected. It keeps no state of its own; the owner passes the selection in and hears of presses
 * through onPress. The handlers and the disabled flag go on to Touchable untouched.
 */
import { createStyles, scale, useStyles, useTheme } from '../../../theme';
import { Touchable, type TouchableProps } from '../Controls/Touchable/Touchable';
import { Icon } from '../Icon/Icon';
import { Typography, TypographyType } from '../Typography/Typography';

interface IconTabItemProps extends Pick<TouchableProps, 'onPress' | 'onLayout' | 'disabled'> {
  /**
   * Serves as the Touchable's label too.
   */
  title: string;
  selected?: boolean;
  /** A key of the icon table. */
  icon?: string;
  /** Draws the title heavier, as that of the points. */
  isPointsCategory?: boolean;
}

/** One tab of a strip; its owner says which of them is selected. */
export function IconTabItem({
  title,
  selected = false,
  icon,
  isPointsCategory = false,
  ...events
}: IconTabItemProps) {
  const { alerts, text } = useTheme().theme;
  const { tab, selectedTab, picture } = useStyles(styles);
  return (
    <Touchable
      {...events}
      label={title}
      role="tab"
      aria-selected={selected}
      drawnSize={{ width: 44, height: HEIGHT }}
      style={[tab, selected && selectedTab]}
    >
      {icon && (
        <Icon
          name={icon}
          size={12}
          tintColor={selected ? alerts.green : text.altGrey}
          style={picture}
        />
      )}
      <Typography
        type={TypographyType.L3Button}
        weight={isPointsCategory ? 'Bold' : 'Medium'}
        letterSpacing={isPointsCategory ? 0 : scale(1.5)}
        color={selected ? alerts.green : text.midGrey}
      >
        {title}
      </Typography>
    </Touchable>
  );
}

/**
 * Used both for the tab's style and for the size told to Touchable, so that the two can't drift
 * apart.
 */
const HEIGHT = scale(30);

/**
 * The line below is there on an unselected tab too, only transparent. Were it added on selection,
 * its 2 units would come out of the fixed height of 30 and move the title.
 */
const styles = createStyles(({ tab }) => ({
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: HEIGHT,
    marginHorizontal: scale(15),
    borderBottomWidth: scale(2),
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: tab.borderColorSelected },
  picture: { marginHorizontal: scale(4) },
}));
