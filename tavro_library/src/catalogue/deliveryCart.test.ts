/*
 * Runs the two cart update builders on small carts and checks what they keep, replace and drop.
 * The delivery cases follow one link: the shipping charge in the cart items names the contact
 * medium that holds the address, and that medium is rewritten in place. Cleared fields come back
 * as undefined and vanish only when the update is turned into JSON, so several tests pass a result
 * through JSON before they compare it or build on it.
 */
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import type { DeliveryAddressRecord } from './cartUpdateRecords';
import { buildDeliveryCartUpdate, buildPersonalDataCartUpdate } from './deliveryCart';

const address = { deliveryMethodId: 'STANDARD', address: 'Road 1', lat: 24.5, lng: 46.5 };

/**
 * Item 2 is the shipping charge, and its relatedEntity points to M1, so M1 is the medium that a
 * new delivery overwrites. M2 is there to receive the phone number.
 */
const cart: ServerShoppingCart = {
  cartItem: [
    { id: '1', product: { id: 'A', '@type': 'product' } },
    {
      id: '2',
      product: {
        id: 'OLD',
        '@type': 'charge',
        productCharacteristic: [{ name: 'chargeType', value: 'shipping' }],
        relatedEntity: [{ id: 'M1', relationshipType: 'details', type: 'contactMedium' }],
      },
    },
  ],
  contactMedium: [
    {
      id: 'M1',
      mediumType: 'postal_address',
      mediumCharacteristic: { contactType: 'shipping', latitude: '1', note: [{ text: 'Ring' }] },
      characteristic: [{ name: 'addressId', value: 'old' }],
    },
    { id: 'M2', mediumType: 'contact', mediumCharacteristic: { contactType: 'alternate' } },
  ],
};

test('a delivery takes the place of the last one, and leaves the rest alone', () => {
  const { cartItem, contactMedium, ...rest } = buildDeliveryCartUpdate(
    { addressDetails: { ...address, id: 'new', phoneNumber: '9665', additionalInfo: 'Knock' } },
    cart,
  );
  // With no referral code given and no relatedParty in the cart, the update must lack that key
  // altogether.
  expect(rest).toEqual({});
  expect(cartItem).toMatchObject([
    { id: '1' },
    { action: 'add', product: { id: 'STANDARD', relatedEntity: [{ id: 'M1' }] } },
  ]);
  // The replaced charge goes out as a new item with the action "add", so the old id "2" must not
  // travel with it. The untouched item is sent as its id alone.
  expect(cartItem?.[1]).not.toHaveProperty('id');
  expect(contactMedium).toMatchObject([
    {
      id: 'M1',
      mediumCharacteristic: {
        street1: 'Road 1',
        latitude: '24.5',
        note: [{ text: 'Knock' }],
      },
      characteristic: [{ name: 'addressId', value: 'new' }],
    },
    { id: 'M2', mediumCharacteristic: { phoneNumber: '9665' } },
  ]);
});

// Both rows end in the same branch. In the first the charge names M1, which is not among the
// media; in the second no charge names anything. Either way M3 stays as it is and a new medium is
// appended.
test.each([
  ['knows no place to deliver to', cart.cartItem],
  ['has no charge for a delivery', [{ id: '1' }]],
])('an address is added where the cart %s', (_what, cartItem) => {
  const newOwner = { id: 'M3', mediumType: 'national_address' };
  const { contactMedium } = buildDeliveryCartUpdate(
    { addressDetails: address },
    { cartItem, contactMedium: [newOwner] },
  );
  expect(contactMedium).toMatchObject([newOwner, { mediumCharacteristic: { street1: 'Road 1' } }]);
});

test('of a delivery that was taken back nothing is left but what the form does not own', () => {
  const buyer = { id: 'M3', mediumType: 'personal_address', mediumCharacteristic: {} };
  const code = { name: 'gateCode', value: '7' };
  const [postal = {}, contact = {}] = cart.contactMedium ?? [];
  const start: ServerShoppingCart = {
    ...cart,
    contactMedium: [{ ...postal, characteristic: [code] }, contact, buyer],
  };
  /** What the back end keeps of it. */
  const choose = (addressDetails: DeliveryAddressRecord, before: ServerShoppingCart) => {
    // The round trip through JSON drops every key that is undefined, which is how a cleared field
    // disappears from the cart.
    const { contactMedium } = buildDeliveryCartUpdate({ addressDetails }, before);
    const kept: Pick<ServerShoppingCart, 'contactMedium'> = JSON.parse(
      JSON.stringify({ contactMedium }),
    );
    // The items of the earlier cart stay, so its charge still points to M1 and the next choice
    // finds the same medium again.
    return { ...before, ...kept };
  };
  const emailAddress = 'noura@example.com';
  const saved = { ...address, id: 'ADR-1', additionalInfo: 'Third floor', emailAddress };
  const first = choose(saved, start);
  expect(first.contactMedium).toMatchObject([
    { mediumCharacteristic: { emailAddress }, characteristic: [code, { value: 'ADR-1' }] },
    {},
    { mediumCharacteristic: { emailAddress } },
  ]);

  const street = { deliveryMethodId: 'STANDARD', address: 'Road 2', additionalInfo: '' };
  // The empty note and email become undefined, as do the missing coordinates, so only the new
  // street is left. Without an address id the old "addressId" entry goes, while "gateCode" stays
  // because only that one name is filtered out. The buyer's email equals the one of the earlier
  // delivery, so it goes too.
  expect(choose({ ...street, emailAddress: '' }, first).contactMedium).toEqual([
    {
      id: 'M1',
      mediumType: 'postal_address',
      mediumCharacteristic: { contactType: 'shipping', street1: 'Road 2' },
      characteristic: [code],
    },
    contact,
    buyer,
  ]);
  // The buyer has given this one with the personal data.
  const ofBuyer = { ...buyer, mediumCharacteristic: { emailAddress: 'buyer@example.com' } };
  const both = { ...first, contactMedium: [...(first.contactMedium ?? []).slice(0, 2), ofBuyer] };
  expect(choose(street, both).contactMedium?.[2]).toEqual(ofBuyer);
});

test('an agent code takes the place of the last one, or takes it away', () => {
  const holder = { id: '9665', type: 'msisdn', role: 'holder' };
  const agent = { id: 'OLD', type: 'agent', role: 'referral' };
  const refer = (agentReferralCode?: string, relatedParty = [holder, agent]) =>
    buildDeliveryCartUpdate(
      { addressDetails: { ...address, agentReferralCode } },
      { ...cart, relatedParty },
    ).relatedParty?.map(({ id }) => id);
  expect(refer('NEW')).toEqual(['9665', 'NEW']);
  expect(refer()).toEqual(['9665']);
  // Without a code and without an earlier referral there is nothing to change, so no list is
  // returned, not even the unchanged one.
  expect(refer(undefined, [holder])).toBeUndefined();
});

test('personal data stand beside the delivery: the identity holds, the rest is replaced', () => {
  const first = buildPersonalDataCartUpdate(
    { idNumber: '1', nationality: '100', city: 'Riyadh', region: 'R', emailAddress: 'a@b.sa' },
    false,
    cart,
  );
  expect(first.contactMedium).toMatchObject([
    { id: 'M1', mediumType: 'postal_address' },
    { id: 'M2' },
    { mediumType: 'personal_address', mediumCharacteristic: { recipientId: '1', area: 'Riyadh' } },
  ]);
  // What the first update sent serves as the cart of the next two, so both start from the same
  // buyer with recipientId "1".
  const sent: ServerShoppingCart = JSON.parse(JSON.stringify(first));
  const second = buildPersonalDataCartUpdate(
    { idNumber: '1', nationality: '113', zipCode: '12345', city: 'Jeddah' },
    false,
    sent,
  );
  // The same recipientId merges the two: the country turns from "100" to "113" and the area from
  // Riyadh to Jeddah. Region and email were not given again, so undefined overwrites them, which
  // toEqual treats as absent.
  expect(second.contactMedium?.[2]?.mediumCharacteristic).toEqual({
    contactType: 'personal',
    recipientId: '1',
    country: '113',
    postCode: '12345',
    area: 'Jeddah',
  });
  // Another recipientId discards all that was known, so the country "100" of the first buyer must
  // not reappear although no nationality is given here.
  const ofAnother = buildPersonalDataCartUpdate({ idNumber: '2', city: 'Abha' }, false, sent);
  expect(JSON.parse(JSON.stringify(ofAnother.contactMedium?.[2]?.mediumCharacteristic))).toEqual({
    contactType: 'personal',
    recipientId: '2',
    area: 'Abha',
  });
  // For a swap the address keys are never added, so even a given city leaves no "area" key, not
  // merely an undefined one.
  const swap = buildPersonalDataCartUpdate({ idNumber: '1', city: 'Riyadh' }, true, {});
  expect(swap.contactMedium?.[0]?.mediumCharacteristic).not.toHaveProperty('area');
});
