/*
 * Turns shop products into listing rows, keeping their order. Missing content, price or buttons
 * become empty strings or an empty list, while a price of 0 stays "0", since `??` replaces only
 * null and undefined.
 */
import { ButtonType, type ProductData } from 'tavro_library';
import type { ProductListingItem } from '../../../components/ProductListing';

/** Products of the shop as rows of a listing, with the buttons of their cards. */
export const mapCatalogDataToProductListing = ({
  categoryProducts,
  onVisitProduct,
}: {
  categoryProducts: readonly ProductData[];
  onVisitProduct: (product: ProductData) => void;
}): ProductListingItem[] =>
  categoryProducts.map((product) => {
    const { id, content, priceInfo, uiActions } = product;
    return {
      id,
      title: content?.title ?? '',
      description: content?.description,
      // Hands back the whole product, not the row made from it.
      onPress: () => onVisitProduct(product),
      image: content?.assets?.[0],
      price: {
        value: String(priceInfo?.currentValue ?? ''),
        currency: priceInfo?.currency ?? '',
      },
      actionButtons: (uiActions?.card ?? []).map(({ id: buttonId = '', label, ...button }) => ({
        id: buttonId,
        title: label,
        disabled: button.disabled,
        // The arrow drops whatever arguments the press brings.
        onPress: () => button.onPress(),
        buttonType: ButtonType.Primary,
      })),
    };
  });
