import { OrderByOptionsEnum } from '../values/shopDisplay';

interface ProductNode<Product> {
  productId?: string;
  variants?: readonly Product[];
}

/** Searches one level before what lies below it. On a level the last product with the id counts. */
export function findProductInTree<Product extends ProductNode<Product>>(
  products: readonly Product[],
  productId: string,
): Product | undefined {
  const onThisLevel = products.filter((product) => product.productId === productId).at(-1);
  if (onThisLevel) return onThisLevel;
  for (const { variants = [] } of products) {
    const below = findProductInTree(variants, productId);
    if (below) return below;
  }
  return undefined;
}

const PRICE_DIRECTIONS: Partial<Record<string, number>> = {
  [OrderByOptionsEnum.PRICE_HIGH]: -1,
  [OrderByOptionsEnum.PRICE_LOW]: 1,
};

/** The products as they stand, unless the order is one by price. */
export function sortProductsByPrice<Product extends { priceInfo?: { currentValue?: number } }>(
  products: readonly Product[] = [],
  order?: string,
) {
  const direction = order && PRICE_DIRECTIONS[order];
  const priceOf = ({ priceInfo }: Product) => priceInfo?.currentValue ?? 0;
  return direction
    ? [...products].sort((one, other) => direction * (priceOf(one) - priceOf(other)))
    : [...products];
}

export const findRootCategoryId = (categories?: readonly { id: string; isRoot?: boolean }[]) =>
  categories?.find(({ isRoot }) => isRoot)?.id;
