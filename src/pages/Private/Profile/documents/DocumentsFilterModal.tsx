/*
 * Puts the document kinds into a sheet with buttons to apply and to clear. Pressing a kind goes
 * straight to onChangeFilter, while applying, clearing and closing have callbacks of their own, so
 * the caller decides when a choice takes effect. The sheet is visible whenever it is rendered, and
 * the caller hides it by no longer rendering it.
 */
import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterSheet } from '../../../../components/UI/FilterSheet/FilterSheet';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { DocumentsFilterList } from './DocumentsFilterList';

/**
 * Only the choice is passed through; with the other two props left at false, the list shows all
 * kinds as radio options.
 */
interface DocumentsFilterModalProps extends Pick<
  ComponentProps<typeof DocumentsFilterList>,
  'selectedFilter' | 'onChangeFilter'
> {
  onClose: () => void;
  onApplyFilters: () => void;
  onClearFilters: () => void;
}

export function DocumentsFilterModal({
  onClose,
  onApplyFilters,
  onClearFilters,
  ...choice
}: DocumentsFilterModalProps) {
  const { t } = useTranslation();
  // Serves as the heading and also names the radio group that the options belong to.
  const title = t('shop.filterTitle');
  return (
    <FilterSheet
      isVisible
      title={title}
      applyLabel={t('shop.filterConfirm')}
      cleanLabel={t('shop.filterClear')}
      onClose={onClose}
      onApply={onApplyFilters}
      onClean={onClearFilters}
    >
      <View role="radiogroup" aria-label={title} style={styles.options}>
        <DocumentsFilterList {...choice} />
      </View>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({
  options: { paddingVertical: scale(10), paddingHorizontal: scale(30) },
});
