/*
 * Tries the help from the side of the customer: searching while typing, opening videos, pages and
 * the chat, and sending reports that need a code. The sandbox is told to be slow, to fail once or
 * to move its clock, and the page must recover without losing what was typed. Both report tests
 * prove a number by its code and then count the tickets received, so a report that is sent too
 * early or twice is noticed.
 */
import { ADMIN, codeField, openFromMenu, press, type } from './steps';
import { expect, test } from './test';

const SEARCH = '/outside/search/1/indexes/*/queries';

test('while one types, no older answer takes the place of a newer one', async ({
  page,
  remember,
  control,
  received,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await openFromMenu(page, 'Search');
  await expect(page.getByText('Change your plan')).toBeVisible();

  // The delay meets one request, the one for "e". The answers for the longer words overtake it,
  // and it arrives when the list already shows the result for "esim".
  await control('faults', { path: '/outside/search', delay: 1000, times: 1 });
  const field = page.getByRole('textbox');
  await type(field, 'esim');
  await expect(page.getByText('Install an eSIM')).toBeVisible();
  await expect(page.getByText('Change your plan')).toBeHidden();
  // The first letter's answer, which holds more, comes last.
  await expect
    .poll(async () => (await received(SEARCH)).every(({ status }) => status === 200))
    .toBe(true);
  await expect(page.getByText('Change your plan')).toBeHidden();

  await field.fill('nothing of the kind');
  await expect(page.getByText('Nothing found. Try another word.')).toBeVisible();
});

test('the help leads to its videos, its pages and a chat', async ({ page, remember, control }) => {
  await remember(ADMIN);
  await control('faults', { path: 'help-page', status: 500, times: 1 });
  await page.goto('/help.html');
  await press(page, 'Try again');

  // The wait begins before the click, since a popup that opens at once would otherwise be missed.
  const video = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Install an eSIM' }).click();
  await expect((await video).getByText('How to install your eSIM')).toBeVisible();

  await press(page, '5G near you');
  await expect(page.frameLocator('iframe').getByText('Where you have 5G')).toBeVisible();
  await press(page, 'Close');

  const chat = page.waitForEvent('popup');
  await press(page, 'Chat');
  await expect((await chat).getByText('Hello Noura, how can we help?')).toBeVisible();

  // The chat has opened once already. The failure must still show, so an address kept from the
  // first time may not stand in for the answer.
  await control('faults', { path: 'live-chat', status: 500, times: 1 });
  await press(page, 'Chat');
  await expect(page.getByText(/The chat doesn’t open here/)).toBeVisible();
});

test('unwanted messages are reported by whoever proves their number, signed in or not', async ({
  page,
  codeOf,
  received,
}) => {
  await page.goto('/help.html');
  await press(page, 'Unwanted call or message');
  const field = (name: string) => page.getByRole('textbox', { name });
  const choose = async (list: string, option: string) => {
    await press(page, list);
    await press(page, option);
  };
  await field('Your Tavro number').fill('0500000002');
  await choose('Kind of call or message', 'Advertising by message');
  await choose('Who it came from', 'A Saudi mobile number');
  await field('What the message said').fill('Win a car');
  // The sender's number is refused in the local form, although the customer's own was accepted
  // that way above. Send stays disabled until it is written with 966.
  await field('Their number').fill('0501234567');
  await expect(page.getByRole('alert')).toContainText('Type a Saudi mobile as 9665');
  const send = page.getByRole('button', { name: 'Send', exact: true });
  await expect(send).toBeDisabled();
  await field('Their number').fill('966501234567');
  await send.click();

  await expect(page.getByText('We send it in a text message to')).toBeVisible();
  // Typed on the keyboard without choosing a field, so the code field must have the focus by
  // itself, and must be ready for a fresh code after the wrong one.
  await page.keyboard.type('0000');
  await expect(page.getByText('2 attempts left')).toBeVisible();
  await page.keyboard.type(await codeOf('966500000002'));
  await expect(page.getByText(/Thank you, we have your report. Its number is TT-/)).toBeVisible();
  // Exactly one: the wrong code must not have sent a report as well.
  expect(await received('/troubleTicket')).toHaveLength(1);
  await press(page, 'Done');
  await expect(field('Your Tavro number')).toHaveValue('');
});

test('a complaint about another number leaves who is signed in alone', async ({
  page,
  remember,
  control,
  codeOf,
  received,
}) => {
  await remember(ADMIN);
  await control('flags', { 'enable-ad-qen-735-spammer-case-help-and-support': false });
  await page.goto('/help.html');
  await press(page, 'Report a problem');
  const field = (name: string) => page.getByRole('textbox', { name });
  await field('Your Tavro number').fill('0500000002');
  await field('What happened').fill('Calls drop after a minute');
  await field('Since when').fill('Since Monday');
  const send = page.getByRole('button', { name: 'Send', exact: true });
  // Kept as text, to be compared at the end. Proving another number must not replace or change the
  // session of the customer who is signed in.
  const session = await page.evaluate(() => localStorage['secure:sessionData']);

  await send.click();
  await expect(codeField(page)).toBeFocused();
  // Ten minutes, as the clock is moved in seconds. The code fetched below is the right one, and is
  // refused for its age alone.
  await control('clock', { forward: 600 });
  await page.keyboard.type(await codeOf('966500000002'));
  await expect(page.getByText('The code has expired')).toBeVisible();
  await press(page, 'Send a new code');
  await expect(page.getByText('The code has expired')).toBeHidden();
  await expect(codeField(page)).toBeFocused();
  // A 401 could be mistaken for the end of the signed-in session. Here it concerns the report, so
  // the page must offer another try and leave the session as it is.
  await control('faults', { path: 'troubleTicket', status: 401, times: 1 });
  await page.keyboard.type(await codeOf('966500000002'));
  await expect(page.getByText('We couldn’t send your report.')).toBeVisible();
  // What was typed is still there for the next try.
  await press(page, 'Try again');
  await send.click();
  await expect(codeField(page)).toBeFocused();
  await page.keyboard.type(await codeOf('966500000002'));
  await expect(page.getByText(/Thank you, we have your report/)).toBeVisible();

  // The refused report and the one that went through.
  expect(await received('/troubleTicket')).toHaveLength(2);
  expect(await page.evaluate(() => localStorage['secure:sessionData'])).toBe(session);
});
