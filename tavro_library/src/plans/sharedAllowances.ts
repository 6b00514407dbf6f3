import type { Translate } from '../foundation/configuration/libraryConfig';
import {
  getAllowanceDisplayValue,
  getUnitLabel,
  isUnlimitedValue,
} from '../foundation/helpers/allowanceUnits';
import { DataSizeUnitEnum, isDataUnit } from '../foundation/helpers/dataSizes';
import { type Amount, readLeadingNumber } from '../foundation/helpers/numbers';
import type { AccountSubscription } from '../foundation/session/userSession';
import { AllowanceDataEnum } from '../foundation/values/allowances';
import { ProductTypeServerEnum } from '../foundation/values/plans';
import {
  type AccountBucket,
  type AccountUsage,
  getAllowanceUnit,
  getBucketTotalAmount,
} from './accountBuckets';
import type { AccountProduct } from './accountProducts';

/** One line's share of an allowance; amounts of data are in gigabytes. */
export interface SharedSubscriptionUsage {
  data: AccountSubscription;
  usage: {
    /** What the line may use, or what is reserved for it. */
    maxAmount: number;
    availableAmount: number;
    /** As customers read it. */
    unit: string;
    /** As the server sent it. */
    payloadUnit: string;
    sharedPercentage: number;
    /** What the line has left, in the server's unit. */
    unconvertedSubAllowanceAmount: number;
    /** Of reserved plans: whether the line takes part in the sharing. */
    isShareActive?: boolean;
  };
}

/** An allowance of a plan that the account's lines share; amounts of data are in gigabytes. */
export interface SharedAllowance {
  id: string;
  bucketId?: string | undefined;
  publicIdentifier?: string;
  availableAmount: number;
  maxAmount: number;
  /** As customers read it. */
  unit: string;
  /** As the server sent it, and wants it back. */
  payloadUnit: string;
  /** Of the amounts here. */
  unitServer: string;
  type: AllowanceDataEnum;
  /** In the order of the account's lines. */
  subscriptions: SharedSubscriptionUsage[];
}

/** Only an admin can do something about what no line holds. */
export const mapBucketsForSharing = (
  buckets: readonly AccountBucket[],
  keepsUnallocated: boolean,
): AccountBucket[] =>
  buckets.map((bucket) =>
    keepsUnallocated ? bucket : { ...bucket, unallocatedAmount: 0, unallocatedCreditLimit: 0 },
  );

const isOfType = (type: string | undefined, wanted: ProductTypeServerEnum) =>
  type?.toLowerCase() === wanted;

/** An amount as customers read it. Unlimited ones can't be divided. */
function readAmount(unit: string, amount: Amount, owner: string, extra: Amount = 0) {
  if (isUnlimitedValue(amount)) throw new Error(`Allowance ${owner} is unlimited`);
  return Number(getAllowanceDisplayValue(unit, Number(amount ?? 0) + Number(extra ?? 0)));
}

/** Throws when not every line's share is known: who divides anew must know what there is. */
export function buildShareAllowanceData(
  lines: readonly AccountSubscription[],
  allowanceIds: readonly string[],
  accountUsage: AccountUsage,
  subscriptionsUsage: AccountUsage,
  translator: Translate,
  plan: AccountProduct,
  /** The whole is what the account's bucket says, not what the plan was sold with. */
  usesCredit: boolean,
  /** The line that gets what no line holds yet. */
  holderId?: string,
): SharedAllowance[] {
  return allowanceIds.map((id) => {
    const whole = accountUsage.buckets?.find(({ allowanceId }) => allowanceId === id);
    if (!whole) throw new Error(`There is no usage for allowance ${id} in account`);
    const { unit: payloadUnit } = whole;
    const unit = getUnitLabel(payloadUnit, translator, true);
    const isData = isDataUnit(payloadUnit);
    const maxAmount = readAmount(
      getAllowanceUnit(whole, plan, usesCredit),
      getBucketTotalAmount(whole, plan, usesCredit),
      id,
    );

    const readShare = (line: AccountSubscription): SharedSubscriptionUsage => {
      const share = subscriptionsUsage.buckets?.find(
        ({ allowanceId, relatedEntities }) =>
          allowanceId === id &&
          relatedEntities.some(
            (entity) =>
              entity.id === line.id && isOfType(entity.type, ProductTypeServerEnum.SUBSCRIPTION),
          ),
      );
      if (!share)
        throw new Error(`There is no usage for allowance ${id} in subscription ${line.id}`);
      const owner = `${id} for subscription ${line.id}`;
      const { unallocatedAmount = 0, unallocatedCreditLimit = 0 } =
        line.id === holderId ? whole : {};
      return {
        data: line,
        usage: {
          maxAmount: readAmount(
            getAllowanceUnit(share, plan),
            getBucketTotalAmount(share, plan),
            owner,
            unallocatedCreditLimit,
          ),
          unit,
          payloadUnit,
          availableAmount: readAmount(payloadUnit, share.availableAmount, owner, unallocatedAmount),
          sharedPercentage: Math.trunc(readLeadingNumber(whole.creditPercentage) ?? 0),
          unconvertedSubAllowanceAmount: Number(share.availableAmount) + Number(unallocatedAmount),
        },
      };
    };

    return {
      id:
        whole.relatedEntities.find(({ type }) => isOfType(type, ProductTypeServerEnum.ALLOWANCE))
          ?.id ?? '',
      bucketId: whole.id,
      publicIdentifier: whole.allowanceId,
      availableAmount: Math.min(readAmount(payloadUnit, whole.availableAmount, id), maxAmount),
      maxAmount,
      unit,
      payloadUnit,
      unitServer: isData ? DataSizeUnitEnum.GB : payloadUnit,
      type: isData ? AllowanceDataEnum.DATA : AllowanceDataEnum.VOICE,
      subscriptions: lines.map(readShare),
    };
  });
}
