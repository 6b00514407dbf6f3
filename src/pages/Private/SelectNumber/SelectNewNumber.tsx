/*
 * Offers new numbers for one SIM, sorted into categories and searchable by digits. useNewNumber
 * holds the categories, the active list and the search text, and the mapping functions turn these
 * into what NumberTypeSelect draws. Reaching the end of the page asks for more numbers. A choice
 * is written to the slot through the step's manageReservation, and then the list of SIMs is shown
 * again.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  type CheckoutManager,
  type MsisdnItem,
  type NumberCategoryTab,
  useNewNumber,
} from 'tavro_library';
import { CrossIcon, SearchIcon } from '../../../assets';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { InputIcon } from '../../../components/UI/Controls/Input/InputIcon';
import { useListEnd } from '../../../components/UI/EnvelopeList/useListEnd';
import { FeedbackOverlay } from '../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import type { NumberListEntry } from '../../../components/UI/NumberTypeSelect/NumberList';
import {
  NumberTypeSelect,
  numberTypeStyles,
  type NumberTypeTab,
} from '../../../components/UI/NumberTypeSelect/NumberTypeSelect';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { CheckoutScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { NumberPage } from './NumberPage';
import { useNumberStep } from './numberStep';

const mapCategoryForNumberTypeProps = ({
  groupId,
  label,
  price,
  color,
  imagePath,
}: NumberCategoryTab): NumberTypeTab => ({
  id: groupId,
  title: label,
  price,
  color,
  icon: imagePath,
});

/**
 * The msisdn serves as id and as number, and select later finds the item again by it. An empty
 * colour falls back to gray just like a missing one, and that colour also goes into the
 * reservation.
 */
const mapSimMsisdnForNumberProps = (
  { msisdn, price }: MsisdnItem,
  category: NumberCategoryTab | undefined,
): NumberListEntry => ({
  id: msisdn,
  number: msisdn,
  price,
  color: category?.color || 'gray',
});

/** A new number for one SIM, by class and by its digits. */
export function SelectNewNumber({ summary }: Pick<CheckoutManager, 'summary'>) {
  const { t } = useTranslation();
  const step = useNumberStep();
  const slot = step?.selectedNumber;
  // Covers first loads and loads of further pages alike; isLoadingMore tells them apart. A further
  // page keeps the list and adds one shimmer row below it, while other loads replace the list. The
  // search field is disabled only until there are categories, so it stays usable during later
  // loads.
  const [isLoading, setIsLoading] = useState(false);
  const [callbacks] = useState(() => ({
    onLoadingStart: () => setIsLoading(true),
    onLoadingDone: () => setIsLoading(false),
  }));
  const stock = useNewNumber(callbacks);
  const { numberSearch, setNumberSearch, msisdnSelection, isLoadingMore } = stock;
  const { categories } = msisdnSelection;
  const hasError = stock.hasCategoryError || stock.hasMsisdnError;
  const list = stock.getMsisdnCategoryActive();
  // Found by the active list's groupId, because the colour of the numbers is kept on the category
  // and not on the list.
  const category = categories.find(({ groupId }) => groupId === list?.groupId);
  const relatedCategoryId = slot?.relatedCategoryId;

  // As an effect event, load calls the latest initNewNumberComp without being a dependency. The
  // effect therefore runs at mount and when the related category changes, not whenever the hook
  // returns a new function.
  const load = useEffectEvent(stock.initNewNumberComp);
  useEffect(() => load(relatedCategoryId), [relatedCategoryId]);

  const listEnd = useListEnd(() => {
    // While an error stands, scrolling asks for nothing more, so a failing request isn't repeated
    // at each touch of the page's end.
    if (list && !hasError) stock.refreshNumbers();
  });

  const select = ({ number, color }: NumberListEntry) => {
    // The drawn entry lacks the category and type that the reservation needs, so the full item is
    // looked up. Without a step, a list or a match, nothing is reserved and the screen stays.
    const item = list?.msisdnItems.find(({ msisdn }) => msisdn === number);
    if (!step || !list || !item) return;
    // The spread keeps the slot's other fields, such as its id and name. It has to come first so
    // that the new values win over those of a number held before.
    step.manageReservation({
      ...step.selectedNumber,
      isNewNumber: true,
      phoneNumber: number,
      color,
      group: list.groupId,
      operator: '',
      categoryName: list.groupName,
      category: item.category,
      type: item.type,
    });
    navigate(CheckoutScreensEnum.SELECT_NUMBER);
  };

  return (
    <NumberPage
      listEnd={listEnd}
      title={t('selectNumber.selectNewNumber.title')}
      subtitle={slot?.name}
      summary={summary}
    >
      <View style={styles.search}>
        <Input
          name="searchPhoneNumber"
          keyboardType="number-pad"
          label={t('checkout.steps.selectNumber.search')}
          placeholder={t('checkout.steps.selectNumber.search')}
          value={numberSearch}
          onChange={({ value }) => setNumberSearch(value)}
          maxLength={12}
          disabled={isLoading && categories.length === 0}
          leftElement={<InputIcon source={SearchIcon} />}
          rightElement={
            numberSearch ? (
              <InputIcon
                source={CrossIcon}
                accessibilityLabel={t('accessibility.clear')}
                onPress={() => setNumberSearch('')}
              />
            ) : null
          }
        />
      </View>
      {isLoading && !isLoadingMore ? (
        <NumberTypeSelectShimmer />
      ) : (
        list && (
          <NumberTypeSelect
            tabData={categories.map(mapCategoryForNumberTypeProps)}
            numberData={list.msisdnItems
              .filter(({ visible }) => visible)
              .map((item) => mapSimMsisdnForNumberProps(item, category))}
            activeCategoryId={list.groupId}
            onSelect={select}
            onCategorySelection={stock.categorySelection}
            searchValue={numberSearch}
            minSearchLength={stock.minLengthToSearch}
          />
        )
      )}
      {isLoadingMore && (
        <View style={numberTypeStyles.container}>
          <Shimmer plain style={styles.number} />
        </View>
      )}
      <FailureOverlay
        isFailed={hasError && !isLoading}
        onTryAgain={() => stock.onTryAgain(relatedCategoryId)}
      />
    </NumberPage>
  );
}

/** Opens with each failure, and can be closed. */
function FailureOverlay({ isFailed, onTryAgain }: { isFailed: boolean; onTryAgain: () => void }) {
  const { t } = useTranslation();
  const [wasFailed, setWasFailed] = useState(isFailed);
  const [isOpen, setIsOpen] = useState(isFailed);
  // Compares with the previous render to catch the change itself. A retry that starts loading
  // turns isFailed to false and closes the overlay; if it fails too, isFailed turns true and opens
  // it again. Closing by hand changes only isOpen, so the same failure doesn't bring it back.
  if (isFailed !== wasFailed) {
    setWasFailed(isFailed);
    setIsOpen(isFailed);
  }
  return (
    <FeedbackOverlay
      isVisible={isOpen}
      message={t('checkout.steps.newNumber.errorMessage')}
      buttons={[{ label: t('error.action.tryAgain'), action: onTryAgain }]}
      onClose={() => setIsOpen(false)}
    />
  );
}

/**
 * Uses the container, strip and row styles of the real NumberTypeSelect, so the placeholders stand
 * where the tabs and numbers will be.
 */
const NumberTypeSelectShimmer = () => (
  <View style={numberTypeStyles.container}>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={numberTypeStyles.strip}
      contentContainerStyle={numberTypeStyles.row}
    >
      {[1, 2, 3, 4].map((key) => (
        <Shimmer key={key} plain style={styles.tab} />
      ))}
    </ScrollView>
    {[1, 2, 3, 4, 5].map((key) => (
      <Shimmer key={key} plain style={styles.number} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  search: { marginHorizontal: scale(25) },
  tab: { width: scale(90), height: scale(64), borderRadius: scale(8) },
  number: { width: '100%', height: scale(44), marginTop: scale(10), borderRadius: scale(8) },
});
