import type { CatalogueContext } from '../foundation/calls/contexts';
import {
  fetchProductOfferInContext,
  type ProductOffer,
} from '../foundation/calls/productManagement';
import { getVarietyId } from '../foundation/helpers/offers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { CustomerTypeEnum } from '../foundation/values/customers';
import { OfferExpandEnum, type PricingModelEnum } from '../foundation/values/internal/offers';
import { canShowProductVariants } from './bundles';
import { fetchCatalogueProducts } from './contentCalls';
import type { CatalogueContentProduct, ContentVariants } from './contentProduct';
import { mapProductData } from './mapProductData';
import { getProductPriceInfo } from './offerPrices';
import type { ProductData } from './productData';
import { applyStockAvailability } from './stock';

/** How offers find their content, and content its offer. */
interface ProductPairing {
  getContentId: (offer: ProductOffer) => string;
  isOfferOf: (offer: ProductOffer, content: CatalogueContentProduct) => boolean;
}

const findVarietyId = ({ prodSpecCharValueUse }: ProductOffer) =>
  getVarietyId(prodSpecCharValueUse);

const hasVariant = ({ variants = [] }: ContentVariants, id: string): boolean =>
  variants.some(
    ({ productId, variantsData }) =>
      productId === id || (variantsData !== undefined && hasVariant(variantsData, id)),
  );

export const BY_OFFER_ID: ProductPairing = {
  getContentId: ({ id }) => id,
  isOfferOf: ({ id }, { productId }) => id === productId,
};

/** Varieties of one product share its content. */
export const BY_VARIETY: ProductPairing = {
  getContentId: (offer) => findVarietyId(offer) ?? offer.id,
  isOfferOf: (offer, { productId }) => [offer.id, findVarietyId(offer)].includes(productId),
};

/** As by variety, but only with those varieties that the content offers to choose. */
export const BY_CHOICE: ProductPairing = {
  getContentId: BY_VARIETY.getContentId,
  isOfferOf: (offer, content) => {
    if (offer.id === content.productId) return true;
    const { variantsData } = content;
    const isChosen = variantsData?.variants?.length && canShowProductVariants(offer, content);
    return (
      BY_VARIETY.isOfferOf(offer, content) && (!isChosen || hasVariant(variantsData, offer.id))
    );
  },
};

/** For a single offer, whose content is whatever is found under its id. */
export const ONLY_OFFER: ProductPairing = {
  getContentId: BY_OFFER_ID.getContentId,
  isOfferOf: () => true,
};

/** One product for each content that has an offer, in the order of the contents. */
export function pairProducts(
  offers: readonly ProductOffer[],
  contents: readonly CatalogueContentProduct[],
  { isOfferOf }: ProductPairing,
  shown: { language: string; pricingModel?: PricingModelEnum },
): ProductData[] {
  // Nearly every content has an offer of its own id: a long category needn't be searched for each.
  const sameId = new Map<string, ProductOffer[]>();
  for (const offer of offers)
    for (const id of new Set([offer.id, findVarietyId(offer) ?? offer.id]))
      sameId.set(id, [...(sameId.get(id) ?? []), offer]);

  return contents.flatMap((productServerData) => {
    const isOffer = (offer: ProductOffer) => isOfferOf(offer, productServerData);
    const productApim =
      sameId.get(productServerData.productId)?.find(isOffer) ?? offers.find(isOffer);
    return productApim ? mapProductData({ productServerData, productApim, ...shown }) : [];
  });
}

interface ProductLoad {
  pairing: ProductPairing;
  language: string;
  isStockManaged: boolean;
  pricingModel?: PricingModelEnum;
  /** Fails when there is nothing to show of any offer. */
  needsContent?: boolean;
}

/** The one way from offers to products: over their stock and their content. */
export async function loadProducts(
  offers: readonly ProductOffer[],
  { pairing, isStockManaged, needsContent, ...shown }: ProductLoad,
) {
  const ids = [...new Set(offers.map(pairing.getContentId))];
  const [available, contents] = await Promise.all([
    applyStockAvailability(offers, isStockManaged),
    ids.length > 0 ? requireAnswer(fetchCatalogueProducts(ids)) : [],
  ]);
  if (available.length === 0) return needsContent ? raise(ErrorCodeEnum.MANDATORY_DATA) : [];
  if (needsContent && contents.length === 0) raise();
  return pairProducts(available, contents, pairing, shown);
}

interface ProductRequest {
  productIds: readonly string[];
  context: CatalogueContext;
  language: string;
  isStocksFeatureAvailable: boolean;
  expand?: `${OfferExpandEnum}`;
}

/** Those of the products that can be had; nothing when that fails for all of them. */
export async function fetchProductsByIds({
  productIds,
  context,
  expand,
  language,
  isStocksFeatureAvailable,
}: ProductRequest) {
  const answers = await Promise.all(
    productIds.map((productId) =>
      unwrapResponse(fetchProductOfferInContext({ productId, context, expand })),
    ),
  );
  const offers = answers.flatMap(({ data }) => data ?? []);
  if (offers.length === 0) return undefined;
  return loadProducts(offers, {
    pairing: BY_OFFER_ID,
    language,
    isStockManaged: isStocksFeatureAvailable,
  }).catch(() => undefined);
}

export async function fetchProductPrice(productId: string) {
  const offer = await requireAnswer(
    fetchProductOfferInContext({
      productId,
      context: { customerType: CustomerTypeEnum.EXISTING },
      expand: OfferExpandEnum.ALLOWANCE,
    }),
  );
  return { price: getProductPriceInfo(offer) };
}
