/*
 * Builds complete sample products and categories from little more than an id. The caller can
 * override any field through `changed`, which is spread last. The spread is shallow: passing
 * `content` replaces the whole object, so its title and description have to be given again.
 */
import {
  BasketProductType,
  ButtonStyleEnum,
  CurrencyEnum,
  type CatalogTree,
  type ProductData,
} from 'tavro_library';

/** A product for stories and tests. */
export const exampleProduct = (id: string, changed: Partial<ProductData> = {}): ProductData => ({
  id,
  name: id,
  content: {
    title: `Phone ${id}`,
    smallDescription: '<p>A camera that sees in the dark, and a battery for two days.</p>',
    assets: [],
  },
  priceInfo: {
    currentValue: 899,
    currentTaxIncludedValue: 1033.85,
    oldValue: 1049,
    currency: CurrencyEnum.SAR,
  },
  badges: [{ name: 'new', title: 'New', backgroundColor: '#007A80', textColor: '#FFFFFF' }],
  variants: [],
  tags: [],
  isFavorite: false,
  isFeatureProduct: false,
  hasAvailableStock: true,
  uiActions: {
    card: [{ id: `${id}-card`, label: 'Buy', style: ButtonStyleEnum.Primary, onPress: () => {} }],
    modal: [],
    detailsPage: [],
    gift: {
      getProductInfoForGift: () => ({
        productId: id,
        type: BasketProductType.PRODUCT,
        productContent: { renditions: [] },
      }),
    },
  },
  ...changed,
});

/**
 * Takes the type of one element from the optional list; `NonNullable` strips `undefined` first, as
 * that can't be indexed.
 */
type SubCategory = NonNullable<CatalogTree['subCategories']>[number];

/**
 * Id, name and title are all the same string, and the products are used as passed.
 */
export const exampleCategory = (
  id: string,
  products: ProductData[],
  changed: Partial<SubCategory> = {},
): SubCategory => ({
  id,
  name: id,
  title: id,
  isRoot: false,
  hasChildren: false,
  isPlanCategory: false,
  isPointsCategory: false,
  sortWeight: 0,
  products,
  ...changed,
});
