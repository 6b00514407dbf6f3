/*
 * Drives the payment hooks as a screen would, against a sandbox back end, and judges them by the
 * state they end in and by how many payments were opened and submitted. Before each test the
 * gateway is configured and an account signed in; `open` then draws a hook with a plan in its
 * basket, and `run` carries out what a customer does. `visitGateway` and `answerBank` play the web
 * pages in between. Faults are laid with `backEnd.tell` ahead of the step that is to meet them.
 */
import { act, useEffect } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import settings from '../../../../settings.json';
import type { BasketAddProductInput } from '../../catalogue/basketAddProduct';
import { useShopBasket } from '../../catalogue/useShopBasket';
import { SystemEnum } from '../../foundation/configuration/clientValues';
import { getConfigs, updateConfigs } from '../../foundation/configuration/configs';
import { requireAnswer } from '../../foundation/requests/requireAnswer';
import { startBackEnd } from '../../foundation/testing/backEnd';
import { renderHook } from '../../foundation/testing/renderHook';
import { useBought } from '../useBought';
import { ShopProviders } from '../../foundation/testing/shopProviders';
import { signIn, signOut } from '../../foundation/testing/signIn';
import { BasketProductType } from '../../foundation/values/basket';
import { CheckoutStepIdentifierEnum } from '../../foundation/values/checkout';
import { PaymentFlow } from '../../foundation/values/paymentFlows';
import { type CheckoutManager, CheckoutManagerProvider } from '../checkoutContexts';
import type { SavedCard } from '../savedCards';
import { parseReturnUrlParams, requestSaveCardToken } from './gatewayPages';
import type { ApplePayToken } from './submissionDetails';
import { useApplePayOnCheckout } from './useApplePayOnCheckout';
import { useCheckoutCommonPayment } from './useCheckoutCommonPayment';
import type { CheckoutPaymentParams } from './usePaymentParams';
import { useCheckoutPaymentStepV2 } from './useCheckoutPaymentStepV2';
import { useSavedCreditCardOnCheckout } from './useSavedCreditCardOnCheckout';
import { useTokenizedCardOnCheckout } from './useTokenizedCardOnCheckout';
import { useVekBankPaymentLogic } from './useVekBankPaymentLogic';

const backEnd = startBackEnd(startSandbox);
/**
 * The account that is signed in, and also the wallet number with which a payment succeeds.
 */
const ADMIN = '966500000001';
/**
 * Parts of paths, used both to count calls and to place faults. `OPEN` creates a payment and
 * `SUBMIT` has it carried out, so a second `OPEN` means a second payment.
 */
const SUBMIT = 'checkout/submit';
const OPEN = 'checkout/payment';

const PLAN: BasketAddProductInput = {
  productId: 'SRV1110002005',
  type: BasketProductType.PRODUCT,
  productPriceType: 'MONTHLY',
  productType: 'plans',
  productContent: { title: 'A plan', smallDescription: '', renditions: [] },
};

/**
 * The quotation marks in the owner's name put the escaping in the gateway's form to the test.
 */
const CARD = {
  cardNumber: '4111111111111111',
  expiryDate: { month: 5, centuryYear: 39 },
  securityCode: '123',
  cardOwner: 'Noura "N" Al-Harbi',
  rememberMe: false,
};

/**
 * One mock serves all the tests, so it is cleared before each: some count its calls or search them
 * for a card number.
 */
const logEvent = jest.fn();
beforeEach(async () => {
  logEvent.mockClear();
  // `getGatewayServiceSettings` reads the `dev` services for an environment that is neither
  // production nor UAT. No `encryptionKey` is given, which the test of saving a card depends on.
  // The payment page lies in the sandbox, so that the posted form ends there.
  updateConfigs({
    analytics: { logEvent },
    payfort: {
      services: { dev: JSON.parse(settings.secret.PAYFORT_SERVICES_DEV) },
      merchantIdentifier: 'sandbox',
      testPaymentPage: `${backEnd.address()}/outside/card-gateway/FortAPI/paymentPage`,
    },
  });
  await signIn(backEnd, ADMIN);
});
afterEach(signOut);

/** A screen that pays for a basket with a plan in it, and remembers every state that was drawn. */
async function open<Payment extends object>(
  usePayment: (params: Omit<CheckoutPaymentParams, 'paymentMethod'>) => Payment,
) {
  const drawn: string[] = [];
  const onSuccessCallback = jest.fn();
  const screen = await renderHook(
    () => {
      const shop = useShopBasket('en');
      const basket = useBought(shop.basket);
      const payment = usePayment({
        language: 'en',
        shoppingCartId: basket.id,
        actions: { updatePaymentMethod: shop.updateBasketPaymentMethod, onSuccessCallback },
      });
      // The hooks keep their state under different names. One that has neither gives `false`,
      // whose `status` reads as undefined and doesn't throw.
      const status =
        ('paymentResult' in payment && payment.paymentResult) ||
        ('paymentInfo' in payment && payment.paymentInfo);
      const result = status as { status: string; errorCode?: string };
      // An effect runs only after a render was committed. A state that is set and replaced before
      // the next drawing is therefore missing from `drawn`, just as a customer would miss it.
      useEffect(() => void drawn.push(result.status), [result.status]);
      return { basket, shop, payment, status: result };
    },
    undefined,
    ({ children }) => <ShopProviders>{children}</ShopProviders>,
  );
  // The plan comes after the first drawing, so the payment hook has to work with the basket of a
  // later render than its first.
  await act(() => screen.result().shop.addNewProductToBasket(PLAN));
  const run = async (operation: (payment: Payment) => unknown) => {
    // The payment is looked up when the operation starts, so each `run` uses the functions of the
    // latest render. Two calls inside one `run` share the functions of the same render.
    await act(async () => void (await operation(screen.result().payment)));
  };
  return {
    payment: () => screen.result().payment,
    result: () => screen.result().status,
    run,
    drawn,
    onSuccessCallback,
    // Asks the server itself, because the hook's own state would prove nothing about what was
    // stored. The headers of the last recorded cart call are borrowed, so the request counts as
    // the same customer's.
    readCart: async () => {
      const { basket } = screen.result();
      const calls = await backEnd.getCalls('shopping-carts');
      const { headers } = calls.at(-1) ?? { headers: {} };
      const response = await fetch(
        `${backEnd.address()}/gateway/tvr-exp-shopping-cart-v1/shopping-carts/${basket.id}`,
        { headers: headers as Record<string, string> },
      );
      return response.json();
    },
  };
}

const count = async (path: string) => (await backEnd.getCalls(path)).length;

/** Sends the gateway's form as a hidden web view would, and gives the answer of its last page. */
async function visitGateway(page = '') {
  // Reads the inputs that `buildPayfortAutoSubmitForm` writes, and depends on `name`, `id` and
  // `value` standing in that order. Only `&quot;` is turned back, the one escaped sign that `CARD`
  // brings along.
  const fields = [...page.matchAll(/name="(\w+)" id="\w+" value="([^"]*)"/g)].map(
    ([, name = '', value = '']) => [name, value.replaceAll('&quot;', '"')],
  );
  const [, address = ''] = /action="([^"]+)"/.exec(page) ?? [];
  const answer = await fetch(address, { method: 'POST', body: new URLSearchParams(fields) });
  // Takes the shortest piece from the brace up to "};": from `returnUrlParams = {"status":"18"};`
  // it takes `{"status":"18"}`. A page without such a line gives an empty object.
  return JSON.parse(/returnUrlParams = (\{.*?\});/.exec(await answer.text())?.[1] ?? '{}');
}

/**
 * The bank's decision becomes the last part of the path, before the query: with "approved",
 * ".../?id=1" turns into ".../approved?id=1". This tells the server only; the hook learns of it
 * when it asks.
 */
const answerBank = (page = '', answer: string) =>
  fetch(page.replace('/?', `/${answer}?`), { method: 'POST' });

describe('a payment in one step', () => {
  const useWallet = (params: Omit<CheckoutPaymentParams, 'paymentMethod'>) =>
    useCheckoutCommonPayment({ ...params, paymentMethod: 'WALLET' });

  test('pays once, whatever is pressed meanwhile', async () => {
    const { run, drawn, onSuccessCallback, readCart } = await open(useWallet);
    // Both presses come from the same render, so the second can't see any state that the first has
    // set. The third press, below, comes after the payment was closed and must not open another.
    await run(({ submitPayment }) => Promise.all([submitPayment(), submitPayment()]));
    await run(({ submitPayment }) => submitPayment());
    expect([await count(OPEN), await count(SUBMIT)]).toEqual([1, 1]);
    // The screens act on "done", so it must have been there to be seen.
    expect(drawn.slice(-2)).toEqual([PaymentFlow.Done, PaymentFlow.Closed]);
    expect(onSuccessCallback).toHaveBeenCalled();
    expect((await readCart()).payment.paymentMethod['@type']).toBe('WALLET');
  });

  // Each row breaks another link of the same chain: storing the method in the cart, opening the
  // payment, submitting it. All three must end in the same failed state.
  test.each([
    ['the method', 'shopping-carts/', 'patch'],
    ['the payment', OPEN, 'post'],
    ['the order', SUBMIT, 'post'],
  ])('tells that %s was refused, and pays at the next try', async (_what, path, method) => {
    const { run, result } = await open(useWallet);
    const body = { errorCode: 'PMS-E012' };
    // `times: 1` uses the fault up with the first try, so the second press meets a working back
    // end.
    await backEnd.tell('faults', { path, method, status: 400, body, times: 1 });
    await run(({ submitPayment }) => submitPayment());
    expect(result().status).toBe(PaymentFlow.FailedCommonPaymentSubmission);
    // One failed try is one event, whichever of the three requests was refused.
    expect(logEvent.mock.calls.filter(([name]) => name === 'purchase_failed')).toHaveLength(1);
    await run(({ submitPayment }) => submitPayment());
    expect(result().status).toBe(PaymentFlow.Closed);
  });

  test('finds a payment whose answer was lost, and does not pay it again', async () => {
    const { run, result } = await open(useWallet);
    // `isCarriedOut` has the back end do the work and still answer 502: the order exists, but the
    // app isn't told.
    await backEnd.tell('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
    // Two lost reads of the cart make two unclear results. The first press submits and can't look,
    // the second looks again in vain, and the third finds the order and closes. `SUBMIT` is
    // counted once over all three.
    await backEnd.tell('faults', { path: 'shopping-carts/', method: 'get', status: 502, times: 2 });
    await run(({ submitPayment }) => submitPayment());
    expect(result()).toMatchObject({ errorCode: 'unclear' });
    await run(({ submitPayment }) => submitPayment());
    expect(result()).toMatchObject({ errorCode: 'unclear', isStillUnclear: true });
    await run(({ submitPayment }) => submitPayment());
    expect(result().status).toBe(PaymentFlow.Closed);
    expect(await count(SUBMIT)).toBe(1);
  });
});

describe('a card that is typed in', () => {
  const useCard = (params: Omit<CheckoutPaymentParams, 'paymentMethod'>) =>
    useTokenizedCardOnCheckout({ ...params, paymentMethod: 'CC' });

  async function openCard(card: Partial<typeof CARD> = {}) {
    const screen = await open(useCard);
    const typed = { ...CARD, ...card };
    return {
      ...screen,
      // The whole way up to the bank: sign the form, post it to the gateway, hand the gateway's
      // answer back. The form is read only after the first `run`, since that render is the one
      // that brings it. The typed card goes along a second time with the token.
      goToBank: async () => {
        await screen.run(({ submitPayment }) => submitPayment(typed));
        const answer = await visitGateway(screen.payment().payfortHtml);
        await screen.run(({ submitToken }) => submitToken(answer, typed));
      },
    };
  }

  test('goes to the gateway, then to the bank, and is paid when that agrees', async () => {
    const { goToBank, payment, run, result, readCart } = await openCard();
    await goToBank();
    expect(result().status).toBe('secure validation');
    // The bank's answer has to reach the server before the page reports its end, because the
    // report alone pays nothing.
    await answerBank(payment().threeDSecureUrl, 'approved');
    await run(({ submitSecure3DSecureResult }) => submitSecure3DSecureResult(true));
    expect(result().status).toBe('closed');
    expect((await readCart()).status).toBe('submitted');
    // The filter covers the shop's own calls and leaves out the path under
    // `/outside/card-gateway/`, where the full number does have to go. Together with the analytics
    // events this is where a number could leak; the masked one shows that the card was mentioned
    // at all.
    const received = JSON.stringify([await backEnd.getCalls('/gateway'), logEvent.mock.calls]);
    expect(received).not.toContain(CARD.cardNumber);
    expect(received).toContain('4111 **** **** 1111');
  });

  // In both rows the page reports success with `true`. What counts is the bank's word: a refusal
  // is a plain failure, while silence stays unclear, as the agreement may still come.
  test.each([
    ['refused', { status: 'failed secure validation' }],
    ['not been answered', { status: 'failed secure validation', errorCode: 'unclear' }],
  ])('is not paid because a page says so, where the bank has %s', async (what, expected) => {
    const { goToBank, payment, run, result } = await openCard();
    await goToBank();
    if (what === 'refused') await answerBank(payment().threeDSecureUrl, what);
    await run(({ submitSecure3DSecureResult }) => submitSecure3DSecureResult(true));
    expect(result()).toMatchObject(expected);
  });

  // The two numbers are refused at different stations. The first gets no token, and the gateway's
  // code 10030 becomes "PAYFORT_10030"; the second gets one and is turned down when it is
  // submitted, with the back end's own code.
  test.each([
    ['the gateway', '4000000000000002', 'PAYFORT_10030'],
    ['the checkout', '4000000000000069', 'PMS-E014'],
  ])('tells what %s refused it for, and lets another one pay', async (_who, cardNumber, code) => {
    const { goToBank, run, payment, result } = await openCard({ cardNumber });
    await goToBank();
    // `toEqual` also makes sure that no flag of an unclear payment comes with a plain refusal.
    expect(result()).toEqual({ status: 'failed submission token', errorCode: code });
    expect(payment().hasError).toBe(true);
    await run(({ submitPayment }) => submitPayment(CARD));
    expect(result().status).toBe('payfort auth request signed');
    // The second try has to build a new form. Without the escaping, the first quotation mark in
    // the name would end the attribute and cut the value short.
    expect(payment().payfortHtml).toContain('value="Noura &quot;N&quot; Al-Harbi"');
  });

  test('is refused by the code alone, too, where the page has read the answer', async () => {
    const { run, result } = await openCard();
    await run(({ submitPayment }) => submitPayment(CARD));
    // Without an answer object the response code arrives alone as the third argument, and must
    // lead to the same error code as a full answer.
    await run(({ submitToken }) => submitToken(undefined, CARD, '10030'));
    expect(result().errorCode).toBe('PAYFORT_10030');
  });

  test('pays nothing without the settings that sign it, and the console names them', async () => {
    const { run, payment } = await openCard();
    const { payfort } = getConfigs();
    // With no services there is no access code to find a phrase by, so `signFields` can't sign.
    // The error it throws has to show up as `hasError`, and its warning in the console names the
    // setting.
    updateConfigs({ payfort: { ...payfort, services: {} } });
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    await run(({ submitPayment }) => submitPayment(CARD));
    expect(payment().hasError).toBe(true);
    expect(warn).toHaveBeenCalledWith(expect.stringContaining('`payfort.services`'));
    warn.mockRestore();
  });

  test('is paid where the bank has nothing to ask', async () => {
    const { goToBank, result } = await openCard({ cardNumber: '4000000000000077' });
    await goToBank();
    // There is no bank page for this number: submitting the token already completes the payment.
    expect(result().status).toBe('closed');
  });

  // Two ways back to the start, one after the other. A refusal leaves a failed state from which a
  // card can be sent at once; a page closed without an answer goes through `reload`, which returns
  // to waiting. `canStartCard` accepts both states.
  test('can be tried again after the bank has refused or its page was closed', async () => {
    const { goToBank, payment, run, result } = await openCard();
    await goToBank();
    await answerBank(payment().threeDSecureUrl, 'refused');
    await run(({ submitSecure3DSecureResult }) => submitSecure3DSecureResult(false, '13666'));
    expect(result().status).toBe('failed secure validation');
    await goToBank();
    await run(({ reload }) => reload());
    expect(result().status).toBe('waiting');
    await goToBank();
    expect(result().status).toBe('secure validation');
  });

  // The agreement can arrive on either side of `reload`. If it is early, `reload` itself finds the
  // payment made. If it is late, `reload` finds nothing yet, and the next press has to look before
  // it opens anything. In both cases one payment was opened.
  test.each(['while its page is being closed', 'after its page was closed'])(
    'is not paid twice when the bank agrees %s',
    async (moment) => {
      const { goToBank, payment, run, result } = await openCard();
      await goToBank();
      const agree = () => answerBank(payment().threeDSecureUrl, 'approved');
      const isLate = moment.startsWith('after');
      if (!isLate) await agree();
      await run(({ reload }) => reload());
      if (isLate) {
        await agree();
        await run(({ submitPayment }) => submitPayment(CARD));
      }
      expect(result().status).toBe('closed');
      expect(await count(OPEN)).toBe(1);
    },
  );

  // Both rows lose the answer to the submission and the next two reads of the cart, so it takes a
  // second `reload` to learn the truth. The first card was paid by then and closes; the other
  // still needed the bank, whose page was lost, and so may start afresh.
  test.each([
    ['paid', '4000000000000077', ['closed']],
    ['at the bank', CARD.cardNumber, ['waiting']],
  ])('is found to be %s before it can be tried again', async (_what, cardNumber, expected) => {
    const { goToBank, run, result } = await openCard({ cardNumber });
    await backEnd.tell('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
    await backEnd.tell('faults', { path: 'shopping-carts/', method: 'get', status: 502, times: 2 });
    await goToBank();
    expect(result()).toMatchObject({ errorCode: 'unclear' });
    await run(({ reload }) => reload());
    expect(result()).toMatchObject({ errorCode: 'unclear', isStillUnclear: true });
    for (const status of expected) {
      await run(({ reload }) => reload());
      // `toEqual` with the status alone shows that the error code and the flag are gone once the
      // matter is settled.
      expect(result()).toEqual({ status });
    }
    expect(await count(SUBMIT)).toBe(1);
  });

  test("can be tried again when the answer with the bank's page was lost", async () => {
    const { goToBank, run, result } = await openCard();
    // Only the answer to the submission is lost here, and the cart can be read. The result is
    // unclear all the same, but one `reload` is enough to let a card start again.
    await backEnd.tell('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
    await goToBank();
    expect(result()).toMatchObject({ errorCode: 'unclear' });
    await run(({ reload }) => reload());
    await goToBank();
    expect(result().status).toBe('secure validation');
  });

  test('is not said to have failed while nobody can tell', async () => {
    const { goToBank, run, result } = await openCard({ cardNumber: '4000000000000077' });
    // Here the submission is answered, and it is the look at the cart afterwards that fails.
    await backEnd.tell('faults', { path: 'shopping-carts/', method: 'get', status: 502, times: 1 });
    await goToBank();
    expect(result()).toMatchObject({ errorCode: 'unclear' });
    await run(({ submitPayment }) => submitPayment(CARD));
    // A card that starts anew would stop at the signed form. Reaching "closed" from
    // `submitPayment` alone shows that the earlier payment was found.
    expect(result().status).toBe('closed');
  });

  test('says that it failed where no gateway is configured', async () => {
    const { run, result } = await openCard();
    // An empty object still passes as a configured gateway in `buildPayfortRequestFields`; what
    // stops it there is the missing phrase. The status is "invalid", not one of the failures that
    // a refusal leads to.
    updateConfigs({ payfort: {} });
    await run(({ submitPayment }) => submitPayment(CARD));
    expect(result().status).toBe('invalid');
  });
});

test('a card is saved through the back end only when nobody on the way can read it', async () => {
  const save = async () =>
    parseReturnUrlParams(await requireAnswer(requestSaveCardToken(CARD, 'en', false)));
  // Without an `encryptionKey`, `encryptGatewayField` throws while the fields are being built,
  // before any request is sent. `requestSaveCardToken` is async, so the caller sees a rejection.
  await expect(save()).rejects.toThrow();
  updateConfigs({ payfort: { ...getConfigs().payfort, encryptionKey: 'sandbox' } });
  // With a key the same call goes through, and 52 is the status for a token made for a card to be
  // saved.
  expect(await save()).toMatchObject({ status: '52' });
});

// A saved card skips the gateway's form: the token is there already, and the security code goes
// straight into the submission. After the wrong code the second try opens a payment of its own,
// hence two.
test('a saved card opens a new payment for every security code that is tried', async () => {
  const selectedPaymentMethod = { type: 'CC', payfortToken: 'saved-visa' } as SavedCard;
  const { run, result } = await open((params) =>
    useSavedCreditCardOnCheckout({ ...params, selectedPaymentMethod }),
  );
  await run(({ submitPayment }) => submitPayment('000'));
  expect(result()).toMatchObject({ status: 'failed submission token', errorCode: 'PMS-E014' });
  await run(({ submitPayment }) => submitPayment('123'));
  expect(result().status).toBe('secure validation');
  expect(await count(OPEN)).toBe(2);
});

test('a refused card says nothing of an earlier payment that can still arrive', async () => {
  const selectedPaymentMethod = { type: 'CC', payfortToken: 'saved-visa' } as SavedCard;
  const { run, result } = await open((params) =>
    useSavedCreditCardOnCheckout({ ...params, selectedPaymentMethod }),
  );
  // Without `isCarriedOut` the request has no effect, yet the app can't tell this from a lost
  // answer and has to call it unclear.
  await backEnd.tell('faults', { path: SUBMIT, status: 502, times: 1 });
  await run(({ submitPayment }) => submitPayment('123'));
  expect(result()).toMatchObject({ errorCode: 'unclear' });
  // The phone has given up waiting, a slow back end hasn't.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * 60_000);
  await run(({ submitPayment }) => submitPayment('000'));
  // The new try is refused for certain, but the one from two minutes ago might still go through,
  // so the result carries both facts.
  expect(result()).toMatchObject({ errorCode: 'PMS-E014', isEarlierUnclear: true });
  // `Date.now()` is still mocked on this line, so the new time is 2 + 20 = 22 minutes after the
  // start. By then the first payment no longer counts as one that can arrive.
  now.mockReturnValue(Date.now() + 20 * 60_000);
  await run(({ submitPayment }) => submitPayment('000'));
  now.mockRestore();
  expect(result()).toMatchObject({ errorCode: 'PMS-E014' });
  // `toMatchObject` passes over extra fields, so the absence of the flag needs a check of its own.
  expect(result()).not.toHaveProperty('isEarlierUnclear');
});

test("Apple Pay's next token goes to the same payment, or to a new one where there is none", async () => {
  // `fromBasketToApplePayDetails` knows only the iOS app and the web portal, and throws for any
  // other system.
  updateConfigs({ system: SystemEnum.AppIOS });
  const token: ApplePayToken = {
    paymentData: {
      data: 'data',
      signature: 'signature',
      header: { transactionId: '1', ephemeralPublicKey: 'key', publicKeyHash: 'hash' },
    },
    paymentMethod: { displayName: 'Visa 1111', network: 'Visa', type: 2 },
  };
  const { run, result } = await open(useApplePayOnCheckout);
  // The faults fall on different rounds. The first token fails at opening, so no payment exists
  // and the second token opens another, which makes two calls. That one is refused at submission
  // but stays, so the third token goes to it and the count remains two.
  await backEnd.tell('faults', { path: OPEN, status: 400, times: 1 });
  await backEnd.tell('faults', {
    path: SUBMIT,
    status: 400,
    body: { errorCode: 'PMS-E012' },
    times: 1,
  });
  for (const payments of [1, 2]) {
    await run(({ submitToken }) => submitToken(token));
    expect(result().status).toBe('failed submission token');
    expect(await count(OPEN)).toBe(payments);
    await run(({ reload }) => reload(true));
  }
  await run(({ submitToken }) => submitToken(token));
  expect(result().status).toBe('closed');
  expect(await count(OPEN)).toBe(2);
});

describe("the operator's wallet", () => {
  async function openBank(submitStep = jest.fn()) {
    // This hook takes the basket itself, where the others take an id and callbacks, so only the
    // cart's update function is passed on from `open`.
    const screen = await open(({ actions }) => {
      const { basket } = useShopBasket('en');
      const updatePaymentMethod = actions?.updatePaymentMethod;
      const content = { id: 'VEKPAY' };
      return useVekBankPaymentLogic({ basket, updatePaymentMethod, submitStep, content });
    });
    const pay = async (msisdn: string, otp?: string) => {
      await screen.run(({ submitVekBankMsisdn }) => submitVekBankMsisdn({ msisdn }));
      // A number that was refused gets no code, so there is nothing to fetch or to send in.
      if (!screen.payment().isNumberValid) return;
      // The code is fetched only now, since submitting the number is what has it sent.
      const code = otp ?? (await backEnd.getCode(msisdn));
      await screen.run(({ submitVekBankOtp }) => submitVekBankOtp({ otp: code }));
    };
    return { ...screen, pay, submitStep };
  }

  test('sends a code, takes it, and ends the step', async () => {
    const { pay, payment, submitStep } = await openBank();
    await pay(ADMIN);
    expect(payment().otpExpiresIn).toBe(120);
    expect(submitStep).toHaveBeenCalledWith({
      id: 'payment',
      payload: { paymentMethod: 'VEKPAY', content: { id: 'VEKPAY' } },
    });
  });

  test.each([
    ['an unknown number', '966500000041', undefined, 'NOT_FOUND', 'input'],
    ['a wrong code', ADMIN, 'no code', 'INVALID_OTP', 'input'],
    ['too little money', '966500000051', undefined, 'INSUFFICIENT_BALANCE', 'fullscreen'],
    ['a no', '966500000052', undefined, 'REJECTED_BY_COSTUMER', 'fullscreen'],
    ['a missing yes', '966500000053', undefined, 'PENDING_CUSTOMER_APPROVAL', 'modal'],
  ])('tells of %s, and then takes another number', async (_what, msisdn, otp, key, type) => {
    const { pay, payment, run, submitStep } = await openBank();
    await pay(msisdn, otp);
    const { msisdnRequestStatus, otpRequestStatus } = payment();
    // The error may sit in either status: a refused number fails before any code is sent in, the
    // other cases after it. The type tells the screen where to show it.
    expect(otpRequestStatus.error ?? msisdnRequestStatus.error).toMatchObject({
      title: `checkout.v2.steps.payment.vek.otp.error.${key}.title`,
      type,
    });
    await run(({ resetErrorStatus }) => resetErrorStatus());
    await pay(ADMIN);
    // Once in total: the failed try must not have ended the step, and the good one must end it a
    // single time.
    expect(submitStep).toHaveBeenCalledTimes(1);
  });

  test('finds the payment that its owner has agreed to in the app of the wallet', async () => {
    const { pay, payment, run, submitStep } = await openBank();
    await pay('966500000053');
    expect(payment().isWaitingForApproval).toBe(true);
    const body = { id: 'CART', productOrder: { id: 'ORD-1' } };
    // A made-up cart with an order in it stands for the owner's yes. The fault has no `times`, so
    // later reads of the cart get it too.
    await backEnd.tell('faults', { path: 'shopping-carts/', method: 'get', status: 200, body });
    await run(({ resetErrorStatus }) => resetErrorStatus());
    expect(submitStep).toHaveBeenCalledTimes(1);
    // Dismissing the message looked for the order and found it; no second payment was opened.
    expect(await count(OPEN)).toBe(1);
  });

  test('takes the right code after a wrong one, for the same payment', async () => {
    const { run, result } = await open((params) =>
      useCheckoutCommonPayment({ ...params, paymentMethod: 'VEKPAY' }),
    );
    await run(({ submitTwoStepPayment }) => submitTwoStepPayment({ msisdn: ADMIN }));
    // Fetched before the wrong try, so the success below shows that the first code still holds and
    // that the failure didn't cost the payment.
    const code = await backEnd.getCode(ADMIN);
    await run(({ submitTwoStepPayment }) => submitTwoStepPayment({ otp: 'no code' }));
    expect(result().status).toBe(PaymentFlow.FailedCommonPaymentSubmission);
    await run(({ submitTwoStepPayment }) => submitTwoStepPayment({ otp: code }));
    expect(result().status).toBe(PaymentFlow.Closed);
    expect(await count(OPEN)).toBe(1);
  });

  test('finds the payment whose answer was lost, without another code', async () => {
    const { payment, run, submitStep } = await openBank();
    await run(({ submitVekBankMsisdn }) => submitVekBankMsisdn({ msisdn: ADMIN }));
    const otp = await backEnd.getCode(ADMIN);
    // Laid after the number has gone through, so that the faults meet the submission of the code.
    await backEnd.tell('faults', { path: SUBMIT, status: 502, isCarriedOut: true, times: 1 });
    await backEnd.tell('faults', { path: 'shopping-carts/', method: 'get', status: 502, times: 1 });
    await run(({ submitVekBankOtp }) => submitVekBankOtp({ otp }));
    expect(payment().failure).toMatchObject({ errorCode: 'unclear' });
    // The one lost read of the cart was used up by the failure, so this look finds the order. The
    // code isn't asked for again, and the step ends once.
    await run(({ tryAgain }) => tryAgain());
    expect(payment().failure).toBeUndefined();
    expect(submitStep).toHaveBeenCalledTimes(1);
  });
});

test('the payment step keeps its methods while they are read for a phone that turned dark', async () => {
  const payment = { id: CheckoutStepIdentifierEnum.Payment, isComplete: false };
  const steps = [{ ...payment, availablePaymentMethods: [{ id: 'APPLEPAY' }, { id: 'WALLET' }] }];
  const { result, rerender, until } = await renderHook(
    useCheckoutPaymentStepV2,
    { isApplePayAvailable: false, isDarkTheme: false },
    ({ children }) => (
      <ShopProviders>
        <CheckoutManagerProvider value={{ steps } as unknown as CheckoutManager}>
          {children}
        </CheckoutManagerProvider>
      </ShopProviders>
    ),
  );
  await until(({ paymentMethods }) => paymentMethods !== undefined);
  expect(result().selectedPaymentMethod).toEqual({ id: 'WALLET' });
  await rerender({ isApplePayAvailable: true, isDarkTheme: true });
  // Read right after the change, without another `until`: a list that is emptied during the new
  // request would be undefined here. Apple Pay joins in the place that the checkout step gives it.
  expect(result().paymentMethods?.map(({ id }) => id)).toEqual(['APPLEPAY', 'WALLET']);
});
