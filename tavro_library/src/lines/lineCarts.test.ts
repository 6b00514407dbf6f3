/*
 * Builds carts for changes to a line and compares them in a short form: action, product, the
 * number it concerns and the characteristics by name. The fixtures are one session with two lines,
 * the first of them selected; tests that need the second name it or select it. Contacts and
 * targets lie outside the short form and are checked on the cart itself.
 */
import {
  type AccountSubscription,
  emptyUserSession,
  SessionProviderRoleEnum,
  type UserSession,
} from '../foundation/session/userSession';
import {
  ManagementServiceListItemType,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';
import {
  buildCorvelListCart,
  buildCorvelSubscriptionCart,
  buildOwnerTransferCart,
  buildRemoveSubscriptionCart,
} from './lineCarts';

/**
 * Offer and instance are derived from the id, so that an expected `PO-L2` or `INS-L1` shows which
 * line a cart was built from.
 */
const line = (id: string, msisdn: string): AccountSubscription => ({
  id,
  msisdn,
  deviceId: '',
  canBuyESimSwap: false,
  role: SessionProviderRoleEnum.USER,
  isAdmin: false,
  mobileLinePO: `PO-${id}`,
  mobileLinePOInstanceId: `INS-${id}`,
});

const own = line('L1', '966500000001');
const other = line('L2', '966500000002');

/**
 * The number of the session and the selected line agree here. The list test selects the other line
 * to tell the two apart.
 */
const session: UserSession = {
  ...emptyUserSession,
  isUserAuthenticated: true,
  SSOId: 'S1',
  msisdn: own.msisdn,
  accountId: 'A1',
  customerId: 'C1',
  accountSubscriptions: [own, other],
  selectedAccountOrSubscription: { id: own.id, isAccount: false },
};

/** What a cart asks for, in short. */
const readItems = ({ cartItem = [] }: ReturnType<typeof buildRemoveSubscriptionCart>) =>
  cartItem.map(({ action, product }) => [
    action,
    product?.id,
    product?.relatedEntity?.[0]?.id,
    Object.fromEntries(
      (product?.productCharacteristic ?? []).map(({ name, value }) => [name, value]),
    ),
  ]);

test('a line is ended by its offer, by its instance only where that is wanted', () => {
  const remove = (offerInstanceEnabled: boolean, alternateNumber?: string) =>
    buildRemoveSubscriptionCart({
      subscriptionToRemove: other,
      alternateNumber,
      session,
      offerInstanceEnabled,
    });
  const plain = remove(false, '');
  expect(readItems(plain)).toEqual([['delete', 'PO-L2', other.msisdn, {}]]);
  // The key itself has to be absent, not just undefined.
  expect(plain).not.toHaveProperty('contactMedium');
  const full = remove(true, '966500000009');
  // The instance joins the offer as a characteristic; the offer stays the product that is deleted.
  expect(readItems(full)[0]?.[3]).toEqual({ offerInstanceId: 'INS-L2' });
  expect(full.contactMedium).toEqual([
    {
      mediumType: 'contact',
      mediumCharacteristic: { contactType: 'alternate', phoneNumber: '966500000009' },
    },
  ]);
});

// One cart holds both the purchase and the removals, so the line isn't left with the control and
// the barrings side by side. The addition comes first, then a deletion for each barring with its
// own instance, all for the selected line.
test('the call control takes the place of the barrings that the line has', () => {
  const barrings = [
    { poId: 'SRV1110006554', offerInstanceId: 'I1' },
    { poId: 'SRV1110006555', offerInstanceId: 'I2' },
  ];
  const bought = buildCorvelSubscriptionCart(session, undefined, undefined, barrings);
  expect(readItems(bought)).toEqual([
    ['add', 'SRV1110006741', own.msisdn, {}],
    ['delete', 'SRV1110006554', own.msisdn, { offerInstanceId: 'I1' }],
    ['delete', 'SRV1110006555', own.msisdn, { offerInstanceId: 'I2' }],
  ]);
  expect(bought).not.toHaveProperty('target');
});

// Countries and numbers are mixed in the input and leave as two lists joined by commas, each in
// its input order: SA stays before AE although a number stands between them. The session still has
// the first line's number, so the expected number proves that the selection decides.
test('a list goes out in the order in which it is seen, for the line in view', () => {
  const { COUNTRY, NUMBER } = ManagementServiceListItemType;
  const cart = buildCorvelListCart(
    { ...session, selectedAccountOrSubscription: { id: other.id, isAccount: false } },
    ServiceManagementTabEnum.WHITELIST,
    [
      { id: 'SA', value: 'Saudi Arabia', type: COUNTRY },
      { id: '966500000007', value: '966500000007', type: NUMBER },
      { id: 'AE', value: 'Emirates', type: COUNTRY },
    ],
    { countries: [], numbers: [], initialListType: 'black' },
  );
  expect(readItems(cart)).toEqual([
    [
      'modify',
      'SRV1110006741',
      other.msisdn,
      {
        ListType: 'white',
        CountryList: 'SA,AE',
        PhoneNumberList: '966500000007',
        LastListType: 'black',
      },
    ],
  ]);
  // Unlike the purchase above, a list change names its targets: the line first, then the account.
  expect(cart.target).toEqual([
    { id: other.msisdn, type: 'msisdn' },
    { id: 'A1', type: 'account' },
  ]);
});

// The outer item modifies the line's own offer, and the transfer product is nested inside it.
test('a line is offered to its new owner with who gives it', () => {
  const cart = buildOwnerTransferCart(session, '966500000008', {
    idNumber: '1000000001',
    idNumberType: '1',
    nationality: '113',
    phoneNumber: '500000007',
    phoneNumberIndicative: '966',
  });
  expect(readItems(cart)).toEqual([
    ['modify', 'PO-L1', own.msisdn, { actionReason: 'OWNERTRANSFER', offerInstanceId: 'INS-L1' }],
  ]);
  // The nested items are wrapped as a cart to be read the same way. They have no related number,
  // hence the undefined; the current owner is named by the session's `SSOId` and `customerId`.
  expect(readItems({ cartItem: cart.cartItem?.[0]?.cartItem })).toEqual([
    ['add', 'SRV1110005546', undefined, { currentOwnerSsoId: 'S1', currentOwnerCustomerId: 'C1' }],
  ]);
  expect(cart.ssoId).toBe('S1');
  // Prefix and number are joined, 966 and 500000007 giving 966500000007, and the nationality goes
  // out as `country`. The number passed on its own becomes the alternate contact.
  expect(cart.contactMedium?.map(({ mediumCharacteristic }) => mediumCharacteristic)).toEqual([
    {
      contactType: 'personal',
      phoneNumber: '966500000007',
      recipientId: '1000000001',
      recipientIdType: '1',
      country: '113',
    },
    { contactType: 'alternate', phoneNumber: '966500000008' },
  ]);
});
