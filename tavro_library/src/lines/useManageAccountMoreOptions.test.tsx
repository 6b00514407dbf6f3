/*
 * Tests the options of a line against a sandbox back end, through the real hook and its requests.
 * Each test opens the screen with openScreen, which signs in, renders the hook under the wanted
 * toggles and waits for the first load. It then acts through press, which reads the newest result
 * and waits until loading is over. Faults, pending orders and the clock are set on the back end,
 * mostly before the screen is opened, because the statuses are loaded on opening. A second
 * openScreen shows what a later visit would find.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import { checkoutCartWithoutPayment } from '../checkout/checkoutCartWithoutPayment';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import {
  MoreOptionActionEnum,
  ProductActionEnum,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';
import { buildCorvelListCart } from './lineCarts';
import { getActionsWarningMessage } from './moreOptions';
import { toNumberItem } from './serviceLists';
import { useManageAccountMoreOptions } from './useManageAccountMoreOptions';

const backEnd = startBackEnd(startSandbox);
// The session is shared by the whole module, so it is ended after each test to keep one user's
// lines out of the next test.
afterEach(signOut);

const { CONTROL, CONTROL_LITE, TOO } = MoreOptionActionEnum;
const { INTERNATIONAL_CALLS, INTERNATIONAL_SMS, BLOCK_ALL_OPTIONS } = ProductActionEnum;
/** No service, a barring of calls, and the call control with a list. */
const [NOURA, HUDA, TURKI] = ['966500000001', '966500000010', '966500000021'] as const;
/**
 * Selected while NOURA is signed in, to stand for a line that isn't the user's own.
 */
const FAISAL = '966500000002';

/**
 * The third argument lets the selected line differ from the one that signs in; by default they are
 * the same.
 */
async function openScreen(msisdn: string, flags = {}, selectedNumber = msisdn) {
  // Signing in comes first, since the hook compares the selected number with the session from its
  // first render on.
  await act(() => signIn(backEnd, msisdn));
  // The flags come last, so a test can switch off what is on by default here.
  const toggles = {
    ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
    enableCorvelControl: true,
    enableTransferOfOwnership: true,
    ...flags,
  };
  const Providers = ({ children }: { children: ReactNode }) => (
    <FeatureTogglesContext value={toggles}>
      <SessionProvider>{children}</SessionProvider>
    </FeatureTogglesContext>
  );
  // A plain variable that the loading callbacks keep up to date, so that waiting needs no look
  // into the hook.
  let isLoading = false;
  const options = {
    selectedNumber,
    language: 'en',
    onLoadingStart: () => void (isLoading = true),
    onLoadingDone: () => void (isLoading = false),
    onBasketCreateCallback: jest.fn(),
    openExternalUrl: jest.fn(),
  };
  const { result, until } = await renderHook(useManageAccountMoreOptions, options, Providers);
  await until(() => !isLoading);
  return {
    ...options,
    result,
    /** Acts, and waits until nothing is under way any more. */
    press: async (action: (shown: ReturnType<typeof result>) => unknown) => {
      // The action is handed the result as it is at the time of the press. It isn't awaited; the
      // wait below ends when the hook reports that loading is done.
      await act(async () => void action(result()));
      await until(() => !isLoading);
    },
    statuses: () => Object.fromEntries(result().actions.map(({ id, status }) => [id, status])),
  };
}

const cartOf = (action: string, id: string) => [
  { id: 'C', cartItem: [{ action, product: { id } }] },
];
const FULL = 'SRV1110006741';
const VOICE = 'SRV1110006554';

// The list holds the statuses of control and controlLite with both on offer. The last value is
// what controlLite shows when the call control is switched off: an order for FULL then reads
// inProgress there, but a subscribed call control reads notDefined.
test.each([
  ['no service', NOURA, undefined, ['notDefined', 'notDefined'], 'notDefined'],
  ['a barring', HUDA, undefined, ['notDefined', 'subscribed'], 'subscribed'],
  ['the call control', TURKI, undefined, ['subscribed', 'notDefined'], 'notDefined'],
  ['the call control on its way', HUDA, FULL, ['inProgress', 'notDefined'], 'inProgress'],
  ['a barring on its way', TURKI, VOICE, ['notDefined', 'inProgress'], 'inProgress'],
])('a line with %s', async (_what, msisdn, pending, [control, controlLite], alone) => {
  // Answers the request for pending carts with one that adds the given product, so the line looks
  // as if it had an order under way.
  if (pending)
    await backEnd.tell('faults', {
      path: 'type=manage_barring',
      status: 200,
      body: cartOf('add', pending),
    });
  const full = await openScreen(msisdn);
  expect(full.statuses()).toEqual({ control, controlLite, transferOfOwnership: 'notDefined' });
  // Without the call control only controlLite is left; the transfer goes too, although its toggle
  // is still on.
  const lite = await openScreen(msisdn, { enableCorvelControl: false });
  expect(lite.statuses()).toEqual({ controlLite: alone });
});

test('barrings are switched with a code, once for two presses', async () => {
  const { result, press, statuses } = await openScreen(NOURA);
  await press(({ handlePressOption }) => handlePressOption(CONTROL_LITE));
  // Keeps the ids of the rows that are switched on, in the order they are shown.
  const switchesOn = () =>
    result().selectedAction?.productActions.flatMap(({ id, isActive }) => (isActive ? [id] : []));
  const toggle = (id: ProductActionEnum) => press(({ onToggleOption }) => onToggleOption(id));

  // Switched on and off again, the rows equal those that were loaded, so there is nothing to
  // confirm.
  await toggle(INTERNATIONAL_SMS);
  expect(result().isConfirmButtonActive).toBe(true);
  await toggle(INTERNATIONAL_SMS);
  expect(result().isConfirmButtonActive).toBe(false);
  await toggle(INTERNATIONAL_CALLS);
  await toggle(INTERNATIONAL_SMS);
  // With both single barrings on, the row for blocking everything comes on by itself. Switching
  // one off takes that row with it and leaves the other barring on.
  expect(switchesOn()).toEqual([INTERNATIONAL_CALLS, INTERNATIONAL_SMS, BLOCK_ALL_OPTIONS]);
  await toggle(INTERNATIONAL_SMS);
  expect(switchesOn()).toEqual([INTERNATIONAL_CALLS]);
  await toggle(BLOCK_ALL_OPTIONS);

  // The first press runs inside act, so the hook has rendered again as loading before the second.
  // That one calls the newest handler, which turns it away.
  const twice = (pressed: () => void) => async () => {
    await act(async () => void pressed());
    pressed();
  };
  await press(() => twice(() => result().onConfirm())());
  expect(await backEnd.getCalls('service/validate')).toHaveLength(1);
  const code = await backEnd.getCode(NOURA);
  await press(() => twice(() => result().onConfirmOtp(code))());
  expect(result()).toMatchObject({ isSuccess: true, hasError: false });
  expect(await backEnd.getCalls('service/submit')).toHaveLength(1);
  // The statuses aren't loaded again after a success, so the open screen still shows the old one
  // and only a new visit shows the barring.
  expect(statuses().controlLite).toBe('notDefined');
  expect((await openScreen(NOURA)).statuses().controlLite).toBe('subscribed');
});

test('the call control takes the place of a barring', async () => {
  const { result, press, onBasketCreateCallback } = await openScreen(HUDA);
  await press(({ handlePressOption }) => handlePressOption(CONTROL));
  // The button is active without any change, as only controlLite asks for one. The two actions for
  // managing and ending are absent because the call control isn't subscribed yet.
  expect(result()).toMatchObject({
    isConfirmButtonActive: true,
    confirmActions: [],
    selectedAction: { productPrice: { currentValue: 9 }, managementData: { countries: [] } },
  });
  await press(({ onConfirm }) => onConfirm());
  expect(onBasketCreateCallback).toHaveBeenCalledTimes(1);
  expect(onBasketCreateCallback).toHaveBeenCalledWith(expect.anything(), CONTROL, undefined);
  // The second call is the one of interest. The default keeps a missing call from throwing here,
  // so the expectation below fails instead.
  const [, { body } = { body: undefined }] = await backEnd.getCalls('shopping-carts');
  // One cart both adds the call control and deletes the barring, which is named by its instance.
  expect(body).toMatchObject({
    type: 'manage_barring',
    cartItem: [
      { action: 'add', product: { id: FULL } },
      { action: 'delete', product: { id: VOICE, productCharacteristic: [{ value: 'INS-0010' }] } },
    ],
  });
});

test('who goes back while a basket is made isn’t led on to pay for it', async () => {
  const { result, press, onBasketCreateCallback } = await openScreen(NOURA);
  await press(({ handlePressOption }) => handlePressOption(CONTROL));
  // The delay keeps the basket request open long enough to go back in the meantime.
  await backEnd.tell('faults', { method: 'POST', path: 'shopping-carts', delay: 50 });
  // Plain act instead of press, since press would wait until the basket is made.
  await act(async () => result().onConfirm());
  await press(({ clearSelectedAction }) => clearSelectedAction());
  // Lets the late answer come in; without this the last check could pass merely by being too
  // early.
  await act(backEnd.settle);
  expect(result().selectedAction).toBeUndefined();
  expect(onBasketCreateCallback).not.toHaveBeenCalled();
});

test('who has the call control manages its list, or ends it after a question', async () => {
  const { result, press, onBasketCreateCallback } = await openScreen(TURKI);
  await press(({ handlePressOption }) => handlePressOption(CONTROL_LITE));
  // Opening the barrings still works for this line, but with a warning that the call control is
  // subscribed.
  const { selectedAction: lite } = result();
  expect(lite && getActionsWarningMessage(lite)).toMatch(/alreadySubscribed.control$/);
  await press(({ clearSelectedAction }) => clearSelectedAction());

  await press(({ handlePressOption }) => handlePressOption(CONTROL));
  const { selectedAction: control } = result();
  expect(control?.managementData).toEqual({
    id: ServiceManagementTabEnum.WHITELIST,
    initialListType: 'white',
    countries: ['AE', 'EG'],
    numbers: ['966500000022', '966500000023', '201001234567'],
    offerInstanceId: 'INS-0021',
  });
  await press(({ confirmActions: [, manage] }) => manage?.onPress(CONTROL));
  expect(result().managingService).toBe(CONTROL);
  // The first step back leaves only the managing, and the option stays open.
  await press(({ clearSelectedAction }) => clearSelectedAction());
  expect(result()).toMatchObject({ managingService: undefined, selectedAction: { id: CONTROL } });

  // Pressing this opens the question and orders nothing. The basket follows on the question's
  // first action, with 'delete' as the third argument.
  await press(({ confirmActions: [end] }) => end?.onPress(CONTROL));
  expect(result().confirmationModal.isOpen).toBe(true);
  expect(onBasketCreateCallback).not.toHaveBeenCalled();
  await press(({ confirmationModal }) => confirmationModal.content.actions[0]?.onPress());
  expect(onBasketCreateCallback).toHaveBeenCalledWith(expect.anything(), CONTROL, 'delete');
});

test('a list can not be changed again until the last change of it is there', async () => {
  await signIn(backEnd, TURKI);
  const numbers = [toNumberItem('966500000022')];
  const cart = buildCorvelListCart(getSession(), ServiceManagementTabEnum.WHITELIST, numbers, {
    countries: [],
    numbers: [],
    offerInstanceId: 'INS-0021',
  });
  // The change is ordered before the screen is opened, so its statuses already show it under way.
  await checkoutCartWithoutPayment(cart, getSession(), 'en');
  const { result, press, statuses } = await openScreen(TURKI);
  expect(statuses().control).toBe('inProgress');
  await press(({ handlePressOption }) => handlePressOption(CONTROL));
  expect(result()).toMatchObject({
    confirmActions: [],
    selectedAction: { wasAlreadyRequested: CONTROL },
  });

  // Time has to pass on the back end before the order is carried out. A new screen then shows both
  // actions again and the list with its one number.
  await backEnd.tell('clock', { forward: 5 });
  const next = await openScreen(TURKI);
  await next.press(({ handlePressOption }) => handlePressOption(CONTROL));
  expect(next.result()).toMatchObject({
    confirmActions: [{}, {}],
    selectedAction: { managementData: { numbers: ['966500000022'] } },
  });
});

test('only the line that signed in can be changed or handed over', async () => {
  const { result, press } = await openScreen(NOURA, {}, FAISAL);
  // The transfer isn't offered for another's line. The two call options are listed, but pressing
  // one only reports the invalid number.
  expect(result().actions.map(({ id }) => id)).toEqual([CONTROL, CONTROL_LITE]);
  await press(({ handlePressOption }) => handlePressOption(CONTROL_LITE));
  expect(result()).toMatchObject({ isInvalidNumber: true, selectedAction: undefined });
});

test('a web page can take the place of the call control, for every line', async () => {
  updateConfigs({ corvelPortal: { production: 'https://real', test: 'https://test' } });
  const { result, press, openExternalUrl } = await openScreen(
    NOURA,
    { isTvr9886Enabled: true },
    FAISAL,
  );
  await press(({ handlePressOption }) => handlePressOption(CONTROL));
  // The test address is opened, as the environment here isn't production. The web page is chosen
  // before the check of the number, so another line isn't turned down.
  expect(openExternalUrl.mock.calls).toEqual([['https://test']]);
  expect(result().isInvalidNumber).toBe(false);
});

test('an order in the way keeps a line from being handed over', async () => {
  const { result, press } = await openScreen(NOURA);
  await press(({ handlePressOption }) => handlePressOption(TOO));
  // Confirming a transfer moves on to managing it; whether it is possible was already checked when
  // the option was pressed.
  await press(({ onConfirm }) => onConfirm());
  expect(result()).toMatchObject({ managingService: TOO, hasTransferError: false });

  await backEnd.tell('faults', {
    path: '/order',
    status: 200,
    body: [{ state: 'OPEN.PROCESSING' }],
  });
  const other = await openScreen(NOURA);
  await other.press(({ handlePressOption }) => handlePressOption(TOO));
  expect(other.result()).toMatchObject({ hasTransferError: true, selectedAction: undefined });
});

test.each([
  ['orders on their way', 'type=manage_barring'],
  ['services', `subscription/${NOURA}/products`],
  ['texts', 'product-catalog/product'],
  ['price', `offers/${FULL}`],
])('says so when the %s can not be read', async (_what, path) => {
  // Set before opening, so it can strike the first load or the one after the press. If the
  // statuses fail, no option is on offer and the press does nothing; either way hasError is set
  // and nothing is selected.
  await backEnd.tell('faults', { path, status: 500 });
  const { result, press } = await openScreen(NOURA);
  await press(({ handlePressOption }) => handlePressOption(CONTROL));
  expect(result()).toMatchObject({ hasError: true, selectedAction: undefined });
});
