/*
 * Answers what a bundle offer leaves open: which part comes in variants, and whether it contains a
 * plan that the customer puts together. Parts are found by category, and a part's allowVariety
 * characteristic tells whether another product takes its place. setByopBasicInfo puts the findings
 * about the plan on a copy of the product.
 */
import type { ProductOffer } from '../foundation/calls/productManagement';
import { containsId } from '../foundation/helpers/entries';
import { findCharacteristicValue, getVarietyId, hasProductTag } from '../foundation/helpers/offers';
import { ContentTypeEnum } from '../foundation/values/catalogue';
import { BundleOfferingCategoryEnum, ProductTagEnum } from '../foundation/values/internal/offers';
import type { ByopBasicInfo, ByopCartItem, ProductData } from './productData';

type BundledOffering = NonNullable<ProductOffer['bundledProductOffering']>[number];

/** The part of a bundle that comes in variants, by what the bundle is in the content. */
const VARIANT_CATEGORIES: Partial<Record<string, BundleOfferingCategoryEnum>> = {
  [ContentTypeEnum.SIM_PLANS]: BundleOfferingCategoryEnum.SIMCARD,
  [ContentTypeEnum.DEVICE]: BundleOfferingCategoryEnum.DEVICE,
};

/** Such a part stands for a choice: what was chosen is sold in its place. */
export const allowsVariety = ({
  prodSpecCharValueUse,
}: Pick<BundledOffering, 'prodSpecCharValueUse'>) =>
  findCharacteristicValue('allowVariety', prodSpecCharValueUse) === 'true';

/**
 * Gives the first part in the category; a part without categories is never matched.
 */
const findBundledOfferingByCategory = (
  categoryId: string,
  { bundledProductOffering }: ProductOffer,
) => bundledProductOffering?.find(({ category }) => containsId(categoryId, category ?? []));

export function findBundleOfferingForContentType(
  offer: ProductOffer,
  { type = '' }: { type?: string },
) {
  // A content type outside the table has no variant part, so the offer isn't searched.
  const categoryId = VARIANT_CATEGORIES[type];
  return categoryId && findBundledOfferingByCategory(categoryId, offer);
}

/**
 * A single product needs a variety id of its own. Anything else, including an offer where isBundle
 * is not set, needs a part for its content type that allows variety.
 */
export function canShowProductVariants(offer: ProductOffer, content: { type?: string }) {
  if (offer.isBundle === false) return getVarietyId(offer.prodSpecCharValueUse) !== undefined;
  const offering = findBundleOfferingForContentType(offer, content);
  return offering !== undefined && allowsVariety(offering);
}

/**
 * All parts are listed, not just the plan; isBundle is true for the one whose id is the plan's,
 * which is how it is told from the rest.
 */
const listBundleOfferings = (
  { bundledProductOffering }: ProductOffer,
  byopBundleId: string,
): ByopCartItem[] =>
  (bundledProductOffering ?? []).map((offering) => ({
    id: offering.id,
    name: offering.name,
    isBundle: offering.id === byopBundleId,
    isVariety: allowsVariety(offering),
  }));

/**
 * A plan found among the parts takes precedence over the offer's own tag, because only then are
 * there a plan id and parts to pass on.
 */
function getByopBasicInfo(offer: ProductOffer): ByopBasicInfo | undefined {
  const plan = findBundledOfferingByCategory(ProductTagEnum.BYOP, offer);
  if (plan)
    return {
      isByop: true,
      byopBundleId: plan.id,
      byopCartItems: listBundleOfferings(offer, plan.id),
    };
  // The offer is itself the plan here, so the list is empty and there is no byopBundleId.
  return hasProductTag(offer, ProductTagEnum.BYOP)
    ? { isByop: true, byopCartItems: [] }
    : undefined;
}

/** The product, marked when the customer puts it together. */
export const setByopBasicInfo = (offer: ProductOffer, product: ProductData): ProductData => ({
  ...product,
  byopBasicInfo: getByopBasicInfo(offer),
});
