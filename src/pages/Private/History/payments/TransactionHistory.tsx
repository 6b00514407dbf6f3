/*
 * Shows payments grouped by date under a header with totals, both from one logic hook. The header
 * picks one of the totals, while the details of a single payment are fetched on demand through the
 * list. Totals and payments have separate loading and error flags, which are combined before they
 * reach the list.
 */
import { useState } from 'react';
import { useTransactionHistoryLogic } from 'tavro_library';
import { EnvelopeList } from '../../../../components/UI/EnvelopeList/EnvelopeList';
import { useToast } from '../../../../components/UI-V2/Toast/useToast';
import { useTranslation } from '../../../../texts';
import { HistoryOverview } from '../HistoryOverview';
import {
  renderItemContentTransaction,
  renderItemExpandedContentTransaction,
} from './transactionRow';

/** What was paid, day by day, below what it adds up to. */
export function TransactionHistory() {
  const { t, i18n } = useTranslation();
  const { showToastError } = useToast();
  const history = useTransactionHistoryLogic({ translator: t, language: i18n.language });
  const { total, detailed, isLoading, hasError, reloadData } = history;
  // An index into the totals, not the entry itself, so new totals are read at the same place. A
  // type that isn't found gives -1, and then nothing is selected.
  const [position, setPosition] = useState(0);

  const fetchDetails = async (id: string) => {
    try {
      await history.fetchPaymentDetail(id);
    } catch (error) {
      showToastError({ type: 'error', description: t('historyPage.details.failed') });
      // Passed on after the toast, as the promise given to the list would otherwise resolve as
      // though the details had arrived.
      throw error;
    }
  };

  // If the payments fail while the totals still load, the list keeps showing that it loads; the
  // error appears only when the totals are done. Each day's date serves as both the section's id
  // and its label.
  return (
    <EnvelopeList
      data={detailed.map(({ date, elements }) => ({
        id: date,
        sectionLabel: date,
        sectionElements: elements,
      }))}
      renderContent={renderItemContentTransaction}
      renderExtraContent={renderItemExpandedContentTransaction}
      hasItemExtraContent={({ hasDetails }) => hasDetails}
      // Else an open row would stay open on another payment, once the list is narrowed down.
      listItemKeyExtractor={(index, { id }) => `${id}-${index}`}
      onFetchDetailItem={fetchDetails}
      isLoading={isLoading.detailed || (hasError.detailed && isLoading.total)}
      hasError={hasError.detailed && !isLoading.total}
      reload={reloadData}
      refresh={() => history.onApplyFilters(true)}
      labels={{
        leftLabel: t('historyPage.section.transactions.title'),
        rightLabel: t('currency.SAR'),
      }}
      listHeaderComponent={
        <HistoryOverview
          history={history}
          selected={total[position]}
          onSelect={(type) => setPosition(total.findIndex((each) => each.type === type))}
          onReload={reloadData}
        />
      }
    />
  );
}
