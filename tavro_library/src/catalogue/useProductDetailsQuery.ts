import { getCustomerType } from '../foundation/calls/contexts';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { fetchProduct, type ProductRequest, useProductCustomer } from './fetchProduct';

/** The product that is looked at, loaded again for who signs in meanwhile. */
export function useProductDetailsQuery({
  productId,
  ...request
}: Omit<ProductRequest, 'productId'> & { productId?: string }) {
  const customer = useProductCustomer();
  const { result, status, reload } = useSelectionLoad(
    productId && `${getCustomerType(customer.isUserAuthenticated)} ${productId}`,
    () => fetchProduct({ productId: productId ?? '', ...request }, customer),
  );
  return { product: result, status, reload };
}
