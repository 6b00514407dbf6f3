/*
 * Gives one screen a basket of its own, apart from what the operations need to change it. Every
 * change made here runs through the holder's changeBasket, whose callback is given what is held,
 * so ids and carts come from there and not from the last render. Adding a product can start
 * without a server basket; the payment method, promo code and refund method get their cart through
 * requireCart first.
 */
import { createBasketHolder } from '../foundation/holders/basketHolder';
import { useHeldBasket } from '../foundation/holders/shopBasket';
import { getSession } from '../foundation/session/sessionStore';
import { useOwned } from '../foundation/useOwned';
import { BasketTypeEnum } from '../foundation/values/basket';
import { mapCartItemToProductRef } from './cartItems';
import { buildCartParties } from './cartParties';
import type { VirtualBasketOperations } from './shopBasketOperations';
import { requireCart } from './useBasketChanges';
import { useBasketOperations } from './useBasketOperations';

/** A basket that one screen fills with finished carts, to buy them or to learn what they cost. */
export function useVirtualBasket({
  language,
  owner,
  isOrderedOnce,
}: {
  language: string;
  /** For small orders that nobody pays for: every try is for the same cart, so that one of them counts. */
  isOrderedOnce?: boolean;
  /** The customer, where one screen serves several. */
  owner?: string;
}): VirtualBasketOperations {
  const holder = useHeldBasket(useOwned(createBasketHolder, owner));
  const operations = useBasketOperations({
    language,
    watchReset: holder.watchReset,
    isOrderedOnce,
  });

  return {
    virtualBasket: holder.basket,
    virtualBasketFromServer: holder.lastBasketFromServer,
    // Without a cart nothing is sent and onCreated isn't called. Otherwise the promise settles
    // only after onCreated has, so an error thrown there rejects the call although the basket has
    // already changed.
    async addNewProductToBasket(cart, onCreated) {
      if (!cart) return undefined;
      const { basket, lastBasketFromServer } = await holder.changeBasket((held) =>
        operations.addProduct(
          cart,
          undefined,
          buildCartParties(cart.type ?? BasketTypeEnum.BASKET, getSession()),
          held.lastBasketFromServer,
        ),
      );
      const changed = { basket, basketFromServer: lastBasketFromServer };
      await onCreated?.(basket.id, basket.validationResult, changed);
      return changed;
    },
    async updateBasketPaymentMethod(paymentMethod) {
      // Being async, the callback turns whatever requireCart throws into a rejected promise
      // instead of an exception inside changeBasket.
      await holder.changeBasket(async (held) =>
        operations.updatePaymentMethod(requireCart(held).id, paymentMethod),
      );
    },
    async updateBasketWithPromoCode(coupon) {
      await holder.changeBasket(async (held) =>
        operations.addPromoCode(requireCart(held), { coupon }),
      );
    },
    async updateBasketRefundMethod(isRefunded, wasSuppressed, reason, onDone) {
      await holder.changeBasket(async (held) =>
        operations.updateRefundMethod(requireCart(held), isRefunded, wasSuppressed, reason),
      );
      // Reached only when the change succeeded; a rejected one skips it.
      await onDone?.();
    },
    updateBasket: holder.updateBasket,
    resetVirtualBasket: holder.resetBasket,
    // Reads the holder at the time of the call, so a caller with an older render still gets
    // current lines. Before there is a server basket the list is empty.
    getProductsAdded: (productIds) =>
      (holder.getHeld().lastBasketFromServer?.cartItem ?? [])
        .filter(({ product }) => product?.id && productIds.includes(product.id))
        .map(mapCartItemToProductRef),
  };
}
