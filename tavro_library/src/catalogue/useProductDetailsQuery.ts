/*
 * Fetches one product for the current customer and language. The session and two feature flags are
 * gathered into a customer that goes to fetchProduct along with the request, while a key decides
 * which load the result belongs to.
 */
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

/** The product that is looked at, loaded again for who signs in meanwhile, and for another campaign. */
export function useProductDetailsQuery({
  productId,
  ...request
}: Omit<ProductRequest, 'productId'> & { productId?: string }) {
  const customer = useProductCustomer();
  const { language, campaignParams } = request;
  const customerType = getCustomerType(customer.isUserAuthenticated);
  // The key joins what makes it another load: customer type, language, product id and campaign
  // segment. Without a productId it is falsy, and the empty string in the fetch only satisfies the
  // type. The flags aren't part of the key.
  const { result, status, reload } = useSelectionLoad(
    productId && [customerType, language, productId, campaignParams?.campaignSegment].join(' '),
    () => fetchProduct({ productId: productId ?? '', ...request }, customer),
  );
  return { product: result, status, reload };
}
