/*
 * Turns an offer into the texts and pictures of its detail view, in English or Arabic. The
 * allowances are settled first, from the offer itself or from its parts, and the card lines, the
 * first tab, the benefits and the carrousel are then all worded from that one list by the same
 * function, so that they agree on every amount. Nothing is stored: the result is built anew on
 * each call.
 */
import { findOffer, steps } from './catalogue';
import { picture } from './pictures';
import type { Allowance, Offer, Translated } from './records/shop';

const UNITS: Record<Allowance['kind'], Translated> = {
  Data: { en: 'GB', ar: 'جيجابايت' },
  Voice: { en: 'minutes', ar: 'دقيقة' },
  SMS: { en: 'messages', ar: 'رسالة' },
};

/** Where there is little room. */
const SHORT_UNITS = { ...UNITS, Voice: { en: 'min', ar: 'دقيقة' } };

const UNLIMITED: Translated = { en: 'Unlimited', ar: 'غير محدود' };
const UP_TO: Translated = { en: 'Up to', ar: 'حتى' };

export const ALLOWANCE_PICTURES: Record<Allowance['kind'], string> = {
  Data: 'allowances/data.svg',
  Voice: 'allowances/voice.svg',
  SMS: 'allowances/messages.svg',
};

/** "50 GB", or the most that the customer can choose. */
function describeAmount(
  { id, kind, amount }: Allowance,
  language: keyof Translated,
  units = UNITS,
) {
  // This has to come before the sum below, where Math.max would make NaN of the word.
  if (amount === 'unlimited') return UNLIMITED[language];
  // The steps belong to an allowance by its id. An amount of 10 with steps of 20 and 50 becomes
  // "Up to 50 GB", and without steps it stays "10 GB". The allowance's own amount is compared too,
  // so smaller steps can't lower the figure.
  const choices = steps.filter(({ allowanceId }) => allowanceId === id).map((step) => step.amount);
  const most = `${Math.max(amount, ...choices)} ${units[kind][language]}`;
  return choices.length > 0 ? `${UP_TO[language]} ${most}` : most;
}

/** In Arabic three to ten days are counted in another form than more. */
const describeDays = (days: number, language: keyof Translated) =>
  language === 'ar' ? `${days} ${days > 10 ? 'يومًا' : 'أيام'}` : `${days} days`;

const CHOSEN: Translated = { en: 'You choose', ar: 'أنت تختار' };

/** The few words that a plan has on its card: its name, what is in it, and what to do with it. */
const cardLinesOf = ({ kind, title, allowances }: Offer, language: keyof Translated) => ({
  subTitle: title[language],
  cardInfoLine1: [
    ...new Set(
      allowances
        .filter(({ inPlan }) => inPlan)
        // Of what the customer chooses, the data alone fill the line.
        .filter((_, position) => kind !== 'BYOP' || position === 0)
        .map((allowance) => describeAmount(allowance, language)),
    ),
  ].join(' · '),
  cardInfoLine2: kind === 'BYOP' ? CHOSEN[language] : undefined,
});

const listLines = (lines: string[]) =>
  `<ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`;

/** What the content server says of an offer beside its summary. */
export function detailsOf(offer: Offer, language: keyof Translated) {
  const { validityInDays, period, details = [], parts = [] } = offer;
  // For these offers their own allowances are passed over and those of their parts gathered, in
  // the order of the parts; an id that the catalogue doesn't know adds nothing.
  const allowances =
    offer.isForOwnSim || offer.isForOwnNumber
      ? parts.flatMap((id) => findOffer(id)?.allowances ?? [])
      : offer.allowances;
  const ownTabs = details.map(({ title, lines }) => ({
    title: title[language],
    body: listLines(lines.map((line) => line[language])),
  }));
  // Card lines, benefits and the carrousel's title are missing here, but its list is still there,
  // only empty.
  if (allowances.length === 0) return { tabs: ownTabs, carrousel: { carrouselItems: [] } };
  const isArabic = language === 'ar';
  const included = listLines(
    allowances.map(
      (allowance) => `${allowance.title[language]}: ${describeAmount(allowance, language)}`,
    ),
  );
  const days = describeDays(validityInDays, language);
  const validity = isArabic ? `صالحة لمدة ${days}.` : `Good for ${days}.`;
  // Goes with every period other than ONETIME.
  const renewal = isArabic
    ? 'تتجدد تلقائيًا حتى توقف التجديد.'
    : 'Renews by itself until you switch that off.';
  const end = isArabic ? 'تنتهي من تلقاء نفسها.' : 'Ends by itself.';
  // The card lines get the settled allowances in place of the offer's own, or an offer made of
  // parts would not show what its parts bring. Two allowances that are both "Unlimited" stand once
  // on the card, whose Set drops repeats, but separately in the tab and the benefits.
  return {
    ...cardLinesOf({ ...offer, allowances }, language),
    tabs: [
      { title: isArabic ? 'المزايا' : 'Included', body: included },
      {
        title: isArabic ? 'المدة' : 'Validity',
        body: `<p>${validity} ${period === 'ONETIME' ? end : renewal}</p>`,
      },
      ...ownTabs,
    ],
    productBenefits: allowances.map((allowance) => ({
      name: describeAmount(allowance, language),
      icon: picture(ALLOWANCE_PICTURES[allowance.kind]),
    })),
    carrousel: {
      title: isArabic ? 'في هذه الباقة' : 'In this plan',
      carrouselItems: allowances.map((allowance) => ({
        title: allowance.title[language],
        subTitle: describeAmount(allowance, language, SHORT_UNITS),
        image: picture(ALLOWANCE_PICTURES[allowance.kind]),
      })),
    },
  };
}
