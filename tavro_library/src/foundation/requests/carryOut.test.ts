/*
 * Checks which outcome `carryOut` and `createOnce` give for each kind of answer, and in which
 * order they send and look. The callbacks note their steps, so a test sees both the outcome and
 * what was asked of the back end. Lost answers are remembered between tries under the change's id,
 * which is why some tests make several tries in a fixed order.
 */
import { type ApiResponse, ResponseStatusEnum } from './apiResponse';
import { carryOut } from './carryOut';
import { createOnce } from './createOnce';

const DONE: ApiResponse<string> = {
  status: ResponseStatusEnum.SUCCESS,
  statusCode: 200,
  data: 'answered',
  headers: {},
};
const fail = (statusCode?: number, errorCode?: string): ApiResponse<string> => ({
  status: ResponseStatusEnum.ERROR,
  statusCode,
  error: { errorCode },
});
/**
 * Without a status nobody has turned it away, so even a look that finds nothing leaves the outcome
 * unknown.
 */
const NO_ANSWER = fail(undefined, 'An unexpected error has ocurred.');
/**
 * A status below 500 with a code of its own is a refusal, and its error is handed on.
 */
const REFUSED = fail(400, 'SCM-021');
const refusal = { errorCode: 'SCM-021' };

const FOUND = async () => 'found';
const NOT_FOUND = async () => undefined;
const FOUND_NULL = async () => null;
const OUT_OF_REACH = async () => Promise.reject(new Error());

let id = '';
// Changes are remembered by id beyond a single test, so each takes the name of its test; with a
// shared id, one test's lost answer would make the next look before it sends.
beforeEach(() => (id = expect.getState().currentTestName ?? ''));

/** One try, with what was asked of the back end in its order. */
async function attempt(
  answer: ApiResponse<string>,
  look: () => Promise<string | null | undefined>,
) {
  const steps: string[] = [];
  const outcome = await carryOut({
    id,
    send: async () => (steps.push('send'), answer),
    look: () => (steps.push('look'), look()),
  });
  return { ...outcome, steps: steps.join() };
}

// When a look finds nothing, the status decides: 404 gives 'notDone', while 502 gives 'unknown',
// as that request may yet arrive. A refusal on a first try stands even if the look fails.
test.each([
  ['an answer', DONE, FOUND, { outcome: 'done', data: 'answered', steps: 'send' }],
  ['a refusal', REFUSED, NOT_FOUND, { outcome: 'notDone', refusal, steps: 'send,look' }],
  ['a refusal alone', REFUSED, OUT_OF_REACH, { outcome: 'notDone', refusal, steps: 'send,look' }],
  [
    'a refusal of what is done',
    REFUSED,
    FOUND,
    { outcome: 'done', data: 'found', refusal, steps: 'send,look' },
  ],
  ['no answer', NO_ANSWER, FOUND, { outcome: 'done', data: 'found', steps: 'send,look' }],
  ['a failure', fail(502, 'GW-1'), FOUND_NULL, { outcome: 'unknown', steps: 'send,look' }],
  ['a page in its place', fail(404), NOT_FOUND, { outcome: 'notDone', steps: 'send,look' }],
  ['no answer to anything', NO_ANSWER, OUT_OF_REACH, { outcome: 'unknown', steps: 'send,look' }],
])('%s says what became of the change, or else a look does', async (_, answer, look, expected) => {
  expect(await attempt(answer, look)).toEqual(expected);
});

test('nobody hears that it is not done because the phone has waited long enough', async () => {
  // The clock jumps 61 seconds during the send, and the outcome must stay unknown all the same.
  const later = Date.now() + 61_000;
  const takeLong = async () => {
    jest.spyOn(Date, 'now').mockReturnValue(later);
    return NO_ANSWER;
  };
  const outcome = await carryOut({ id, send: takeLong, look: NOT_FOUND });
  jest.restoreAllMocks();
  expect(outcome).toEqual({ outcome: 'unknown' });
});

test('what is asked for twice at once is made once', async () => {
  const first = attempt(DONE, NOT_FOUND);
  // The first try is still under way, so this one shares its promise: its own refusal is never
  // sent and its steps stay empty.
  expect(await attempt(REFUSED, NOT_FOUND)).toEqual({
    outcome: 'done',
    data: 'answered',
    steps: '',
  });
  expect(await first).toMatchObject({ steps: 'send' });
  expect(await attempt(DONE, NOT_FOUND)).toMatchObject({ steps: 'send' });
});

test('after a lost answer nothing is sent before a look, nor a refusal believed', async () => {
  await attempt(NO_ANSWER, OUT_OF_REACH);
  // The earlier try is unsettled and the look fails, so the change isn't sent again.
  expect(await attempt(DONE, OUT_OF_REACH)).toEqual({ outcome: 'unknown', steps: 'look' });

  // The first look finds nothing, which allows the send; the second fails. On a repeated try the
  // refusal may be due to the earlier one having gone through, so the outcome stays unknown.
  const looks = [NOT_FOUND, OUT_OF_REACH];
  expect(await attempt(REFUSED, async () => looks.shift()?.())).toEqual({
    outcome: 'unknown',
    steps: 'look,send,look',
  });
  expect(await attempt(DONE, NOT_FOUND)).toMatchObject({ data: 'answered', steps: 'look,send' });
  // The success before has settled the change, so this try sends at once, without a look.
  expect(await attempt(DONE, FOUND)).toMatchObject({ data: 'answered', steps: 'send' });
});

test.each([
  ['an answer', DONE, [], { outcome: 'done', data: 'answered' }, 'send', undefined],
  ['a refusal', REFUSED, ['old'], { outcome: 'notDone', refusal }, 'send', undefined],
  // Nobody knows whether it was there before, but one is enough.
  ['no answer', NO_ANSWER, ['alike'], { outcome: 'unknown' }, 'send', 'list'],
  ['no answer, nor any trace', NO_ANSWER, [], { outcome: 'unknown' }, 'send', 'list,send'],
])(
  'a list that can’t be loaded holds nothing up: %s',
  async (_what, answer, listed, outcome, steps, nextSteps) => {
    // A list that fails throws before it notes its step, so the first try shows 'send' alone.
    // Without a note there is no look after the send either.
    const create = async (isListed: boolean, sent = answer) => {
      const taken: string[] = [];
      const result = await createOnce({
        id,
        send: async () => (taken.push('send'), sent),
        list: async () => {
          if (!isListed) throw new Error();
          taken.push('list');
          return listed.map((item) => ({ id: item }));
        },
        isAlike: () => true,
      });
      return { result, steps: taken.join() };
    };
    expect(await create(false)).toEqual({ result: outcome, steps });
    // The second try has no earlier ids to compare with, so an entry that is alike counts as this
    // change: ['alike'] gives 'list' and no send, an empty list gives 'list,send'.
    if (nextSteps)
      expect(await create(true, DONE)).toMatchObject({
        result: { outcome: 'done' },
        steps: nextSteps,
      });
  },
);
