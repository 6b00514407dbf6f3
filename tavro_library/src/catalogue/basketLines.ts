/*
 * Turns the items of a server cart into the lines a basket shows. Chosen numbers get a line each,
 * while equal product items are gathered into one line with a quantity. In a cart that isn't
 * marked valid, items without a product name become lines without a price, placed last. Fees are
 * found by walking down the nested items, and counting and ordering work on finished lines. An
 * item that lacks a required field throws, which ends the whole build and not just its own line.
 */
import { ImageParser } from '../foundation/helpers/contentPictures';
import { findCouponCharacteristic } from '../foundation/helpers/coupons';
import type { BasketItem, BasketProduct } from '../foundation/holders/clientBasket';
import type {
  ServerCartItem,
  ServerCartProduct,
  ServerShoppingCart,
} from '../foundation/holders/serverCart';
import { BasketProductType } from '../foundation/values/basket';
import {
  CartActionEnum,
  CartItemRelationshipType,
  ProductCharacteristicEnum,
} from '../foundation/values/cart';
import { AssetRenditionEnum } from '../foundation/values/catalogue';
import { CurrencyEnum } from '../foundation/values/currency';
import { findEnumValue } from '../foundation/values/findEnumValue';
import { LINE_FEES } from '../foundation/values/lineServices';
import { describeContents } from './cartItemContents';
import { type CouponCharge, getCartItemPricing, readCartField } from './cartItemPricing';
import {
  getCartItemCharacteristic,
  hasCartItemFlag,
  isNumberCartItem,
  isRechargeCartItem,
  matchesCartItemKind,
  readIsESim,
} from './cartItems';

const PICTURES = '/content/dam/tavro/product_catalog';
/**
 * The size becomes the end of the picture's file name, so 48.48 gives thumbnail.48.48.png. Each
 * entry here yields one rendition in every default image.
 */
const THUMBNAILS = {
  [AssetRenditionEnum.THUMBNAIL_MEDIUM]: '140.100',
  [AssetRenditionEnum.THUMBNAIL_SMALL]: '48.48',
};

/** Stands there until the texts and pictures of the catalogue are known. */
const getDefaultImage = (kind: 'default' | 'msisdn', textAlt: string): BasketItem['image'] => ({
  textAlt,
  renditions: Object.entries(THUMBNAILS).map(([rendition, size]) => ({
    path: ImageParser.parseRenditionImage(
      `${PICTURES}/product_${kind}_asset.png/jcr:content/renditions/cq5dam.thumbnail.${size}.png`,
    ),
    rendition: rendition as AssetRenditionEnum,
  })),
});

/**
 * Items without a product count as unnamed in a cart that isn't valid, so they reach this check
 * there too.
 */
const requireProduct = ({ product }: ServerCartItem): ServerCartProduct => {
  if (!product) throw new Error('Invalid response, card item does not have product field');
  return product;
};

const readAction = ({ action }: ServerCartItem) => findEnumValue(CartActionEnum, action);

const readStockFlags = (item: ServerCartItem) => ({
  requiresStockCheck: hasCartItemFlag(item, 'requiresStockCheck'),
  requiresStockReservation: hasCartItemFlag(item, 'requiresStockReserve'),
});

/**
 * Only a bundle lists its parts, and parts without a product id are skipped. A part whose action
 * can't be read counts as NO_CHANGE, while the item's own action may stay undefined.
 */
function mapBasketProduct(item: ServerCartItem): BasketProduct {
  const product = requireProduct(item);
  const isBundle = product.isBundle ?? false;
  // Neither of the two swap codes below contains the other, so a value with just one of them sets
  // just one flag.
  const hasValue = (code: string) =>
    product.productCharacteristic?.some(({ value }) => value?.includes(code)) ?? false;
  return {
    id: readCartField('id', product.id),
    isBundle,
    ...readStockFlags(item),
    action: readAction(item),
    name: product.name ?? '',
    type: isBundle ? BasketProductType.BUNDLE : BasketProductType.PRODUCT,
    isESimSwap: hasValue('SWAPESIMBNDL'),
    isSimSwap: hasValue('SWAPSIMBNDL'),
    isESim: readIsESim(item),
    isPortIn: hasCartItemFlag(item, 'isPortIn'),
    isRechargeProduct: isRechargeCartItem(item),
    bundleItems: (isBundle ? (item.cartItem ?? []) : []).flatMap((part) =>
      part.product?.id
        ? [
            {
              id: part.product.id,
              cartAction: readAction(part) ?? CartActionEnum.NO_CHANGE,
              ...readStockFlags(part),
            },
          ]
        : [],
    ),
    relatedEntity: product.relatedEntity,
  };
}

/**
 * A line starts as one unit with one cart id. The contents are the key by which later units find
 * it.
 */
const openLine = (item: ServerCartItem) => ({
  cartIds: [readCartField('id', item.id)],
  quantity: 1,
  contents: describeContents(item),
});

/**
 * The productType stays unset, and by that describeBasketLines knows that the line still needs the
 * texts and pictures of the catalogue.
 */
const buildProductLine = (item: ServerCartItem): BasketItem => {
  const product = mapBasketProduct(item);
  return {
    ...openLine(item),
    product,
    pricing: getCartItemPricing(item),
    image: getDefaultImage('default', product.name),
    name: product.name,
    description: '',
  };
};

/** The server doesn't know the product any more, and so has no price for it. */
const buildInvalidLine = (item: ServerCartItem): BasketItem => ({
  ...openLine(item),
  product: mapBasketProduct(item),
  pricing: { dutyFreeAmount: { unit: CurrencyEnum.SAR, value: '' }, taxRate: '' },
  image: getDefaultImage('default', 'invalid product'),
  name: '',
  description: '',
});

/**
 * The number itself serves as the name, and the name of the product moves to the description. Such
 * lines are passed over by mergeBasketDisplayData, so the number isn't replaced by another line's
 * texts.
 */
function buildNumberLine(item: ServerCartItem): BasketItem {
  const { MSISDN_CATEGORY, MSISDN_NUMBER, DONOR_OPERATOR } = ProductCharacteristicEnum;
  const product = requireProduct(item);
  const number = getCartItemCharacteristic(item, MSISDN_NUMBER);
  if (!number) throw new Error('Invalid response, msisdn card item does not have a number');
  const category = getCartItemCharacteristic(item, MSISDN_CATEGORY);
  // An empty category is accepted, whereas an empty number is refused above.
  if (category === undefined)
    throw new Error('Invalid response, cart item msisdn does not have a category');
  const donor = getCartItemCharacteristic(item, DONOR_OPERATOR);
  return {
    ...openLine(item),
    product: {
      id: readCartField('id', product.id),
      isBundle: false,
      name: number,
      type: BasketProductType.MSISDN_NUMBER,
      characteristics: [
        { id: MSISDN_CATEGORY, value: category },
        ...(donor ? [{ id: DONOR_OPERATOR, value: donor }] : []),
      ],
      isPortIn: hasCartItemFlag(item, 'isPortIn'),
    },
    pricing: getCartItemPricing(item),
    image: getDefaultImage('msisdn', number),
    name: number,
    description: product.name ?? '',
    ...(item.cartItemRelationship && {
      relationships: item.cartItemRelationship.map(({ id, relationshipType }) => {
        // Ordering looks for this id among the cart ids of the other lines, to find what the
        // number belongs to.
        if (!id) throw new Error('Invalid response, cart item relationship does not have id');
        return {
          id,
          type: CartItemRelationshipType.parseCartItemRelationshipType(relationshipType),
        };
      }),
    }),
  };
}

/** Units of one thing share a line, which tells the price of each, unless a coupon is for one. */
function mergeCartItemsIntoLines(items: readonly ServerCartItem[], charges: CouponCharge[]) {
  const lines: BasketItem[] = [];
  for (const item of items) {
    // Numbers are sorted out first and never share a line. An item that is neither a number nor of
    // the product kind gets no line.
    if (isNumberCartItem(item)) lines.push(buildNumberLine(item));
    else if (matchesCartItemKind(item, 'product')) {
      // A coupon shows either on the item itself or as a charge that names the item's id.
      const hasCoupon =
        findCouponCharacteristic(item) !== undefined ||
        charges.some(({ productRelatedId }) => productRelatedId === item.id);
      // The line is opened in full first, since its contents and price are what gets compared.
      // Take units a, b and c of one product at one price, with a coupon on b: a opens a line, b
      // opens its own, and c joins a. The result is one line of two units and one of a single
      // unit.
      const opened = buildProductLine(item);
      // A line with a coupon can't be edited: a unit that joined it could never be taken out.
      const line = lines.find(
        ({ contents, coupon, pricing }) =>
          contents === opened.contents &&
          pricing.dutyFreeAmount.value === opened.pricing.dutyFreeAmount.value &&
          !coupon &&
          !hasCoupon,
      );
      if (line) {
        // Quantity and cart ids must grow together, one id for each unit. The ids stay in cart
        // order, and changeBasketQuantity relies on that when it removes the last one.
        line.quantity += 1;
        line.cartIds.push(...opened.cartIds);
      } else lines.push({ ...opened, ...(hasCoupon && { coupon: { active: true } }) });
    }
  }
  return lines;
}

export function buildBasketLines(
  { cartItem, validationResults }: ServerShoppingCart,
  charges: CouponCharge[],
) {
  // A cart without a list of items gives no lines.
  const items = Array.isArray(cartItem) ? cartItem : [];
  // Missing validation results count as not valid. Items that have a name are merged in the same
  // way in both cases; only the unnamed ones are treated differently, each with a line of its own.
  if (validationResults?.valid) return mergeCartItemsIntoLines(items, charges);
  const isNamed = ({ product }: ServerCartItem) => Boolean(product?.name);
  return [
    ...mergeCartItemsIntoLines(items.filter(isNamed), charges),
    ...items.filter((item) => !isNamed(item)).map(buildInvalidLine),
  ];
}

/** What lines that come with a new plan cost besides: the price of the plan doesn't tell of it. */
export const buildFeeLines = (items: readonly ServerCartItem[]): BasketItem[] =>
  items
    .filter((item) => readAction(item) !== CartActionEnum.MODIFY)
    .map(({ cartItem }) => cartItem ?? [])
    .flatMap((parts) => [
      ...parts.filter(({ product }) => LINE_FEES.includes(product?.id ?? '')).map(buildProductLine),
      ...buildFeeLines(parts),
    ]);

/**
 * Counts units and not lines: a line of two and a line of one make 3.
 */
export const countUnits = (lines: readonly BasketItem[]) =>
  lines.reduce((sum, { quantity }) => sum + quantity, 0);

const findDependency = ({ relationships }: BasketItem) =>
  relationships?.find(({ type }) => type === CartItemRelationshipType.DEPENDS_ON);

/** Puts each chosen number after what it belongs to, or leaves the numbers out. */
export function orderBasketItemsByDependency(
  lines: readonly BasketItem[],
  withDependents: boolean,
) {
  if (lines.length <= 1) return [...lines];
  // Lines that depend on nothing keep their order and are copied, so changing a field of one
  // doesn't touch the line passed in.
  const ordered = lines.filter((line) => !findDependency(line)).map((line) => ({ ...line }));
  if (!withDependents) return ordered;
  for (const line of lines) {
    const dependency = findDependency(line);
    if (!dependency) continue;
    // A dependent goes directly behind its owner, or to the end when no placed line has that id.
    // With product P and numbers N1 and N2 that both depend on it, N1 gives P, N1, and N2 then
    // goes in at index 1, which gives P, N2, N1.
    const owner = ordered.findLastIndex(({ cartIds }) => cartIds.includes(dependency.id));
    ordered.splice(owner < 0 ? ordered.length : owner + 1, 0, line);
  }
  return ordered;
}
