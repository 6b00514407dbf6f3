/*
 * Shows the usage history as totals above a list of labelled sections. A single call of
 * useUsageHistoryLogic supplies the totals, the sections and the loading and error state. The
 * props built from these are shared by two list components, and a feature toggle decides which of
 * the two is rendered. Selecting a total, reloading and fetching further items all go back through
 * that same hook.
 */
import { StyleSheet, View } from 'react-native';
import { useFeatureTogglesContext, useUsageHistoryLogic } from 'tavro_library';
import { EnvelopeList } from '../../../../components/UI/EnvelopeList/EnvelopeList';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { Loader } from '../../../../components/UI-V2/Loader/Loader';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { HistoryOverview } from '../HistoryOverview';
import { checkIfItemCanExpand } from '../itemLooks';
import { HistorySectionList } from './HistorySectionList';
import { renderItemContent, renderItemExpandedContent } from './usageRow';

/** What was used, day by day, below its totals. */
export function UsageHistory() {
  const { t, i18n } = useTranslation();
  const { isTvr802Enabled } = useFeatureTogglesContext();
  const history = useUsageHistoryLogic({ translator: t, language: i18n.language });
  const { total, totalSelected, detailed, isLoadingMoreItems, isLoading, hasError } = history;

  const hasRows = detailed.length > 0;
  // The lookup gives undefined while no total has the selected type, so the overview has to cope
  // with having no selection.
  const header = (
    <View style={styles.header}>
      <HistoryOverview
        history={history}
        selected={total.find(({ type }) => type === totalSelected)}
        onSelect={history.setTotalSelected}
        onReload={history.reload}
      />
    </View>
  );
  // With 20 sections shown and more on the way, isLoading is false and the footer's loader shows
  // instead; with none shown, the same request counts as a full load. hasError likewise needs an
  // empty list. While the totals load after a failure of the list, isLoading is set and hasError
  // is held back, so a retry shows as loading.
  const list = {
    listHeaderComponent: header,
    // What is there stays, while more of it is loaded and when that fails.
    isLoading:
      (isLoading.detailed && !(isLoadingMoreItems && hasRows)) ||
      (isLoading.total && hasError.detailed),
    hasError: hasError.detailed && !isLoading.total && !hasRows,
    reload: history.reload,
    listFooterComponent: (
      <View style={styles.footer}>
        {isLoadingMoreItems && <Loader />}
        {hasError.detailed && <ErrorSection onReload={history.reload} />}
      </View>
    ),
  };

  if (isTvr802Enabled)
    return (
      <HistorySectionList
        {...list}
        sections={detailed}
        onGetMore={history.onGetMore}
        hasMoreData={!history.detailedLimitReached && !hasError.detailed}
        isLoadingMoreItems={isLoadingMoreItems}
      />
    );
  // This list wants its rows under sectionElements, hence the mapping. After a failure
  // loadMoreContent is undefined, so the list can't ask for more by itself; the way on is the
  // reload in the footer.
  return (
    <EnvelopeList
      {...list}
      data={detailed.map(({ id, sectionLabel, data }) => ({
        id,
        sectionLabel,
        sectionElements: data,
      }))}
      renderContent={renderItemContent}
      renderExtraContent={renderItemExpandedContent}
      hasItemExtraContent={checkIfItemCanExpand}
      // Else an open row would stay open on a record of another kind.
      listItemKeyExtractor={(index) => `${totalSelected}-${index}`}
      refresh={() => history.onApplyFilters(true)}
      labels={{
        leftLabel: t('historyPage.section.usage.title'),
        rightLabel: t('currency.SAR'),
      }}
      loadMoreContent={hasError.detailed ? undefined : history.onGetMore}
    />
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: scale(20) },
  footer: { alignItems: 'center', paddingTop: scale(32) },
});
