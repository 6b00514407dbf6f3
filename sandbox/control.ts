/*
 * Builds the HTTP routes through which a running sandbox is watched and steered: the GET routes
 * read people, codes, past calls and live events, and the POST routes change faults, flags, time
 * and records. The handlers work on the one world given to controlAddress and change it in place,
 * so a change holds for later calls too. Those that read a body check it before they touch the
 * world, so a call refused there leaves nothing half done. Success is answered with an empty 204,
 * except where there is something to tell, as with the new time.
 */
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { answerApproval } from './approvals';
import { acceptInvitation } from './loyalty';
import { fillAccount } from './manyLines';
import { keepPush } from './messages';
import type { OrderEnd } from './records/orders';
import { refuse, refuseMissing, refuseUnknown } from './refusal';
import { UNKNOWN_NUMBER } from './seed/people';
import type { Fault, SentPush, World } from './world';

/** The roles that the app gives to those who sign in; a guest's is "initial". */
const ROLES = {
  '/admin': 'admin',
  '/users': 'user',
  '/initial': 'none',
  '/guestBau': 'guestBau',
};

/** The address by which people and tests steer the sandbox. */
export const controlAddress = (world: World) =>
  new Hono()
    .get('/people', (c) =>
      c.json([
        ...world.model.people.map(({ msisdn, userType, group, about }) => ({
          msisdn,
          role: userType === 'guest' ? 'initial' : ROLES[group],
          about,
        })),
        { msisdn: UNKNOWN_NUMBER, role: 'none', about: 'Belongs to nobody: signing in is refused' },
      ]),
    )

    .get('/codes/:receiver', (c) => {
      // Nothing is found before a first code was sent, nor after the last one was redeemed; both
      // are refused as unknown. A code that has merely expired is still given, as expiry doesn't
      // remove it from the desk.
      const code = world.codes.lastSentTo(c.req.param('receiver')) ?? refuseUnknown('Code');
      return c.json({ code });
    })

    .get('/events', (c) =>
      streamSSE(c, async (stream) => {
        // Takes the event's name first and gives back the listener for it. Whoever emits the event
        // doesn't wait until the stream has been written to, hence the void.
        const tellOf = (event: string) => (data: object) =>
          void stream.writeSSE({ event, data: JSON.stringify(data) });
        // Both listeners are kept by name because off must be given the same functions as on.
        // Otherwise each closed connection would leave its listeners behind.
        const [tellCode, tellApproval] = [tellOf('code'), tellOf('approval')];
        world.events.on('code', tellCode).on('approval', tellApproval);
        // Hono closes the stream once this callback ends, so it waits here until the client goes
        // away, and only then are the listeners removed.
        await new Promise<void>((resolve) => stream.onAbort(resolve));
        world.events.off('code', tellCode).off('approval', tellApproval);
      }),
    )

    .get('/requests', (c) => c.json(world.calls))

    .post('/faults', async (c) => {
      const fault = await c.req.json<Fault>();
      if (typeof fault.path !== 'string') return refuseMissing(['path']);
      // Refused now rather than at every later call, when it can't be read.
      new RegExp(fault.path);
      world.faults.push(fault);
      return c.body(null, 204);
    })

    .post('/flags', async (c) => {
      const changes = await c.req.json<Record<string, boolean>>();
      // Looks at own keys only, so an inherited name such as "toString" doesn't pass for a flag.
      // All wrong keys are gathered before anything is assigned: with one right and one wrong,
      // neither takes effect.
      const wrong = Object.entries(changes)
        .filter(([key, isOn]) => !Object.hasOwn(world.flags, key) || typeof isOn !== 'boolean')
        .map(([key]) => key);
      if (wrong.length)
        return refuse(400, {
          errorCode: '400',
          errorMessage: `No such flag, or neither on nor off: ${wrong.join(', ')}`,
        });
      Object.assign(world.flags, changes);
      return c.body(null, 204);
    })

    .post('/tokens', async (c) => {
      const { always } = await c.req.json<{ always?: boolean }>();
      // Asks for the type and not for a truthy value, because false is a proper answer: it turns
      // the setting off again.
      if (typeof always !== 'boolean') return refuseMissing(['always']);
      world.newTokensAlways = always;
      return c.body(null, 204);
    })

    .post('/approvals', async (c) => {
      const { idNumber, isGiven } = await c.req.json<{ idNumber?: string; isGiven?: unknown }>();
      if (!idNumber || typeof isGiven !== 'boolean') return refuseMissing(['idNumber', 'isGiven']);
      answerApproval(world, idNumber, isGiven);
      return c.body(null, 204);
    })

    .post('/push', async (c) => {
      const { msisdn, ...push } = await c.req.json<Omit<SentPush, 'token'> & { msisdn: string }>();
      // Without a number it would go to everybody who has signed out.
      if (!msisdn || !push.data) return refuseMissing(['msisdn', 'data']);
      // One number may be signed in on several devices. Each gets an event with its own token,
      // while the inbox gets a single message.
      const devices = world.model.devices.filter((device) => device.msisdn === msisdn);
      if (!devices.length) return refuseUnknown('Device signed in with this number');
      keepPush(world, msisdn, push.data.inAppId);
      for (const { token } of devices) world.events.emit('push', { token, ...push });
      return c.body(null, 204);
    })

    .post('/orders', async (c) => {
      const { next, identityError } = await c.req.json<{
        next?: OrderEnd;
        identityError?: string;
      }>();
      if (!next || !['done', 'refused', 'stuck'].includes(next)) return refuseMissing(['next']);
      // Overwrites what an earlier call has set, so ends can't be queued up by calling several
      // times.
      world.model.nextOrderEnd = { end: next, identityError };
      return c.body(null, 204);
    })

    .post('/invitations', async (c) => {
      const { msisdn, friend } = await c.req.json<{ msisdn?: string; friend?: string }>();
      if (!msisdn || !friend) return refuseMissing(['msisdn', 'friend']);
      acceptInvitation(world.model, msisdn, friend, world.clock.now());
      return c.body(null, 204);
    })

    .post('/lines', async (c) => {
      const { msisdn, count } = await c.req.json<{ msisdn?: string; count?: number }>();
      if (!msisdn || typeof count !== 'number') return refuseMissing(['msisdn', 'count']);
      // The count is the total the account shall reach, not how many to add: with 3 lines there
      // and a count of 5, 2 are added.
      fillAccount(world.model, msisdn, count);
      return c.body(null, 204);
    })

    .post('/shop', async (c) => {
      const { hasManyDevices } = await c.req.json<{ hasManyDevices?: unknown }>();
      if (typeof hasManyDevices !== 'boolean') return refuseMissing(['hasManyDevices']);
      world.model.hasManyDevices = hasManyDevices;
      return c.body(null, 204);
    })

    .post('/clock', async (c) => {
      const { forward } = await c.req.json<{ forward?: unknown }>();
      if (typeof forward !== 'number') return refuseMissing(['forward']);
      // Seconds add up over calls: 60 sent twice puts the sandbox 120 seconds ahead. The answer
      // holds the time after the move.
      world.clock.forward(forward);
      return c.json({ now: world.clock.now().toISOString() });
    })

    .post('/reset', (c) => {
      world.reset();
      return c.body(null, 204);
    });
