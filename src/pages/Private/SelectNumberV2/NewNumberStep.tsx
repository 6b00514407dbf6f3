/*
 * Lets the buyer pick a free number by category chip and by search, then asks for confirmation in
 * a sheet. useNewNumberV2 holds the categories, the search and the tapped number; the only state
 * here is whether the sheet is open. A tap on a row goes through select, which stores the item and
 * opens the sheet, and confirm builds the full record from it for onSubmit. A new number chosen
 * earlier stands in for the tapped one until there is one.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import {
  type MsisdnItem,
  type NumberToSelect,
  useFeedbackOperations,
  useNewNumberV2,
} from 'tavro_library';
import { transformDigits } from '../../../components/Forms/transformDigits';
import { ChipList } from '../../../components/UI-V2/Chip/ChipList';
import { GenericErrorModal } from '../../../components/UI-V2/GenericError/GenericError';
import { ClearButton } from '../../../components/UI-V2/TextField/ClearButton';
import { TextField, TextFieldVariantsEnum } from '../../../components/UI-V2/TextField/TextField';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { NewNumberList } from './NewNumberList';
import {
  getSelectedChip,
  mapMsisdnCategoriesToChip,
  mapMsisdnNumbersToRadioList,
} from './numberRows';
import { NumberSelectBottomSheetModal } from './NumberSelectBottomSheetModal';
import { StepPage, StepTitle } from './StepPage';

/**
 * Shared by the steps for a new and for an existing number, so that the parent can hand both the
 * same props. Only onSubmit differs, and each step adds its own.
 */
export interface NumberSubStepProps {
  /** Where there are other SIMs. */
  simName?: string | undefined;
  productToBeConfigured: NumberToSelect | undefined;
  /** What was chosen for the SIM before. */
  summarySelectedNumber: NumberToSelect | undefined;
  goBack: () => void;
}

/** Free numbers by class and by their digits. */
export function NewNumberStep({
  simName,
  productToBeConfigured,
  summarySelectedNumber,
  goBack,
  onSubmit,
}: NumberSubStepProps & { onSubmit: (number: NumberToSelect) => unknown }) {
  const { t } = useTranslation();
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  const chosenBefore = summarySelectedNumber?.isNewNumber ? summarySelectedNumber : undefined;
  // Whoever returns with a new number already chosen sees the sheet with it at once. The value
  // counts only on the first render; later the sheet follows select and its own closing.
  const [isSheetOpen, setIsSheetOpen] = useState(chosenBefore !== undefined);
  const stock = useNewNumberV2({
    relatedCategoryId: productToBeConfigured?.relatedCategoryId ?? '',
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  const { selectedNumber, searchValue, isSearchingValues, selectedMsisdnItemsCategory } = stock;
  const { categories, selectedCategoryId } = stock.msisdnSelection;
  // The tapped number has its category from the hook. For the earlier choice it is looked up by
  // group, which gives undefined until the categories have loaded; the sheet and confirm have to
  // cope with that.
  const shownCategory = selectedNumber
    ? stock.selectedNumberCategory
    : categories.find(({ groupId }) => groupId === chosenBefore?.group);
  // The tapped number wins over the earlier one. The empty string is left only when there is
  // neither.
  const numberToShow = selectedNumber?.msisdn ?? chosenBefore?.phoneNumber ?? '';

  // Called without an item it clears the selection, and the sheet then falls back to the number
  // chosen before.
  const select = (item?: MsisdnItem) => {
    Keyboard.dismiss();
    stock.setSelectedNumber(item);
    setIsSheetOpen(true);
  };

  const confirm = () => {
    if (!productToBeConfigured) return;
    // Nothing new was tapped, so the earlier choice is handed on unchanged. With neither of the
    // two, nothing is submitted.
    if (!selectedNumber) return void (chosenBefore && onSubmit(chosenBefore));
    const { color, category, type } = selectedNumber;
    // The order matters: the SIM is spread first, so that the fields of the new number overwrite
    // what the SIM held before, its old operator included. Group and category name come from
    // shownCategory, the other details from the tapped item.
    void onSubmit({
      ...productToBeConfigured,
      phoneNumber: selectedNumber.msisdn,
      isNewNumber: true,
      color,
      group: shownCategory?.groupId ?? '',
      operator: '',
      categoryName: shownCategory?.label ?? '',
      category,
      type,
    });
  };

  // The whole page gives way only when there are no numbers to fall back on. If a category is
  // already loaded, the same error is passed to the list, and what the buyer sees stays in place.
  if (stock.hasCategoryError && !selectedMsisdnItemsCategory)
    return <GenericErrorModal onTryAgain={stock.onTryAgain} onBack={goBack} />;

  const { msisdnItems = [], visibleItemsCount = 0 } = selectedMsisdnItemsCategory ?? {};
  // The rows can be more than msisdnItems, since the earlier choice may be added. The count for
  // the list is moved by the difference: 10 visible of 30 items with 31 rows gives 10 + 31 - 30 =
  // 11, so the added row does not push out a free number. A count of 0 stays 0, which the list
  // takes as no limit.
  const rows = mapMsisdnNumbersToRadioList({
    msisdnItems,
    searchValue,
    onClick: select,
    summarySelectedNumber: chosenBefore,
  });
  // During a search the list gets no rows but counts as loading, so the loader replaces matches
  // for the old digits. Closing the sheet only changes the flag; the tapped number stays selected
  // in the hook.
  return (
    <>
      <StepPage
        title={t('checkout.v2.headerBar.title.selectNumber')}
        subtitle={simName}
        onBack={goBack}
      >
        {categories.length > 0 && (
          <View style={styles.page}>
            <StepTitle>{t('checkout.v2.steps.selectNumber.newNumber.title')}</StepTitle>
            {categories.length > 1 && (
              <ChipList
                items={mapMsisdnCategoriesToChip(
                  categories,
                  selectedCategoryId,
                  stock.onSelectNewCategory,
                )}
              />
            )}
            <TextField
              variant={TextFieldVariantsEnum.Search}
              keyboardType="phone-pad"
              value={searchValue}
              onChangeText={(text) => stock.handleNumberSearchChange(transformDigits(text))}
              placeholder={t('checkout.v2.steps.selectNumber.newNumber.search.placeholder')}
              renderRightIcon={
                searchValue ? (
                  <ClearButton onPress={() => stock.handleNumberSearchChange('')} />
                ) : null
              }
              style={styles.search}
            />
            <NewNumberList
              // Other numbers begin at the top.
              key={`${selectedCategoryId} ${selectedMsisdnItemsCategory?.lastSearchNumber}`}
              items={isSearchingValues ? [] : rows}
              // With the number that was chosen before.
              visibleItemsCount={
                visibleItemsCount && visibleItemsCount + rows.length - msisdnItems.length
              }
              refreshItems={stock.refreshNumbers}
              isLoading={stock.isLoadingMsisdnList || isSearchingValues}
              hasError={stock.hasMsisdnError || stock.hasCategoryError}
              tryAgain={stock.onTryAgain}
            />
          </View>
        )}
      </StepPage>
      <NumberSelectBottomSheetModal
        isModalOpen={isSheetOpen}
        // What loads at first is only the choice below.
        isLoading={isLoading && categories.length > 0}
        numberToShow={{
          id: numberToShow,
          title: numberToShow,
          description: t('checkout.v2.steps.selectNumber.modal.description'),
        }}
        selectedChip={getSelectedChip(categories, shownCategory?.groupId)}
        onSubmitSelectNumber={confirm}
        onChange={() => setIsSheetOpen(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginTop: scale(16) },
});
