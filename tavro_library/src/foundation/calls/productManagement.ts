import { hasId, isListOf, isOptional, isRecord, isValue } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { raise } from '../requests/raise';
import { ErrorCodeEnum } from '../requests/requestValues';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { OfferExpandEnum } from '../values/internal/offers';
import { buildCatalogueContextQuery, type CatalogueContext, getCustomerType } from './contexts';

const productUrl = (path: string, query: string) =>
  buildServiceUrl({ journey: ApiJourneyEnum.ProductManagement, path: `products/${path}`, query });

export interface OfferCharacteristic {
  name: string;
  productSpecCharacteristicValue?: {
    value?: string;
    unitOfMeasure?: string;
    description?: string;
  }[];
}

export interface OfferPrice {
  id?: string;
  price?: {
    value?: number | string;
    taxIncludedValue?: number | string;
    unit?: string;
  };
  priceType?: string;
  recurringChargePeriodType?: string;
  characteristics?: { name: string; value?: string }[];
}

export interface OfferAllowance {
  id: string;
  name?: string;
  unit?: string;
  allowance?: number | string;
  packageType?: string;
  characteristics?: { name: string; value?: string }[];
}

/** An offer of the shop, as the server describes it. */
export interface ProductOffer {
  id: string;
  name?: string;
  /** The kind of product. */
  category?: { id?: string; name?: string }[];
  isBundle?: boolean;
  prodSpecCharValueUse?: OfferCharacteristic[];
  /** What a bundle is made of. */
  bundledProductOffering?: {
    id: string;
    name?: string;
    category?: { id: string }[];
    prodSpecCharValueUse?: OfferCharacteristic[];
  }[];
  /** The variants that can be bought, such as the colours of a phone. */
  varietyProductOffering?: { id: string; prodSpecCharValueUse?: OfferCharacteristic[] }[];
  productOfferingPrice?: OfferPrice[];
  /** Only when asked for. */
  allowance?: OfferAllowance[];
  relatedCategories?: { id: string; required?: boolean }[];
  /** Told by the stock check, not by the server. Without it there is enough. */
  hasAvailableStock?: boolean;
}

const isOffer = isRecord({
  id: isValue,
  prodSpecCharValueUse: isOptional(isListOf()),
  productOfferingPrice: isOptional(isListOf()),
  bundledProductOffering: isOptional(isListOf(hasId)),
  varietyProductOffering: isOptional(isListOf(hasId)),
  allowance: isOptional(isListOf(hasId)),
});

export const fetchProductOfferInContext = ({
  productId,
  context,
  expand,
}: {
  productId: string;
  context: CatalogueContext;
  expand?: `${OfferExpandEnum}`;
}) =>
  httpGet<ProductOffer>(
    productUrl(
      `offers/${encodeSegment(productId)}`,
      buildQuery({ context: buildCatalogueContextQuery(context), expand }),
    ),
    { answer: isOffer },
  );

const guestQuery = 'context=CUSTOMER_TYPE=GUEST&expand=allowance';

/** With its allowances, as guests see it. */
export const fetchProductOffer = (productId: string) =>
  httpGet<ProductOffer>(productUrl(`offers/${encodeSegment(productId)}`, guestQuery), {
    answer: isOffer,
  });

const fetchOffers = (path: string, query: string) =>
  httpGet<ProductOffer[]>(productUrl(`offers/${path}`, query), { answer: isListOf(isOffer) });

/** With their allowances. */
export const fetchProductOffersById = ({
  ids,
  context,
}: {
  ids: readonly string[];
  context: CatalogueContext;
}) =>
  httpGet<ProductOffer[]>(
    productUrl(
      'offers',
      buildQuery({ context: buildCatalogueContextQuery(context), id: ids, expand: 'allowance' }),
    ),
    { answer: isListOf(isOffer) },
  );

/** Only the first of them that has a value counts. */
export interface OfferFilter {
  productTag?: string;
  validity?: string;
  productCategory?: string;
  productCode?: readonly string[];
}

const describeFilter = ({ productTag, validity, productCategory, productCode }: OfferFilter) => {
  const [first] = Object.entries({
    productTag,
    validity,
    productCategory,
    productCode: productCode?.join(','),
  }).filter(([, value]) => value);
  return first?.join('=');
};

/** What a category sells; without one, what the whole shop sells. */
export const browseProductOffers = ({
  categoryId,
  context,
  filter = {},
}: {
  categoryId?: string;
  context: CatalogueContext;
  filter?: OfferFilter;
}) =>
  fetchOffers(
    'browse',
    buildQuery({
      path: categoryId || undefined,
      context: buildCatalogueContextQuery(context),
      filter: describeFilter(filter),
    }),
  );

/** With their allowances, as guests see them; on request only those that hold for so long. */
export const browseGuestCategoryOffers = (categoryId: string, validity?: string) =>
  fetchOffers(
    'browse',
    [
      buildQuery({ path: categoryId }),
      guestQuery,
      validity && `filter=validity=${encodeURIComponent(validity)}`,
    ]
      .filter(Boolean)
      .join('&'),
  );

/** Add-ons that go with an offer, or with what lies in a cart. */
export function fetchRecommendedOffers({
  session,
  productOfferId,
  shoppingCartId,
}: {
  session: { isUserAuthenticated: boolean };
  productOfferId?: string;
  shoppingCartId?: string;
}) {
  if (!productOfferId && !shoppingCartId) raise(ErrorCodeEnum.MANDATORY_DATA);
  const ids = buildQuery({ offers: productOfferId, shoppingCartId, addOns: true });
  const context = `context=CUSTOMER_TYPE=${getCustomerType(session.isUserAuthenticated)}`;
  return fetchOffers('recommendations', `${ids}&${context}`);
}

export interface ServerCategory {
  id: string;
  name?: string;
  isRoot?: boolean;
  parentId?: string;
  characteristics?: { name: string; value?: string }[];
}

export const fetchProductCategories = ({ context }: { context: CatalogueContext }) =>
  httpGet<ServerCategory[]>(
    productUrl(
      'categories',
      buildQuery({
        hasProductOfferings: true,
        context: buildCatalogueContextQuery(context),
      }),
    ),
    { answer: isListOf(hasId) },
  );

/** Whether a number is in use with us; tells nothing else about it. */
export const fetchNumberValidation = (msisdn: string) =>
  httpGet<{ isActive?: boolean }>(
    productUrl(encodeSegment(msisdn), buildQuery({ type: 'msisdn', action: 'validation' })),
    { answer: isRecord() },
  );
