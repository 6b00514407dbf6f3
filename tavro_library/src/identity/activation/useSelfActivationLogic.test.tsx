/*
 * Follows the activation of a paid eSIM line through the national login, with the sandbox playing
 * both the back end and the login's web page. The tests submit the personal details, log in on the
 * page with plain requests, and bring the resulting token back to the hook. A map takes the place
 * of the app's storage, which lets a second hook find what the first one left.
 */
import { act, type ReactNode } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { updateConfigs } from '../../foundation/configuration/configs';
import { FeedbackProvider } from '../../foundation/holders/feedback';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { renderHook } from '../../foundation/testing/renderHook';
import {
  type PendingSelfActivationRequest,
  useSelfActivationLogic,
} from './useSelfActivationLogic';

const backEnd = startBackEnd(startSandbox);
// The login's address points into the sandbox, so `logIn` can really post to the page that the
// hook links to.
beforeEach(() =>
  updateConfigs({
    selfActivation: {
      apikey: 'a key&',
      systemId: 'S',
      destinationURL: `${backEnd.address()}/outside/national-login`,
      callbackUrl: `${backEnd.address()}/outside/national-login/done`,
    },
  }),
);

const named = (values: Record<string, string>) =>
  Object.entries(values).map(([name, value]) => ({ name, value }));
/**
 * Holds just what an order needs: `imsi`, `iccid` and both order ids. It has no number, so the one
 * in `checkoutInfo` has to be used.
 */
const cart = {
  id: 'CART',
  status: 'submitted',
  cartItem: [
    {
      product: {
        name: 'Smart 30',
        productOrderItem: [{ productOrderId: 'ORD-1', orderItemId: 'ITEM-1' }],
      },
      cartItem: [{ product: { productCharacteristic: named({ imsi: '420', iccid: '8996' }) } }],
    },
  ],
};
const form = { idNumber: '1012345678', idNumberType: '1', nationality: '113' };
const checkoutInfo = { msisdn: '966512345678', isEsim: true };

const Providers = ({ children }: { children: ReactNode }) => (
  <FeedbackProvider>{children}</FeedbackProvider>
);

/**
 * Passing the same map to a second call acts out a return to the app after its page was left.
 */
const open = async (stored = new Map<string, PendingSelfActivationRequest | null>()) => {
  const { result } = await renderHook(
    useSelfActivationLogic,
    {
      translator: String,
      language: 'en',
      shoppingCartId: 'CART',
      shouldFetchDropdowns: false,
      loadData: (key: string) => stored.get(key),
      saveData: (key: string, value: PendingSelfActivationRequest | null) =>
        void stored.set(key, value),
    },
    Providers,
  );
  return { result, stored };
};

/** What a person does on the government's page; gives the token that it ends with. */
const logIn = async (link: string) => {
  const session = new URL(link).searchParams.get('sessionId');
  // The redirect isn't followed, because the token is read from its `location` header.
  const { headers } = await fetch(`${backEnd.address()}/outside/national-login/${session}`, {
    method: 'POST',
    redirect: 'manual',
  });
  return new URL(headers.get('location') ?? '').searchParams.get('iamtoken') ?? '';
};

test('a line is activated by a login, also when the page of the app was left for it', async () => {
  await backEnd.tell('faults', { path: 'shopping-carts/CART', body: cart });
  await backEnd.tell('faults', { path: 'validateBiometricData', body: { status: 'success' } });
  const { result, stored } = await open();
  const openPage = jest.fn();
  const submit = () =>
    result().submitPersonalDetails({ form, checkoutInfo, onSuccessCallback: openPage });
  // A double submit must open one session only.
  await act(() => Promise.all([submit(), submit()]));
  expect(await backEnd.getCalls('/session')).toHaveLength(1);
  const link = result().governmentLink ?? '';
  expect(openPage).toHaveBeenCalledWith(link);
  // The link is expected to hold the configured key character for character, its space and `&`
  // included.
  expect(link).toContain('&apikey=a key&&systemId=S&lang=en');
  expect(result().orderDetails).toMatchObject({ orderId: 'ORD-1', msisdn: '966512345678' });

  const later = await open(stored);
  const iamToken = await logIn(link);
  const onActivated = jest.fn();
  // The stored login belongs to another session, so it must fail without sending the token to any
  // order.
  await act(() => later.result().retrieveStoreData(iamToken, 'another session', onActivated));
  expect(later.result().operationFailed).toBe(true);
  expect(await backEnd.getCalls('order/')).toEqual([]);

  const verify = () =>
    result().triggerGovernmentAuthVerification({ iamToken, onSuccessCallback: onActivated });
  // Two verifications at once must lead to one call for the order and one callback. After that the
  // stored login is overwritten with null.
  await act(() => Promise.all([verify(), verify()]));
  expect(onActivated).toHaveBeenCalledTimes(1);
  expect([...stored.values()]).toEqual([null]);
  const [call, ...others] = await backEnd.getCalls('order/ORD-1');
  expect(others).toEqual([]);
  expect(call?.body).toMatchObject({
    iamToken,
    exceptionFlag: '9',
    customerIdNumber: form.idNumber,
  });
});

test('an order that is still on its way opens no login, and a reset starts over', async () => {
  // Takes the order ids out of the item. Together with the status `paymentProcessing`, this makes
  // the cart count as one whose order is still to come.
  const [{ product, ...item }] = cart.cartItem as [(typeof cart.cartItem)[0]];
  await backEnd.tell('faults', {
    path: 'shopping-carts/CART',
    body: {
      ...cart,
      status: 'paymentProcessing',
      cartItem: [{ ...item, product: { name: product.name } }],
    },
  });
  const { result } = await open();
  await act(() => result().submitPersonalDetails({ form, checkoutInfo }));
  // One missing order raises both flags, though no session was asked for.
  expect(result()).toMatchObject({ hasOrdersError: true, hasPersonalDetailSubmitError: true });
  expect(await backEnd.getCalls('session')).toEqual([]);
  await act(async () => result().reset());
  expect(result()).toMatchObject({ hasGenericError: false, orderDetails: undefined });
});
