/*
 * Walks through one visit to the filter sheet: change, close, reopen, apply, clear. The applied
 * filters are a fixed prop here, so what differs between the steps comes from the changes that
 * FilterModal holds itself.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FilterTypeEnum, type SelectedFilterOption, type ShopFilter } from 'tavro_library';
import { FilterModal } from './FilterModal';

/**
 * Neither option is marked as selected and the range has no values, so the checked state has to
 * come from selectedFilterOptions.
 */
const filters: ShopFilter[] = [
  {
    id: 'pColor',
    type: FilterTypeEnum.ColorList,
    title: 'Color',
    fields: [
      { id: 'blue', colorCode: 'blue', colorName: 'Blue', selected: false },
      { id: 'red', colorCode: 'red', colorName: 'Red', selected: false },
    ],
  },
  {
    id: 'pPrice',
    type: FilterTypeEnum.RangeList,
    title: 'Price',
    fields: [
      { id: 'priceSlider', min: 10, max: 5000, values: [], startLabel: 'SAR', endLabel: 'SAR' },
    ],
  },
];
const blue: SelectedFilterOption = {
  id: 'blue',
  filterId: 'pColor',
  isSelected: true,
  label: 'Blue',
};

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const option = (name: string) => screen.getByRole('checkbox', { name });

test('filters hold once they are applied, and what was chosen before stays in sight until then', () => {
  const apply = jest.fn();
  const clear = jest.fn();
  render(
    <FilterModal
      availableFilters={filters}
      selectedFilterOptions={[blue]}
      handleApplyFilters={apply}
      handleClearFilters={clear}
    />,
  );
  press('shop.filterTitle');
  expect(option('Blue')).toBeChecked();
  expect(screen.getByRole('button', { name: 'shop.filterConfirm' })).toBeDisabled();

  fireEvent.press(option('Blue'));
  fireEvent.press(option('Red'));
  // One step moves the lower end from 10 to 20, which is the 20:5000 expected below.
  fireEvent(screen.getByLabelText('accessibility.range.lowest'), 'accessibilityAction', {
    nativeEvent: { actionName: 'increment' },
  });
  // Closing must keep the pending changes, so the sheet shows them again when reopened.
  press('accessibility.close');
  press('shop.filterTitle');
  expect(option('Blue')).not.toBeChecked();
  expect(option('Red')).toBeChecked();

  press('shop.filterConfirm');
  // Switching off an applied option is a change too and is sent with isSelected false, not left
  // out.
  expect(apply).toHaveBeenCalledWith([
    { ...blue, isSelected: false },
    { id: 'red', filterId: 'pColor', isSelected: true, label: 'Red' },
    {
      id: 'priceSlider',
      filterId: 'pPrice',
      isSelected: true,
      label: 'Price - 20:5000',
      values: [20, 5000],
    },
  ]);
  press('shop.filterTitle');
  // Applying has emptied the pending changes, and as the prop still holds Blue, it is checked
  // again.
  expect(option('Blue')).toBeChecked();
  press('shop.filterClear');
  expect(clear).toHaveBeenCalled();
});
