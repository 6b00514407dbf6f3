/*
 * Plays the news of orders into OrderNews and reads the toasts that follow. The library's hook is
 * mocked, so a test calls the component's own callback with the news it wants. The orders live in
 * a store outside the component, which is why they are emptied after each test.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type OrderNews as News, recallOrder, useOrderNews } from 'tavro_library';
import { ToastHost } from '../components/overlay/ToastHost';
import { listPaidESims } from '../components/SuccessPageFrame/paidESim';
import { toasts } from '../components/UI-V2/Toast/useToast';
import { handleCheckoutNavigation } from '../navigation';
import { closeNews, earlierOrders } from './earlierOrder';
import { OrderNews } from './OrderNews';

jest.mock('tavro_library', () => ({
  ...jest.requireActual('tavro_library'),
  recallOrder: jest.fn(),
  useOrderNews: jest.fn(),
}));
// recallCheckout itself stays real, so opening a result can be checked by what reaches the
// navigation.
jest.mock('../navigation', () => ({ handleCheckoutNavigation: jest.fn(), push: jest.fn() }));

afterEach(() => act(() => earlierOrders.set([])));

const watchNews = () => {
  render(
    <>
      <ToastHost source={toasts.source} topOffset={0} />
      <OrderNews />
    </>,
  );
  // The callback is looked up at the moment of the news, so it is the one from the latest render.
  return (news: News) => act(() => jest.mocked(useOrderNews).mock.lastCall?.[1](news));
};

test('that nothing was paid for one order hides no other that went through', async () => {
  const tell = watchNews();
  // The order that went through comes first and the unpaid one last, so showing simply the newest
  // would fail here.
  for (const [cartId, outcome] of [
    ['CART-1', 'ordered'],
    ['CART-2', 'notOrdered'],
  ] as const)
    tell({ cartId, outcome, isAtWallet: false });
  expect(await screen.findByText('checkout.news.ordered.title')).toBeOnTheScreen();
  // It is told too, once the first was read.
  act(() => closeNews('ordered'));
  expect(await screen.findByText('checkout.news.notOrdered.title')).toBeOnTheScreen();
});

test('an order whose result nobody saw is looked through for an eSIM at the next start', async () => {
  watchNews()({ cartId: 'CART-1', outcome: 'ordered', isAtWallet: false });
  // The component doesn't wait for the order to be kept, so the list is asked until it is there.
  await waitFor(async () => expect(await listPaidESims('')).toMatchObject([{ cartId: 'CART-1' }]));
});

test('the result of an order can be opened, also after a try in vain', async () => {
  const basketData = { basket: { basketItems: [] as object[] } } as Awaited<
    ReturnType<typeof recallOrder>
  >;
  // Rejects in a later task, when the pressed toast has already been told to hide, so the error's
  // toast comes after it.
  const refuseLater = () => new Promise<never>((_, reject) => setTimeout(reject));
  // Only the first call fails; the second try gets the basket.
  jest.mocked(recallOrder).mockImplementationOnce(refuseLater).mockResolvedValue(basketData);
  const tell = watchNews();
  tell({ cartId: 'CART-1', outcome: 'ordered', isAtWallet: false });
  const press = async (title: string) => {
    const text = await screen.findByText(title);
    // The async act also lets the promises begun by the press go on before the test does.
    await act(async () => void fireEvent.press(text));
  };
  await press('checkout.news.ordered.title');
  expect(handleCheckoutNavigation).not.toHaveBeenCalled();
  // The error's toast carries the same action as the first one, so pressing it tries again.
  await press('error.title');
  expect(handleCheckoutNavigation).toHaveBeenCalledWith(
    expect.objectContaining({ basketBuyNowId: 'CART-1', basketData }),
  );
});
