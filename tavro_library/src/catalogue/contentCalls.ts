import { ApiJourneyEnum } from '../foundation/requests/journeys';
import { httpGet } from '../foundation/requests/sendRequest';
import { buildServiceUrl, ExternalServiceEnum } from '../foundation/requests/serviceUrl';
import { buildQuery } from '../foundation/requests/urlEncoding';
import type { CatalogueContentProduct } from './contentProduct';

const fetchContent = (path: string, fields: Parameters<typeof buildQuery>[0]) =>
  httpGet<CatalogueContentProduct[]>(
    buildServiceUrl({
      journey: ApiJourneyEnum.DeliveryContent,
      path: `product-catalog/${path}`,
      query: buildQuery(fields),
      externalService: ExternalServiceEnum.ApiContentAem,
    }),
  );

export const fetchCatalogueProducts = (ids: readonly string[]) =>
  fetchContent('product', { ids, sort: 'desc' });

/** Also finds ids that are variants; the answer then holds the products that they belong to. */
export const fetchCatalogueVariants = (ids: readonly string[]) =>
  fetchContent('product/variant', { ids });
