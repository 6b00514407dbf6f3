/*
 * Builds the offers that an agent can make on a customer's account: corrections of the balance,
 * compensations and a discount. Each entry names only what sets it apart, and forAgents fills in
 * the rest. The result is a plain list, built once when the module loads.
 */
import type { Offer } from '../../records/shop';
import { data, voice } from './allowances';
import { drawn } from './drawings';

// What only agents are offered, by the ids under which their portal asks for it.
const ADJUSTMENTS = '954bc1c9-5f9b-46dc-9762-7707b730d82f';
const COMPENSATIONS = 'cff32d7e-a021-4817-aefb-47d3cc9e6d0e';

/** Stands for the discounts that can be given on a compensation. */
export const CARE_DISCOUNT = 'SRV1110009200D';

/**
 * The entry is spread last, so its own values win over the defaults. 'Sorry data' thus becomes an
 * ALLOWANCE_ADDON for 40 and 30 days, but keeps the level ACCOUNT and, having no summary, shows
 * its title there too.
 */
const forAgents = (offer: Pick<Offer, 'id' | 'title'> & Partial<Offer>): Offer => ({
  kind: 'ADJUST_WALLET',
  level: 'ACCOUNT',
  price: 0,
  period: 'ONETIME',
  validityInDays: 0,
  summary: offer.title,
  picture: drawn('data', 'mint'),
  allowances: [],
  isForAgents: true,
  ...offer,
});

/**
 * The discount is the one entry without a categoryId. Its percentages are text, with the value as
 * description too: '25' becomes { value: '25', description: '25' }.
 */
export const careOffers: Offer[] = [
  forAgents({
    id: 'SRV1110009003',
    categoryId: ADJUSTMENTS,
    title: { en: 'Credit from Tavro', ar: 'رصيد من تافرو' },
    summary: { en: 'Put into your balance by our team.', ar: 'أضافه فريقنا إلى رصيدك.' },
    characteristics: { adjustmentType: 'CREDIT' },
  }),
  forAgents({
    id: 'SRV1110009004',
    categoryId: ADJUSTMENTS,
    title: { en: 'Corrected by Tavro', ar: 'تصحيح من تافرو' },
    summary: { en: 'Taken from your balance by our team.', ar: 'خصمه فريقنا من رصيدك.' },
    characteristics: { adjustmentType: 'DEBIT' },
  }),
  forAgents({
    id: 'SRV1110009301',
    categoryId: COMPENSATIONS,
    kind: 'ALLOWANCE_ADDON',
    price: 40,
    validityInDays: 30,
    title: { en: 'Sorry data', ar: 'بيانات اعتذار' },
    allowances: [data('ALW9301001', 5)],
  }),
  forAgents({
    id: 'SRV1110009302',
    categoryId: COMPENSATIONS,
    kind: 'ALLOWANCE_ADDON',
    level: 'SUBSCRIPTION',
    price: 20,
    validityInDays: 30,
    title: { en: 'Sorry minutes', ar: 'دقائق اعتذار' },
    allowances: [voice('ALW9302001', 100)],
  }),
  forAgents({
    id: CARE_DISCOUNT,
    kind: 'SERVICE',
    title: { en: 'Discount by our team', ar: 'خصم من فريقنا' },
    characteristics: {
      discountPercentage_list: ['25', '50', '100'].map((value) => ({ value, description: value })),
    },
  }),
];
