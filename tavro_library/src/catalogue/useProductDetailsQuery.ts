import { getCustomerType } from '../foundation/calls/contexts';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { fetchProduct, type ProductCustomer, type ProductRequest } from './fetchProduct';

function useProductCustomer(): ProductCustomer {
  const { isUserAuthenticated } = useSession().session;
  const { enableStockManagement, enableCMSGamificationIntegrationTelcoOffers } =
    useFeatureTogglesContext();
  return {
    isUserAuthenticated,
    isStockManaged: enableStockManagement,
    hasGameRewards: enableCMSGamificationIntegrationTelcoOffers,
  };
}

/** The product that is looked at, loaded again for who signs in meanwhile. */
export function useProductDetailsQuery({
  productId,
  ...request
}: Omit<ProductRequest, 'productId'> & { productId?: string }) {
  const customer = useProductCustomer();
  const { result, status, reload } = useSelectionLoad(
    productId &&
      [getCustomerType(customer.isUserAuthenticated), request.language, productId].join(' '),
    () => fetchProduct({ productId: productId ?? '', ...request }, customer),
  );
  return { product: result, status, reload };
}
