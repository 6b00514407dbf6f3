/*
 * Serves device registration, a line's message inbox and its push messages, working on the records
 * in world.model. Handlers look up the stored record and change it in place, so a later request
 * sees the new state. The routes of careCommunicationServices are mounted first at the same root,
 * so they get the first chance to answer a path that both match.
 */
import { randomUUID } from 'node:crypto';
import { type Context, Hono } from 'hono';
import { inLanguage } from '../messages';
import { mayReadLine } from '../model';
import { refuseMissing, refuseUnknown } from '../refusal';
import { callerOf, languageOf, numberAskedFor, type World } from '../world';
import { careCommunicationServices } from './careCommunication';

export const communicationServices = (world: World) => {
  // Both push routes use the result at once, so refuseUnknown has to leave by throwing when the id
  // is unknown.
  const findPush = (id: string) =>
    world.model.pushes.find((push) => push.id === id) ?? refuseUnknown('Push');

  /** The app reads messages as JSON texts within the answer. */
  const write = (c: Context, body: unknown) => JSON.stringify(inLanguage(body, languageOf(c)));

  return new Hono()
    .route('/', careCommunicationServices(world))

    .post('/devices', async (c) => {
      const { token } = await c.req.json<{ token?: string }>();
      if (!token) return refuseMissing(['token']);
      const { devices } = world.model;
      // Registering a known token again answers with the id it already has and adds no second
      // device.
      const known = devices.find((device) => device.token === token);
      const device = known ?? { id: randomUUID(), token };
      if (!known) devices.push(device);
      return c.json({ id: device.id });
    })

    .get('/messages', (c) => {
      const msisdn = numberAskedFor(world, c);
      // Without a category the line's messages of every category are returned.
      const category = c.req.query('category');
      return c.json(
        world.model.messages
          .filter((message) => message.msisdn === msisdn)
          .filter((message) => !category || message.category === category)
          .map(({ id, state, createdAt, endsAt, characteristics, body }) => ({
            id,
            state,
            timestamp: { created: createdAt, duration: endsAt },
            characteristic: characteristics,
            messageList: [{ content: typeof body === 'string' ? body : write(c, body) }],
          })),
      );
    })

    .patch('/messages/inbox', async (c) => {
      const caller = callerOf(world, c);
      const changes = await c.req.json<{ id: string; state: 'read' | 'unread' }[]>();
      if (!Array.isArray(changes)) return refuseMissing(['id', 'state']);
      // An unknown id, or a message of a line the caller may not read, is skipped while the other
      // changes still apply.
      for (const { id, state } of changes) {
        const message = world.model.messages.find((each) => each.id === id);
        if (message && mayReadLine(world.model, caller, message.msisdn)) message.state = state;
      }
      return c.json({});
    })

    .get('/messages/push/:id', (c) => {
      const { id, message, characteristics } = findPush(c.req.param('id'));
      return c.json({ id, content: write(c, { message }), characteristic: characteristics });
    })

    .patch('/messages/push/:id', (c) => {
      findPush(c.req.param('id')).isAcknowledged = true;
      return c.json({});
    });
};
