/*
 * Joins the chosen variant, the chosen line and the SIM swap check into one answer on whether a
 * product can be bought and at what price. The line feeds the check, and together with the variant
 * it forms the selection. Stock is reported separately: canBuy says nothing of it, so a caller has
 * to look at isSoldOut as well.
 */
import type { Translate } from '../foundation/configuration/libraryConfig';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { ProvisioningTypeEnum } from '../foundation/values/catalogue';
import { goesWithoutLine } from './productBasketInputs';
import type { ProductData, ProductSelection } from './productData';
import { useLineChoice } from './useLineChoice';
import { useShopSimSwap } from './useShopSimSwap';
import { useShopVariantsQuery } from './useShopVariantsQuery';
import { getVariantPriceInfo, isVariantSoldOut } from './variants';

/** All that is chosen before a product is bought, and what follows from it for the price and the stock. */
export function useProductChoice(product: ProductData | undefined, translator: Translate) {
  const variants = useShopVariantsQuery(product);
  const { selectedVariant } = variants;
  // While the product is undefined this comparison is false, so no line is reported missing and
  // none is offered.
  const line = useLineChoice(product?.provisioningType === ProvisioningTypeEnum.SUBSCRIPTION);
  const { selectedMsisdn, msisdn } = line;
  // Overrules the line hook: such a product never lacks a line and offers none to choose, though a
  // known msisdn stays in the selection.
  const needsNoLine = product !== undefined && goesWithoutLine(product);
  const isLineMissing = line.isLineMissing && !needsNoLine;
  const isSimSwapProduct = Boolean(product?.isSimSwap || product?.isESimSwap);
  const swapCheck = useShopSimSwap({ selectedMsisdn, isSimSwapProduct, translator });
  /** A bundle is sold only with one of its variants. */
  const hasNoVariantLeft =
    product?.isBundle && product.canShowVariants && product.variantGroupDescriptor
      ? product.variants.length === 0
      : false;
  const selection: ProductSelection = { selectedVariant, msisdn };
  return {
    ...variants,
    ...line,
    isLineMissing,
    linesToChoose: needsNoLine ? [] : line.linesToChoose,
    swapCheck,
    selection,
    priceInfo: getVariantPriceInfo(product?.priceInfo, selectedVariant),
    isSoldOut:
      product !== undefined &&
      (!product.hasAvailableStock ||
        hasNoVariantLeft ||
        (selectedVariant !== undefined && isVariantSoldOut(selectedVariant))),
    canBuy: !isLineMissing && swapCheck.canBuyProduct,
    /** Whether the chosen line can have it is being found out. */
    isChecking: swapCheck.validatingSubscriptionStatus === RequestStatusEnum.InProgress,
  };
}

export type ProductChoice = ReturnType<typeof useProductChoice>;
