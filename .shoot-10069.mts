// See /work/shoot.md
import { mkdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
/**
 * The project is the folder in which the command is run, not the one that holds this script.
 */
const root = process.cwd();
const load = (path: string) => import(join(root, path));
/**
 * The names on the left take the modules by position, so both lists have to change together.
 */
const [{ startSandbox }, { rememberedSession }, { builtPage }, { bundleFor }, { findBrowser }, { chromium }] =
  await Promise.all(['sandbox/server.ts', 'sandbox/signIn.ts', 'scripts/page.ts', 'scripts/bundles.ts', 'scripts/browser.ts', 'node_modules/@playwright/test/index.mjs'].map(load));
const [stepsFile, ...wanted] = process.argv.slice(2);
if (!stepsFile) throw new Error('shoot.sh STEPS.mts [en-light|ar-dark|en-dark|ar-light …]');
/**
 * The defaults stand in only for exports that are missing. Steps that export an empty `msisdn`
 * therefore start without a remembered session.
 */
const { default: steps, msisdn = '966500000001', viewport = { width: 375, height: 812 } } = await import(resolve(stepsFile));
const out = process.env.OUT ?? join('/tmp/shots', root.split('/').pop()!);
mkdirSync(out, { recursive: true });
const folder = await bundleFor('web');
const browser = await chromium.launch({ executablePath: findBrowser() });
// Each mode has a sandbox and a browser context of its own, so that nothing done in 'en-light' is
// still there in 'ar-dark'.
for (const mode of wanted.length ? wanted : ['en-light', 'ar-dark']) {
  const [language, theme] = mode.split('-');
  const sandbox = await startSandbox({ page: builtPage(folder) });
  const context = await browser.newContext({ viewport, hasTouch: true, locale: language === 'ar' ? 'ar-SA' : 'en-GB', baseURL: sandbox.address });
  const page = await context.newPage();
  page.setDefaultTimeout(15000);
  page.on('pageerror', (error: Error) => console.log(mode, 'PAGE ERROR', error.message));
  page.on('console', (message: any) => message.type() === 'error' && console.log(mode, 'console:', message.text().slice(0, 300)));
  const session = msisdn ? await rememberedSession(sandbox.address, msisdn) : undefined;
  // Runs before the page's own scripts, and again at each navigation. `??=` writes only what is
  // missing, so a language or theme that the steps have changed outlives a reload.
  await page.addInitScript(([session, language, theme]: string[]) => {
    if (session) localStorage['secure:sessionData'] ??= session;
    localStorage['@TAVRO:languageTag'] ??= language!;
    localStorage['themeMode'] ??= theme!;
  }, [session, language!.toUpperCase() === 'AR' ? 'ar' : 'en', theme!]);
  const control = (path: string, data: unknown) => context.request.post(`/_sandbox/${path}`, { data });
  const shot = async (name: string) => {
    await page.waitForTimeout(350);
    const file = join(out, `${name}-${mode}.png`);
    await page.screenshot({ path: file });
    console.log(file);
  };
  try {
    // A step that throws ends its own mode alone: the catch takes a last picture, such as
    // stopped-ar-dark.png, and the loop goes on.
    await steps({ page, sandbox, control, shot, language, theme, mode });
  } catch (error) {
    console.log(mode, 'STOPPED', (error as Error).message.slice(0, 1500));
    await shot('stopped');
  }
  await context.close();
  await sandbox.close();
}
await browser.close();
process.exit(0);
