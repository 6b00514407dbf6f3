/*
 * Checks how raw totals become rows for the screen: unit conversion and labels, order, and the
 * bars of the chart. Each test hands server-shaped objects straight to the mapper, so no back end
 * or rendering is needed.
 */
import { mapUsageTotals } from './usageTotals';

const GIGABYTE = 1024 * 1024;

// The first two rows sit on either side of the limit of 1000 megabytes: 999.9 stays in megabytes,
// exactly 1000 goes over to gigabytes. 90 seconds become 90 / 60 = 1.5 minutes.
test.each([
  ['DATA', 999.9 * 1024, 'KB', 999.9, 'common.plans.data.unit.mb'],
  ['data', 1000 * 1024, 'Kilobytes', 1, 'common.plans.data.unit'],
  ['DATA', 2.5, 'GB', 2.5, 'common.plans.data.unit'],
  ['VOICE', 90, 'SECONDS', 1.5, 'common.plans.voice.unit.diminutive'],
  ['SMS', '3', 'SMS', 3, 'common.plans.text.unit'],
  ['MMS', 2, 'pictures', 2, 'pictures'],
])('%s of %s %s is shown as %d %s', (type, amount, unit, value, label) => {
  expect(mapUsageTotals([{ '@subType': type, totalAmount: { amount, unit } }])).toMatchObject([
    { type: type.toUpperCase(), value, label },
  ]);
});

test('totals come in their order, without those that have no amount', () => {
  const totals = ['FAX', 'SMS', 'VOICE', 'DATA'].map((type) => ({
    '@subType': type,
    totalAmount: { amount: 1, unit: 'MB' },
  }));
  const mapped = mapUsageTotals([...totals, { '@subType': 'VAS' }]);
  expect(mapped.map(({ type }) => type)).toEqual(['DATA', 'VOICE', 'SMS', 'FAX']);
});

test('a chart has the last seven bars, in the unit of its total and measured by all', () => {
  // Newest first, so the mapper has to turn them round: 10 March has 0 gigabytes and 1 March has
  // 9.
  const details = Array.from({ length: 10 }, (_, index) => ({
    summaryValue: `2024-03-${String(10 - index).padStart(2, '0')}`,
    value: index * GIGABYTE,
  }));
  const [total] = mapUsageTotals([
    {
      '@subType': 'DATA',
      totalAmount: { amount: 45 * GIGABYTE, unit: 'KB' },
      usedAmount: { summaryUnit: 'Days', details: [...details, { summaryValue: '?', value: 1 }] },
    },
  ]);
  // The 9 belongs to 1 March, which has no bar itself: days 4 to 10 show 6 down to 0.
  expect(total?.data.maxValue).toBe(9);
  expect(total?.data.items).toEqual(
    [4, 5, 6, 7, 8, 9, 10].map((day) => ({ label: String(day), value: 10 - day })),
  );
});

test('hours are sorted as numbers; nothing used draws nothing', () => {
  const chartOf = (value: number) =>
    mapUsageTotals([
      {
        '@subType': 'SMS',
        totalAmount: { amount: 1 },
        usedAmount: {
          summaryUnit: 'Hours',
          details: ['10', '9'].map((summaryValue) => ({ summaryValue, value })),
        },
      },
    ])[0]?.data;
  // Compared as text, '10' would come before '9'.
  expect(chartOf(2)?.items.map(({ label }) => label)).toEqual(['9', '10']);
  expect(chartOf(0)?.maxValue).toBeUndefined();
});
