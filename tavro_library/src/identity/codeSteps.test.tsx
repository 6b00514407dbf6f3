/*
 * Runs the hooks that prove a phone number or confirm with a code against a sandbox server, and
 * checks what they send, report and leave in the session. Before each test a new cart with a card
 * code is made on the server, and cartId, basket and currentStepId feed the providers around the
 * hooks. Tests read the sent code from the sandbox, look at the requests it got, and plant faults
 * in it for delays and failures. The shared variables must be changed before a render or rerender,
 * as Providers reads them only then.
 */
import { act, type ReactNode, StrictMode } from 'react';
import { startSandbox } from '../../../sandbox/server';
import type { ShopBasketOperations } from '../catalogue/shopBasketOperations';
import {
  CheckoutBasketProvider,
  type CheckoutManager,
  CheckoutManagerProvider,
} from '../checkout/checkoutContexts';
import { createShoppingCart } from '../foundation/calls/shoppingCart';
import { updateConfigs } from '../foundation/configuration/configs';
import {
  DEFAULT_FEATURE_TOGGLES_CONTEXT,
  FeatureTogglesContext,
} from '../foundation/flags/FeatureToggles';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { SessionProvider } from '../foundation/session/SessionProvider';
import { getJWTMsisdn } from '../foundation/session/jwtMsisdn';
import { getSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { renderHook } from '../foundation/testing/renderHook';
import { signIn, signOut } from '../foundation/testing/signIn';
import { BasketTypeEnum } from '../foundation/values/basket';
import { CheckoutStepIdentifierEnum as Step } from '../foundation/values/checkout';
import { useCheckoutContactOtp } from './useCheckoutContactOtp';
import { useCheckoutDefaultOtp } from './useCheckoutDefaultOtp';
import { useCheckoutRegisteredNumberValidation } from './useCheckoutRegisteredNumberValidation';
import {
  useCheckoutServiceVerification,
  useCheckoutServiceVerificationV2,
} from './useCheckoutServiceVerification';

const backEnd = startBackEnd(startSandbox);
/** Nobody's at the operator. */
const NUMBER = '966512345678';
const CUSTOMER = '966500000001';
const HUDA = '966500000010';
/**
 * Also the base of the fault paths: with `$` added a fault hits the sending of a code, with `/`
 * added the check of one.
 */
const CREATE = 'checkout/otp';

/** Any number can be given for one. */
const CARD_CODE = 'SRV1110003101';
const PLAN = 'SRV1110002005';

let cartId = '';
const fillCart = async (offerId: string) => {
  const cartItem = [{ action: 'add' as const, product: { id: offerId } }];
  const postData = { type: BasketTypeEnum.BASKET, cartItem };
  cartId = (await requireAnswer(createShoppingCart({ postData, context: {} }))).id ?? '';
};
let currentStepId: Step | undefined;
let basket: Partial<ClientBasket> = {};
beforeEach(async () => {
  // Translating each key to itself lets the tests compare messages by key, whatever the language.
  updateConfigs({ translate: (key) => key });
  currentStepId = undefined;
  basket = { basketItems: [] };
  await fillCart(CARD_CODE);
});
// The session lives in a store outside React, so unmounting alone would leave a signed-in number
// to the next test.
afterEach(signOut);

const FLAGS = {
  ...DEFAULT_FEATURE_TOGGLES_CONTEXT,
  enableAcountContextUsersJWTExtension: true,
  isTvr3690Enabled: true,
  isTvr5493Enabled: true,
};
/**
 * The casts let the contexts carry just the fields given here; a hook that reads another one from
 * them finds undefined. There is no current step until a test sets currentStepId.
 */
const Providers = ({ children }: { children: ReactNode }) => (
  <FeatureTogglesContext value={FLAGS}>
    <SessionProvider>
      <CheckoutManagerProvider
        value={{ currentStep: currentStepId && { id: currentStepId } } as CheckoutManager}
      >
        <CheckoutBasketProvider
          value={{ basket: { id: cartId, ...basket } } as ShopBasketOperations}
        >
          {children}
        </CheckoutBasketProvider>
      </CheckoutManagerProvider>
    </SessionProvider>
  </FeatureTogglesContext>
);

const proceedCallback = jest.fn();
// The mock is shared by the tests, so calls left from an earlier one would break the checks that
// it was not called.
beforeEach(() => proceedCallback.mockClear());

const getBodies = async () => (await backEnd.getCalls(CREATE)).map(({ body }) => body);

test('a visitor proves a number, is signed in with it, and the step is done', async () => {
  const startOtpCallback = jest.fn();
  const showToastErrorCallback = jest.fn();
  const { result } = await renderHook(
    useCheckoutContactOtp,
    { language: 'en', proceedCallback, startOtpCallback, showToastErrorCallback },
    Providers,
  );
  // No number has been submitted yet, so entering a code must cause no request for one.
  await act(() => result().onSubmitOtp('1234'));
  expect(await getBodies()).toEqual([]);

  await act(() => result().onSubmitMsisdn(NUMBER));
  expect(startOtpCallback).toHaveBeenCalledWith(120);
  const code = await backEnd.getCode(NUMBER);
  // A wrong code that can't match by chance: should the real one be 0000, 1111 is sent instead.
  // One wrong entry leaves 2 attempts, so a code allows three.
  await act(() => result().onSubmitOtp(code === '0000' ? '1111' : '0000'));
  expect(result().otpError).toMatchObject({ status: 'attempts', remainingAttempts: 2 });
  expect(showToastErrorCallback).toHaveBeenCalledTimes(1);
  expect(proceedCallback).not.toHaveBeenCalled();

  await act(() => result().onSubmitOtp(code));
  expect(proceedCallback).toHaveBeenCalledWith(NUMBER);
  expect(getSession()).toMatchObject({ isUserAuthenticated: true, msisdn: NUMBER });
  expect(result().error).toBeUndefined();
});

/**
 * The props that the hooks under test can all take, and the two methods a proof needs, so that one
 * helper can drive each of them.
 */
type NumberStep = (props: {
  language: string;
  proceedCallback: (msisdn: string) => void;
  validatedNumber: string;
}) => Pick<ReturnType<typeof useCheckoutContactOtp>, 'onSubmitMsisdn' | 'onSubmitOtp'>;

/** The step is shown anew to who comes back. */
const prove = async (useStep: NumberStep, msisdn: string) => {
  const props = { language: 'en', proceedCallback, validatedNumber: '' };
  const { result } = await renderHook(useStep, props, Providers);
  await act(() => result().onSubmitMsisdn(msisdn));
  const code = await backEnd.getCode(msisdn);
  await act(() => result().onSubmitOtp(code));
  // Looks at the last call only, because a test may prove several numbers in a row with the same
  // mock.
  expect(proceedCallback).toHaveBeenLastCalledWith(msisdn);
};

test.each<[string, NumberStep]>([
  ['contact number', useCheckoutContactOtp],
  ['registered number', useCheckoutRegisteredNumberValidation],
  ['service verification', useCheckoutServiceVerification],
])('%s: who proves another number is signed in with that one', async (_what, useStep) => {
  // Both numbers are proven without signing out between them. The second pass fails if the session
  // of CUSTOMER is kept when NUMBER is proven.
  for (const msisdn of [CUSTOMER, NUMBER]) {
    await prove(useStep, msisdn);
    expect(getSession()).toMatchObject({ isUserAuthenticated: true, msisdn });
  }
});

test('without a session of another number the purchase goes on for it, and not as the first one', async () => {
  await prove(useCheckoutContactOtp, CUSTOMER);
  // Planted after the first proof, so CUSTOMER is signed in normally and only the change to HUDA
  // meets the fault. The step still proceeds: nobody counts as signed in, but the token must carry
  // HUDA's number and no longer CUSTOMER's.
  await backEnd.tell('faults', { path: 'products', status: 500 });
  await prove(useCheckoutContactOtp, HUDA);
  expect([getSession().isUserAuthenticated, getJWTMsisdn()]).toEqual([false, HUDA]);
});

test('a customer who proves another number stays who they are', async () => {
  // Here the session exists before the step begins, unlike one that the step itself has made.
  // Proving NUMBER must not replace it.
  await signIn(backEnd, CUSTOMER);
  await prove(useCheckoutContactOtp, NUMBER);
  expect(getSession().msisdn).toBe(CUSTOMER);
});

test('two presses send one code, and have it checked once', async () => {
  const { result } = await renderHook(
    useCheckoutContactOtp,
    { language: 'en', proceedCallback },
    Providers,
  );
  // Both calls start before React renders again, so a guard kept only in rendered state would let
  // the second one through.
  const pressTwice = (press: () => Promise<unknown>) => act(() => Promise.all([press(), press()]));
  await pressTwice(() => result().onSubmitMsisdn(NUMBER));
  expect(await getBodies()).toHaveLength(1);
  const code = await backEnd.getCode(NUMBER);
  await pressTwice(() => result().onSubmitOtp(code));
  // Comparing the whole list of calls shows that there was exactly one, besides its argument.
  expect(proceedCallback.mock.calls).toEqual([[NUMBER]]);
  expect(result().error).toBeUndefined();
});

// Submitting a code makes two requests in turn, the check and then the sign-in. Closing the entry
// during either must neither proceed nor leave the visitor signed in, and must show no error.
test.each([
  ['it is being checked', `${CREATE}/`],
  ['the visitor is being signed in', 'users/authenticate'],
])('a code whose entry is closed while %s leads nowhere', async (_when, path) => {
  const { result } = await renderHook(
    useCheckoutContactOtp,
    { language: 'en', proceedCallback },
    Providers,
  );
  await act(() => result().onSubmitMsisdn(NUMBER));
  const code = await backEnd.getCode(NUMBER);
  await backEnd.tell('faults', { path, delay: 100, times: 1 });
  await act(async () => {
    const submission = result().onSubmitOtp(code);
    // The entry may be closed only after the request has reached the sandbox, or the test would
    // not cover an answer still on its way. The planted delay keeps that answer back meanwhile.
    await backEnd.waitForCall(path);
    result().onCloseOtp();
    await submission;
  });
  expect(proceedCallback).not.toHaveBeenCalled();
  expect(getSession().isUserAuthenticated).toBe(false);
  expect(result().error).toBeUndefined();
});

// One plan in the basket is enough to ask for a line of the operator, unless the basket is a gift:
// card-codes with plans in a BASKET gives true, plans alone in a GIFT gives false.
test.each<[string, BasketTypeEnum, string[], boolean]>([
  ['a plan', BasketTypeEnum.BASKET, ['plans'], true],
  ['a plan beside a code', BasketTypeEnum.BASKET, ['card-codes', 'plans'], true],
  ['a code', BasketTypeEnum.BASKET, ['card-codes'], false],
  ['a plan that is given away', BasketTypeEnum.GIFT, ['plans'], false],
])('who buys %s names a line of the operator, or any number', async (...kind) => {
  const [, type, productTypes, isForLine] = kind;
  basket = {
    type,
    basketItems: productTypes.map((productType) => ({ productType }) as BasketItem),
  };
  const props = { language: 'en', proceedCallback };
  const { result } = await renderHook(useCheckoutContactOtp, props, Providers);
  expect(result().isForLine).toBe(isForLine);
});

test('a plan is only for a line of the operator, which is said before a code goes out', async () => {
  // Points cartId to a new cart with a plan in place of the card code, so it has to come before
  // the hook is rendered. The basketItems in the context stay empty, so the hook can't learn of
  // the plan from there.
  await fillCart(PLAN);
  const onErrorCallback = jest.fn();
  const { result } = await renderHook(
    useCheckoutContactOtp,
    { language: 'en', proceedCallback, onErrorCallback },
    Providers,
  );
  await act(() => result().onSubmitMsisdn(NUMBER));
  expect(result().error).toBe('msisdn');
  expect(onErrorCallback).toHaveBeenCalledWith(
    'createOtp',
    expect.objectContaining({
      title: 'checkout.v2.steps.externalTargetNumber.error.COJ-E042.title',
      description: 'checkout.v2.steps.externalTargetNumber.error.COJ-E042.description',
    }),
  );
  // CUSTOMER has a line, so the same cart accepts this number, and the error of the refused one
  // must be gone.
  await act(() => result().onSubmitMsisdn(CUSTOMER));
  expect(result().error).toBeUndefined();
});

test('who can’t be signed in with a right code needs another one', async () => {
  const { result } = await renderHook(
    useCheckoutContactOtp,
    { language: 'en', proceedCallback },
    Providers,
  );
  await act(() => result().onSubmitMsisdn(NUMBER));
  // Only the sign-in fails, and only once; the code itself is right. The hook must then report
  // attemptsExceeded, as after too many wrong entries, so that the person asks for a new code
  // instead of entering this one again.
  await backEnd.tell('faults', { path: 'users/authenticate', status: 500, times: 1 });
  const code = await backEnd.getCode(NUMBER);
  await act(() => result().onSubmitOtp(code));
  expect(proceedCallback).not.toHaveBeenCalled();
  expect(result()).toMatchObject({
    error: 'otp_error',
    customErrorMessage: 'checkout.steps.signin.error',
    otpError: { status: 'attemptsExceeded', description: 'checkout.steps.signin.error' },
  });
  // Asking for a new code has to clear the failure, or the entry would stay blocked for the new
  // one.
  await act(() => result().onSubmitMsisdn(NUMBER));
  expect(result().otpError).toBeUndefined();
});

test('of two codes only the newest counts, even if its answer comes first', async () => {
  const { result } = await renderHook(
    useCheckoutContactOtp,
    { language: 'en', proceedCallback },
    Providers,
  );
  // Holds back the first answer, the one for CUSTOMER, so that the answer for NUMBER overtakes it.
  // The late answer carries the transaction id OLD; if it took the place of the newer one, the
  // code for NUMBER would be checked against the wrong transaction.
  await backEnd.tell('faults', {
    path: `${CREATE}$`,
    delay: 300,
    times: 1,
    body: { otpTransactionId: 'OLD', shoppingCartId: cartId },
  });
  await act(async () => {
    const { onSubmitMsisdn: send } = result();
    await Promise.all([send(CUSTOMER), send(NUMBER)]);
  });
  const code = await backEnd.getCode(NUMBER);
  await act(() => result().onSubmitOtp(code));
  expect(proceedCallback).toHaveBeenCalledWith(NUMBER);
});

test('a code that can’t be sent is told of, and another can be asked for', async () => {
  await backEnd.tell('faults', { path: `${CREATE}$`, status: 500, times: 1 });
  const { result } = await renderHook(
    useCheckoutServiceVerificationV2,
    { proceedCallback, validatedNumber: NUMBER },
    Providers,
  );
  // This hook asks for a code by itself when it appears, so the failure shows without any number
  // having been submitted.
  await act(backEnd.settle);
  expect(result()).toMatchObject({
    error: 'msisdn',
    otpError: {
      status: 'attemptsExceeded',
      title: 'checkout.v2.toast.error.title',
      description: 'checkout.v2.steps.contactVerification.toast.error.description',
    },
  });
  await act(() => result().onSubmitMsisdn(NUMBER));
  expect(result().error).toBeUndefined();
});

test('the second generation sends one code at first, and one more to who comes back', async () => {
  currentStepId = Step.ServiceVerification;
  const props = { proceedCallback, validatedNumber: NUMBER };
  // StrictMode runs effects twice on mounting in development, so a code sent from an unguarded
  // effect would go out twice.
  const { rerender } = await renderHook(useCheckoutServiceVerificationV2, props, (inner) => (
    <StrictMode>
      <Providers {...inner} />
    </StrictMode>
  ));
  await act(backEnd.settle);
  expect(await getBodies()).toEqual([{ shoppingCartId: cartId, msisdn: NUMBER }]);
  // Leaves for Delivery and comes back while the hook stays mounted. The total must be 2: the code
  // sent at first and one for the return.
  for (const step of [Step.Delivery, Step.ServiceVerification]) {
    currentStepId = step;
    await rerender(props);
    await act(backEnd.settle);
  }
  expect(await getBodies()).toHaveLength(2);
});

test.each([
  ['service verification', useCheckoutServiceVerificationV2],
  ['registered number', useCheckoutRegisteredNumberValidation],
])('%s: nothing is sent without a number', async (_what, useStep) => {
  await renderHook(useStep, { proceedCallback, validatedNumber: '' }, Providers);
  // Gives a request started by an effect the time to reach the sandbox; without this the empty
  // list would prove nothing.
  await act(backEnd.settle);
  expect(await getBodies()).toEqual([]);
});

test('the first generation sends one code by itself, and locks the number', async () => {
  const openOtpModal = jest.fn();
  const props = { proceedCallback, openOtpModal, language: 'ar', validatedNumber: NUMBER };
  const { result } = await renderHook(useCheckoutServiceVerification, props, Providers);
  await act(backEnd.settle);
  expect(openOtpModal).toHaveBeenCalledTimes(1);
  expect(result().canEditMsisdn).toBe(false);
  // A reset must not set off the automatic sending again, so the count stays at one after
  // everything has settled.
  await act(async () => result().onResetState());
  await act(backEnd.settle);
  expect(await getBodies()).toHaveLength(1);
});

test('a customer confirms with a code to the own number', async () => {
  await signIn(backEnd, CUSTOMER);
  const onSuccessCallback = jest.fn();
  const { result } = await renderHook(
    useCheckoutDefaultOtp,
    { msisdn: CUSTOMER, language: 'en', onSuccessCallback },
    Providers,
  );
  await act(backEnd.settle);
  const getMessages = async () => {
    const messages = [];
    // Three wrong entries use up the attempts: the first two leave customErrorMessage undefined,
    // the third brings the loggedOut text. They run one after another because each message is read
    // from the render that follows its entry.
    for (const code of ['1', '2', '3']) {
      await act(() => result().onConfirmOtp(code));
      messages.push(result().customErrorMessage);
    }
    return messages;
  };
  expect(await getMessages()).toEqual([
    undefined,
    undefined,
    'otp.v2.errors.loggedOut.description',
  ]);
  expect(result().hasError).toBe(true);
  // Moves the sandbox's clock on by 16 * 60 = 960 before trying again, so the test needn't wait in
  // real time after the lockout.
  await backEnd.tell('clock', { forward: 16 * 60 });
  await act(() => result().handleTryAgain());
  expect(result().hasError).toBe(false);
  const code = await backEnd.getCode(CUSTOMER);
  await act(() => result().onConfirmOtp(code));
  expect(onSuccessCallback).toHaveBeenCalledTimes(1);
  expect(await backEnd.getCalls('users/authenticate')).toHaveLength(2);
});
