/*
 * Buys a plan for somebody else in each of two checkouts, and follows the buyer through the
 * address form and the approval in Nafath. The back end is told to demand both steps, which the
 * same identity number then ties together: it goes in with the basket, gets the approval and must
 * come back in the address. The approval is refused, left to expire and given in turn, and the
 * recorded PATCH requests show at the end what was sent.
 */
import { ADMIN, buy, notice, press } from './steps';
import { expect, test } from './test';

const PLAN = 'SRV1110002005';
const RESIDENT = '2123456789';

for (const [checkout, start] of [
  ['CheckoutStack', 'Confirm with Nafath'],
  ['CheckoutV2Stack', 'Start'],
] as const)
  test(`a buyer says who the line is for and approves it, in the ${checkout}`, async ({
    page,
    control,
    received,
    remember,
  }) => {
    // The clock has to be in place before the page loads, so that the countdown runs on it.
    await page.clock.install();
    await remember(ADMIN);
    await page.goto('/');
    await expect(page.getByRole('region').first()).toBeVisible();
    // A plan alone needs neither.
    const step = { required: true, completed: false, availableOptions: [] };
    // Each answer is used once and demands one step, so it takes two validations to ask for both,
    // and later ones are answered as usual.
    for (const id of ['personal_data', 'iam_authentication'])
      await control('faults', { path: 'checkout/validate', times: 1, body: [{ id, ...step }] });
    const identity = { contactType: 'personal', recipientId: RESIDENT, recipientIdType: '2' };
    await buy(page, PLAN, checkout, 'buynow', [
      { mediumType: 'national_address', mediumCharacteristic: identity },
    ]);

    await press(page, 'Nationality');
    // By keyboard, since a busy page moves the list in by jerks, away from under the mouse.
    await page.getByRole('button', { name: 'Egypt' }).press('Enter');
    for (const [field, text] of Object.entries({
      City: 'Riyadh',
      District: 'Olaya',
      Street: 'King Fahd Road',
      'Building number': '١٢٣٤',
      Postcode: '123',
      'Additional no.': '4321',
      'Unit no.': '1111',
    }))
      await page.getByRole('textbox', { name: field }).fill(text);
    // '123' falls short of the 5 digits and blocks the form. The building number in Arabic digits
    // is let through, and has to arrive as '1234' below.
    await expect(notice(page, 'Postcode: 5 digits')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Continue' })).toBeDisabled();
    await page.getByRole('textbox', { name: 'Postcode' }).fill('12345');
    await press(page, 'Continue');

    await press(page, start);
    // Matches any time from 02:50 to 02:59, so a few seconds lost on the way do no harm, while a
    // countdown that was not started anew would fail.
    await expect(page.getByText('Time left: 02:5')).toBeVisible();
    await control('approvals', { idNumber: RESIDENT, isGiven: false });
    await press(page, 'Send a new request');
    await expect(page.getByText('Time left: 02:5')).toBeVisible();
    // The phone shows the other app meanwhile, and ours stands still.
    await page.clock.fastForward('05:00');
    await expect(page.getByText('The time to confirm is over.')).toBeVisible();
    await press(page, 'Send a new request');
    await expect(page.getByText('Time left: 02:5')).toBeVisible();
    await control('approvals', { idNumber: RESIDENT, isGiven: true });
    // The same leap as before, but with the approval given first. The buyer must get on although
    // the countdown has run out meanwhile.
    await page.clock.fastForward('05:00');
    await press(page, 'Continue');
    await expect(page.getByRole('heading', { name: 'Payment', exact: true })).toBeVisible();

    // Requests come in the order they were received, so the address has to be sent before the
    // approval.
    const [address, approval] = (await received('')).filter(({ method }) => method === 'PATCH');
    // The empty object accepts whatever contact stands first. The length of the list still counts,
    // so there must be exactly two.
    expect(address?.body).toMatchObject({
      contactMedium: [
        {},
        {
          mediumType: 'personal_address',
          mediumCharacteristic: { recipientId: RESIDENT, buildingId: '1234', postCode: '12345' },
        },
      ],
    });
    // The names are checked and the values left open, as they differ from run to run.
    expect(approval?.body).toMatchObject({
      characteristics: [{ name: 'iamToken' }, { name: 'iamTransactionId' }],
    });
  });
