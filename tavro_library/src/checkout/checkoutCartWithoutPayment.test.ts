/*
 * Runs the checkout without payment against a sandbox server, and checks both the outcome and how
 * many submissions reached it. Signing in comes before each test, because the cart and the
 * checkout are both built from the session.
 */
import { startSandbox } from '../../../sandbox/server';
import { buildAutoRenewCart } from '../catalogue/specialCarts';
import { getSession } from '../foundation/session/sessionStore';
import { startBackEnd } from '../foundation/testing/backEnd';
import { signIn, signOut } from '../foundation/testing/signIn';
import { ActionButtonIdEnum } from '../foundation/values/plans';
import { checkoutCartWithoutPayment } from './checkoutCartWithoutPayment';

const backEnd = startBackEnd(startSandbox);
beforeEach(() => signIn(backEnd, '966500000001'));
afterEach(signOut);

/**
 * Counted by the server, not the client. The exact numbers expected below hold only if submissions
 * of earlier tests aren't included.
 */
const countSubmissions = async () => (await backEnd.getCalls('checkout/submit')).length;
const checkOut = (cart: Parameters<typeof checkoutCartWithoutPayment>[0] = {}) =>
  checkoutCartWithoutPayment(cart, getSession(), 'en');

test.each([
  ['', []],
  [
    ', also when the answer is lost',
    [{ path: 'checkout/submit', status: 502, isCarriedOut: true }],
  ],
])('a renewal is switched off without a payment%s', async (_when, faults) => {
  // The fault carries the order out but answers 502. Success with a single submission shows that
  // the outcome is found without submitting again.
  for (const fault of faults) await backEnd.tell('faults', fault);
  const plan = {
    id: 'SRV1110002001',
    instanceId: 'PRD-1001',
    recurringPeriodType: 'MONTHLY',
    actions: [{ id: ActionButtonIdEnum.AutoRenew, label: '', isActive: true }],
  };
  expect(await checkOut(buildAutoRenewCart(plan, getSession()))).toEqual({ status: 'success' });
  expect(await countSubmissions()).toBe(1);
});

// Both carts end with an error before anything is submitted, so the count stays at 0.
test.each([
  ['that is not valid', 'SRV1110099007', 'SCM-007'],
  ['that has to be paid', 'SRV1110002005', 'Mandatory data not available.'],
])('a cart %s is not submitted', async (_what, id, errorCode) => {
  const cart = { type: 'basket' as const, cartItem: [{ action: 'add' as const, product: { id } }] };
  expect(await checkOut(cart)).toEqual({ status: 'error', error: { errorCode } });
  expect(await countSubmissions()).toBe(0);
});
