import type { DeliveryAddressRecord, PersonalData } from '../catalogue/cartUpdateRecords';
import { toCoordinate } from '../foundation/helpers/addresses';
import { getMsisdnCategoryId } from '../foundation/helpers/invoices';
import type {
  BasketContactMedium,
  BasketItem,
  ClientBasket,
} from '../foundation/holders/clientBasket';
import { BasketProductType } from '../foundation/values/basket';
import {
  CartItemRelationshipType,
  ProductCharacteristicEnum,
  RelatedEntityType,
} from '../foundation/values/cart';
import type { CheckoutStepIdentifierEnum } from '../foundation/values/checkout';
import type { PaymentMethodEnum } from '../foundation/values/payments';
import { isForGivenLine, type PaymentMethodOption } from './checkoutSteps';
import { buildInvoiceDetails, type InvoiceDetails } from './invoice';
import type { CardDetails } from './payments/gatewayFields';
import type { SavedCard } from './savedCards';

/** One SIM of the basket with the number chosen for it. */
export interface NumberToSelect {
  /** The cart item that the number belongs to. */
  id: string;
  /** Else it was brought along from another operator. */
  isNewNumber: boolean;
  /** Empty until one is chosen. */
  phoneNumber: string;
  /** Of the SIM, as the basket shows it. */
  name: string;
  /** The class of a new number; the operator that another one comes from. */
  categoryName: string;
  /** Where the catalogue lists the numbers that the SIM can get. */
  relatedCategoryId: string;
  /** The offer that a new number is bought with. */
  group?: string;
  /** The operator that the number comes from: its label in the first checkout, its key in the second. */
  operator?: string;
  /** The numbers of one class are written in one colour. */
  color?: string;
  /** What the stock says of a new number; in the second checkout also the offer of one brought along. */
  category?: string;
  type?: string;
  /** It comes from our other brand. */
  isVEK?: boolean;
}

export interface IdentityDetails {
  birthdate: string;
  birthdateMonth: string;
  birthdateYear: string;
  customerId: string;
  isCustomerIdDisabled: boolean;
  customerIdType: string;
  birthdateIsHijri: boolean;
  isCustomerRoaming?: boolean;
  /** The contact number that was checked with the identity. */
  phoneNumber?: string;
}

/** A number that was proven by a code. */
export interface ProvenNumber {
  phoneNumber: string;
}

export interface PaymentDetails {
  paymentMethod: PaymentMethodEnum;
  /** What the shop says of the method. */
  content?: PaymentMethodOption;
  /** Of a payment by card: see `hideCardData`. */
  card?: Partial<CardDetails> | SavedCard;
}

/** What a checkout knows of the order beside the basket. Steps replace what they hand over. */
export interface CheckoutSummary {
  numberSelectionDetails?: { selectedNumbers: NumberToSelect[] };
  deliveryDetails?: { address: DeliveryAddressRecord };
  personalDataDetails?: { personalData: PersonalData };
  submitSummaryDetails?: {
    phoneNumber: string;
    idNumber: string;
    idNumberType: string;
    alternatePhoneNumber: string;
    country: string;
  };
  identityIdValidationDetails?: IdentityDetails;
  invoiceDetails?: InvoiceDetails;
  paymentDetails?: PaymentDetails;
  contactOtpDetails?: ProvenNumber;
  serviceConfigurationDetails?: ProvenNumber;
  governmentVerificationDetails?: ProvenNumber & { customerId: string; customerIdType: string };
  identityMsisdnValidationDetails?: IdentityDetails;
  iamAuthenticationDetails?: unknown;
  /** By their numbers. */
  adminSelectionDetails?: { selectedAdmins: string[] };
  checkoutOtpDetails?: unknown;
  /** The line that the purchase is for. */
  subscriptionDesignationDetails?: { phoneNumber: string };
  registeredNumberValidationDetails?: ProvenNumber;
  checkoutDiscountSelectionDetails?: unknown;
  /** Done by or about a buyer who has been replaced, whatever the server says of them. */
  stepsToRepeat?: readonly CheckoutStepIdentifierEnum[];
}

export function getMsisdnBundleCartId({ relationships }: BasketItem) {
  const bundle = relationships?.find(({ type }) => type === CartItemRelationshipType.DEPENDS_ON);
  if (!bundle) throw new Error('Msisdn must have a relationship depends on with bundle');
  return bundle.id;
}

export function getMsisdnBundleName({ basketItems }: ClientBasket, number: BasketItem) {
  const cartId = getMsisdnBundleCartId(number);
  const bundle = basketItems.find(({ cartIds }) => cartIds.includes(cartId));
  if (!bundle) throw new Error('Cart item associated with msisdn product does not exists in cart');
  return bundle.name;
}

/** The cart names only other operators; for the own brand there is an offer of that name. */
function readDonor({ product, description }: BasketItem) {
  if (!product.isPortIn) return {};
  const donor = product.characteristics?.find(
    ({ id }) => id === ProductCharacteristicEnum.DONOR_OPERATOR,
  )?.value;
  return { operator: donor ?? description, isVEK: !donor };
}

/** The numbers chosen for the SIMs of a basket, whether it lists them or not. */
export const listBasketNumbers = ({ basketItems, hiddenItems = [] }: ClientBasket) =>
  [...basketItems, ...hiddenItems].filter(
    ({ product }) => product.type === BasketProductType.MSISDN_NUMBER,
  );

function readNumbers(basket: ClientBasket): CheckoutSummary {
  const selectedNumbers = listBasketNumbers(basket).map((item) => ({
    id: getMsisdnBundleCartId(item),
    isNewNumber: !item.product.isPortIn,
    phoneNumber: item.product.name,
    name: getMsisdnBundleName(basket, item),
    categoryName: item.description,
    relatedCategoryId: getMsisdnCategoryId(item.product),
    group: item.product.id,
    ...readDonor(item),
  }));
  return selectedNumbers.length ? { numberSelectionDetails: { selectedNumbers } } : {};
}

function readDelivery(medium?: BasketContactMedium): CheckoutSummary {
  if (!medium?.deliverySelected) return {};
  const { deliveryType, mediumCharacteristic: characteristic } = medium;
  const { street1, area, phoneNumber, locationId, country, cityCode } = characteristic;
  if (!deliveryType || !street1 || !area || !phoneNumber || !locationId || !country || !cityCode)
    throw new Error('Delivery mandatory information is missing from basket');
  return {
    deliveryDetails: {
      address: {
        country,
        locationId,
        cityCode,
        deliveryMethodId: deliveryType,
        address: street1,
        city: area,
        lat: toCoordinate(characteristic.latitude),
        lng: toCoordinate(characteristic.longitude),
        postalCode: characteristic.postCode,
        stateOrProvince: characteristic.stateOrProvince,
        additionalInfo: characteristic.note?.[0]?.text ?? '',
        contactName: characteristic.recipientName ?? '',
        phoneNumber,
        emailAddress: characteristic.email ?? '',
      },
    },
  };
}

function readPersonalData(medium?: BasketContactMedium): CheckoutSummary {
  if (!medium) return {};
  const characteristic = medium.mediumCharacteristic;
  return {
    personalDataDetails: {
      personalData: {
        idNumber: characteristic.recipientId ?? '',
        idNumberType: characteristic.recipientIdType ?? '',
        nationality: characteristic.country ?? '',
        region: characteristic.region ?? '',
        emailAddress: characteristic.email ?? '',
        // The cart keeps no city, only the district.
        city: '',
        district: characteristic.stateOrProvince ?? '',
        streetName: characteristic.street1 ?? '',
        buildingNumber: characteristic.buildingId ?? '',
        zipCode: characteristic.postCode ?? '',
        additionalNumber: characteristic.additionalNumber ?? '',
        unitNumber: characteristic.unitNumber ?? '',
      },
    },
  };
}

function readTransfer(
  identity?: BasketContactMedium,
  contact?: BasketContactMedium,
): CheckoutSummary {
  if (!identity || !contact) return {};
  const { phoneNumber, recipientId, recipientIdType, country } = identity.mediumCharacteristic;
  return {
    submitSummaryDetails: {
      phoneNumber: phoneNumber ?? '',
      idNumber: recipientId ?? '',
      idNumberType: recipientIdType ?? '',
      country: country ?? '',
      alternatePhoneNumber: contact.mediumCharacteristic.phoneNumber ?? '',
    },
  };
}

function readIdentity(basket: ClientBasket, medium?: BasketContactMedium): CheckoutSummary {
  if (!medium) return {};
  const { recipientId, recipientIdType } = medium.mediumCharacteristic;
  return {
    identityIdValidationDetails: {
      birthdate: '',
      birthdateMonth: '',
      birthdateYear: '',
      customerId: recipientId ?? '',
      isCustomerIdDisabled: Boolean(recipientId) && isForGivenLine(basket),
      customerIdType: recipientIdType ?? '',
      birthdateIsHijri: false,
    },
  };
}

function readDesignation({ target = [] }: ClientBasket): CheckoutSummary {
  const line = target.find(({ type }) => type === RelatedEntityType.MSISDN);
  return line ? { subscriptionDesignationDetails: { phoneNumber: line.id } } : {};
}

/** What the basket already says, each part by itself. A part throws when the basket contradicts it. */
function listReaders(basket: ClientBasket): (() => CheckoutSummary)[] {
  const media = basket.contactMedium ?? [];
  const findMedium = (type: string) => media.find(({ mediumType }) => mediumType === type);
  const identity = media.find(
    ({ mediumType, mediumCharacteristic }) =>
      mediumType === 'national_address' && mediumCharacteristic.contactType === 'personal',
  );
  return [
    () => readDesignation(basket),
    () => readNumbers(basket),
    () => readDelivery(findMedium('postal_address')),
    () => readPersonalData(findMedium('personal_address')),
    () => readTransfer(findMedium('national_address'), findMedium('contact')),
    () => readIdentity(basket, identity),
  ];
}

const joinParts = (
  parts: CheckoutSummary[],
  basket: ClientBasket,
  language: string,
): CheckoutSummary => ({
  ...Object.assign({}, ...parts),
  invoiceDetails: buildInvoiceDetails({ basket }, language),
});

/** So that a checkout that is taken up again shows it. Throws when the basket contradicts itself. */
export const buildCheckoutSummaryFromBasket = (basket: ClientBasket, language: string) =>
  joinParts(
    listReaders(basket).map((read) => read()),
    basket,
    language,
  );

/** The same without the parts that the basket contradicts: their steps ask for them again. */
export const startCheckoutSummary = (basket: ClientBasket, language: string) =>
  joinParts(
    listReaders(basket).flatMap((read) => {
      try {
        return read();
      } catch {
        return [];
      }
    }),
    basket,
    language,
  );
