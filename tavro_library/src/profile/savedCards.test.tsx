/*
 * Runs the two payment hooks against a sandbox back end to check how stored cards are listed,
 * switched, removed and added. Every test starts signed in, opens a hook and tells the back end
 * which coming calls to spoil and how often. openCards serves the hook for existing cards and
 * openNewCard the one for a new card; the tests of the latter open the former afterwards to see
 * what was really stored. Calls are counted by method where sending one twice would do harm.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import settings from '../../../settings.json';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { ManagePaymentOptionsId } from '../foundation/values/payments';
import { useCreatePaymentLogic } from './useCreatePaymentLogic';
import { useManagePaymentLogic } from './useManagePaymentLogic';

const backEnd = startBackEnd(startSandbox);
const { AUTO_PAY, NOTIFY_ME, DEFAULT } = ManagePaymentOptionsId;
const PATH = 'paymentMethods';

beforeEach(async () => {
  updateConfigs({
    payfort: {
      services: { dev: JSON.parse(settings.secret.PAYFORT_SERVICES_DEV) },
      merchantIdentifier: 'sandbox',
      encryptionKey: settings.secret.PAYFORT_ENCRYPTION_KEY,
      testPaymentPage: `${backEnd.address()}/outside/card-gateway/FortAPI/paymentPage`,
    },
  });
  await signIn(backEnd, '966500000001');
});
afterEach(signOut);

const translator = (key: string) => key;

/**
 * Without an id the hook selects a card itself, which the tests below expect to be the first of
 * the list.
 */
async function openCards(selectedCardId?: string) {
  const screen = await renderHook(
    (id: string | undefined) => useManagePaymentLogic({ selectedCardId: id, translator }),
    selectedCardId,
    SessionProvider,
  );
  await act(backEnd.settle);
  return {
    ...screen,
    listed: () => screen.result().availableCards.map(({ id }) => id),
    // Reads the hook's result at the moment of the call, so the operation uses the callbacks of
    // the latest render. Calls still under way after it are waited for before anything is checked.
    run: async (operation: (cards: ReturnType<typeof useManagePaymentLogic>) => unknown) => {
      await act(async () => void (await operation(screen.result())));
      await act(backEnd.settle);
    },
  };
}

/** What is there before the card can be read, and then not whether it has joined. */
async function loseTheLook() {
  // The order counts: each entry is for one GET, and the one without a status belongs to the
  // reading that comes before the save.
  await backEnd.tell('faults', { path: PATH, method: 'GET', times: 1 });
  await backEnd.tell('faults', { path: PATH, method: 'GET', status: 502, times: 1 });
}

const countCalls = async (method: string) =>
  (await backEnd.getCalls(PATH)).filter((call) => call.method === method).length;

test('a card offers what it can be used for, and the preferred one comes first', async () => {
  const { result, listed, run, rerender } = await openCards();
  expect(listed()).toEqual(['CARD-1001', 'CARD-1002', 'CARD-1003']);
  expect(result().selectedCard?.options).toMatchObject([
    { id: AUTO_PAY, isActive: false },
    { id: NOTIFY_ME, isActive: true },
    { id: DEFAULT, isActive: true },
  ]);

  await rerender('CARD-1003');
  expect(result().selectedCard?.options.map(({ id }) => id)).toEqual([NOTIFY_ME, DEFAULT]);
  const onNewDefault = jest.fn();
  await run(({ onToggleClick }) => onToggleClick(NOTIFY_ME, onNewDefault));
  expect(onNewDefault).not.toHaveBeenCalled();
  await run(({ onToggleClick }) => onToggleClick(DEFAULT, onNewDefault));
  expect(onNewDefault).toHaveBeenCalledTimes(1);
  // The new preferred card moves to the front and the other two keep their order. That notifyMe
  // still holds below shows that the second switch did not undo the first.
  expect(listed()).toEqual(['CARD-1003', 'CARD-1001', 'CARD-1002']);
  expect(result().selectedCard).toMatchObject({ notifyMe: true, default: true });

  // On the way to add a card there is none to be changed.
  await rerender('');
  await run(({ onRemoveCard }) => onRemoveCard());
  expect(listed()).toHaveLength(3);
});

test('a switch that was refused says so itself, and can be pressed again', async () => {
  const { result, run } = await openCards();
  const statuses = () => result().selectedCard?.options.map(({ status }) => status);
  await backEnd.tell('faults', { path: PATH, method: 'PATCH', status: 400, times: 1 });
  await run(({ onToggleClick }) => onToggleClick(AUTO_PAY));
  expect(statuses()).toEqual(['error', 'waiting', 'waiting']);
  // The refusal is kept on the option that was pressed; hasError speaks for the hook as a whole
  // and stays false.
  expect(result().hasError).toBe(false);
  await run(({ onToggleClick }) => onToggleClick(AUTO_PAY));
  expect(statuses()).toEqual(['waiting', 'waiting', 'waiting']);
  // One card pays plans, and no other any more.
  expect(result().availableCards.map(({ autoPay }) => autoPay)).toEqual([true, false, false]);
});

test('a card is removed once, also when the answer is lost, and stays when that is refused', async () => {
  const { result, listed, run } = await openCards();
  await backEnd.tell('faults', { path: PATH, method: 'DELETE', status: 400, times: 1 });
  const onRemoved = jest.fn();
  await run(({ onRemoveCard }) => onRemoveCard(onRemoved));
  // Unlike a refused switch, a refused removal is an error of the whole hook, until reload clears
  // it.
  expect(result().hasError).toBe(true);
  await run(({ reload }) => reload());
  expect(result().hasError).toBe(false);
  expect(listed()).toHaveLength(3);

  // The back end deletes the card but answers 502, so the hook must come to count the removal as
  // done in spite of the answer.
  const lost = { status: 502, isCarriedOut: true, times: 1 };
  await backEnd.tell('faults', { path: PATH, method: 'DELETE', ...lost });
  await run(({ onRemoveCard }) => Promise.all([onRemoveCard(onRemoved), onRemoveCard(onRemoved)]));
  expect(listed()).toEqual(['CARD-1002', 'CARD-1003']);
  expect(onRemoved).toHaveBeenCalledTimes(1);
  // One DELETE was refused and one lost its answer, 1 + 1 = 2. A third would mean that the second
  // of the two simultaneous presses, or a repeat after the 502, was sent as well.
  expect(await countCalls('DELETE')).toBe(2);
});

// With the flag off the hook yields a page of the gateway, whose answer goes to saveCardToken;
// with it on there is no page. Both ways must end alike.
describe.each([true, false])('a new card (through the back end: %s)', (goesThroughBackEnd) => {
  const flags = {
    ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
    enableSaveNewCreditCardThroughApim: goesThroughBackEnd,
  };
  const Providers = ({ children }: { children: ReactNode }) => (
    <FeatureTogglesContext value={flags}>
      <SessionProvider>{children}</SessionProvider>
    </FeatureTogglesContext>
  );

  async function openNewCard() {
    const onSuccessCallback = jest.fn();
    const { result } = await renderHook(
      useCreatePaymentLogic,
      { language: 'en', translator, onSuccessCallback },
      Providers,
    );
    const save = async (cardNumber: string) => {
      const card = {
        cardNumber,
        expiryDate: { month: 5, centuryYear: 39 },
        securityCode: '123',
        cardOwner: 'Noura',
        rememberMe: false,
      };
      // Both submissions fall into one act, like a double press, so the second meets the same
      // render as the first.
      await act(async () => {
        void result().submitCardDetails(card);
        void result().submitCardDetails(card);
      });
      await act(backEnd.settle);
      const { payfortHtml, saveCardToken } = result();
      expect(payfortHtml !== undefined).toBe(!goesThroughBackEnd);
      // As the hidden web view does.
      const isRefused = cardNumber.endsWith('0002');
      // An undefined answer stands for a refusal. The token is random, so the same number brings
      // another token when it is saved again and cannot be recognised by it.
      const answer = isRefused ? undefined : { status: '52', token_name: `token-${Math.random()}` };
      if (payfortHtml) await act(async () => saveCardToken(answer, card));
      await act(backEnd.settle);
    };
    return { result, save, onSuccessCallback };
  }

  test('that the gateway refuses is not saved, and another one is', async () => {
    const { result, save, onSuccessCallback } = await openNewCard();
    await save('4000000000000002');
    expect(result().hasError).toBe(true);
    expect(await countCalls('POST')).toBe(0);

    await act(async () => result().reload());
    await act(async () => result().onToggleClick(NOTIFY_ME));
    await save('4111111111111111');
    expect(onSuccessCallback).toHaveBeenCalledTimes(1);
    // A newly opened hook shows what is stored: the 3 cards from before and the new one, which is
    // the selected and preferred card. Only NOTIFY_ME was switched before saving, hence autoPay is
    // false.
    const { listed, result: cards } = await openCards();
    expect(listed()).toHaveLength(4);
    expect(cards().selectedCard).toMatchObject({
      cardNumber: '4111 **** **** 1111',
      default: true,
      notifyMe: true,
      autoPay: false,
    });
  });

  test('is saved once when it is not known whether it was', async () => {
    const { result, save, onSuccessCallback } = await openNewCard();
    const lost = { path: PATH, method: 'POST', status: 502, isCarriedOut: true, times: 1 };
    await backEnd.tell('faults', lost);
    // The card is stored although the POST answers 502, and the look that could prove it fails
    // too, so an error is all the hook can report.
    await loseTheLook();
    await save('4111111111111111');
    expect(result().hasError).toBe(true);
    await act(async () => result().reload());

    // Another card is another change.
    await backEnd.tell('faults', { path: PATH, method: 'POST', status: 400, times: 1 });
    await save('5555555555554444');
    expect(result().hasError).toBe(true);
    expect(onSuccessCallback).not.toHaveBeenCalled();
    await act(async () => result().reload());

    // The first attempt has already stored this card. Saving it again must succeed without adding
    // a second one, and the card refused in between adds none: 3 + 1 = 4.
    await save('4111111111111111');
    expect(onSuccessCallback).toHaveBeenCalledTimes(1);
    expect((await openCards()).listed()).toHaveLength(4);
  });
});
