/*
 * Leads a cart from the check of its buyer to the order. Every route begins with readRequest,
 * which finds the cart and refuses a closed one, and most then change that cart directly.
 * Identity, codes and the target line each settle part of what is open, and payment and submission
 * go through checkCart, which lets a cart pass only when nothing but paying remains. A code is
 * asked for in one request and proved in another, with the cart holding the state between them.
 */
import { Hono, type Context } from 'hono';
import { cartRecord } from '../cartRecord';
import { hasSwap, needsALine } from '../checkout/basketContents';
import { checkContact, checkHolder, checkIdentity, setBuyer } from '../checkout/checkIdentity';
import { leaveTheBank, openPayment } from '../checkout/pay';
import { listTargetedItems, purposeOf } from '../checkout/purposes';
import { passStep } from '../checkout/stepRule';
import { CODE_STEPS, numberToProve, numberValidation } from '../checkout/steps/codes';
import { isGuestsSwap } from '../checkout/steps/identity';
import { readDetails, submit } from '../checkout/submissions';
import { findOpenStep, stepsOf } from '../checkout/validation';
import { lineByNumber } from '../model';
import { accessCodeFor } from '../outside/cardGateway';
import type { Cart } from '../records/carts';
import { refuse, refuseMissing } from '../refusal';
import { findCart, visitorOf, type World } from '../world';

interface CheckoutRequest {
  shoppingCartId?: string;
  details?: unknown;
  msisdn?: string;
  customerId?: string;
  otp?: string;
  otpTransactionId?: string;
  user?: Cart['buyer'] & { phoneNumber?: string };
  target?: { id: string; type: string }[];
}

const refuseCheckout = (errorMessage: string) =>
  refuse(400, { errorCode: 'APIM-400', errorMessage });

export const checkoutServices = (world: World) => {
  /** The cart that the call is about, while it can still be ordered. */
  const readRequest = async (c: Context) => {
    const request = await c.req.json<CheckoutRequest>();
    const id = request.shoppingCartId ?? refuseMissing(['shoppingCartId']);
    const cart = findCart(world, c, id);
    // This comes before the test of the status, so the test judges the cart as leaveTheBank has
    // left it.
    leaveTheBank(world, cart);
    if (cart.status !== 'open') refuseCheckout('The cart is closed');
    // The cart is put last, so a field named cart in the body can't take the place of the one that
    // was found.
    return { ...request, cart };
  };

  /** The cart once everything but the payment is done. */
  const checkCart = (cart: Cart) => {
    if (!cartRecord(world.model, cart).validationResults.valid)
      refuseCheckout('The cart is not valid');
    // Here every kind of step counts, while findCodeStep asks only for those in CODE_STEPS.
    const step = findOpenStep(world.model, cart);
    if (step) refuseCheckout(`The step ${step.id} is still open`);
    if (cart.cartItem.some((item) => purposeOf(world.model, cart, item).kind === 'asked'))
      refuseCheckout('Nobody has said whom it is for');
  };

  /** The step that a code is for. Who comes back to say another number proves that one too. */
  const findCodeStep = (cart: Cart) =>
    findOpenStep(world.model, cart, CODE_STEPS)?.id ??
    (numberValidation.isNeeded(cart, world.model) ? 'number_validation' : undefined);

  /** The line that a purchase is for. */
  const findTarget = (msisdn: string) =>
    lineByNumber(world.model, msisdn) ??
    refuse(400, { errorCode: 'COJ-E042', errorMessage: 'The number is unknown' });

  // Builds the handler for two addresses that make the same checks and differ only in the step
  // they pass.
  const identify = (stepId: string) => async (c: Context) => {
    const { cart, user } = await readRequest(c);
    // A contactNumber in the request wins, and phoneNumber stands in when there is none. With
    // neither, the contact check is skipped and only the named step is passed.
    const { id, idType, birthDate, phoneNumber, contactNumber = phoneNumber } = user ?? {};
    if (!id || !birthDate) return refuseMissing(['user.id', 'user.birthDate']);
    checkIdentity(world.model, { id, birthDate });
    const isForLine = isGuestsSwap(cart, world.model);
    if (contactNumber) checkContact(world.model, { id, contactNumber, isForLine });
    // Whoever is signed in can't get another SIM with somebody else's identity.
    if (hasSwap(cart) && !isForLine)
      checkHolder(world.model, numberToProve(world.model, cart) ?? '', id);
    // The buyer is written after all the checks, so a refused identity leaves the cart as it was.
    // The number's key is left out when there is none, instead of being set to undefined.
    setBuyer(cart, { id, idType, birthDate, ...(contactNumber && { contactNumber }) });
    // A number to reach the buyer by spares the second check.
    passStep(cart, stepId, ...(contactNumber ? ['identity_msisdn_validation'] : []));
    return c.json({});
  };

  return new Hono()
    .post('/checkout/validate', async (c) => {
      const { cart } = await readRequest(c);
      return c.json(stepsOf(world.model, cart));
    })

    .post('/checkout/user/validate', identify('identity_id_validation'))
    .post('/checkout/user/phoneNumber/validate', identify('identity_msisdn_validation'))

    .post('/checkout/otp', async (c) => {
      // A visitor who is signed in may leave the number out. A guest has to send one.
      const { cart, customerId, msisdn = visitorOf(world, c)?.msisdn } = await readRequest(c);
      if (!msisdn) return refuseMissing(['msisdn']);
      if (customerId) checkHolder(world.model, msisdn, customerId);
      const stepId = findCodeStep(cart);
      // Whoever gives a gift or buys a code needs no line.
      if (stepId === 'number_validation' && cart.type !== 'gift' && needsALine(cart))
        findTarget(msisdn);
      // The code is sent last, so no message goes out for a request that is refused. It is sent
      // even when no step waits for one.
      const { transactionId, expiresIn } = world.codes.send('checkout', msisdn);
      return c.json({
        otpTransactionId: transactionId,
        otpExpiresIn: expiresIn,
        shoppingCartId: cart.id,
      });
    })

    .post('/checkout/otp/validate', async (c) => {
      const { cart, otp = '', otpTransactionId = '' } = await readRequest(c);
      // The number comes from the redeemed code and not from the request, so a client can't claim
      // to have proved another one.
      const msisdn = world.codes.redeem('checkout', otpTransactionId, otp);
      // The step is fixed before the buyer changes below, so the new number can't alter which step
      // is passed.
      const stepId = findCodeStep(cart);
      // The proved number is stored before the comparison, so numberToProve sees the cart with it
      // already in place.
      if (stepId === 'number_validation') cart.buyer = { ...cart.buyer, contactNumber: msisdn };
      if (stepId && msisdn !== numberToProve(world.model, cart))
        refuseCheckout('The code proves another number than the one that was asked for');
      // When no step waits, the code is used up and the answer is the same empty object.
      if (stepId) passStep(cart, stepId);
      return c.json({});
    })

    .post('/checkout/subscription/target', async (c) => {
      const { cart, target } = await readRequest(c);
      if (!target?.[0]?.id) return refuseMissing(['target']);
      // An unknown number and an inactive line are both refused here, before the cart is touched.
      const { status } = findTarget(target[0].id);
      if (status !== '1')
        refuse(400, { errorCode: 'CCC-E012', errorMessage: 'The line is not active' });
      // The items are worked out before the new target is set, so listTargetedItems still sees the
      // cart with its earlier one.
      cart.targetedItemIds = listTargetedItems(cart, world.model);
      cart.target = target;
      return c.json({});
    })

    .post('/checkout/payment', async (c) => {
      const { cart, details = [] } = await readRequest(c);
      checkCart(cart);
      // The payment is opened only after checkCart, so an unfinished cart never gets one. Details
      // are optional here, and a missing list is read as an empty one.
      const { id } = openPayment(world.model, cart, readDetails(details).code);
      return c.json({ paymentId: id, details: [{ key: 'code', value: accessCodeFor(cart) }] });
    })

    .post('/checkout/submit', async (c) => {
      const { cart, details } = await readRequest(c);
      // The cart is checked again because payment and submission are separate requests and it may
      // have changed between them.
      checkCart(cart);
      // The address is the origin of the request, its scheme, host and port without the path, so
      // it follows wherever the service is reached. The buyer's number is undefined for a guest.
      const answer = submit({
        world,
        cart,
        details: readDetails(details),
        buyersNumber: visitorOf(world, c)?.msisdn,
        address: new URL(c.req.url).origin,
      });
      return c.json({ shoppingCartId: cart.id, details: answer });
    });
};
