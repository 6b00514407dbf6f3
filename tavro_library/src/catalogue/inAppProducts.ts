/*
 * Cuts catalogue products down to what a small card needs, one item for each product and in the
 * same order. The content's title fills both name and title, and a product without content still
 * gives an item, with its texts and pictures undefined.
 */
import type { ContentPicture } from '../foundation/helpers/contentPictures';
import type { ProductData, ProductPriceInfo } from './productData';

/** A product where there is room for little of it: among recommendations and in notifications. */
export interface InAppProduct {
  id: string;
  name?: string;
  title?: string;
  description?: string;
  smallDescription?: string;
  assets?: ContentPicture[];
  priceInfo?: ProductPriceInfo;
  buyAction: () => void;
}

export const mapCatalogProductsToInAppProducts = (
  products: readonly ProductData[],
  buy: (productId: string, product: ProductData) => void,
): InAppProduct[] =>
  products.map((product) => {
    const { id, content, priceInfo } = product;
    return {
      id,
      name: content?.title,
      title: content?.title,
      description: content?.description,
      smallDescription: content?.smallDescription,
      assets: content?.assets,
      priceInfo,
      // Hands the whole product to the callback, not the shortened item.
      buyAction: () => buy(id, product),
    };
  });
