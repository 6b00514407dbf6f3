/*
 * Checks the hooks behind the help page and its chat against a sandbox back end. Faults told to
 * the back end make a single answer fail, so that each test can follow a failure with a successful
 * attempt and count the requests between them. The chat itself is replaced by a mock, whose
 * arguments show which token and user it was opened with.
 */
import { act } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { SystemEnum } from '../foundation/configuration/clientValues';
import { updateConfigs } from '../foundation/configuration/configs';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { useHelpContentLogic } from './useHelpContentLogic';
import { type InitializeChat, useKhorosIntegration } from './useKhorosIntegration';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

test('a help page that failed to load is asked for again, and drafts are passed over', async () => {
  // The page in this answer has no id, so the loader finds none that it can use and rejects,
  // although the request itself succeeded.
  await backEnd.tell('faults', { path: 'help-page', body: [{ banner: {} }], times: 1 });
  const loading = { onLoadingStart: jest.fn(), onLoadingDone: jest.fn() };
  const { result, until } = await renderHook(useHelpContentLogic, { language: 'en', ...loading });
  await until(({ hasError }) => hasError);
  expect(result().content).toBeUndefined();
  await act(async () => result().tryAgain());
  await until(({ content }) => content !== undefined);
  // The title is the translation key: the first entry is a troubleshooting one, and in the app its
  // own title gives way to the translated one.
  expect(result().content?.tabCommunity[0]?.title).toBe('helpPage.troubleShooting.option.title');
  expect(await backEnd.getCalls('help-page')).toHaveLength(2);
  expect(loading.onLoadingStart).toHaveBeenCalledTimes(2);
  expect(loading.onLoadingDone).toHaveBeenCalledTimes(2);
});

const openChat = async (initKhorosChat: InitializeChat) => {
  const onErrorOpeningChat = jest.fn();
  const { result } = await renderHook(
    useKhorosIntegration,
    { platform: 'ios', initKhorosChat, onErrorOpeningChat },
    SessionProvider,
  );
  return { open: () => act(() => result().fetchKhorosJwt()), onErrorOpeningChat };
};

test('the chat opens under the name of its user, with one token for all openings', async () => {
  await signIn(backEnd, '966500000001');
  const init = jest.fn<void, Parameters<InitializeChat>>();
  const { open, onErrorOpeningChat } = await openChat(init);

  await backEnd.tell('faults', { path: 'khorosToken', status: 500, times: 1 });
  await open();
  // Without a token the chat still opens, but with blanks for the token and for all four details
  // of the user.
  expect(init.mock.lastCall?.slice(0, 5)).toEqual(['', '', '', '', '']);

  await open();
  await open();
  // Three openings make two requests: the failed one and the one that brought the token, which the
  // third opening uses again.
  expect(await backEnd.getCalls('khorosToken')).toHaveLength(2);
  const [token, ...user] = init.mock.lastCall ?? [];
  expect(token).toBeTruthy();
  expect(init.mock.calls[1]?.[0]).toBe(token);
  expect(user.slice(0, 4)).toEqual(['sso-0001', '966500000001', 'Noura', '']);

  // The sixth argument is a callback by which the chat reports how opening went: true counts as an
  // error, false does not.
  await act(async () => init.mock.lastCall?.[5](false));
  expect(onErrorOpeningChat).not.toHaveBeenCalled();
  await act(async () => init.mock.lastCall?.[5](true));
  expect(onErrorOpeningChat).toHaveBeenCalledTimes(1);

  // Whoever signs in next on the same phone is somebody else.
  await act(() => signIn(backEnd, '966500000002'));
  await open();
  // A token kept from the earlier user would open the chat under the wrong name, so the change of
  // user has to bring a new one.
  expect(init.mock.lastCall?.[0]).not.toBe(token);
});

test('a chat that breaks while it opens counts as failed; on the portal only users have one', async () => {
  const init = jest.fn(() => {
    throw new Error('No chat');
  });
  const { open, onErrorOpeningChat } = await openChat(init);
  await open();
  expect(onErrorOpeningChat).toHaveBeenCalledTimes(1);
  // Nobody is signed in here. On the portal that keeps the chat from being started, hence still
  // one call after the second opening.
  updateConfigs({ system: SystemEnum.WebPortal });
  await open();
  expect(init).toHaveBeenCalledTimes(1);
});
