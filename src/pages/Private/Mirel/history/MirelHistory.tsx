/*
 * Joins the history's data to its views. The hook supplies the transactions and applied filters
 * and reports loading to the app's shared feedback; the chips, the list and the sheet only display
 * and call back. A chip's press opens the sheet for its filter, and applying there goes through
 * `updateFilters`, whose result comes back down as new props.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type MirelHistoryFilterVariant,
  useFeedbackOperations,
  useMirelHistoryLogic,
} from 'tavro_library';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { MirelPage } from '../MirelPage';
import { MirelDailyTransactionsFilterSelector } from './MirelDailyTransactionsFilterSelector';
import { MirelDailyTransactionsList } from './MirelDailyTransactionsList';
import { MirelFilterButtons } from './MirelFilterButtons';

/** Where a member's points came from and went to. */
export function MirelHistory() {
  const { t, i18n } = useTranslation();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { transactions, filters, updateFilters, hasLoadError, onTryAgain } = useMirelHistoryLogic({
    translator: t,
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  // Says both whether the sheet is open and for which filter; undefined means closed. One value
  // for both rules out two sheets at once.
  const [openFilter, setOpenFilter] = useState<MirelHistoryFilterVariant>();
  return (
    <MirelPage title={t('mirel.page.history.title')}>
      <View style={styles.page}>
        <MirelFilterButtons selectedFilters={filters} onPress={setOpenFilter} />
        <MirelDailyTransactionsList
          items={transactions}
          hasError={hasLoadError}
          onTryAgain={onTryAgain}
        />
      </View>
      {openFilter && (
        <MirelDailyTransactionsFilterSelector
          type={openFilter}
          selectedFilters={filters}
          onHandleSelect={(value) => updateFilters(openFilter, value)}
          onClose={() => setOpenFilter(undefined)}
        />
      )}
    </MirelPage>
  );
}

/**
 * Without `flex: 1` here the list inside would have no bounded height to fill.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: scale(8), paddingHorizontal: scale(24) },
});
