import type { ProductOffer } from '../foundation/calls/productManagement';
import { findCharacteristicValue, findVarietyOffering } from '../foundation/helpers/offers';
import type { ProductData, ProductVariant } from './productData';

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
