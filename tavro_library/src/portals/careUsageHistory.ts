/*
 * Turns the server's usage records into rows of ready text for agents. The kind of a record picks
 * one formatter, which then writes the usage and the quota before and after, so the three read
 * alike. Titles of plans come from the catalogue contents in the context, and words from its
 * translate. A value that isn't known mostly stays undefined instead of failing the row.
 */
import type { CatalogueContentProduct } from '../catalogue/contentProduct';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { DataSizeConverter } from '../foundation/helpers/dataSizes';
import { translateUnit } from '../foundation/helpers/units';
import { HistoryFilterValueEnum } from '../foundation/values/history';
import {
  formatCallDuration,
  formatCallMinutes,
  getDataUnitLabel,
  getUsageTransactionTypeLabel,
  isRoamingOrigin,
} from '../plans/usageLabels';
import type { ServerUsageRecord } from '../plans/usageRecords';

const { DATA, SMS, VOICE } = HistoryFilterValueEnum;

/** Something that a customer has used, as agents see it. */
export interface CareUsageHistoryRow {
  transactionId?: string;
  transactionType: string;
  cost?: string;
  usage?: string;
  subscription?: string;
  originCountry?: string;
  originator?: string;
  destinationCountry?: string;
  destination?: string;
  quotaBefore?: string;
  quotaAfter?: string;
  /**
   * The transaction id again, but empty text where there is none, so such rows share one id.
   */
  id: string;
  timestamp?: string;
}

interface CareUsageContext {
  translate: Translate;
  language: string;
  /** Of the plans that things were taken from. */
  contents: readonly CatalogueContentProduct[];
  isTvr8962Enabled: boolean;
}

type Amount = string | number;

/**
 * An amount that is missing or zero gives way to the first related entity that has one: 0 on the
 * record and 512 on its second entity gives 512. That may be zero too, or undefined if no entity
 * has any.
 */
const findUsedAmount = ({ usedAmount, relatedEntity }: ServerUsageRecord) =>
  Number(usedAmount?.amount ?? 0) === 0
    ? relatedEntity?.find((entity) => entity.usedAmount !== undefined)?.usedAmount
    : usedAmount?.amount;

/**
 * Only data and SMS units are put into words; for other kinds the server's unit is shown as it is.
 */
function getUnitLabel(type: string, unit = '', translate: Translate, amount: Amount) {
  if (type === DATA) return getDataUnitLabel(unit);
  return type === SMS ? translateUnit('common.plans.text.unit', translate, amount) : unit;
}

/** How an amount of what was used is written. */
function getAmountFormat(
  { usedAmount }: ServerUsageRecord,
  type: string,
  { translate, isTvr8962Enabled }: CareUsageContext,
): (amount?: Amount) => string | undefined {
  if (type === VOICE)
    return (amount) => {
      // A missing amount becomes NaN and is left blank, but 0 seconds is still written, unlike the
      // zero of the last format below.
      const seconds = Number(amount ?? NaN);
      if (Number.isNaN(seconds)) return undefined;
      return isTvr8962Enabled
        ? (formatCallMinutes(translate, seconds) ?? '')
        : formatCallDuration(translate, seconds);
    };
  // The amount is taken as kilobytes, whatever unit the record names. A missing one is handed on
  // as empty text.
  if (type === DATA && isTvr8962Enabled)
    return (amount = '') =>
      DataSizeConverter.convertToMBorGB({ kbValue: String(amount), translate });
  // Zero and missing amounts are left blank. The unit is that of the record's own usedAmount, even
  // when the amount is a quota or comes from a related entity.
  return (amount) =>
    amount && Number(amount) !== 0
      ? `${amount} ${getUnitLabel(type, usedAmount?.unit, translate, amount)}`
      : undefined;
}

/** Empty where nothing is known of any plan. */
const findSubscriptionTitle = (
  { relatedEntity = [] }: ServerUsageRecord,
  { contents, language }: CareUsageContext,
) => {
  if (contents.length === 0) return '';
  // The order of the related entities decides first, then that of the contents. When plans are
  // known but none matches, the title is undefined, not empty.
  const [known] = relatedEntity.flatMap(({ id }) =>
    contents.filter(({ productId }) => productId === id),
  );
  return known?.content?.[language]?.title;
};

/**
 * Calls are measured by duration and everything else by the used amount. As the quotas go through
 * the same format, those of a call are read as seconds too. A cost of 0 is written as "0", and
 * only a missing one is blank.
 */
function mapCareUsageHistoryRow(
  record: ServerUsageRecord,
  context: CareUsageContext,
): CareUsageHistoryRow {
  const { translate } = context;
  const { transactionId, originCountry, destinationCountry, destinationDataUsage } = record;
  // In capitals, so that "data" and "DATA" get the same format.
  const type = record['@subType'].toUpperCase();
  const format = getAmountFormat(record, type, context);
  const channel =
    destinationDataUsage && translate(`historyPage.usage.channel.${destinationDataUsage}`);
  return {
    transactionId,
    transactionType: getUsageTransactionTypeLabel(
      record.transactionType ?? '',
      isRoamingOrigin(originCountry),
      record.callType,
    ),
    cost: record.chargedAmount?.toString(),
    usage: format(type === VOICE ? record.duration : findUsedAmount(record)),
    subscription: findSubscriptionTitle(record, context),
    originCountry: originCountry && `${translate('historyPage.usage.from')} ${originCountry}`,
    originator: record.originPhoneNumber,
    destinationCountry:
      destinationCountry && `${translate('historyPage.usage.to')} ${destinationCountry}`,
    // In capitals only: what is written otherwise goes to a number.
    destination: record['@subType'] === DATA ? channel : record.destinationPhoneNumber,
    quotaBefore: format(record.initialAllowance),
    quotaAfter: format(record.remainderAllowance),
    id: transactionId ?? '',
    timestamp: record.time,
  };
}

export const mapCareUsageHistoryRows = (
  records: readonly ServerUsageRecord[],
  context: CareUsageContext,
) => records.map((record) => mapCareUsageHistoryRow(record, context));
