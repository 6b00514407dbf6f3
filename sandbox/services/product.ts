/*
 * Answers the shop's questions about its catalogue by turning offers, steps and categories into
 * the records that go out as JSON. The lists of offers are narrowed by predicates, which are made
 * from the request's query or from its agent's rights, and what remains goes through offerRecord.
 * That one gathers characteristics, prices, parts and varieties from the small builders above it.
 * Steps take a shorter way through stepRecord. Hono tries handlers in the order of registration,
 * so the fixed paths have to stand before those with a parameter: "/products/offers/browse" would
 * otherwise be read as an offer's id.
 */
import { Hono, type Context } from 'hono';
import { findOffer, findStep, listVariantIds, offers, steps, withVat } from '../catalogue';
import { lineByNumber } from '../model';
import { UNITS } from '../plans';
import type { Allowance, Offer, Step } from '../records/shop';
import { refuseMissing, refuseUnknown } from '../refusal';
import { categories, STEPS } from '../seed/shop/categories';
import { manyDevices } from '../seed/shop/manyDevices';
import { RECOMMENDED } from '../seed/shop/recommended';
import { agentOf, type World } from '../world';

/** How the catalogue names the kinds of allowances. */
const ALLOWANCE_CATEGORIES: Record<Allowance['kind'], string> = {
  Data: 'DATA',
  Voice: 'VOICECALLS',
  SMS: 'SMS',
};

type Value = { value: string; unitOfMeasure?: string; description?: string };

/** With one value or several; nothing for a thing that doesn't hold for the offer. */
const characteristic = (name: string, value?: string | false | Value[]) => {
  // A missing or false value and an empty array all end as an empty list, so callers can spread
  // the result without a check of their own. The text "false" is a value like any other and stays
  // in.
  const values = typeof value === 'string' ? [{ value }] : value || [];
  return values.length > 0 ? [{ name, productSpecCharacteristicValue: values }] : [];
};

const amount = (value: number) => ({ value, taxIncludedValue: withVat(value), unit: 'SAR' });

/**
 * Any period but ONETIME counts as recurring, and the period itself is passed on either way.
 */
const unitPrice = (value: number, period: Offer['period']) => ({
  id: 'unitPrice',
  price: amount(value),
  priceType: period === 'ONETIME' ? 'onetime' : 'recurring',
  recurringChargePeriodType: period,
});

/**
 * The unit price is what is paid now. With a regular price, the same amount is repeated as
 * promoPrice beside it: price 80 and regularPrice 100 give unitPrice 80, promoPrice 80 and
 * regularPrice 100, before VAT. Points bear no VAT, so both their values are equal. A regular
 * price or points of 0 add no record.
 */
const priceRecords = ({ price, regularPrice, points, period }: Offer) => [
  unitPrice(price, period),
  ...(regularPrice
    ? [
        { id: 'promoPrice', price: amount(price) },
        { id: 'regularPrice', price: amount(regularPrice) },
      ]
    : []),
  ...(points
    ? [{ id: 'totalPoints', price: { value: points, taxIncludedValue: points, unit: 'MRP' } }]
    : []),
];

/**
 * The size goes out as text. It is renamed here because "amount" is also the function above that
 * builds prices.
 */
const allowanceRecord = ({ id, kind, amount: size, inPlan, title }: Allowance) => ({
  id,
  name: title.en,
  unit: UNITS[kind].sold,
  allowance: String(size),
  characteristics: [
    { name: 'CFSS', value: ALLOWANCE_CATEGORIES[kind] },
    { name: 'commercialNameEN', value: title.en },
    ...(inPlan ? [{ name: 'productTag', value: 'INPLAN' }] : []),
  ],
});

const partRecord = (id: string) => {
  // A part that the catalogue doesn't know refuses the whole request, so a bundle is never
  // answered with a part left out.
  const part = findOffer(id) ?? refuseUnknown('Offer');
  return {
    id,
    name: part.title.en,
    category: [{ id: part.kind }],
    prodSpecCharValueUse: [
      ...characteristic('allowVariety', String(part.variants !== undefined)),
      ...characteristic('productLine', part.kind === 'MOBILE_LINE' && 'MOBILE'),
    ],
  };
};

/**
 * The offer's main validity comes first, then the others. Zero or less means no validity to show:
 * 28 with others of 0 and 7 gives "28" and "7", and a lone 0 gives no validity characteristic at
 * all.
 */
const validitiesOf = ({ validityInDays, otherValidities = [] }: Offer) =>
  [validityInDays, ...otherValidities]
    .filter((days) => days > 0)
    .map((days) => ({ value: String(days), unitOfMeasure: 'DAYS' }));

const characteristicsOf = (c: Context, offer: Offer) => {
  // A new array, so that adding BYOP doesn't alter the offer's own tags, which later requests read
  // again.
  const tags = [...(offer.tags ?? []), ...(offer.kind === 'BYOP' ? ['BYOP'] : [])];
  // Resolved against the request's own URL, so the link leads to the host that the caller used;
  // the leading slash replaces the request's path and query.
  const page = offer.opensPage && new URL(`/outside/pages/${offer.opensPage}.html`, c.req.url).href;
  // Entries whose value is missing or false drop out here, whereas giftShop is always told, as
  // "true" or "false". The offer's own characteristics come last and are added, not merged: a name
  // used above would appear twice.
  return [
    ...characteristic('validity', validitiesOf(offer)),
    ...characteristic('categoryId', offer.categoryId),
    ...characteristic('provisioningType', offer.level),
    ...characteristic('productType', offer.kind),
    ...characteristic(
      'productTag',
      tags.map((value) => ({ value })),
    ),
    ...characteristic('varietyId', offer.varietyOf),
    ...characteristic('giftShop', String(offer.isGift ?? false)),
    ...characteristic('requiresStockCheck', offer.isStocked && 'true'),
    ...characteristic('requiresStockReserve', offer.isStocked && 'true'),
    ...characteristic('redirectUrl', page),
    ...Object.entries(offer.characteristics ?? {}).flatMap(([name, value]) =>
      characteristic(name, value),
    ),
  ];
};

const offerRecord = (c: Context, offer: Offer) => {
  // A bundle shows its parts instead of varieties. Fields left undefined below vanish from the
  // JSON.
  const varieties = offer.parts ? [] : listVariantIds(offer.variants);
  return {
    id: offer.id,
    name: offer.title.en,
    category: [{ id: offer.kind, name: offer.kind }],
    isBundle: offer.parts !== undefined,
    prodSpecCharValueUse: characteristicsOf(c, offer),
    bundledProductOffering: offer.parts?.map(partRecord),
    varietyProductOffering:
      varieties.length > 0
        ? varieties.map((id) => ({
            id,
            prodSpecCharValueUse: characteristic('price', String(findOffer(id)?.price ?? 0)),
          }))
        : undefined,
    productOfferingPrice: priceRecords(offer),
    allowance:
      c.req.query('expand') === 'allowance' ? offer.allowances.map(allowanceRecord) : undefined,
    relatedCategories: [
      ...(offer.categoryId ? [{ id: offer.categoryId, required: false }] : []),
      ...(offer.kind === 'BYOP' ? [{ id: STEPS, required: true }] : []),
    ],
  };
};

/** A step is an offer of its own, which sets one allowance of its plan. */
const stepRecord = ({ id, allowanceId, amount: size, price }: Step) => {
  // A step knows only the id of its allowance, so kind and title come from the first offer that
  // has it. The step's own size then replaces the one found: an allowance of 10 with a step of 20
  // is shown as "20". If no offer has it, the list is empty.
  const allowance = offers
    .flatMap(({ allowances }) => allowances)
    .find((each) => each.id === allowanceId);
  return {
    id,
    isBundle: false,
    prodSpecCharValueUse: characteristic('productUsageSpecId', allowanceId),
    productOfferingPrice: [unitPrice(price, 'MONTHLY')],
    allowance: allowance ? [allowanceRecord({ ...allowance, amount: size })] : [],
  };
};

/** For whom and how to be paid offers are asked for, such as "CUSTOMER_TYPE=GUEST". */
const contextOf = (c: Context): Record<string, string | undefined> =>
  Object.fromEntries((c.req.query('context') ?? '').split('|').map((pair) => pair.split('=')));

/**
 * Reads the context once and returns the test for single offers. Offers for an own SIM show up
 * only with SELF_ACTIVATION=true, and then no others do. An audience or pricing model that isn't
 * stated holds nothing back; LOYALTY asks for offers with points, any other model for those
 * without.
 */
const isOffered = (c: Context) => {
  const { CUSTOMER_TYPE, PRICING_MODEL, SELF_ACTIVATION } = contextOf(c);
  return ({ audience, points, isForOwnSim = false }: Offer) =>
    isForOwnSim === (SELF_ACTIVATION === 'true') &&
    (!audience || !CUSTOMER_TYPE || audience === CUSTOMER_TYPE) &&
    (!PRICING_MODEL || (points !== undefined) === (PRICING_MODEL === 'LOYALTY'));
};

/**
 * Offers for agents need an agent with the right moveMoney; without an agent the right counts as
 * absent.
 */
const maySee = (world: World, c: Context) => {
  const isTrusted = agentOf(world, c)?.rights.includes('moveMoney') ?? false;
  return ({ isForAgents = false }: Offer) => !isForAgents || isTrusted;
};

/**
 * The name before "=" in the filter picks the test. Validity looks at the main one only, not at
 * the others, and productCode takes several ids parted by commas.
 */
const FILTERS: Record<string, (offer: Offer, wanted: string) => boolean> = {
  productTag: ({ tags }, wanted) => tags?.includes(wanted) ?? false,
  validity: ({ validityInDays }, wanted) => String(validityInDays) === wanted,
  productCategory: ({ kind }, wanted) => kind === wanted,
  productCode: ({ id }, wanted) => wanted.split(',').includes(id),
};

const filterOf = (c: Context) => (c.req.query('filter') ?? '').split('=');

/**
 * Steps heed only the validity filter, and a step without a validity of its own fits each one
 * asked for.
 */
const fitsValidity = (c: Context) => {
  const [name, wanted] = filterOf(c);
  return ({ validityInDays }: Step) =>
    name !== 'validity' || !validityInDays || String(validityInDays) === wanted;
};

/**
 * A name that FILTERS doesn't have lets offers pass instead of refusing. Offers for an own number
 * are held back unless the filter is by productTag, and then they need the tag like the rest.
 */
const passesFilter = (c: Context) => {
  const [name = '', wanted = ''] = filterOf(c);
  return (offer: Offer) =>
    (FILTERS[name]?.(offer, wanted) ?? true) && (!offer.isForOwnNumber || name === 'productTag');
};

/** With what is sold in the categories below it. */
const isListedIn = (path: string) => {
  // Reaches one level down: the category itself and those that name it as their parent.
  const ids = categories
    .filter(({ id, parentId }) => [id, parentId].includes(path))
    .map(({ id }) => id);
  return ({ categoryId }: Offer) => categoryId === path || ids.includes(categoryId ?? '');
};

export const productServices = (world: World) =>
  new Hono()
    .get('/products/categories', (c) => {
      // Worked out once, before the categories are gone through. A category without any such
      // offer, in itself or directly below, isn't listed.
      const offered = offers.filter(isOffered(c));
      return c.json(
        categories
          .filter(({ id }) => offered.some(isListedIn(id)))
          .map(({ id, name, parentId, takesPoints }) => ({
            id,
            name,
            isRoot: !parentId,
            parentId,
            characteristics: [
              {
                name: 'hasChildren',
                value: String(categories.some((child) => child.parentId === id)),
              },
              ...(takesPoints ? [{ name: 'productTag', value: 'PointsShop' }] : []),
            ],
          })),
      );
    })

    .get('/products/offers/browse', (c) => {
      const path = c.req.query('path');
      // Steps have to be caught before the offers, since they have records and a filter of their
      // own.
      if (path === STEPS) return c.json(steps.filter(fitsValidity(c)).map(stepRecord));
      // Without a path, whatever has a category is listed; offers without one stay hidden.
      const isAskedFor = path ? isListedIn(path) : ({ categoryId }: Offer) => Boolean(categoryId);
      // The spread makes a new list, so the extra devices never end up in the shared offers.
      const sold = world.model.hasManyDevices ? [...offers, ...manyDevices] : offers;
      return c.json(
        sold
          .filter((offer) => isAskedFor(offer) && isOffered(c)(offer) && passesFilter(c)(offer))
          .filter(maySee(world, c))
          .map((offer) => offerRecord(c, offer)),
      );
    })

    .get('/products/offers/recommendations', (c) => {
      // One of the two is enough. The cart, if found, adds its products to what is at hand and so
      // not recommended again.
      const asked = [c.req.query('offers'), c.req.query('shoppingCartId')].filter(Boolean);
      if (asked.length === 0) return refuseMissing(['offers', 'shoppingCartId']);
      const cart = world.model.carts.find(({ id }) => asked.includes(id));
      const isAtHand = (id: string) =>
        asked.includes(id) || cart?.cartItem.some(({ product }) => product?.id === id);
      return c.json(
        offers
          .filter(({ id }) => RECOMMENDED.includes(id) && !isAtHand(id))
          .filter(isOffered(c))
          .map((offer) => offerRecord(c, offer)),
      );
    })

    .get('/products/offers', (c) => {
      // Unknown ids are dropped from the answer, not refused, and the order asked for is kept.
      const ids = c.req.query('id')?.split(',') ?? refuseMissing(['id']);
      return c.json(
        ids
          .flatMap((id) => findOffer(id) ?? [])
          .filter(maySee(world, c))
          .map((offer) => offerRecord(c, offer)),
      );
    })

    .get('/products/offers/:id', (c) => {
      const id = c.req.param('id');
      // Steps are looked up first, so a step wins over an offer with the same id.
      const step = findStep(id);
      if (step) return c.json(stepRecord(step));
      return c.json(offerRecord(c, findOffer(id) ?? refuseUnknown('Offer')));
    })

    .get('/products/:msisdn', (c) => {
      // A number without a line isn't refused but answered with isActive false.
      if (c.req.query('action') !== 'validation') return refuseMissing(['action']);
      return c.json({ isActive: lineByNumber(world.model, c.req.param('msisdn')) !== undefined });
    });
