/*
 * Renders ProductItem, and through it the real card and price, to check where presses lead and
 * what is read out. Navigation is mocked, so opening a product shows up as a call to openProduct.
 * The tests share the helper draw, which renders a small card of one favourite product and returns
 * the item it used.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ButtonStyleEnum, CardLayoutContainerEnum, type ProductData } from 'tavro_library';
import { openProduct } from '../../../../navigation';
import { exampleProduct } from '../exampleProducts';
import { ProductItem } from './ProductItem';

// Jest lifts this above the imports, so ProductItem gets the mocked function as well.
jest.mock('../../../../navigation', () => ({ openProduct: jest.fn() }));

const onFavoritePress = jest.fn();
const buy = jest.fn();

// The mocks live as long as the module; without this, calls from one test would break the
// not.toHaveBeenCalled checks of the next.
beforeEach(() => jest.clearAllMocks());

/**
 * The empty id makes the button fall back to its position, "0", as its key. When a test sets
 * uiActions to undefined it stays so, which gives a card with no buttons.
 */
function draw(changed: Partial<ProductData> = {}) {
  const product = exampleProduct('P1', changed);
  const card = [{ id: '', label: 'Buy', style: ButtonStyleEnum.Primary, onPress: buy }];
  const item = { ...product, uiActions: product.uiActions && { ...product.uiActions, card } };
  render(
    <ProductItem
      item={item}
      cardLayout={CardLayoutContainerEnum.SMALL}
      favorites={{ id: 'LINE-1', products: ['P1'] }}
      onFavoritePress={onFavoritePress}
    />,
  );
  return item;
}

test('a card leads to its product, its button buys it, and its heart marks it', () => {
  const item = draw();
  const heart = screen.getByRole('checkbox', { checked: true });
  fireEvent.press(heart);
  expect(onFavoritePress).toHaveBeenCalledWith('P1');
  fireEvent.press(screen.getByRole('button', { name: 'Buy: Phone P1' }));
  expect(buy).toHaveBeenCalled();
  // Neither the heart nor the button may set off the card's own press as well.
  expect(openProduct).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Phone P1'));
  expect(openProduct).toHaveBeenCalledWith(item);
});

test('a plan that the customer puts together opens its builder, from its button too', () => {
  const item = draw({ byopBasicInfo: { isByop: true, byopCartItems: [] } });
  fireEvent.press(screen.getByRole('button', { name: 'Buy: Phone P1' }));
  expect(openProduct).toHaveBeenCalledWith(item);
  expect(buy).not.toHaveBeenCalled();
});

test('a screen reader tells the name before the price', () => {
  draw({ priceInfo: { currentValue: 4, currentTaxIncludedValue: 5 } });
  // The pattern matches both the name and the price, and matches come in the order of the tree, so
  // the first one shows which is read first.
  const [first] = screen.getAllByText(/^Phone P1$|withVat/);
  expect(first).toHaveTextContent('Phone P1');
});

test('what is free or has no price says nothing of it', () => {
  // A current value of 0 drops the main amount, yet the amount with tax is still drawn, as it is
  // checked on its own.
  draw({ priceInfo: { currentValue: 0, currentTaxIncludedValue: 5 } });
  expect(screen.getByText(/withVat/)).toHaveTextContent('basketContainer.text.withVat 5');
  expect(screen.queryByText(/currency/)).toBeNull();
  screen.unmount();
  draw({ priceInfo: undefined, uiActions: undefined });
  expect(screen.queryByText(/withVat/)).toBeNull();
});
