/*
 * Turns number categories and numbers into the plain props that chips and list rows are drawn
 * from. Nothing is stored here: the selected id, the search text and the click handlers come from
 * the caller, and new objects are returned at each call.
 */
import type { MsisdnItem, NumberCategoryTab, NumberToSelect } from 'tavro_library';
import type { ChipProps } from '../../../components/UI-V2/Chip/Chip';
import type { ListItemData } from '../../../components/UI-V2/List/ListItem/ListItem';

const toChip = ({ groupId, label, price }: NumberCategoryTab): ChipProps => ({
  id: groupId,
  label,
  description: price,
});

export const mapMsisdnCategoriesToChip = (
  categories: readonly NumberCategoryTab[],
  selectedId: string,
  onClick: (id: string) => void,
): ChipProps[] =>
  categories.map((category) => ({
    ...toChip(category),
    isSelected: category.groupId === selectedId,
    onClick,
  }));

export const getSelectedChip = (
  categories: readonly NumberCategoryTab[],
  groupId: string | undefined,
): ChipProps => {
  const category = categories.find((each) => each.groupId === groupId);
  // An unknown or undefined id gives a chip with empty texts instead of undefined, so callers need
  // no check.
  return category ? toChip(category) : { id: '', label: '' };
};

/** The number that was chosen before comes first, whatever is searched for. */
export function mapMsisdnNumbersToRadioList({
  msisdnItems,
  searchValue,
  onClick,
  summarySelectedNumber,
}: {
  msisdnItems: readonly MsisdnItem[];
  searchValue: string;
  /** Without an item it is the one that was chosen before. */
  onClick: (item?: MsisdnItem) => void;
  summarySelectedNumber?: NumberToSelect | undefined;
}): ListItemData[] {
  const toRow = (msisdn: string, item?: MsisdnItem): ListItemData => ({
    id: msisdn,
    title: msisdn,
    highlightedValue: searchValue,
    onClick: () => onClick(item),
  });
  const rows = msisdnItems.map((item) => toRow(item.msisdn, item));
  const chosen = summarySelectedNumber?.isNewNumber ? summarySelectedNumber.phoneNumber : undefined;
  // With rows A and B and C chosen before, the result is C, A, B; with B chosen, the order stays
  // A, B and no row is doubled. On an empty list every() is true, so the chosen number stands
  // alone.
  const isMissing = chosen && rows.every(({ id }) => id !== chosen);
  return isMissing ? [toRow(chosen), ...rows] : rows;
}
