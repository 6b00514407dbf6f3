import { fetchAccount } from '../foundation/calls/account';
import { isUnlimitedValue } from '../foundation/helpers/allowanceUnits';
import { DataSizeConverter, isDataUnit } from '../foundation/helpers/dataSizes';
import { roundToDecimals } from '../foundation/helpers/numbers';
import { hasId, isListOf, isRecord, orNoContent } from '../foundation/requests/answers';
import { buildQuery, encodeSegment } from '../foundation/requests/urlEncoding';
import { PillEnum } from '../foundation/values/allowances';
import { type AccountBucketsFilterEnum, ProductTypeServerEnum } from '../foundation/values/plans';
import type { AccountProduct } from './accountProducts';

/** What an account or one of its lines has of an allowance. */
export interface AccountBucket {
  id?: string;
  /** "Data", "Voice" or another kind, such as messages. */
  type: string;
  name: string;
  /** Of all amounts but the product's own total. */
  unit: string;
  /** A number, or a text that reads "unlimited". */
  totalAmount?: number | string;
  availableAmount: number;
  usedAmount: number;
  /** The total of a virtual bucket. */
  creditAmount?: number | string;
  relatedBucketTotalAmount?: number | string;
  /** One line's share in an allowance of the account. */
  isVirtual?: boolean;
  /** Part of the plan itself and not an extra. */
  inPlan?: boolean;
  allowanceId: string;
  /** The product that it belongs to and, where there is one, the line. */
  relatedEntities: { id: string; name?: string; type?: string }[];
  creditPercentage?: number | string;
  /** What of a shared allowance no line holds: of its remainder, and of its total. */
  unallocatedAmount?: number;
  unallocatedCreditLimit?: number;
}

export interface AccountUsage {
  id?: string;
  buckets?: AccountBucket[];
}

interface BucketsRequest {
  accountId: string;
  /** Joined by commas. */
  bucketsIds: string;
  type?: AccountBucketsFilterEnum;
  isVisible?: boolean;
  subscriptionId?: string;
  /** Also tells what of a shared allowance no line holds. */
  action?: 'virtualBalances';
}

export const fetchAccountBuckets = ({
  accountId,
  bucketsIds,
  type,
  isVisible,
  subscriptionId,
  action,
}: BucketsRequest) => {
  const query = buildQuery({
    externalId: bucketsIds,
    action,
    relatedEntitiesType: type,
    isVisible: isVisible || undefined,
    relatedEntitiesId: subscriptionId,
  });
  return fetchAccount<AccountUsage | undefined>(
    `${encodeSegment(accountId)}/buckets?${query}`,
    orNoContent(isRecord({ buckets: isListOf(isRecord({ relatedEntities: isListOf(hasId) })) })),
  );
};

export const findLineOfBucket = ({ relatedEntities }: AccountBucket) =>
  relatedEntities.find(({ type }) => type === ProductTypeServerEnum.SUBSCRIPTION)?.id;

/** Tells the account's own buckets from those of its lines. */
export function splitBucketsByLevel({ id, buckets = [] }: AccountUsage) {
  const isOfLine = (bucket: AccountBucket) => findLineOfBucket(bucket) !== undefined;
  return {
    accountUsage: { id, buckets: buckets.filter((bucket) => !isOfLine(bucket)) },
    subscriptionsUsage: { id, buckets: buckets.filter(isOfLine) },
  };
}

export const findAllowanceOfBucket = (
  { allowanceId }: AccountBucket,
  { relatedEntities = [] }: AccountProduct,
) => relatedEntities.find(({ id }) => id === allowanceId);

/** The total in the unit of `getAllowanceUnit`; a text for an unlimited one. */
export function getBucketTotalAmount(
  bucket: AccountBucket,
  product: AccountProduct,
  usesCredit = false,
  extraAmount = 0,
) {
  const total =
    bucket.isVirtual || usesCredit
      ? bucket.creditAmount
      : findAllowanceOfBucket(bucket, product)?.value;
  return isUnlimitedValue(total) ? 'unlimited' : Number(total ?? 0) + extraAmount;
}

/** The product's totals may be given in another unit than the bucket's amounts. */
export const getAllowanceUnit = (
  bucket: AccountBucket,
  product: AccountProduct,
  usesOwnUnit = false,
) =>
  bucket.isVirtual || usesOwnUnit
    ? bucket.unit
    : findAllowanceOfBucket(bucket, product)?.unit || bucket.unit;

/** In gigabytes for data, else in the bucket's unit. */
const toShownAmount = ({ type, unit }: AccountBucket, used: number) =>
  type === PillEnum.data && isDataUnit(unit)
    ? DataSizeConverter.convertDataToConvesionUnit(used, unit)
    : roundToDecimals(used, 2);

/** What the line of a virtual bucket has used itself. */
export const getOwnUsedAmount = (bucket: AccountBucket) => toShownAmount(bucket, bucket.usedAmount);

/** What is gone of a bucket, also where others have used it: with what is left it makes the total. */
export function getBucketUsedAmount(bucket: AccountBucket) {
  const { isVirtual, totalAmount, creditAmount, availableAmount } = bucket;
  const total = isVirtual ? creditAmount : totalAmount;
  if (!isUnlimitedValue(total)) return toShownAmount(bucket, Number(total) - availableAmount);
  return isVirtual ? getOwnUsedAmount(bucket) : 0;
}
