/*
 * Checks how categories are turned into rows and which card size each view mode gets. The rows are
 * reduced to short strings, so that an expected list shows order, grouping and shading at a
 * glance.
 */
import { ViewModeEnum } from 'tavro_library';
import { exampleCategory, exampleProduct } from './exampleProducts';
import { getCardLayout, listCategory, type ProductRow } from './productRows';

const products = (...ids: string[]) => ids.map((id) => exampleProduct(id));

/** "phones* carousel 1 2 3": the row's group, shaded, what it is and what it holds. */
function describe(row: ProductRow) {
  // A carousel holds its products through its category, whereas featured and card rows carry their
  // own. Shading is written for headings only, so the shading of the other rows goes unchecked
  // here.
  switch (row.kind) {
    case 'heading':
      return `heading ${row.category.id}${row.isShaded ? ' shaded' : ''}`;
    case 'carousel':
      return `carousel ${row.category.products.map(({ id }) => id).join(' ')}`;
    case 'featured':
    case 'cards':
      return `${row.kind} ${row.products.map(({ id }) => id).join(' ')}`;
    case 'listing':
      return `listing ${row.product.id}`;
    case 'nothing':
      return row.kind;
  }
}

const phones = exampleCategory('phones', products('1', '2', '3', '4'));
const tablets = exampleCategory('tablets', [exampleProduct('5', { isFeatureProduct: true })]);
/**
 * Its id is the one selected in the test below, so its products come last and without a heading,
 * wherever it stands in the input.
 */
const ownProducts = exampleCategory('devices', products('6', '7', '8'), { isRoot: true });
const empty = exampleCategory('empty', []);

// In the list, "phones" is cut to three and "empty" is dropped. In the second case the featured
// row moves the first group from position 4 to 5, so "phones" is odd and shaded, and "tablets" at
// 6 is not. A root group that isn't selected shows three single cards even in a grid. A points
// category stays without products and gives a "nothing" row.
test.each([
  [
    ViewModeEnum.List,
    [ownProducts, phones, empty],
    ['heading phones', 'cards 1', 'cards 2', 'cards 3', 'cards 6', 'cards 7', 'cards 8'],
  ],
  [
    ViewModeEnum.Grid,
    [phones, tablets, ownProducts],
    [
      'featured 5',
      'heading phones shaded',
      'carousel 1 2 3 4',
      'heading tablets',
      'carousel 5',
      'cards 6 7',
      'cards 8',
    ],
  ],
  [
    ViewModeEnum.Grid,
    [exampleCategory('root', products('1', '2', '3', '4'), { isRoot: true })],
    ['heading root', 'cards 1', 'cards 2', 'cards 3'],
  ],
  [
    ViewModeEnum.Grid,
    [
      exampleCategory('rewards', products('1'), { isPointsCategory: true }),
      exampleCategory('none yet', [], { isPointsCategory: true }),
    ],
    ['listing 1', 'nothing'],
  ],
])(
  'as a %s, groups come before what is in none, and only with products',
  (viewMode, subCategories, rows) => {
    // The ids are compared as well, because product 5 appears both as featured and in a carousel,
    // and the rows still need ids that differ.
    const listed = listCategory({ subCategories, selectedCategoryId: 'devices', viewMode });
    expect(listed.map(describe)).toEqual(rows);
    expect(new Set(listed.map(({ id }) => id)).size).toBe(listed.length);
  },
);

// A list ignores both categories. In a grid, large cards need the overview to be selected and the
// group to be other than the recently viewed one.
test.each([
  [ViewModeEnum.List, 'shop_overview', 'phones', 'list'],
  [ViewModeEnum.Grid, 'shop_overview', 'phones', 'large'],
  [ViewModeEnum.Grid, 'shop_overview', 'recently_viewed', 'small'],
  [ViewModeEnum.Grid, 'devices', 'phones', 'small'],
])('as a %s, %s shows %s in %s cards', (viewMode, selected, category, layout) => {
  expect(getCardLayout(viewMode, selected, category)).toBe(layout);
});
