import { useContext } from 'react';
import { changeBasketQuantity, clearBasketCart, loadBasketCart } from './basketChanges';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import { ShopBasketContext } from '../foundation/holders/shopBasket';
import { raise } from '../foundation/requests/raise';
import { BasketTypeEnum } from '../foundation/values/basket';
import { describeBasketLines } from './basketContent';
import { orderBasketItemsByDependency } from './basketLines';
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
  return { ...basket, basketItems, ...(hiddenItems.length > 0 && { hiddenItems }) };
};

const SHOP_BASKET = { type: BasketTypeEnum.BASKET, arrange: showDependentLines };

/** The basket of the shop, which all screens share. */
export function useContextBasket({ language }: { language: string }): ShopBasketOperations {
  const holder = useContext(ShopBasketContext);
  const { basketOperations, change } = useBasketChanges(holder, language, SHOP_BASKET);
  return {
    ...basketOperations,
    resetBasket: holder.resetBasket,

    async loadBasketToContext(basketId) {
      await loadBasketCart(change, basketId);
      // Without its pictures it is still the basket.
      await describeBasketLines(holder, language).catch(() => {});
    },

    async handleChangeQuantity(productId, quantity, onDone, cartItemId) {
      const isMeant = ({ product, cartIds }: BasketItem) =>
        cartItemId ? cartIds.includes(cartItemId) : product.id === productId;
      try {
        // What the quantity is compared with is the line that the customer saw.
        const line = holder.basket.basketItems.find(isMeant) ?? raise();
        // Changes asked for earlier may take some of its units away first.
        const isLine = ({ cartIds }: BasketItem) => cartIds.some((id) => line.cartIds.includes(id));
        await changeBasketQuantity(change, isLine, quantity > line.quantity);
      } finally {
        onDone?.();
      }
    },

    async clearBasket(onDone, onError) {
      const wasCleared = await clearBasketCart(change).then(
        () => true,
        () => false,
      );
      onDone?.();
      if (!wasCleared) onError?.();
    },
  };
}
