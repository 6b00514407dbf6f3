/*
 * Builds the request body that stores a new division of a plan's allowances among its lines. Each
 * loaded allowance is paired with its edited copy, the lines' maximums are converted to the
 * server's units, and for the allocated type the rounded parts are made to match the whole. The
 * resulting buckets are then wrapped with the account and the plan. Inconsistent input throws
 * while the body is being built; sending it is left to the caller.
 */
import { isVoiceUnit } from '../foundation/helpers/allowanceUnits';
import { DataSizeConverter, DataSizeUnitEnum, isDataUnit } from '../foundation/helpers/dataSizes';
import { SharePlanTypeEnum } from '../foundation/values/allowances';
import { ProductOfferTypeEnum } from '../foundation/values/internal/offers';
import { SharingTypeEnum } from '../foundation/values/internal/sharing';
import { BucketTypeServerEnum, ProductTypeServerEnum } from '../foundation/values/plans';
import type { AccountPlan } from './accountPlans';
import type { SharedAllowance } from './sharedAllowances';

interface SharingProduct {
  id: string;
  publicIdentifier: string;
  '@type': ProductTypeServerEnum;
}

/** How an allowance is to be divided. */
interface SharingOfferBucket {
  id?: string | undefined;
  '@type': BucketTypeServerEnum.SHARE_OFFER;
  sharingType?: SharePlanTypeEnum | undefined;
  product: SharingProduct[];
  sharingDetails: {
    product: SharingProduct[];
    reservedValue: { amount: number; units: string };
  }[];
}

/** The server counts data in kilobytes and calls in whole minutes. */
function toShareServerAmount(
  { value, unitServer }: { value: number; unitServer: string },
  payloadUnit: string,
) {
  // Compared without case, so that the enum's own spelling of the unit reaches the converter.
  const dataUnit = Object.values(DataSizeUnitEnum).find(
    (unit) => unit.toUpperCase() === unitServer.toUpperCase(),
  );
  if (isDataUnit(payloadUnit) && dataUnit)
    return DataSizeConverter.convertConvesionUnitToData(
      value,
      dataUnit,
      DataSizeUnitEnum.KILOBYTES,
    );
  // A share of 12.5 minutes becomes 13; units that are neither data nor voice keep their value.
  return isVoiceUnit(payloadUnit) ? Math.round(value) : value;
}

/** What the lines may use together, as the server counts it: added first, so that it is rounded once. */
const sumLinesMaxUsage = ({ subscriptions, unitServer, payloadUnit }: SharedAllowance) => {
  // Three lines with 10.4 minutes each give 31.2, so 31; rounded one by one they would give only
  // 30.
  const value = subscriptions.reduce((sum, { usage }) => sum + usage.maxAmount, 0);
  return toShareServerAmount({ value, unitServer }, payloadUnit);
};

const requireEdited = <Entry>(entry: Entry | undefined) => {
  if (!entry) throw new Error('Updated allowance value is not available.');
  return entry;
};

/** Reserved parts always add up to what is divided, however each of them was rounded. */
function makeUp(
  details: SharingOfferBucket['sharingDetails'],
  loaded: SharedAllowance,
  edited: SharedAllowance,
) {
  const { maxAmount: value, unitServer, payloadUnit } = loaded;
  // The smaller of the lines' loaded total and the allowance's own maximum, so neither is
  // exceeded.
  const whole = Math.min(
    sumLinesMaxUsage(loaded),
    toShareServerAmount({ value, unitServer }, payloadUnit),
  );
  // One unit of tolerance, because both sides were rounded separately.
  if (sumLinesMaxUsage(edited) > whole + 1)
    throw new Error('Updated allowance value cannot be higher than original allowance');
  // With a whole of 31 and parts rounded to 10, 10 and 10, `missing` is 1 and the first line gets
  // 11. It is negative when rounding went up: 10.5 and 10.5 make a whole of 21 but parts of 11 and
  // 11, so -1.
  const missing = details.reduce((rest, { reservedValue }) => rest - reservedValue.amount, whole);
  // Skips lines that the correction would push below zero: with parts 0, 11 and 11 and -1 missing,
  // the second line drops to 10.
  const taker = details.find(({ reservedValue }) => reservedValue.amount + missing >= 0);
  if (taker) taker.reservedValue.amount += missing;
}

/** The allowances to store: those that were changed, or all of them. */
export function buildShareBucketsPayload({
  shareType,
  allowanceData,
  updatedAllowanceData,
  forceChanges,
}: {
  shareType: SharePlanTypeEnum | undefined;
  /** As loaded. */
  allowanceData: readonly SharedAllowance[];
  updatedAllowanceData: readonly SharedAllowance[];
  forceChanges: boolean;
}): SharingOfferBucket[] {
  return allowanceData.flatMap((loaded) => {
    const edited = requireEdited(updatedAllowanceData.find(({ id }) => id === loaded.id));
    // Compares serialised text, so key order matters: an edited copy with the same values in
    // another order counts as changed.
    if (!forceChanges && JSON.stringify(edited) === JSON.stringify(loaded)) return [];

    // Walks the loaded lines, so each of them must also be in the edited copy, or this throws.
    const sharingDetails = loaded.subscriptions.map(({ data: { id, msisdn } }) => {
      const { usage } = requireEdited(edited.subscriptions.find(({ data }) => data.id === id));
      const share = { value: usage.maxAmount, unitServer: loaded.unitServer };
      return {
        product: [{ id, publicIdentifier: msisdn, '@type': ProductTypeServerEnum.SUBSCRIPTION }],
        reservedValue: {
          amount: toShareServerAmount(share, loaded.payloadUnit),
          units: loaded.payloadUnit,
        },
      };
    });
    // Changes the amounts in `sharingDetails` in place, so it has to run before the bucket is
    // returned.
    if (shareType === SharePlanTypeEnum.ALLOCATED) makeUp(sharingDetails, loaded, edited);

    const { id, bucketId, publicIdentifier = '' } = loaded;
    return {
      id: bucketId,
      '@type': BucketTypeServerEnum.SHARE_OFFER,
      sharingType: shareType,
      product: [{ id, publicIdentifier, '@type': ProductTypeServerEnum.ALLOWANCE }],
      sharingDetails,
    };
  });
}

/** The request that divides a plan's allowances anew. */
export const buildOfferSharePayload = (
  accountId: string,
  { id, name }: Pick<AccountPlan, 'id' | 'name'>,
  bucket: SharingOfferBucket[],
) => ({
  partyAccount: { id: accountId },
  '@type': SharingTypeEnum.OFFER_SHARE,
  relatedEntities: [{ id, name, type: ProductOfferTypeEnum.GROUP_OFFER }],
  bucket,
});

export type OfferSharingBody = ReturnType<typeof buildOfferSharePayload>;
