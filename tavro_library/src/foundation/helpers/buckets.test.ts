/*
 * Checks when a bucket counts as having no total, and which buckets belong to a product.
 */
import { findBucketsOfProduct, hasNoBucketTotal } from './buckets';

test.each([
  [{ totalAmount: 5 }, false],
  [{ totalAmount: 0, creditAmount: 5 }, true],
  [{ isVirtual: true, totalAmount: 5, creditAmount: 5 }, true],
  [{ isVirtual: true, relatedBucketTotalAmount: 10, creditAmount: 5 }, false],
])('the bucket %p has no total: %p', (bucket, expected) => {
  expect(hasNoBucketTotal(bucket)).toBe(expected);
});

test('finds the buckets of a product by all that is asked of their entities', () => {
  const entity = { id: 'plan-1', name: 'BND1', type: 'allowance' };
  const bucket = { relatedEntities: [entity] };
  // One bucket has no entities, the other differs only in name.
  const others = [{}, { relatedEntities: [{ ...entity, name: 'BND2' }] }];
  expect(findBucketsOfProduct('plan-1', 'BND1', [...others, bucket])).toEqual([bucket]);
  // Without a type any entity type matches; a given one must match too.
  expect(findBucketsOfProduct('plan-1', 'BND1', [bucket], 'subscription')).toEqual([]);
});
