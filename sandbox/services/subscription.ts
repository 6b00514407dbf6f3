import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { daysFrom } from '../clock';
import { findOpenStep } from '../checkout/validation';
import { passStep } from '../checkout/stepRule';
import { lineByNumber } from '../model';
import { refuse, refuseMissing } from '../refusal';
import { callerOf, findCart, type World } from '../world';

const DAYS_TO_ANSWER = 2;

type TransferRequest = {
  shoppingCart?: {
    id?: string;
    contactMedium?: { mediumCharacteristic?: { recipientId?: string; recipientIdType?: string } }[];
  }[];
};

/** Lines that change hands. */
export const subscriptionServices = (world: World) =>
  new Hono().post('/subscriptions/owner-transfer', async (c) => {
    const caller = callerOf(world, c);
    const [sent, received] = (await c.req.json<TransferRequest>()).shoppingCart ?? [];
    const receiver = received?.contactMedium?.[0]?.mediumCharacteristic;
    if (!sent?.id || !receiver?.recipientId) return refuseMissing(['shoppingCart']);
    const cart = findCart(world, c, sent.id);
    const step = findOpenStep(world.model, cart);
    if (cart.status !== 'open' || (step && step.id !== 'submit_summary'))
      return refuse(400, { errorCode: 'APIM-400', errorMessage: 'The request is not complete' });
    passStep(cart, 'submit_summary');
    cart.status = 'submitted';
    world.model.transfers.push({
      id: randomUUID(),
      lineId: lineByNumber(world.model, caller.msisdn)?.id ?? '',
      senderSsoId: caller.ssoId,
      receiver: { id: receiver.recipientId, type: receiver.recipientIdType === '2' ? '2' : '1' },
      state: 'open',
      expiresAt: daysFrom(world.clock.now(), DAYS_TO_ANSWER),
      cartIds: [cart.id],
    });
    return c.json({ shoppingCart: [{ id: cart.id }] }, 201);
  });
