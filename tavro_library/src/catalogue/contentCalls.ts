import { contentUrl } from '../foundation/calls/deliveryContent';
import { isListOf, isRecord, isValue } from '../foundation/requests/answers';
import { unwrapResponse } from '../foundation/requests/apiResponse';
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

/** For what is still worth showing without them: nothing when they can't be had. */
export async function findCatalogueProducts(ids: readonly string[]) {
  if (ids.length === 0) return [];
  const { data } = await unwrapResponse(fetchCatalogueProducts(ids));
  return data ?? [];
}

/** Also finds ids that are variants; the answer then holds the products that they belong to. */
export const fetchCatalogueVariants = (ids: readonly string[]) =>
  fetchContent('product/variant', { ids });
