/*
 * Takes a screenshot of each picture listed in `walks`, once per project, that is per language and
 * colour mode. `visits` splits the walks into tests, each of which signs in, fills a cart if
 * needed, then opens a screen, presses its buttons and waits for the calls to end before the shot.
 * Within a visit the order counts, as a picture without a route starts from where the one before
 * it ended.
 */
import type { Page, Request } from '@playwright/test';
import { findWay } from '../../src/navigation/routes';
import { buy, offered } from '../steps';
import { test } from '../test';
import { walks, type Picture } from './screens';

type Texts = Record<string, string>;

interface Navigation {
  getRootState: object;
  navigate: (name: string, params?: object) => void;
}

/** Opens a screen as the app's own `navigate` does, from its outermost route inwards. */
async function open(page: Page, { route = '', params }: Picture) {
  const [outer = '', ...inside] = route.split('/');
  // Built from the innermost screen outwards. If `findWay` knows no way, `More/History` first
  // gives `['History', params]` and then `['More', { screen: 'History', params, pop: true }]`.
  const [name = '', held] = [...(findWay(outer) ?? [outer]), ...inside].reduceRight<
    [string?, object?]
  >(
    ([screen, inner], each) => [each, screen ? { screen, params: inner, pop: true } : inner],
    [undefined, params],
  );
  const navigation = await offered<Navigation>(page, 'navigation');
  await navigation.evaluate(({ navigate }, target) => navigate(...target), [name, held] as const);
}

/** Waits until no call is under way, for a few seconds at most. */
function followCalls(page: Page) {
  const open = new Set<Request>();
  // The stream of push messages stays open for as long as the page.
  const isCall = (call: Request) =>
    call.url().startsWith('http') && call.resourceType() !== 'eventsource';
  page.on('request', (call) => void (isCall(call) && open.add(call)));
  page.on('requestfinished', (call) => void open.delete(call));
  page.on('requestfailed', (call) => void open.delete(call));
  return async () => {
    // Waits 600 ms at least once, so that calls about to start are seen, and 12 × 600 ms = 7.2 s
    // at most.
    for (let round = 0; round === 0 || (open.size > 0 && round < 12); round++)
      await page.waitForTimeout(600);
  };
}

/** A checkout is opened anew for each of its pictures, so those can be taken side by side. */
const visits = Object.entries(walks).flatMap(([company, walk]) =>
  (walk.buys ? walk.pictures.map((picture) => [picture]) : [walk.pictures]).map((pictures) => ({
    ...walk,
    company,
    pictures,
  })),
);

for (const { company, who, buys, pictures } of visits)
  test(`${company}: ${pictures.map(({ name }) => name).join(', ')}`, async ({
    page,
    request,
    remember,
  }, { project }) => {
    const [language = 'en', mode = 'light'] = project.name.split('-');
    const textsIn = async (tag: string): Promise<Texts> =>
      (await request.get(`/texts/translation/${tag}/app`)).json();
    const [english, spoken] = await Promise.all([textsIn('en'), textsIn(language)]);
    // Finds the key by its English text and takes the other language's text for it; a text without
    // a key or translation stays English.
    const inLanguage = (text: string) =>
      spoken[Object.keys(english).find((key) => english[key] === text) ?? ''] ?? text;

    const rest = followCalls(page);
    await page.addInitScript(
      ([tag = '', theme = '']) => {
        // Runs at each load, so `??=` fills in only what isn't stored yet.
        localStorage['@TAVRO:languageTag'] ??= tag;
        localStorage['themeMode'] ??= theme;
      },
      [language, mode],
    );
    if (who) await remember(who);
    await page.goto('/');
    await rest();
    if (buys) await buy(page, buys.products, buys.checkout);
    await rest();

    for (const picture of pictures) {
      if (picture.route) await open(page, picture);
      for (const name of picture.press ?? []) {
        await rest();
        const pressed = { name: inLanguage(name), exact: true };
        await page.getByRole('button', pressed).or(page.getByRole('tab', pressed)).first().click();
      }
      await rest();
      await page.screenshot({
        path: `dist/pictures/${company}.${picture.name}.${project.name}.png`,
      });
    }
  });
