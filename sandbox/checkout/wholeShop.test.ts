/*
 * Buys the listed offers in six situations, as visitor, user or admin, with and without a new line
 * beside, and checks that what was sold turns up. Each purchase starts from a reset sandbox: buy
 * notes what the account has, goes through the checkout, moves the clock and compares. isThere
 * judges the gain by the sort of offer, and the test gathers the misses in one list instead of
 * stopping at the first.
 */
import { findOffer, listVariantIds, offers } from '../catalogue';
import type { Offer } from '../records/shop';
import { categories } from '../seed/shop/categories';
import { startTestClient } from '../testClient';
import { answerSteps, type Buyer, item, openCart } from './testCart';

const ACCOUNTS = '/gateway/tvr-exp-account-v1/accounts';
const ORDERS = '/gateway/tvr-exp-order-management-v1/order?includeShoppingCart=true';
const NEW_LINE = item('SRV1110010010', 'BND1000001');
const DAY = 24 * 60 * 60;

let client: Awaited<ReturnType<typeof startTestClient>>;
// All cases share this client and its sign-in, which is why buy resets the sandbox and signs in or
// out for each purchase.
beforeAll(async () => {
  client = await startTestClient();
});
afterAll(() => client.close());

const ADMIN: Buyer = { msisdn: '966500000031', id: '1101234567', birthDate: '1990-02' };
const USER: Buyer = { msisdn: '966500000032', id: '1101234575', birthDate: '2008-03' };
/** Not signed in: one with a line of ours, one with another operator. */
const VISITOR: Buyer = { msisdn: '966500000010', id: '1089012345', birthDate: '1975-05' };
const NEWCOMER: Buyer = { msisdn: '966551234570', id: '1055555558', birthDate: '1988-04' };

const isSwap = ({ tags = [] }: Offer) => tags.some((tag) => tag.startsWith('SWAP'));

/** What the shop lists, but for what is ordered on a page of its own. */
const listed = offers.filter(
  ({ categoryId, opensPage, isForOwnSim, isForOwnNumber }) =>
    categories.some(({ id }) => id === categoryId) && !opensPage && !isForOwnSim && !isForOwnNumber,
);

/**
 * Without points the audience decides: ADMIN and USER skip what is for 'GUEST', the others what is
 * for 'EXISTING'. An offer for points is tried by ADMIN alone.
 */
const isFor =
  (buyer: Buyer) =>
  ({ audience, points }: Offer) =>
    points === undefined
      ? audience !== ([ADMIN, USER].includes(buyer) ? 'GUEST' : 'EXISTING')
      : buyer === ADMIN;

/** With each kind of SIM, in one of its colours, or as it is. */
const varietiesOf = ({ id, kind, variants }: Offer) => {
  // A SIMPLAN with two SIMs gives two purchases. Anything else is bought once, under its own id if
  // that is among the variants or there are none, and otherwise as the first variant.
  const ids = listVariantIds(variants);
  if (kind === 'SIMPLAN' && ids.length > 0) return ids.map((sim) => item(id, sim));
  return [item(ids.includes(id) ? id : (ids[0] ?? id))];
};

/** All plans, add-ons and SIMs of the account that is signed in. */
const listPossessions = async (accountId: string) => {
  const types = 'groupOffer,subscriptionOffer,SIM';
  const { body } = await client.call<{ products: { id: string; name?: string }[] } | undefined>(
    'GET',
    `${ACCOUNTS}/${accountId}/products?type=${types}`,
  );
  return (body?.products ?? []).map(({ id, name }) => ({ id, name }));
};

/** What the buyer has afterwards, and had not before. */
const buy = async (buyer: Buyer, offer: Offer, cartItem: object[]) => {
  await client.call('POST', '/_sandbox/reset');
  // NEWCOMER borrows VISITOR's account for the list of what was there before. Both are signed out
  // again before the cart is opened, so that they buy as guests.
  const before = await client.signIn(buyer === NEWCOMER ? VISITOR.msisdn : buyer.msisdn);
  const had = await listPossessions(before.accountId);
  if (![ADMIN, USER].includes(buyer)) client.signOut();
  const isForPoints = offer.points !== undefined;
  const cart = await openCart(client, cartItem, {
    characteristics: isForPoints ? [{ name: 'pricingModel', value: 'loyalty' }] : [],
  });
  const [newNumber] = await answerSteps(client, cart, buyer);
  const details = isForPoints ? undefined : { appleTransactionId: '1' };
  const { status } = await cart.pay(isForPoints ? 'LOYAL' : 'APPLEPAY', details);
  if (status !== 200) return undefined;
  // Moves the clock by 2 * 86400 + 60 = 172860, just over two days, before the cart, the orders
  // and the possessions are read.
  await client.call('POST', '/_sandbox/clock', { forward: 2 * DAY + 60 });
  const ordered = await cart.read();
  const orders = JSON.stringify((await client.call('GET', ORDERS)).body);
  const has = await listPossessions(before.accountId);
  // A new number may lead to another account, so its possessions are added. Without one the same
  // account is listed twice, which doesn't matter, as the gains are only searched for a match.
  const { accountId } = newNumber ? await client.signIn(newNumber) : before;
  return {
    isDone: ordered.status === 'completed',
    hasCode: orders.includes('"redeemCode"'),
    gained: [...has, ...(await listPossessions(accountId))].filter(
      ({ id }) => !had.some((each) => each.id === id),
    ),
  };
};

const isThere = async (
  buyer: Buyer,
  offer: Offer,
  bought: ReturnType<typeof item>,
  beside: object[],
) => {
  const result = await buy(buyer, offer, [bought, ...beside]);
  if (!result) return false;
  const { isDone, hasCode, gained } = result;
  // A bundle is judged by its parts as well: the offer and each part that is found count as plans
  // if they have allowances.
  const plans = [offer, ...(offer.parts ?? []).flatMap((id) => findOffer(id) ?? [])].filter(
    ({ allowances }) => allowances.length > 0,
  );
  const hasPlans = plans.every(({ id }) => gained.some(({ name }) => name === id));
  // A gain without a name is taken for the SIM.
  const hasSim = gained.some(({ name }) => !name);
  if (offer.kind === 'SIMPLAN') return hasPlans && hasSim;
  if (plans.length > 0) return hasPlans;
  // What brings no plan needs a completed order, and either a redeem code among the orders or an
  // offer that is stocked.
  return isDone && (hasCode || offer.isStocked === true);
};

test.each([
  ['a visitor', VISITOR, []],
  ['a user', USER, []],
  ['an admin', ADMIN, []],
  ['a visitor, beside a new line', NEWCOMER, [NEW_LINE]],
  ['a user, beside a new line', USER, [NEW_LINE]],
  ['an admin, beside a new line', ADMIN, [NEW_LINE]],
])('whatever the shop sells to %s is there after the order', async (_who, buyer, beside) => {
  const missing: string[] = [];
  for (const offer of listed.filter(isFor(buyer)))
    for (const bought of varietiesOf(offer)) {
      // Only who has a line can have another SIM for it.
      const who = buyer === NEWCOMER && isSwap(offer) ? VISITOR : buyer;
      // Awaited one by one, since each purchase resets the sandbox that the next one uses.
      if (!(await isThere(who, offer, bought, beside)))
        missing.push(`${offer.title.en} ${offer.id}`);
    }
  expect(missing).toEqual([]);
});
