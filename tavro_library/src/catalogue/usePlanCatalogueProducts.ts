import type { CatalogueContext } from '../foundation/calls/contexts';
import {
  browseProductOffers,
  fetchProductCategories,
  fetchProductOfferInContext,
  type OfferFilter,
  type ProductOffer,
} from '../foundation/calls/productManagement';
import { getConfigs } from '../foundation/configuration/configs';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { CustomerTypeEnum } from '../foundation/values/customers';
import { OfferExpandEnum, PricingModelEnum } from '../foundation/values/internal/offers';
import { useRequest } from '../foundation/useRequest';
import { BY_CHOICE, loadProducts } from './loadProducts';
import type { ProductData } from './productData';

export interface CategoryProductsRequest {
  categoryId: string;
  context?: CatalogueContext;
  filter?: OfferFilter;
  /** Not told of an answer that a newer request has overtaken. */
  onSuccess?: (answer: { data: ProductData[] }) => void;
}

const OF_CUSTOMERS: CatalogueContext = { customerType: CustomerTypeEnum.EXISTING };

export const getSimPlansCategoryId = () => getConfigs().shop.simPlansCategoryIdentifier ?? '';

/** The catalogue for whoever picks a plan outside the shop, for a line that is there already. */
export function usePlanCatalogueProducts({ language }: { language: string }) {
  const details = useRequest<ProductOffer>();
  const products = useRequest<ProductData[]>();

  const load = async (request: Parameters<typeof browseProductOffers>[0]) =>
    loadProducts(await requireAnswer(browseProductOffers(request)), {
      pairing: BY_CHOICE,
      language,
      isStockManaged: false,
      pricingModel: PricingModelEnum.MONETARY,
      needsContent: true,
    });

  return {
    productOfferDetailRequest: { status: details.status, data: details.result },
    /** Of whichever list was asked for last. */
    productsServiceRequest: { status: products.status, data: products.result },
    clearProductRequestError: products.reset,

    /** The offer with the parts of its bundle; nothing when it can't be had. */
    getProductDetails: async (productId: string) => {
      const outcome = await details.run(() =>
        requireAnswer(
          fetchProductOfferInContext({
            productId,
            context: OF_CUSTOMERS,
            expand: OfferExpandEnum.BUNDLED_PRODUCT_OFFERING,
          }),
        ),
      );
      return outcome?.result;
    },

    getProductsListByCategoryId: async ({
      categoryId,
      context = OF_CUSTOMERS,
      filter,
      onSuccess,
    }: CategoryProductsRequest) => {
      const outcome = await products.run(() => load({ categoryId, context, filter }));
      if (outcome?.result) onSuccess?.({ data: outcome.result });
    },

    /** The plans, or all that is sold where they have no category. */
    getProductsListByContext: async (context: CatalogueContext) => {
      await products.run(async () => {
        const categories = await requireAnswer(fetchProductCategories({ context }));
        const plans = categories.find(({ id }) => id === getSimPlansCategoryId());
        return load({ categoryId: plans?.id, context });
      });
    },
  };
}
