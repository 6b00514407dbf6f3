/*
 * Draws the part of a history that stands above its records: the filters, then a summary of totals
 * with a graph of the selected one. The data, the loading flags and the error flags come from one
 * logic object, while the selected total is passed in beside it. Loading and failure are tracked
 * separately for totals, records and filters, and their combination decides what is drawn. A
 * single reload handler serves both the filters and the summary.
 */
import { StyleSheet, View } from 'react-native';
import { HistoryFilterOverlayTypeEnum, type UsageTotal } from 'tavro_library';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { HistorySummary } from '../../../components/UI/HistorySummary/HistorySummary';
import { SummaryGraph } from '../../../components/UI/HistorySummary/SummaryGraph';
import { scale } from '../../../theme';
import { HistoryFilters, type HistoryFilterFields } from './filters/HistoryFilters';

interface HistoryOverviewProps {
  /** The logic unit of the usage or of the payments. */
  history: HistoryFilterFields & {
    total: readonly UsageTotal[];
    isLoading: HistoryFlags;
    hasError: HistoryFlags;
  };
  /**
   * Undefined leaves the summary without a highlighted item and draws no graph.
   */
  selected: UsageTotal | undefined;
  /**
   * Receives the type of a total, not the total itself.
   */
  onSelect: (type: string) => void;
  /** Tries again what failed. */
  onReload: () => void;
}

interface HistoryFlags {
  total: boolean;
  detailed: boolean;
  filters: boolean;
}

/** What stands above the records of a history: its days and filters, its totals, and a graph of one. */
export function HistoryOverview({ history, selected, onSelect, onReload }: HistoryOverviewProps) {
  const { total, isLoading, hasError } = history;

  const drawSummary = () => {
    // While the records are loading, a failed total isn't reported, and the summary below is drawn
    // in its place.
    if (hasError.total && !isLoading.detailed)
      // When everything has failed, the list says so for both.
      return hasError.detailed ? null : (
        <View style={styles.error}>
          <ErrorSection onReload={onReload} />
        </View>
      );
    // A failed total that gets this far is shown as loading. The graph needs a maximum other than
    // zero, and of ten items it draws the fourth to the tenth.
    return (
      <View style={styles.summary}>
        <HistorySummary
          items={total}
          selectedItem={selected?.type}
          onSelectItem={onSelect}
          isLoading={isLoading.total || hasError.total}
        />
        {selected?.data.maxValue ? (
          <View style={styles.graph}>
            <SummaryGraph
              maxValue={selected.data.maxValue}
              // The latest; more don't fit.
              data={selected.data.items
                .slice(-7)
                .map(({ label, value }) => ({ date: label, value }))}
              label={selected.periodLabel ?? ''}
              selectedItem={selected.type}
            />
          </View>
        ) : null}
      </View>
    );
  };

  // The dates also wait for the totals; the other filters wait only for themselves and the
  // records.
  return (
    <>
      <HistoryFilters
        fields={history}
        datesLoading={isLoading.filters || isLoading.detailed || isLoading.total}
        filtersLoading={isLoading.filters || isLoading.detailed}
        filtersError={hasError.filters}
        onReloadFilters={onReload}
        onHandleFiltersVisible={(isVisible) =>
          history.setFiltersVisible(HistoryFilterOverlayTypeEnum.FILTER, isVisible)
        }
      />
      {drawSummary()}
    </>
  );
}

const styles = StyleSheet.create({
  error: { justifyContent: 'center', minHeight: scale(120), marginVertical: scale(5) },
  summary: { marginVertical: scale(20) },
  graph: { marginTop: scale(10), paddingHorizontal: scale(30) },
});
