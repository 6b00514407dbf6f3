/*
 * Keeps the choice of a variant in local state and derives from it, on each render, the selected
 * variant and the pictures to show. The choice is stored with the id of its product, so it lapses
 * when another product is passed in, without an effect to reset it.
 */
import { useState } from 'react';
import type { ContentPicture } from '../foundation/helpers/contentPictures';
import { findProductInTree } from '../foundation/helpers/products';
import type { ProductData, ProductVariant } from './productData';
import { findFirstInStock } from './variants';

interface VariantChoice {
  /** The choice ends with the product that it was made for. */
  ofProduct?: string;
  variantId?: string;
  /**
   * Pictures set by hand, which go before those of the variant and the product.
   */
  assets?: ContentPicture[];
  index: number;
}

const NO_CHOICE: VariantChoice = { index: 0 };

/** Following the first choice on each level that isn't sold out. */
function findFirstVariant(variants: readonly ProductVariant[]): ProductVariant | undefined {
  // An entry without a productId is a group, such as a colour, and the search goes on among its
  // own variants, such as the sizes.
  const first = findFirstInStock(variants);
  return !first || first.productId ? first : findFirstVariant(first.variants ?? []);
}

/** Which variant of a product is chosen, and the pictures that belong to it. */
export function useShopVariantsQuery(product?: ProductData) {
  const [lastChoice, setChoice] = useState(NO_CHOICE);
  const choice = product && lastChoice.ofProduct === product.id ? lastChoice : NO_CHOICE;
  // Builds on the last choice only if that was for the same product; otherwise the index starts at
  // 0 again and old pictures are dropped.
  const choose = (change: Partial<VariantChoice>) =>
    setChoice((last) => ({
      ...(last.ofProduct === product?.id ? last : NO_CHOICE),
      ...change,
      ofProduct: product?.id,
    }));

  const variants = product?.variants ?? [];
  // Tries the chosen id, then the one the product was opened with, then the product's own. An id
  // that isn't in the tree leads to the first variant in stock.
  const selectedVariant =
    findProductInTree(
      variants,
      choice.variantId ?? product?.openedVariantId ?? product?.id ?? '',
    ) ?? findFirstVariant(variants);
  const ownAssets = product && (product.content?.assets ?? [{ renditions: [] }]);
  const variantAssets = selectedVariant?.assets.length ? selectedVariant.assets : ownAssets;
  return {
    selectedVariant,
    variantAssets: choice.assets ?? variantAssets ?? [],
    variantIndex: choice.index,
    // Clears the pictures set by hand, so that those of the new variant show; setSelectedVariantId
    // keeps them.
    onVariantChange: (productId: string) => {
      if (productId && variants.length > 0) choose({ variantId: productId, assets: undefined });
    },
    onCarouselIndexChange: (index: number) => choose({ index }),
    setVariantAssets: (assets: ContentPicture[]) => choose({ assets }),
    setSelectedVariantId: (variantId: string) => choose({ variantId }),
  };
}
