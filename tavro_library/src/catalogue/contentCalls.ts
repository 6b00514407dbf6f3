import { contentUrl } from '../foundation/calls/deliveryContent';
import { isListOf, isRecord, isValue } from '../foundation/requests/answers';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildQuery } from '../foundation/requests/urlEncoding';
import type { CatalogueContentProduct } from './contentProduct';

const fetchContent = (path: string, fields: Parameters<typeof buildQuery>[0]) =>
  httpGet<CatalogueContentProduct[]>(contentUrl(`product-catalog/${path}`, buildQuery(fields)), {
    answer: isListOf(isRecord({ productId: isValue })),
  });

export const fetchCatalogueProducts = (ids: readonly string[]) =>
  fetchContent('product', { ids, sort: 'desc' });

export const fetchCatalogueProductsOfOffers = (offers: readonly { id: string }[]) =>
  fetchCatalogueProducts(offers.map(({ id }) => id));

/** Also finds ids that are variants; the answer then holds the products that they belong to. */
export const fetchCatalogueVariants = (ids: readonly string[]) =>
  fetchContent('product/variant', { ids });
