/*
 * Renews the caller's tokens, or hands out a random chat token that is kept in world.chatTokens;
 * both routes call callerOf first.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { callerOf, giveNewTokens, type World } from '../world';

export const technicalServices = (world: World) =>
  new Hono()
    .get('/refreshToken', (c) => {
      callerOf(world, c);
      giveNewTokens(world, c);
      return c.json({});
    })
    .post('/khorosToken', (c) => {
      callerOf(world, c);
      const token = randomUUID();
      world.chatTokens.add(token);
      return c.json({ token });
    });
