import { setImmediate } from 'node:timers/promises';
import { SystemEnum } from '../configuration/clientValues';
import { updateConfigs } from '../configuration/configs';
import type { KeyValueStorage } from '../configuration/libraryConfig';
import { watchRequests } from '../requests/httpClient';
import { forgetCachedResponses } from '../requests/responseCache';

interface ReceivedCall {
  method: string;
  path: string;
  query: string;
  headers: Record<string, string | undefined>;
  body: unknown;
  status?: number;
}

/** Keeps values as text, as a phone does, so that nothing stored is shared with who stored it. */
export function createStorage(texts = new Map<string, string>()): KeyValueStorage {
  return {
    get: async (key) => JSON.parse(texts.get(key) ?? 'null'),
    set: async (key, value) => Boolean(texts.set(key, JSON.stringify(value))),
    remove: async (key) => texts.delete(key),
  };
}

/**
 * Gives the tests of a file a back end of their own, and each of them a fresh one with the library
 * configured for it as on a phone. `startSandbox` comes from the sandbox, which only tests may know.
 */
export function startBackEnd(
  startSandbox: () => Promise<{ address: string; close: () => Promise<void> }>,
) {
  let address = '';
  let close: () => Promise<void>;
  let openRequests = 0;

  const ask = async <Answer>(path: string): Promise<Answer> =>
    (await fetch(`${address}/_sandbox/${path}`)).json();
  const tell = async (path: string, body: object = {}) => {
    const init = { method: 'POST', body: JSON.stringify(body) };
    const { ok } = await fetch(`${address}/_sandbox/${path}`, init);
    if (!ok) throw new Error(`The sandbox doesn't take ${path} ${JSON.stringify(body)}`);
  };

  beforeAll(async () => {
    ({ address, close } = await startSandbox());
    watchRequests(() => {
      openRequests += 1;
      return () => void (openRequests -= 1);
    });
  });
  beforeEach(async () => {
    await tell('reset');
    forgetCachedResponses();
    updateConfigs({
      system: SystemEnum.AppAndroid,
      services: { apiGatewayEndpoint: `${address}/gateway`, hostname: `${address}/content-server` },
      localStorage: createStorage(),
      timeoutRequestsInMilliseconds: 60_000,
    });
  });
  afterAll(() => close());

  const getCalls = async (path = '') =>
    (await ask<ReceivedCall[]>('requests')).filter((call) => call.path.includes(path));

  return {
    address: () => address,
    /** Steers the sandbox: "faults", "flags", "tokens", "clock". */
    tell,
    /** The last one-time code sent to a number. */
    getCode: async (msisdn: string) => (await ask<{ code: string }>(`codes/${msisdn}`)).code,
    /** What was received since the test began, by a part of its path. */
    getCalls,
    waitForCall: async (path: string) => {
      while ((await getCalls(path)).length === 0) await setImmediate();
    },
    /** Waits until every request has its answer, and whoever sent it has made use of it. */
    settle: async () => {
      while (openRequests > 0) await setImmediate();
      await setImmediate();
    },
  };
}
