import type { ProductData, ProductVariant } from './productData';
import {
  buildPathToVariant,
  filterOfferedVariants,
  getInitialVariantsIds,
  getVariantsAtPath,
} from './variants';

const leaf = (id: string): ProductVariant => ({ id, productId: id, label: id, assets: [] });
const group = (id: string, ...variants: ProductVariant[]): ProductVariant => ({
  id,
  label: id,
  assets: [],
  variants,
});
const variants = [group('black', leaf('B128'), leaf('B256')), group('white', leaf('W128'))];

test('finds the way to a variant, and what lies at its end', () => {
  expect(buildPathToVariant(variants, 'B256')).toEqual(['black', 'B256']);
  expect(buildPathToVariant(variants, 'red')).toEqual([]);
  expect(getVariantsAtPath(variants, ['white'])).toEqual([leaf('W128')]);
  expect(getVariantsAtPath(variants, ['red', 'W128'])).toEqual([]);
});

test.each<
  [
    string,
    Parameters<typeof getInitialVariantsIds> extends [unknown, ...infer Rest] ? Rest : never,
    string[],
  ]
>([
  ['no choice leads down the first ones', [], ['black', 'B128']],
  ['another colour, to its first size', ['white', ['black', 'B256'], 0], ['white', 'W128']],
  ['another size stays with the colour', ['B256', ['black', 'B128'], 1], ['black', 'B256']],
  ['nothing chosen below changes nothing', ['', ['black', 'B256'], 1], ['black', 'B256']],
])('%s', (_what, choice, path) => {
  expect(getInitialVariantsIds(variants, ...choice)).toEqual(path);
});

test('keeps what the offer sells, with its prices, and the product as it was', () => {
  const product = { variants: [...variants, leaf('RED')] } as ProductData;
  const price = { name: 'price', productSpecCharacteristicValue: [{ value: '2899' }] };
  const offer = {
    id: 'PHONE',
    varietyProductOffering: [{ id: 'B256', prodSpecCharValueUse: [price] }, { id: 'RED' }],
  };
  expect(filterOfferedVariants(product, offer)).toEqual({
    variants: [group('black', { ...leaf('B256'), price: '2899' }), leaf('RED')],
    canShowVariants: true,
  });
  expect(product.variants).toHaveLength(3);
  expect(filterOfferedVariants(product, { id: 'PHONE' }).variants).toEqual([]);
});
