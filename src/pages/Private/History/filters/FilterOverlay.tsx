/*
 * Lets the user narrow a history by groups of options, or offers to try again if the groups
 * couldn't be loaded. Selection isn't stored here: a press is reported with the group's name, and
 * the marks shown come from the filters passed in.
 */
import { StyleSheet } from 'react-native';
import type { HistoryFilterGroup, HistoryFilterOption } from 'tavro_library';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import type { FilterSheetProps } from '../../../../components/UI/FilterSheet/FilterSheet';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { FilterPills } from './FilterPills';
import { HistoryFilterSheet } from './HistoryFilterSheet';

interface FilterOverlayProps extends FilterSheetProps {
  filters: readonly HistoryFilterGroup[];
  /** The filters couldn't be loaded. */
  hasError: boolean;
  /**
   * When undefined, the button to try again is still drawn but does nothing.
   */
  onReload: (() => void) | undefined;
  /** An option was pressed, in the group of that name. */
  onSelect: (groupName: string, option: HistoryFilterOption) => void;
}

export function FilterOverlay({
  filters,
  hasError,
  onReload,
  onSelect,
  ...sheet
}: FilterOverlayProps) {
  const { t } = useTranslation();
  // The message takes the place of the whole sheet and uses only its visibility and its close
  // handler.
  if (hasError)
    return (
      <FeedbackOverlay
        isVisible={sheet.isVisible}
        darkerBackdrop
        message={t('historyPage.filter.error')}
        buttons={[{ label: t('error.action.tryAgain'), action: () => onReload?.() }]}
        onClose={sheet.onClose}
      />
    );
  // With no groups, the sheet hides its buttons and says that there are no results. Group names
  // serve as React keys, so they have to differ from one another.
  return (
    <HistoryFilterSheet
      {...sheet}
      title={t('historyPage.filterBy')}
      hideButtons={filters.length === 0}
    >
      {filters.map(({ name, label, value }) => (
        <FilterPills
          key={name}
          label={label}
          role="checkbox"
          pills={value.map((option) => ({ ...option, onPress: () => onSelect(name, option) }))}
        />
      ))}
      {filters.length === 0 && (
        <Typography type={TypographyType.P1} style={styles.empty}>
          {t('historyPage.noResults')}
        </Typography>
      )}
    </HistoryFilterSheet>
  );
}

const styles = StyleSheet.create({ empty: { paddingVertical: scale(30) } });
