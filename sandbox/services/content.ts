/*
 * Answers requests for shop and help content from seed tables and the offer catalogue, so
 * contentServices needs no world. Product content takes the longest path: contentOfIds splits the
 * ids of the query, contentOf resolves an id to an offer or an allowance, and offerContent or
 * allowanceContent builds its page in both languages at once. Lists such as cities, identity types
 * and payment methods ask languageOf first and send their texts in that one language.
 */
import { Hono, type Context } from 'hono';
import { countryCodes } from 'tavro_library';
import { findOffer, offers, steps } from '../catalogue';
import { encipher } from '../configurations';
import { ALLOWANCE_PICTURES, detailsOf } from '../offerDetails';
import { CONTENT_PATH, picture } from '../pictures';
import type { Allowance, Offer, Translated, VariantGroup } from '../records/shop';
import { APP_VERSION } from '../seed/appVersion';
import { channelTexts } from '../seed/channels';
import { games } from '../seed/games';
import { refundReasons } from '../seed/careReasons';
import { helpPage } from '../seed/helpPage';
import { idTypes } from '../seed/identities';
import { nationalities } from '../seed/nationalities';
import { onboarding } from '../seed/onboarding';
import { categories, SIMS } from '../seed/shop/categories';
import { cities } from '../seed/shop/cities';
import { numberClasses } from '../seed/shop/numbers';
import { paymentMethods } from '../seed/shop/paymentMethods';

/** The day of the month in birth dates that are only given as month and year. */
const DEFAULT_BIRTHDAY = '15';

/**
 * Typed as a record over the offer kinds, so a new kind does not compile until it is mapped here.
 * Several kinds share a type: PLAN and BYOP both come out as 'plans'.
 */
const CONTENT_TYPES: Record<Offer['kind'], string> = {
  PLAN: 'plans',
  BYOP: 'plans',
  ALLOWANCE_ADDON: 'addons',
  CARDSNCODES: 'card-codes',
  SUBSCRIPTION: 'subscriptions',
  REWARD: 'rewards',
  SIMPLAN: 'sim-plans',
  SIMCARD: 'sim-plans',
  MOBILE_LINE: 'sim-plans',
  MOBILEDEVICE: 'devices',
  RECHARGE: 'recharge',
  MSISDN_NUMBER: 'numbers',
  SERVICE: 'services',
  ADJUST_WALLET: 'services',
};

/**
 * Anything but exactly 'ar' means English, including a missing parameter.
 */
const languageOf = (c: Context) => (c.req.query('lang') === 'ar' ? 'ar' : 'en');

/**
 * Without a description of its own a page shows the summary both as description and as
 * smallDescription.
 */
const page = (title: string, summary: string, pictureName: string, description = summary) => ({
  title,
  description,
  smallDescription: summary,
  assets: [picture(pictureName)],
  tabs: [],
  carrousel: { carrouselItems: [] },
});

/**
 * The default for description is the whole translated summary, so an offer without a description
 * falls back in both languages.
 */
const inBothLanguages = (
  title: Translated,
  summary: Translated,
  pictureName: string,
  description = summary,
) => ({
  en: page(title.en, summary.en, pictureName, description.en),
  ar: page(title.ar, summary.ar, pictureName, description.ar),
});

/**
 * The type refers to itself: a variant carries either the productId of an offer or, in
 * variantsData, a further group to choose from.
 */
type ContentVariants = {
  nameType: string;
  representationType: string;
  content: object;
  variants: { productId?: string; content: object; variantsData?: ContentVariants }[];
};

/**
 * Calls itself for each option that has a next group and ends at options with an offerId. A COLOR
 * group whose options lead to a group that differs in something else gives a COLOR_PICKER holding
 * NORMAL groups.
 */
const variantsContent = ({ differIn, title, options }: VariantGroup): ContentVariants => ({
  nameType: differIn,
  representationType: differIn === 'COLOR' ? 'COLOR_PICKER' : 'NORMAL',
  content: { en: { title: title.en }, ar: { title: title.ar } },
  variants: options.map((option) => {
    // Without a picture assets stays undefined and so drops out of the JSON.
    const assets = option.picture && [picture(option.picture)];
    return {
      // A choice that leads to another one has no product; its name tells it from its neighbours.
      ...('next' in option
        ? { value: option.label.en, variantsData: variantsContent(option.next) }
        : { productId: option.offerId }),
      content: {
        en: { label: option.label.en, assets },
        ar: { label: option.label.ar, assets },
      },
    };
  }),
});

/** The most and the least that can be had of a kind of allowance in the plan itself. */
const limitsOf = ({ allowances }: Offer, kind: Allowance['kind']) => {
  // Amounts of several allowances of the kind are pooled. One with steps of 5, 10 and 20 gives
  // minValue 5 and maxValue 20; one fixed at 8 gives 8 for both. Unlimited amounts are left out,
  // since they cannot be compared as numbers.
  const amounts = allowances
    .filter((allowance) => allowance.kind === kind && allowance.inPlan)
    .flatMap(({ id, amount }) => {
      // Where an allowance has steps, their amounts replace its own amount, which is then not
      // counted.
      const sizes = steps.filter(({ allowanceId }) => allowanceId === id);
      return sizes.length > 0 ? sizes.map((step) => step.amount) : amount;
    })
    .filter((amount) => amount !== 'unlimited');
  // Has to come before the next line, because Math.min and Math.max of nothing give infinities.
  // With undefined the limit is missing from the JSON, also when the plan has just unlimited
  // allowances of this kind.
  if (amounts.length === 0) return undefined;
  return { minValue: Math.min(...amounts), maxValue: Math.max(...amounts) };
};

/**
 * A variant goes out under the productId of what it is a variant of, while its details pages keep
 * its own id. The fields of detailsOf are spread after those of the page, so they win where both
 * have the same name.
 */
const offerContent = (offer: Offer) => {
  const { id, kind, title, summary, isFeatured = false, badge, variants, varietyOf } = offer;
  const { en, ar } = inBothLanguages(title, summary, offer.picture, offer.description);
  return {
    productId: varietyOf ?? id,
    name: title.en,
    type: CONTENT_TYPES[kind],
    content: { en: { ...en, ...detailsOf(offer, 'en') }, ar: { ...ar, ...detailsOf(offer, 'ar') } },
    detailsPages: ['en', 'ar'].map((language) => ({
      language,
      path: `/content/tavro/${language}/shop/plans/${id}.html`,
    })),
    variantsData: variants && variantsContent(variants),
    allowanceData: limitsOf(offer, 'Data'),
    allowanceVoice: limitsOf(offer, 'Voice'),
    tags: [],
    badges: badge
      ? [
          {
            name: badge.name,
            titleEn: badge.title.en,
            titleAr: badge.title.ar,
            backgroundColor: badge.backgroundColor,
            textColor: badge.textColor,
          },
        ]
      : [],
    isFeatureProduct: isFeatured,
    hasAvailableStock: true,
  };
};

/**
 * An allowance has no summary, so its title serves as title, summary and description.
 */
const allowanceContent = ({ id, kind, title }: Allowance) => ({
  productId: id,
  name: title.en,
  type: 'allowance',
  content: inBothLanguages(title, title, ALLOWANCE_PICTURES[kind]),
});

/**
 * Variants share the content of what they are variants of, which may be an offer too or only a name
 * for them all. Allowances have content of their own.
 */
const contentOf = (id: string): object[] => {
  // The order of the lookups matters. If A is a variant of P and P is an offer, asking for A gives
  // the content of P. If P is only a name, A describes itself, and asking for P finds the first
  // offer that is a variant of it; both answers then carry productId P.
  const offer = findOffer(id);
  const described =
    (offer?.varietyOf && findOffer(offer.varietyOf)) ||
    offer ||
    offers.find(({ varietyOf }) => varietyOf === id);
  if (described) return [offerContent(described)];
  // Reached when no offer fits. An id that is no allowance either gives an empty list, which
  // flatMap in contentOfIds leaves out of the answer without an error.
  const allowance = offers.flatMap(({ allowances }) => allowances).find((each) => each.id === id);
  return allowance ? [allowanceContent(allowance)] : [];
};

/**
 * Empty parts are dropped, so 'a,,b' asks for a and b, and a missing ids gives an empty list.
 * Duplicates are kept: two variants of one offer return its content twice.
 */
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

    .get('/content/help-page', (c) => {
      // The base handed to helpPage starts with the origin of this request, so it follows
      // whichever host and port the sandbox was reached at.
      const { origin } = new URL(c.req.url);
      // Editors keep drafts beside the page; those have no id.
      return c.json([{}, helpPage(languageOf(c), `${origin}/content-server`)]);
    })

    .get('/content/delivery-content', (c) => {
      const language = languageOf(c);
      return c.json({
        deliveryLocation: cities.map(({ placeId, code, name }) => ({
          locationId: placeId,
          city: name[language],
          cityCode: code,
        })),
      });
    })

    .get('/content/manage-communication-preferences', (c) => {
      const language = languageOf(c);
      return c.json(
        Object.entries(channelTexts).map(([id, { title, description }]) => ({
          id,
          title: title[language],
          description: description[language],
        })),
      );
    })

    .get('/content/id-types', (c) => {
      // Weights fall with the position in the seed table and are sent as text: three types get
      // '3', '2' and '1'. Reordering the table therefore reorders the weights.
      const language = languageOf(c);
      return c.json(
        idTypes.map(({ id, title }, index) => ({
          id,
          title: title[language],
          sortWeight: String(idTypes.length - index),
        })),
      );
    })

    .get('/content/reasons', (c) =>
      c.json(refundReasons.map(({ id, title }) => ({ id, title: title[languageOf(c)] }))),
    )

    .get('/content/nationalities', (c) => {
      // The titles come from the runtime's own region names, so the seed table needs codes and
      // numbers but no translations.
      const countries = new Intl.DisplayNames(languageOf(c), { type: 'region' });
      return c.json(
        Object.entries(nationalities).map(([isoCode, isoNumber], index) => ({
          isoCode,
          isoNumber,
          title: countries.of(isoCode),
          line: String(index + 1),
        })),
      );
    })

    .get('/content/nationalities/:isoCode', (c) => {
      // A well-formed code that has no name comes back as the code itself, which is the default
      // fallback of Intl.DisplayNames.
      const countries = new Intl.DisplayNames(languageOf(c), { type: 'region' });
      return c.json({ title: countries.of(c.req.param('isoCode')) });
    })

    .get('/content/msisdn-categories', (c) =>
      c.json({
        msisdnCategoryList: numberClasses.map(({ id, title, color, picture: name, isFirst }) => ({
          id,
          titles: title,
          letteringColor: color,
          imagePath: `${CONTENT_PATH}/${name}`,
          defaultTabDisplayed: isFirst ?? false,
        })),
        defaultInternalShowMsisdns: 5,
        defaultPageSize: 25,
      }),
    )

    .get('/content/countries', (c) => {
      // The language is used twice: for the names and for the order, which follows its collation
      // rules. Sorting works on the new array made by map, so the library's own list keeps its
      // order. Of several calling codes the first is sent.
      const language = languageOf(c);
      const names = new Intl.DisplayNames(language, { type: 'region' });
      return c.json(
        countryCodes
          .map(({ countryCode, callingCodes }) => ({
            isoCode: countryCode,
            isoNumber: callingCodes[0],
            title: names.of(countryCode) ?? countryCode,
          }))
          .sort((one, other) => one.title.localeCompare(other.title, language)),
      );
    })

    .get('/content/payment-methods', (c) => {
      const language = languageOf(c);
      // The suffix goes between the lowercased id and the extension: an id ABC with isDark=true
      // gives payments/abc-dark.svg, and any other value of isDark gives payments/abc.svg.
      const suffix = c.req.query('isDark') === 'true' ? '-dark' : '';
      return c.json(
        Object.entries(paymentMethods).map(([id, { title, description, isHighlighted }]) => ({
          id,
          title: title[language],
          description: description?.[language],
          isHighlighted,
          imagePath: `${CONTENT_PATH}/payments/${id.toLowerCase()}${suffix}.svg`,
        })),
      );
    })

    .get('/category-catalog/category', (c) => {
      const language = languageOf(c);
      // Splitting the list with this test and its opposite moves the SIM category to the front and
      // leaves the others in their order.
      const isSim = ({ id }: { id: string }) => id === SIMS;
      // A plan is of no use to who has no line.
      const inOrder = c.req.header('Authorization')
        ? categories
        : [...categories.filter(isSim), ...categories.filter((each) => !isSim(each))];
      // The weights are counted from inOrder and not from categories, so they agree with the order
      // sent: four categories get 4, 3, 2 and 1.
      return c.json(
        inOrder.map(({ id, title, picture: banner, backgroundColor }, index) => ({
          id,
          title: title[language],
          banner: picture(banner),
          backgroundColor,
          sortWeight: inOrder.length - index,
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
