/*
 * Wraps the general filter sheet and gives it the button texts that the histories share.
 */
import { type ComponentProps } from 'react';
import { FilterSheet } from '../../../../components/UI/FilterSheet/FilterSheet';
import { useTranslation } from '../../../../texts';

/**
 * Callers can't pass the two labels; they are set after the spread props and would win anyway.
 */
type HistoryFilterSheetProps = Omit<
  ComponentProps<typeof FilterSheet>,
  'applyLabel' | 'cleanLabel'
>;

/** The sheet in which a history is narrowed down. */
export function HistoryFilterSheet(props: HistoryFilterSheetProps) {
  const { t } = useTranslation();
  return (
    <FilterSheet
      {...props}
      applyLabel={t('historyPage.filter.apply')}
      cleanLabel={t('historyPage.filter.clear')}
    />
  );
}
