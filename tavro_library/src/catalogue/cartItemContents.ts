import type { ServerCartItem } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { CartActionEnum, RelatedEntityType } from '../foundation/values/cart';

const listLines = ({ product }: ServerCartItem) =>
  (product?.relatedEntity ?? []).flatMap(({ id, type }) =>
    type === RelatedEntityType.MSISDN ? [{ id, type }] : [],
  );

/** What the customer has set, other than what the back end adds of its own. */
const listChoices = ({ product }: ServerCartItem) =>
  (product?.productCharacteristic ?? []).filter(({ configValue }) => configValue);

/**
 * What an item is: its product, the line that it is for, all that was chosen and all that is inside.
 * Two items are the same thing if this is the same, whatever they cost.
 */
export const describeContents = (item: ServerCartItem): string =>
  JSON.stringify([
    item.product?.id,
    listLines(item).map(({ id }) => id),
    listChoices(item)
      .map(({ name, value }) => [name, value].join())
      .sort(),
    (item.cartItem ?? []).map(describeContents).sort(),
  ]);

const readFirst = <Entry>(entries?: readonly Entry[]) => entries?.[0] ?? raise();

const copyProduct = (item: ServerCartItem): ServerCartItem => {
  const [lines, choices] = [listLines(item), listChoices(item)];
  return {
    // Of a plan that is changed, one size goes and another one comes.
    action: item.action ?? CartActionEnum.ADD,
    product: {
      id: item.product?.id || raise(),
      '@type': 'product',
      ...(item.product?.isBundle && { isBundle: true }),
      ...(lines.length > 0 && { relatedEntity: lines }),
      ...(choices.length > 0 && { productCharacteristic: choices }),
    },
  };
};

/** The parts of a bundle are charged with it. */
const copyParts = ({ cartItem = [] }: ServerCartItem, isCharged: boolean): ServerCartItem[] =>
  cartItem.map((part) => ({
    ...copyProduct(part),
    cartItemRelationship: [
      { relationshipType: readFirst(part.cartItemRelationship).relationshipType },
    ],
    ...(isCharged && { itemPrice: [{ priceType: readFirst(part.itemPrice).priceType }] }),
    ...(part.cartItem?.length && { cartItem: copyParts(part, isCharged) }),
  }));

/** The same thing once more, to be added to a cart. */
export const copyCartItem = (item: ServerCartItem): ServerCartItem => ({
  ...copyProduct(item),
  cartItem: copyParts(item, !item.product?.isBundle),
  itemPrice: [{ priceType: readFirst(item.itemPrice).recurringChargePeriod || raise() }],
});

/** For this line, or for none. */
export const withLine = (
  { product, ...item }: ServerCartItem,
  msisdn?: string,
): ServerCartItem => ({
  ...item,
  product: {
    ...product,
    relatedEntity: msisdn ? [{ id: msisdn, type: RelatedEntityType.MSISDN }] : undefined,
  },
});
