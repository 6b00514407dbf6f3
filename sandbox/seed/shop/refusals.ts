/*
 * Keeps one private table of products, each with the refusal it earns, and hands it out in two
 * halves. One half turns the rows into complete offers that share a price, a period and a picture,
 * and leaves the refusal out. The other finds the refusal again by the product's id. That id is
 * the only link between the halves, so both have to go on reading the same table.
 */
import type { Offer, Translated } from '../../records/shop';
import { drawn } from './drawings';

export type Refusal = {
  code: string;
  /**
   * Set on SCM-010 alone. The other rows leave it undefined, so a reader has to allow for that.
   */
  type?: 'warning';
  /** What the message is about, where that isn't the product. */
  about?: string;
  /**
   * Tells apart rows that share a code: SRV1110099009 and SRV1110099109 both carry SCM-009, and
   * just the second has a reference code.
   */
  referenceCode?: string;
};

type RefusedOffer = { id: string; title: Translated; summary: Translated; refusal: Refusal };

/** Products that the shop doesn't list and that a cart never takes, one for each way to say so. */
const refused: RefusedOffer[] = [
  {
    id: 'SRV1110099006',
    title: { en: 'Test line', ar: 'خط تجريبي' },
    summary: { en: 'Of no matter to the customer.', ar: 'لا يهم العميل.' },
    refusal: { code: 'SCM-006' },
  },
  {
    id: 'SRV1110099007',
    title: { en: 'Fleet tariff', ar: 'باقة الأساطيل' },
    summary: { en: 'Not to be bought with anything else.', ar: 'لا تُشترى مع غيرها.' },
    refusal: { code: 'SCM-007' },
  },
  {
    id: 'SRV1110099008',
    title: { en: 'Second SIM', ar: 'شريحة ثانية' },
    summary: { en: 'Needs a line of its own.', ar: 'تحتاج إلى خط خاص بها.' },
    refusal: { code: 'SCM-008' },
  },
  {
    id: 'SRV1110099009',
    title: { en: 'Night data', ar: 'بيانات الليل' },
    summary: { en: 'Only beside a plan with data.', ar: 'فقط مع باقة بيانات.' },
    refusal: { code: 'SCM-009' },
  },
  {
    id: 'SRV1110099109',
    title: { en: 'Old roaming pack', ar: 'باقة تجوال قديمة' },
    summary: { en: 'Checked by a system that is gone.', ar: 'يتحقق منها نظام لم يعد موجودًا.' },
    refusal: { code: 'SCM-009', referenceCode: 'DATAOBJ_ERR_0001' },
  },
  {
    id: 'SRV1110099010',
    title: { en: 'Early renewal', ar: 'تجديد مبكر' },
    summary: { en: 'Ends the plan that you have.', ar: 'ينهي باقتك الحالية.' },
    refusal: { code: 'SCM-010', type: 'warning' },
  },
  {
    id: 'SRV1110099011',
    title: { en: 'Family watch', ar: 'ساعة العائلة' },
    summary: { en: 'One for each account.', ar: 'واحدة لكل حساب.' },
    refusal: { code: 'SCM-011' },
  },
  {
    id: 'SRV1110099021',
    title: { en: 'Half a plan', ar: 'نصف باقة' },
    summary: { en: 'Less than you have now.', ar: 'أقل مما لديك الآن.' },
    refusal: { code: 'SCM-021' },
  },
  {
    id: 'SRV1110099022',
    title: { en: 'Balance correction', ar: 'تصحيح الرصيد' },
    summary: { en: 'More than the balance holds.', ar: 'أكثر من الرصيد.' },
    refusal: { code: 'SCM-022', about: 'rechargeAmount' },
  },
  {
    id: 'SRV1110099023',
    title: { en: 'Welcome phone', ar: 'هاتف الترحيب' },
    summary: { en: 'For those who have none from us yet.', ar: 'لمن لم يحصل على هاتف منا بعد.' },
    refusal: { code: 'SCM-023' },
  },
  {
    id: 'SRV1110099024',
    title: { en: 'Staff plan', ar: 'باقة الموظفين' },
    summary: { en: 'For people who work at Tavro.', ar: 'لموظفي تافرو.' },
    refusal: { code: 'SCM-024' },
  },
  {
    id: 'SRV1110099099',
    title: { en: 'Satellite minutes', ar: 'دقائق فضائية' },
    summary: { en: 'Refused for a reason of its own.', ar: 'مرفوضة لسبب خاص.' },
    refusal: { code: 'SCM-099' },
  },
];

/**
 * An offer from this list doesn't show that it is refused, since only id, title and summary are
 * taken from the row; findRefusal has to be asked with its id.
 */
export const refusedOffers: Offer[] = refused.map(({ id, title, summary }) => ({
  id,
  kind: 'PLAN',
  level: 'SUBSCRIPTION',
  price: 10,
  period: 'MONTHLY',
  validityInDays: 30,
  title,
  summary,
  picture: drawn('sim', 'midnight'),
  allowances: [],
}));

/**
 * Undefined means that the table has no such product, and a missing, null or unknown id gives the
 * same answer. For SRV1110099022 it gives SCM-022 about rechargeAmount.
 */
export const findRefusal = (offerId?: string | null) =>
  refused.find(({ id }) => id === offerId)?.refusal;
