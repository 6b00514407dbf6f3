import type { Amount } from './numbers';

interface Bucket {
  /** The share of one line in an allowance of the account. */
  isVirtual?: boolean;
  relatedBucketTotalAmount?: Amount;
  creditAmount?: Amount;
  totalAmount?: Amount;
}

/** Nothing can be measured against a missing total. */
export const hasNoBucketTotal = ({
  isVirtual,
  relatedBucketTotalAmount,
  creditAmount,
  totalAmount,
}: Bucket) => (isVirtual ? !relatedBucketTotalAmount || !creditAmount : !totalAmount);

interface RelatedEntity {
  id?: string;
  name?: string;
  type?: string;
}

/** A bucket comes once for each of its entities that match. */
export const findBucketsOfProduct = <
  ProductBucket extends { relatedEntities?: readonly RelatedEntity[] },
>(
  productId: string,
  productName: string,
  buckets: readonly ProductBucket[],
  type?: string,
) =>
  buckets.flatMap((bucket) =>
    (bucket.relatedEntities ?? [])
      .filter(
        (entity) =>
          entity.id === productId &&
          entity.name === productName &&
          (type === undefined || entity.type === type),
      )
      .map(() => bucket),
  );
