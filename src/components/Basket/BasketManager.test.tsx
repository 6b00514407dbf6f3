/*
 * Checks when the basket peeks out, by a probe inside both providers that changes the shop's
 * basket or the sheet's status and reports the status it last rendered. Time is faked, and the
 * steps build on one another: each starts from the state and the clock that the one before left.
 */
import { act, render } from '@testing-library/react-native';
import { use } from 'react';
import { BasketProvider, ShopBasketContext, type BasketItem, emptyBasket } from 'tavro_library';
import {
  BasketContext,
  BasketManager,
  BasketStatusEnum,
  BottomSummaryStatus,
} from './BasketManager';

test('the basket peeks out for five seconds when it gets or loses a line, but not while open', () => {
  jest.useFakeTimers();
  let shop = { lines: (_count: number) => {}, open: () => {}, leave: () => {}, status: '' };
  function Probe() {
    const { updateBasket } = use(ShopBasketContext);
    const { basketStatus, setBasketStatus } = use(BasketContext);
    const set = (basketUIStatus: BasketStatusEnum, bottomSummaryStatus: BottomSummaryStatus) =>
      setBasketStatus({ basketUIStatus, bottomSummaryStatus });
    shop = {
      lines: (count) =>
        updateBasket({
          ...emptyBasket,
          basketItems: Array<BasketItem>(count).fill({} as BasketItem),
        }),
      open: () => set(BasketStatusEnum.OPEN, BottomSummaryStatus.Open),
      leave: () => set(BasketStatusEnum.CLOSED, BottomSummaryStatus.Pressed),
      status: basketStatus.basketUIStatus,
    };
    return null;
  }
  render(
    <BasketProvider>
      <BasketManager>
        <Probe />
      </BasketManager>
    </BasketProvider>,
  );
  // Timers are moved on in an act of their own, after the change has been rendered and its effects
  // have run.
  const after = (change: () => void, milliseconds = 0) => {
    act(change);
    act(() => jest.advanceTimersByTime(milliseconds));
    return shop.status;
  };

  expect(after(() => shop.lines(1), 4000)).toBe('bubble');
  // A second line after four seconds starts the five anew: at eight it still peeks, and one more
  // second closes it.
  expect(after(() => shop.lines(2), 4000)).toBe('bubble');
  expect(after(() => {}, 1000)).toBe('closed');
  // The same count in a new basket object doesn't make it peek.
  expect(after(() => shop.lines(2))).toBe('closed');
  expect(after(() => shop.open(), 9000)).toBe('open');
  expect(after(() => shop.lines(1), 9000)).toBe('open');
  // A line was lost while open, and on leaving the basket peeks out though CLOSED was asked for.
  expect(after(() => shop.leave())).toBe('bubble');
  expect(after(() => shop.lines(0))).toBe('bubble');
  expect(after(() => {}, 5000)).toBe('closed');
  expect(after(() => shop.lines(1))).toBe('bubble');
  jest.useRealTimers();
});
