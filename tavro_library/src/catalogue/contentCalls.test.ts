/*
 * Fetches the same two ids three times, twice as products and once as variants, and then reads the
 * sandbox's log of calls. Each answer is awaited before the next fetch starts, so the repeated one
 * reuses a finished answer and adds no entry.
 */
import { startSandbox } from '../../../sandbox/server';
import { startBackEnd } from '../foundation/testing/backEnd';
import { fetchCatalogueProducts, fetchCatalogueVariants } from './contentCalls';

const backEnd = startBackEnd(startSandbox);

test('products are asked for once, also when several screens show them', async () => {
  const ids = ['SRV1110002001', 'SRV1110003001'];
  const products = ids.map((productId) => ({ productId }));
  for (const fetchContent of [
    fetchCatalogueProducts,
    fetchCatalogueProducts,
    fetchCatalogueVariants,
  ])
    expect(await fetchContent(ids)).toMatchObject({ data: products });

  const calls = await backEnd.getCalls('product-catalog');
  expect(calls.map(({ path, query }) => `${path.split('/').at(-1)}?${query}`)).toEqual([
    'product?ids=SRV1110002001,SRV1110003001&sort=desc',
    'variant?ids=SRV1110002001,SRV1110003001',
  ]);
});
