/*
 * Tests how a tree of variants is searched, narrowed to what an offer sells, and followed down
 * after a choice. One tree uses ids as labels; the other gives each size an id of its own and a
 * label that colours share, which matching by label needs. Both trees are shared between tests, so
 * the functions must not change them.
 */
import type { ProductData, ProductVariant } from './productData';
import {
  buildPathToVariant,
  describeVariant,
  filterOfferedVariants,
  findVariantAfterChoice,
  getInitialVariantsIds,
  getVariantPriceInfo,
  getVariantsAtPath,
  isVariantSoldOut,
  markSoldOutVariants,
} from './variants';

const leaf = (id: string): ProductVariant => ({ id, productId: id, label: id, assets: [] });
/**
 * Has no productId, so it can't be bought itself and only leads on to what is below it.
 */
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
  expect(describeVariant(variants, 'B256')).toBe('black · B256');
  expect(describeVariant(variants, 'red')).toBeUndefined();
  expect(getVariantsAtPath(variants, ['white'])).toEqual([leaf('W128')]);
  // An unknown first choice empties the level, so W128 isn't found although it exists under white.
  expect(getVariantsAtPath(variants, ['red', 'W128'])).toEqual([]);
});

// The tuple is taken from the function's own parameters after the tree, so rows stop compiling
// when its signature changes. Each row gives the choice, the path so far and the level chosen on.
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

// B128 and the whole white group go, since the offer lists neither B128 nor W128. RED stands on
// the first level without variants, and is checked like a leaf.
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
  // Guards against filtering in place: the product still has black, white and RED.
  expect(product.variants).toHaveLength(3);
  expect(filterOfferedVariants(product, { id: 'PHONE' }).variants).toEqual([]);
});

const sized = (colour: string, ...sizes: string[]) =>
  group(colour, ...sizes.map((size) => ({ ...leaf(`${colour}-${size}`), label: size })));
const phones = [sized('black', '128', '256'), sized('coral', '128', '256'), sized('sand', '512')];

// In the last row the path is empty, so no label can match, and with both sizes sold out the first
// one is returned.
test.each<[string, string[], string[], string | undefined]>([
  ['another colour keeps the size', ['black', 'black-256'], [], 'coral-256'],
  ['but not one that is sold out', ['black', 'black-256'], ['coral-256'], 'coral-128'],
  ['or else shows that nothing is left', [], ['coral-128', 'coral-256'], 'coral-128'],
])('%s', (_what, path, soldOut, expected) => {
  const variants = markSoldOutVariants(phones, soldOut);
  expect(findVariantAfterChoice(variants, path, 0, 'coral')?.productId).toBe(expected);
  // Coral counts as sold out only once both of its sizes are, hence the comparison with 2.
  expect(variants.map(isVariantSoldOut)).toEqual([false, soldOut.length === 2, false]);
});

test('a size that the other colour lacks gives way to one that it has', () => {
  const path = ['black', 'black-256'];
  expect(findVariantAfterChoice(phones, path, 0, 'sand')?.productId).toBe('sand-512');
  // On the last level the choice is already a leaf, so no size is looked for below it.
  expect(findVariantAfterChoice(phones, path, 1, 'black-128')?.productId).toBe('black-128');
});

test('a variant has its own price, taxed as the product, and no share in its promotion', () => {
  const priceInfo = {
    currentValue: 100,
    currentTaxIncludedValue: 115,
    oldValue: 120,
    currency: 'SAR',
  };
  // The tax ratio is kept: 199.99 × 115 / 100 = 229.9885, rounded to 229.99. The old value of 120
  // is dropped.
  expect(getVariantPriceInfo(priceInfo, { price: '199.99' })).toEqual({
    currentValue: 199.99,
    currentTaxIncludedValue: 229.99,
    currency: 'SAR',
  });
  // No price, or one equal to the current value, gives back the very same object, which toBe
  // checks.
  for (const variant of [undefined, {}, { price: '100' }])
    expect(getVariantPriceInfo(priceInfo, variant)).toBe(priceInfo);
});
