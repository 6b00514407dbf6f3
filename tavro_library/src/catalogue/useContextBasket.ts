import { useContext, useRef } from 'react';
import { getProductMsisdn } from '../foundation/helpers/invoices';
import type { HeldBasket } from '../foundation/holders/basketHolder';
import {
  type BasketItem,
  type ClientBasket,
  createEmptyBasket,
} from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { isUnanswered, raise } from '../foundation/requests/raise';
import { getSession } from '../foundation/session/sessionStore';
import { findCurrentLines } from '../foundation/session/useCurrentLines';
import {
  BasketItemValidationTypeEnum,
  BasketMessagesErrorCodeEnum,
  BasketTypeEnum,
  BasketValidationMessageTypeEnum,
} from '../foundation/values/basket';
import { buildCartParties } from './cartParties';
import { describeBasketLines } from './basketContent';
import { countUnits, orderBasketItemsByDependency } from './basketLines';
import { buildReAddCart } from './reAddCart';
import type { ShopBasketOperations } from './shopBasketOperations';
import { useBasketChanges } from './useBasketChanges';

/** Numbers are shown only where one of them is what the purchase is about. */
const showDependentLines = (basket: ClientBasket): ClientBasket => {
  const isESimSwap = basket.basketItems.some(({ product }) => product.isESimSwap);
  const basketItems = orderBasketItemsByDependency(basket.basketItems, isESimSwap);
  const isShown = ({ cartIds: [id = ''] }: BasketItem) =>
    basketItems.some(({ cartIds }) => cartIds.includes(id));
  const hiddenItems = [
    ...(basket.hiddenItems ?? []),
    ...basket.basketItems.filter((line) => !isShown(line)),
  ];
  return {
    ...basket,
    basketItems,
    // What isn't listed isn't counted either.
    totalQuantity: countUnits(basketItems),
    ...(hiddenItems.length > 0 && { hiddenItems }),
  };
};

const getLine = ({ product }: BasketItem) => getProductMsisdn(product);

/** What is paid for a line that has left the account since would go to somebody else. */
const refuseFormerLines = (basket: ClientBasket): ClientBasket => {
  const { accountSubscriptions } = getSession();
  const isForFormerLine = (item: BasketItem) =>
    getLine(item) !== undefined &&
    accountSubscriptions.length > 0 &&
    accountSubscriptions.every(({ msisdn }) => msisdn !== getLine(item));
  if (basket.validationResult || !basket.basketItems.some(isForFormerLine)) return basket;
  const validation = { type: BasketItemValidationTypeEnum.INCOMPATIBLE_PRODUCT };
  return {
    ...basket,
    validationResult: {
      code: BasketMessagesErrorCodeEnum.PURCHASE_NOT_ALLOWED_ERROR_024,
      type: BasketValidationMessageTypeEnum.ERROR,
    },
    basketItems: basket.basketItems.map((item) =>
      isForFormerLine(item) ? { ...item, validation } : item,
    ),
  };
};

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

const describeForAnalytics = ({ name, productType = '', pricing }: BasketItem) => ({
  name,
  category: productType,
  currency: pricing.dutyFreeAmount.unit,
  price: pricing.dutyFreeAmount.value,
});

const SHOP_BASKET = {
  type: BasketTypeEnum.BASKET,
  arrange: (basket: ClientBasket) => refuseFormerLines(showDependentLines(basket)),
};

/** The basket of the shop, which all screens share. */
export function useContextBasket({ language }: { language: string }): ShopBasketOperations {
  const holder = useContext(ShopBasketContext);
  const { basketOperations, operations, complete } = useBasketChanges(
    holder,
    language,
    SHOP_BASKET,
  );

  /**
   * The last of each line. What was pressed before it was known counted on what is refused: it goes
   * too, or the unit that nobody wanted to lose does.
   */
  const refusals = useRef(new Map<string, { error: unknown }>());

  /** A change whose answer was lost may have been made. */
  const findChanged = async (cart: ServerShoppingCart, error: unknown): Promise<HeldBasket> => {
    if (!cart.id || !isUnanswered(error)) throw error;
    const found = await operations.getBasketById(cart.id).catch(() => undefined);
    if (!found || found.lastBasketFromServer.cartItem?.length === cart.cartItem?.length)
      throw error;
    operations.handleErrorState(false, '');
    return found;
  };

  /** Products added next get a new one. Without a cart there is nothing to delete. */
  const deleteCart = async ({ basket }: HeldBasket): Promise<HeldBasket> => {
    if (basket.id) await operations.clearCartItems(basket.id);
    return { basket: createEmptyBasket() };
  };

  return {
    ...basketOperations,
    resetBasket: holder.resetBasket,

    async loadBasketToContext(basketId) {
      const renewal = holder.basket.basketItems.some(getLine) ? findCurrentLines() : undefined;
      await holder.changeBasket(
        ({ lastBasketFromServer }) => operations.getBasketById(basketId, lastBasketFromServer),
        complete,
      );
      // Without its pictures it is still the basket.
      describeBasketLines(holder, language).catch(() => {});
      // Changes of the basket needn't wait for it.
      if ((await renewal) === 'renewed')
        await holder.changeBasket(async (held) => held, refuseFormerLines);
    },

    async handleChangeQuantity(productId, quantity, onDone, pressed) {
      try {
        const seen =
          pressed ??
          holder.basket.basketItems.find(({ product }) => product.id === productId) ??
          raise();
        const isMore = quantity > seen.quantity;
        const refusalBefore = refusals.current.get(seen.contents);
        // Changes asked for earlier may take some of its units away first.
        const isLine = ({ cartIds }: BasketItem) => cartIds.some((id) => seen.cartIds.includes(id));
        const changeLine = async (held: HeldBasket): Promise<HeldBasket> => {
          const { basket, lastBasketFromServer: cart = raise() } = held;
          const line = basket.basketItems.find(isLine) ?? raise();
          if (isMore) {
            const more = buildReAddCart(line, cart);
            return operations
              .addProduct(
                more,
                describeForAnalytics(line),
                buildCartParties(BasketTypeEnum.BASKET, getSession()),
                cart,
              )
              .catch((error) => findChanged(cart, error));
          }
          // The last unit takes the cart with it, and any number that was chosen for it.
          if (basket.basketItems.length === 1 && line.quantity === 1) return deleteCart(held);
          // The one that came last: a number is more likely chosen for the first.
          return operations
            .removeProduct(line.cartIds.at(-1) ?? raise(), cart)
            .catch((error) => findChanged(cart, error));
        };
        await holder.changeBasket(
          async (held) => {
            const refusal = refusals.current.get(seen.contents);
            if (refusal && refusal !== refusalBefore) throw refusal.error;
            return changeLine(held).catch((error) => {
              refusals.current.set(seen.contents, { error });
              throw error;
            });
          },
          complete,
          previewQuantity(isLine, isMore ? 1 : -1),
        );
      } finally {
        onDone?.();
      }
    },

    async clearBasket(onDone, onError) {
      const wasCleared = await holder.changeBasket(deleteCart, undefined, createEmptyBasket).then(
        () => true,
        () => false,
      );
      onDone?.();
      if (!wasCleared) onError?.();
    },
  };
}
