/*
 * Lists the cards and codes that are sold for money, and the rewards that cost loyalty points.
 * Recharge cards come from voucher, which gives each value the same texts and the same group of
 * variants, so that any one of them leads to the others. Rewards come from forPoints, which fills
 * in defaults that an entry may replace. Both helpers and VALUES have to stand above the lists,
 * which call them while the module loads.
 */
import type { Offer, VariantGroup } from '../../records/shop';
import { data, voice } from './allowances';
import { CARDS, POINTS } from './categories';
import { type Colour, drawn, type Shape } from './drawings';

/** All its values are sold as one product. */
export const RECHARGE_CARD = 'SRV1110003100';

/**
 * The ids come from the position: 20 is first and gets SRV1110003101, 50 gets SRV1110003102. The
 * vouchers in the list below repeat these ids, prices and colours by hand, so a new value has to
 * be added in both places. A fourth one would also fall back to mint unless it gets a colour.
 */
const VALUES: VariantGroup = {
  differIn: 'VALUE',
  title: { en: 'Value', ar: 'القيمة' },
  options: [20, 50, 100].map((value, position) => ({
    label: { en: `SAR ${value}`, ar: `${value} ريال` },
    picture: drawn('card', (['mint', 'coral', 'midnight'] as const)[position] ?? 'mint'),
    offerId: `SRV111000310${position + 1}`,
  })),
};

/** A voucher for each value, all of one kind. */
const voucher = (id: string, price: number, colour: Colour): Offer => ({
  id,
  categoryId: CARDS,
  kind: 'CARDSNCODES',
  level: 'ACCOUNT',
  price,
  period: 'ONETIME',
  validityInDays: 0,
  isGift: true,
  title: { en: 'Recharge card', ar: 'بطاقة شحن' },
  summary: {
    en: 'A code to recharge any Tavro line, yours or a friend’s.',
    ar: 'رمز لشحن أي خط من تافرو، لك أو لمن تحب.',
  },
  picture: drawn('card', colour),
  varietyOf: RECHARGE_CARD,
  variants: VALUES,
  allowances: [],
});

/**
 * The look is either a shape with its colour, drawn here, or a finished picture, used as it is.
 */
const forPoints = (
  offer: Pick<Offer, 'id' | 'title' | 'summary' | 'points' | 'price'> &
    Partial<Offer> & { look: [Shape, Colour] | string },
): Offer => {
  // Takes look out, since it isn't a field of an offer and the spread below would carry it along
  // unreported.
  const { look, ...rest } = offer;
  // Defaults come first and the entry's own fields last, so the order decides which wins. Sada
  // Buds thus replaces the kind, the level and the 30 days.
  return {
    categoryId: POINTS,
    kind: 'REWARD',
    level: 'SUBSCRIPTION',
    period: 'ONETIME',
    validityInDays: 30,
    audience: 'EXISTING',
    picture: typeof look === 'string' ? look : drawn(...look),
    allowances: [],
    ...rest,
  };
};

/**
 * The three vouchers have to match VALUES in id, price and colour. The last entry differs from the
 * cards: it is a monthly subscription for a single line.
 */
export const cards: Offer[] = [
  voucher('SRV1110003101', 20, 'mint'),
  voucher('SRV1110003102', 50, 'coral'),
  voucher('SRV1110003103', 100, 'midnight'),
  {
    id: 'SRV1110003003',
    categoryId: CARDS,
    kind: 'CARDSNCODES',
    level: 'ACCOUNT',
    price: 21.99,
    period: 'ONETIME',
    validityInDays: 30,
    title: { en: 'Music for a month', ar: 'موسيقى لمدة شهر' },
    summary: { en: 'A code for a month of music.', ar: 'رمز لشهر من الموسيقى.' },
    picture: drawn('earbuds', 'plum'),
    allowances: [],
  },
  {
    id: 'SRV1110003110',
    categoryId: CARDS,
    kind: 'CARDSNCODES',
    level: 'ACCOUNT',
    price: 50,
    period: 'ONETIME',
    validityInDays: 0,
    isGift: true,
    title: { en: 'Games card', ar: 'بطاقة ألعاب' },
    summary: {
      en: 'SAR 50 for games, on the phone or the console.',
      ar: '50 ريالًا للألعاب على الجوال أو جهاز الألعاب.',
    },
    picture: drawn('card', 'plum'),
    allowances: [],
  },
  {
    id: 'SRV1110003111',
    categoryId: CARDS,
    kind: 'SUBSCRIPTION',
    level: 'SUBSCRIPTION',
    price: 29,
    period: 'MONTHLY',
    validityInDays: 30,
    opensPage: 'films',
    title: { en: 'Films and series', ar: 'أفلام ومسلسلات' },
    summary: {
      en: 'Billed with your line. Leave whenever you like.',
      ar: 'يُضاف إلى فاتورة خطك، وتلغيه متى شئت.',
    },
    picture: drawn('tablet', 'plum'),
    allowances: [],
  },
];

/**
 * Each reward has a number of points and a price besides. Those with an allowance build it
 * themselves, as the default is an empty list.
 */
export const pointsOffers: Offer[] = [
  forPoints({
    id: 'SRV1110003201',
    kind: 'ALLOWANCE_ADDON',
    points: 300,
    price: 10,
    title: { en: '2 GB for a week', ar: '2 جيجابايت لأسبوع' },
    summary: { en: 'Data for your line.', ar: 'بيانات لخطك.' },
    look: drawn('data', 'coral'),
    validityInDays: 7,
    allowances: [data('ALW3201001', 2)],
  }),
  forPoints({
    id: 'SRV1110003202',
    kind: 'ALLOWANCE_ADDON',
    points: 250,
    price: 8,
    title: { en: '60 minutes', ar: '60 دقيقة' },
    summary: { en: 'To any Saudi number.', ar: 'إلى أي رقم سعودي.' },
    look: drawn('voice', 'mint'),
    allowances: [voice('ALW3202001', 60)],
  }),
  forPoints({
    id: 'SRV1110003203',
    points: 500,
    price: 18,
    title: { en: 'Coffee for two', ar: 'قهوة لشخصين' },
    summary: {
      en: 'In 120 cafés from Jeddah to Dammam.',
      ar: 'في 120 مقهى من جدة إلى الدمام.',
    },
    look: ['cup', 'coral'],
  }),
  forPoints({
    id: 'SRV1110003204',
    kind: 'MOBILEDEVICE',
    level: 'ACCOUNT',
    points: 9000,
    price: 349,
    title: { en: 'Sada Buds', ar: 'سماعات صدى' },
    summary: { en: 'In midnight blue, to your door.', ar: 'باللون الكحلي، تصلك إلى بابك.' },
    look: ['earbuds', 'midnight'],
    isStocked: true,
    validityInDays: 0,
  }),
];
