/*
 * Draws the active filters as a scrolling row of chips above a thin divider. Each chip pairs a
 * cross with the filter's label, and pressing the cross hands that filter to the parent. The list
 * keeps no state: a chip goes once the parent passes filters without it.
 */
import { Image, ScrollView, View } from 'react-native';
import type { SelectedFilterOption } from 'tavro_library';
import { CrossIcon } from '../../../../assets';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Typography } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { createStyles, Metrics, scale, useStyles } from '../../../../theme';

interface SelectedFiltersListProps {
  selectedFilters: readonly SelectedFilterOption[];
  /**
   * Receives the very object from `selectedFilters`, so a parent may compare by identity to find
   * which one to drop.
   */
  onFiltersRemove: (filter: SelectedFilterOption) => void;
}

/** The filters that are on, each with a cross that takes it away. */
export function SelectedFiltersList({
  selectedFilters,
  onFiltersRemove,
}: SelectedFiltersListProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // The key joins both ids, so options of two filters may share an id. Only the cross is
  // pressable, not the whole chip, and `hitSlop` widens its small area.
  return (
    <View style={drawn.frame}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={drawn.line}>
        {selectedFilters.map((filter) => (
          <View key={`${filter.filterId}-${filter.id}`} style={drawn.chip}>
            <Touchable
              label={t('accessibility.removeFilter', { label: filter.label })}
              hitSlop={30}
              onPress={() => onFiltersRemove(filter)}
            >
              <Image source={CrossIcon} resizeMode="contain" style={drawn.cross} />
            </Touchable>
            <Typography bold uppercase>
              {filter.label}
            </Typography>
          </View>
        ))}
      </ScrollView>
      <View style={drawn.divider} />
    </View>
  );
}

/**
 * The frame is centred and `scale(30)` narrower than the screen, which leaves `scale(15)` free on
 * either side.
 */
const styles = createStyles(({ divider, optionList, text }) => ({
  frame: { alignSelf: 'center', width: Metrics.screen.width - scale(30) },
  line: { marginVertical: scale(15) },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    marginEnd: scale(8),
    paddingVertical: scale(5),
    paddingHorizontal: scale(17),
    borderRadius: scale(20),
    backgroundColor: optionList.default,
  },
  cross: { width: scale(13), height: scale(13), tintColor: text.black },
  divider: { height: 1, backgroundColor: divider },
}));
