import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { refuseMissing } from '../refusal';
import type { World } from '../world';

export const communicationServices = (world: World) =>
  new Hono().post('/devices', async (c) => {
    const { token } = await c.req.json<{ token?: string }>();
    if (!token) return refuseMissing(['token']);
    const { devices } = world.model;
    const known = devices.find((device) => device.token === token);
    if (known) return c.json({ id: known.id });
    const device = { id: randomUUID(), token };
    devices.push(device);
    return c.json({ id: device.id });
  });
