/*
 * Runs raw history records through `mapUsageDetails` and checks the labels, durations, data
 * amounts, filtering and order of the days. `mapRecord` wraps a single record and returns its
 * item, or undefined when the record isn't shown. Both feature flags are off unless a case turns
 * them on, so many tests compare the two ways of showing the same record.
 */
import { mapUsageDetails, type ServerUsageRecord } from './usageRecords';

/**
 * Affects only what is translated through the context. Type and unit labels go through
 * `getConfigs()` instead, which is why they are expected with their full keys.
 */
const translator = (key: string) => key.replace('historyPage.usage.', '');

const mapRecord = (record: ServerUsageRecord, flags = {}) =>
  mapUsageDetails([record], {
    translator,
    language: 'en',
    contents: [{ productId: 'P1', content: { en: { title: 'Family' } } }],
    isTvr802Enabled: false,
    isTvr8962Enabled: false,
    ...flags,
  })[0]?.items[0];

/**
 * The subtype is in mixed case on purpose of the mapping to capitals, while `transactionType` must
 * already be in capitals to be recognised as a call.
 */
const call = { '@subType': 'Voice', transactionType: 'VOICE' };

test.each([
  [{ callType: 'in', originCountry: 'KSA' }, 'incomingCall'],
  [{ callType: 'in', originCountry: 'EG' }, 'incomingCall.roaming'],
  [{ callType: 'in' }, 'incomingCall'],
  [{ callType: 'out', originCountry: 'EG' }, 'outgoingCall.roaming'],
])('the call %j is labelled %s', (details, label) => {
  // With the flag the label comes from `transactionType`, without it from the subtype; both have
  // to lead to the same words.
  for (const isTvr802Enabled of [false, true])
    expect(mapRecord({ ...call, ...details }, { isTvr802Enabled })?.typeLabel).toBe(
      `historyPage.usage.${label}`,
    );
});

// 3725 seconds are 1 hour, 2 minutes and 5 seconds, or 62 minutes once the 0.08 is cut off. 59
// seconds stay at 0.9, and 90,000 are a day and an hour, where the empty minutes and seconds are
// left out.
test.each([
  [3725, '01duration.hours 02duration.minutes 05duration.seconds', '62 duration.minutes.complete'],
  [59, '59duration.seconds', '0.9 duration.minutes.complete'],
  [90_000, '01duration.days 01duration.hours', '1500 duration.minutes.complete'],
  [0, undefined, undefined],
])('a call of %d seconds took "%s", or "%s"', (duration, parts, minutes) => {
  expect(mapRecord({ ...call, duration })?.voice?.duration).toBe(parts);
  expect(mapRecord({ ...call, duration }, { isTvr8962Enabled: true })?.voice?.duration).toBe(
    minutes,
  );
});

test('data shows amounts in the unit that fits, once that is switched on', () => {
  const record = {
    '@subType': 'DATA',
    usedAmount: { amount: 1536, unit: 'KB' },
    initialAllowance: '2097152',
    relatedEntity: [{ id: 'P1' }, { id: 'unknown' }],
  };
  // The related id without content vanishes from the plans instead of appearing without a label.
  expect(mapRecord(record)).toMatchObject({
    unit: 'common.plans.data.unit.kb',
    data: { amount: 1536 },
    associatedPlans: [{ id: 'P1', label: 'Family' }],
  });
  // 1536 KB are 1.5 MB and 2,097,152 KB are 2 GB. The record has no remaining allowance, and that
  // reads as 0 MB. The unit is cleared because the amount already contains it.
  expect(mapRecord(record, { isTvr8962Enabled: true })).toMatchObject({
    unit: undefined,
    data: { amount: '1.5 common.plans.data.unit.mb' },
    initialData: '2 common.plans.data.unit',
    remainderData: '0 common.plans.data.unit.mb',
  });
});

// MMS depends on the flag, VAS is shown without it, and FAX has no mapper, so the flag makes no
// difference to it.
test.each([
  ['MMS', false, false],
  ['MMS', true, true],
  ['VAS', false, true],
  ['FAX', true, false],
])('a record of the type %s, with the flag %s, is shown: %s', (type, isTvr802Enabled, isShown) => {
  expect(mapRecord({ '@subType': type }, { isTvr802Enabled }) !== undefined).toBe(isShown);
});

test('days come newest first, each once', () => {
  const at = (time: string) => ({ '@subType': 'SMS', time });
  // The two records of 4 March are apart and in rising order, so the test fails if either the
  // sorting or the grouping is lost.
  const records = [at('2024-03-04 10:00:00'), at('2024-03-05 09:00:00'), at('2024-03-04 11:30:00')];
  const days = mapUsageDetails(records, {
    translator,
    language: 'en',
    contents: [],
    isTvr802Enabled: false,
    isTvr8962Enabled: false,
  });
  expect(days.map(({ dateLabel, items }) => [dateLabel, items.map(({ time }) => time)])).toEqual([
    ['05.03.2024', ['09:00']],
    ['04.03.2024', ['11:30', '10:00']],
  ]);
});
