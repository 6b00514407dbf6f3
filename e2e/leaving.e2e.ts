/*
 * Checks that leaving a flow in an unusual way spoils neither the next run nor what the customer
 * had open. Most of it is a table: `flows` says how to carry something out, with which values and
 * what has to be true in the end, and `exits` says how to leave its result. One test per flow goes
 * through its values, running and leaving in turn without loading the page anew, and then looks
 * once at what the back end has booked. The tests after the table cover a campaign that arrives in
 * the middle of something, and dialogs and code entries that outlive a page change or a tap.
 */
import type { Page } from '@playwright/test';
import {
  ADMIN,
  addToBasket,
  buy,
  codeField,
  follow,
  type Navigation,
  notice,
  offered,
  payWithApple,
  press,
  receivePushes,
  type,
  typeNumberToJoin,
} from './steps';
import { expect, test } from './test';

/** Has a line with an allow list of five. */
const TURKI = '966500000021';
/** An add-on with a page of its own. */
const GULF = 'SRV1110003001';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
const tab = (page: Page, name: string) =>
  page.getByRole('navigation').getByRole('button', { name });

async function recharge(page: Page, way: string) {
  await tab(page, 'Recharge').click();
  await press(page, way);
}

/** The ways out that aren't buttons of the page. */
const exits = {
  // The button in the message leads on to the plans, so the result is left without one of its own
  // buttons.
  async notice(page: Page, push: (inAppId: string) => Promise<void>) {
    await push('PUSH-1');
    await press(page, 'See all plans');
    await expect(page.getByRole('tab', { name: 'Plans', selected: true })).toBeVisible();
  },
  async link(page: Page) {
    await follow(page, '/shop.html');
    await expect(tab(page, 'Shop')).toHaveAttribute('aria-current', 'page');
  },
  // Opens another page and comes back, so the flow's last page may be there again when the next
  // run starts.
  async 'page of the same tab'(page: Page) {
    await follow(page, '/profile.html');
    await expect(page.getByRole('tab', { name: 'Details' })).toBeVisible();
    await press(page, 'Back');
  },
  async back(page: Page) {
    const navigation = await offered<Navigation & { goBack: () => void }>(page, 'navigation');
    await navigation.evaluate(({ goBack }) => goBack());
    await expect(tab(page, 'Home')).toHaveAttribute('aria-current', 'page');
  },
};
/**
 * Ties the values of a flow to exits that exist.
 */
type Exit = keyof typeof exits;

/**
 * One row of the table. `run` gets a value of its own each time, so that `books` can tell whether
 * the runs were all carried out, and none twice.
 */
interface Flow {
  msisdn: string;
  /** Each up to its result. */
  run: (page: Page, value: string, readCode: () => Promise<string>) => Promise<void>;
  /** What is chosen before each of the ways out. */
  values: Partial<Record<Exit, string>>;
  /** What the back end makes of them all. */
  books: (page: Page) => Promise<void>;
}

/**
 * Gives a check to be run later. The exact name matters: a balance of 48 would otherwise also be
 * found in 48.50.
 */
const showsBalance = (amount: string) => async (page: Page) => {
  await follow(page, '/my-tavro.html');
  await expect(
    page.getByRole('button', { name: `Balance: SAR ${amount}`, exact: true }),
  ).toBeVisible();
};

async function openOptions(page: Page, line: string) {
  await follow(page, '/manage-account.html');
  await page
    .getByRole('group', { name: line })
    .getByRole('button', { name: 'More options' })
    .click();
}

/**
 * With a length the button's text must contain that number after "Allow list"; without one any
 * length will do.
 */
async function openList(page: Page, length?: number) {
  await openOptions(page, 'Turki');
  await page.getByRole('button', { name: /^Call control, On/ }).click();
  await press(page, 'Your lists');
  await page.getByRole('button', { name: new RegExp(`^Allow list.*${length ?? ''}`) }).click();
}

async function openAddOnsTab(page: Page) {
  await tab(page, 'Shop').click();
  await page.getByRole('tab', { name: 'Add-ons' }).click();
}

async function payFromBalance(page: Page) {
  await press(page, 'Account balance');
  await page.getByRole('button', { name: /^Pay SAR/ }).click();
  await expect(heading(page, 'Your order is placed')).toBeVisible();
}

const flows: Record<string, Flow> = {
  'a recharge': {
    msisdn: ADMIN,
    // The three runs add 20 + 30 + 40 = 90. The final 235.75 therefore means 145.75 before, which
    // also fits the totals of the recharge cards, the add-ons, the gifts and the baskets.
    async run(page, amount) {
      await recharge(page, 'With a payment card');
      await field(page, 'From SAR 10').fill(amount);
      await press(page, 'Go to payment');
      await expect(page.getByText(`${amount}.00`).first()).toBeVisible();
      // Leaves the card's page again and pays in another way, so each run also has a step back in
      // its middle.
      await press(page, 'Back');
      await payWithApple(page);
      await expect(heading(page, 'Recharged')).toBeVisible();
    },
    values: { notice: '20', link: '30', back: '40' },
    books: showsBalance('235.75'),
  },
  'a recharge card': {
    msisdn: ADMIN,
    // A code is typed for each run; 215.75 at the end is 70 above the balance the recharges start
    // from.
    async run(page, code) {
      await recharge(page, 'With a Dovi recharge card');
      await field(page, 'Recharge code').fill(code);
      await press(page, 'Recharge now');
      await expect(page.getByText('Recharged: Noura')).toBeVisible();
    },
    // What is behind its result is paid for, so there is no way back.
    values: { notice: '20002000200020', link: '50005000500050' },
    books: showsBalance('215.75'),
  },
  'an allow list': {
    msisdn: TURKI,
    // Each run removes another entry, and reads the list afresh before it does. An old copy saved
    // again would bring back what the run before removed.
    async run(page, entry) {
      await openList(page);
      await press(page, `Remove: ${entry}`);
      await press(page, 'Save the list');
      await expect(heading(page, 'Your list is saved')).toBeVisible();
    },
    values: { back: 'Egypt', notice: '966500000022', link: '966500000023' },
    // Five entries less the three removed leave two, which the button's name has to tell.
    books: (page) => openList(page, 2),
  },
  'a line’s move': {
    msisdn: ADMIN,
    // The second run starts from the same page, which by then has to do without the first line.
    async run(page, line) {
      await follow(page, '/manage-account.html');
      const card = page.getByRole('group', { name: line });
      await card.getByRole('button', { name: 'Move to an account of its own' }).click();
      await page.getByRole('button', { name: 'Move', exact: true }).click();
      await expect(notice(page, 'All done')).toBeVisible();
    },
    values: { link: 'Tablet', notice: 'Faisal' },
    async books(page) {
      await follow(page, '/manage-account.html');
      // A list of one pattern asks for exactly one group, so both other lines have to be gone and
      // Noura's has to remain.
      await expect(page.getByRole('group')).toHaveText([/^Noura/]);
    },
  },
  'what a line may not do': {
    msisdn: ADMIN,
    async run(page, choice, readCode) {
      await openOptions(page, 'Noura');
      await page.getByRole('button', { name: /^Block calls and messages abroad/ }).click();
      await page.getByRole('switch', { name: choice }).click();
      await press(page, 'Continue');
      // The code is read here and not before the run, since it is sent after Continue and differs
      // from that of an earlier run if a new one was made.
      await codeField(page).fill(await readCode());
      await press(page, 'Confirm');
      await expect(heading(page, 'Your change is on its way')).toBeVisible();
    },
    values: {
      notice: 'Neither calls nor messages',
      'page of the same tab': 'No international calls',
    },
    async books(page) {
      await openOptions(page, 'Noura');
      await page.getByRole('button', { name: /^Block calls and messages abroad, On/ }).click();
      // The second choice has to replace the first. Two switches on would mean that the runs were
      // added up.
      await expect(page.getByRole('switch', { checked: true })).toHaveCount(1);
    },
  },
  'a change of plan': {
    msisdn: ADMIN,
    // The value is the name of the button that changes the plan, so the second run customises what
    // the first has ordered.
    async run(page, step) {
      await follow(page, '/my-tavro.html');
      const plan = page.getByRole('region', { name: 'Family' });
      await plan.getByRole('button', { name: 'Customise' }).click();
      await press(page, step);
      await press(page, 'Continue');
      await press(page, 'Change plan');
      await press(page, 'Pay now');
      await expect(heading(page, 'Your order is placed')).toBeVisible();
    },
    values: { back: 'More Data', link: 'More Calls' },
    books: showsBalance('48'),
  },
  'an add-on': {
    msisdn: ADMIN,
    // Extra minutes are bought twice and Social week once. From 145.75 to 108.95 that is 36.80, or
    // 2 × 11.50 + 13.80 by the price the gifts give.
    async run(page, product) {
      await openAddOnsTab(page);
      await page
        .getByRole('button', { name: `Buy: ${product}` })
        .first()
        .click();
      await press(page, 'Buy now');
      await payFromBalance(page);
    },
    values: { notice: 'Extra minutes', link: 'Social week', back: 'Extra minutes' },
    books: showsBalance('108.95'),
  },
  'a gift': {
    msisdn: ADMIN,
    // The gift is the same three times and just the words differ: 145.75 − 3 × 11.50 = 111.25.
    async run(page, words) {
      await openAddOnsTab(page);
      await page.getByRole('button', { name: 'Buy: Extra minutes' }).first().click();
      await page.getByRole('button', { name: 'Send as a gift' }).last().click();
      await typeNumberToJoin(page, '0500000021');
      await press(page, 'Wrap the gift');
      // The words of the gift before mustn't stand here. Filling would overwrite them unseen, so
      // this is checked first.
      await expect(field(page, 'Your words')).toHaveValue('');
      await field(page, 'Your words').fill(words);
      await press(page, 'Go to payment');
      await payFromBalance(page);
    },
    values: { link: 'Well done', notice: 'Thank you', back: 'Get well' },
    books: showsBalance('111.25'),
  },
  'a basket with several things': {
    msisdn: ADMIN,
    // The three baskets hold four Extra minutes and two Social week: 4 × 11.50 + 2 × 13.80 =
    // 73.60, which takes 145.75 down to 72.15.
    async run(page, product) {
      await openAddOnsTab(page);
      await addToBasket(page, 'Extra minutes');
      await addToBasket(page, product);
      // Anything left from the basket before would make this more than two.
      await expect(page.getByRole('img', { name: 'Items in your basket: 2' })).toBeVisible();
      await tab(page, 'Shop').click();
      await press(page, 'Go to checkout');
      await payFromBalance(page);
    },
    values: { back: 'Social week', link: 'Extra minutes', notice: 'Social week' },
    books: showsBalance('72.15'),
  },
};

// Makes one test of each row while the tests are being collected.
for (const [name, { msisdn, run, values, books }] of Object.entries(flows))
  test(`${name} begins anew, however the one before was left`, async ({
    page,
    control,
    codeOf,
    remember,
    signIn,
  }) => {
    await remember(msisdn);
    await page.goto('/');
    await receivePushes(page, signIn, msisdn);
    // The exits are taken in the order in which the row names them, so the run after one shows
    // what it left behind. The last is followed by `books` alone.
    for (const [exit, value] of Object.entries(values)) {
      await run(page, value, () => codeOf(msisdn));
      // Its order is carried out while the result is read.
      await control('clock', { forward: 60 });
      // Each exit is handed the push, though only the message needs it. The cast is there because
      // the entries of an object have plain strings as keys.
      await exits[exit as Exit](page, (inAppId) => control('push', { msisdn, data: { inAppId } }));
    }
    await books(page);
  });

test.describe('a campaign leads to its product', () => {
  test.beforeEach(async ({ page, control, remember, signIn }) => {
    await remember(ADMIN);
    await page.goto('/');
    await receivePushes(page, signIn, ADMIN);
    const message = { title: 'Gulf', primaryButtonTarget: `link_product_details_${GULF}` };
    const characteristic = [{ name: 'target', value: message.primaryButtonTarget }];
    // The content is JSON within JSON, so it is turned into a string first. With no `times` given,
    // the tests below don't use it up by asking once.
    await control('faults', {
      method: 'GET',
      path: 'messages/push',
      body: { content: JSON.stringify({ message }), characteristic },
    });
  });
  // Returns when the campaign is announced, so whatever a test checks next happens with it
  // waiting.
  const arrives = async (page: Page, control: (path: string, body: unknown) => Promise<void>) => {
    await control('push', { msisdn: ADMIN, data: { inAppId: 'PUSH-3' } });
    await expect(page.getByRole('alert').getByText('Gulf')).toBeVisible();
  };

  test('once the end of a payment was seen', async ({ page, control }) => {
    await control('faults', { path: 'checkout/submit', delay: 4000 });
    await recharge(page, 'With a Dovi recharge card');
    await field(page, 'Recharge code').fill('20002000200020');
    // Starts to listen before the button is pressed; afterwards the request could already have
    // gone by.
    const isPaying = page.waitForRequest(/checkout\/submit/);
    await press(page, 'Recharge now');
    await isPaying;
    // The answer takes four seconds, so the campaign arrives while the payment is still open. It
    // must let the result be shown and come up after Home is pressed.
    await arrives(page, control);
    await expect(page.getByText('Recharged: Noura')).toBeVisible();
    await press(page, 'Home');
    await expect(heading(page, 'Gulf roaming data')).toBeVisible();
  });

  test('once a checkout was left, with what was typed there', async ({ page, control }) => {
    await recharge(page, 'With a payment card');
    await press(page, 'Go to payment');
    await field(page, 'Security code').fill('12');
    await arrives(page, control);
    // The announcement alone mustn't take the checkout away with a code half typed.
    await expect(field(page, 'Security code')).toBeVisible();
    const navigation = await offered<Navigation & { goBack: () => void }>(page, 'navigation');
    // Going back would lead to the recharge; the waiting campaign is shown instead.
    await navigation.evaluate(({ goBack }) => goBack());
    await expect(heading(page, 'Gulf roaming data')).toBeVisible();
  });

  test('at once when it is pressed, also there', async ({ page, control }) => {
    await recharge(page, 'With a payment card');
    await press(page, 'Go to payment');
    await field(page, 'Security code').fill('12');
    await arrives(page, control);
    // Pressing it is a wish to go now, so the unfinished checkout doesn't hold it up.
    await page.getByRole('alert').getByRole('button').click();
    await expect(heading(page, 'Gulf roaming data')).toBeVisible();
  });

  test('once a form was left, with what was typed there', async ({ page, control }) => {
    await recharge(page, 'With a payment card');
    await field(page, 'From SAR 10').fill('20');
    await arrives(page, control);
    await type(field(page, 'From SAR 10'), '5');
    // 20 was there before the campaign came and 5 is typed after it, so 205 shows that the field
    // was neither emptied nor replaced.
    await expect(field(page, 'From SAR 10')).toHaveValue('205');
    const navigation = await offered<Navigation & { goBack: () => void }>(page, 'navigation');
    await navigation.evaluate(({ goBack }) => goBack());
    await expect(heading(page, 'Gulf roaming data')).toBeVisible();
  });
});

test.describe('what stands above a page that is left', () => {
  test('leads nowhere: saved shares stay saved, and the link is followed', async ({
    page,
    remember,
  }) => {
    await remember(TURKI);
    await page.goto('/');
    const plan = page.getByRole('region', { name: 'Family' });
    await plan.getByRole('button', { name: 'Share' }).click();
    await page.getByRole('button', { name: /^Badr: .* GB,/ }).click();
    await page.getByRole('slider', { name: 'Share of Badr' }).press('ArrowUp');
    await press(page, 'Save');
    const saved = page.getByRole('dialog', { name: 'Saved' });
    await expect(saved).toBeVisible();
    // Borrows the exit from the table: the profile opens over the dialog and Back returns to it.
    await exits['page of the same tab'](page);
    // It is still there to be read, and leads on from there.
    await saved.getByRole('button', { name: 'Close' }).first().click();
    await expect(plan).toBeVisible();
  });

  test('is there again afterwards: a code that was sent can still be typed', async ({
    page,
    codeOf,
    received,
  }) => {
    await page.goto('/');
    await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
    await buy(page, 'SRV1110002005');
    await field(page, 'Mobile number').fill(ADMIN);
    await press(page, 'Continue');
    // One digit leaves the entry unfinished, so nothing is sent before the page is left.
    await type(codeField(page), '1');
    await follow(page, '/help.html');
    await expect(heading(page, 'Help')).toBeVisible();
    await press(page, 'Back');
    // Goes on with the entry that was left, without asking for another code. Once it is complete
    // the payment follows with no button pressed.
    await codeField(page).fill(await codeOf(ADMIN));
    await expect(heading(page, 'Payment')).toBeVisible();
  });
});

test('a tap above a code entry leaves it open, with what was typed', async ({
  page,
  remember,
  codeOf,
}) => {
  await remember(ADMIN);
  await page.goto('/');
  await openOptions(page, 'Noura');
  await page.getByRole('button', { name: /^Block calls and messages abroad/ }).click();
  await page.getByRole('switch', { name: 'No international calls' }).click();
  await press(page, 'Continue');
  await codeField(page).fill(await codeOf(ADMIN));
  // Taps near the top of the page, outside the entry.
  await page.mouse.click(100, 20);
  // The code isn't typed again, so Confirm leads on only if it still stands there.
  await press(page, 'Confirm');
  await expect(heading(page, 'Your change is on its way')).toBeVisible();
});
