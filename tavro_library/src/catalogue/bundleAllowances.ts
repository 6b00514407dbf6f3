import type { ProductOffer } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { getUnitLabel } from '../foundation/helpers/allowanceUnits';
import type { ContentPicture } from '../foundation/helpers/contentPictures';
import { isGiftShopOffer } from '../foundation/helpers/offers';
import type { CatalogueContentProduct } from './contentProduct';
import { mapCatalogueProduct } from './mapCatalogueProduct';
import { isInPlan } from './planAllowances';
import type { ProductContent } from './productData';

export interface ValidityOption {
  unitOfMeasure?: string;
  value: { id: string; value: string };
}

/** An allowance that comes with the plan, whatever is chosen for it. */
export interface BundleExtra {
  id: string;
  name?: string;
  /** The server's, and the customer's once the content is attached. */
  unit?: string;
  allowance?: number | string;
  assets?: ContentPicture[];
  content?: ProductContent;
}

/** What a plan that the customer puts together is made of. */
export interface BundleAllowanceStructure {
  /** Those whose size can be chosen. */
  allowance: { id: string; name?: string; unit?: string }[];
  validity: ValidityOption[];
  extra: BundleExtra[];
  /** Where the sizes are sold. */
  categoryId: string;
  isGift: boolean;
}

/** Nothing for an offer that leaves nothing to choose. */
export function getBundleAllowanceStructure(
  offer: ProductOffer,
): BundleAllowanceStructure | undefined {
  const described = offer.allowance?.filter(({ characteristics }) => characteristics) ?? [];
  const inPlan = described.filter(isInPlan);
  const categoryId = offer.relatedCategories?.find(({ required }) => required)?.id;
  if (inPlan.length === 0 || !categoryId) return undefined;
  const validities = offer.prodSpecCharValueUse?.find(
    ({ name, productSpecCharacteristicValue }) =>
      name === 'validity' && productSpecCharacteristicValue?.length,
  )?.productSpecCharacteristicValue;
  return {
    allowance: inPlan.map(({ id, name, unit }) => ({ id, name, unit })),
    validity: (validities ?? []).map(({ value = '', unitOfMeasure }) => ({
      unitOfMeasure,
      value: { id: `${offer.id}${value}`, value },
    })),
    extra: described
      .filter((allowance) => !isInPlan(allowance))
      .map(({ id, name, unit, allowance }) => ({ id, name, unit, allowance })),
    categoryId,
    isGift: isGiftShopOffer(offer) ?? false,
  };
}

/** The extras with their texts and pictures; one that has none stays as it is. */
export const attachExtrasContent = (
  translate: Translate,
  language: string,
  extras: readonly BundleExtra[],
  contents: readonly CatalogueContentProduct[],
): BundleExtra[] =>
  extras.map((extra) => {
    const found = contents.find(({ productId }) => productId === extra.id);
    if (!found) return extra;
    const { content } = mapCatalogueProduct(found, language);
    return {
      ...extra,
      unit: getUnitLabel(extra.unit, translate),
      assets: content?.assets,
      content,
    };
  });
