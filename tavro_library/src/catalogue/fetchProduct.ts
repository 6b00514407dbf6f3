import { type CatalogueContext, getCustomerType } from '../foundation/calls/contexts';
import {
  fetchProductOfferInContext,
  type ProductOffer,
} from '../foundation/calls/productManagement';
import { getRedirectUrl, getVarietyId, isGiftShopOffer } from '../foundation/helpers/offers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { OfferExpandEnum } from '../foundation/values/internal/offers';
import {
  canShowProductVariants,
  findBundleOfferingForContentType,
  setByopBasicInfo,
} from './bundles';
import { loadProducts, ONLY_OFFER } from './loadProducts';
import { getProvisioningType } from './mapProductData';
import type { CampaignParams } from './productBasketInputs';
import type { ProductData } from './productData';
import { listSoldOutVariants } from './stock';
import { filterOfferedVariants, listVariantProductIds, markSoldOutVariants } from './variants';

/** Who asks, and what the shop does for them. */
export interface ProductCustomer {
  isUserAuthenticated: boolean;
  isStockManaged: boolean;
  /** Games can give a price of their own. */
  hasGameRewards: boolean;
}

export interface ProductRequest {
  productId: string;
  /** What is known of it already, from a list. */
  productData?: ProductData;
  language: string;
  campaignParams?: CampaignParams;
  /** Of the basket that the product lies in. */
  basketReward?: readonly { id: string }[];
  isCareCompensation?: boolean;
}

const fetchOffer = (productId: string, context: CatalogueContext) =>
  fetchProductOfferInContext({ productId, context, expand: OfferExpandEnum.ALLOWANCE });

/** Of a bundle, one part tells which variants are sold; of anything else, the offer itself. */
async function fetchVariantsOffer(
  product: ProductData,
  offer: ProductOffer,
  context: CatalogueContext,
) {
  if (!canShowProductVariants(offer, product)) return undefined;
  const part = findBundleOfferingForContentType(offer, product);
  if (!part || offer.isBundle === false) return offer;
  return requireAnswer(fetchOffer(part.id, context));
}

/** What a single variant is one of, where that is sold as a product of its own. */
async function findWholeOffer(offer: ProductOffer, context: CatalogueContext) {
  const varietyId = getVarietyId(offer.prodSpecCharValueUse);
  if (!varietyId || varietyId === offer.id || offer.varietyProductOffering) return undefined;
  return (await unwrapResponse(fetchOffer(varietyId, context))).data;
}

/** What the offer says of a product that a list has shown. */
const completeProduct = (product: ProductData, offer: ProductOffer): ProductData =>
  setByopBasicInfo(offer, {
    ...product,
    isGift: isGiftShopOffer(offer),
    provisioningType: getProvisioningType(offer),
    redirectUrl: getRedirectUrl(offer),
  });

/**
 * One product with its allowances and those variants that are really sold. Rejects when the product
 * can't be had, or when nobody says what there is to choose: a colour and size that the customer
 * hasn't seen would be bought, at the price of another.
 */
export async function fetchProduct(
  {
    productId,
    productData: listedProduct,
    language,
    campaignParams,
    basketReward,
    isCareCompensation,
  }: ProductRequest,
  { isUserAuthenticated, isStockManaged, hasGameRewards }: ProductCustomer,
): Promise<ProductData> {
  const context = (rewardId?: string): CatalogueContext => ({
    customerType: getCustomerType(isUserAuthenticated),
    campaignSegment: campaignParams?.campaignSegment,
    rewardId: hasGameRewards ? rewardId : undefined,
  });
  const offerContext = {
    ...context(listedProduct?.priceInfo?.rewardId ?? basketReward?.[0]?.id),
    isCareCompensation: isCareCompensation ? 'true' : undefined,
  };
  const asked = await requireAnswer(fetchOffer(productId, offerContext));
  const whole = await findWholeOffer(asked, offerContext);
  const offer = whole ?? asked;
  const productData = whole ? undefined : listedProduct;
  const [built] = productData
    ? [completeProduct(productData, offer)]
    : await loadProducts([offer], {
        pairing: ONLY_OFFER,
        language,
        isStockManaged,
        needsContent: true,
      });
  const product = { ...(built ?? raise()), allowance: offer.allowance ?? productData?.allowance };
  const [variantsOffer, soldOutIds] = await Promise.all([
    fetchVariantsOffer(product, offer, context(product.priceInfo?.rewardId)),
    isStockManaged ? listSoldOutVariants(offer, listVariantProductIds(product.variants)) : [],
  ]);
  const sold = variantsOffer ? filterOfferedVariants(product, variantsOffer) : product;
  return {
    ...sold,
    variants: markSoldOutVariants(sold.variants, soldOutIds),
    ...(whole && { openedVariantId: productId }),
  };
}
