import { useContext } from 'react';
import type { HeldBasket } from '../foundation/holders/basketHolder';
import {
  type BasketItem,
  type ClientBasket,
  createEmptyBasket,
} from '../foundation/holders/clientBasket';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { raise } from '../foundation/requests/raise';
import { BasketTypeEnum } from '../foundation/values/basket';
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

const SHOP_BASKET = { type: BasketTypeEnum.BASKET, arrange: showDependentLines };

/** The basket of the shop, which all screens share. */
export function useContextBasket({ language }: { language: string }): ShopBasketOperations {
  const holder = useContext(ShopBasketContext);
  const { basketOperations, operations, complete } = useBasketChanges(
    holder,
    language,
    SHOP_BASKET,
  );

  /** Products added next get a new one. Without a cart there is nothing to delete. */
  const deleteCart = async ({ basket }: HeldBasket): Promise<HeldBasket> => {
    if (basket.id) await operations.clearCartItems(basket.id);
    return { basket: createEmptyBasket() };
  };

  return {
    ...basketOperations,
    resetBasket: holder.resetBasket,

    async loadBasketToContext(basketId) {
      await holder.changeBasket(() => operations.getBasketById(basketId), complete);
      // Without its pictures it is still the basket.
      await describeBasketLines(holder, language).catch(() => {});
    },

    async handleChangeQuantity(productId, quantity, onDone, cartItemId) {
      const isMeant = ({ product, cartIds }: BasketItem) =>
        cartItemId ? cartIds.includes(cartItemId) : product.id === productId;
      try {
        // What the quantity is compared with is the line that the customer saw.
        const seen = holder.basket.basketItems.find(isMeant) ?? raise();
        const isMore = quantity > seen.quantity;
        // Changes asked for earlier may take some of its units away first.
        const isLine = ({ cartIds }: BasketItem) => cartIds.some((id) => seen.cartIds.includes(id));
        await holder.changeBasket<HeldBasket>(
          async (held) => {
            const { basket, lastBasketFromServer: cart = raise() } = held;
            const line = basket.basketItems.find(isLine) ?? raise();
            if (isMore)
              return operations.addProduct(
                buildReAddCart(line, cart),
                describeForAnalytics(line),
                undefined,
                cart,
              );
            // The last unit takes the cart with it, and any number that was chosen for it.
            if (basket.basketItems.length === 1 && line.quantity === 1) return deleteCart(held);
            // The one that came last: a number is more likely chosen for the first.
            return operations.removeProduct(line.cartIds.at(-1) ?? raise(), cart);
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
