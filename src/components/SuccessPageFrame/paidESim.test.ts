import { findPaidESim, forgetPaidESim, keepPaidESim } from './paidESim';

test('the code of a paid eSIM comes back until its own result was left', async () => {
  await keepPaidESim('ESIM-CART');
  await forgetPaidESim('OTHER-CART');
  expect(await findPaidESim()).toBe('ESIM-CART');
  await forgetPaidESim('ESIM-CART');
  expect(await findPaidESim()).toBeNull();
});
