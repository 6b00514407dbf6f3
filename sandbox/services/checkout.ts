import { Hono, type Context } from 'hono';
import { totalOf } from '../cartPrices';
import { cartRecord } from '../cartRecord';
import { changesOf, scheduleOf } from '../carts';
import { lineByNumber } from '../model';
import { placeOrder } from '../orders';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, findCart, type World } from '../world';

export const checkoutServices = (world: World) => {
  const cartInBody = async (c: Context) => {
    const { shoppingCartId } = await c.req.json<{ shoppingCartId?: string }>();
    return findCart(world, c, shoppingCartId ?? refuseMissing(['shoppingCartId']));
  };

  return new Hono()
    .post('/checkout/validate', async (c) => {
      const cart = await cartInBody(c);
      return c.json([
        { id: 'payment', required: totalOf(world.model, cart) > 0, completed: false },
      ]);
    })

    .post('/checkout/submit', async (c) => {
      const caller = callerOf(world, c);
      const cart = await cartInBody(c);
      const line = lineByNumber(world.model, caller.msisdn) ?? refuseUnknown('Line');
      if (cart.status !== 'open' || !cartRecord(world.model, cart).validationResults.valid)
        return refuse(400, { errorCode: 'APIM-400', errorMessage: 'The cart is not valid' });
      if (totalOf(world.model, cart) > 0)
        return refuse(400, { errorCode: 'APIM-400', errorMessage: 'The cart is not paid' });

      const orderId = placeOrder(world.model, world.clock.now(), {
        accountId: line.accountId,
        msisdn: caller.msisdn,
        type: 'MANAGE_OFFER',
        scheduledFor: scheduleOf(world.model, cart),
        cartId: cart.id,
        changes: changesOf(world.model, cart),
        items: cart.cartItem.map(({ product }) => ({
          offerId: product?.id ?? '',
          characteristics: Object.fromEntries(
            (product?.productCharacteristic ?? []).map(({ name, value = '' }) => [name, value]),
          ),
        })),
      });
      cart.status = 'submitted';
      cart.productOrder = { id: orderId };
      return c.json({ shoppingCartId: cart.id, details: [] });
    });
};
