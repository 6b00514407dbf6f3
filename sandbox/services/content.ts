import { Hono, type Context } from 'hono';
import { encipher } from '../configurations';
import { onboarding } from '../seed/onboarding';
import type { World } from '../world';

/** The day of the month in birth dates that are only given as month and year. */
const DEFAULT_BIRTHDAY = '15';

const languageOf = (c: Context) => (c.req.query('lang')?.startsWith('ar') ? 'ar' : 'en');

export const contentServices = (_world: World) =>
  new Hono()
    .get('/configurations', (c) => c.json({ defaultBirthDayFor2Fa: encipher(DEFAULT_BIRTHDAY) }))

    .get('/content/app-versions-blacklist', (c) =>
      c.json({ blackList: [], currentVersion: '1.0.0' }),
    )

    .get('/content/onboarding', (c) => {
      const language = languageOf(c);
      return c.json(
        onboarding.map(({ title, description, fileAsset }) => ({
          title: title[language],
          description: description[language],
          fileAsset,
        })),
      );
    });
