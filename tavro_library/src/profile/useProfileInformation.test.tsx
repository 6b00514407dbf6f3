/*
 * Runs the whole profile hook against the sandbox back end: its tabs, its loads, and the changes
 * of details and preferences. Most tests sign in, render the hook with fixed feature toggles and
 * read what the first tab shows, while one uses the real toggles provider to cover flags that
 * arrive late. Faults told to the back end delay an answer, lose it or make a load fail. Many
 * checks compare what the hook shows with the calls that were sent or with another load, since a
 * change has to hold on both sides.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { useSavedAddresses } from '../delivery/useSavedAddresses';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { updateConfigs } from '../foundation/configuration/configs';
import { FEATURE_FLAG_KEYS } from '../foundation/flags/featureFlags';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
  FeatureTogglesProvider,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import {
  getSession,
  selectAccountOrSubscription,
  setSession,
} from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { MediumTypeEnum, ProfileCategoriesEnum } from '../foundation/values/profile';
import { TicketRefDataEnum } from '../foundation/values/tickets';
import { useProfileInformation } from './useProfileInformation';
import { useTicketDropdownValues } from './useTicketDropdownValues';

const backEnd = startBackEnd(startSandbox);
afterEach(signOut);

/**
 * The first and last are numbers to sign in with; the two between are subscriptions to select once
 * signed in as NOURA.
 */
const [NOURA, FAISALS_LINE, TABLET, GUEST] = [
  '966500000001',
  'SUB-0002',
  'SUB-0003',
  '966500000004',
];

async function open({
  msisdn = NOURA,
  hasMoreTabs = true,
  initialCategory = undefined as ProfileCategoriesEnum | undefined,
} = {}) {
  await signIn(backEnd, msisdn);
  // Both optional tabs hang on one switch here, so a customer with an account gets four tabs or
  // two.
  const flags = {
    ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
    enableProfileDocuments: hasMoreTabs,
    enableManageCommunicationPreferences: hasMoreTabs,
  };
  const Providers = ({ children }: { children: ReactNode }) => (
    <FeatureTogglesContext value={flags}>
      <SessionProvider>{children}</SessionProvider>
    </FeatureTogglesContext>
  );
  const { result } = await renderHook(
    useProfileInformation,
    { language: 'en', initialCategory },
    Providers,
  );
  await act(backEnd.settle);
  // Maps each id in the first tab to its text, reading the latest result on each call. Before
  // anything is loaded it gives an empty object.
  const details = () =>
    Object.fromEntries(
      (result().profileCategories[0]?.content ?? []).map(({ id, text }) => [id, text]),
    );
  return {
    result,
    details,
    // This waits for the handler alone and not for the back end to settle, so work that the
    // handler leaves running may still be under way.
    edit: (...change: Parameters<ReturnType<typeof result>['handleEditPersonalField']>) =>
      act(() => result().handleEditPersonalField(...change)),
    reload: async () => {
      await act(async () => result().handleTryAgain());
      await act(backEnd.settle);
    },
    select: async (id: string) => {
      await act(async () => selectAccountOrSubscription(id));
      await act(backEnd.settle);
    },
  };
}

// The guest has the toggles on but still gets two tabs, because the role decides as well. Where
// the documents tab that was asked for isn't offered, no tab is selected.
test.each([
  { msisdn: NOURA, hasMoreTabs: true, count: 4, selected: 'documents' },
  { msisdn: NOURA, hasMoreTabs: false, count: 2, selected: undefined },
  { msisdn: GUEST, hasMoreTabs: true, count: 2, selected: undefined },
])('$msisdn has $count tabs', async ({ count, selected, ...who }) => {
  const { result } = await open({ ...who, initialCategory: ProfileCategoriesEnum.DOCUMENTS });
  const tabs = result().profileCategories;
  expect(tabs).toHaveLength(count);
  expect(tabs.find(({ isSelected }) => isSelected)?.id).toBe(selected);
});

// The real provider is needed here: with the fixed toggles of the other tests there would be no
// time at which the flags are unknown.
test('a page that is drawn before the flags are known follows them', async () => {
  await signIn(backEnd, NOURA);
  updateConfigs({ featureTogglesKey: 'environment', language: LanguageEnum.AR });
  await backEnd.tell('flags', {
    [FEATURE_FLAG_KEYS.isTvr4942Enabled]: true,
    [FEATURE_FLAG_KEYS.isTvr6179Enabled]: true,
  });
  const Providers = ({ children }: { children: ReactNode }) => (
    <FeatureTogglesProvider>
      <SessionProvider>{children}</SessionProvider>
    </FeatureTogglesProvider>
  );
  // Addresses and ticket values are loaded beside the profile, so that their queries can be
  // checked on the same page.
  const usePage = () => {
    useSavedAddresses({ onLoaded: () => {} });
    useTicketDropdownValues({ valuesToFetch: [TicketRefDataEnum.PRIORITY_DATA] });
    return useProfileInformation({ language: 'ar' });
  };
  const { until } = await renderHook(usePage, undefined, Providers);
  // The page may begin with two tabs. Four appear only if the tabs aren't fixed before the flags
  // are known.
  await until(({ profileCategories }) => profileCategories.length === 4);
  await act(backEnd.settle);
  const findQueries = async (path: string) =>
    (await backEnd.getCalls(path)).map(({ query }) => query);
  expect(await findQueries('/address')).toContainEqual(expect.stringContaining('preferred=true'));
  // The exact match also proves that the reference data was asked for once, and in Arabic.
  expect(await findQueries('referenceData')).toEqual([expect.stringContaining('language=ar')]);
});

test('details are changed, show at once, and are still there after another load', async () => {
  const { result, details, edit, reload } = await open();
  expect(details()).toEqual({
    alias: 'Noura',
    name: 'Noura Al-Harbi',
    birthDate: '1988-04-15',
    emailAddress: 'noura@example.com',
    phoneNumber1: NOURA,
  });
  expect(result().profileCategories[0]?.addresses).toHaveLength(1);

  // The e-mail address and the birth date go out with the contact, the alias through a cart, so
  // both ways of changing a detail are covered.
  const onSuccess = jest.fn();
  await edit('emailAddress', 'noura@tavro.example', onSuccess);
  await edit('birthDate', '1988-05-03', onSuccess);
  await edit('alias', 'Mum', onSuccess);
  expect(onSuccess).toHaveBeenCalledTimes(3);
  const changed = { alias: 'Mum', birthDate: '1988-05-03', emailAddress: 'noura@tavro.example' };
  expect(details()).toMatchObject(changed);

  // The alias change starts a token refresh without waiting for it; it has to end before the
  // reload and before the session is read.
  await act(backEnd.settle);
  await reload();
  expect(details()).toMatchObject(changed);
  // The name has to arrive in the session too, as other readers of the line take it from there.
  expect(getSession().accountSubscriptions[0]?.alias).toBe('Mum');
});

test('what was refused stays as it was, and never travels along with the next change', async () => {
  const { result, details, edit } = await open();
  const onError = jest.fn();
  await edit('emailAddress', 'no address', undefined, onError);
  expect(onError).toHaveBeenCalledWith('emailAddress');
  expect(result().hasError.edit).toBe(true);
  await act(async () => result().handleResetError());
  expect(result().hasError.edit).toBe(false);

  // An edit sends the whole contact, so a refused address that had been kept would go out with
  // this birth date.
  await edit('birthDate', '1988-05-03');
  expect(details()).toMatchObject({ emailAddress: 'noura@example.com', birthDate: '1988-05-03' });
});

// The trailing $ ties the fault to the end of the path. It is taken off again before the calls are
// looked up.
test.each([
  { field: 'emailAddress', path: 'contact$', method: 'PATCH' },
  { field: 'alias', path: 'checkout/submit', method: 'POST' },
])('a change of $field whose answer was lost is made once', async ({ field, path, method }) => {
  const { details, edit } = await open();
  // With isCarriedOut the back end makes the change and still answers 500, so the client has to
  // find out that it was made instead of sending it again.
  await backEnd.tell('faults', { path, method, status: 500, isCarriedOut: true });
  await edit(field, 'noura@tavro.example');
  expect(details()[field]).toBe('noura@tavro.example');
  const sent = (await backEnd.getCalls(path.replace('$', ''))).filter(
    (call) => call.method === method,
  );
  // One call shows that the change wasn't repeated; the detail above shows that it still counted
  // as done.
  expect(sent).toHaveLength(1);
});

test('a change on one line never lands on another', async () => {
  const { result, details, select } = await open();
  await select(FAISALS_LINE);
  expect(details()).toMatchObject({ alias: 'Faisal', name: 'Faisal Al-Harbi', emailAddress: '' });
  expect(details().activationCode).toBeDefined();

  // The delay holds the answer back long enough for another line to be selected while the edit is
  // under way.
  await backEnd.tell('faults', { path: 'contact$|shopping-carts$', delay: 100, times: 2 });
  // The handler is taken while the first line is in view, so it goes on working for that line
  // after the switch.
  const { handleEditPersonalField } = result();
  const onSuccess = jest.fn();
  await act(async () => {
    const changed = handleEditPersonalField('emailAddress', 'faisal@example.com', onSuccess);
    selectAccountOrSubscription(TABLET);
    await changed;
  });
  await act(backEnd.settle);
  // The line that was edited is no longer in view, so its success isn't reported and the tablet's
  // address stays empty.
  expect(onSuccess).not.toHaveBeenCalled();
  expect(details()).toMatchObject({ alias: 'Tablet', emailAddress: '' });
  // The change itself was carried out, and it shows once its own line is selected again.
  await select(FAISALS_LINE);
  expect(details()).toMatchObject({ alias: 'Faisal', emailAddress: 'faisal@example.com' });

  // The account itself has no name to change.
  await select('ACC-1001');
  expect(details()).toMatchObject({ name: 'Noura Al-Harbi', emailAddress: 'noura@example.com' });
  expect(details().alias).toBeUndefined();
});

test('customers see their own profile, and nobody’s as empty, if the token doesn’t say whose the lines are', async () => {
  const { result, details, select } = await open();
  const session = getSession();
  // Without an SSOId on the lines, only the session itself can say whose profile this is.
  const accountSubscriptions = session.accountSubscriptions.map((line) => ({
    ...line,
    SSOId: undefined,
  }));
  await act(async () => setSession({ ...session, accountSubscriptions }));
  await act(backEnd.settle);
  expect(details()).toMatchObject({ alias: 'Noura', name: 'Noura Al-Harbi' });
  expect(result().hasError.getInfo).toEqual({ details: false, addresses: false });
  // The owner of the tablet can't be told now, so both loads have to fail; an empty profile would
  // look like a real one.
  await select(TABLET);
  expect(result().hasError.getInfo).toEqual({ details: true, addresses: true });
});

test('saved channels are not undone by the next change of a detail', async () => {
  const { result, edit } = await open();
  // The preferences are the fourth tab, and are there only because open turns both toggles on by
  // default.
  const record = result().profileCategories[3]?.communicationPreferences;
  if (!record) throw new Error('No channels');
  // These are the fields the back end should get. The title and isConnected are added below as
  // values for display only.
  const sms = { mediumType: MediumTypeEnum.SMS, enabled: false, priority: 1, identifier: NOURA };
  await act(async () =>
    result().updateCommunicationPreferences({
      ...record,
      preferences: [{ ...sms, isConnected: true, title: 'Text messages' }],
    }),
  );
  await edit('emailAddress', 'noura@tavro.example');
  const [sent] = (await backEnd.getCalls('/contact')).filter(({ method }) => method === 'PATCH');
  expect(sent?.body).toMatchObject({ contactMedium: { preferences: [sms] } });
  // This check is needed because toMatchObject passes over extra keys, so a title that was sent
  // along would go unnoticed above.
  expect(JSON.stringify(sent?.body)).not.toContain('Text messages');
});

test('the older documents service gives the contract, which no change takes away', async () => {
  // The toggle is off in two places: at the back end, and through hasMoreTabs in the context,
  // which is what makes the details hook ask for the contract.
  await backEnd.tell('flags', { 'enable-profile-documents': false });
  const { result, edit } = await open({ hasMoreTabs: false });
  const findContract = () =>
    result().profileCategories[0]?.content?.find(({ id }) => id === 'contract');
  expect(atob(findContract()?.data ?? '')).toMatch(/^%PDF/);
  await edit('birthDate', '1988-05-03');
  // The edit replaces the contact in what is kept, and the contract beside it has to stay.
  expect(findContract()).toBeDefined();
});

test('a failed load says so where it failed, until it is tried again', async () => {
  // The pattern matches paths that end one segment after /contact/, which leaves the addresses
  // alone. The fault happens once, so the reload gets through.
  await backEnd.tell('faults', { path: '/contact/[^/]*$', status: 500, times: 1 });
  const { result, reload, details } = await open();
  expect(result().hasError.getInfo).toEqual({ details: true, addresses: false });
  await reload();
  expect(result().hasError.getInfo.details).toBe(false);
  expect(details().alias).toBe('Noura');
});
