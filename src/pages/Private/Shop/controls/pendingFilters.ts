/*
 * Works out the list of filter changes waiting to be applied. Each function returns a new list and
 * leaves the old one untouched, and an option is held at most once per filter.
 */
import type { SelectedFilterOption, ShopFilter } from 'tavro_library';
import { FilterTypeEnum } from 'tavro_library';

type Filters = readonly SelectedFilterOption[];

export const findOption = (filters: Filters, filterId: string, id: string) =>
  filters.find((option) => option.id === id && option.filterId === filterId);

/**
 * A known option is replaced where it stands, which keeps the order; a new one goes to the end.
 */
const put = (pending: Filters, changed: SelectedFilterOption) => {
  const known = findOption(pending, changed.filterId, changed.id);
  return known
    ? pending.map((option) => (option === known ? changed : option))
    : [...pending, changed];
};

/** What a press on an option makes of the changes that are still to be applied. */
export function toggleOption(
  { pending, applied }: { pending: Filters; applied: Filters },
  filter: ShopFilter,
  id: string,
): Filters {
  // Pending wins over applied, being the newer. With Blue applied and nothing pending, a press
  // stores Blue with `isSelected: false`, so switching off is itself a recorded change; a second
  // press turns it back to true.
  const known = findOption(pending, filter.id, id) ?? findOption(applied, filter.id, id);
  const isSelected = !known?.isSelected;
  if (known) return put(pending, { ...known, isSelected });
  const label =
    filter.type === FilterTypeEnum.ColorList
      ? filter.fields.find((option) => option.id === id)?.colorName
      : filter.type === FilterTypeEnum.OptionsList
        ? filter.fields.find((option) => option.id === id)?.label
        : undefined;
  return put(pending, { id, filterId: filter.id, isSelected, label: label ?? '' });
}

/**
 * A range is put in as selected, with its bounds in the label: title Price with 100 and 500 gives
 * "Price - 100:500".
 */
export const setRange = (
  pending: Filters,
  { id: filterId, title }: ShopFilter,
  id: string,
  values: [low: number, high: number],
): Filters =>
  put(pending, {
    id,
    filterId,
    isSelected: true,
    label: `${title} - ${values.join(':')}`,
    values,
  });
