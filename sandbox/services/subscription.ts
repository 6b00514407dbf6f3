/*
 * Lets a caller offer a line to somebody else and lets the recipient answer. The sender's cart
 * must have come as far as its summary; it is then submitted and the offer recorded. Later answers
 * go by the offer's id and reach answerOffer with the caller as the one who answers. The routes
 * for reactivations are mounted here too.
 */
import { Hono, type Context } from 'hono';
import type { ServerContactMedium } from 'tavro_library';
import { findOpenStep } from '../checkout/validation';
import { passStep } from '../checkout/stepRule';
import { mayReadLine } from '../model';
import { refuse, refuseMissing } from '../refusal';
import { answerOffer, offerLine, offersOfLine, offersTo } from '../transfers';
import { callerOf, findCart, type World } from '../world';
import { reactivationServices } from './reactivations';

type TransferRequest = { shoppingCart?: { id?: string; contactMedium?: ServerContactMedium[] }[] };

/** The parts of a cart by which offers are asked for. */
const RECIPIENT = 'shoppingCart.contactMedium.mediumCharacteristic.recipientId';

/** Lines that change hands. */
export const subscriptionServices = (world: World) => {
  const answer = (c: Context, id?: string, state?: string) =>
    c.json(
      answerOffer(world.model, world.clock.now(), { id, state, answeredBy: callerOf(world, c) }),
    );

  return new Hono()
    .route('/', reactivationServices(world))

    .get('/subscriptions/owner-transfer', (c) => {
      const caller = callerOf(world, c);
      // Without this type the request looks for offers made to a recipient, by id and type of id;
      // with it, for those on one line, which the caller must be allowed to read.
      if (c.req.query('type') !== 'validateSubscription')
        return c.json(
          offersTo(world.model, c.req.query(RECIPIENT), c.req.query(`${RECIPIENT}Type`)),
        );
      const msisdn = c.req.query('relatedParty.id') ?? refuseMissing(['relatedParty.id']);
      if (!mayReadLine(world.model, caller, msisdn))
        refuse(403, { errorCode: '403', errorMessage: "The line is not the caller's" });
      return c.json(offersOfLine(world.model, msisdn, world.clock.now()));
    })

    .post('/subscriptions/owner-transfer', async (c) => {
      const sender = callerOf(world, c);
      // Position matters: the first entry names the sender's cart, the second the recipient's
      // contact.
      const [sent, received] = (await c.req.json<TransferRequest>()).shoppingCart ?? [];
      const { contactMedium } = received ?? {};
      if (!sent?.id || !contactMedium?.[0]?.mediumCharacteristic?.recipientId)
        return refuseMissing(['shoppingCart']);
      const cart = findCart(world, c, sent.id);
      const step = findOpenStep(world.model, cart);
      // Either no step is open any more or only the summary is, which this request itself passes.
      if (cart.status !== 'open' || (step && step.id !== 'submit_summary'))
        return refuse(400, { errorCode: 'APIM-400', errorMessage: 'The request is not complete' });
      // A line can be on offer only once at a time.
      if (offersOfLine(world.model, sender.msisdn, world.clock.now()).length > 0)
        return refuse(409, { errorCode: '409', errorMessage: 'The line is offered already' });
      passStep(cart, 'submit_summary');
      // From here on the same cart fails the status check above, so it can't be sent twice.
      cart.status = 'submitted';
      offerLine(world.model, world.clock.now(), { sender, cartId: cart.id, contactMedium });
      return c.json({ shoppingCart: [{ id: cart.id }] }, 201);
    })

    .post('/subscriptions/owner-transfer/create-too-shopping-cart', async (c) => {
      const { id } = await c.req.json<{ id?: string }>();
      // Here the path itself means acceptance, so the state is fixed; the PATCH below takes it
      // from the body.
      return answer(c, id, 'new_activation');
    })

    .patch('/subscriptions/owner-transfer/:id', async (c) => {
      const { state } = await c.req.json<{ state?: string }>();
      return answer(c, c.req.param('id'), state);
    });
};
