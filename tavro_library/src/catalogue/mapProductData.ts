/*
 * Lays an offer over the product made from its content. Texts and pictures come from the content,
 * while id, price, stock and marks come from the offer, and the bundle details are added last.
 * Where no offer is given, the content's product is returned with stock and bundle set to plain
 * defaults.
 */
import type { ProductOffer } from '../foundation/calls/productManagement';
import { findEntryByName } from '../foundation/helpers/entries';
import {
  findCharacteristicValue,
  getRedirectUrl,
  hasProductTag,
  isGiftShopOffer,
} from '../foundation/helpers/offers';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { findEnumValue } from '../foundation/values/findEnumValue';
import { PricingModelEnum, ProductTagEnum } from '../foundation/values/internal/offers';
import { setByopBasicInfo } from './bundles';
import type { CatalogueContentProduct } from './contentProduct';
import { mapCatalogueProduct } from './mapCatalogueProduct';
import { getProductPriceInfo, isPricedInPoints } from './offerPrices';
import type { ProductData } from './productData';

/**
 * Undefined when there is no offer.
 */
export const getProvisioningType = (offer?: ProductOffer) =>
  findEnumValue(
    ProvisioningTypeEnum,
    findCharacteristicValue('provisioningType', offer?.prodSpecCharValueUse),
  );

interface ProductSources {
  productServerData: CatalogueContentProduct;
  productApim?: ProductOffer;
  language: string;
  /** How it was asked for; else its price tells. */
  pricingModel?: `${PricingModelEnum}`;
}

/** A product of the shop: its texts and pictures, and what its offer says of price and stock. */
export function mapProductData({
  productServerData,
  productApim: offer,
  language,
  pricingModel,
}: ProductSources): ProductData {
  const product = mapCatalogueProduct(productServerData, language);
  // Without an offer the pricing model is passed on as given, with no price to derive it from.
  if (!offer) return { ...product, hasAvailableStock: true, isBundle: false, pricingModel };
  const { id, prodSpecCharValueUse: characteristics, isBundle, hasAvailableStock } = offer;
  // The spread comes first so that the offer's fields win, also over the content's
  // hasAvailableStock. Content CONTENT with offer OFFER gives id OFFER and varietyId CONTENT;
  // equal ids leave varietyId undefined. A pricing model that was asked for wins over the prices:
  // an offer with points is LOYALTY only if none was given, and one without points stays
  // undefined.
  return setByopBasicInfo(offer, {
    ...product,
    id,
    varietyId: id === product.id ? undefined : product.id,
    validity: findEntryByName('validity', characteristics),
    priceInfo: getProductPriceInfo(offer),
    productType: findCharacteristicValue('productType', characteristics),
    categoryId: findCharacteristicValue('categoryId', characteristics),
    provisioningType: getProvisioningType(offer),
    isBundle: isBundle ?? false,
    hasAvailableStock: hasAvailableStock ?? true,
    isGift: isGiftShopOffer(offer),
    canShowVariants: false,
    isSimSwap: hasProductTag(offer, ProductTagEnum.SIM_SWAP),
    isESimSwap: hasProductTag(offer, ProductTagEnum.ESIM_SWAP),
    redirectUrl: getRedirectUrl(offer),
    pricingModel: pricingModel ?? (isPricedInPoints(offer) ? PricingModelEnum.LOYALTY : undefined),
  });
}
