import type { ProductOffer } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { isDataUnit } from '../foundation/helpers/dataSizes';
import type { BundleAllowanceStructure } from './bundleAllowances';
import { getProductPriceInfo } from './offerPrices';
import { getAmountSize, getPlanValue } from './planAllowances';
import type { ProductPriceInfo } from './productData';

/** One size of an allowance that the customer chooses, which is an offer of its own. */
export interface PillOption {
  allowance: {
    id: string;
    /** A number, unless there is no limit. */
    value: number | string;
    unit: string;
  };
  price: ProductPriceInfo;
}

/** From the smallest to the largest. */
export interface PillOptions {
  data: PillOption[];
  voice: PillOption[];
}

export interface SelectedPill {
  minValue: number | string;
  maxValue: number | string;
  selected: PillOption;
}

/** Empty until there is something to choose from. */
export interface SelectedPills {
  data?: SelectedPill;
  voice?: SelectedPill;
}

const bySize = (one: PillOption, other: PillOption) =>
  getAmountSize(one.allowance.value) - getAmountSize(other.allowance.value);

/** Nothing when none of the offers is a size of the plan's allowances. */
export function buildPillOptions(
  translate: Translate,
  stepOffers: readonly ProductOffer[] = [],
  structure?: BundleAllowanceStructure,
): PillOptions | undefined {
  const isOfPlan = (offer: ProductOffer) =>
    offer.prodSpecCharValueUse?.some(
      ({ name, productSpecCharacteristicValue: values }) =>
        name === 'productUsageSpecId' &&
        structure?.allowance.some(({ id }) => id === values?.[0]?.value),
    );
  const options = stepOffers.filter(isOfPlan).flatMap((offer) => {
    const [size] = offer.allowance ?? [];
    const price = getProductPriceInfo(offer);
    if (!size || !price || !getAmountSize(size.allowance ?? '')) return [];
    const { value, unitType: unit } = getPlanValue(size, translate);
    const option: PillOption = { allowance: { id: offer.id, value, unit }, price };
    return { option, isData: isDataUnit(size.unit ?? '') };
  });
  if (options.length === 0) return undefined;
  const listSizes = (wantsData: boolean) =>
    options
      .filter(({ isData }) => isData === wantsData)
      .map(({ option }) => option)
      .sort(bySize);
  return { data: listSizes(true), voice: listSizes(false) };
}
