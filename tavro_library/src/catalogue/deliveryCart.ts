import {
  findShippingContactMediumId,
  isShippingChargeItem,
} from '../foundation/helpers/shippingCharges';
import type {
  ServerCartItem,
  ServerContactMedium,
  ServerMediumCharacteristic,
  ServerShoppingCart,
} from '../foundation/holders/serverCart';
import { CartActionEnum, ProductCharacteristicEnum } from '../foundation/values/cart';
import { CartPartyRoleEnum, CartPartyTypeEnum } from '../foundation/values/internal/carts';
import type { DeliveryAddressRecord, DeliveryInfo, PersonalData } from './cartUpdateRecords';

type CartUpdate = Pick<ServerShoppingCart, 'cartItem' | 'contactMedium' | 'relatedParty'>;

const POSTAL = 'postal_address';
const PERSONAL = 'personal_address';
const CONTACT = 'contact';

const findMediumId = (type: string, { contactMedium }: ServerShoppingCart) =>
  contactMedium?.find(({ mediumType }) => mediumType === type)?.id;

const withCharacteristic = (
  medium: ServerContactMedium,
  changes: ServerMediumCharacteristic,
): ServerContactMedium => ({
  ...medium,
  mediumCharacteristic: { ...medium.mediumCharacteristic, ...changes },
});

/** The back end marks the charge as selected once it has taken the address. */
const buildShippingCharge = (
  { cartItemRelationship, product }: ServerCartItem,
  deliveryMethodId?: string,
): ServerCartItem => ({
  action: CartActionEnum.ADD,
  cartItemRelationship,
  product: {
    id: deliveryMethodId,
    '@type': 'charge',
    relatedEntity: product?.relatedEntity,
    productCharacteristic: [
      { name: ProductCharacteristicEnum.CHARGE_TYPE, value: 'shipping', configValue: true },
      { name: 'selected', value: 'false', configValue: true },
    ],
  },
});

/** All that the form owns, also what is empty now: nothing of an address that was given up may stay. */
const toAddressFields = (address: DeliveryAddressRecord): ServerMediumCharacteristic => ({
  locationId: address.locationId,
  cityId: address.cityCode,
  recipientName: address.contactName,
  country: address.country,
  postCode: address.postalCode,
  // The server has city and region the other way round.
  stateOrProvince: address.city,
  area: address.stateOrProvince,
  phoneNumber: address.phoneNumber,
  street1: address.address,
  latitude: address.lat && address.lng ? String(address.lat) : undefined,
  longitude: address.lat && address.lng ? String(address.lng) : undefined,
  note: address.additionalInfo ? [{ text: address.additionalInfo }] : undefined,
  emailAddress: address.emailAddress || undefined,
});

function buildPostalAddressMedium(
  { addressDetails }: DeliveryInfo,
  medium: ServerContactMedium = {
    mediumType: POSTAL,
    mediumCharacteristic: { contactType: 'shipping' },
  },
): ServerContactMedium {
  if (!addressDetails) return { ...medium };
  const { id } = addressDetails;
  const characteristic = [
    ...(medium.characteristic ?? []).filter(({ name }) => name !== 'addressId'),
    ...(id ? [{ name: 'addressId', value: id }] : []),
  ];
  return {
    ...withCharacteristic(medium, toAddressFields(addressDetails)),
    characteristic: characteristic.length > 0 ? characteristic : undefined,
  };
}

/** The buyer's own, unless it only repeats what was given for the delivery before. */
const correctEmail = (
  buyersEmail: string | undefined,
  { earlier, given }: Record<'earlier' | 'given', string | undefined>,
) => given || (buyersEmail === earlier ? undefined : buyersEmail);

function buildDeliveryMedia(deliveryInfo: DeliveryInfo, cart: ServerShoppingCart) {
  const { contactMedium: media = [], cartItem = [] } = cart;
  const shippingId = findShippingContactMediumId(cartItem);
  // The cart of a line that was taken over describes its new owner before it knows of any address.
  const shipping = media.find(({ id }) => id === shippingId);
  if (!shippingId || !shipping) return [...media, buildPostalAddressMedium(deliveryInfo)];

  const { emailAddress: given, phoneNumber } = deliveryInfo.addressDetails ?? {};
  const earlier = shipping.mediumCharacteristic?.emailAddress;
  const personalId = findMediumId(PERSONAL, cart);
  const contactId = findMediumId(CONTACT, cart);
  return media.map((medium) => {
    if (medium.id === shippingId) return buildPostalAddressMedium(deliveryInfo, medium);
    if (medium.id === personalId && deliveryInfo.addressDetails) {
      const buyersEmail = medium.mediumCharacteristic?.emailAddress;
      return withCharacteristic(medium, {
        emailAddress: correctEmail(buyersEmail, { earlier, given }),
      });
    }
    if (medium.id === contactId && phoneNumber) return withCharacteristic(medium, { phoneNumber });
    return medium;
  });
}

/** A new referral code takes the place of the earlier one; without one that goes too. */
function buildReferral(
  { addressDetails }: DeliveryInfo,
  { relatedParty = [] }: ServerShoppingCart,
): Pick<CartUpdate, 'relatedParty'> {
  const { AGENT } = CartPartyTypeEnum;
  const { REFERRAL } = CartPartyRoleEnum;
  const code = addressDetails?.agentReferralCode;
  if (!code && !relatedParty.some(({ type, role }) => type === AGENT && role === REFERRAL))
    return {};
  return {
    relatedParty: [
      ...relatedParty.filter(({ type, role }) => type !== AGENT && role !== REFERRAL),
      ...(code ? [{ id: code, role: REFERRAL, type: AGENT }] : []),
    ],
  };
}

/** Tells a cart how and where it is delivered to. */
export const buildDeliveryCartUpdate = (
  deliveryInfo: DeliveryInfo,
  cart: ServerShoppingCart,
): CartUpdate => ({
  cartItem: (cart.cartItem ?? [])
    .filter(({ id }) => id)
    .map((item) =>
      deliveryInfo.addressDetails && isShippingChargeItem(item)
        ? buildShippingCharge(item, deliveryInfo.addressDetails.deliveryMethodId)
        : { id: item.id },
    ),
  contactMedium: buildDeliveryMedia(deliveryInfo, cart),
  ...buildReferral(deliveryInfo, cart),
});

/** The swap of an eSIM asks for nothing but the identity. */
const mapPersonalDataToMedium = (
  data: PersonalData,
  isESimSwap: boolean,
): ServerMediumCharacteristic => ({
  contactType: 'personal',
  recipientIdType: data.idNumberType,
  recipientId: data.idNumber,
  country: data.nationality,
  ...(!isESimSwap && {
    postCode: data.zipCode,
    stateOrProvince: data.district,
    street1: data.streetName,
    buildingId: data.buildingNumber,
    additionalNumber: data.additionalNumber,
    unitNumber: data.unitNumber,
    area: data.city,
    emailAddress: data.emailAddress,
    region: data.region || undefined,
  }),
});

const buildPersonalMedium = (data: PersonalData, isESimSwap: boolean): ServerContactMedium => ({
  mediumType: PERSONAL,
  mediumCharacteristic: mapPersonalDataToMedium(data, isESimSwap),
});

/** Who buys was checked against these; all else is the buyer's to correct, and to take back. */
const IDENTITY = ['contactType', 'recipientIdType', 'recipientId'] as const;

/** Nothing that the cart knows of somebody else is left. */
function correctMedium(
  known: ServerMediumCharacteristic = {},
  given: ServerMediumCharacteristic,
): ServerMediumCharacteristic {
  if (known.recipientId && given.recipientId && known.recipientId !== given.recipientId)
    return given;
  const identity = IDENTITY.map((field) => [field, known[field] || given[field]]);
  return { ...known, ...given, ...Object.fromEntries(identity) };
}

/** Tells a cart who buys. The identity that it knows of the same buyer holds; the rest is replaced. */
export function buildPersonalDataCartUpdate(
  data: PersonalData,
  isESimSwap: boolean,
  { contactMedium: media = [] }: ServerShoppingCart,
): CartUpdate {
  const known = media.find(({ mediumType }) => mediumType === PERSONAL);
  if (!known) return { contactMedium: [...media, buildPersonalMedium(data, isESimSwap)] };
  const mediumCharacteristic = correctMedium(
    known.mediumCharacteristic,
    mapPersonalDataToMedium(data, isESimSwap),
  );
  return {
    contactMedium: [
      ...media.filter(({ mediumType }) => mediumType !== PERSONAL),
      { ...known, mediumCharacteristic },
    ],
  };
}
