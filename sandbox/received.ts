import { setTimeout as wait } from 'node:timers/promises';
import type { MiddlewareHandler } from 'hono';
import { refuse } from './refusal';
import {
  agentOf,
  giveNewTokens,
  refuseSession,
  visitorOf,
  type Fault,
  type ReceivedCall,
  type World,
} from './world';

const MASK = '•••';

const parse = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/** Card data passes through here on its way to a payment and must not stay in the record. */
const withoutCardData = (body: unknown, path: string): unknown => {
  if (path.startsWith('/outside/card-gateway')) return MASK;
  const details = (body as { details?: unknown } | null)?.details;
  if (!Array.isArray(details)) return body;
  return {
    ...(body as object),
    details: details.map((detail) => (detail?.key === 'cvv' ? { ...detail, value: MASK } : detail)),
  };
};

/** Keeps every call for tests to look at, in the order of arrival. */
export const recordCalls =
  (world: World): MiddlewareHandler =>
  async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const text = await c.req.text();
    const call: ReceivedCall = {
      method: c.req.method,
      path: pathname,
      query: c.req.query('type') === 'saveCard' ? `type=saveCard&${MASK}` : search.slice(1),
      headers: c.req.header(),
      body: text ? withoutCardData(parse(text), pathname) : undefined,
    };
    world.calls.push(call);
    await next();
    call.status = c.res.status;
  };

/** Services read fields of the body; without any record at all there is nothing to read. */
export const refuseEmptyRecords: MiddlewareHandler = async (c, next) => {
  if (parse(await c.req.text()) === null)
    refuse(400, { errorCode: 'APIM-400', errorMessage: 'The body is null' });
  await next();
};

/** Who comes with a token that holds no longer isn't taken for a visitor without one, whatever the call. */
export const refuseEndedSessions =
  (world: World): MiddlewareHandler =>
  async (c, next) => {
    if (c.req.header('Authorization') && !visitorOf(world, c) && !agentOf(world, c))
      refuseSession();
    await next();
  };

const takeFault = (world: World, method: string, address: string): Fault | undefined => {
  const fault = world.faults.find(
    (each) =>
      (each.method ?? method).toUpperCase() === method && new RegExp(each.path).test(address),
  );
  if (fault?.times !== undefined && (fault.times -= 1) <= 0)
    world.faults.splice(world.faults.indexOf(fault), 1);
  return fault;
};

/** Lets a call go wrong as a test has ordered it; a fault without status or body only delays. */
export const playFaults =
  (world: World): MiddlewareHandler =>
  async (c, next) => {
    const { pathname, search } = new URL(c.req.url);
    const fault = takeFault(world, c.req.method, pathname + search);
    if (fault?.delay) await wait(fault.delay);
    const isAnswered = fault?.status !== undefined || fault?.body !== undefined;
    if (!isAnswered || fault.isCarriedOut) await next();
    if (isAnswered)
      c.res = new Response(fault.body === undefined ? null : JSON.stringify(fault.body), {
        status: fault.status ?? 200,
        headers: { 'content-type': 'application/json' },
      });
    for (const [name, value] of Object.entries(fault?.headers ?? {})) c.header(name, value);
  };

/** Every answer takes its own time, up to so many milliseconds: later ones may overtake earlier ones. */
export const answerLate =
  (most: number): MiddlewareHandler =>
  async (_, next) => {
    const time = most * Math.random();
    const onTheWay = time * Math.random();
    await wait(onTheWay);
    await next();
    await wait(time - onTheWay);
  };

export const renewTokens =
  (world: World): MiddlewareHandler =>
  async (c, next) => {
    await next();
    if (world.newTokensAlways && c.res.ok) giveNewTokens(world, c);
  };
