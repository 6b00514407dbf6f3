/*
 * Draws the bar that opens two overlays, one for days and one for the remaining filters. It keeps
 * no state: choices, open flags and handlers arrive from the owner, mostly through one object, and
 * the bar shows a change only once the owner passes new values back. Pressing the calendar asks
 * the owner to raise its flag, and the overlay then reports selection, applying, cleaning and
 * closing through the same handlers. The second overlay reads its flag from that object too, but
 * is opened and closed through a separate callback, whose absence removes both the button and the
 * overlay.
 */
import { StyleSheet, View } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  HistoryFilterOverlayTypeEnum,
  type HistoryDates,
  type HistoryFilterGroup,
  type HistoryFilterOption,
  useAnalytics,
} from 'tavro_library';
import { Touchable } from '../../../../components/UI/Controls/Touchable/Touchable';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { PlaceholderRow } from '../../../../components/UI/Shimmer/PlaceholderRow';
import { Typography } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';
import { DatesOverlay, type DatePill } from './DatesOverlay';
import { FilterOverlay } from './FilterOverlay';

/** What every history offers to narrow it down. */
export interface HistoryFilterFields {
  /**
   * Reaches the screen only when onHandleFiltersVisible is given, as the overlay that lists these
   * groups isn't mounted otherwise.
   */
  filters: readonly HistoryFilterGroup[];
  /** The days chosen, applied or not. */
  filtersDates: HistoryDates;
  filtersDatePills: readonly DatePill[];
  /**
   * One flag for each overlay. They are only read here, so a press has no visible effect until the
   * owner changes them.
   */
  isFiltersVisible: { dateModalVisible: boolean; filterModalVisible: boolean };
  /**
   * This bar calls it with DATE alone; the other overlay goes through onHandleFiltersVisible.
   */
  setFiltersVisible: (type: HistoryFilterOverlayTypeEnum, isVisible: boolean) => void;
  onSetDates: (start: Date, end: Date) => void;
  onSelectFilter: (groupName: string, option: HistoryFilterOption) => void;
  /**
   * True comes from the days overlay, false from the one with the filter groups, so one handler
   * can tell which choice to apply.
   */
  onApplyFilters: (areDates: boolean) => void;
  /**
   * Takes the same flag as onApplyFilters: true clears the days, false the groups.
   */
  onCleanFilters: (areDates: boolean) => void;
}

interface HistoryFiltersProps {
  fields: HistoryFilterFields;
  /**
   * Swaps the calendar button for placeholders. The days overlay stays mounted meanwhile and keeps
   * following its own flag.
   */
  datesLoading?: boolean;
  /**
   * Affects the filter button alone, and has no effect without onHandleFiltersVisible.
   */
  filtersLoading?: boolean;
  /** The filters couldn't be loaded. */
  filtersError?: boolean;
  onReloadFilters?: () => void;
  /** Opens or closes the filters; without it only days can be chosen. */
  onHandleFiltersVisible?: (isVisible: boolean) => void;
}

/** The bar above a history: the days that it shows, and what else it can be narrowed to. */
export function HistoryFilters({
  fields,
  datesLoading = false,
  filtersLoading = false,
  filtersError = false,
  onReloadFilters,
  onHandleFiltersVisible,
}: HistoryFiltersProps) {
  const { t } = useTranslation();
  const { logEvent } = useAnalytics();
  const { text } = useTheme().theme.history.summary;
  const { filters, filtersDates, filtersDatePills, isFiltersVisible } = fields;

  const handleDatesVisible = (isVisible: boolean) =>
    fields.setFiltersVisible(HistoryFilterOverlayTypeEnum.DATE, isVisible);
  // Shared by both overlays, so that applying is logged once per press whichever of them it came
  // from. It changes no open flag itself.
  const apply = (areDates: boolean) => {
    logEvent(AnalyticsEventNamesEnum.APPLIES_FILTER);
    fields.onApplyFilters(areDates);
  };

  // The spoken label of the calendar button joins its name and the chosen days with a colon, as in
  // "Filter by date: 1 - 7 May". A missing date label is filtered out first, so that no lone colon
  // trails behind the name.
  return (
    <View style={styles.bar}>
      {datesLoading ? (
        <View style={styles.dates}>
          <PlaceholderRow count={1} box={styles.icon} />
          <PlaceholderRow count={1} box={styles.label} />
        </View>
      ) : (
        <Touchable
          label={[t('historyPage.filterByDate'), filtersDates.dateLabel].filter(Boolean).join(': ')}
          hitSlop={20}
          onPress={() => handleDatesVisible(true)}
          style={styles.dates}
        >
          <Icon name="Calendar" size={20} tintColor={text} />
          {filtersDates.dateLabel && (
            <Typography bold size={scale(12)} numberOfLines={1} color={text} style={styles.shrunk}>
              {filtersDates.dateLabel}
            </Typography>
          )}
        </Touchable>
      )}
      <DatesOverlay
        isVisible={isFiltersVisible.dateModalVisible}
        dates={filtersDates}
        pills={filtersDatePills}
        onSelectDates={fields.onSetDates}
        onApply={() => apply(true)}
        onClean={() => fields.onCleanFilters(true)}
        onClose={() => handleDatesVisible(false)}
      />

      {onHandleFiltersVisible && (
        <>
          {filtersLoading ? (
            <PlaceholderRow count={1} box={styles.icon} />
          ) : (
            <Touchable
              label={t('historyPage.filterBy')}
              drawnSize={styles.icon}
              onPress={() => onHandleFiltersVisible(true)}
              style={styles.filterButton}
            >
              <Icon name="Filter" size={20} tintColor={text} />
            </Touchable>
          )}
          <FilterOverlay
            isVisible={isFiltersVisible.filterModalVisible}
            filters={filters}
            hasError={filtersError}
            onSelect={fields.onSelectFilter}
            onApply={() => apply(false)}
            onClean={() => fields.onCleanFilters(false)}
            onClose={() => onHandleFiltersVisible(false)}
            onReload={onReloadFilters}
          />
        </>
      )}
    </View>
  );
}

/**
 * The icon placeholder and the filter button are both scale(20) wide and high, so the bar doesn't
 * jump when loading ends. The days take at most 80% of the width, and their text shrinks within
 * that to leave room for the filter button.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: scale(30),
  },
  dates: { flexDirection: 'row', alignItems: 'center', gap: scale(8), maxWidth: '80%' },
  shrunk: { flexShrink: 1 },
  icon: { width: scale(20), height: scale(20), borderRadius: scale(4) },
  label: { width: scale(80), height: scale(20), borderRadius: scale(4) },
  filterButton: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(20),
    height: scale(20),
  },
});
