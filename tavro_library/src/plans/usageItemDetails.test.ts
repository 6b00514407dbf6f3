/*
 * Checks how one used item turns into the rows and the heading of its details. A table feeds
 * partial items through `describe`, which fills in the required fields, calls
 * `mapHistoryListItems` and compares the title and description pairs in their order. A second test
 * calls `getHistoryModalProps` with days relative to the present one and with a fixed date. The
 * stub `t` returns keys instead of words, so the expectations show which key was chosen.
 */
import { formatQueryDate } from '../foundation/helpers/dates';
import { getHistoryModalProps, mapHistoryListItems } from './usageItemDetails';
import type { UsageHistoryItem } from './usageRecords';

/**
 * Strips the common prefix and leaves other keys whole, which is why `currency.SAR` and
 * `calendar.month.march` appear in full below.
 */
const t = (key: string) => key.replace('historyPage.usage.', '');

const describe = (item: Partial<UsageHistoryItem>) =>
  mapHistoryListItems({
    item: { type: 'DATA', typeLabel: 'Data', associatedPlans: [], time: '', date: '', ...item },
    t,
  }).map(({ title, description }) => [title, description]);

// In the voice case 600 seconds of allowance become 10 minutes, a `remainderBalance` of 0 gives no
// row, and the origin reads N/A because its country is known but its number isn't. The two last
// cases differ in the key alone: `unit` present but undefined counts as one message, while `data`
// without that key tells nothing and leaves the type.
test.each<[Partial<UsageHistoryItem>, string[][]]>([
  [{}, [['typeLabel', 'Data']]],
  [
    {
      data: { amount: 20 },
      unit: 'MB',
      channel: '5G',
      initialAllowance: 90,
      remainderAllowance: 70,
      associatedPlans: [{ id: 'A', label: 'Family' }],
    },
    [
      ['channel', 'channel.5G'],
      ['usage', '20 MB'],
      ['allowance.balanceBefore', '90 MB'],
      ['allowance.balanceAfter', '70 MB'],
      ['consumedFrom', 'Family'],
    ],
  ],
  [
    {
      type: 'VOICE',
      originCountry: 'From BH',
      originCountryCode: 'BH',
      destinationPhoneNumber: '966500000001',
      initialAllowance: 600,
      initialBalance: 12.5,
      remainderBalance: 0,
      voice: { isRoaming: true, duration: '59s' },
      cost: '12.5',
    },
    [
      ['from (BH)', 'N/A'],
      ['to', '966500000001'],
      ['balanceBefore', '12.50 currency.SAR'],
      ['allowance.balanceBefore', '10 duration.minutes.complete'],
      ['duration', '59s'],
      ['costIncVat', '12.50 currency.SAR'],
    ],
  ],
  [{ type: 'SMS', data: { unit: '2' }, cost: 0 }, [['usage', '2 message.label']]],
  [{ type: 'SMS', data: { unit: undefined } }, [['usage', '1 message.label']]],
  [{ data: { amount: undefined } }, [['typeLabel', 'Data']]],
])('tells all that is known of %j', (item, rows) => expect(describe(item)).toEqual(rows));

test('says when it was', () => {
  const daysAgo = (days: number) => {
    const day = new Date();
    // `setDate` accepts zero and negative days and rolls back into the month before, so this also
    // works on the first of a month.
    day.setDate(day.getDate() - days);
    return formatQueryDate(day);
  };
  const getSubtitle = (date: string) =>
    getHistoryModalProps({
      item: { type: 'SMS', typeLabel: 'Text', associatedPlans: [], time: '14:07', date },
      t,
    }).subtitle;
  expect(getSubtitle(daysAgo(0))).toBe('historyPage.transaction.detail.date.today - 14:07');
  expect(getSubtitle(daysAgo(1))).toBe('historyPage.transaction.detail.date.yesterday - 14:07');
  expect(getSubtitle('2024-03-05')).toBe('calendar.month.march 5, 2024 - 14:07');
});
