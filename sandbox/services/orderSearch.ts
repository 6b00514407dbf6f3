/*
 * Lets agents search orders through their carts, count them by status and open a single one.
 * findOrders joins each order with its cart, applies the query keys that SEARCHES knows and sorts
 * the newest first, and orderedCart builds the records. The search and the single cart pass on
 * with next when the request is not theirs to answer, so they can share their paths with handlers
 * that are registered later.
 */
import { Hono, type Context } from 'hono';
import { cartRecord } from '../cartRecord';
import { daysFrom } from '../clock';
import { DAYS_TO_DELIVER, trackingOf } from '../deliveries';
import { cartById } from '../model';
import { paymentOf, refundIdOf } from '../payments';
import type { Cart } from '../records/carts';
import type { Model } from '../records/model';
import type { Order } from '../records/orders';
import { agentOf, callingAgent, type World } from '../world';

/** How agents see the states of orders, by how these begin. */
const STATUSES = {
  'OPEN.SUSPENDED': 'suspended',
  OPEN: 'in_progress',
  'CLOSED.COMPLETED': 'completed',
  'CLOSED.ABORTED.ABORTED_BYCLIENT': 'cancelled_by_customer',
  'CLOSED.ABORTED': 'cancelled_by_lmd',
};

/**
 * The first beginning that fits wins, so longer ones must stand before the shorter ones they
 * contain. With 'CLOSED.ABORTED' first, an order that the client aborted would show as
 * cancelled_by_lmd. A state that fits none becomes 'error'.
 */
const statusOf = ({ state }: Order) =>
  Object.entries(STATUSES).find(([beginning]) => state.startsWith(beginning))?.[1] ?? 'error';

/** A cart with what became of it. */
const orderedCart = (model: Model, cart: Cart, now: Date) => {
  // A cart without an order gives undefined, which the route for a single cart takes as a sign to
  // pass the request on.
  const order = model.orders.find(({ cartId }) => cartId === cart.id);
  if (!order) return undefined;
  const payments = model.payments.filter(({ cartId }) => cartId === cart.id);
  const payment = paymentOf(model, cart.id);
  // The date is reckoned from the creation of the order, and each tracking message below carries
  // the same one.
  const deliveryDate = order.isDelivered
    ? daysFrom(new Date(order.createdAt), DAYS_TO_DELIVER)
    : undefined;
  return {
    ...cartRecord(model, cart),
    createdDate: order.createdAt,
    productOrder: { id: order.id, status: order.state },
    payment: payment && { id: payment.id, paymentMethod: { '@type': payment.method } },
    tracking: trackingOf(order, now).map((message) => ({ message, deliveryDate })),
    refund: payments
      .filter(({ status }) => status === 'refunded')
      .map(({ id }) => ({ id: refundIdOf(id), status: 'completed' })),
  };
};

/**
 * Both the search table and the summary use this key. If they differed, the summary would count
 * all orders, since unknown keys filter nothing.
 */
const PRODUCT_WORDS = 'cartItem.product.productCharacteristic.value.contains';
/** Agents care for SIM cards and lines; what else was bought counts for them neither here nor there. */
const LINE_PRODUCTS = 'SWAPSIMBNDL|SIMBUNDLE|SWAPESIMBNDL|MOBILE_LINE|PORTOUT|OWNERTRANSFER';

/**
 * The values are those of all items in the cart, gathered once per order so that the searches need
 * not build the cart record again.
 */
type Found = { order: Order; cart: Cart; values: string[] };

/**
 * Each key is a query parameter, and its function tells whether one order meets it. Parameters
 * without an entry are ignored, which is what lets offset, limit and the sort order travel in the
 * same query.
 */
const SEARCHES: Record<string, (found: Found, wanted: string, model: Model) => boolean> = {
  'productOrder.id': ({ order }, wanted) => order.id === wanted,
  'tracking.id': ({ order }, wanted) => order.id.replace('ORD', 'TVR') === wanted,
  'productOrder.displayStatusCode': ({ order }, wanted) => statusOf(order) === wanted,
  'payment.id': ({ cart }, wanted, { payments }) =>
    payments.some(({ id, cartId }) => id === wanted && cartId === cart.id),
  'coupon.code': ({ cart }, wanted) => cart.coupon?.some(({ code }) => code === wanted) ?? false,
  'relatedParty.id': ({ cart }, wanted) =>
    cart.relatedParty?.some(({ id }) => id === wanted) ?? false,
  'cartItem.product.productCharacteristic.value': ({ values }, wanted) => values.includes(wanted),
  // One word found inside one value is enough: 'SIMBUNDLE|PORTOUT' accepts a value that contains
  // either. The search above it needs a whole value to be equal.
  [PRODUCT_WORDS]: ({ values }, wanted) =>
    wanted.split('|').some((word) => values.some((value) => value.includes(word))),
  'contactMedium.mediumCharacteristic.recipientId': ({ cart }, wanted, { people }) =>
    people.some(({ ssoId, identity }) => ssoId === cart.owner?.id && identity.id === wanted),
};
// The same search under a second spelling of the parameter. The fallback is for the type only, as
// the entry is set just above.
SEARCHES['or[0][contactMedium.mediumCharacteristic.recipientId]'] =
  SEARCHES['contactMedium.mediumCharacteristic.recipientId'] ?? (() => false);

/** The orders of all customers, which only agents search. */
export const orderSearchServices = (world: World) => {
  // Either parameter makes the request a search. 'hasProductOrder.id' does no more than that,
  // having no entry in SEARCHES.
  const isSearch = (c: Context) =>
    c.req.query('productOrder.id') || c.req.query('hasProductOrder.id');

  const findOrders = (query: Record<string, string>) =>
    world.model.orders
      .flatMap((order): Found[] => {
        const cart = cartById(world.model, order.cartId);
        const values = cart
          ? cartRecord(world.model, cart).cartItem.flatMap(({ product }) =>
              (product?.productCharacteristic ?? []).map(({ value = '' }) => value),
            )
          : [];
        // The empty array drops orders whose cart isn't found, so the searches can count on a
        // cart.
        return cart ? [{ order, cart, values }] : [];
      })
      .filter((found) =>
        Object.entries(query).every(
          ([key, wanted]) => SEARCHES[key]?.(found, wanted, world.model) ?? true,
        ),
      )
      .sort((one, other) => other.order.createdAt.localeCompare(one.order.createdAt));

  return new Hono()
    .get('/shopping-carts', async (c, next) => {
      if (!isSearch(c) || !agentOf(world, c)) return next();
      const found = findOrders(c.req.query());
      // The list is a fresh one, so turning it round in place leaves the model's orders as they
      // are.
      if (c.req.query('orderby.asc')) found.reverse();
      const offset = Number(c.req.query('offset') ?? 0);
      const limit = Number(c.req.query('limit') ?? found.length);
      // The total is taken before the page is cut: of 45 orders, offset 20 and limit 10 show the
      // indexes 20 to 29, and the header says 45.
      c.header('x-total-count', String(found.length));
      const now = world.clock.now();
      return c.json(
        found.slice(offset, offset + limit).map(({ cart }) => orderedCart(world.model, cart, now)),
      );
    })

    .get('/shopping-carts/summary', (c) => {
      callingAgent(world, c);
      // Repeats are kept for the counting, and the set names each status once: completed,
      // completed, suspended gives 2 and 1.
      const statuses = findOrders({ [PRODUCT_WORDS]: LINE_PRODUCTS }).map(({ order }) =>
        statusOf(order),
      );
      return c.json({
        orders: [...new Set(statuses)].map((key) => ({
          key,
          value: statuses.filter((status) => status === key).length,
        })),
      });
    })

    .get('/shopping-carts/:id', async (c, next) => {
      const cart = cartById(world.model, c.req.param('id'));
      // No cart, no agent or no order each makes this falsy, and the next handler gets the
      // request.
      const ordered =
        cart && agentOf(world, c) && orderedCart(world.model, cart, world.clock.now());
      return ordered ? c.json(ordered) : next();
    });
};
