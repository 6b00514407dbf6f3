import type { BasketAddProductInput } from '../catalogue/basketAddProduct';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import { BasketProductType } from '../foundation/values/basket';

type DisplayData = Pick<BasketItem, 'name' | 'description' | 'image' | 'productType'>;

function findShownData(productId: string, { basketItems }: ClientBasket): DisplayData | undefined {
  const line = basketItems.find(({ product }) => product.id === productId);
  if (!line) return undefined;
  const { name, description, image, productType } = line;
  return { name, description, image, productType };
}

const getAddedData = ({ productContent, productType }: BasketAddProductInput): DisplayData => {
  const { title = '', smallDescription = '', renditions } = productContent;
  return {
    name: title,
    description: smallDescription,
    image: { textAlt: title, renditions },
    productType,
  };
};

/**
 * The server keeps no texts and pictures: lines take them from the basket that is shown, or from the
 * product that was just added. What is sold as a bundle stands in the basket as that bundle.
 */
export const mergeBasketDisplayData = (
  shown: ClientBasket,
  next: ClientBasket,
  added?: BasketAddProductInput,
): ClientBasket => {
  const addedId = added && (added.productParentId || added.productId);
  return {
    ...next,
    basketItems: next.basketItems.map((line) => {
      const { id, type } = line.product;
      // Numbers of one class are one product, and each has a name of its own.
      if (type === BasketProductType.MSISDN_NUMBER) return line;
      const known = findShownData(id, shown) ?? (added && id === addedId && getAddedData(added));
      return known ? { ...line, ...known } : line;
    }),
  };
};
