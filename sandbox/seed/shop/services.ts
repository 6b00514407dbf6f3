/*
 * Builds one list of offers for line services, numbers and recharges. A general builder fills in
 * the fields that such offers have in common, and two narrower ones, for classes of numbers and
 * for recharges of a fixed amount, go through it with their own category, kind and
 * characteristics. The list is put together once, when the module loads, with the rows made from
 * the number classes between the ported numbers and the recharges.
 */
import type { Offer } from '../../records/shop';
import { NUMBERS, RECHARGE } from './categories';
import { drawn } from './drawings';
import { type NumberClass, numberClasses } from './numbers';

/**
 * The four picked fields have no default in the builder, so leaving one out is a type error. The
 * rest of an offer is optional here.
 */
type Service = Pick<Offer, 'id' | 'price' | 'title' | 'summary'> & Partial<Offer>;

/**
 * The spread comes last so that what the caller gives wins: Call control passes MONTHLY, which
 * replaces ONETIME, and keeps the kind SERVICE and the coral picture. Moved to the top, it would
 * lose to the defaults.
 */
const service = (offer: Service): Offer => ({
  kind: 'SERVICE',
  level: 'SUBSCRIPTION',
  period: 'ONETIME',
  validityInDays: 0,
  picture: drawn('sim', 'coral'),
  allowances: [],
  ...offer,
});

/**
 * The offer's title is the same for each class, and the class's own title becomes the summary.
 * isPortIn is text and not a boolean, so a plain truth test would pass for 'false' too.
 */
const numbersOf = ({ id, inventoryGroup, numberClass, price, title }: NumberClass): Offer =>
  service({
    id,
    categoryId: NUMBERS,
    kind: 'MSISDN_NUMBER',
    price,
    title: { en: 'New number', ar: 'رقم جديد' },
    summary: title,
    characteristics: { inventoryGroup, isPortIn: 'false', numberClass },
  });

/**
 * One amount feeds the price, both titles and the characteristic, so they can't drift apart: 50
 * gives the price 50, "Recharge of SAR 50" and the text '50' as rechargeAmount. The two recharges
 * without a fixed amount have the price 0 and no rechargeAmount, and so call service directly.
 */
const recharge = (id: string, amount: number): Offer =>
  service({
    id,
    categoryId: RECHARGE,
    kind: 'RECHARGE',
    level: 'ACCOUNT',
    price: amount,
    title: { en: `Recharge of SAR ${amount}`, ar: `شحن بقيمة ${amount} ريال` },
    summary: { en: 'Into your balance at once.', ar: 'إلى رصيدك فورًا.' },
    characteristics: { rechargeType: 'Voucherless', rechargeAmount: String(amount) },
  });

/** What the app asks for by its id. */
export const services: Offer[] = [
  service({
    id: 'SRV1110006741',
    price: 9,
    period: 'MONTHLY',
    title: { en: 'Call control', ar: 'التحكم بالمكالمات' },
    summary: {
      en: 'Choose one of two lists, and put up to 20 numbers and countries on it.',
      ar: 'اختر إحدى القائمتين، وأضف إليها حتى 20 رقمًا ودولة.',
    },
    description: {
      en: '<p>A blocked list stops the numbers and countries that are on it.</p><p>An allowed list lets only those through.</p>',
      ar: '<p>قائمة الحظر توقف الأرقام والدول الموجودة فيها.</p><p>قائمة السماح لا تمرر إلا ما فيها.</p>',
    },
  }),
  service({
    id: 'SRV1110006554',
    price: 0,
    title: { en: 'No international calls', ar: 'حظر المكالمات الدولية' },
    summary: { en: 'This line stays in the country.', ar: 'يبقى هذا الخط داخل المملكة.' },
  }),
  service({
    id: 'SRV1110006555',
    price: 0,
    title: { en: 'No international messages', ar: 'حظر الرسائل الدولية' },
    summary: { en: 'Messages stay in the country.', ar: 'تبقى الرسائل داخل المملكة.' },
  }),
  service({
    id: 'SRV1110005546',
    price: 25,
    title: { en: 'Transfer of a line', ar: 'نقل ملكية الخط' },
    summary: { en: 'The number gets a new owner.', ar: 'يصبح للرقم مالك جديد.' },
  }),
  service({
    id: 'SRV1110007066',
    price: 25,
    title: { en: 'A number comes back', ar: 'استعادة رقم' },
    summary: { en: 'For a line that was ended.', ar: 'لخط تم إلغاؤه.' },
  }),

  service({
    id: 'SRV1002767',
    categoryId: NUMBERS,
    kind: 'MSISDN_NUMBER',
    price: 0,
    title: { en: 'Port-In Number', ar: 'رقم من مشغل آخر' },
    summary: { en: 'Keep your number.', ar: 'احتفظ برقمك.' },
    characteristics: {
      isPortIn: 'true',
      donorOperator_list: [
        { value: 'RABT', description: 'Rabt' },
        { value: 'NAJD', description: 'Najd Mobile' },
        { value: 'SAHIL', description: 'Sahil Telecom' },
        { value: 'WAHA', description: 'Waha' },
        { value: 'DURRA', description: 'Durra Mobile' },
        { value: 'MARJAN', description: 'Marjan' },
      ],
    },
  }),
  service({
    id: 'SRV1002768',
    categoryId: NUMBERS,
    kind: 'MSISDN_NUMBER',
    price: 0,
    title: { en: 'VEK Number', ar: 'رقم VEK' },
    summary: { en: 'Keep your VEK number.', ar: 'احتفظ برقم VEK.' },
    characteristics: { isPortIn: 'true', donorOperator: 'ALCORVEL' },
  }),
  ...numberClasses.map(numbersOf),

  recharge('SRV1110009020', 20),
  recharge('SRV1110009050', 50),
  recharge('SRV1110009100', 100),
  recharge('SRV1110009200', 200),
  service({
    id: 'SRV1110009001',
    categoryId: RECHARGE,
    kind: 'RECHARGE',
    level: 'ACCOUNT',
    price: 0,
    title: { en: 'Recharge', ar: 'شحن الرصيد' },
    summary: { en: 'From SAR 10.', ar: 'ابتداءً من 10 ريالات.' },
    characteristics: { rechargeType: 'Voucherless' },
  }),
  service({
    id: 'SRV1110009002',
    categoryId: RECHARGE,
    kind: 'RECHARGE',
    level: 'ACCOUNT',
    price: 0,
    title: { en: 'Recharge with a card', ar: 'شحن ببطاقة' },
    summary: { en: 'With the code of a recharge card.', ar: 'برمز بطاقة الشحن.' },
    characteristics: { rechargeType: 'VoucherBased' },
  }),
];
