/*
 * Gathers the services around the app under one router: it mounts the routers of the neighbouring
 * modules under their prefixes and answers the smaller requests itself, with pictures, titled
 * pages, a version or an empty 204. Those that need shared state are handed `world`. For push
 * messages a client first gets a token, then opens the event stream of that token, and a `push`
 * event on `world.events` with the same token is written to it.
 */
import { randomUUID } from 'node:crypto';
import { dirname, join } from 'node:path';
import { Hono } from 'hono';
import { html } from 'hono/html';
import { streamSSE } from 'hono/streaming';
import { readPicture } from '../pictures';
import { APP_VERSION } from '../seed/appVersion';
import type { SentPush, World } from '../world';
import { bank } from './bank';
import { cardGateway } from './cardGateway';
import { hostedSearch } from './hostedSearch';
import { liveChat } from './liveChat';
import { mapsProvider } from './mapsProvider';
import { nationalLogin } from './nationalLogin';
import { socialNetwork } from './socialNetwork';

/**
 * Resolving the package's own `package.json` finds its folder wherever it is installed. The
 * pictures come from `png100px`, although the route says `w20`.
 */
const FLAG_PICTURES = join(dirname(require.resolve('svg-country-flags/package.json')), 'png100px');

/** Pages of the web site that the app only opens. */
const PAGES: Record<string, string> = {
  'complaint-en': 'Raise a complaint',
  'complaint-ar': 'تقديم شكوى',
  'esim-en': 'Install your eSIM',
  'esim-ar': 'تثبيت الشريحة الإلكترونية',
  'terms-en': 'Terms and conditions',
  'terms-ar': 'الشروط والأحكام',
  'privacy-en': 'Privacy notice',
  'privacy-ar': 'إشعار الخصوصية',
  'games-en': 'Games',
  'games-ar': 'الألعاب',
  'call-control': 'Call control',
  'coverage-en': 'Where you have 5G',
  'coverage-ar': 'أين تتوفر شبكة 5G',
  'community-en': 'Ask the community',
  'community-ar': 'اسأل المجتمع',
  'call-en': 'Call us: 1850',
  'call-ar': 'اتصل بنا: 1850',
  'video-esim-en': 'How to install your eSIM',
  'video-esim-ar': 'كيفية تثبيت الشريحة الإلكترونية',
  'video-share-en': 'How to share your data',
  'video-share-ar': 'كيفية مشاركة البيانات',
  'video-roaming-en': 'How to use your line abroad',
  'video-roaming-ar': 'كيفية استخدام خطك في السفر',
  films: 'Films and series',
  guest: 'Tavro guest programme',
  store: 'Tavro in the app store',
};

const showPage = (title: string, language: string) =>
  html`<!doctype html>
    <html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <body style="font: 17px/1.5 system-ui; margin: 32px">
        <h1>${title}</h1>
      </body>
    </html>`;

/** Everything that belongs to somebody else: flag pictures, web pages, the push service. */
export const outsideServices = (world: World) =>
  new Hono()
    .get('/flags/w20/:file{[a-z]{2}\\.png}', (c) => readPicture(FLAG_PICTURES, c.req.param('file')))

    .get('/pages/:file{.+\\.html}', (c) => {
      // The end of the name decides the language: `terms-ar.html` becomes `terms-ar` and is laid
      // out from right to left, while `films`, without an ending, counts as English.
      const name = c.req.param('file').replace(/\.html$/, '');
      const title = PAGES[name];
      return title ? c.html(showPage(title, name.endsWith('-ar') ? 'ar' : 'en')) : c.notFound();
    })

    .route('/card-gateway', cardGateway())
    .route('/bank', bank(world))
    .route('/national-login', nationalLogin(world))
    .route('/social-network', socialNetwork(world))
    .route('/places', mapsProvider())

    .get('/app-store/lookup', (c) => c.json({ results: [{ version: APP_VERSION }] }))

    // What the app measures: the record of calls keeps it for people and tests to read.
    .post('/analytics/:what', (c) => c.body(null, 204))
    .post('/attribution/:what', (c) => c.body(null, 204))

    .route('/live-chat', liveChat(world))
    .route('/search', hostedSearch())
    .post('/games/:what', (c) => c.body(null, 204))

    .get('/remote-values', (c) => c.json({}))

    // A page that was here before keeps its token, as a phone does.
    .post('/push/tokens', async (c) => {
      // A body that can't be parsed counts as one without a token, so the caller gets an answer
      // and not an error.
      const { token } = await c.req.json<{ token?: string }>().catch(() => ({ token: undefined }));
      const isKnown = world.model.devices.some((device) => device.token === token);
      return c.json({ token: isKnown ? token : randomUUID() });
    })

    .get('/push/:token/events', (c) =>
      streamSSE(c, async (stream) => {
        // Every open stream hears every push, so each has to pick out its own token. The emitter
        // waits for no listener, hence the write that nobody awaits.
        const deliver = ({ token, data, isTapped }: SentPush) => {
          if (token === c.req.param('token'))
            void stream.writeSSE({ event: isTapped ? 'tap' : 'push', data: JSON.stringify(data) });
        };
        world.events.on('push', deliver);
        // The stream closes when this function ends, so it waits here until the client leaves.
        // Only then is the listener taken off; without that, each closed page would leave one on
        // the shared emitter.
        await new Promise<void>((resolve) => stream.onAbort(resolve));
        world.events.off('push', deliver);
      }),
    );
