/*
 * Lists the add-ons that can be bought for an existing line or account. The helper addOn fills in
 * what they have in common: the category, the kind, a single payment, the audience and that they
 * can be given away. Its parameter type leaves these five out, so an entry that needs another
 * value has to be written as a full Offer.
 */
import type { Offer } from '../../records/shop';
import { ABROAD, data, SOCIAL_MEDIA, voice } from './allowances';
import { LOVED } from './badges';
import { ADD_ONS } from './categories';
import { drawn } from './drawings';

/** Nobody can add to a line that they don't have yet. */
const addOn = (
  offer: Omit<Offer, 'categoryId' | 'kind' | 'period' | 'audience' | 'isGift'>,
): Offer => ({
  categoryId: ADD_ONS,
  kind: 'ALLOWANCE_ADDON',
  period: 'ONETIME',
  audience: 'EXISTING',
  isGift: true,
  ...offer,
});

/**
 * Sizes and periods are written twice, as values and inside the texts, and nothing compares them:
 * a new amount or validityInDays needs new summaries in both languages. Data amounts are in
 * gigabytes here, unlike the kilobytes in the reserved shares of the plans. Allowance ids repeat
 * the last four digits of the offer id, so SRV1110003006 has ALW3006001. SOCIAL_MEDIA and ABROAD
 * replace the title of an allowance and set inPlan to false.
 */
export const addOns: Offer[] = [
  addOn({
    id: 'SRV1110003001',
    level: 'ACCOUNT',
    price: 30,
    validityInDays: 7,
    title: { en: 'Gulf roaming data', ar: 'بيانات التجوال في الخليج' },
    summary: { en: '2 GB for a week in the Gulf.', ar: '2 جيجابايت لأسبوع في الخليج.' },
    picture: drawn('roaming', 'coral'),
    allowances: [data('ALW3001001', 2)],
  }),
  addOn({
    id: 'SRV1110003002',
    level: 'SUBSCRIPTION',
    price: 10,
    validityInDays: 30,
    title: { en: 'Extra minutes', ar: 'دقائق إضافية' },
    summary: { en: '60 more minutes for one line.', ar: '60 دقيقة إضافية لخط واحد.' },
    picture: drawn('voice', 'mint'),
    allowances: [voice('ALW3002001', 60)],
  }),
  addOn({
    id: 'SRV1110003004',
    level: 'SUBSCRIPTION',
    price: 25,
    validityInDays: 30,
    isFeatured: true,
    badge: LOVED,
    title: { en: 'Extra 5 GB', ar: '5 جيجابايت إضافية' },
    summary: {
      en: 'When the month is longer than your data.',
      ar: 'عندما يطول الشهر أكثر من بياناتك.',
    },
    picture: drawn('data', 'coral'),
    allowances: [data('ALW3004001', 5)],
  }),
  addOn({
    id: 'SRV1110003005',
    level: 'SUBSCRIPTION',
    price: 12,
    validityInDays: 7,
    title: { en: 'Social week', ar: 'أسبوع التواصل' },
    summary: {
      en: 'Your social apps for a week, without using up your data.',
      ar: 'تطبيقات التواصل لأسبوع دون أن تستهلك بياناتك.',
    },
    picture: drawn('social', 'coral'),
    allowances: [data('ALW3005001', 'unlimited', SOCIAL_MEDIA)],
  }),
  addOn({
    id: 'SRV1110003006',
    level: 'SUBSCRIPTION',
    price: 35,
    validityInDays: 30,
    title: { en: 'Calls abroad', ar: 'مكالمات إلى الخارج' },
    summary: {
      en: '100 minutes to Egypt, India, Pakistan and 20 more countries.',
      ar: '100 دقيقة إلى مصر والهند وباكستان و20 دولة أخرى.',
    },
    picture: drawn('voice', 'mint'),
    allowances: [voice('ALW3006001', 100, ABROAD)],
  }),
  addOn({
    id: 'SRV1110003007',
    level: 'ACCOUNT',
    price: 59,
    regularPrice: 79,
    validityInDays: 30,
    title: { en: 'Shared 20 GB', ar: '20 جيجابايت للجميع' },
    summary: { en: 'More data for all your lines.', ar: 'بيانات أكثر لكل خطوطك.' },
    picture: drawn('data', 'coral'),
    allowances: [data('ALW3007001', 20)],
  }),
];
