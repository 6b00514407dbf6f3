/*
 * Connects the library's document logic to the filter, the cards and the PDF viewer. During
 * loading, placeholders take the place of everything, the filter button included. Pressing a card
 * sends its data to onSelectDocument, which gets a callback that passes the content on to
 * openDocument.
 */
import { StyleSheet, View } from 'react-native';
import { useFeedbackOperations, useProfileDocuments } from 'tavro_library';
import { IconButton } from '../../../../components/UI/Controls/Buttons/IconButton/IconButton';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';
import { PersonalInfoShimmer } from '../details/PersonalInfo';
import { ProfileCard } from '../details/ProfileCard';
import { DocumentsFilterList } from './DocumentsFilterList';
import { DocumentsFilterModal } from './DocumentsFilterModal';
import { useOpenDocument } from './useOpenDocument';

/** The tab of the profile with the contracts and invoices of the line in view. */
export function ProfileDocuments() {
  const { t } = useTranslation();
  const { text } = useTheme().theme;
  // These report loading outside this tab and go to the hook as callbacks, whereas the
  // placeholders follow the hook's own isLoading.
  const { showLoading, hideLoading } = useFeedbackOperations();
  const openDocument = useOpenDocument();
  // The empty default is needed even during loading: the children of PersonalInfoShimmer are
  // evaluated before it decides whether to show them, so map would fail on undefined.
  const {
    profileDocuments = [],
    hasError,
    ...logic
  } = useProfileDocuments({
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  // The sheet and the removable chip share this pair and so show the same choice. The sheet
  // reports a kind through it, the chip undefined.
  const choice = { selectedFilter: logic.selectedFilter, onChangeFilter: logic.onChangeFilter };
  // After a failed load the filter button and the chip stay in place; only the cards give way to
  // the error with its reload button. The chip renders nothing until a kind is chosen.
  return (
    <PersonalInfoShimmer isLoading={logic.isLoading}>
      <View style={styles.filter}>
        <IconButton
          name="Filter"
          size={20}
          tintColor={text.black}
          accessibilityLabel={t('shop.filterTitle')}
          onPress={logic.openFiltersModal}
        />
      </View>
      {logic.isFiltersModalOpen && (
        <DocumentsFilterModal
          {...choice}
          onClose={logic.closeFiltersModal}
          onApplyFilters={logic.onApplyFilters}
          onClearFilters={logic.onClearFilters}
        />
      )}
      <DocumentsFilterList {...choice} showOnlySelected canDeleteFilter />
      {hasError ? (
        <View style={styles.error}>
          <ErrorSection image onReload={logic.handleTryAgain} />
        </View>
      ) : (
        profileDocuments.map((document) => (
          <ProfileCard
            key={document.id}
            {...document}
            onFilePress={(id) =>
              void logic.onSelectDocument(id, (content) => void openDocument(content))
            }
          />
        ))
      )}
    </PersonalInfoShimmer>
  );
}

const styles = StyleSheet.create({
  filter: { alignItems: 'flex-end', marginBottom: scale(10) },
  error: { marginTop: scale(60) },
});
