import { buildAddProductCart } from './addProductCart';
import type { BasketAddProductInput } from './basketAddProduct';
import { buildCartParties } from './cartParties';
import { buildMsisdnProductInput } from './numberCartItems';
import { buildReAddCart } from './reAddCart';
import type { CartCoupons, CartDiscount, ChangedBasket, MsisdnInfo } from './shopBasketOperations';
import { requireStock } from './stockReservation';
import type { BasketOperations, BasketUpdateResult } from './useBasketOperations';
import type { AnalyticsInfo } from '../foundation/analytics/ecommerce';
import type { BasketHolder, HeldBasket } from '../foundation/holders/basketHolder';
import {
  type BasketItem,
  type ClientBasket,
  createEmptyBasket,
} from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { raise } from '../foundation/requests/raise';
import { getSession } from '../foundation/session/sessionStore';
import type { BasketTypeEnum } from '../foundation/values/basket';
import type { PaymentMethodEnum } from '../foundation/values/payments';
import { mergeBasketDisplayData } from './basketDisplayData';
import type { DeliveryInfo, PersonalData } from './cartUpdateRecords';
import { buildDeliveryCartUpdate, buildPersonalDataCartUpdate } from './deliveryCart';

/**
 * The changes of a basket's cart. Each waits for its turn, is built from the cart as it is then, and
 * rejects when it fails, with nothing changed. One whose answer was lost can simply be made again:
 * what is sent takes the place of whole lists, so what nobody has seen goes.
 */
interface BasketChange<Operation extends keyof BasketOperations> {
  holder: BasketHolder;
  /** The calls that make the changes. */
  operations: Pick<BasketOperations, Operation>;
  /** What becomes of the new basket before it is shown. */
  arrange?: (basket: ClientBasket) => ClientBasket;
}

type OpenCart = ServerShoppingCart & { id: string };

async function changeBasket(
  { holder, arrange = (basket) => basket }: BasketChange<never>,
  send: (held: HeldBasket) => Promise<BasketUpdateResult>,
  added?: BasketAddProductInput,
): Promise<ChangedBasket> {
  const { basket, lastBasketFromServer } = await holder.changeBasket(send, (next, known) =>
    arrange(mergeBasketDisplayData(known, next, added)),
  );
  return { basket, basketFromServer: lastBasketFromServer };
}

/** For changes of what was bought already. */
export const requireCart = ({ lastBasketFromServer: cart }: HeldBasket): OpenCart => ({
  ...cart,
  id: cart?.id || raise(),
});

const changeCart = (
  change: BasketChange<never>,
  send: (cart: OpenCart) => Promise<BasketUpdateResult>,
) => changeBasket(change, async (held) => send(requireCart(held)));

/** Puts a cart that is known by its id in the place of what is held. */
export const loadBasketCart = (change: BasketChange<'getBasketById'>, basketId: string) =>
  changeBasket(change, () => change.operations.getBasketById(basketId));

export const applyBasketAddProduct = (
  change: BasketChange<'addProduct'>,
  {
    basketType,
    basketAddProduct,
    analyticsInfo,
    enableRewardId,
    isForNewCart = false,
  }: {
    basketType: `${BasketTypeEnum}`;
    basketAddProduct: BasketAddProductInput;
    analyticsInfo?: AnalyticsInfo;
    enableRewardId: boolean;
    /** For a purchase beside those made before it. */
    isForNewCart?: boolean;
  },
) =>
  changeBasket(
    change,
    ({ lastBasketFromServer }) => {
      const session = getSession();
      const cart = isForNewCart ? undefined : lastBasketFromServer;
      return change.operations.addProduct(
        buildAddProductCart(basketAddProduct, session, cart, basketType, enableRewardId),
        analyticsInfo,
        buildCartParties(basketType, session),
        cart,
      );
    },
    basketAddProduct,
  );

export const applyBasketRemoveProduct = (
  change: BasketChange<'removeProduct'>,
  cartItemId: string,
) => changeCart(change, (cart) => change.operations.removeProduct(cartItemId, cart));

export const applyBasketMsisdn = (change: BasketChange<'addMsisdn'>, msisdnInfo: MsisdnInfo) =>
  changeCart(change, (cart) =>
    change.operations.addMsisdn(cart.id, buildMsisdnProductInput(msisdnInfo, cart)),
  );

export const applyBasketPromoCodes = (change: BasketChange<'addPromoCode'>, coupon: CartCoupons) =>
  changeCart(change, (cart) => change.operations.addPromoCode(cart, { coupon }));

export const applyBasketPaymentMethod = (
  change: BasketChange<'updatePaymentMethod'>,
  paymentMethod: `${PaymentMethodEnum}`,
) => changeCart(change, ({ id }) => change.operations.updatePaymentMethod(id, paymentMethod));

export const applyBasketIamToken = (
  change: BasketChange<'updateIamToken'>,
  iamToken: string,
  iamTransactionId: string,
) =>
  changeCart(change, (cart) =>
    change.operations.updateIamToken(cart.id, iamToken, iamTransactionId, cart),
  );

export const applyBasketDelivery = (
  change: BasketChange<'updateDeliveryMethod'>,
  deliveryInfo: DeliveryInfo,
) =>
  changeBasket(change, async (held) => {
    const cart = requireCart(held);
    await requireStock(held.basket, deliveryInfo.addressDetails?.locationId);
    return change.operations.updateDeliveryMethod(
      cart.id,
      buildDeliveryCartUpdate(deliveryInfo, cart),
    );
  });

export const applyBasketPersonalData = (
  change: BasketChange<'updatePersonalDataMethod'>,
  personalData: PersonalData,
  isESimSwap: boolean,
) =>
  changeCart(change, (cart) =>
    change.operations.updatePersonalDataMethod(
      cart.id,
      buildPersonalDataCartUpdate(personalData, isESimSwap, cart),
    ),
  );

export const applyBasketDiscount = (
  change: BasketChange<'updateDiscount'>,
  discount: CartDiscount,
) =>
  changeCart(change, (cart) =>
    change.operations.updateDiscount({ ...discount, cartId: cart.id, lastBasketFromServer: cart }),
  );

/** Without a cart there is nothing to delete. */
const deleteCart =
  ({ clearCartItems }: Pick<BasketOperations, 'clearCartItems'>) =>
  async ({ basket }: HeldBasket): Promise<HeldBasket> => {
    if (basket.id) await clearCartItems(basket.id);
    return { basket: createEmptyBasket() };
  };

/** Deletes the cart. Products added next get a new one. */
export const clearBasketCart = ({ holder, operations }: BasketChange<'clearCartItems'>) =>
  holder.changeBasket(deleteCart(operations), undefined, createEmptyBasket);

const previewQuantity =
  (isLine: (line: BasketItem) => boolean, added: number) =>
  (basket: ClientBasket): ClientBasket => {
    const changed = basket.basketItems.find(isLine);
    if (!changed) return basket;
    return {
      ...basket,
      totalQuantity: basket.totalQuantity + added,
      basketItems: basket.basketItems
        .map((line) => (line === changed ? { ...line, quantity: line.quantity + added } : line))
        .filter(({ quantity }) => quantity > 0),
    };
  };

/** One unit more or one less of a line, shown at once; the last one of a basket takes the cart with it. */
export const changeBasketQuantity = (
  {
    holder,
    operations,
    arrange = (basket) => basket,
  }: BasketChange<'addProduct' | 'removeProduct' | 'clearCartItems'>,
  isLine: (line: BasketItem) => boolean,
  isMore: boolean,
) =>
  holder.changeBasket<HeldBasket>(
    async (held) => {
      const { basket, lastBasketFromServer: cart = raise() } = held;
      const line = basket.basketItems.find(isLine) ?? raise();
      if (isMore) {
        const { unit, value } = line.pricing.dutyFreeAmount;
        const info = {
          name: line.name,
          category: line.productType ?? '',
          currency: unit,
          price: value,
        };
        return operations.addProduct(buildReAddCart(line, cart), info, undefined, cart);
      }
      if (basket.totalQuantity === 1) return deleteCart(operations)(held);
      // The one that came last: a number is more likely chosen for the first.
      return operations.removeProduct(line.cartIds.at(-1) ?? raise(), cart);
    },
    (next, known) => arrange(mergeBasketDisplayData(known, next)),
    previewQuantity(isLine, isMore ? 1 : -1),
  );
