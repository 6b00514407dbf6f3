import { findProductInTree } from '../foundation/helpers/products';
import type { BasketHolder } from '../foundation/holders/basketHolder';
import type { BasketItem } from '../foundation/holders/clientBasket';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { BasketProductType } from '../foundation/values/basket';
import { fetchCatalogueVariants } from './contentCalls';
import { mapCatalogueProduct } from './mapCatalogueProduct';
import { getProductBasketContent } from './productBasketInputs';
import type { ProductData } from './productData';

/** What a line was bought as: the product, or one of its variants in the place of a part. */
const listSoldIds = ({ product: { id, bundleItems = [] } }: BasketItem) => [
  id,
  ...bundleItems.map((part) => part.id),
];

const findVariant = (line: BasketItem, { variants }: ProductData) =>
  listSoldIds(line)
    .map((id) => findProductInTree(variants, id))
    .find(Boolean);

function describeLine(line: BasketItem, product: ProductData): BasketItem {
  if (!product.content) return line;
  const content = getProductBasketContent(product, findVariant(line, product));
  const { title: name = '', smallDescription: description = '', renditions } = content;
  const image = { textAlt: name, renditions };
  return { ...line, name, description, image, productType: product.type };
}

/** Whether nobody has said yet how the catalogue shows it. Numbers aren't in there. */
const isUnknown = ({ product, productType }: BasketItem) =>
  !productType && product.type !== BasketProductType.MSISDN_NUMBER;

/** Shows the lines of a basket, which may change meanwhile, as the catalogue does. */
export async function describeBasketLines(
  { getHeld, changeBasket }: BasketHolder,
  language: string,
) {
  const unknown = getHeld().basket.basketItems.filter(isUnknown);
  const ids = new Set(unknown.map(({ product }) => product.id));
  if (ids.size === 0) return;
  const contents = await requireAnswer(fetchCatalogueVariants([...ids]));
  const products = contents.map((content) => mapCatalogueProduct(content, language));
  const describe = (line: BasketItem) => {
    const product = products.find(
      ({ id, variants }) =>
        id === line.product.id || findProductInTree(variants, line.product.id) !== undefined,
    );
    return product && isUnknown(line) ? describeLine(line, product) : line;
  };
  // What is shown may be a change that is refused yet.
  await changeBasket(
    async (held) => held,
    (basket) => ({ ...basket, basketItems: basket.basketItems.map(describe) }),
  );
}
