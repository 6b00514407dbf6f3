/*
 * Checks the order search from its pure functions up to the hooks for an agent's pages. The first
 * three tests call the query builder and the mappers directly with small hand-made objects. The
 * last two sign an agent in, run the hooks inside Portal and let them talk to a sandbox back end.
 * There backEnd.tell sets up faulty replies, settle waits for what is under way, and getCalls
 * shows what was sent, so a repeated request can be told from a mere look-up.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { AgentSessionProvider } from './AgentSessionProvider';
import { mapOrderManagementDetails } from './orderDetails';
import {
  buildOrderSearchQuery,
  mapOrderManagementRows,
  mapOrderStatusCounts,
  OrderSortingFieldsEnum,
  OrderSortingTypeEnum,
} from './orderSearch';
import { signInAgent, signOutAgent } from './testing/agents';
import { useOrderDetailsLogic } from './useOrderDetailsLogic';
import { useOrderManagementLogic } from './useOrderManagementLogic';

const backEnd = startBackEnd(startSandbox);
afterEach(signOutAgent);
// The first test freezes the clock; without this the later tests would run with its date and its
// fake timers.
afterEach(() => jest.useRealTimers());

/**
 * Hands the key back, so the expectations name translation keys and not the texts of a language.
 */
const translate = (key: string) => key;
const STATUS = 'customerCare.orderManagement.orderStatus';

/** The SIM card of Rania, who waits for two parcels, has got one and has called one off. */
const RANIAS_SIM = '8996600000000000051';

const Portal = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext
    value={{ ...DEFAULT_FEATURE_TOGGLES_CONTEXT, isTvr2551Enabled: true, isTvr7364Enabled: true }}
  >
    <AgentSessionProvider>{children}</AgentSessionProvider>
  </FeatureTogglesContext>
);

test('the query of a search names its window, and takes no parameter from what is typed', () => {
  jest.useFakeTimers({ now: new Date(2024, 1, 29, 12) });
  // Three years before 29 February 2024 there is no such day, so the window opens on 1 March 2021;
  // month 2 is March.
  const start = new Date(2021, 2, 1, 12).toISOString();
  const query = buildOrderSearchQuery({ name: 'orderStatus', value: 'completed' });
  // toMatch with a string looks for it anywhere in the query, so the expected text can break off
  // inside the list of fields.
  expect(query).toMatch(
    `productOrder.displayStatusCode=completed&createdDate.gte=${start}&createdDate.lte=` +
      `${new Date().toISOString()}&hasProductOrder.id=true&cartItem.action=add,modify,delete` +
      '&cartItem.product.productCharacteristic.value.contains=SWAPSIMBNDL|SIMBUNDLE|SWAPESIMBNDL' +
      '|MOBILE_LINE|PORTOUT|OWNERTRANSFER&fields=id,productOrder.id,',
  );
  expect(query.endsWith('&limit=10')).toBe(true);
  const { CREATED_DATE } = OrderSortingFieldsEnum;
  // The typed & and = come out encoded, and the page, counted from 0, becomes an offset: 3 times
  // 10 is 30.
  expect(
    buildOrderSearchQuery({
      name: 'paymentId',
      value: 'a&b=c',
      sort: { field: CREATED_DATE, sortType: OrderSortingTypeEnum.DESC },
      offsetIndex: 3,
    }),
  ).toMatch(/^payment\.id=a%26b%3Dc&.*&limit=10&orderby\.desc=createdDate&offset=30$/);
  expect(buildOrderSearchQuery({ name: 'iccid', value: '1' })).toBe('');
  expect(buildOrderSearchQuery({ name: 'customerId', value: '7', isTvr7364Enabled: true })).toMatch(
    /^or\[0\]\[contactMedium\.characteristic\.customerIdNumber\]=7&or\[0\]\[.*recipientId\]=7&/,
  );
});

test('a row shows what its cart has, and nothing for the rest', () => {
  const cart: ServerShoppingCart = {
    id: 'C1',
    createdDate: new Date(2024, 2, 5, 9, 7).toISOString(),
    productOrder: { id: 'O1', status: 'OPEN.SUSPENDED.BYCLIENT' },
    characteristics: [{ name: 'simType', value: 'esim' }],
    contactMedium: [
      { mediumCharacteristic: { contactType: 'shipping', street1: 'Road 1', country: 'SA' } },
    ],
    refund: [],
  };
  const nothing = { orderNumber: '', deliveryAddress: '', refundStatus: '', provisioningDate: '' };
  // The second cart has little more than an id, and its date cannot be read, yet it gets a row. In
  // the first address the state and the post code are missing, which leaves three spaces between
  // street and country.
  expect(mapOrderManagementRows([cart, { id: 'C2', createdDate: 'soon' }], translate)).toEqual([
    {
      ...nothing,
      id: 'C1',
      creationDate: '05.03.2024 09:07',
      orderNumber: 'O1',
      orderStatus: `${STATUS}.suspended`,
      paymentType: '',
      simType: 'customerCare.orderManagement.table.ESIM',
      deliveryAddress: 'Road 1   SA',
    },
    { ...nothing, id: 'C2', creationDate: '', orderStatus: '', paymentType: '', simType: '' },
  ]);
  expect(
    mapOrderStatusCounts({ orders: [{ key: 'cancelled_by_lmd', value: 3 }] }, translate),
  ).toEqual([
    {
      id: 'cancelled_by_lmd',
      status: 'cancelled_by_lmd',
      statusLabel: `${STATUS}.cancelledByLmd`,
      numberOfOrders: '3',
    },
  ]);
});

test('the details tell of a cancellation, the donor, the delivery and the money', () => {
  // Builds lists of name and value pairs: { amount: '30' } becomes [{ name: 'amount', value: '30'
  // }].
  const named = (values: Record<string, string>) =>
    Object.entries(values).map(([name, value]) => ({ name, value }));
  const item = (id: string, values: Record<string, string>) => ({
    action: 'add' as const,
    product: { id, name: id, productCharacteristic: named(values) },
  });
  // Several texts expected below come from single places here: lastModifiedDate gives the
  // cancellation date, cancellerCode the one who cancelled, the DELIVERED message the delivery
  // status, and the walkin item the delivery channel.
  const input = {
    orderItemServer: {
      id: 'O1',
      state: 'CLOSED.ABORTED.ABORTED_BYSERVER',
      lastModifiedDate: new Date(2024, 2, 5, 9, 7).toISOString(),
      attrs: named({ paymentMode: 'On Delivery', cancellationReason: 'late', cancellerCode: '7' }),
      relatedEntities: [
        { type: 'Channel', name: 'DIGAPP' },
        { type: 'Agent', entity: { entityDetails: named({ phoneNumber: '55' }) } },
        { type: 'PayerAccount', entity: { entityDetails: named({ amount: '30' }) } },
      ],
    },
    basketResponse: {
      tracking: [{ message: 'Ordered' }, { message: 'DELIVERED' }],
      cartItem: [
        item('SRV1002767', { donorOperator: 'RABT' }),
        item('B1', { productTag: 'SIMBUNDLE', iccid: '899', kind: 'SIMCARD' }),
        item('walkin', { chargeType: 'shipping' }),
      ],
    },
    paymentInfo: { id: 'P1', totalAmount: { amount: 30 } },
    translate,
  };
  const order = mapOrderManagementDetails({ ...input, isTvr2551Enabled: true });
  // toMatchObject leaves further fields unchecked. The shipping agent has a phone number but no
  // name, so ' (55)' keeps the space before the bracket.
  expect(order).toMatchObject({
    isOpen: false,
    isCancellable: false,
    purchaseOrder: { total: { value: '30', currency: '' } },
    refund: { isAutomaticRefundAvailable: false },
    details: {
      purchaseOrder: {
        orderStatus: `${STATUS}.cancelledByLmd`,
        total: 'currency.SAR 30',
        donor: 'VEK',
        productName: 'B1',
        deliveryChannel: 'customerCare.orderManagement.orderDetails.deliveryChannel.walkin',
        cancellationDate: '05.03.2024 09:07',
        cancelledBy: '7',
      },
      deliveryOrder: {
        lmdStatus: 'myOrders.tracking.delivered',
        shippingAgent: ' (55)',
        iccid: '899',
      },
      payment: { paymentId: 'P1', amount: 'currency.SAR 30', status: '' },
    },
  });
  // Without isTvr2551Enabled exactly these three sections come, in this order.
  expect(Object.keys(mapOrderManagementDetails(input).details)).toEqual([
    'purchaseOrder',
    'deliveryOrder',
    'payment',
  ]);
  // An order with nothing but an id makes the mapping throw, so callers have to be ready for that.
  expect(() => mapOrderManagementDetails({ ...input, orderItemServer: { id: 'O1' } })).toThrow();
});

test('an agent pages through the orders, sorts them and counts them', async () => {
  await signInAgent(backEnd);
  const { result } = await renderHook(useOrderManagementLogic, {}, Portal);
  // Sorting before a search fetches nothing, as there is nothing yet to sort, and the empty number
  // after it does not count as a search either.
  await act(() => result().sortOrders({ field: 'createdDate', sortType: 'asc' }));
  await act(() => result().fetchOrders({ name: 'msisdn', value: '' }));
  expect(result()).toMatchObject({ hasFetchedOrders: false, orders: [] });

  await act(() => result().fetchOrders({ name: 'msisdn', value: '966500000032' }));
  expect(result()).toMatchObject({
    lastSearchedValue: '966500000032',
    orders: [{ orderStatus: `${STATUS}.completed` }],
    paginationInfo: { pagination: [{ index: 0, label: '1' }] },
  });

  const headers = { 'x-total-count': '25' };
  // Replies to a search by status now claim 25 orders. At 10 a page that makes three pages, with
  // indexes 0 to 2 and labels '1' to '3'.
  await backEnd.tell('faults', { path: 'displayStatusCode', headers });
  const search = { name: 'orderStatus', value: 'completed', totalOrders: 25 } as const;
  const sorting = { field: 'createdDate', sortType: 'desc' } as const;
  await act(() => result().fetchOrders({ ...search, sorting, offsetIndex: 2 }));
  // Takes nothing but the page, so the hook has to remember the last search and its sorting; the
  // query checked below still carries the sorting, with offset=0.
  await act(() => result().fetchOrdersWithOffset(0));
  // A search by status keeps its label apart, in fetchByStatusInfo, and leaves the last typed
  // number standing.
  expect(result()).toMatchObject({
    lastSearchedValue: '966500000032',
    fetchByStatusInfo: { searchedStatus: `${STATUS}.completed`, totalOrders: 25 },
    paginationInfo: { selectedOffset: 0, pagination: [{}, {}, { index: 2, label: '3' }] },
    sortingInfo: sorting,
  });
  const { query = '' } = (await backEnd.getCalls('shopping-carts')).at(-1) ?? {};
  expect(query).toMatch(/&orderby\.desc=createdDate&offset=0$/);

  // A search by SIM card has no pages, hence no paginationInfo. A card without orders is an empty
  // result and not an error.
  await act(() => result().fetchOrders({ name: 'iccid', value: RANIAS_SIM }));
  expect(result()).toMatchObject({ orders: { length: 1 }, paginationInfo: undefined });
  await act(() => result().fetchOrders({ name: 'iccid', value: '1' }));
  expect(result()).toMatchObject({ orders: [], hasErrorFetchingOrders: false });

  await act(() => result().fetchOrdersByStatus());
  expect(result().ordersByStatus).toEqual([
    {
      id: 'completed',
      status: 'completed',
      statusLabel: `${STATUS}.completed`,
      numberOfOrders: '1',
    },
  ]);
  // Resetting clears the search and its orders but keeps the counts by status, which were fetched
  // on their own.
  await act(async () => result().resetOrders());
  expect(result()).toMatchObject({ hasFetchedOrders: false, lastSearchedValue: '', orders: [] });
  expect(result().ordersByStatus).not.toEqual([]);
});

test('an agent looks into an order and cancels it, with a reason', async () => {
  await signInAgent(backEnd);
  const list = await renderHook(useOrderManagementLogic, {}, Portal);
  await act(() => list.result().fetchOrders({ name: 'iccid', value: RANIAS_SIM }));
  const [{ id: shoppingCartId = '', orderNumber: orderId = '' } = {}] = list.result().orders;
  const ids = { orderId, shoppingCartId };
  const { result, rerender } = await renderHook(useOrderDetailsLogic, ids, Portal);
  await act(backEnd.settle);
  expect(result()).toMatchObject({
    shouldDisplayAutoRefundWarning: false,
    orderDetails: {
      isOpen: true,
      isCancellable: true,
      details: {
        customerInformation: { firstName: 'Rania', nationality: 'Saudi Arabia', pin1: '1234' },
        payment: { payfortId: expect.stringContaining('GATEWAY') },
      },
    },
  });

  const told: string[] = [];
  const cancel = (cancellationReasonId: string) =>
    act(() =>
      result().cancelOrder({
        orderCancellationProps: {
          orderId: ids.orderId,
          cancellationReasonId,
          cancellationDescription: 'On the phone',
        },
        onSuccessCallback: () => told.push('success'),
        onErrorCallback: ({ isUnclear }) => told.push(isUnclear ? 'unclear' : 'not cancelled'),
      }),
    );
  // The reasons are not loaded yet, so this one cannot be resolved and neither callback is called.
  // The unknown id after loading ends the same way.
  await cancel('1');
  await act(() =>
    result().fetchCancellationRefData({ successCallback: () => told.push('loaded') }),
  );
  await cancel('unknown');
  expect(told).toEqual(['loaded']);
  // The cancellation is carried out but its reply is lost, and the look at the order that would
  // settle the matter fails too. The hook can tell neither success nor failure, so it reports the
  // outcome as unclear.
  await backEnd.tell('faults', { path: '/cancel', status: 504, isCarriedOut: true, times: 1 });
  await backEnd.tell('faults', { path: `order/${orderId}`, method: 'GET', status: 500, times: 1 });
  await cancel('1');
  expect(told).toEqual(['loaded', 'unclear']);
  // Trying again succeeds without a second cancellation: getCalls finds one request for all the
  // attempts. In its body the id '1' has become the reason CR01, which is why the reasons must be
  // loaded first.
  await cancel('1');
  expect(told).toEqual(['loaded', 'unclear', 'success']);
  const calls = await backEnd.getCalls('/cancel');
  expect(calls.map(({ body }) => body)).toEqual([
    {
      action: 'cancel',
      id: ids.orderId,
      reason: 'CR01',
      description: 'On the phone',
      requester: 'Sara Al-Amri',
      requestID: ids.orderId,
    },
  ]);

  await act(async () => result().resetOrderDetails());
  await act(backEnd.settle);
  expect(result().orderDetails).toMatchObject({
    isOpen: false,
    details: { refund: { status: 'customerCare.orderManagement.refundStatus.completed' } },
  });
  // Nothing of the one order stands under another.
  await rerender({ orderId: 'ORD-0', shoppingCartId: 'CART-0' });
  // Checked before anything settles: the old order has to go as soon as the ids change, not when
  // the new one has answered.
  expect(result().orderDetails).toBeUndefined();
  await act(backEnd.settle);
  expect(result().hasOrderDetailsError).toBe(true);
});
