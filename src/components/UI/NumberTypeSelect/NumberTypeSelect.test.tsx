/*
 * Checks the choice of numbers as a whole: unfolding and taking a number, what stays open when the
 * numbers change, and switching between classes. Rows and tabs are found by their role and by a
 * piece of their label.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { NumberTypeSelect } from './NumberTypeSelect';

const onSelect = jest.fn();
/**
 * Shared by the tests and not cleared here. The last test compares the full list of calls, so no
 * test before it may choose a class.
 */
const onCategorySelection = jest.fn();

const numbers = ['966531111111', '966532222222'].map((number) => ({
  id: number,
  number,
  price: 'SAR 50',
}));

const draw = (numberData = numbers) => (
  <NumberTypeSelect
    tabData={[
      { id: 'a', title: 'Regular', price: 'Free' },
      { id: 'b', title: 'Special', price: 'SAR 50' },
    ]}
    numberData={numberData}
    activeCategoryId="b"
    onSelect={onSelect}
    onCategorySelection={onCategorySelection}
    searchValue="22"
    minSearchLength={2}
  />
);

test('one number at a time unfolds, and is the one that is taken', () => {
  render(draw());
  fireEvent.press(screen.getByRole('button', { name: /1111111/ }));
  fireEvent.press(screen.getByRole('button', { name: /2222222/ }));
  // `getByRole` fails if it finds more than one, so this also shows that the first number has
  // folded again.
  const take = screen.getByRole('button', {
    name: 'checkout.steps.selectNumber.options.selectNewNumber',
  });
  fireEvent.press(take);
  expect(onSelect).toHaveBeenCalledWith(numbers[1]);
});

test('other numbers stand folded, wherever one was open before', () => {
  render(draw());
  fireEvent.press(screen.getByRole('button', { name: /1111111/ }));
  // The open number leaves the list, and the one that moves up into its place must not inherit its
  // state.
  screen.rerender(draw(numbers.slice(1)));
  expect(screen.getByRole('button', { name: /2222222/ })).not.toBeExpanded();
  // Both numbers are back in the opposite order. The first is open again although it now stands
  // second, because the list remembers its id.
  screen.rerender(draw([...numbers].reverse()));
  expect(screen.getByRole('button', { name: /1111111/ })).toBeExpanded();
});

test('another class can be chosen, the one that is shown only looked at', () => {
  render(draw([]));
  expect(screen.getByText('checkout.steps.newNumber.noResult')).toBeOnTheScreen();
  // Special is already active, so this press must not be reported; only Regular, with the id "a",
  // is.
  fireEvent.press(screen.getByRole('radio', { name: /Special/ }));
  fireEvent.press(screen.getByRole('radio', { name: /Regular/ }));
  expect(onCategorySelection.mock.calls).toEqual([['a']]);
});
