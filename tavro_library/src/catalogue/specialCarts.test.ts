/*
 * Checks the parties of a cart and the payloads built on them by calling the builders directly,
 * with no back end involved. The shared session owns line L1 in account A1, while the friend, L9
 * in account A9, is outside it, and many of the expectations turn on that difference. Cases that
 * need another session spread the shared one and replace a single field, so no test changes it for
 * the next.
 */
import { emptyUserSession, type UserSession } from '../foundation/session/userSession';
import { ActionButtonIdEnum } from '../foundation/values/plans';
import { buildCartParties } from './cartParties';
import {
  buildAutoRenewCart,
  buildGiftCart,
  buildRechargeCart,
  buildRefundCartPayload,
} from './specialCarts';

const line = { id: 'L1', msisdn: '966500000001', deviceId: 'D1', canBuyESimSwap: false };
const session: UserSession = {
  ...emptyUserSession,
  isUserAuthenticated: true,
  SSOId: 'S1',
  msisdn: line.msisdn,
  accountId: 'A1',
  accountSubscriptions: [{ ...line, role: emptyUserSession.role, isAdmin: true }],
};
const friend = { id: 'L9', msisdn: '966500000009', accountId: 'A9' };
const recharge = { productLabel: 'Recharge', productId: 'R1' };

test('a cart belongs to who is signed in, or to a guest without a name', () => {
  expect(buildCartParties('basket', session)).toEqual({
    relatedParty: [
      { id: line.msisdn, type: 'msisdn', role: 'holder' },
      { id: 'A1', type: 'account', role: 'holder' },
    ],
    owner: { id: 'S1', type: 'sso' },
  });
  // An empty account id leaves its party out instead of sending one with an empty id, so only the
  // number remains.
  expect(buildCartParties('basket', { ...session, accountId: '' }).relatedParty).toHaveLength(1);
  expect(buildCartParties('basket', emptyUserSession)).toEqual({
    relatedParty: [{ id: 'ANONYMOUS', type: 'msisdn', role: 'holder' }],
    owner: { id: expect.stringMatching(/^\d+$/), type: 'session' },
  });
});

// The last column holds the ids expected in the target, with undefined for no target at all. The
// first row keeps the friend's number and account but has the id L1, which is among the
// subscriptions, so it counts as an own line. The fourth is matched by number: 966500000009
// differs from 966500000001, so there is a target, but without A9.
test.each([
  ['one of the own lines', { ...friend, id: 'L1' }, false, undefined],
  ['somebody else', friend, false, [friend.msisdn, 'A9']],
  ['the own number', { msisdn: line.msisdn }, true, undefined],
  ['a number whose account is kept from the phone', friend, true, [friend.msisdn]],
  ['nobody in particular', undefined, false, undefined],
])('a recharge for %s', (_whom, recipient, isMatchedByNumber, target) => {
  const cart = buildRechargeCart(recharge, session, recipient, isMatchedByNumber);
  expect(cart.target?.map(({ id }) => id)).toEqual(target);
  // The number to recharge is the recipient's even where there is no target: the first row still
  // expects the friend's number here.
  expect(cart.cartItem?.[0]?.product?.relatedEntity).toEqual([
    { id: recipient?.msisdn ?? line.msisdn, type: 'msisdn' },
  ]);
});

test('a recharge without any number is for the first line', () => {
  const cart = buildRechargeCart(recharge, { ...session, msisdn: '' });
  expect(cart.cartItem?.[0]?.product?.relatedEntity?.[0]?.id).toBe(line.msisdn);
});

test('a gift names its line only when it is one for a line, and no target within the account', () => {
  const wrap = { packageId: 'red', ribbonId: 'gold' };
  const give = (provisioningType: 'ACCOUNT' | 'SUBSCRIPTION', isSameAccount: boolean) =>
    buildGiftCart(
      { product: { id: 'G1', '@type': 'product' } },
      provisioningType,
      session,
      wrap,
      friend,
      isSameAccount,
      false,
    );
  // Somebody else's account gives two targets, the number and A9, while the product itself names
  // no line.
  const toAccount = give('ACCOUNT', false);
  expect(toAccount.target).toHaveLength(2);
  expect(toAccount.cartItem?.[0]?.product).not.toHaveProperty('relatedEntity');
  // Position 1 is the message, because the gift characteristics are written in a fixed order. The
  // wrapping has no message, so an empty one is sent, not left out.
  expect(toAccount.cartItem?.[0]?.product?.productCharacteristic?.[1]).toEqual({
    name: 'giftShopMessage',
    value: '',
    configValue: true,
  });
  // Within the same account the target goes, but the product still has to say which line the gift
  // is for.
  const toLine = give('SUBSCRIPTION', true);
  expect(toLine.target).toBeUndefined();
  expect(toLine.cartItem?.[0]?.product?.relatedEntity?.[0]?.id).toBe(friend.msisdn);
});

test('a renewal that is on is switched off, and the other way round', () => {
  // An empty instance id yields no cart, which the optional chaining passes on as undefined.
  const change = (isActive: boolean, instanceId = 'I1') =>
    buildAutoRenewCart(
      {
        id: 'P1',
        instanceId,
        recurringPeriodType: 'MONTHLY',
        actions: [{ id: ActionButtonIdEnum.AutoRenew, isActive }],
      },
      session,
    )?.cartItem?.[0]?.product?.productCharacteristic?.[0]?.value;
  expect([change(true), change(false), change(true, '')]).toEqual(['DISABLE', 'ENABLE', undefined]);
});

test('only products are told about their refund', () => {
  const tax = { id: '2', product: { id: 'T', '@type': 'charge' as const } };
  // An earlier decision, which has to be replaced: a second suppressRefund beside it would make
  // the comparison below fail.
  const earlier = [{ name: 'suppressRefund', value: 'false', configValue: true }];
  const product = { id: 'P', '@type': 'product' as const, productCharacteristic: earlier };
  const items = [{ id: '1', product }, tax];
  const decide = (isRefunded: boolean, wasSuppressed: boolean) =>
    buildRefundCartPayload(items, isRefunded, wasSuppressed, 'late').cartItem ?? [];
  expect(decide(true, false)).toEqual([
    {
      id: '1',
      product: {
        id: 'P',
        '@type': 'product',
        productCharacteristic: [
          { name: 'suppressRefund', value: 'true', configValue: true },
          { name: 'actionReason', value: 'late', configValue: true },
        ],
      },
    },
    tax,
  ]);
  // A refund that was suppressed before isn't suppressed again: true && !true gives 'false'.
  expect(decide(true, true)[0]?.product?.productCharacteristic?.[0]?.value).toBe('false');
});
