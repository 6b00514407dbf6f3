/*
 * Turns what a screen asks of a basket into changes of the held cart. Most requests go through
 * `change`: the holder hands over what it holds when their turn comes, a payload is built from
 * that, one of `useBasketOperations` sends it, and the answer is merged with the display data
 * already known. Failures reach the caller in different ways: some operations reject, some resolve
 * to `undefined` or `false`, some call back. `operations` and `complete` are returned too, so that
 * a caller can add operations that share the same queue and error state.
 */
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import type { HeldBasket } from '../foundation/holders/basketHolder';
import type { ClientBasket } from '../foundation/holders/clientBasket';
import type { ServerShoppingCart } from '../foundation/holders/serverCart';
import type { ShopBasket } from '../foundation/holders/shopBasket';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { getSession } from '../foundation/session/sessionStore';
import type { BasketTypeEnum } from '../foundation/values/basket';
import { buildAddProductCart } from './addProductCart';
import type { BasketAddProductInput } from './basketAddProduct';
import { mergeBasketDisplayData } from './basketDisplayData';
import { buildCartParties } from './cartParties';
import { buildDeliveryCartUpdate, buildPersonalDataCartUpdate } from './deliveryCart';
import { buildMsisdnProductInput } from './numberCartItems';
import type { ChangedBasket, ShopBasketOperations } from './shopBasketOperations';
import { requireStock } from './stockReservation';
import { type BasketUpdateResult, toReason, useBasketOperations } from './useBasketOperations';

/** How a basket differs from the others. */
interface BasketKind {
  type: `${BasketTypeEnum}`;
  /** Whether each product that is added starts a purchase of its own. */
  isForNewCart?: boolean;
  /** What becomes of a new basket before it is shown. */
  arrange?: (basket: ClientBasket) => ClientBasket;
}

/**
 * The four left out aren't built here, so whoever needs the full set has to supply them.
 */
type CommonOperations = Omit<
  ShopBasketOperations,
  'loadBasketToContext' | 'handleChangeQuantity' | 'clearBasket' | 'resetBasket'
>;

/** For changes of what was bought already. */
export const requireCart = ({
  lastBasketFromServer: cart,
}: HeldBasket): ServerShoppingCart & { id: string } => ({ ...cart, id: cart?.id || raise() });

/** The changes that the shop's basket and that of a purchase beside it have in common. */
export function useBasketChanges(
  holder: ShopBasket,
  language: string,
  { type, isForNewCart = false, arrange = (basket) => basket }: BasketKind,
) {
  const { enableCMSGamificationIntegrationTelcoOffers } = useFeatureTogglesContext();
  // With the holder's `watchReset`, a change that began before a reset and fails after it leaves
  // `hasError` alone.
  const operations = useBasketOperations({ language, watchReset: holder.watchReset });
  const { hasError, handleErrorState } = operations;

  /** What is shown of an answer. */
  const complete = (next: ClientBasket, known: ClientBasket, added?: BasketAddProductInput) =>
    arrange(mergeBasketDisplayData(known, next, added));

  /**
   * Each change waits for its turn, is built from the cart as it is then, and rejects when it fails,
   * with nothing changed. One whose answer was lost can simply be made again: what is sent takes the
   * place of whole lists, so what nobody has seen goes.
   */
  const change = async (
    send: (held: HeldBasket) => Promise<BasketUpdateResult>,
    added?: BasketAddProductInput,
  ): Promise<ChangedBasket> => {
    const { basket, lastBasketFromServer } = await holder.changeBasket(send, (next, known) =>
      complete(next, known, added),
    );
    return { basket, basketFromServer: lastBasketFromServer };
  };
  // The `async` matters: `requireCart` throws at once where there is no cart id, and here that
  // becomes a rejection like that of a failed request.
  const changeCart = (
    send: (cart: ReturnType<typeof requireCart>) => Promise<BasketUpdateResult>,
  ) => change(async (held) => send(requireCart(held)));

  /** For failures that only `hasError` can tell of. */
  const reportFailure = () => {
    // Taken before the change begins, as only a reset after this point is noticed.
    const wasReset = holder.watchReset();
    return (reason?: string) => {
      // Without a reason, `handleErrorState` falls back to the unexpected error; an empty string
      // clears what was told.
      if (!wasReset()) handleErrorState(true, reason);
    };
  };

  const basketOperations: CommonOperations = {
    basket: holder.basket,
    hasError,
    handleErrorState,
    tryAgain: () => {
      if (hasError) handleErrorState(false, '');
    },
    async renewCart() {
      // This operation doesn't record its failure in `hasError`, and the rejection ends here, so
      // the caller can't tell a failed renewal from a successful one.
      await changeCart(operations.renewCart).catch(() => {});
    },
    updateBasket: (basket, cart) =>
      holder.updateBasket(complete(basket, holder.getHeld().basket), cart),

    // Doesn't reject when the change fails: the reason goes to `onFailure`, unless the basket was
    // reset meanwhile, and the result is `undefined` either way.
    addNewProductToBasket: (product, analyticsInfo, onFailure) => {
      const wasReset = holder.watchReset();
      return change(({ lastBasketFromServer }) => {
        const session = getSession();
        // Read when the turn comes, so a second quick add finds the cart that the first one
        // created. Without a cart, `addProduct` creates one for the parties.
        const cart = isForNewCart ? undefined : lastBasketFromServer;
        return operations.addProduct(
          buildAddProductCart(
            product,
            session,
            cart,
            type,
            enableCMSGamificationIntegrationTelcoOffers,
          ),
          analyticsInfo,
          buildCartParties(type, session),
          cart,
        );
      }, product).catch((error) => {
        if (!wasReset()) onFailure?.(toReason(error));
        return undefined;
      });
    },

    async removeProductByCartItemId(cartItemId) {
      await changeCart((cart) => operations.removeProduct(cartItemId, cart));
    },

    // `onFailure` gets the error itself, not a code. As the second argument of `then`, it isn't
    // called for what `onDone` throws.
    updateBasketWithMsisdn: (msisdnInfo, onDone, onFailure) =>
      void changeCart((cart) =>
        operations.addMsisdn(cart.id, buildMsisdnProductInput(msisdnInfo, cart)),
      ).then(() => onDone(), onFailure),

    async updateBasketWithPromoCode(coupon) {
      // The caller learns just that it failed; a reason from the back end is kept in `hasError`.
      await changeCart((cart) => operations.addPromoCode(cart, { coupon })).catch(() => raise());
    },

    async updateBasketPaymentMethod(paymentMethod) {
      await changeCart(({ id }) => operations.updatePaymentMethod(id, paymentMethod)).catch(() =>
        raise(),
      );
    },

    async updateDeliveryInfo(deliveryInfo, onOutOfStock) {
      const report = reportFailure();
      try {
        // Uses `change` rather than `changeCart` because the stock check needs the basket as well
        // as the cart.
        await change(async (held) => {
          const cart = requireCart(held);
          // Comes first, so that missing stock leaves the cart as it was. Its failure isn't
          // recorded by `operations`, hence the `report` below.
          await requireStock(held.basket, deliveryInfo.addressDetails?.locationId);
          return operations.updateDeliveryMethod(
            cart.id,
            buildDeliveryCartUpdate(deliveryInfo, cart),
          );
        });
        return true;
      } catch (error) {
        // With a callback, an out-of-stock failure clears `hasError` and is told through the
        // callback alone. Any other failure, or one without a callback, shows as the unexpected
        // error.
        const isTold = onOutOfStock && toReason(error) === ErrorCodeEnum.OUT_OF_STOCK;
        report(isTold ? '' : undefined);
        if (isTold) onOutOfStock();
        return false;
      }
    },

    async updatePersonalData(personalData, isESimSwap = false) {
      const report = reportFailure();
      try {
        await changeCart((cart) =>
          operations.updatePersonalDataMethod(
            cart.id,
            buildPersonalDataCartUpdate(personalData, isESimSwap, cart),
          ),
        );
        return true;
      } catch (error) {
        // Also covers failures before anything is sent, such as a missing cart, which `operations`
        // doesn't record.
        report(toReason(error));
        return false;
      }
    },

    updateBasketIamAuthentication: (iamToken, iamTransactionId) =>
      changeCart((cart) =>
        operations.updateIamToken(cart.id, iamToken, iamTransactionId, cart),
      ).catch(() => undefined),

    // The cart goes along because its type decides whether the request is sent as a care
    // compensation.
    updateBasketDiscountValue: (discount) =>
      changeCart((cart) =>
        operations.updateDiscount({ ...discount, cartId: cart.id, lastBasketFromServer: cart }),
      ).catch(() => undefined),
  };
  return { basketOperations, operations, complete };
}
