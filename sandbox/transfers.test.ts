/*
 * Follows a line from one owner's offer to another's purchase, and back when no purchase comes.
 * Two tests start from acceptLine, which leaves a fresh model with an accepted offer and a cart,
 * and they hand later moments to catchUp so that days pass without waiting. The last test asks a
 * sandbox over HTTP.
 */
import { cartById, createModel, personByNumber } from './model';
import { catchUp } from './orders';
import { orderCart } from './checkout/order';
import { findMember } from './loyalty';
import { isFor, isPurchase } from './purchaseRecord';
import { startTestClient } from './testClient';
import { answerOffer, offerLine, offersOfLine } from './transfers';

const [NOURA, HUDA] = ['966500000001', '966500000010'];

/** Noura offers hers to Huda, who accepts it. */
const acceptLine = () => {
  // One moment serves the model, the offer and the answer, so the tests can count deadlines from
  // it to the millisecond.
  const now = new Date();
  const model = createModel(now);
  const [sender, answeredBy] = [personByNumber(model, NOURA), personByNumber(model, HUDA)];
  if (!sender || !answeredBy) throw new Error('They are not there');
  // The offer names its receiver by identity document, not by number, so both values come from the
  // record of the person who will answer.
  const { id: recipientId, type: recipientIdType } = answeredBy.identity;
  offerLine(model, now, {
    sender,
    cartId: 'GIVEN',
    contactMedium: [{ mediumCharacteristic: { recipientId, recipientIdType } }],
  });
  const [{ id, shoppingCart = [] } = {}] = offersOfLine(model, NOURA, now);
  answerOffer(model, now, { id, state: 'new_activation', answeredBy });
  const cart = cartById(model, shoppingCart[1]?.id);
  if (!cart) throw new Error('There is no cart');
  return { model, now, cart, recipientId };
};

test('a new owner finds the order of the line, and nothing of who had it before', () => {
  const { model, now, cart, recipientId } = acceptLine();
  // The second item carries the number that changes hands and depends on the first through its id
  // '1'.
  cart.cartItem = [
    { id: '1', product: { id: 'SRV1110010010' } },
    {
      id: '2',
      product: {
        id: 'SRV1002626',
        productCharacteristic: [{ name: 'msisdnNumber', value: NOURA }],
      },
      cartItemRelationship: [{ id: '1', relationshipType: 'depends_on' }],
    },
  ];
  const orderId = orderCart(model, now, cart, HUDA);
  // Three days is past the two after which an unbought line goes back, so the order must have kept
  // the transfer alive.
  catchUp(model, new Date(now.getTime() + 3 * 24 * 60 * 60 * 1000));

  // The number stays and the person behind it changes: the old owner's number now leads to the new
  // owner's identity.
  expect(personByNumber(model, NOURA)?.identity.id).toBe(recipientId);
  expect(model.messages.filter(({ msisdn }) => msisdn === NOURA)).toEqual([]);
  expect(findMember(model, NOURA, now)).toBeUndefined();
  const ordersOf = (msisdn: string) =>
    model.orders
      .filter((order) => isPurchase(model, order) && isFor(model, order, msisdn))
      .map((order) => order.id);
  // The line must show this order and no earlier one, while the buyer's own number may have others
  // beside it.
  expect(ordersOf(NOURA)).toEqual([orderId]);
  expect(ordersOf(HUDA)).toContain(orderId);
});

test('a line that was accepted but never bought is its owner’s again after two days', () => {
  const { model, now, cart } = acceptLine();
  const later = new Date(now.getTime() + 2 * 24 * 60 * 60 * 1000);
  // One millisecond before the two days are over the offer still stands; at exactly two days it is
  // gone.
  catchUp(model, new Date(later.getTime() - 1));
  expect(offersOfLine(model, NOURA, later)).toHaveLength(1);
  catchUp(model, later);
  expect(offersOfLine(model, NOURA, later)).toEqual([]);
  // Nor can it be bought any more, when it may be offered to somebody else.
  expect(cartById(model, cart.id)).toBeUndefined();
});

test('an offered line stays in its account', async () => {
  const client = await startTestClient();
  const offered = '966500000041';
  // Signing in as the line to be moved makes the expected error speak of the transfer itself, not
  // of a missing session.
  await client.signIn(offered);
  const { body } = await client.call(
    'POST',
    '/gateway/tvr-exp-account-v1/accounts/subscriptions/transfer',
    { source: { phoneNumber: offered }, target: { accountType: 'existing', phoneNumber: NOURA } },
  );
  expect(body).toMatchObject({ errorCode: 'ACM-E014' });
  await client.close();
});
