/*
 * Offers two ways to choose the dates of a history in one sheet: ready-made ranges as pills, and a
 * calendar. The pills carry their own handlers, while a press in the calendar goes to
 * onSelectDates; the sheet's remaining props pass through untouched.
 */
import type { HistoryDates } from 'tavro_library';
import type { FilterSheetProps } from '../../../../components/UI/FilterSheet/FilterSheet';
import { useTranslation } from '../../../../texts';
import { Calendar } from './Calendar';
import { FilterPills } from './FilterPills';
import { HistoryFilterSheet } from './HistoryFilterSheet';

export interface DatePill {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

interface DatesOverlayProps extends FilterSheetProps {
  dates: HistoryDates;
  /** Ranges that are chosen with one press. */
  pills: readonly DatePill[];
  onSelectDates: (start: Date, end: Date) => void;
}

/**
 * Without pills their heading is left out as well, and the calendar stands alone.
 */
export function DatesOverlay({ dates, pills, onSelectDates, ...sheet }: DatesOverlayProps) {
  const { t } = useTranslation();
  return (
    <HistoryFilterSheet {...sheet} title={t('historyPage.filterByDate')}>
      {pills.length > 0 && (
        <FilterPills label={t('historyPage.filter.date.title')} pills={pills} role="radio" />
      )}
      <Calendar dates={dates} onDayPress={onSelectDates} />
    </HistoryFilterSheet>
  );
}
