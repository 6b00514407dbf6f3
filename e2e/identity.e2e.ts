import { ADMIN, buy, codeField, notice, press } from './steps';
import { expect, test } from './test';

const PLAN = 'SRV1110002005';
const TOO_YOUNG = '1000000037';

test('a visitor proves a number and an identity on the way to the payment', async ({
  page,
  control,
  codeOf,
  received,
}) => {
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  await buy(page, PLAN);
  await page.getByRole('textbox', { name: 'Mobile number' }).fill('٠٥٠٠٠٠٠٠٠١');
  await press(page, 'Continue');
  await expect(codeField(page)).toBeVisible();
  const code = await codeOf(ADMIN);
  await codeField(page).fill(code === '1111' ? '2222' : '1111');
  await expect(notice(page, 'Attempts left: 2')).toBeVisible();

  // A plan alone asks for no identity.
  const step = { required: true, completed: false, availableOptions: [] };
  await control('faults', {
    path: 'checkout/validate',
    times: 1,
    body: ['identity_id_validation', 'payment'].map((id) => ({ id, ...step })),
  });
  await codeField(page).fill(code);
  const idNumber = page.getByRole('textbox', { name: 'ID or iqama number' });
  await idNumber.fill(TOO_YOUNG);
  await page.getByRole('textbox', { name: 'Month' }).fill('٨');
  await page.getByRole('textbox', { name: 'Year' }).fill('1408');
  await press(page, 'Verify');
  await expect(notice(page, 'You need to be older to buy a line.')).toBeVisible();

  await idNumber.fill('١٠٢٣٤٥٦٧٨٩');
  await press(page, 'Verify');
  await expect(page.getByRole('heading', { name: 'Payment', exact: true })).toBeVisible();
  const [, accepted] = await received('/checkout/user/validate');
  expect(accepted?.body).toMatchObject({ user: { id: '1023456789', birthDate: '1408-08' } });
});

test('the first checkout takes a birth date from the wheels, in the calendar of the document', async ({
  page,
  remember,
  control,
  received,
}) => {
  await control('flags', {
    'enabled-tvr-4729-datepicker_only_inputs': false,
    'enabled-tvr-2637-birthdate_removing_day_input': false,
  });
  await remember(ADMIN);
  await page.goto('/');
  await expect(page.getByRole('navigation')).toBeVisible();
  const step = { required: true, completed: false, availableOptions: [] };
  const body = ['identity_id_validation', 'payment'].map((id) => ({ id, ...step }));
  await control('faults', { path: 'checkout/validate', times: 1, body });
  await buy(page, PLAN, 'CheckoutStack');
  await page.getByRole('textbox', { name: 'ID or iqama number' }).fill('1023456789');
  await page.getByRole('textbox', { name: 'Date of birth' }).click();
  const wheels = page.getByRole('dialog', { name: 'Date of birth' });
  await wheels.getByRole('switch', { name: 'Hijri date' }).click();
  for (const entry of ['1408', 'Sha’ban', '28'])
    await wheels.getByRole('radio', { name: entry, exact: true }).click();
  await press(page, 'Done');
  await press(page, 'Continue');
  await expect(page.getByRole('heading', { name: 'Payment', exact: true })).toBeVisible();
  const [accepted] = await received('/checkout/user/validate');
  expect(accepted?.body).toMatchObject({ user: { birthDate: '1408-08-28' } });
});
