import { Hono, type Context } from 'hono';
import { findOffer, findStep } from '../catalogue';
import { UNITS } from '../plans';
import type { Allowance, Offer, Step } from '../records/shop';
import { refuseUnknown } from '../refusal';
import { categories, offers, steps, STEPS } from '../seed/catalogue';

/** How the catalogue names the kinds of allowances. */
const ALLOWANCE_CATEGORIES: Record<Allowance['kind'], string> = {
  Data: 'DATA',
  Voice: 'VOICECALLS',
  SMS: 'SMS',
};

const characteristic = (name: string, value: string, unitOfMeasure?: string) => ({
  name,
  productSpecCharacteristicValue: [{ value, unitOfMeasure }],
});

const unitPrice = (amount: number, period: Offer['period']) => ({
  id: 'unitPrice',
  price: { value: amount, taxIncludedValue: amount, unit: 'SAR' },
  priceType: period === 'ONETIME' ? 'onetime' : 'recurring',
  recurringChargePeriodType: period,
});

const allowanceRecord = ({ id, kind, amount, inPlan, title }: Allowance) => ({
  id,
  name: title.en,
  unit: UNITS[kind].sold,
  allowance: String(amount),
  characteristics: [
    { name: 'CFSS', value: ALLOWANCE_CATEGORIES[kind] },
    ...(inPlan ? [{ name: 'productTag', value: 'INPLAN' }] : []),
  ],
});

const offerRecord = (offer: Offer, withAllowances: boolean) => ({
  id: offer.id,
  name: offer.title.en,
  isBundle: false,
  prodSpecCharValueUse: [
    characteristic('validity', String(offer.validityInDays), 'DAYS'),
    characteristic('categoryId', offer.categoryId),
    characteristic('provisioningType', offer.level),
    ...(offer.kind === 'BYOP' ? [characteristic('productTag', 'BYOP')] : []),
  ],
  productOfferingPrice: [unitPrice(offer.price, offer.period)],
  allowance: withAllowances ? offer.allowances.map(allowanceRecord) : undefined,
  relatedCategories: [
    { id: offer.categoryId, required: false },
    ...(offer.kind === 'BYOP' ? [{ id: STEPS, required: true }] : []),
  ],
});

/** A step is an offer of its own, which sets one allowance of its plan. */
const stepRecord = ({ id, allowanceId, amount, price }: Step) => {
  const allowance = offers
    .flatMap(({ allowances }) => allowances)
    .find((a) => a.id === allowanceId);
  return {
    id,
    isBundle: false,
    prodSpecCharValueUse: [characteristic('productUsageSpecId', allowanceId)],
    productOfferingPrice: [unitPrice(price, 'MONTHLY')],
    allowance: allowance ? [allowanceRecord({ ...allowance, amount })] : [],
  };
};

const hasAllowances = (c: Context) => c.req.query('expand') === 'allowance';

export const productServices = () =>
  new Hono()
    .get('/products/categories', (c) =>
      c.json(
        categories.map(({ id, name }) => ({
          id,
          name,
          isRoot: true,
          characteristics: [{ name: 'hasChildren', value: 'false' }],
        })),
      ),
    )

    .get('/products/offers/browse', (c) => {
      const path = c.req.query('path');
      if (path === STEPS) return c.json(steps.map(stepRecord));
      const validity = /^validity=(.+)$/.exec(c.req.query('filter') ?? '')?.[1];
      return c.json(
        offers
          .filter(({ categoryId }) => !path || categoryId === path)
          .filter(({ validityInDays }) => !validity || String(validityInDays) === validity)
          .map((offer) => offerRecord(offer, hasAllowances(c))),
      );
    })

    .get('/products/offers/:id', (c) => {
      const id = c.req.param('id');
      const step = findStep(id);
      if (step) return c.json(stepRecord(step));
      return c.json(offerRecord(findOffer(id) ?? refuseUnknown('Offer'), hasAllowances(c)));
    });
