/*
 * Keeps the shopping carts: creates, lists, shows, changes and deletes them. New content is
 * checked first and handed to changeCart only then, so a refused request leaves the stored carts
 * without it. The checks return nothing and work by refusing, which has to end the request by
 * throwing. Carts live in one list in the world's model, where new ones go to the end, and some
 * routes rely on that order and on getting the stored object itself. Answers are built by
 * cartRecord.
 */
import { randomUUID } from 'node:crypto';
import { Hono, type Context } from 'hono';
import type { ServerCartItem } from 'tavro_library';
import { checkLeaving } from '../accountLines';
import { checkApproval } from '../approvals';
import { cartRecord } from '../cartRecord';
import { accountOfItem, changeCart, characteristicOf, endsPlan } from '../carts';
import { leaveTheBank } from '../checkout/pay';
import { passStep } from '../checkout/stepRule';
import { cartById, lineByNumber, mayReadLine } from '../model';
import { movementsFor } from '../movements';
import { checkChosenNumbers, holderOf } from '../numbers';
import type { Cart, CartContent } from '../records/carts';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, callingAgent, findCart, languageOf, visitorOf, type World } from '../world';
import { orderSearchServices } from './orderSearch';

export const shoppingCartServices = (world: World) => {
  // Without a visitor the cart has no owner.
  const ownerOf = (c: Context): Cart['owner'] => {
    const visitor = visitorOf(world, c);
    return visitor && { id: visitor.ssoId, type: 'sso' };
  };

  // Each item must belong to the same account as the visitor's own line. Somebody else's is
  // refused as if the product didn't exist, and an empty list passes.
  const checkOwned = (c: Context, items: ServerCartItem[]) => {
    const msisdn = visitorOf(world, c)?.msisdn ?? '';
    const accountId = lineByNumber(world.model, msisdn)?.accountId;
    for (const item of items)
      if (accountOfItem(world.model, item) !== accountId) refuseUnknown('Product');
  };

  /** Only what the visitor has can be changed, and only a number kept for them be chosen. */
  const checkItems = (c: Context, items: ServerCartItem[]) => {
    // Numbers are checked over all items, ownership only for those that modify something, as an
    // added product has no account to compare yet.
    checkChosenNumbers(world, holderOf(world, c), items);
    checkOwned(
      c,
      items.filter(({ action }) => action === 'modify'),
    );
  };

  /** Only lines of the own account can be ended, and not the last admin's while others stay. */
  const checkEndingLines = (c: Context, { type, cartItem = [] }: CartContent) => {
    // Lines are ended only by carts of this type, and there only by items with the action
    // "delete"; the rest passes unchecked.
    if (type !== 'manage_subscription') return;
    for (const { action, product } of cartItem) {
      if (action !== 'delete') continue;
      const caller = callerOf(world, c);
      const msisdn = product?.relatedEntity?.[0]?.id ?? '';
      const line = lineByNumber(world.model, msisdn);
      // An unknown line and one that the caller may not read get the same refusal.
      if (!line || !mayReadLine(world.model, caller, msisdn)) return refuseUnknown('Line');
      checkLeaving(world.model, world.clock.now(), line);
    }
  };

  /** Only agents give something away, and not all of them. */
  const checkRight = (c: Context, { type, cartItem = [] }: CartContent) => {
    // Ending a plan needs the right and, below, also that the items belong to the account being
    // visited; the two wallet and compensation types need the right alone.
    if (type === 'adjust_wallet' || type === 'care_compensation' || endsPlan({ type, cartItem }))
      callingAgent(world, c, 'moveMoney');
    if (endsPlan({ type, cartItem })) checkOwned(c, cartItem);
  };

  /** An order still needs the cart that it came from. */
  const findOpenCart = (c: Context, id: string) => {
    // leaveTheBank is handed the cart before its status is read, so the status tested is the one
    // after that call. A cart that isn't open is refused with 409 and stays as it is.
    const cart = findCart(world, c, id);
    leaveTheBank(world, cart);
    if (cart.status === 'open') return cart;
    return refuse(409, { errorCode: '409', errorMessage: 'The cart is closed' });
  };

  /** What the caller's history tells of somebody else's cart. */
  const findMovement = (c: Context, id: string) => {
    // The caller's own cart gives nothing here, nor does a request without a visitor; the route
    // then falls back to findCart.
    const caller = visitorOf(world, c);
    return caller && cartById(world.model, id)?.owner?.id !== caller.ssoId
      ? movementsFor(world.model, caller).find(({ cartId }) => cartId === id)
      : undefined;
  };

  const answer = (c: Context, cart: Cart, status: 200 | 201 = 200) => {
    return c.json(cartRecord(world.model, cart, languageOf(c)), status);
  };

  return (
    new Hono()
      .route('/', orderSearchServices(world))

      .post('/shopping-carts', async (c) => {
        const content = await c.req.json<CartContent>();
        if (!content.type || !Array.isArray(content.cartItem))
          return refuseMissing(['type', 'cartItem']);
        checkItems(c, content.cartItem);
        checkEndingLines(c, content);
        checkRight(c, content);
        // Starts empty and is filled by changeCart, the same way as a later change.
        const cart: Cart = { id: randomUUID(), status: 'open', owner: ownerOf(c), cartItem: [] };
        changeCart(cart, content);
        world.model.carts.push(cart);
        return answer(c, cart, 201);
      })

      .get('/shopping-carts', (c) => {
        const { ssoId } = callerOf(world, c);
        // "a,b" becomes two values, of which one has to match. A field that isn't in the query
        // gives undefined and so sets no condition.
        const listed = (field: string) => c.req.query(field)?.split(',');
        const [statuses, actions, productIds, entityIds] = [
          listed('status'),
          listed('cartItem.action'),
          listed('cartItem.product.id'),
          listed('cartItem.product.relatedEntity.id'),
        ];
        // Action, product and entity must all match on one and the same item; a cart that meets
        // them only across several items is left out. So is a cart without items.
        return c.json(
          world.model.carts
            .filter((cart) => cart.owner?.id === ssoId && cart.type === c.req.query('type'))
            .filter(({ status }) => !statuses || statuses.includes(status))
            .filter(({ cartItem }) =>
              cartItem.some(
                ({ action, product }) =>
                  (!actions || actions.includes(action ?? '')) &&
                  (!productIds || productIds.includes(product?.id ?? '')) &&
                  (!entityIds || product?.relatedEntity?.some(({ id }) => entityIds.includes(id))),
              ),
            )
            .map((cart) => cartRecord(world.model, cart)),
        );
      })

      .get('/shopping-carts/:id', (c) => {
        const id = c.req.param('id');
        // Two views of a cart: somebody with a movement for it sees the few fields picked below,
        // while anyone else goes through findCart and gets the full record.
        const movement = findMovement(c, id);
        const cart = movement && cartById(world.model, id);
        if (!cart) return answer(c, findCart(world, c, id));
        const record = cartRecord(world.model, cart, languageOf(c));
        const { type, cartItem, relatedParty, target } = record;
        // What was paid for, not how, nor where it was sent; whoever got it has paid no tax either.
        const isGiven = movement.method === 'NOTREQUIRED';
        // The charge items go only if the movement's method is NOTREQUIRED; otherwise all items
        // stay.
        const items = cartItem.filter(({ product }) => !isGiven || product?.['@type'] !== 'charge');
        return c.json({ id, type, cartItem: items, relatedParty, target });
      })

      .patch('/shopping-carts/:id', async (c) => {
        // Refuses a closed cart before the body is even read. The approval is checked against the
        // cart as it was, hence before changeCart.
        const cart = findOpenCart(c, c.req.param('id'));
        const content = await c.req.json<CartContent>();
        checkItems(c, content.cartItem ?? []);
        checkApproval(world, cart, content.characteristics);
        changeCart(cart, content);
        return answer(c, cart);
      })

      // Who gives a line away names the next admin of the account; no cart is.
      .patch('/shopping-carts', async (c) => {
        const { ssoId } = callerOf(world, c);
        const { cartItem = [] } = await c.req.json<CartContent>();
        const named = cartItem.find((item) => characteristicOf(item, 'isNewAdmin') === 'true');
        // The request names no cart, so the caller's latest open one of this type is taken; new
        // carts are pushed to the end, so the last match is the newest.
        const cart = world.model.carts.findLast(
          ({ owner, status, type }) =>
            owner?.id === ssoId && status === 'open' && type === 'manage_subscription',
        );
        if (!named || !cart) return refuseUnknown('Cart');
        // The choice is stored on the cart before the step that asked for it is marked as passed.
        cart.newAdminSsoId = characteristicOf(named, 'ssoId');
        passStep(cart, 'account_admin_selection');
        return c.json({});
      })

      .delete('/shopping-carts/:id', (c) => {
        const cart = findOpenCart(c, c.req.param('id'));
        // indexOf compares by identity, so findOpenCart has to return the stored object. For a
        // copy it would give -1, and splice would then remove the last cart in the list.
        world.model.carts.splice(world.model.carts.indexOf(cart), 1);
        return c.body(null, 204);
      })
  );
};
