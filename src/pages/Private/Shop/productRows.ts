import {
  CardLayoutContainerEnum,
  ViewModeEnum,
  type CatalogTree,
  type ProductData,
} from 'tavro_library';
import { parsingArrayForSmallCardsCarousel } from './ShopCarousel';

type SubCategory = NonNullable<CatalogTree['subCategories']>[number];

/** One row of the shop's list: never a whole group, so that a long one is drawn as it comes into view. */
export type ProductRow = { id: string } & (
  | { kind: 'featured'; products: ProductData[] }
  | { kind: 'heading'; category: SubCategory; isShaded: boolean }
  | {
      kind: 'carousel';
      category: SubCategory;
      cardLayout: CardLayoutContainerEnum;
      isShaded: boolean;
    }
  | {
      kind: 'cards';
      products: ProductData[];
      cardLayout: CardLayoutContainerEnum;
      isShaded?: boolean;
    }
  | { kind: 'listing'; product: ProductData }
  | { kind: 'nothing' }
);

const OVERVIEW = 'shop_overview';
const RECENTLY_VIEWED = 'recently_viewed';
/** In a list, the others are found behind the link to all of them. */
const SHOWN_IN_LIST = 3;
/** The banner, the categories, the controls and the notice stand before the groups, which count on. */
const ROWS_BEFORE_GROUPS = 4;

export function getCardLayout(
  viewMode: ViewModeEnum,
  selectedCategoryId?: string,
  categoryId?: string,
): CardLayoutContainerEnum {
  if (viewMode === ViewModeEnum.List) return CardLayoutContainerEnum.LIST;
  return selectedCategoryId === OVERVIEW && categoryId !== RECENTLY_VIEWED
    ? CardLayoutContainerEnum.LARGE
    : CardLayoutContainerEnum.SMALL;
}

/** Cards below one another, in a grid two by two. */
export const listCards = (
  products: ProductData[],
  isGrid: boolean,
  look: { cardLayout: CardLayoutContainerEnum; isShaded?: boolean },
): ProductRow[] =>
  (isGrid ? parsingArrayForSmallCardsCarousel(products) : products.map((each) => [each])).map(
    (row) => ({ id: `cards-${row[0]?.id}`, kind: 'cards', products: row, ...look }),
  );

interface ListedCategory {
  subCategories: readonly SubCategory[];
  selectedCategoryId: string | undefined;
  viewMode: ViewModeEnum;
}

/** What the shop lists of a category: its best, then group by group, then what is in none. */
export function listCategory({
  subCategories,
  selectedCategoryId,
  viewMode,
}: ListedCategory): ProductRow[] {
  const featured = subCategories.flatMap(({ products }) =>
    products.filter(({ isFeatureProduct }) => isFeatureProduct),
  );
  const isSelected = ({ id }: SubCategory) => id === selectedCategoryId;
  const groups = subCategories.filter(
    ({ isPointsCategory, products }) => isPointsCategory || products.length > 0,
  );
  const inOrder = [...groups.filter((group) => !isSelected(group)), ...groups.filter(isSelected)];
  const firstPosition = ROWS_BEFORE_GROUPS + (featured.length > 0 ? 1 : 0);

  return [
    ...(featured.length > 0
      ? [{ id: 'featured_products', kind: 'featured' as const, products: featured }]
      : []),
    ...inOrder.flatMap((category, index) =>
      listGroup(category, {
        isSelected: isSelected(category),
        isShaded: (firstPosition + index) % 2 === 1,
        isGrid: viewMode === ViewModeEnum.Grid,
        cardLayout: getCardLayout(viewMode, selectedCategoryId, category.id),
      }),
    ),
  ];
}

interface GroupLook {
  isSelected: boolean;
  isShaded: boolean;
  isGrid: boolean;
  cardLayout: CardLayoutContainerEnum;
}

function listGroup(
  category: SubCategory,
  { isSelected, isShaded, isGrid, cardLayout }: GroupLook,
): ProductRow[] {
  const { id, products, isPointsCategory, isRoot } = category;
  if (isPointsCategory)
    return products.length > 0
      ? products.map((product) => ({ id: `listing-${product.id}`, kind: 'listing', product }))
      : [{ id: `nothing-${id}`, kind: 'nothing' }];
  if (isSelected) return listCards(products, isGrid, { cardLayout });
  return [
    { id: `heading-${id}`, kind: 'heading', category, isShaded },
    ...(isGrid && !isRoot
      ? [{ id: `carousel-${id}`, kind: 'carousel' as const, category, cardLayout, isShaded }]
      : listCards(products.slice(0, SHOWN_IN_LIST), false, { cardLayout, isShaded })),
  ];
}
