/*
 * Joins a bundle from the catalogue to the generic sale of a self-made plan. It tells
 * `useByopSale` which bundle and variant are meant and how to build a cart from the marked sizes;
 * that hook keeps the sizes, the price and the state of the sale, and most of it is passed on to
 * the screen. When the customer buys or gives the plan, the basket input is made from the products
 * that were priced, not from a new calculation.
 */
import { AnalyticsHelper } from '../foundation/analytics/ecommerce';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { raise } from '../foundation/requests/raise';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import { getSession } from '../foundation/session/sessionStore';
import type { BasketAddProductInput } from './basketAddProduct';
import { buildByopBundleItems } from './byopBundleItems';
import { buildMonthlyBundleCart } from './planCarts';
import { buildByopBasketAddProduct, describeSizes } from './productBasketInputs';
import type { ProductData } from './productData';
import { type ByopCallbacks, useByopSale } from './useByopSale';

export interface ShopByopOptions extends ByopCallbacks {
  /** A bundle with a plan in it that the customer puts together. */
  productCatalog?: ProductData;
  /** The product of the chosen variant, such as the kind of SIM. */
  variantIdSelected?: string;
  language: string;
  translator: Translate;
}

/** Lets the customer put together the plan of a bundle, tells what it costs, and sells it. */
export function useShopByopLogic({
  productCatalog,
  variantIdSelected,
  language,
  translator,
  ...callbacks
}: ShopByopOptions) {
  // Without a product, or for one without such a plan, the bundle id is undefined and the list of
  // items is empty, so the hook can be called before the catalogue has answered.
  const { byopBundleId, byopCartItems = [] } = productCatalog?.byopBasicInfo ?? {};
  // What is named here stays out of `plan`, which is spread into the result below; screens sell
  // through `addByopToBasket` instead of `sell`.
  const { sell, isPriced, getProductsAdded, clearBasketError, ...plan } = useByopSale(
    {
      bundleId: byopBundleId,
      varietyId: variantIdSelected,
      language,
      translator,
      // Gets the sizes to be priced as an argument instead of reading them from `plan`, which does
      // not exist until `useByopSale` has returned. It raises when there is no product.
      buildCart: (pills) =>
        buildMonthlyBundleCart(
          {
            productId: productCatalog?.id ?? raise(),
            bundleCartItems: buildByopBundleItems(byopCartItems, pills, variantIdSelected),
          },
          getSession(),
        ),
    },
    callbacks,
  );

  /** As it was priced. */
  const describeForBasket = (product: ProductData) => {
    const input = buildByopBasketAddProduct({
      productsAdded: getProductsAdded([product.id]),
      selectedVarietyId: variantIdSelected,
      byopProductId: product.id,
      product,
    });
    // The chosen sizes replace the small description of the product, while the rest of its content
    // is kept.
    const smallDescription = describeSizes(plan.selectedPills);
    return { ...input, productContent: { ...input.productContent, smallDescription } };
  };

  return {
    ...plan,
    // The input is built in a callback, so `sell` decides whether and when it is needed. A missing
    // product raises inside that callback and not while rendering.
    addByopToBasket: (buyNow = false) =>
      sell(buyNow, () => {
        const product = productCatalog ?? raise();
        return {
          input: describeForBasket(product),
          analyticsInfo: AnalyticsHelper.mapAnalyticsInfoFromProductData(product),
        };
      }),
    getProductInfoForGift: (): BasketAddProductInput => {
      // A gift carries its total with it, so it needs a product, a variant and a finished price;
      // without one of them it raises.
      if (!productCatalog || !variantIdSelected || !isPriced)
        return raise(ErrorCodeEnum.MANDATORY_DATA);
      const { provisioningType } = productCatalog;
      const { unit, value } = plan.totalBasket;
      return {
        ...describeForBasket(productCatalog),
        totalPrice: { unitType: unit, value },
        ...(provisioningType && { productProvisioningInfo: { provisioningType, value: '' } }),
      };
    },
  };
}
