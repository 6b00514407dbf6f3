/*
 * Answers for orders: eligibility, lists, single orders, cancellation and the confirming of an
 * identity. Lists start from ordersFor, which narrows the model's orders by the query, and
 * listOrders then picks the shape of the answer. Routes with an order id go through findOrder,
 * which settles existence and access before the order is used. The handlers work on the model's
 * own objects, so the identity status that one request sets shows in later ones.
 */
import { Hono, type Context } from 'hono';
import { isVouchedFor } from '../approvals';
import { buyersIdOf } from '../carts';
import { cartById, lineByNumber } from '../model';
import { describeForAgents } from '../orderForAgents';
import { cancelOrder } from '../orders';
import { isFor, isPurchase, purchaseRecord } from '../purchaseRecord';
import type { Model } from '../records/model';
import type { Order } from '../records/orders';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { cancellationReasons } from '../seed/cancellationReasons';
import { refusedIdentities } from '../seed/identities';
import { agentOf, callerOf, callingAgent, findCart, languageOf, type World } from '../world';

/**
 * { a: '1' } becomes [{ name: 'a', value: '1' }], and a missing record becomes an empty list.
 */
const pairs = (record: Record<string, string> = {}) =>
  Object.entries(record).map(([name, value]) => ({ name, value }));

/**
 * Only an abort moves the modified date. Other changes, such as a new authentication status, leave
 * it at the creation date.
 */
const orderRecord = ({ id, state, createdAt, abortedAt, attributes, parties }: Order) => ({
  id,
  state,
  orderDate: createdAt,
  createdDate: createdAt,
  lastModifiedDate: abortedAt ?? createdAt,
  attrs: pairs(attributes),
  relatedEntities: parties.map(({ type, name, reference, details }) => ({
    type,
    name,
    reference,
    entity: { entityDetails: pairs(details) },
  })),
});

/** The identity that an order is for: of who gets a line by it, else of who has bought. */
const customersIdOf = (model: Model, { changes, cartId }: Order) => {
  // flatMap filters and maps at once: changes of other kinds yield an empty array and vanish,
  // which leaves the person of the first line change, if there is one.
  const [newcomer] = changes.flatMap((each) => (each.kind === 'line' ? each.person : []));
  const cart = cartById(model, cartId);
  return newcomer?.identity.id ?? (cart && buyersIdOf(cart));
};

const orderItem = ({ offerId, characteristics }: Order['items'][number]) => ({
  item: {
    productOffering: { id: offerId },
    product: { productCharacteristics: pairs(characteristics) },
  },
});

export const orderServices = (world: World) => {
  /** Whosever they are: an agent holds the card in hand, or hears its number. */
  const ordersOfSims = (c: Context, iccids: string[] = []) => {
    callingAgent(world, c);
    // Card numbers lead to lines and lines to orders: an order counts when its Subscriber party
    // refers to the number of a line with one of the cards. Without card numbers the list is
    // empty.
    const numbers = world.model.lines
      .filter(({ iccid }) => iccids.includes(iccid))
      .map(({ msisdn }) => msisdn);
    return world.model.orders.filter(({ parties }) =>
      parties.some(
        ({ type, reference = '' }) => type === 'Subscriber' && numbers.includes(reference),
      ),
    );
  };

  /** The caller's own orders, narrowed to those that the query asks for. */
  const ordersFor = (c: Context) => {
    const { relatedEntitiesType, state, orderType } = c.req.query();
    const references = c.req.query('relatedEntitiesReference')?.split(',');
    // Leaves before the caller's line is looked up, as this search is not bound to it. The filters
    // on state, order type and instance don't apply to it either.
    if (relatedEntitiesType === 'ICCID') return ordersOfSims(c, references);
    const { msisdn } = callerOf(world, c);
    const accountId = lineByNumber(world.model, msisdn)?.accountId;
    const productIds = c.req.query('offerInstanceIds')?.split(',');
    // A filter whose parameter is missing is skipped, and those that are sent must all hold.
    // Within one parameter a comma means or: 'A,B' as state keeps orders in A or in B. Type and
    // reference have to match on the same party, not on two different ones.
    return world.model.orders.filter(
      (order) =>
        // Who has no line yet has no account either.
        (order.accountId === accountId || isFor(world.model, order, msisdn)) &&
        (!state || state.split(',').includes(order.state)) &&
        (!orderType || orderType.split(',').includes(order.attributes.orderType ?? '')) &&
        (!productIds ||
          order.items.some(({ characteristics }) =>
            productIds.includes(characteristics.offerInstanceId ?? ''),
          )) &&
        (!references ||
          order.parties.some(
            ({ type, reference }) =>
              type === relatedEntitiesType && references.includes(reference ?? ''),
          )),
    );
  };

  /** An order of the caller's own, or of a cart that whoever knows it can use. */
  const findOrder = (c: Context) => {
    const id = c.req.param('id');
    const order = world.model.orders.find((each) => each.id === id);
    if (!order)
      return refuse(404, { errorCode: 'EOC_ERROR_0801', errorMessage: 'Order not found' });
    // Access to an order with a cart is decided by the cart, so findCart is called for its refusal
    // and its result dropped. An order without one has to be in the caller's own list, which the
    // query of this request narrows too.
    if (order.cartId) findCart(world, c, order.cartId);
    else if (!ordersFor(c).includes(order)) return refuseUnknown('Order');
    return order;
  };

  const listOrders = (c: Context) => {
    const orders = ordersFor(c);
    // The shapes are tried in this order: purchases, plain records, items with a characteristic,
    // and last the bare status. Purchases are sorted with the newest first.
    if (c.req.query('includeShoppingCart') === 'true') {
      const { model, clock } = world;
      const phoneNumber = c.req.query('phoneNumber');
      const language = languageOf(c);
      return c.json(
        orders
          .filter((order) => isPurchase(model, order))
          .filter((order) => !phoneNumber || isFor(model, order, phoneNumber))
          .toSorted((one, other) => other.createdAt.localeCompare(one.createdAt))
          .map((order) => purchaseRecord(model, order, clock.now(), language)),
      );
    }
    if (c.req.query('type') !== 'filter') return c.json(orders.map(orderRecord));

    const characteristic = c.req.query('productCharacteristic');
    // Orders are flattened into their items, and an item stays when it has the characteristic at
    // all, whatever its value.
    if (characteristic)
      return c.json({
        orderItems: orders
          .flatMap(({ items }) => items)
          .filter(({ characteristics }) => characteristic in characteristics)
          .map(orderItem),
      });
    // Asked before sharing limits are changed: only the status counts.
    return orders.length
      ? refuse(400, { errorCode: 'APIM-400', errorMessage: 'A change is still pending' })
      : c.json({});
  };

  return new Hono()
    .post('/eligibility', async (c) => {
      callerOf(world, c);
      const { customerIdNumber, customerIdType, nationality } =
        await c.req.json<Record<string, string | undefined>>();
      if (!customerIdNumber || !customerIdType || !nationality)
        return refuseMissing(['customerIdNumber', 'customerIdType', 'nationality']);
      // Whoever is not in the table of refused identities is eligible. The type and the
      // nationality only have to be present.
      const refusal = refusedIdentities[customerIdNumber];
      if (refusal)
        return refuse(400, { errorCode: refusal.errorCode, errorMessage: refusal.reason });
      return c.json({ isEligible: true });
    })

    .get('/order', listOrders)
    .get('/order/:id', (c) => {
      const order = findOrder(c);
      // Agents and customers get the same record shape, but for agents the order first passes
      // through describeForAgents.
      return c.json(orderRecord(agentOf(world, c) ? describeForAgents(world.model, order) : order));
    })

    .post('/order/:id/cancel', async (c) => {
      const order = findOrder(c);
      const { action, reason } = await c.req.json<{ action?: string; reason?: string }>();
      // The reason may carry text after its code: 'C1 - Too late' is looked up as 'C1'. A missing
      // reason matches no code and is refused like a wrong action.
      const isKnown = cancellationReasons.some(({ code }) => code === reason?.split(' - ')[0]);
      if (action !== 'cancel' || !isKnown) return refuseMissing(['action', 'reason']);
      // cancelOrder decides by its result whether the order could still be cancelled, so the state
      // is not tested here.
      return cancelOrder(world.model, order, world.clock.now())
        ? c.json({ status: 'success' })
        : refuse(400, {
            errorCode: 'EOC_ERROR_0802',
            errorMessage: 'The order has left and can no longer be cancelled',
          });
    })

    .post('/order/:id', async (c) => {
      // The action is checked before the order is looked for, so a wrong one is refused even when
      // the order id is unknown.
      if (c.req.query('action') !== 'validateBiometricData') return refuseMissing(['action']);
      const order = findOrder(c);
      const { iamToken, iamAppToken } =
        await c.req.json<Partial<Record<'iamToken' | 'iamAppToken', string>>>();
      // A person who isn't vouched for gets a normal reply with status 'failed', not an error
      // status, and the order stays as it was. When both tokens are sent, iamToken counts.
      if (!isVouchedFor(world.model, iamToken ?? iamAppToken, customersIdOf(world.model, order)))
        return c.json({ status: 'failed', errorCode: 'NotEligible' });
      order.attributes.authenticationStatus = 'SUCCESS';
      return c.json({ status: 'success' });
    });
};
