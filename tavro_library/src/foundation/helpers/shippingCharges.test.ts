/*
 * Checks that the address comes from the first cart item that meets every condition of a shipping
 * charge.
 */
import { findShippingContactMediumId } from './shippingCharges';

const address = { id: 'medium-7', relationshipType: 'details', type: 'contactMedium' };
const charge = (chargeType: string, relatedEntity: (typeof address)[]) => ({
  product: {
    '@type': 'charge',
    productCharacteristic: [{ name: 'chargeType', value: chargeType }],
    relatedEntity,
  },
});

test('finds the address that a cart is sent to', () => {
  // Each of these fails on one point: no product, another charge type, no address.
  const others = [{}, charge('tax', [{ ...address, id: 'other' }]), charge('shipping', [])];
  expect(findShippingContactMediumId([...others, charge('shipping', [address])])).toBe('medium-7');
  expect(findShippingContactMediumId(others)).toBeUndefined();
});
