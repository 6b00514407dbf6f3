import { Hono, type Context } from 'hono';
import { findOffer } from '../catalogue';
import { encipher } from '../configurations';
import { ALLOWANCE_PICTURES, detailsOf } from '../offerDetails';
import { picture } from '../pictures';
import type { Allowance, Offer, Translated } from '../records/shop';
import { APP_VERSION } from '../seed/appVersion';
import { categories, offers } from '../seed/catalogue';
import { games } from '../seed/games';
import { onboarding } from '../seed/onboarding';

/** The day of the month in birth dates that are only given as month and year. */
const DEFAULT_BIRTHDAY = '15';

const CONTENT_TYPES: Record<Offer['kind'], string> = {
  PLAN: 'plans',
  BYOP: 'plans',
  ALLOWANCE_ADDON: 'addons',
  CARDSNCODES: 'card-codes',
};

const languageOf = (c: Context) => (c.req.query('lang') === 'ar' ? 'ar' : 'en');

const page = (title: string, summary: string, pictureName: string) => ({
  title,
  description: summary,
  smallDescription: summary,
  assets: [picture(pictureName)],
  tabs: [],
  carrousel: { carrouselItems: [] },
});

const inBothLanguages = (title: Translated, summary: Translated, pictureName: string) => ({
  en: page(title.en, summary.en, pictureName),
  ar: page(title.ar, summary.ar, pictureName),
});

const offerContent = (offer: Offer) => {
  const { id, kind, title, summary, isFeatured = false } = offer;
  const { en, ar } = inBothLanguages(title, summary, offer.picture);
  return {
    productId: id,
    name: title.en,
    type: CONTENT_TYPES[kind],
    content: { en: { ...en, ...detailsOf(offer, 'en') }, ar: { ...ar, ...detailsOf(offer, 'ar') } },
    detailsPages: ['en', 'ar'].map((language) => ({
      language,
      path: `/content/tavro/${language}/shop/plans/${id}.html`,
    })),
    tags: [],
    badges: [],
    isFeatureProduct: isFeatured,
    hasAvailableStock: true,
  };
};

const allowanceContent = ({ id, kind, title }: Allowance) => ({
  productId: id,
  name: title.en,
  type: 'allowance',
  content: inBothLanguages(title, title, ALLOWANCE_PICTURES[kind]),
});

/** Allowances have content of their own beside the offers'. */
const contentOf = (id: string): object[] => {
  const offer = findOffer(id);
  if (offer) return [offerContent(offer)];
  const allowance = offers.flatMap(({ allowances }) => allowances).find((each) => each.id === id);
  return allowance ? [allowanceContent(allowance)] : [];
};

const contentOfIds = (c: Context) =>
  c.json((c.req.query('ids') ?? '').split(',').filter(Boolean).flatMap(contentOf));

export const contentServices = () =>
  new Hono()
    .get('/configurations', (c) => c.json({ defaultBirthDayFor2Fa: encipher(DEFAULT_BIRTHDAY) }))

    .get('/content/app-versions-blacklist', (c) =>
      c.json({ blackList: [], currentVersion: APP_VERSION }),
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
    })

    .get('/category-catalog/category', (c) => {
      const language = languageOf(c);
      return c.json(
        categories.map(({ id, title, banner, backgroundColor }, index) => ({
          id,
          title: title[language],
          banner,
          backgroundColor,
          sortWeight: categories.length - index,
        })),
      );
    })

    .get('/product-catalog/product', contentOfIds)
    .get('/product-catalog/product/variant', contentOfIds)

    .get('/cms/game-shortcuts', (c) => {
      const language = languageOf(c);
      return c.json(
        games.map(({ id, title, description, label }) => ({
          partnerId: id,
          title: title[language],
          description: description[language],
          label: label[language],
          disabled: false,
        })),
      );
    });
