import { View } from 'react-native';
import type { ServiceManagementTabEnum } from 'tavro_library';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../../theme';

interface TabPickerProps {
  tabs: readonly { id: ServiceManagementTabEnum; name: string }[];
  selectedTabId: ServiceManagementTabEnum;
  onSelectTab: (id: ServiceManagementTabEnum) => void;
}

/** The lists of the call control, two in a row. */
export function TabPicker({ tabs, selectedTabId, onSelectTab }: TabPickerProps) {
  const drawn = useStyles(styles);
  return (
    <View role="tablist" style={drawn.tabs}>
      {tabs.map(({ id, name }) => {
        const isSelected = id === selectedTabId;
        return (
          <Touchable
            key={id}
            role="tab"
            aria-selected={isSelected}
            label={name}
            onPress={() => onSelectTab(id)}
            style={[drawn.tab, isSelected && drawn.selected]}
          >
            <Typography
              type={TypographyType.P2}
              bold={isSelected}
              numberOfLines={1}
              style={drawn.name}
            >
              {name}
            </Typography>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = createStyles(({ tabPicker }) => ({
  tabs: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: scale(4),
    borderRadius: scale(12),
    backgroundColor: tabPicker.backgroundColor,
  },
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '50%',
    minHeight: scale(44),
    paddingHorizontal: scale(8),
    borderRadius: scale(8),
  },
  selected: { backgroundColor: tabPicker.selectedBackgroundColor },
  name: { color: tabPicker.text },
}));
