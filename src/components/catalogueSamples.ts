/*
 * Builds fixed sample data in the shapes of the library's types. Small factories fill in what
 * varies, and `plain` brings the fields that the products have in common. The samples build on
 * each other: the plan is part of the product list and the base of the product with a caller's
 * button, and the list is part of the category. They are made once, when the module loads, and
 * share nested objects, so a change made in place to one can show in another.
 */
import {
  AssetRenditionEnum,
  ButtonStyleEnum,
  ContentTypeEnum,
  FilterTypeEnum,
  OrderByOptionsEnum,
  ProvisioningTypeEnum,
  type ByopCartItem,
  type CatalogueCategory,
  type ContentPicture,
  type ProductAction,
  type ProductData,
  type ShopFilter,
} from 'tavro_library';

/*
 * Products, a category and filters for the component catalogue and for tests. The shop's own come from
 * the back end.
 */

/** A portrait that needs no network, nor a browser. */
export const SAMPLE_PICTURE =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAEAAAABAAQMAAACQp+OdAAAABlBMVEUAsLn////VZJbZAAAAeUlEQVR42r3Puw3AIAwEUFAKyozAKIwGo2UURkhJEXEROcuRQr5N3PAK25yN+bdcFoRFEKsA4GuBtGEAJg4B+QIjMH/HzUL9VGNosD2qhtdz3pQvh0v7KwLA1RGo0stu25AYkBFdQ+Y05xW+oXAfN/aIDfUUgPz6jBWrzKfIMHq4sAAAAABJRU5ErkJggg==';

const { THUMBNAIL_SMALL, THUMBNAIL_MEDIUM, THUMBNAIL_BIG, WEB, ORIGINAL } = AssetRenditionEnum;
const ALL_SIZES = [THUMBNAIL_SMALL, THUMBNAIL_MEDIUM, WEB, ORIGINAL, THUMBNAIL_BIG];

const CONTENT = 'https://content.example/content/dam/tavro/product';
const OUTSIDE = 'https://pictures.example';

/**
 * Gives each size a path that ends in the rendition's own value, so the path tells which size was
 * chosen. A shorter list makes a picture that lacks some sizes: the plan's has only WEB and
 * THUMBNAIL_SMALL.
 */
const picture = (
  name: string,
  sizes: readonly AssetRenditionEnum[] = ALL_SIZES,
): ContentPicture => ({
  renditions: sizes.map((rendition) => ({ path: `${CONTENT}/${name}/${rendition}`, rendition })),
});

/**
 * All renditions lead to the same file here, so the path is the same whichever size is chosen.
 */
export const fakeContentAsset: ContentPicture = {
  renditions: ALL_SIZES.map((rendition) => ({ path: `${OUTSIDE}/logo.png`, rendition })),
};

/**
 * Spread first into a product, so that the fields after it win. Its arrays are shared by the
 * products and not copied: replace them, and don't push to them.
 */
const plain = {
  hasAvailableStock: true,
  isFavorite: false,
  isFeatureProduct: false,
  variants: [],
  tags: [],
  badges: [],
};

/**
 * Puts the one action on the card and leaves the modal and the details page without any.
 */
const withCardAction = (action: ProductAction): ProductData['uiActions'] => ({
  card: [action],
  modal: [],
  detailsPage: [],
  gift: {
    getProductInfoForGift: () => ({ productId: '', type: 2, productContent: { renditions: [] } }),
  },
});

/**
 * The id is the same for each action made here and the press does nothing, so it is the label that
 * tells them apart.
 */
const cardAction = (label: string): ProductAction => ({
  id: '8338',
  label,
  style: ButtonStyleEnum.Primary,
  onPress: () => {},
});

/**
 * The value with tax is 15 % above the other: 2499 × 1.15 = 2873.85. The plan keeps to the same
 * rate with 150 and 172.5, so change both values together. The one asset has no renditions, which
 * covers a product without a picture to show.
 */
const device = (id: string, name: string): ProductData => ({
  ...plain,
  id,
  name,
  type: ContentTypeEnum.DEVICE,
  priceInfo: { currentValue: 2499, currentTaxIncludedValue: 2873.85, currency: 'SAR' },
  content: {
    title: name,
    assets: [{ renditions: [] }],
    description:
      '<ol><li><b>Three cameras</b></li><li><b>Two days of battery</b></li><li><b>5G</b></li></ol>',
    smallDescription: '<p>A camera that sees in the dark.</p>',
    carrousel: { carrouselItems: [] },
  },
  uiActions: withCardAction(cardAction('testButton')),
});

/**
 * Has no uiActions of its own; CatalogProductWithActionsMock adds them to a copy. The pairs in the
 * carousel become items with the ids includes-0 to includes-3, and the second tab goes without an
 * image.
 */
const plan: ProductData = {
  ...plain,
  id: 'TAVRO_150',
  name: 'TAVRO_150',
  type: ContentTypeEnum.SIM_PLANS,
  provisioningType: ProvisioningTypeEnum.SUBSCRIPTION,
  priceInfo: { currentValue: 150, currentTaxIncludedValue: 172.5, currency: 'SAR' },
  content: {
    title: 'Tavro 150',
    assets: [picture('plan', [WEB, THUMBNAIL_SMALL])],
    description: '<p>Data and minutes for a month, with a SIM or an eSIM.</p>',
    smallDescription: '<p>For a month</p>',
    carrousel: {
      title: 'Includes',
      carrouselItems: [
        ['Data', '60 GB'],
        ['Calls', '600 minutes'],
        ['Messages', '100 SMS'],
        ['Social media', 'Unlimited'],
      ].map(([title, subTitle], position) => ({
        id: `includes-${position}`,
        title,
        subTitle,
        image: picture(`includes-${position}`),
      })),
    },
    tabs: [
      { id: 'use', title: 'Good for', body: '<p>Films on the way.</p>', image: picture('use') },
      { id: 'terms', title: 'Terms', body: '<p>Renews every month.</p>' },
    ],
  },
};

/**
 * Kept apart because the list below extends it with tabs. There phone.content is spread once more
 * inside `content`: a spread isn't deep, and without it the new `content` would lose the title,
 * the assets and the descriptions.
 */
const phone = device('Device_ID0', 'Saqr 12');

export const CatalogProductsMocks: readonly ProductData[] = [
  plan,
  {
    ...phone,
    content: {
      ...phone.content,
      tabs: ['Screen', 'Camera'].map((title) => ({
        id: title,
        title,
        body: `<p>All about the ${title.toLowerCase()}.</p>`,
        image: picture(title.toLowerCase(), [THUMBNAIL_MEDIUM, THUMBNAIL_SMALL]),
      })),
    },
  },
  device('Device_ID1', 'Saqr Lite'),
];

/**
 * Makes a new empty cart on each call, so products don't share one. For false it gives undefined,
 * not an object with isByop false.
 */
const byop = (isByop: boolean) => {
  const byopCartItems: ByopCartItem[] = [];
  return isByop ? ({ isByop, byopCartItems } as const) : undefined;
};

/** The plan with one button of the caller's own. */
export const CatalogProductWithActionsMock = (
  onPress: ProductAction['onPress'],
  isByop = false,
): ProductData => ({
  ...plan,
  uiActions: withCardAction({
    id: '1',
    label: 'uiActionLabel',
    style: ButtonStyleEnum.Primary,
    ignoreLoading: true,
    onPress,
  }),
  byopBasicInfo: byop(isByop),
});

/**
 * Unlike the plan and the devices it has no priceInfo, and its descriptions are plain text without
 * HTML, so what draws it has to manage with both.
 */
export const ProductBYOPMock: ProductData = {
  ...plain,
  id: 'BYOP',
  name: 'BYOP',
  type: ContentTypeEnum.SIM_PLANS,
  content: {
    title: 'Your own mix',
    assets: [{ renditions: [] }],
    description: 'Data and minutes as you like them.',
    smallDescription: 'As you like it',
    carrousel: { carrouselItems: [] },
    tabs: [],
  },
  uiActions: withCardAction(cardAction('buy')),
  byopBasicInfo: byop(true),
};

/**
 * Holds the very array of CatalogProductsMocks, so a test can compare the two by identity.
 */
export const categoryMock: CatalogueCategory & { products: readonly ProductData[] } = {
  id: '123456',
  isRoot: true,
  title: 'Data',
  name: 'DATA',
  parentId: '839839383',
  isPlanCategory: false,
  hasChildren: true,
  isPointsCategory: false,
  sortWeight: 0,
  products: CatalogProductsMocks,
};

export const ProductTagsMock: ProductData['tags'] = ['Android', 'iPhone', 'Devices'].map(
  (title) => ({ title, name: title.toLowerCase(), icon: `${OUTSIDE}/tag.png` }),
);

const feature = (name: string, title: string, icon: string) => ({ name, title, icon });

/**
 * The first three icons are PNG files from one host and the last two SVG files from the other, so
 * both kinds get drawn.
 */
export const ProductFeaturesMock: ProductData['tags'] = [
  feature('stockIn', 'In stock', `${OUTSIDE}/feature.png`),
  feature('free', 'Free delivery', `${OUTSIDE}/feature.png`),
  feature('fitsAll', 'Fits all phones', `${OUTSIDE}/feature.png`),
  feature('renew', 'Renews', `${CONTENT}/renew.svg`),
  feature('gift', 'Can be given', `${CONTENT}/gift.svg`),
];

export const mockedFooterDescriptionContainer = {
  title: 'More about it',
  assets: fakeContentAsset,
  body: '<p>What there is to say of it.</p>',
  rating: { average: 0, numberOfVotes: 0 },
};

export const dropdownOptions = [
  { id: 'recent', label: 'Newest first' },
  { id: 'highRating', label: 'Best rated first' },
  { id: 'lowRating', label: 'Worst rated first' },
  { id: OrderByOptionsEnum.PRICE_HIGH, label: 'Highest price first' },
  { id: OrderByOptionsEnum.PRICE_LOW, label: 'Lowest price first' },
];

/**
 * The id serves as the label too, so it is readable text such as "Cards & codes". Nothing is
 * selected to begin with.
 */
const option = (id: string) => ({ id, label: id, selected: false });

export const mockProductTypeFilters = [
  'Plans',
  'Add-ons',
  'Smartphones',
  'Tablets',
  'Accessories',
  'Cards & codes',
].map(option);

/**
 * The shape of `fields` follows the type: options with a label, colours with a code, or a single
 * range with its bounds. The first filter holds the array of mockProductTypeFilters itself, so an
 * option changed there changes here.
 */
export const mockShopFilters: ShopFilter[] = [
  {
    id: 'pType',
    type: FilterTypeEnum.OptionsList,
    title: 'Product Type',
    fields: mockProductTypeFilters,
  },
  {
    id: 'pColor',
    type: FilterTypeEnum.ColorList,
    title: 'Color',
    fields: ['blue', 'red', 'green', 'white'].map((colorCode) => ({
      id: colorCode,
      colorCode,
      colorName: colorCode,
      selected: false,
    })),
  },
  {
    id: 'pPrice',
    type: FilterTypeEnum.RangeList,
    title: 'Price',
    fields: [
      { id: 'price-slider', min: 10, max: 5000, values: [0], startLabel: 'SAR', endLabel: 'SAR' },
    ],
  },
];
