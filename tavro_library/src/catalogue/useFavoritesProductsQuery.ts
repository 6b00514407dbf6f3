/*
 * Turns a list of product codes into products ready to show: the codes become the filter of a
 * catalogue browse in the context of the customer's type, and loadProducts works up the answer
 * into the hook's result. Rendering starts no request; that takes a call of getFavoritesProducts.
 */
import { browseProductOffers } from '../foundation/calls/productManagement';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useRequest } from '../foundation/useRequest';
import { BY_VARIETY, loadProducts } from './loadProducts';
import type { ProductData } from './productData';
import { useShopCustomer } from './useShopCustomer';

/** The products that somebody keeps as favourites, of whatever category they are. */
export function useFavoritesProductsQuery({ language }: { language: string }) {
  const customerType = useShopCustomer();
  const { enableStockManagement } = useFeatureTogglesContext();
  const { status, result, run } = useRequest<ProductData[]>();

  const load = async (productCode: readonly string[]) =>
    loadProducts(
      await requireAnswer(
        browseProductOffers({ context: { customerType }, filter: { productCode } }),
      ),
      { pairing: BY_VARIETY, language, isStockManaged: enableStockManagement },
    );
  return {
    favoritesProducts: result,
    isLoadingFavorites: status === RequestStatusEnum.InProgress,
    getFavoritesProducts: async (productIds: readonly string[]) => {
      // With no ids there is nothing to look up, so no request goes out and the status and result
      // stay as they were.
      if (productIds.length > 0) await run(() => load(productIds));
    },
  };
}
