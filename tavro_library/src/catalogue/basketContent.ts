import type { BasketHolder } from '../foundation/holders/basketHolder';
import type { BasketItem } from '../foundation/holders/clientBasket';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { fetchCatalogueProducts } from './contentCalls';
import { mapCatalogueProduct } from './mapCatalogueProduct';
import type { ProductData } from './productData';

const describeLine = (line: BasketItem, { content, type }: ProductData): BasketItem =>
  content
    ? {
        ...line,
        name: content.title ?? '',
        description: content.smallDescription ?? '',
        image: {
          textAlt: content.title ?? '',
          renditions: content.assets?.[0]?.renditions ?? [],
        },
        productType: type,
      }
    : line;

/** Shows the lines of a basket, which may change meanwhile, as the catalogue does. */
export async function describeBasketLines(
  { getHeld, updateBasket }: BasketHolder,
  language: string,
) {
  const ids = new Set(getHeld().basket.basketItems.map(({ product }) => product.id));
  if (ids.size === 0) return;
  const contents = await requireAnswer(fetchCatalogueProducts([...ids]));
  const products = contents.map((content) => mapCatalogueProduct(content, language));
  const { basket } = getHeld();
  updateBasket({
    ...basket,
    basketItems: basket.basketItems.map((line) => {
      const product = products.find(({ id }) => id === line.product.id);
      return product ? describeLine(line, product) : line;
    }),
  });
}
