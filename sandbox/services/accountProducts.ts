/*
 * Shows what an account has, namely its lines, plans, balances and buckets, and starts a plan that
 * is still waiting. The routes find the account or number that the caller may see, pick the
 * matching entries from the model, and pass them through the small functions above, which give
 * them the shape the gateway answers in. The calls build on each other: the product list gives the
 * ids that the activate route takes, and the allowances in it carry the ids and templates by which
 * buckets are asked for.
 */
import { Hono } from 'hono';
import { balanceProductsOf } from '../balances';
import { withVat } from '../catalogue';
import { linesOfAccount } from '../model';
import { isUnderWay } from '../orders';
import {
  allowancesOf,
  bucketsOf,
  offerOf,
  priceOf,
  productsOfAccount,
  startProduct,
  UNITS,
  type Bucket,
} from '../plans';
import type { Model } from '../records/model';
import type { Line } from '../records/people';
import type { AccountProduct } from '../records/plans';
import type { Allowance } from '../records/shop';
import { refuse, refuseMissing } from '../refusal';
import { specialOffers } from '../seed/specialOffers';
import { callersAccount, findProduct, languageOf, numberAskedFor, type World } from '../world';

/**
 * True while an order to remove this line is under way; the line itself keeps its old status in
 * the model until then.
 */
const isEnding = (model: Model, { id }: Line) =>
  isUnderWay(model, (change) => change.kind === 'removal' && change.lineId === id);

/**
 * The id of this record is the device's; the id of the line, which other calls go by, stands in
 * relatedEntity. It takes the model first so that the result can be handed straight to map.
 */
const lineAsProduct = (model: Model) => (line: Line) => ({
  id: line.deviceId,
  msisdn: line.msisdn,
  activationCode: line.activationCode,
  simEpcOfferId: line.simOfferId,
  relatedEntity: {
    id: line.id,
    alias: line.alias,
    status: isEnding(model, line) ? '5' : line.status,
  },
  productOffering: line.offering,
});

/**
 * The same line as seen by its SIM. Whoever asks for 'device,SIM' gets each line twice, under two
 * different ids.
 */
const lineWithHistory = ({ iccid, msisdn, startedAt }: Line) => ({
  id: iccid,
  msisdn,
  history: [{ date: startedAt, type: 'Add' }],
});

/**
 * A product without a lineId belongs to the whole account. The two words are also what the type
 * parameter is matched against, so they cannot be changed here alone.
 */
const levelOf = (product: AccountProduct) => (product.lineId ? 'subscriptionOffer' : 'groupOffer');

/** What comes on top of a plan's data and minutes is made from a template. */
const templateOf = ({ inPlan }: Allowance) => (inPlan ? undefined : 'TPL-1');

/** What the buckets of an allowance are asked for by. */
const keyOf = (allowance: Allowance) =>
  [allowance.id, templateOf(allowance)].filter(Boolean).join('-');

/**
 * The entry is marked shareable only if the product belongs to the whole account and the allowance
 * is part of the plan; an extra on top is not.
 */
const relatedAllowance = (product: AccountProduct, allowance: Allowance) => {
  const { id, kind, amount, title } = allowance;
  return {
    id,
    templateId: templateOf(allowance),
    name: title.en,
    type: 'allowance',
    value: amount,
    unit: UNITS[kind].sold,
    shareable: !product.lineId && allowance.inPlan,
    byopCatalogueId: product.steps?.[id],
  };
};

const offerAsProduct = (language: 'en' | 'ar') => (product: AccountProduct) => {
  const offer = offerOf(product);
  // autoRenew has three states: true, false, and undefined for a product whose renewal cannot be
  // switched at all. For a waiting product startsAt goes out as autoActivationTime, and for a
  // renewing one endsAt is given as the end of the cycle as well as the end date.
  const { id, offerId, lineId, autoRenew, waitsForStart = false, startsAt, endsAt } = product;
  return {
    id,
    name: offerId,
    category: offer.kind === 'REWARD' ? 'REWARDCOUPON' : offer.kind,
    type: levelOf(product),
    commercialName: offer.title[language],
    lastChargedAmount: null,
    purchasePrice: withVat(priceOf(product)),
    currency: 'SAR',
    recurringChargePeriodType: offer.period,
    shareType: offer.sharing,
    shareable: offer.sharing !== undefined,
    autoRenew,
    allowChangeAutoRenew: autoRenew !== undefined,
    lifecycleStatus: 'AVAILABLE',
    manualTrigger: waitsForStart,
    status: waitsForStart ? '5' : '1',
    upgradeDowngrade: offer.kind === 'BYOP',
    renewNow: false,
    giftSend: false,
    extendValidity: false,
    redeemCode: product.redeemCode,
    autoActivationTime: waitsForStart ? startsAt : undefined,
    cycleEndTime: autoRenew ? endsAt : undefined,
    endDate: endsAt,
    relatedEntities: [
      ...allowancesOf(product).map((allowance) => relatedAllowance(product, allowance)),
      ...(lineId ? [{ id: lineId, type: 'subscription' }] : []),
    ],
  };
};

/**
 * Made up on the fly, as a balance has no product record. Joining both ids keeps the result unique
 * for each line and the same on every call.
 */
const balanceAsProduct = (line: Line, catalogueId: string) => ({
  id: `${line.id}-${catalogueId}`,
  name: catalogueId,
  catalogueId,
  category: 'BALANCE',
  type: 'subscriptionOffer',
  relatedEntities: [{ id: line.id, type: 'subscription' }],
});

/**
 * A part is one line's share of a whole bucket. A line holding 10 of a whole of 50 is sent with
 * creditAmount 10 and relatedBucketTotalAmount 50, and without totalAmount, since undefined fields
 * vanish from the JSON. The whole itself has totalAmount 50 and no related bucket.
 */
const bucketRecord = (bucket: Bucket) => {
  const { product, allowance, lineId, isPart, total, wholeTotal } = bucket;
  return {
    id: bucket.id,
    type: allowance.kind,
    name: allowance.title.en,
    unit: UNITS[allowance.kind].counted,
    totalAmount: isPart ? undefined : total,
    availableAmount: bucket.available,
    usedAmount: bucket.used,
    creditAmount: total,
    relatedBucketId: isPart ? bucket.wholeId : undefined,
    relatedBucketTotalAmount: isPart ? wholeTotal : undefined,
    unallocatedAmount: isPart ? undefined : bucket.unallocated,
    unallocatedCreditLimit: isPart ? undefined : bucket.unallocated,
    isVirtual: isPart,
    inPlan: allowance.inPlan,
    allowanceId: allowance.id,
    relatedEntities: [
      { id: product.id, name: product.offerId, type: levelOf(product) },
      { id: allowance.id, type: 'allowance' },
      ...(lineId ? [{ id: lineId, type: 'subscription' }] : []),
    ],
  };
};

export const accountProductServices = (world: World) =>
  new Hono()
    .get('/accounts/products', (c) => {
      // A number without special offers gets an empty list, while the route for an account's
      // products answers 204 when it finds nothing.
      const msisdn = numberAskedFor(world, c);
      return c.json(
        specialOffers
          .filter((special) => special.msisdn === msisdn)
          .map(({ id, status }) => ({ status, productOffering: { id } })),
      );
    })

    .get('/accounts/:accountId/products', (c) => {
      const account = callersAccount(world, c);
      // Several types may be asked for at once, as in 'device,groupOffer', and the answer keeps
      // the fixed order below whatever order they came in. Without a type nothing matches.
      const types = c.req.query('type')?.split(',') ?? [];
      const lines = linesOfAccount(world.model, account.id);
      const products = [
        ...(types.includes('device') ? lines.map(lineAsProduct(world.model)) : []),
        ...(types.includes('SIM') ? lines.map(lineWithHistory) : []),
        ...productsOfAccount(world.model, account.id, world.clock.now())
          .filter((each) => types.includes(levelOf(each)))
          .map(offerAsProduct(languageOf(c))),
        ...(types.includes('subscriptionOffer')
          ? lines.flatMap((line) =>
              balanceProductsOf(line).map((productId) => balanceAsProduct(line, productId)),
            )
          : []),
      ];
      return products.length ? c.json({ products }) : c.body(null, 204);
    })

    .get('/accounts/:accountId/buckets', (c) => {
      const account = callersAccount(world, c);
      // The wallet is answered before externalId is demanded, because it has no allowance to be
      // asked for by.
      if (c.req.query('type') === 'wallet') {
        const { id, amount, credit } = account.wallet;
        const wallet = { id, unit: 'SAR', availableAmount: amount, creditAmount: credit };
        return c.json({ id: account.id, buckets: [wallet] });
      }
      // A list of keys as keyOf makes them: an allowance A1 within the plan is asked for as 'A1',
      // one on top of it as 'A1-TPL-1'. The plain id does not find the latter.
      const allowanceKeys = (c.req.query('externalId') ?? refuseMissing(['externalId'])).split(',');
      // When given, it also drops the buckets that belong to no line.
      const lineId = c.req.query('relatedEntitiesId');
      const buckets = productsOfAccount(world.model, account.id, world.clock.now())
        .flatMap((product) => bucketsOf(world.model, product))
        .filter(
          (bucket) =>
            allowanceKeys.includes(keyOf(bucket.allowance)) &&
            (!lineId || bucket.lineId === lineId),
        );
      return c.json({ id: account.id, buckets: buckets.map(bucketRecord) });
    })

    .post('/accounts/:accountId/activate', async (c) => {
      const account = callersAccount(world, c);
      const { id } = await c.req.json<{ id?: string }>();
      const product = findProduct(world, account.id, id);
      // Starting counts from the present moment, so a plan that is already running is refused
      // before startProduct could touch it.
      if (!product.waitsForStart)
        return refuse(400, { errorCode: 'APIM-400', errorMessage: 'The plan has started already' });
      startProduct(product, world.clock.now());
      return c.json({ id });
    });
