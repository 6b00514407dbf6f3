import { getCharacteristicValue, type NamedValue } from './entries';

interface ServerCategory {
  characteristics?: readonly NamedValue[];
}

interface ShopCategory {
  id: string;
  parentId?: string;
  isRoot?: boolean;
  isPointsCategory?: boolean;
}

/** What lies in such a category is paid for with loyalty points. */
export const hasPointsProductTag = ({ characteristics }: ServerCategory) =>
  getCharacteristicValue('productTag', characteristics)?.includes('Points') ?? false;

export const categoryHasChildren = ({ characteristics }: ServerCategory) =>
  getCharacteristicValue('hasChildren', characteristics) === 'true';

/** Nothing, rather than an empty list, for a category without children to show. */
export function getChildCategories<Category extends ShopCategory>(
  categories: readonly Category[],
  parent: ShopCategory,
): Category[] | undefined {
  const children = categories.filter(
    ({ parentId, isRoot, isPointsCategory }) =>
      parentId === parent.id && !isRoot && (isPointsCategory || !parent.isPointsCategory),
  );
  return children.length > 0 ? children : undefined;
}
