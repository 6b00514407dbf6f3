import { LanguageEnum } from '../configuration/clientValues';
import { getConfigs } from '../configuration/configs';
import type { BasketProduct } from '../holders/clientBasket';
import { getSession } from '../session/sessionStore';
import { formatPhoneNumber } from './phoneNumbers';
import { ProductCharacteristicEnum, RelatedEntityType } from '../values/cart';

const BETWEEN_LANGUAGES = ' | ';

/** Some names come in both languages at once, English first. */
export function pickLanguageHalf(name: string, language: string) {
  const [english, other] = name.split(BETWEEN_LANGUAGES);
  return (language === LanguageEnum.AR ? other : english) ?? name;
}

export const getProductMsisdn = (product: Pick<BasketProduct, 'relatedEntity'>) =>
  product.relatedEntity?.find(({ type }) => type === RelatedEntityType.MSISDN)?.id;

type WithLine = Pick<BasketProduct, 'relatedEntity'>;

/**
 * The line that a product is for, unless that goes without saying: the customer has no other, and buys
 * nothing beside it that is for none, as a new line is.
 */
export function getNamedMsisdn(product: WithLine, basket: readonly { product: WithLine }[] = []) {
  const { accountSubscriptions } = getSession();
  const msisdn = getProductMsisdn(product);
  const isOnlyOne =
    accountSubscriptions.length === 1 &&
    accountSubscriptions[0]?.msisdn === msisdn &&
    basket.every((item) => getProductMsisdn(item.product) === msisdn);
  return isOnlyOne ? undefined : msisdn;
}

/** "For 966 500 000 001" */
export const toLineText = (msisdn: string, key = 'basket.item.line') =>
  getConfigs().translate(key, { number: formatPhoneNumber(msisdn, false) });

/** The category of a chosen number, which decides its price. */
export function getMsisdnCategoryId({ characteristics }: Pick<BasketProduct, 'characteristics'>) {
  if (!characteristics) throw new Error('Msisdn must have a related category id');
  const category = characteristics.find(
    ({ id }) => id === ProductCharacteristicEnum.MSISDN_CATEGORY,
  );
  return category?.value ?? '';
}

/** What these readers need of a checkout's summary. */
interface PurchaseSummary {
  numberSelectionDetails?: { selectedNumbers?: readonly { phoneNumber: string }[] };
  invoiceDetails?: { swapNumberInfo?: { msisdn: string } };
}

export const getPurchasedMsisdn = ({ numberSelectionDetails }: PurchaseSummary) =>
  numberSelectionDetails?.selectedNumbers?.[0]?.phoneNumber;

/** The line whose SIM is replaced. */
export const getReplacedMsisdn = ({ invoiceDetails }: PurchaseSummary) =>
  invoiceDetails?.swapNumberInfo?.msisdn;

/** The rows of products; numbers that have a row of their own are none. */
export const getPurchasedItemLabels = <Row extends { label: string; esimSwapNumberInfo?: unknown }>(
  {
    invoiceDetails,
    numberSelectionDetails: { selectedNumbers = [] } = {},
  }: PurchaseSummary & { invoiceDetails?: { itemRows: readonly Row[] } },
  getLabel = ({ label }: Row) => label,
) =>
  invoiceDetails?.itemRows
    .filter(
      ({ label, esimSwapNumberInfo }) =>
        !esimSwapNumberInfo && !selectedNumbers.some(({ phoneNumber }) => phoneNumber === label),
    )
    .map(getLabel);
