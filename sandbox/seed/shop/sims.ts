/*
 * Builds the offers for SIMs and for what is sold with them, and the sizes for a mix that the
 * customer puts together. The rows for a single SIM or line start from one shared set of fields,
 * while bundles come from builders for a new line, a swap, a card in hand and a number that is
 * kept. Bundles name their components by id in parts, so a component's id can't change on one side
 * alone. The sizes are tied to the mix by allowance id, not by offer id.
 */
import type { Offer, Step, VariantGroup } from '../../records/shop';
import { ESIM, PHYSICAL_SIM } from '../people';
import { data, SOCIAL_MEDIA, voice } from './allowances';
import { LOVED } from './badges';
import { SIMS } from './categories';
import { drawn } from './drawings';

/** The part of each bundle that comes as a card or as a profile. */
const EITHER_SIM = 'SRV1110010001';
/**
 * Used twice, as a part of the new line SRV1110010012 and as the id of the BYOP row, and the two
 * have to agree. The price of 50 on both equals the smallest 30-day sizes in simSteps: 35 for 10
 * of ALW0002001 and 15 for 100 of ALW0002002, the same amounts as the row's allowances. Its third
 * allowance is unlimited and has no sizes.
 */
const OWN_MIX = 'SRV1110010002';
/** The card that somebody has bought in a shop and holds already. */
const SIM_AT_HAND = 'BND1000002';

/**
 * Shared by the new lines and by the row that leaves the choice open. The options point to offers
 * by id, through the same constants that the two SIM rows in sims use. It is one object for all of
 * them, so changing it at run time would show in each offer that holds it.
 */
const SIM_TYPES: VariantGroup = {
  differIn: 'SIM_TYPE',
  title: { en: 'Kind of SIM', ar: 'نوع الشريحة' },
  options: [
    {
      label: { en: 'SIM card', ar: 'شريحة' },
      picture: drawn('sim', 'coral'),
      offerId: PHYSICAL_SIM,
    },
    {
      label: { en: 'eSIM', ar: 'شريحة إلكترونية' },
      picture: drawn('esim', 'coral'),
      offerId: ESIM,
    },
  ],
};

/**
 * Typed as the details field of an offer, so it follows that field if its shape changes. Only
 * newLine puts it on an offer; swaps and plans for an own SIM or number go without.
 */
const HOW_TO_START: Offer['details'] = [
  {
    title: { en: 'How to start', ar: 'كيف تبدأ' },
    lines: [
      { en: 'Choose a number, or keep the one you have.', ar: 'اختر رقمًا أو احتفظ برقمك.' },
      {
        en: 'A SIM card comes to your door; an eSIM is there at once.',
        ar: 'تصلك الشريحة إلى بابك، والإلكترونية تعمل فورًا.',
      },
    ],
  },
];

/** The card or profile itself, which is what a line stands on. */
const SIM: Pick<Offer, 'kind' | 'level' | 'price' | 'period' | 'validityInDays' | 'allowances'> = {
  kind: 'SIMCARD',
  level: 'SUBSCRIPTION',
  price: 0,
  period: 'ONETIME',
  validityInDays: 0,
  allowances: [],
};

/**
 * Sets no parts. Each caller adds them beside the spread result, EITHER_SIM first and the plan or
 * mix second, and that is also where isFeatured and badge go, since the parameter type doesn't
 * accept them. A new line made without that step would name no components.
 */
const newLine = (offer: Pick<Offer, 'id' | 'price' | 'title' | 'summary' | 'picture'>): Offer => ({
  categoryId: SIMS,
  kind: 'SIMPLAN',
  level: 'SUBSCRIPTION',
  period: 'MONTHLY',
  validityInDays: 30,
  allowances: [],
  tags: ['SIMBUNDLE'],
  variants: SIM_TYPES,
  details: HOW_TO_START,
  ...offer,
});

/** Another SIM for a line that the customer has. */
const swap = (
  offer: Pick<Offer, 'id' | 'tags' | 'title' | 'summary' | 'picture' | 'parts'>,
): Offer => ({
  categoryId: SIMS,
  kind: 'SIMPLAN',
  level: 'SUBSCRIPTION',
  price: 25,
  period: 'ONETIME',
  validityInDays: 0,
  allowances: [],
  ...offer,
});

/** A plan for such a card. */
const forOwnSim = (
  offer: Pick<Offer, 'id' | 'price' | 'title' | 'summary' | 'picture'> & { planId: string },
): Offer => {
  // planId is taken out because the rest is spread into the offer. Left in, it would end up there
  // as an extra field, and the compiler doesn't object to extra fields that arrive by a spread.
  const { planId, ...own } = offer;
  // The card in hand comes first in parts and the plan second: Smart 30 gets BND1000002 and
  // SRV1110002007. The price of 95 is the one passed in for the bundle; nothing is added up from
  // the parts.
  return {
    categoryId: SIMS,
    kind: 'SIMPLAN',
    level: 'SUBSCRIPTION',
    period: 'MONTHLY',
    validityInDays: 30,
    allowances: [],
    parts: [SIM_AT_HAND, planId],
    isForOwnSim: true,
    ...own,
  };
};

/** A line that is there already, with its number. */
const LINE = 'SRV1110000100';

/** A plan for such a line, on a card and as an eSIM. */
const forOwnNumber = (
  plan: Pick<Offer, 'price' | 'title' | 'summary' | 'picture'> & { planId: string },
  ids: readonly [card: string, eSim: string],
): Offer[] => {
  // As in forOwnSim, planId goes into parts and must not stay among the fields that are spread.
  // What remains, such as price and title, is the same for the card and the eSIM.
  const { planId, ...own } = plan;
  // The order of this pair decides which id goes where, so ids must hold the card's first and the
  // eSIM's second. For Smart 30, position 0 gives SRV1110010040 with the tag SIM, and position 1
  // gives SRV1110010050 with the tag ESIM. The tuple type asks for exactly two ids, so the
  // fallback isn't reached; it is there because an index that is a plain number may be typed as
  // possibly undefined.
  return [PHYSICAL_SIM, ESIM].map((sim, position) => ({
    categoryId: SIMS,
    kind: 'SIMPLAN',
    level: 'SUBSCRIPTION',
    period: 'MONTHLY',
    validityInDays: 30,
    allowances: [],
    parts: [sim, planId, LINE],
    tags: [sim === ESIM ? 'ESIM' : 'SIM'],
    isForOwnNumber: true,
    ...own,
    id: ids[position] ?? '',
  }));
};

/**
 * Rows that spread SIM do so first, so that their own fields win: the line replaces the kind
 * SIMCARD with MOBILE_LINE. The own mix lists 7 as another validity beside its 30 days, and
 * simSteps has sizes for both, with ids and prices of their own: 10 of ALW0002001 costs 35 for 30
 * days and 25 for 7. A further validity here would need its own sizes there.
 */
export const sims: Offer[] = [
  {
    ...SIM,
    id: PHYSICAL_SIM,
    isStocked: true,
    title: { en: 'SIM card', ar: 'شريحة' },
    summary: { en: 'Comes to your door.', ar: 'تصلك إلى بابك.' },
    picture: drawn('sim', 'coral'),
  },
  {
    ...SIM,
    id: ESIM,
    tags: ['ESIM'],
    title: { en: 'eSIM', ar: 'شريحة إلكترونية' },
    summary: { en: 'Ready in minutes.', ar: 'جاهزة خلال دقائق.' },
    picture: drawn('esim', 'coral'),
  },
  {
    ...SIM,
    id: SIM_AT_HAND,
    title: { en: 'Your SIM card', ar: 'شريحتك' },
    summary: { en: 'You have it already.', ar: 'لديك بالفعل.' },
    picture: drawn('sim', 'mint'),
  },
  forOwnSim({
    id: 'SRV1110010030',
    planId: 'SRV1110002007',
    price: 95,
    title: { en: 'Smart 30', ar: 'سمارت 30' },
    summary: { en: '30 GB and 300 minutes every month.', ar: '30 جيجابايت و300 دقيقة كل شهر.' },
    picture: drawn('voice', 'mint'),
  }),
  forOwnSim({
    id: 'SRV1110010031',
    planId: 'SRV1110002006',
    price: 80,
    title: { en: 'Tablet 50', ar: 'التابلت 50' },
    summary: { en: '50 GB for a tablet or a router.', ar: '50 جيجابايت للتابلت أو الراوتر.' },
    picture: drawn('data', 'coral'),
  }),
  {
    ...SIM,
    id: LINE,
    kind: 'MOBILE_LINE',
    title: { en: 'Mobile line', ar: 'خط جوال' },
    summary: { en: 'With its number.', ar: 'مع رقمه.' },
    picture: drawn('sim', 'sky'),
  },
  ...forOwnNumber(
    {
      planId: 'SRV1110002007',
      price: 95,
      title: { en: 'Smart 30', ar: 'سمارت 30' },
      summary: { en: '30 GB and 300 minutes every month.', ar: '30 جيجابايت و300 دقيقة كل شهر.' },
      picture: drawn('voice', 'mint'),
    },
    ['SRV1110010040', 'SRV1110010050'],
  ),
  ...forOwnNumber(
    {
      planId: 'SRV1110002005',
      price: 55.5,
      title: { en: 'Student 20', ar: 'الطالب 20' },
      summary: { en: '20 GB and 200 minutes for students.', ar: '20 جيجابايت و200 دقيقة للطلاب.' },
      picture: drawn('social', 'coral'),
    },
    ['SRV1110010041', 'SRV1110010051'],
  ),
  ...forOwnNumber(
    {
      planId: 'SRV1110002004',
      price: 35,
      title: { en: 'Unlimited calls', ar: 'مكالمات بلا حدود' },
      summary: {
        en: 'Call any Saudi number as long as you like.',
        ar: 'اتصل بأي رقم سعودي كما تشاء.',
      },
      picture: drawn('unlimited', 'plum'),
    },
    ['SRV1110010042', 'SRV1110010052'],
  ),
  {
    ...SIM,
    id: EITHER_SIM,
    variants: SIM_TYPES,
    title: { en: 'SIM or eSIM', ar: 'شريحة أو شريحة إلكترونية' },
    summary: { en: 'As you like.', ar: 'كما تحب.' },
    picture: drawn('sim', 'coral'),
  },

  {
    ...newLine({
      id: 'SRV1110010010',
      price: 95,
      title: { en: 'New line with Smart 30', ar: 'خط جديد مع سمارت 30' },
      summary: {
        en: '30 GB and 300 minutes, with a SIM or an eSIM.',
        ar: '30 جيجابايت و300 دقيقة مع شريحة أو شريحة إلكترونية.',
      },
      picture: drawn('sim', 'coral'),
    }),
    parts: [EITHER_SIM, 'SRV1110002007'],
    isFeatured: true,
    badge: LOVED,
  },
  {
    ...newLine({
      id: 'SRV1110010011',
      price: 80,
      title: { en: 'New line for a tablet', ar: 'خط جديد للتابلت' },
      summary: {
        en: '50 GB for everything that never rings.',
        ar: '50 جيجابايت لكل جهاز لا يرن.',
      },
      picture: drawn('sim', 'midnight'),
    }),
    parts: [EITHER_SIM, 'SRV1110002006'],
  },
  {
    ...newLine({
      id: 'SRV1110010012',
      price: 50,
      title: { en: 'New line, your own mix', ar: 'خط جديد كما تريده' },
      summary: {
        en: 'You say how much data and how many minutes.',
        ar: 'أنت تحدد البيانات والدقائق.',
      },
      picture: drawn('sim', 'mint'),
    }),
    parts: [EITHER_SIM, OWN_MIX],
  },
  {
    id: OWN_MIX,
    kind: 'BYOP',
    level: 'SUBSCRIPTION',
    price: 50,
    period: 'MONTHLY',
    validityInDays: 30,
    otherValidities: [7],
    title: { en: 'Your own mix', ar: 'باقتك كما تريد' },
    summary: { en: 'Data and minutes as you like them.', ar: 'بيانات ودقائق كما تحب.' },
    picture: drawn('data', 'coral'),
    allowances: [
      data('ALW0002001', 10),
      voice('ALW0002002', 100),
      data('ALW0002003', 'unlimited', SOCIAL_MEDIA),
    ],
  },

  swap({
    id: 'SRV1110010020',
    tags: ['SWAPSIMBNDL'],
    title: { en: 'New SIM card for your line', ar: 'شريحة بديلة لخطك' },
    summary: {
      en: 'Lost or broken? Your number moves to the new one.',
      ar: 'ضاعت أو تلفت؟ ينتقل رقمك إلى الشريحة الجديدة.',
    },
    picture: drawn('sim', 'sky'),
    parts: [PHYSICAL_SIM],
  }),
  swap({
    id: 'SRV1110010021',
    tags: ['SWAPESIMBNDL'],
    title: { en: 'From SIM card to eSIM', ar: 'من شريحة إلى شريحة إلكترونية' },
    summary: {
      en: 'The same number, without the card. Ready in minutes.',
      ar: 'نفس الرقم دون بطاقة، وجاهزة خلال دقائق.',
    },
    picture: drawn('esim', 'sky'),
    parts: [ESIM],
  }),
];

/** The sizes of what the customer mixes for a new line. */
export const simSteps: Step[] = [
  ...[
    { id: 'SRV1110010101', allowanceId: 'ALW0002001', amount: 10, price: 35 },
    { id: 'SRV1110010102', allowanceId: 'ALW0002001', amount: 30, price: 60 },
    { id: 'SRV1110010103', allowanceId: 'ALW0002001', amount: 60, price: 90 },
    { id: 'SRV1110010111', allowanceId: 'ALW0002002', amount: 100, price: 15 },
    { id: 'SRV1110010112', allowanceId: 'ALW0002002', amount: 300, price: 30 },
    { id: 'SRV1110010113', allowanceId: 'ALW0002002', amount: 600, price: 45 },
  ].map((step) => ({ ...step, validityInDays: 30 })),
  ...[
    { id: 'SRV1110010121', allowanceId: 'ALW0002001', amount: 3, price: 15 },
    { id: 'SRV1110010122', allowanceId: 'ALW0002001', amount: 10, price: 25 },
    { id: 'SRV1110010131', allowanceId: 'ALW0002002', amount: 30, price: 5 },
    { id: 'SRV1110010132', allowanceId: 'ALW0002002', amount: 100, price: 10 },
  ].map((step) => ({ ...step, validityInDays: 7 })),
];
