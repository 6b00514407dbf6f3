import type { CartProductRef } from '../foundation/holders/clientBasket';
import { raise } from '../foundation/requests/raise';
import { BasketProductType } from '../foundation/values/basket';
import { CartItemRelationshipType } from '../foundation/values/cart';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { CurrencyEnum } from '../foundation/values/currency';
import type { BasketAddProductChild, BasketAddProductInput } from './basketAddProduct';
import type { SelectedPills } from './pillOptions';
import type { ProductContent, ProductData, ProductSelection, ProductVariant } from './productData';
import { describeVariant, getVariantPriceInfo } from './variants';

/** The campaign that a product was opened from. */
export interface CampaignParams {
  campaignId?: string;
  campaignSegment?: string;
}

function getBasketProductType({
  isBundle,
  isSimSwap,
  isESimSwap,
}: Pick<ProductData, 'isBundle' | 'isSimSwap' | 'isESimSwap'>) {
  if (isESimSwap) return BasketProductType.ESIMSWAP;
  if (isSimSwap) return BasketProductType.SIMSWAP;
  return isBundle ? BasketProductType.BUNDLE : BasketProductType.PRODUCT;
}

const getRenditions = (content?: ProductContent) => content?.assets?.[0]?.renditions ?? [];

/** As the variant that was chosen, if any was: two of them can lie in one basket. */
export const getProductBasketContent = (
  { content, variants }: Pick<ProductData, 'content' | 'variants'>,
  selectedVariant?: ProductVariant,
): BasketAddProductInput['productContent'] => ({
  smallDescription: content?.smallDescription,
  title: [content?.title, describeVariant(variants, selectedVariant?.productId ?? '')]
    .filter(Boolean)
    .join(' · '),
  renditions: selectedVariant?.assets[0]?.renditions ?? getRenditions(content),
});

/** What is bought, and the bundle that it belongs to. Swaps are bundles without a choice. */
function getProductIds(product: ProductData, selectedVariant?: ProductVariant) {
  const type = getBasketProductType(product);
  if (type === BasketProductType.PRODUCT)
    return { type, productId: selectedVariant?.productId ?? product.id };
  const chosenId = type === BasketProductType.BUNDLE ? selectedVariant?.productId : undefined;
  return { type, productId: chosenId ?? '', productParentId: product.id };
}

/** Devices and new lines go into the basket without a line, so nobody is asked for one. */
export const goesWithoutLine = ({
  isBundle = false,
  isSimSwap = false,
  isESimSwap = false,
}: Pick<ProductData, 'isBundle' | 'isSimSwap' | 'isESimSwap'>) =>
  isBundle && !isSimSwap && !isESimSwap;

export const forLine = (msisdn?: string) =>
  msisdn
    ? {
        productProvisioningInfo: {
          provisioningType: ProvisioningTypeEnum.SUBSCRIPTION,
          value: msisdn,
        },
      }
    : {};

/** For the buttons of a product. */
export function buildBasketAddProduct(
  product: ProductData,
  { selectedVariant, msisdn }: ProductSelection = {},
): BasketAddProductInput {
  const { priceInfo, type: productType, pricingModel: productPricingModel } = product;
  return {
    ...getProductIds(product, selectedVariant),
    productContent: getProductBasketContent(product, selectedVariant),
    productPriceType: priceInfo?.recurringChargePeriodType,
    productType,
    productPricingModel,
    ...(priceInfo?.rewardId && { rewardId: priceInfo.rewardId }),
    ...forLine(msisdn),
  };
}

/** For the gift that a product is to become. */
export function buildGiftProduct(
  product: ProductData,
  selectedVariant?: ProductVariant,
): BasketAddProductInput {
  const { priceInfo, provisioningType } = product;
  const { currentValue = '', currentTaxIncludedValue = currentValue } =
    getVariantPriceInfo(priceInfo, selectedVariant) ?? {};
  return {
    ...getProductIds(product, selectedVariant),
    productContent: getProductBasketContent(product, selectedVariant),
    productPriceType: priceInfo?.recurringChargePeriodType,
    totalPrice: {
      unitType: priceInfo?.currency ?? CurrencyEnum.SAR,
      value: currentTaxIncludedValue,
    },
    ...(provisioningType && { productProvisioningInfo: { provisioningType, value: '' } }),
  };
}

/** With the campaign only when both its id and its segment are known. */
export const attachCampaign = (
  product: BasketAddProductInput,
  { campaignId, campaignSegment }: CampaignParams = {},
): BasketAddProductInput =>
  campaignId && campaignSegment
    ? { ...product, campaign: { id: campaignId, segment: campaignSegment } }
    : product;

interface SelectedAllowance {
  selected?: { allowance: { id: string } };
}

/** The chosen sizes of a plan that the customer puts together, the minutes first. */
export const buildByopAddonItems = (
  { voice, data }: { voice?: SelectedAllowance; data?: SelectedAllowance },
  productPriceType?: string,
): BasketAddProductChild[] =>
  [voice, data].flatMap((part) => {
    const id = part?.selected?.allowance.id;
    return id ? { id, relationshipType: CartItemRelationshipType.ADDONS, productPriceType } : [];
  });

/** "50 GB + 500 minutes", by which a plan is told from another mix of the same. */
export const describeSizes = ({ data, voice }: SelectedPills) =>
  [data, voice]
    .flatMap((part) => part?.selected.allowance ?? [])
    .map(({ value, unit }) => `${value} ${unit}`)
    .join(' + ');

/** The parts of the one product that a basket was filled with. */
function getSingleInputChildren(products: readonly CartProductRef[]) {
  const [product, ...others] = products;
  return product?.cartItems?.length && others.length === 0 ? product.cartItems : raise();
}

const copyRequiredCartItemReference = ({
  id,
  relationshipType,
  cartItems,
}: CartProductRef): BasketAddProductChild => ({
  id,
  relationshipType: relationshipType ?? raise(),
  ...(cartItems && { cartItems: cartItems.map(copyRequiredCartItemReference) }),
});

/** A plan that was put together and priced in a basket of its own. */
export const buildByopBasketAddProduct = ({
  productsAdded,
  selectedVarietyId,
  byopProductId,
  product,
}: {
  /** What that basket holds. */
  productsAdded: readonly CartProductRef[];
  selectedVarietyId?: string;
  byopProductId: string;
  product: ProductData;
}): BasketAddProductInput => ({
  type: BasketProductType.BYOP,
  productId: selectedVarietyId || product.id,
  productParentId: byopProductId,
  productContent: getProductBasketContent(product),
  cartItems: getSingleInputChildren(productsAdded).map(copyRequiredCartItemReference),
  productPriceType: product.priceInfo?.recurringChargePeriodType,
});

/** For plans, which are bought at one of their validities. */
export const buildProductBasketAddProduct = ({
  productId,
  productPriceType,
  content,
  cartItems = [],
  msisdn,
  rewardId,
}: {
  productId: string;
  productPriceType?: string;
  content?: ProductContent;
  cartItems?: BasketAddProductChild[];
  msisdn?: string;
  rewardId?: string;
}): BasketAddProductInput => ({
  type: BasketProductType.PRODUCT,
  productId,
  productContent: {
    smallDescription: content?.smallDescription ?? '',
    title: content?.title ?? '',
    renditions: getRenditions(content),
  },
  cartItems,
  productPriceType: productPriceType || raise(),
  ...forLine(msisdn),
  ...(rewardId && { rewardId }),
});
