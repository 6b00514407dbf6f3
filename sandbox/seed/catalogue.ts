/*
 * Fills the shop with its categories, its offers, and the sizes for the plan that customers put
 * together. Offers point to a category by its id, and steps point to an allowance of an offer, so
 * these ids have to agree across the lists. Small helpers build the allowances with their usual
 * titles, some of which the Family plan replaces. Prices are before tax, and the texts are in
 * English and Arabic.
 */
import { picture } from '../pictures';
import type { Allowance, Offer, Step } from '../records/shop';

/**
 * The categories take their ids from these constants and the offers refer to them, so a new value
 * here changes both at once.
 */
export const PLANS = 'e799c2d1-0b5b-4508-8fa8-6f874729e61b';
export const ADD_ONS = '0f6c2c55-3a52-4f0e-9d0e-6c1f3d1b7a42';
/** Not shown in the shop: holds the steps of plans that the customer puts together. */
export const STEPS = 'b2a9d9c4-71f3-4f55-8a52-0a3c9f4e6d18';

/**
 * The picture is already worked out here, under the name banner, while the offers below keep only
 * its path.
 */
export const categories = [
  {
    id: PLANS,
    name: 'Plans',
    title: { en: 'Plans', ar: 'الباقات' },
    banner: picture('categories/plans.svg'),
    backgroundColor: '#FFE3D3',
  },
  {
    id: ADD_ONS,
    name: 'Add-Ons',
    title: { en: 'Add-ons', ar: 'الإضافات' },
    banner: picture('categories/add-ons.svg'),
    backgroundColor: '#FFF4CC',
  },
];

/**
 * What is in more comes last and so wins: with inPlan false and a title of its own, the same
 * helper makes the unlimited social media of the Family plan, an extra beside its 100 GB. The
 * amount is in gigabytes.
 */
const data = (
  id: string,
  amount: Allowance['amount'],
  more: Partial<Allowance> = {},
): Allowance => ({
  id,
  kind: 'Data',
  amount,
  inPlan: true,
  title: { en: 'Data', ar: 'البيانات' },
  ...more,
});

/**
 * Counts in minutes, or takes 'unlimited', as for Unlimited calls. International minutes have to
 * bring their own title, or they would be called local ones.
 */
const voice = (
  id: string,
  amount: Allowance['amount'],
  more: Partial<Allowance> = {},
): Allowance => ({
  id,
  kind: 'Voice',
  amount,
  inPlan: true,
  title: { en: 'Local minutes', ar: 'دقائق محلية' },
  ...more,
});

/**
 * Messages are extras beside the plan in each offer that has them, and the type of the amount
 * leaves no room for 'unlimited'.
 */
const messages = (id: string, amount: number): Allowance => ({
  id,
  kind: 'SMS',
  amount,
  inPlan: false,
  title: { en: 'Text messages', ar: 'الرسائل النصية' },
});

/**
 * An allowance's id carries the last four digits of its offer's: SRV1110002001 has ALW2001001 to
 * ALW2001005. Many summaries repeat amounts and days in words, in both languages. '10 GB for three
 * days', for example, goes with the amount 10 and validityInDays 3, so it has to change along with
 * them.
 */
export const offers: Offer[] = [
  {
    id: 'SRV1110002001',
    categoryId: PLANS,
    kind: 'BYOP',
    level: 'ACCOUNT',
    sharing: 'RESERVED_POOL',
    price: 135,
    period: 'MONTHLY',
    validityInDays: 30,
    isFeatured: true,
    title: { en: 'Family', ar: 'العائلة' },
    summary: {
      en: 'Your own mix of data and minutes, shared by all your lines.',
      ar: 'امزج البيانات والدقائق كما تريد وشاركها مع كل خطوطك.',
    },
    picture: 'product_catalog/data.svg',
    allowances: [
      data('ALW2001001', 100),
      voice('ALW2001002', 500),
      data('ALW2001003', 'unlimited', {
        inPlan: false,
        title: { en: 'Social media', ar: 'التواصل الاجتماعي' },
      }),
      voice('ALW2001004', 60, {
        inPlan: false,
        title: { en: 'International minutes', ar: 'دقائق دولية' },
      }),
      messages('ALW2001005', 500),
    ],
  },
  {
    id: 'SRV1110002002',
    categoryId: PLANS,
    kind: 'PLAN',
    level: 'ACCOUNT',
    sharing: 'SHARED_POOL',
    price: 15,
    period: 'ONETIME',
    validityInDays: 3,
    title: { en: 'Weekend data', ar: 'بيانات نهاية الأسبوع' },
    summary: { en: '10 GB for three days.', ar: '10 جيجابايت لمدة ثلاثة أيام.' },
    picture: 'product_catalog/data.svg',
    allowances: [data('ALW2002001', 10)],
  },
  {
    id: 'SRV1110002003',
    categoryId: PLANS,
    kind: 'PLAN',
    level: 'ACCOUNT',
    price: 49,
    period: 'ONETIME',
    validityInDays: 7,
    title: { en: 'Gulf travel', ar: 'السفر في الخليج' },
    summary: {
      en: 'Data and minutes for a week in the Gulf. Start it when you land.',
      ar: 'بيانات ودقائق لأسبوع في الخليج. ابدأها عند وصولك.',
    },
    picture: 'product_catalog/roaming.svg',
    allowances: [data('ALW2003001', 5), voice('ALW2003002', 100)],
  },
  {
    id: 'SRV1110002004',
    categoryId: PLANS,
    kind: 'PLAN',
    level: 'SUBSCRIPTION',
    price: 35,
    period: 'MONTHLY',
    validityInDays: 30,
    title: { en: 'Unlimited calls', ar: 'مكالمات بلا حدود' },
    summary: {
      en: 'Call any Saudi number as long as you like.',
      ar: 'اتصل بأي رقم سعودي كما تشاء.',
    },
    picture: 'product_catalog/unlimited.svg',
    allowances: [voice('ALW2004001', 'unlimited')],
  },
  {
    id: 'SRV1110002005',
    categoryId: PLANS,
    kind: 'PLAN',
    level: 'SUBSCRIPTION',
    price: 55.5,
    period: 'MONTHLY',
    validityInDays: 30,
    title: { en: 'Student 20', ar: 'الطالب 20' },
    summary: { en: '20 GB and 200 minutes for students.', ar: '20 جيجابايت و200 دقيقة للطلاب.' },
    picture: 'product_catalog/social.svg',
    allowances: [data('ALW2005001', 20), voice('ALW2005002', 200)],
  },
  {
    id: 'SRV1110002006',
    categoryId: PLANS,
    kind: 'PLAN',
    level: 'SUBSCRIPTION',
    price: 80,
    period: 'MONTHLY',
    validityInDays: 30,
    title: { en: 'Tablet 50', ar: 'التابلت 50' },
    summary: { en: '50 GB for a tablet or a router.', ar: '50 جيجابايت للتابلت أو الراوتر.' },
    picture: 'product_catalog/data.svg',
    allowances: [data('ALW2006001', 50)],
  },
  {
    id: 'SRV1110002007',
    categoryId: PLANS,
    kind: 'PLAN',
    level: 'ACCOUNT',
    sharing: 'RESERVED_POOL',
    price: 95,
    period: 'MONTHLY',
    validityInDays: 30,
    title: { en: 'Smart 30', ar: 'سمارت 30' },
    summary: { en: '30 GB and 300 minutes every month.', ar: '30 جيجابايت و300 دقيقة كل شهر.' },
    picture: 'product_catalog/voice.svg',
    allowances: [data('ALW2007001', 30), voice('ALW2007002', 300), messages('ALW2007003', 100)],
  },
  {
    id: 'SRV1110003001',
    categoryId: ADD_ONS,
    kind: 'ALLOWANCE_ADDON',
    level: 'ACCOUNT',
    price: 30,
    period: 'ONETIME',
    validityInDays: 7,
    title: { en: 'Gulf roaming data', ar: 'بيانات التجوال في الخليج' },
    summary: { en: '2 GB for a week in the Gulf.', ar: '2 جيجابايت لأسبوع في الخليج.' },
    picture: 'product_catalog/roaming.svg',
    allowances: [data('ALW3001001', 2)],
  },
  {
    id: 'SRV1110003002',
    categoryId: ADD_ONS,
    kind: 'ALLOWANCE_ADDON',
    level: 'SUBSCRIPTION',
    price: 10,
    period: 'ONETIME',
    validityInDays: 30,
    title: { en: 'Extra minutes', ar: 'دقائق إضافية' },
    summary: { en: '60 more minutes for one line.', ar: '60 دقيقة إضافية لخط واحد.' },
    picture: 'product_catalog/voice.svg',
    allowances: [voice('ALW3002001', 60)],
  },
  {
    id: 'SRV1110003003',
    categoryId: ADD_ONS,
    kind: 'CARDSNCODES',
    level: 'ACCOUNT',
    price: 21.99,
    period: 'ONETIME',
    validityInDays: 30,
    title: { en: 'Music for a month', ar: 'موسيقى لمدة شهر' },
    summary: { en: 'A code for a month of music.', ar: 'رمز لشهر من الموسيقى.' },
    picture: 'product_catalog/social.svg',
    allowances: [],
  },
];

/**
 * Sizes exist only for the data and the local minutes of the Family plan; its other allowances
 * have no choice. The offer's own amounts and price match two of these steps: 100 GB for 110 and
 * 500 minutes for 25 make 135. A change to either has to be made in the offer as well, or its
 * price no longer fits what it lists. A product keeps the ids of its chosen steps, so an id that
 * is in use has to stay.
 */
export const steps: Step[] = [
  { id: 'SRV1110004001', allowanceId: 'ALW2001001', amount: 20, price: 40 },
  { id: 'SRV1110004002', allowanceId: 'ALW2001001', amount: 50, price: 70 },
  { id: 'SRV1110004003', allowanceId: 'ALW2001001', amount: 100, price: 110 },
  { id: 'SRV1110004004', allowanceId: 'ALW2001001', amount: 200, price: 180 },
  { id: 'SRV1110004011', allowanceId: 'ALW2001002', amount: 100, price: 10 },
  { id: 'SRV1110004012', allowanceId: 'ALW2001002', amount: 500, price: 25 },
  { id: 'SRV1110004013', allowanceId: 'ALW2001002', amount: 1000, price: 40 },
];
