import { getCartItemCharacteristic, isESimCartItem } from '../../catalogue/cartItems';
import { fetchShoppingCart } from '../../foundation/calls/shoppingCart';
import type { ServerCartItem, ServerShoppingCart } from '../../foundation/holders/serverCart';
import { ResponseStatusEnum } from '../../foundation/requests/apiResponse';
import { BasketStateEnum } from '../../foundation/values/basket';
import { ProductCharacteristicEnum, RelatedEntityType } from '../../foundation/values/cart';
import { ShoppingCartOrderValidationEnum } from '../../foundation/values/checkout';

const { MSISDN_NUMBER, PRODUCT_CATEGORY } = ProductCharacteristicEnum;

/** The eSIM of a cart. */
export interface EsimActivationDetails {
  iccid: string;
  imsi: string;
  activationCode: string;
  msisdn: string;
  packageName: string;
  /** Both of them empty until they are known. */
  orderItemId: string;
  productOrderId: string;
}

/** What is told of a line that is being activated. */
export interface CheckoutActivationOrder {
  iccid: string;
  imsi: string;
  msisdn: string;
  /** Of the package. */
  name: string;
  orderId: string;
  orderItemId: string;
  activationCode: string;
}

/** The profile stands with the parts of the item; of several values the last one counts. */
export function readEsimCartItemDetails({ product, cartItem: parts = [] }: ServerCartItem) {
  const details = { imsi: '', iccid: '', activationCode: '' };
  for (const { name, value = '' } of parts.flatMap(
    (part) => part.product?.productCharacteristic ?? [],
  ))
    if (name in details) Object.assign(details, { [name]: value });
  const line = product?.relatedEntity?.find(({ type }) => type === RelatedEntityType.MSISDN);
  return { ...details, msisdn: line?.id };
}

/** SIM cards and phones can be bought together with them. */
function findEsimItems({ cartItem = [] }: ServerShoppingCart) {
  const eSims = cartItem.filter(isESimCartItem);
  return eSims.length > 0 ? eSims : cartItem.slice(0, 1);
}

/** A number that was chosen for the line is an item of its own, and may say which line that is. */
function findChosenNumber({ cartItem = [] }: ServerShoppingCart, { id }: ServerCartItem) {
  const number = cartItem.find((item) => {
    const lines = (item.cartItemRelationship ?? []).flatMap((line) => line.id ?? []);
    const isOfLine = lines.length === 0 || lines.some((line) => line === id);
    return isOfLine && getCartItemCharacteristic(item, PRODUCT_CATEGORY) === 'MSISDN_NUMBER';
  });
  return number && getCartItemCharacteristic(number, MSISDN_NUMBER);
}

const buildEsimDetails = (
  item: ServerCartItem,
  known: Partial<EsimActivationDetails>,
): EsimActivationDetails => {
  const { msisdn = '', ...details } = readEsimCartItemDetails(item);
  const packageName = item.product?.name ?? '';
  return { ...details, msisdn, packageName, orderItemId: '', productOrderId: '', ...known };
};

/** Each with its own number and its own code. */
export const listEsimsOfCart = (cart: ServerShoppingCart): EsimActivationDetails[] =>
  findEsimItems(cart).flatMap((item) => {
    if (!item.product) return [];
    const msisdn = findChosenNumber(cart, item);
    return buildEsimDetails(item, msisdn ? { msisdn } : {});
  });

type EsimActivationAnswer =
  | { status: ResponseStatusEnum.SUCCESS; data: EsimActivationDetails }
  | { status: ResponseStatusEnum.ERROR; errorType?: ShoppingCartOrderValidationEnum.MissingOrder };

/** The eSIM of a cart that was paid, once there is an order for it. */
export async function fetchEsimActivationDetails(basketId: string): Promise<EsimActivationAnswer> {
  const failure = { status: ResponseStatusEnum.ERROR } as const;
  const answer = await fetchShoppingCart({ basketId });
  if (answer.status === ResponseStatusEnum.ERROR) return failure;

  const { status } = answer.data;
  const [item] = findEsimItems(answer.data);
  const orders = item?.product?.productOrderItem;
  const { orderItemId, productOrderId } = orders?.[0] ?? {};
  if (!item || !orderItemId || !productOrderId) {
    const isOnItsWay = status === BasketStateEnum.PAYMENT_PROCESSING && item?.product && !orders;
    return isOnItsWay
      ? { ...failure, errorType: ShoppingCartOrderValidationEnum.MissingOrder }
      : failure;
  }
  const data = buildEsimDetails(item, {
    orderItemId: String(orderItemId),
    productOrderId: String(productOrderId),
  });
  return data.imsi && data.iccid ? { status: ResponseStatusEnum.SUCCESS, data } : failure;
}

export const mapCartEsimToOrder = ({
  data: { packageName, productOrderId, ...details },
  msisdn,
}: {
  data: EsimActivationDetails;
  msisdn?: string;
}): CheckoutActivationOrder => ({
  ...details,
  msisdn: msisdn || details.msisdn,
  name: packageName,
  orderId: productOrderId,
});
