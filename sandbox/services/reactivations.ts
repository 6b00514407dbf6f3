/*
 * Lets agents ask for a terminated number to come back and its former holder find and accept that
 * request. Each request is stored as a reactivation together with a cart of its own, and both live
 * in the world's model. A reactivation counts as open only while it hasn't expired and its cart is
 * open, and the routes read reactivations through that test. So nothing has to be cleared away
 * when one lapses.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { daysFrom } from '../clock';
import { personByNumber } from '../model';
import type { Reactivation } from '../records/requests';
import { refuse, refuseMissing, refuseUnknown } from '../refusal';
import { callingAgent, type World } from '../world';

/**
 * Counted from the moment of the request; the result becomes expiresAt.
 */
const DAYS_TO_ANSWER = 5;

type ReactivationRequest = {
  reason?: string;
  relatedParty?: { id: string; role: string; individualIdNumber?: string }[];
};

const refuseNumber = (referenceError: string) =>
  refuse(400, {
    errorCode: '400',
    errorMessage: 'The number can not be reactivated',
    referenceError,
  });

/** Terminated numbers that come back: an agent asks for it, and who had the number takes it up. */
export const reactivationServices = (world: World) => {
  /** Until the line is ordered. */
  const isOpen = ({ cartId, expiresAt }: Reactivation) =>
    expiresAt > world.clock.now().toISOString() &&
    world.model.carts.some(({ id, status }) => id === cartId && status === 'open');

  // Refuses a number that wasn't terminated and one that is already asked for, each with its own
  // code. Once the earlier request has lapsed or its cart is no longer open, the number can be
  // asked for again.
  const checkNumber = (msisdn = '') => {
    const number = world.model.terminatedNumbers.find((each) => each.msisdn === msisdn);
    if (!number) return refuseNumber('APIM-40000');
    if (world.model.reactivations.filter(isOpen).some((each) => each.msisdn === msisdn))
      return refuseNumber('APIM-40004');
    return number;
  };

  const record = ({ id, state, expiresAt, msisdn, cartId }: Reactivation) => ({
    id,
    state,
    expirationDate: expiresAt,
    relatedParty: [{ id: msisdn, type: 'msisdn', role: 'holder' }],
    shoppingCart: [{ id: cartId, type: 'reactivation' }],
  });

  return new Hono()
    .get('/subscriptions/reactivate', (c) => {
      const { type, 'relatedParty.id': msisdn } = c.req.query();
      // A dry run for agents: an empty list means that the number can come back. Anything else
      // asked here is the former holder's search, in which the registered number and the id number
      // must both match.
      if (type === 'validateSubscription') {
        callingAgent(world, c);
        checkNumber(msisdn);
        return c.json([]);
      }
      return c.json(
        world.model.reactivations
          .filter(isOpen)
          .filter(
            ({ registeredNumber, idNumber }) =>
              registeredNumber === msisdn &&
              idNumber === c.req.query('relatedParty.individualIdNumber'),
          )
          .map(record),
      );
    })

    .post('/subscriptions/reactivate', async (c) => {
      callingAgent(world, c, 'actForCustomers');
      const { reason, relatedParty = [] } = await c.req.json<ReactivationRequest>();
      const holder = relatedParty.find(({ role }) => role === 'holder');
      const registered = relatedParty.find(({ role }) => role === 'registered');
      if (!reason || !holder || !registered) return refuseMissing(['reason', 'relatedParty']);
      const { msisdn, idNumber } = checkNumber(holder.id);
      const person = personByNumber(world.model, registered.id);
      // Three sources must agree on the id number: the terminated number's record, the request,
      // and the person found by the registered number. If nobody is found, the comparison fails
      // too.
      if (idNumber !== registered.individualIdNumber || idNumber !== person?.identity.id)
        return refuse(400, { errorCode: 'SUM-019', errorMessage: 'The number had another owner' });
      const cartId = randomUUID();
      // The cart has to be stored along with the reactivation, as isOpen looks for it; without it
      // the request would count as closed at once. Both are stored only after all checks.
      world.model.carts.push({ id: cartId, type: 'reactivation', status: 'open', cartItem: [] });
      const reactivation: Reactivation = {
        id: randomUUID(),
        msisdn,
        registeredNumber: registered.id,
        idNumber,
        state: 'open',
        expiresAt: daysFrom(world.clock.now(), DAYS_TO_ANSWER),
        cartId,
      };
      world.model.reactivations.push(reactivation);
      return c.json(record(reactivation), 201);
    })

    .patch('/subscriptions/reactivate/:id', (c) => {
      const id = c.req.param('id');
      const found = world.model.reactivations.filter(isOpen).find((each) => each.id === id);
      const reactivation = found ?? refuseUnknown('Reactivation');
      if (c.req.query('state') !== 'new_activation') return refuseMissing(['state']);
      // The state doesn't enter into isOpen, so an accepted reactivation is still found until its
      // cart closes or time runs out.
      reactivation.state = 'new_activation';
      return c.json(record(reactivation));
    });
};
