import { forgetPaidESim, keepPaidESim, listPaidESims } from './paidESim';

test('each paid eSIM comes back in its turn until its own result was left', async () => {
  await keepPaidESim('FIRST');
  await keepPaidESim('SECOND');
  await keepPaidESim('FIRST');
  await forgetPaidESim('OTHER');
  expect(await listPaidESims()).toEqual(['SECOND', 'FIRST']);
  await forgetPaidESim('SECOND');
  await forgetPaidESim('FIRST');
  expect(await listPaidESims()).toEqual([]);
});
