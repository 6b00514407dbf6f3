/*
 * Feeds made-up tab widths to the picker and checks the offset it scrolls to, then the selected
 * state, the press handler and the cases that must not scroll.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { ProductCategoriesPicker } from './ProductCategoriesPicker';

const categories = ['plans', 'devices', 'cards'].map((id) => ({ id, title: id }));

test('the row scrolls to the selected category, by the newest widths of its tabs', () => {
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockReturnValue();
  const onCategorySelected = jest.fn();
  const draw = (selected: string, isFavoriteSelected = false) => (
    <ProductCategoriesPicker
      categories={categories}
      selectedCategoryId={selected}
      isFavoriteSelected={isFavoriteSelected}
      onCategorySelected={onCategorySelected}
    />
  );
  render(draw('cards'));
  const layOut = (name: string, width: number) =>
    fireEvent(screen.getByRole('tab', { name }), 'layout', { nativeEvent: { layout: { width } } });
  // The second width of 'plans' has to replace the first: 60 + 80 + half of 100 is 190, while a
  // kept 500 would give 630.
  layOut('plans', 500);
  layOut('plans', 60);
  layOut('devices', 80);
  layOut('cards', 100);
  expect(scroll).toHaveBeenLastCalledWith({ offset: 190 });

  const tab = screen.getByRole('tab', { name: 'cards' });
  expect(tab).toBeSelected();
  fireEvent.press(tab);
  expect(onCategorySelected).toHaveBeenCalledWith('cards');
  screen.rerender(draw('cards', true));
  expect(tab).not.toBeSelected();

  // Forgets the calls so far but keeps the fake in place. 'plans' is at position 0 and 'unknown'
  // at -1, so both give an offset of 0.
  scroll.mockClear();
  screen.rerender(draw('plans'));
  screen.rerender(draw('unknown'));
  expect(scroll).not.toHaveBeenCalled();
  scroll.mockRestore();
});
