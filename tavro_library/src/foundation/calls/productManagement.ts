import { hasId, isListOf } from '../requests/answers';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';
import { buildQuery, encodeSegment } from '../requests/urlEncoding';
import type { OfferExpandEnum } from '../values/internal/offers';
import { buildCatalogueContextQuery, type CatalogueContext } from './contexts';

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
}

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
    { answer: hasId },
  );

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
