import type { ProductOffer } from '../foundation/calls/productManagement';
import { getConfigs } from '../foundation/configuration/configs';
import { findCharacteristicValue, findVarietyOffering } from '../foundation/helpers/offers';
import type { ProductData, ProductPriceInfo, ProductVariant } from './productData';

interface VariantNode<Variant> {
  id: string;
  productId?: string;
  variants?: readonly Variant[];
}

/** Only the variants that the offer sells, with their prices; below the second level all are kept. */
export function filterOfferedVariants(product: ProductData, offer: ProductOffer): ProductData {
  const keepOffered = (variants: readonly ProductVariant[]) =>
    variants.flatMap((variant): ProductVariant[] => {
      const offering = findVarietyOffering(offer, variant.productId ?? '');
      if (!offering) return [];
      const price = findCharacteristicValue('price', offering.prodSpecCharValueUse);
      return [price ? { ...variant, price } : variant];
    });

  const variants = product.variants.flatMap((variant) => {
    if (!variant.variants?.length) return keepOffered([variant]);
    const offered = keepOffered(variant.variants);
    return offered.length > 0 ? [{ ...variant, variants: offered }] : [];
  });
  return {
    ...product,
    variants: offer.varietyProductOffering ? variants : [],
    canShowVariants: true,
  };
}

/** What can be bought among variants, each by its own id. */
export const listVariantProductIds = (variants: readonly ProductVariant[]): string[] =>
  variants.flatMap(({ productId, variants: below }) => [
    ...(productId ? [productId] : []),
    ...listVariantProductIds(below ?? []),
  ]);

export const markSoldOutVariants = (
  variants: readonly ProductVariant[],
  soldOutIds: readonly string[],
): ProductVariant[] =>
  variants.map((variant) => ({
    ...variant,
    ...(soldOutIds.includes(variant.productId ?? '') && { hasAvailableStock: false }),
    ...(variant.variants && { variants: markSoldOutVariants(variant.variants, soldOutIds) }),
  }));

/** A choice that leads on is sold out with the last of what it leads to. */
export const isVariantSoldOut = ({ hasAvailableStock, variants }: ProductVariant): boolean =>
  variants?.length ? variants.every(isVariantSoldOut) : hasAvailableStock === false;

/**
 * What the chosen variant costs. Of its price only the amount before tax is known, so the tax is that
 * of the product; a promotion holds for the price that it was made for.
 */
export function getVariantPriceInfo(
  priceInfo: ProductPriceInfo | undefined,
  variant: Pick<ProductVariant, 'price'> | undefined,
): ProductPriceInfo | undefined {
  const price = parseFloat(variant?.price ?? '');
  const { currentValue, currentTaxIncludedValue, oldValue, ...others } = priceInfo ?? {};
  if (!price || price === currentValue) return priceInfo;
  const withTax =
    currentValue && currentTaxIncludedValue && (price * currentTaxIncludedValue) / currentValue;
  return {
    ...others,
    currentValue: price,
    ...(withTax && { currentTaxIncludedValue: Math.round(withTax * 100) / 100 }),
  };
}

/** The choices that lead to a variant, the first one first; none when it isn't there. */
export function buildPathToVariant<Variant extends VariantNode<Variant>>(
  variants: readonly Variant[],
  productId: string,
): string[] {
  for (const variant of variants) {
    if (variant.productId === productId) return [variant.id];
    const below = buildPathToVariant(variant.variants ?? [], productId);
    if (below.length > 0) return [...new Set([variant.id, ...below])];
  }
  return [];
}

/** Of the length of a plan only the number of days is told. */
const describeChoice = (label: string) =>
  Number(label) ? getConfigs().translate('calendar.days', { count: Number(label) }) : label;

/** What tells a variant from the others of its product, as in "Coral · 256 GB". */
export function describeVariant(
  variants: readonly ProductVariant[],
  productId: string,
): string | undefined {
  for (const { productId: id, label, variants: below = [] } of variants) {
    if (id === productId) return describeChoice(label);
    const rest = describeVariant(below, productId);
    if (rest) return `${label} · ${rest}`;
  }
  return undefined;
}

/** What there is to choose from after the given choices. */
export const getVariantsAtPath = <Variant extends VariantNode<Variant>>(
  variants: readonly Variant[],
  path: readonly string[],
): readonly Variant[] =>
  path.reduce(
    (level, chosenId) => level.find(({ id }) => id === chosenId)?.variants ?? [],
    variants,
  );

/**
 * What is bought after another choice on one level: those above it stay, and below it the same is
 * chosen again, such as the size after another colour, where that can be had.
 */
export function findVariantAfterChoice(
  variants: readonly ProductVariant[],
  path: readonly string[],
  level: number,
  chosenId: string,
): ProductVariant | undefined {
  const before = path.map((id, depth) =>
    getVariantsAtPath(variants, path.slice(0, depth)).find((variant) => variant.id === id),
  );
  let chosen = getVariantsAtPath(variants, path.slice(0, level)).find(({ id }) => id === chosenId);
  for (let depth = level + 1; chosen?.variants?.length; depth += 1) {
    const options: readonly ProductVariant[] = chosen.variants;
    chosen =
      options.find(
        (option) => option.label === before[depth]?.label && !isVariantSoldOut(option),
      ) ?? findFirstInStock(options);
  }
  return chosen;
}

/** The first, unless that is sold out and another isn't. */
export const findFirstInStock = (options: readonly ProductVariant[]) =>
  options.find((option) => !isVariantSoldOut(option)) ?? options[0];

/**
 * The choices after one was made: those above it stay, and below it the first of each level is
 * chosen. Without a choice the first of every level is.
 */
export function getInitialVariantsIds<Variant extends VariantNode<Variant>>(
  variants: readonly Variant[],
  selectedId = '',
  currentPath: readonly string[] = [],
  level = 0,
): string[] {
  if (!selectedId && level > 0) return [...currentPath];
  const chosenId = selectedId || variants[0]?.id;
  if (!chosenId) return [];
  const path = [...currentPath.slice(0, level), chosenId];
  if (selectedId && level === currentPath.length - 1) return path;
  for (
    let next = getVariantsAtPath(variants, path)[0];
    next;
    [next] = getVariantsAtPath(variants, path)
  )
    path.push(next.id);
  return path;
}
