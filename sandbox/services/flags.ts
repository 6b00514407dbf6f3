/*
 * Answers one GET with a numbered feature list: the iteration flag first, as id 1, switched on and
 * carrying a value, then the world's own flags with a null value.
 */
import { Hono } from 'hono';
import { ITERATION } from '../seed/flags';
import type { World } from '../world';

export const flagServices = (world: World) =>
  new Hono().get('/flags/', (c) =>
    c.json(
      [
        { key: ITERATION.key, enabled: true, value: ITERATION.value },
        ...Object.entries(world.flags).map(([key, enabled]) => ({ key, enabled, value: null })),
      ].map(({ key, enabled, value }, index) => ({
        feature: { id: index + 1, name: key },
        enabled,
        feature_state_value: value,
      })),
    ),
  );
