/*
 * Loads recommended products along two independent paths, one for a product and one for a basket,
 * and turns each result into a list with its UI actions attached. The product load follows the
 * options by a key made of language and product id, while the basket load runs when the returned
 * function is called with a cart id. Both use the same loader, so language, pairing and stock
 * handling agree. Only the basket load drives the loading callbacks and the finish callback.
 */
import { fetchRecommendedOffers } from '../foundation/calls/productManagement';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { BY_VARIETY, loadProducts } from './loadProducts';
import { attachProductUiActions } from './productActions';
import type { ProductData } from './productData';
import { type AddToBasketCallbacks, useAddToBasketActions } from './useAddToBasketActions';

export interface RecommendationOptions extends LoadingCallbacks, AddToBasketCallbacks {
  language: string;
  translator: Translate;
  /** The product whose company is wanted as soon as it is shown. */
  productOfferId?: string;
  shouldFetchOnRender?: boolean;
  onAddToCartSelection: NonNullable<AddToBasketCallbacks['onAddToCartSelection']>;
  /** Told after each load for a basket whether there is anything to recommend. */
  onFinishCallback?: (hasProducts: boolean) => void;
}

const { InProgress, Success } = RequestStatusEnum;

/** What goes with a product, and what goes with a basket after something was put into it. */
export function useRecommendedProductsLogic({
  language,
  translator,
  productOfferId,
  shouldFetchOnRender = false,
  onAddToCartSelection,
  onBuyNowSelection,
  onFinishCallback,
  onLoadingStart,
  onLoadingDone,
}: RecommendationOptions) {
  const { session } = useSession();
  const { enableStockManagement } = useFeatureTogglesContext();
  const { showLoading } = useFeedbackOperations();
  const { addToBasketBuyNow, addToBasketShop } = useAddToBasketActions({
    language,
    callBackBuyNow: onBuyNowSelection,
    callBackAddBasket: onAddToCartSelection,
  });

  const load = async (goingWith: { productOfferId: string } | { shoppingCartId: string }) =>
    loadProducts(await requireAnswer(fetchRecommendedOffers({ session, ...goingWith })), {
      pairing: BY_VARIETY,
      language,
      isStockManaged: enableStockManagement,
    });
  // The key is undefined while the flag is off or no product is given. The language is part of it,
  // so the same product in another language counts as a new selection.
  const ofProduct = useSelectionLoad(
    shouldFetchOnRender && productOfferId ? `${language} ${productOfferId}` : undefined,
    () => load({ productOfferId: productOfferId ?? '' }),
  );
  const ofBasket = useRequest<ProductData[]>();
  useLoadingCallbacks(ofBasket.status === InProgress, { onLoadingStart, onLoadingDone });

  /** Only those of the last load: nothing stands for what is still to come. */
  const listProducts = ({ status, result = [] }: { status: string; result?: ProductData[] }) =>
    (status === Success ? result : []).map((productData) =>
      attachProductUiActions({
        productData,
        translator,
        actions: {
          addToBasket: addToBasketShop,
          addProductToBuyNow: addToBasketBuyNow,
          showLoading,
        },
      }),
    );
  // A list is empty while its load runs and after it failed, so a caller needs the matching status
  // to tell "nothing to recommend" from "not known".
  return {
    recommendedProducts: listProducts(ofBasket),
    detailsRecommendedProducts: listProducts(ofProduct),
    fetchStatus: ofBasket.status,
    detailsFetchStatus: ofProduct.status,
    fetchRecommendedProducts: async (shoppingCartId?: string) => {
      // Without a cart id nothing is requested: the last list and status stay, and the finish
      // callback is not called.
      if (!shoppingCartId) return;
      const outcome = await ofBasket.run(() => load({ shoppingCartId }));
      // An outcome with no result or an empty list reports false. When the run gives no outcome at
      // all, the callback stays silent.
      if (outcome) onFinishCallback?.(Boolean(outcome.result?.length));
    },
  };
}
