/*
 * Finds the words for units, kinds of use, places and durations in the usage history. Most
 * functions look a code up in a table of translation keys and fall back to the code itself when
 * the table lacks it. Some translate through `getConfigs()`, others through a translator that the
 * caller passes in. The two duration formatters take seconds and return undefined when there are
 * none, which callers use to leave the duration out.
 */
import { getConfigs } from '../foundation/configuration/configs';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { DataSizeUnitEnum } from '../foundation/helpers/dataSizes';
import { formatDurationPart } from '../foundation/helpers/histories';
import { translateUnit } from '../foundation/helpers/units';
import {
  CallType,
  HistoryFilterValueEnum,
  HistoryUsageDataEnum,
} from '../foundation/values/history';

const { GB, MB, KB, KILOBYTES, BYTES } = HistoryUsageDataEnum;

/** The histories write data units in any case, and kilobytes in two ways. */
const DATA_UNITS: Partial<Record<string, { unit: DataSizeUnitEnum; label: string }>> = {
  [GB]: { unit: DataSizeUnitEnum.GB, label: 'common.plans.data.unit' },
  [MB]: { unit: DataSizeUnitEnum.MB, label: 'common.plans.data.unit.mb' },
  [KB]: { unit: DataSizeUnitEnum.KILOBYTES, label: 'common.plans.data.unit.kb' },
  [KILOBYTES]: { unit: DataSizeUnitEnum.KILOBYTES, label: 'common.plans.data.unit.kb' },
  [BYTES]: { unit: DataSizeUnitEnum.BYTES, label: 'common.plans.data.unit.byte' },
};

/**
 * The lookup ignores case, so "kb" and "KILOBYTES" both give the kilobyte unit. An unknown unit
 * comes back exactly as it was written.
 */
export const toDataSizeUnit = (unit: string) => DATA_UNITS[unit.toUpperCase()]?.unit ?? unit;

/**
 * Translated on each call and not in the table, so the configuration has to be there when a label
 * is asked for, not when the module loads.
 */
export function getDataUnitLabel(unit: string) {
  const label = DATA_UNITS[unit.toUpperCase()]?.label;
  return label ? getConfigs().translate(label) : unit;
}

/**
 * Data is missing here because its label depends on the unit and not on the type.
 */
const UNIT_LABELS: Partial<Record<string, string>> = {
  [HistoryFilterValueEnum.VOICE]: 'common.plans.voice.unit.diminutive',
  [HistoryFilterValueEnum.SMS]: 'common.plans.text.unit',
  [HistoryFilterValueEnum.VAS]: 'common.plans.text.vas',
};

/** `type` says what was used, in capitals. */
export function getUsageUnitLabel(unit: string, type: string, amount?: number | string) {
  // Data has to be handled before the table lookup, which would otherwise find nothing and return
  // the bare unit.
  if (type === HistoryFilterValueEnum.DATA) return getDataUnitLabel(unit);
  const label = UNIT_LABELS[type];
  // Services are a heading, too, which has no number.
  return label ? translateUnit(label, getConfigs().translate, amount, 'unit') : unit;
}

/**
 * Voice has no entry, since its label depends on direction and roaming; `findTypeLabel` answers
 * for it first.
 */
const TYPE_LABELS: Partial<Record<string, string>> = {
  [HistoryFilterValueEnum.DATA]: 'common.plans.data.label',
  [HistoryFilterValueEnum.SMS]: 'common.plans.text.label',
  [HistoryFilterValueEnum.VAS]: 'common.plans.text.vas',
};

/**
 * Gives a translation key, or undefined for a type that neither the table nor the voice branch
 * knows. The two callers choose different fallbacks for that.
 */
function findTypeLabel(type: string, isRoaming: boolean, callType?: string) {
  if (type !== HistoryFilterValueEnum.VOICE) return TYPE_LABELS[type];
  // Anything but `CallType.IN`, a missing call type included, is labelled as an outgoing call.
  if (callType === CallType.IN)
    return isRoaming ? 'historyPage.usage.incomingCall.roaming' : 'historyPage.usage.incomingCall';
  return isRoaming ? 'historyPage.usage.outgoingCall.roaming' : 'historyPage.usage.outgoingCall';
}

/**
 * An unknown type is shown untranslated.
 */
export function getUsageTypeLabel(type: string, isRoaming: boolean, callType?: string) {
  const label = findTypeLabel(type, isRoaming, callType);
  return label ? getConfigs().translate(label) : type;
}

/**
 * Unlike `getUsageTypeLabel`, this builds a key from an unknown type: "MMS" asks for
 * `historyPage.usage.transactionType.MMS`. The type is compared as it stands, so a value in small
 * letters takes this fallback too.
 */
export const getUsageTransactionTypeLabel = (
  transactionType: string,
  isRoaming: boolean,
  callType?: string,
) =>
  getConfigs().translate(
    findTypeLabel(transactionType, isRoaming, callType) ??
      `historyPage.usage.transactionType.${transactionType}`,
  );

/**
 * Both spellings mean home. They are compared exactly, so a code in small letters would count as
 * abroad.
 */
const HOME_COUNTRIES = ['KSA', 'SA'];

/**
 * A missing code is not roaming, so a call without an origin gets the ordinary label.
 */
export const isRoamingOrigin = (countryCode?: string) =>
  Boolean(countryCode) && !HOME_COUNTRIES.includes(countryCode ?? '');

/** Names of countries by their codes. */
export type CountryNames = Readonly<Record<string, string>>;

/**
 * Gives the word for home for "KSA" or "SA", and otherwise the name listed for the code or the
 * code itself. The check for a code comes first because `isRoamingOrigin` is also false when there
 * is none, which would make an unknown place look like home.
 */
export const getPlaceLabel = (
  countryCode: string | undefined,
  translator: Translate,
  names: CountryNames,
) =>
  countryCode && !isRoamingOrigin(countryCode)
    ? translator('historyPage.usage.home')
    : (names[countryCode ?? ''] ?? countryCode);

/**
 * Must run from the largest to the smallest, because each part takes what the ones before it left
 * over.
 */
const DURATION_PARTS = [
  { seconds: 86_400, label: 'historyPage.usage.duration.days' },
  { seconds: 3600, label: 'historyPage.usage.duration.hours' },
  { seconds: 60, label: 'historyPage.usage.duration.minutes' },
  { seconds: 1, label: 'historyPage.usage.duration.seconds' },
];

/** "01h 02m 05s"; nothing for a call without a duration. */
export function formatCallDuration(translator: Translate, seconds?: number) {
  // Zero and undefined end here alike, so a call that was never answered shows no duration.
  if (!seconds) return undefined;
  let rest = seconds;
  // The callback changes `rest`, so it depends on `map` going through the parts in order. With
  // 3725 seconds, days take 0, hours 1 and leave 125, minutes 2 and leave 5, and seconds take 5.
  return DURATION_PARTS.map((part) => {
    const duration = Math.floor(rest / part.seconds);
    rest %= part.seconds;
    // Parts that are zero leave no trace in the result: 59 seconds show the seconds alone. The
    // pattern at the end removes the separator after the last part.
    return formatDurationPart({ duration, translation: translator(part.label) });
  })
    .join('')
    .replace(/,?\s*$/, '');
}

/** Cut to one decimal; empty below that, and nothing for a call without a duration. */
export function formatCallMinutes(translator: Translate, seconds?: number) {
  if (!seconds) return undefined;
  // Six seconds are a tenth of a minute, so whole tenths are counted and then divided by 10. 59
  // seconds give 9 tenths, or 0.9, and are not rounded up to 1; 3725 give 620 tenths, or 62.
  const minutes = Math.floor(seconds / 6) / 10;
  // Under six seconds the result is an empty text and not undefined, which lets a caller tell a
  // very short call from one without a duration.
  return minutes > 0
    ? `${minutes} ${translateUnit('historyPage.usage.duration.minutes.complete', translator, minutes)}`
    : '';
}
