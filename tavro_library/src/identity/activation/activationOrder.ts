/*
 * Turns back-end answers into what the activation screens show: a SIM look-up into one flat order,
 * and reference entries into a sorted list of regions. Both mappings are pure and put empty text
 * where an id or name is missing.
 */
import type { ReferenceEntry } from '../../foundation/calls/referenceData';
import type { SimResource } from '../../foundation/calls/resource';
import type { Translate } from '../../foundation/configuration/libraryConfig';
import { CurrencyHelper } from '../../foundation/helpers/money';

/** An order as the look-up of its SIM card shows it. */
export interface SelfActivationOrder {
  msisdn: string;
  iccid: string;
  imsi: string;
  /** Of the package. */
  name: string;
  orderId: string;
  orderItemId: string;
  price?: { value: number; unit: string };
  customerInfo?: {
    idNumber: string;
    idNumberType: string;
    /** "07/03/1990". */
    birthDate: string;
  };
  orderType?: string;
  donorOperator?: string;
}

/**
 * Without the `??` a missing value would read "undefined". A 0 is kept and becomes "0".
 */
const toText = (value?: string | number) => String(value ?? '');

/** From the text itself: as a moment it would be another day west of Greenwich. */
const toDayFirst = (date = '') =>
  /^(\d{4})-(\d{2})-(\d{2})/.exec(date)?.slice(1).reverse().join('/') ?? '';

/**
 * The package name comes from the caller, not from the look-up. The birth date is cut from the
 * start of its text, so "1990-03-07T00:00:00Z" gives "07/03/1990", and a text that doesn't start
 * that way gives an empty one.
 */
export function mapSelfActivationOrder(
  {
    phoneNumber,
    iccid,
    imsi,
    orderType,
    donorOperator,
    productDetails,
    contactMedium,
  }: SimResource,
  name: string,
  translate: Translate,
): SelfActivationOrder {
  // Only the first product and its first order item are read; when either is missing, both order
  // ids are empty.
  const [details] = productDetails;
  const item = details?.product.productOrderItem?.[0];
  // The price with tax of the entry called unitPrice; other prices are passed over.
  const price = details?.itemPrice?.find(({ id }) => id === 'unitPrice')?.price?.taxIncludedAmount;
  const customer = contactMedium?.find(
    ({ mediumType }) => mediumType === 'personal_address',
  )?.mediumCharacteristic;
  // Price and customer are spread in only when found, so a caller can test for the key itself.
  return {
    msisdn: toText(phoneNumber),
    iccid: toText(iccid),
    imsi: toText(imsi),
    name,
    orderId: toText(item?.productOrderId),
    orderItemId: toText(item?.orderItemId),
    ...(price && {
      price: {
        value: Number(price.value),
        unit: CurrencyHelper.getTranslatedUnit(price.unit, translate),
      },
    }),
    ...(customer && {
      customerInfo: {
        idNumber: toText(customer.recipientId),
        idNumberType: toText(customer.recipientIdType),
        birthDate: toDayFirst(customer.birthdate),
      },
    }),
    orderType,
    donorOperator,
  };
}

export interface RegionOption {
  /** The code that the back end knows it by. */
  id: string;
  /**
   * In the language asked for, or else the entry's general value; the list is sorted by this and
   * not by the code.
   */
  name: string;
}

/** Regions to choose from, sorted as they are read. */
export const mapRegionOptions = (
  regions: readonly ReferenceEntry[] = [],
  language: string,
): RegionOption[] =>
  regions
    .map(({ code, value, localizedContent }) => ({
      id: toText(code),
      name: toText(
        localizedContent?.find((content) => content.language === language)?.value ?? value,
      ),
    }))
    .sort((one, other) => one.name.localeCompare(other.name, language));
