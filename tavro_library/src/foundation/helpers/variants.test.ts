/*
 * Checks the step from a chosen variant to the group behind it, and the pictures shown for a
 * choice. Colours form the first level and capacities the second.
 */
import type { ContentPicture } from './contentPictures';
import { getInitialVariantAssetsByOption, getNextVariantsToShow } from './variants';

interface Variant {
  id: string;
  assets?: ContentPicture[];
  variants?: Variant[];
  variantGroupDescriptor?: { label: string };
}

const picture = { renditions: [{ path: '/black-128.png' }] };
const small: Variant = { id: '128', assets: [picture] };
const colours: Variant[] = [
  { id: 'black', assets: [], variants: [small], variantGroupDescriptor: { label: 'Capacity' } },
  { id: 'white', assets: [], variants: [] },
];

test('goes on to the group behind a choice', () => {
  expect(getNextVariantsToShow(colours, 0, ['black'])).toEqual({
    variants: [small],
    variantGroupDescriptor: { label: 'Capacity' },
    index: 1,
  });
  // White has no variants behind it, and at index 1 nothing is chosen yet, so neither leads to a
  // next group.
  expect(getNextVariantsToShow(colours, 0, ['white'])).toBeUndefined();
  expect(getNextVariantsToShow(colours, 1, ['black'])).toBeUndefined();
});

test('shows the pictures of the first variant behind a choice', () => {
  expect(getInitialVariantAssetsByOption(colours, 'black')).toEqual([picture]);
  expect(getInitialVariantAssetsByOption(colours, 'white')).toEqual([]);
  // An unknown choice gives one picture without renditions, unlike the empty list for white.
  expect(getInitialVariantAssetsByOption(colours, 'red')).toEqual([{ renditions: [] }]);
});
