/*
 * Drives the hook for a customer's communication channels through requests to a sandbox back end,
 * one started for the whole file. Before each test the social network is pointed at that back end
 * and the customer signs in; afterwards the customer signs out. The helper "open" renders the
 * hook, feeds saved records back into it and condenses the state into short strings that the tests
 * compare. Between steps the back end is left to settle, so a check sees the outcome of the step
 * before it.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { fetchContact } from '../foundation/calls/customerManagement';
import { updateConfigs } from '../foundation/configuration/configs';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import {
  type CommunicationPreferencesRecord,
  mapCommunicationPreferences,
} from './channelPreferences';
import { useProfileCommunicationPreferences } from './useProfileCommunicationPreferences';

const backEnd = startBackEnd(startSandbox);
const SSO_ID = 'sso-0001';

// The settings come before the sign-in, and they send the social network's endpoint to the same
// back end, so that agreeing to a connection is answered there too.
beforeEach(async () => {
  updateConfigs({
    socialNetwork: { endpoint: `${backEnd.address()}/outside/social-network`, clientId: 'tavro' },
  });
  await signIn(backEnd, '966500000001');
});
afterEach(signOut);

/**
 * Goes round the hook: the contact is fetched anew and mapped by the same function that the
 * profile's record comes from, so a check sees what the back end holds and not what the hook
 * believes.
 */
const readStored = async () =>
  mapCommunicationPreferences(await requireAnswer(fetchContact(SSO_ID)));

type Channels = ReturnType<typeof useProfileCommunicationPreferences>;

/** As the profile shows it: what is stored comes back to the unit. */
async function open(initialData?: CommunicationPreferencesRecord) {
  const onActionFinish = jest.fn();
  const onWindowTransfer = jest.fn();
  // Held in a variable because the hook's own update callback replaces it. The render function
  // reads it again each time, as a parent component would hand down its changed state.
  let record = initialData ?? (await readStored());
  const redirectUrl = `${backEnd.address()}/outside/social-network/done?comm=true`;
  const screen = await renderHook(
    () =>
      useProfileCommunicationPreferences({
        initialData: record,
        language: 'en',
        redirectUrl,
        onWindowTransfer,
        updateCommunicationPreferences: (changed) => void (record = changed),
        onActionFinish,
      }),
    undefined,
    SessionProvider,
  );
  // The first render starts requests of its own; without waiting for them the tests would look at
  // the hook before its channels are known.
  await act(backEnd.settle);
  // The hook's result is read when the operation starts, so each step gets the callbacks of the
  // latest render. Calls made within one operation share the callbacks of one render, which the
  // tests for simultaneous calls rely on.
  const run = async (operation: (channels: Channels) => unknown) => {
    await act(async () => void (await operation(screen.result())));
    await act(backEnd.settle);
  };
  return {
    run,
    result: screen.result,
    onWindowTransfer,
    /** Those that are off have a bracket. */
    shown: () =>
      screen
        .result()
        .communicationPreferences.map(({ type, isEnabled }) => (isEnabled ? type : `(${type})`))
        .join(' '),
    // An action for no particular channel has no type, which would leave two spaces:
    // "updatePreferences  error" becomes "updatePreferences error".
    ended: () =>
      onActionFinish.mock.calls.map(([{ action, actionStatus, type = '' }]) =>
        `${action} ${type} ${actionStatus}`.replace('  ', ' '),
      ),
    // Reads the record handed back by the hook, not the cards, and so shows whether a save reached
    // the owner of the data.
    kept: () => record.preferences.map(({ mediumType }) => mediumType).join(' '),
  };
}

const FIRST = 'sms email push (whatsapp) (twitter)';

test('order and switches are saved together, and only when they differ', async () => {
  const { run, result, shown, ended, kept } = await open();
  expect(shown()).toBe(FIRST);
  // The second argument is the index to move to: push goes from third to first. Moving it back to
  // index 2 restores the stored order, and with it there is nothing left to save.
  await run(({ onChangeCardOrder }) => onChangeCardOrder('push', 0));
  expect(result().isSaveEnabled).toBe(true);
  await run(({ onChangeCardOrder }) => onChangeCardOrder('push', 2));
  expect(result().isSaveEnabled).toBe(false);

  await run(({ onChangeCardOrder }) => onChangeCardOrder('push', 0));
  await run(({ onToggleSwitch }) => onToggleSwitch('sms', false));
  // Just the first PATCH is refused, so the same changes can be saved again afterwards. The failed
  // attempt must keep them, which is why saving is still enabled after it.
  await backEnd.tell('faults', { path: '/contact$', method: 'PATCH', status: 400, times: 1 });
  await run(({ onSaveChanges }) => onSaveChanges());
  expect(result().isSaveEnabled).toBe(true);
  // Two saves from the same render, neither waiting for the other, must end in a single reported
  // success.
  await run(({ onSaveChanges }) => Promise.all([onSaveChanges(), onSaveChanges()]));
  expect(result().isSaveEnabled).toBe(false);
  expect(ended()).toEqual(['updatePreferences error', 'updatePreferences success']);
  expect(kept()).toBe('push sms email whatsapp twitter');

  const [sent] = (await backEnd.getCalls('/contact')).slice(-1);
  const { preferences } = (sent?.body as { contactMedium: { preferences: object[] } })
    .contactMedium;
  // Priorities are counted anew from the position, so push at index 0 is sent with 1. Titles are
  // left out, and email goes without its identifier, since the body names one for SMS and push
  // alone.
  expect(preferences.slice(0, 3)).toEqual([
    {
      mediumType: 'push',
      enabled: true,
      priority: 1,
      isConnected: true,
      identifier: '966500000001',
    },
    {
      mediumType: 'sms',
      enabled: false,
      priority: 2,
      isConnected: true,
      identifier: '966500000001',
    },
    { mediumType: 'email', enabled: true, priority: 3, isConnected: true },
  ]);
  // A second hook starts from the stored contact, which proves that the order and the switch
  // outlasted the first one.
  expect((await open()).shown()).toBe('push (sms) email (whatsapp) (twitter)');
});

test('nothing can be saved before it is known what the channels are called', async () => {
  // The texts of the channels fail once. A channel without a text gets no card, so a save at this
  // point would have no cards to build the preferences from.
  await backEnd.tell('faults', { path: 'manage-communication', status: 500, times: 1 });
  const { run, result, shown } = await open();
  expect(result()).toMatchObject({ hasAdditionalDataFetchError: true, isSaveEnabled: false });
  await run(({ retryAdditionalDataFetch }) => retryAdditionalDataFetch());
  expect(shown()).toBe(FIRST);
});

test('an address is connected with the code sent to it, after a wrong one too', async () => {
  const { run, result, shown, ended } = await open();
  // The second argument says that the channel is connected now, so pressing asks for confirmation
  // before disconnecting; with false it opens the entry of an address instead.
  await run(({ onPressConnectButton }) => onPressConnectButton('email', true));
  expect(result().isShowingDisconnectModal).toBe(true);
  await run(({ onConfirmDisconnection }) => onConfirmDisconnection());
  expect(shown()).toBe('sms (email) push (whatsapp) (twitter)');

  await run(({ onPressConnectButton }) => onPressConnectButton('email', false));
  expect(result().isConnectingEmail).toBe(true);
  await run(({ onSubmitConnection }) => onSubmitConnection({ email: 'new@example.com' }));
  expect(result()).toMatchObject({
    isConnectingEmail: false,
    otpModalData: { isOpen: true, email: 'new@example.com', hasError: false },
  });
  const code = await backEnd.getCode('new@example.com');
  // The wrong code must differ from the one sent, whatever that is: for "0000" the test enters
  // "1111", for anything else "0000".
  await run(({ onSubmitConnection }) =>
    onSubmitConnection({ otp: code === '0000' ? '1111' : '0000' }),
  );
  expect(result().otpModalData).toMatchObject({ isOpen: true, hasError: true });
  await run(({ onSubmitConnection }) => onSubmitConnection({ otp: code }));
  expect(result().otpModalData.isOpen).toBe(false);
  expect(shown()).toBe(FIRST);
  expect(ended()).toEqual(['disconnect email success', 'connect email success']);
  expect((await readStored()).preferences[1]).toMatchObject({ identifier: 'new@example.com' });
});

test('a wrong code connects nothing, though another phone has connected another address', async () => {
  // Two hooks stand for two phones of the same customer, both starting from the same stored
  // contact.
  const [{ run, result }, otherPhone] = [await open(), await open()];
  await run(({ onPressConnectButton }) => onPressConnectButton('email', true));
  await run(({ onConfirmDisconnection }) => onConfirmDisconnection());
  await run(({ onSubmitConnection }) => onSubmitConnection({ email: 'new@example.com' }));
  await otherPhone.run(({ onSubmitConnection }) =>
    onSubmitConnection({ email: 'other@example.com' }),
  );
  const otp = await backEnd.getCode('other@example.com');
  await otherPhone.run(({ onSubmitConnection }) => onSubmitConnection({ otp }));
  // By now the stored contact has a connected email address, through the other phone. Finding one
  // there must not be taken as proof that this phone's code was right.
  await run(({ onSubmitConnection }) => onSubmitConnection({ otp: 'none' }));
  expect(result().otpModalData).toMatchObject({ isOpen: true, hasError: true });
});

test('who closes the entry while a code is checked isn’t asked for another', async () => {
  const { run, result, ended } = await open();
  await run(({ onPressConnectButton }) => onPressConnectButton('email', true));
  await run(({ onConfirmDisconnection }) => onConfirmDisconnection());
  await run(({ onPressConnectButton }) => onPressConnectButton('email', false));
  await run(({ onSubmitConnection }) => onSubmitConnection({ email: 'new@example.com' }));
  // The check is started but not awaited, so the entry closes while the answer is still on its
  // way. Returning the promise lets the step wait for that answer.
  await run(({ onSubmitConnection, onCloseConnectModal }) => {
    const checked = onSubmitConnection({ otp: 'none' });
    onCloseConnectModal();
    return checked;
  });
  expect(result()).toMatchObject({ hasConnectionError: true, otpModalData: { isOpen: false } });
  expect(ended()).toEqual(['disconnect email success']);
});

test('a new order that was not saved yet goes along with a connection', async () => {
  const { run, result, ended, shown } = await open();
  await run(({ onChangeCardOrder }) => onChangeCardOrder('whatsapp', 0));
  // The registration is answered once with 502, and the connection is still expected to be
  // reported as a success.
  const lost = { path: 'registration', status: 502, isCarriedOut: true, times: 1 };
  await backEnd.tell('faults', lost);
  await run(({ onPressConnectButton }) => onPressConnectButton('whatsapp', false));
  expect(ended()).toEqual(['connect whatsapp success']);
  // Nothing is left to save, because the new order was stored together with the connection.
  expect(result().isSaveEnabled).toBe(false);
  expect(shown()).toBe('whatsapp sms email push (twitter)');
  expect((await open()).shown()).toBe(shown());
});

test('the social network is connected with the answer to the question that was asked', async () => {
  const { run, result, ended, onWindowTransfer } = await open();
  // Plays the user who agrees on the network's page. The redirect is not followed, because the
  // code is in the query of its location header.
  const agree = async () => {
    await run(({ onPressConnectButton }) => onPressConnectButton('twitter', false));
    const [address] = onWindowTransfer.mock.lastCall ?? [];
    const init = { method: 'POST', redirect: 'manual' } as const;
    const { headers } = await fetch(address.replace('/authorize?', '/authorize/yes?'), init);
    return new URL(headers.get('location') ?? '').searchParams.get('code') ?? '';
  };
  // Two questions are asked and both are agreed to. The hook must go by the later one, so the code
  // from the earlier is refused, and that refusal must not spoil the later code.
  const earlier = await agree();
  const twitterAuthCode = await agree();
  await run(({ onSubmitConnection }) => onSubmitConnection({ twitterAuthCode: earlier }));
  expect(result().hasConnectionError).toBe(true);
  await run(({ onSubmitConnection }) => onSubmitConnection({ twitterAuthCode }));
  expect(ended()).toEqual(['connect twitter error', 'connect twitter success']);
});
