/*
 * Sends requests through the library's own functions to a real HTTP server on this machine, so
 * that headers, statuses and bodies pass through the client in use. A test puts a handler in
 * `service`, makes its call, and then judges either the result or the requests gathered in
 * `received`. Both variables, the default headers, the system and the language are set anew before
 * each test. Other settings, watchers and cached answers outlive a test, so tests undo the first
 * two themselves, and the cache tests choose addresses with care.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { LanguageEnum, SystemEnum } from '../configuration/clientValues';
import { getConfigs, updateConfigs } from '../configuration/configs';
import {
  isDone,
  isListOf,
  isOptional,
  isRecord,
  isValue,
  isWholeListOf,
  orNoContent,
} from './answers';
import { ResponseStatusEnum, unwrapResponse } from './apiResponse';
import { setDefaultHeaders, type WatchedRequest, watchRequests } from './httpClient';
import { ErrorCodeEnum } from './requestValues';
import { forgetCachedResponses } from './responseCache';
import { httpDelete, httpGet, httpPost } from './sendRequest';

/**
 * For tests that look at something other than the shape of the answer.
 */
const anything = { answer: isDone };

type Service = (request: IncomingMessage, response: ServerResponse) => void;

let server: Server;
let address: string;
let service: Service;
/**
 * In order of arrival since the test began, so `received[0]` is the first request of the current
 * test.
 */
let received: IncomingMessage[];

/**
 * Strings are sent as JSON too, in quotes. Without a body nothing is written at all, which is how
 * a test gets an empty answer.
 */
const json =
  (status: number, body?: unknown, headers: Record<string, string> = {}): Service =>
  (_request, response) =>
    response.writeHead(status, headers).end(body === undefined ? undefined : JSON.stringify(body));

beforeAll(async () => {
  server = createServer((request, response) => {
    received.push(request);
    // Read anew at each request, so a test can change the handler while the server runs.
    service(request, response);
  });
  // Port 0 lets the system choose a free one. It is known only once the server listens, so the
  // address has to wait for that.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  address = `http://localhost:${(server.address() as AddressInfo).port}`;
});

// The callback comes once open connections have ended, so a test that leaves a request unanswered
// must close its connection.
afterAll(() => new Promise((resolve) => server.close(resolve)));

// An Arabic user of the Android app is the starting point: hence the channel `DIGAPP` and the
// header against keeping answers in what the tests expect.
beforeEach(() => {
  received = [];
  service = json(200, {});
  updateConfigs({ system: SystemEnum.AppAndroid, language: LanguageEnum.AR });
  setDefaultHeaders({
    'client-token': 'key',
    'X-App-Version': '2.14.0',
    Authorization: 'session token',
    authenticationToken: 'session auth',
  });
});

/**
 * What the back end should be told about the sender. The first four come from the default headers,
 * the last two are added while sending. Node gives received header names in lower case, so they
 * are written that way here.
 */
const identity = {
  'client-token': 'key',
  'x-app-version': '2.14.0',
  authorization: 'session token',
  authenticationtoken: 'session auth',
  'x-channel': 'DIGAPP',
  'cache-control': 'no-cache, no-store',
};

// Without a language of its own the call uses the user's: `ar` becomes `ar-SA`, followed by plain
// `ar` at lower weight.
test('tells the back end who asks, from where and in which language', async () => {
  await httpPost(address, { a: 1 }, { ...anything, headers: { 'device-key': 'd' } });
  expect(received[0]?.headers).toMatchObject({
    ...identity,
    'accept-language': 'ar-SA,ar;q=0.5',
    'device-key': 'd',
    'content-type': 'application/json',
  });
});

test('tells an address outside nothing but the language', async () => {
  // A language given with the call keeps its spelling and gets no fallback: `AR` is compared in
  // lower case, so it gets the region `SA` and goes out as `AR-SA`.
  await httpGet(address, { ...anything, external: true, language: 'AR' });
  const headers = received[0]?.headers ?? {};
  expect(headers['accept-language']).toBe('AR-SA');
  expect(Object.keys(identity).filter((name) => name in headers)).toEqual([]);
});

// Under a failed status the error holds just what the body says. A missing body or a mere text
// gives `{}`, without the code for unexpected errors, which is filled in for good statuses and for
// calls that got no answer.
test.each([
  [404, undefined, {}],
  [400, { errorCode: '400', remainingAttempts: 2 }, { errorCode: '400', remainingAttempts: 2 }],
  [502, 'Bad gateway', {}],
])('a status of %i with the body %j is a failure with its details', async (status, body, error) => {
  service = json(status, body, { 'Retry-After': '5' });
  const answer = await httpGet(address, anything);
  expect(answer).toMatchObject({ status: ResponseStatusEnum.ERROR, statusCode: status, error });
  expect(answer.headers?.['retry-after']).toBe('5');
  // The exact comparison matters here: `toMatchObject` above would accept any details where `{}`
  // is expected.
  expect(await unwrapResponse(httpGet(address, anything))).toEqual({ data: null, error });
});

test('no answer in time is a failure like any other', async () => {
  // Takes the request and leaves it open, so that the time limit alone can end the call.
  service = () => {};
  const { timeoutRequestsInMilliseconds } = getConfigs();
  updateConfigs({ timeoutRequestsInMilliseconds: 20 });
  // There is neither a status code nor headers, as the result is made where `sendRequest` catches
  // the failure.
  expect(await httpGet(address, anything)).toEqual({
    status: ResponseStatusEnum.ERROR,
    error: { errorCode: ErrorCodeEnum.UNEXPECTED_ERROR },
  });
  // The setup before each test doesn't set the time limit, so 20 milliseconds would stay in force
  // for the tests that follow.
  updateConfigs({ timeoutRequestsInMilliseconds });
  server.closeAllConnections();
});

// The last column is the expected error code; undefined stands for success. A code sent by the
// service wins over the general one. The rule is also told the status, so the same empty body
// fails under 200 and passes under 204.
test.each([
  ['a refusal under a good status', 200, { errorCode: 'ACM-1', lines: [] }, 'ACM-1'],
  ['a list in place of a record', 200, [], ErrorCodeEnum.UNEXPECTED_ERROR],
  ['no body', 200, undefined, ErrorCodeEnum.UNEXPECTED_ERROR],
  ['a page', 200, '<html>', ErrorCodeEnum.UNEXPECTED_ERROR],
  ['a list of nothing but what is none', 200, { lines: [null] }, ErrorCodeEnum.UNEXPECTED_ERROR],
  ['a value left empty', 200, { lines: [{ id: '' }] }, ErrorCodeEnum.UNEXPECTED_ERROR],
  ['more than was asked for', 200, { lines: [{ id: 7, a: 2 }], b: 1 }, undefined],
  ['a status that says there is nothing', 204, undefined, undefined],
])('%s is judged by what the service gives', async (_what, status, body, errorCode) => {
  service = json(status, body);
  const answer = orNoContent(isRecord({ lines: isListOf(isRecord({ id: isValue })) }));
  const response = await httpGet(address, { answer });
  // On success the data is compared with the whole body, so fields that the rule doesn't mention
  // must come through as well.
  expect(response).toMatchObject(
    errorCode
      ? { status: ResponseStatusEnum.ERROR, statusCode: status, error: { errorCode } }
      : { status: ResponseStatusEnum.SUCCESS, data: body },
  );
});

// Of four rows two remain: the one with an empty `id` and the text are dropped, and so is the null
// among the `parts` of row 7. Row 8 shows that `parts` may be missing.
test('a row that can not be read is left out of its list, unless every one counts', async () => {
  service = json(200, [{ id: '' }, { id: 7, parts: [{ id: 1 }, null] }, 'text', { id: 8 }]);
  const readable = isRecord({ id: isValue, parts: isOptional(isListOf()) });
  const { data } = await unwrapResponse(httpGet(address, { answer: isListOf(readable) }));
  expect(data).toEqual([{ id: 7, parts: [{ id: 1 }] }, { id: 8 }]);
  const judged = [{ id: 7, parts: [null, { id: 1 }] }];
  // Called directly, the rule only judges: it refuses the list and leaves it unchanged. Leaving
  // rows out is a separate step, which `readAnswer` takes before the rule is asked.
  expect(isListOf(readable)(judged)).toBe(false);
  expect(judged).toEqual([{ id: 7, parts: [null, { id: 1 }] }]);
  expect(await httpGet(address, { answer: isWholeListOf(readable) })).toMatchObject({
    status: ResponseStatusEnum.ERROR,
  });
});

test('what the back end sends as null is left out, at any depth', async () => {
  service = json(200, { name: null, lines: [{ id: 7, alias: null }, null], total: 0, note: '' });
  const { data } = await unwrapResponse(httpGet(address, anything));
  // A strict comparison, since `toEqual` would also accept `name: undefined`. Fields that are null
  // disappear, but a null in a list keeps its place, and 0 and the empty text are values like
  // others.
  expect(data).toStrictEqual({ lines: [{ id: 7 }, null], total: 0, note: '' });

  service = json(400, { errorCode: '400', errorMessage: null });
  const { error } = await unwrapResponse(httpGet(address, anything));
  expect(error).toStrictEqual({ errorCode: '400' });
});

test('a page that came in place of the answer has done nothing', async () => {
  // The page comes with status 200, so the status alone would make the call look successful.
  service = (_request, response) => response.end('<!doctype html><title>Sign in</title>');
  expect(await httpPost(address, {}, anything)).toMatchObject({ status: ResponseStatusEnum.ERROR });
});

describe('a watcher', () => {
  test('sees what left and what came back, good or failed', async () => {
    const seen: unknown[] = [];
    // A watcher is called with the request and returns what is to be called with its answer, which
    // ties the two together when several requests are under way.
    const stop = watchRequests((request) => ({ status, isSuccess, headers }) => {
      seen.push({ ...request, status, isSuccess, token: headers.newlightweighttoken });
    });
    service = json(200, {}, { NewLightweightToken: 'new token' });
    await httpGet(address, anything);
    service = json(401);
    await httpGet(address, { ...anything, headers: { authorization: 'token of another number' } });
    // Leaves no trace in `seen`: requests to addresses outside go through a client that isn't
    // watched. Three calls therefore give two entries.
    await httpGet(address, { ...anything, external: true });

    // The authorization is the one really sent. A caller's header replaces the default whatever
    // the case of its name, and the watcher is told that it was the caller's own.
    const request = { url: address, authorization: 'session token', hasOwnAuthorization: false };
    expect(seen).toEqual([
      { ...request, status: 200, isSuccess: true, token: 'new token' },
      {
        ...request,
        authorization: 'token of another number',
        hasOwnAuthorization: true,
        status: 401,
        isSuccess: false,
      },
    ]);
    stop();
  });

  test('sees a request before its sender goes on, and no answer once it has stopped', async () => {
    const left: WatchedRequest[] = [];
    const onAnswer = jest.fn();
    const stop = watchRequests((request) => {
      left.push(request);
      return onAnswer;
    });
    // Not awaited on purpose: the token is removed on the next line, and the request must have
    // left with it by then. An `await` ahead of the sending in `exchange` would break this.
    const signOut = httpDelete(address, anything);
    setDefaultHeaders({ Authorization: undefined });
    expect(left).toMatchObject([{ authorization: 'session token' }]);
    // Stopped while the answer is still under way, so its callback must not be called although the
    // request was seen.
    stop();
    await signOut;
    expect(received[0]?.headers.authorization).toBe('session token');
    expect(onAnswer).not.toHaveBeenCalled();
  });
});

describe('the cache', () => {
  const offer = 'products/offers/BND1002687?context=CUSTOMER_TYPE=GUEST&expand=allowance';
  const places = 'content/delivery-content?lang=en';
  const content = 'tvr-exp-delivery-content-v1/product-catalog/product?ids=A1,b-2&sort=desc';
  const minutes = (amount: number) => amount * 60_000;

  // The clock is faked so that minutes pass at once. The three timers left real are needed by the
  // exchange with the server, which would hang without them.
  beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'setTimeout'] }));
  afterEach(() => jest.useRealTimers());

  // Kept answers are told from new ones by their `id`: once `first` is kept, the server has only
  // `second` to give.
  test.each([
    [offer, 15],
    [places, 60],
    [content, 15],
  ])('answers %s for %i minutes', async (path, kept) => {
    const url = `${address}/${path}`;
    // A failure must not be kept, or the next call would get it in place of `first`.
    service = json(500);
    await httpGet(url, anything);
    service = json(200, [{ id: 'first' }]);
    const first = await httpGet<{ id: string }[]>(url, anything);
    // Empties the caller's copy. The kept answer must still have its row when it is asked for
    // below.
    if (first.status === ResponseStatusEnum.SUCCESS) first.data.pop();
    service = json(200, [{ id: 'second' }]);
    // A POST to the same address gets `second` but must not put it in the cache.
    await httpPost(url, undefined, anything);

    // Time stands still between the steps, so the limit can be tested exactly: 15 minutes are
    // 900,000 milliseconds, the answer still counts at 899,999 and is dropped one later.
    jest.advanceTimersByTime(minutes(kept) - 1);
    expect(await httpGet(url, anything)).toMatchObject({ data: [{ id: 'first' }] });
    jest.advanceTimersByTime(1);
    expect(await httpGet(url, anything)).toMatchObject({ data: [{ id: 'second' }] });
  });

  test('gives the next user nothing of the one before, however late it came', async () => {
    // The ending makes this address differ from that of the test above, whose answer may still be
    // kept.
    const url = `${address}/${offer}&user`;
    const ask = (id: string) => {
      service = json(200, { id });
      return httpGet(url, anything);
    };
    await ask('early');
    forgetCachedResponses();
    // The request takes hold of the cache as it starts. The next line puts a new one in its place,
    // so the late answer ends up in the old one, where nobody looks.
    const late = ask('late');
    forgetCachedResponses();
    await late;
    expect(await ask('next')).toMatchObject({ data: { id: 'next' } });
  });

  // Both requests must reach the server. The content address differs from the one kept above only
  // in an id; here its list is empty, and how long content is kept depends on the data.
  test.each([
    ['a list of offers', 'products/offers/browse?path=1&context=A', [{}]],
    ['content that is not there yet', content.replace('A1', 'C3'), []],
  ])('never answers for %s', async (_what, path, body) => {
    service = json(200, body);
    await httpGet(`${address}/${path}`, anything);
    await httpGet(`${address}/${path}`, anything);
    expect(received).toHaveLength(2);
  });
});
