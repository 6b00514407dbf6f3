/*
 * Adds to an order what the model knows around it: the buyer and the address by way of its cart,
 * and the payment made for that cart. The order itself isn't changed; a copy is returned, with the
 * new parties after those it had.
 */
import { shippingMediumIdOf } from './carts';
import { cartById } from './model';
import { paymentOf } from './payments';
import type { Model } from './records/model';
import type { Order, OrderParty } from './records/orders';

/**
 * Leaves out details that are undefined or empty, so callers can pass on what may be missing. The
 * text "0" is kept, as for a payment that is still open.
 */
const party = (
  type: string,
  details: Record<string, string | undefined>,
  name?: string,
): OrderParty => ({
  type,
  name,
  details: Object.fromEntries(
    Object.entries(details).flatMap(([key, value]) => (value ? [[key, value]] : [])),
  ),
});

/** What customers aren't told of their own orders: who has bought and paid, and the codes of the SIM. */
export const describeForAgents = (model: Model, order: Order): Order => {
  const cart = cartById(model, order.cartId);
  // Everything below is found through the cart, so without one the order goes back as it is.
  if (!cart) return order;
  const buyer = model.people.find(({ ssoId }) => ssoId === cart.owner?.id);
  const payment = paymentOf(model, cart.id);
  const place = cart.contactMedium?.find(
    ({ id, mediumType }) => id === shippingMediumIdOf(cart) || mediumType === 'postal_address',
  )?.mediumCharacteristic;
  // "Sara Omar Ali" gives "Sara" as first name and "Omar" as father's name; without a buyer both
  // are undefined, and party drops them.
  const [firstName, ...names] = buyer?.name.split(' ') ?? [];
  return {
    ...order,
    attributes: {
      ...order.attributes,
      isCancellable: String(order.state === 'OPEN.PROCESSING.RUNNING'),
      paymentMode: payment?.method === 'DELIVERY' ? 'On Delivery' : 'Online',
      deliveryOrderId: order.id.replace('ORD', 'TVR'),
      pin1: '1234',
      puk1: '12345678',
    },
    parties: [
      ...order.parties,
      party('User', { name: buyer?.name }),
      party('Customer', {
        customerIdNumber: buyer?.identity.id,
        firstName,
        fatherName: names[0],
        nationality: buyer?.identity.nationality,
      }),
      ...(place
        ? [
            party(
              'Place',
              { address: place.street1, city: place.stateOrProvince },
              'shippingAddress',
            ),
          ]
        : []),
      ...(payment
        ? [
            party('PayerAccount', {
              amount: String(payment.amount),
              currency: payment.method === 'LOYAL' ? 'MRP' : 'SAR',
              uniqueTransactionId: payment.id,
              totalPaidAmount: String(payment.paidAt ? payment.amount : 0),
            }),
          ]
        : []),
    ],
  };
};
