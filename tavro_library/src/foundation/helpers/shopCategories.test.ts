/*
 * Checks how a tag marks a category as paid for with points, and which children a category shows.
 */
import { getChildCategories, hasPointsProductTag } from './shopCategories';

// Case matters: "checkpoints" holds "points" but not "Points".
test.each([
  ['PayWithPoints', true],
  ['checkpoints', false],
  [undefined, false],
])('a category tagged %p is paid for with points: %p', (value, expected) => {
  expect(hasPointsProductTag({ characteristics: [{ name: 'productTag', value }] })).toBe(expected);
});

test('a points category shows only those of its children that take points too', () => {
  const root = { id: 'root', isRoot: true };
  const plain = { id: 'plain', parentId: 'root' };
  const points = { id: 'points', parentId: 'root', isPointsCategory: true };
  const categories = [root, plain, points, { id: 'other', parentId: 'elsewhere' }];
  expect(getChildCategories(categories, root)).toEqual([plain, points]);
  expect(getChildCategories(categories, { ...root, isPointsCategory: true })).toEqual([points]);
  // No category names `plain` as its parent, so the result is `undefined` and not an empty list.
  expect(getChildCategories(categories, plain)).toBeUndefined();
});
