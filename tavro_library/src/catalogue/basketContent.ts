import type { BasketHolder } from '../foundation/holders/basketHolder';
import type { BasketItem } from '../foundation/holders/clientBasket';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { BasketProductType } from '../foundation/values/basket';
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

/** Whether nobody has said yet how the catalogue shows it. Numbers aren't in there. */
const isUnknown = ({ product, productType }: BasketItem) =>
  !productType && product.type !== BasketProductType.MSISDN_NUMBER;

/** Shows the lines of a basket, which may change meanwhile, as the catalogue does. */
export async function describeBasketLines(
  { getHeld, updateBasket }: BasketHolder,
  language: string,
) {
  const unknown = getHeld().basket.basketItems.filter(isUnknown);
  const ids = new Set(unknown.map(({ product }) => product.id));
  if (ids.size === 0) return;
  const contents = await requireAnswer(fetchCatalogueProducts([...ids]));
  const products = contents.map((content) => mapCatalogueProduct(content, language));
  const { basket } = getHeld();
  updateBasket({
    ...basket,
    basketItems: basket.basketItems.map((line) => {
      const product = products.find(({ id }) => id === line.product.id);
      return product && isUnknown(line) ? describeLine(line, product) : line;
    }),
  });
}
