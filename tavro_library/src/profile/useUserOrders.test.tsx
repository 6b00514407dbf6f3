/*
 * Checks how orders are mapped, drawn as steps and called off, first through the plain functions
 * and then through the rendered hook against a sandbox back end. The hook tests sign in, wait for
 * the orders, and then move the back end's clock or plant faults to bring about deliveries,
 * refusals and lost answers. Most of them start from `openOrders`, which lists open orders before
 * concluded ones. They rely on that order: the first can still be cancelled, the second has
 * already left.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { updateConfigs } from '../foundation/configuration/configs';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { buildOrderTrackingStates, mapUserOrders } from './userOrders';
import { type UserOrderEntry, useUserOrders } from './useUserOrders';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

/** Whose parcels are at every stage. */
const RECIPIENT = '966500000051';
/**
 * In seconds: 3600.
 */
const HOUR = 60 * 60;

/**
 * A tick marks a step that is done, a star the current one. Only a concluded order has both on one
 * step.
 */
const draw = (steps: ReturnType<typeof buildOrderTrackingStates>) =>
  steps
    .map(({ state, done, selected }) => `${state}${done ? '✓' : ''}${selected ? '*' : ''}`)
    .join(' ');

// Steps before the current one are done even if no message named them: "packed" is at position 2,
// so "shipped" at 1 gets its tick. A cancelled order is drawn from its own messages instead,
// without the unknown "lost", unless "canceled" is all there is. An unknown latest message gives
// no steps at all.
test.each([
  [[], 'ordered* shipped packed delivered'],
  [['ordered', 'shipped'], 'ordered✓ shipped* packed delivered'],
  [['ordered', 'packed'], 'ordered✓ shipped✓ packed* delivered'],
  [['ordered', 'delivered'], 'ordered✓ shipped✓ packed✓ delivered✓*'],
  [['canceled'], 'ordered✓ canceled✓*'],
  [['ordered', 'lost', 'packed', 'canceled'], 'ordered✓ packed✓ canceled✓*'],
  [['ordered', 'lost'], ''],
])('the steps of an order after %j', (messages, steps) => {
  expect(draw(buildOrderTrackingStates(messages))).toBe(steps);
});

// The short way has no "shipped", so an order with that message is drawn with all four steps
// though it counts as unsent.
test.each([
  [['ordered'], 'ordered* delivered'],
  [['ordered', 'delivered'], 'ordered✓ delivered✓*'],
  [['ordered', 'shipped'], 'ordered✓ shipped* packed delivered'],
])('the steps of an order that goes nowhere after %j', (messages, steps) => {
  expect(draw(buildOrderTrackingStates(messages, false))).toBe(steps);
});

test('only orders of customers are listed, with what is known of them', () => {
  // An empty list of related entities is enough to count as a customer's order; the second entry
  // below has no list and the third no cart, so both are dropped.
  const order = { id: '7', createdDate: '2026-03-05T08:00:00', relatedEntities: [] };
  const shoppingCart = { tracking: [{ message: 'Shipped' }], items: [{ id: 'P' }] };
  const orders = mapUserOrders([
    { order, shoppingCart },
    { order: { id: '8' }, shoppingCart },
    { order },
  ]);
  expect(orders).toEqual([
    expect.objectContaining({
      orderNumber: '7',
      deliveryId: '',
      date: '05.03.2026',
      currentState: 'shipped',
      totalPrice: { dutyFreeAmount: { unit: 'SAR', value: '0' } },
      items: [{ id: 'P', price: { dutyFreeAmount: { value: '0' } } }],
    }),
  ]);
});

test('an order that nothing can be made of hides none of the others', () => {
  const order = { id: '7', relatedEntities: [] };
  // A number has no `toLowerCase`, so mapping this order throws.
  const odd = { order, shoppingCart: { tracking: [{ message: 5 as unknown as string }] } };
  expect(mapUserOrders([odd, { order, shoppingCart: {} }])).toHaveLength(1);
  // Beside what isn't a customer's, none of them would read as if nothing had been ordered.
  expect(() => mapUserOrders([odd, { order }])).toThrow();
});

async function openOrders() {
  await signIn(backEnd, RECIPIENT);
  const screen = await renderHook(useUserOrders, { language: 'en' }, SessionProvider);
  // Past orders come from the same load as the open ones, so once there are some, both lists are
  // filled.
  await screen.until(({ orders }) => orders.pastOrders.length > 0);
  const all = () => {
    const { latestOrders, pastOrders } = screen.result().orders;
    return [...latestOrders, ...pastOrders];
  };
  const find = (orderNumber?: string) =>
    all().find(({ order }) => order.orderNumber === orderNumber);
  /** Gives what is told of it. */
  const cancel = async (orderId: string) => {
    const { result } = screen;
    // The reasons have to be loaded first: without a code for the reason, `cancelOrder` returns
    // without calling either callback. `result()` is read again afterwards to get the values of
    // the latest render.
    await act(() => result().fetchCancellationRefData({}));
    const told: unknown[] = [];
    const orderCancellationProps = {
      orderId,
      cancellationReasonId: result().cancellationRefData?.[0]?.id ?? '',
      cancellationDescription: 'No need',
    };
    await act(() =>
      result().cancelOrder({
        orderCancellationProps,
        onSuccessCallback: () => void told.push('cancelled'),
        onErrorCallback: (failure) => void told.push(failure),
      }),
    );
    return told;
  };
  return { ...screen, all, find, cancel };
}

const numberOf = (entry?: UserOrderEntry) => entry?.order.orderNumber ?? '';

test('orders tell what was taken off them, which has no id, and points where those have paid', async () => {
  await signIn(backEnd, '966500000031');
  const { result, until } = await renderHook(useUserOrders, { language: 'en' }, SessionProvider);
  await until(({ orders }) => orders.pastOrders.length > 0);
  const [newest] = result().orders.pastOrders;
  await act(() => result().fetchOrderDetail(numberOf(newest)));
  const { items } = result().orders.pastOrders[0]?.order ?? {};
  // The discount's id is mapped to an empty string, which is left out of the catalogue request, so
  // the item keeps the title it came with.
  expect(items?.map(({ title }) => title)).toEqual(['Gulf roaming data', 'Discount']);
  const prices = result().orders.pastOrders.map(({ order }) => order.totalPrice.dutyFreeAmount);
  expect(prices).toContainEqual({ unit: 'MRP', value: '300' });
});

test('an order is followed until it is delivered', async () => {
  const { result, until } = await openOrders();
  // `deliveringOrders` counts concluded orders that weren't cancelled: 2 past orders less 1
  // cancelled gives 1.
  expect(result().orderStatus).toEqual({
    preparingOrders: '2',
    deliveringOrders: '1',
    cancelledOrders: '1',
  });
  const { latestOrders } = result().orders;
  expect(latestOrders.map(({ order }) => [order.currentState, order.canBeCancelled])).toEqual([
    ['ordered', true],
    ['packed', false],
  ]);
  expect(latestOrders[1]?.order).toMatchObject({
    address: '6620 Prince Turki Street, Al Kurnaish, Al Khobar',
    contactName: 'Rania Al-Qahtani',
    agentName: 'Majed',
  });

  await backEnd.tell('clock', { forward: 48 * HOUR });
  await act(async () => result().reloadFetch());
  // Both open orders join the 2 past ones, which makes 4; a count of zero is shown as a dash.
  await until(({ orders }) => orders.pastOrders.length === 4);
  expect(result().orderStatus.preparingOrders).toBe('-');
});

test('an order is called off once, also when the answer is lost; one that has left is not', async () => {
  const analytics = { logEvent: jest.fn() };
  updateConfigs({ analytics });
  const { result, until, find, all, cancel } = await openOrders();
  const [first, second] = all().map(numberOf);
  // The second order is packed already, so this is a definite refusal, and its error stays until
  // it is reset.
  expect(await cancel(second ?? '')).toEqual([{ isUnclear: false }]);
  expect(result().cancelOrderStatus).toEqual({ loading: false, error: true, isUnclear: false });
  await act(async () => result().resetCancelOrderStatus());
  expect(result().cancelOrderStatus.error).toBe(false);

  // The back end cancels the order but answers with a 502, so success has to be found out in spite
  // of the failed answer.
  await backEnd.tell('faults', { path: '/cancel', status: 502, isCarriedOut: true, times: 1 });
  expect(await cancel(first ?? '')).toEqual(['cancelled']);
  expect(analytics.logEvent).toHaveBeenCalledTimes(1);
  // The first call recorded is the refused one for the other order, so it is skipped.
  const [, call] = await backEnd.getCalls('/cancel');
  expect(call?.body).toEqual({
    action: 'cancel',
    id: first,
    requestID: first,
    reason: result().cancellationRefData?.[0]?.code,
    description: 'No need',
    requester: 'Rania',
  });
  const cancelled = find(first)?.order;
  expect(cancelled).toMatchObject({ isConcluded: true, canBeCancelled: false });
  // Only "ordered" had been reached, so the local copy is built from "ordered" and "canceled".
  expect(draw(cancelled?.states ?? [])).toBe('ordered✓ canceled✓*');
  expect(result().orderStatus.cancelledOrders).toBe('2');
  await act(async () => result().reloadFetch());
  await until(({ isLoadingOrders }) => !isLoadingOrders);
  // The local copy belongs to the order object that was loaded before. After the reload the entry
  // comes from the server's answer, which must equal what was shown in the meantime.
  expect(find(first)?.order).toEqual(cancelled);
});

test('what became of one order’s cancellation is said of no other', async () => {
  const { result, until, find, all, cancel } = await openOrders();
  const [first = '', second = ''] = all().map(numberOf);
  await cancel(second);
  await act(async () => result().reloadFetch());
  await until(({ isLoadingOrders }) => !isLoadingOrders);
  expect(find(first)?.cancelOrderStatus.error).toBe(false);
  // Cancellations are kept by order number, so unlike details they outlast a reload.
  expect(find(second)?.cancelOrderStatus.error).toBe(true);
  await act(async () => result().resetCancelOrderStatus(second));
  expect(find(second)?.cancelOrderStatus.error).toBe(false);
});

test('that an order isn’t cancelled is said only when it is known', async () => {
  const { result, find, all, cancel } = await openOrders();
  const [first = ''] = all().map(numberOf);
  await backEnd.tell('faults', { path: '/cancel', status: 504, isCarriedOut: true, times: 1 });
  // The request that would tell how the order stands fails as well, so the outcome stays unknown.
  await backEnd.tell('faults', { path: `order/${first}`, method: 'GET', status: 500, times: 1 });
  expect(await cancel(first)).toEqual([{ isUnclear: true }]);
  expect(result().cancelOrderStatus).toEqual({ loading: false, error: true, isUnclear: true });
  // The second try finds the order cancelled already and reports success without sending another
  // cancellation, hence the single call below.
  expect(await cancel(first)).toEqual(['cancelled']);
  expect(find(first)?.order.currentState).toBe('canceled');
  expect(await backEnd.getCalls('/cancel')).toHaveLength(1);
});

test('an order that has left before it was called off shows how far it has come', async () => {
  const { find, all, cancel } = await openOrders();
  const [first = ''] = all().map(numberOf);
  await backEnd.tell('clock', { forward: 24 * HOUR });
  expect(await cancel(first)).toEqual([{ isUnclear: false }]);
  // Nothing is reloaded here by hand: after a definite refusal the hook fetches the orders again
  // and puts the fresh one in place of the old.
  expect(find(first)?.order).toMatchObject({ currentState: 'shipped', canBeCancelled: false });
});

test('details of several orders come side by side, and those that failed can be asked for again', async () => {
  const { result, until, find, all } = await openOrders();
  const [first, second] = all().map(numberOf);
  await backEnd.tell('faults', { path: 'product-catalog/product', status: 500, times: 1 });
  await act(async () => void result().fetchOrderDetail(first ?? ''));
  await until(() => find(first)?.orderDetailStatus.error === true);

  // A failed load may be repeated, while one that is running or has succeeded is not. Both loads
  // write to the same map, each to a copy of its latest state, so neither loses the other's
  // result.
  await act(async () => {
    void result().fetchOrderDetail(first ?? '');
    void result().fetchOrderDetail(second ?? '');
  });
  // `tabSocial` is set only together with the loaded items, so it shows that the details are
  // complete.
  await until(() => Boolean(find(first)?.order.tabSocial && find(second)?.order.tabSocial));
  const order = find(first)?.order;
  const inItsColour = [{ path: expect.stringContaining('phone-coral') }];
  expect(order?.items).toMatchObject([
    { title: 'Saqr 12', subTitle: 'Coral · 128 GB', image: inItsColour },
    { title: 'Delivery' },
  ]);
  const paid = (order?.items ?? []).map(({ price }) => Number(price.dutyFreeAmount.value));
  // The delivery isn't in the catalogue but has a price; if it were dropped from the items, the
  // sum would fall short of the total.
  expect(paid.reduce((sum, price) => sum + price, 0)).toBe(
    Number(order?.totalPrice.dutyFreeAmount.value),
  );
  expect(order?.tabSocial?.some(({ isChat }) => isChat)).toBe(true);

  await act(() => result().fetchOrderDetail(first ?? ''));
  // One failed request and one for each order make 3; the last `fetchOrderDetail` adds none
  // because the details are there.
  expect(await backEnd.getCalls('product-catalog/product')).toHaveLength(3);
});
