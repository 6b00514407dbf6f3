import type { BasketAddProductInput } from './basketAddProduct';
import type { BasketItem, ClientBasket } from '../foundation/holders/clientBasket';
import { BasketProductType } from '../foundation/values/basket';

type DisplayData = Pick<BasketItem, 'name' | 'description' | 'image' | 'productType'>;

const getShownData = ({ name, description, image, productType }: BasketItem): DisplayData => ({
  name,
  description,
  image,
  productType,
});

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
      // Numbers of one class are one product, and each has a name of its own.
      if (line.product.type === BasketProductType.MSISDN_NUMBER) return line;
      const known = shown.basketItems.find(
        ({ contents, cartIds }) =>
          contents === line.contents || cartIds.some((unit) => line.cartIds.includes(unit)),
      );
      if (known) return { ...line, ...getShownData(known) };
      return added && line.product.id === addedId ? { ...line, ...getAddedData(added) } : line;
    }),
  };
};
