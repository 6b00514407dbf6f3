/*
 * Holds the reasons that agents choose from, in one list for each kind of request. Three lists
 * share a shape of code, value and name; the reasons for refunds have just an id and a title, so
 * they can't be passed where a Reason is expected.
 */
import type { Translated } from '../records/shop';

/** What an agent can give as the reason, by the lists that the portal asks for. */
type Reason = { code: string; value: string; name: Translated };

export const walletReasons: Reason[] = [
  { code: 'WA01', value: 'compensations', name: { en: 'Compensation', ar: 'تعويض' } },
  { code: 'WA02', value: 'refund', name: { en: 'Refund', ar: 'استرداد' } },
  { code: 'WA03', value: 'faulty_charge', name: { en: 'Wrong charge', ar: 'خصم خاطئ' } },
  { code: 'WA04', value: 'others', name: { en: 'Another reason', ar: 'سبب آخر' } },
];

export const compensationReasons: Reason[] = [
  { code: 'CO01', value: 'Bad network', name: { en: 'Bad network', ar: 'ضعف الشبكة' } },
  { code: 'CO02', value: 'Late delivery', name: { en: 'Late delivery', ar: 'تأخر التوصيل' } },
];

/**
 * The codes are in lower case here, unlike WA01 or CO01, which matters wherever they are compared.
 */
export const reactivationReasons: Reason[] = [
  { code: 'rr01', value: 'Ended by mistake', name: { en: 'Ended by mistake', ar: 'أُنهي بالخطأ' } },
  {
    code: 'rr07',
    value: 'Ended by an officer',
    name: { en: 'Ended by an officer', ar: 'أنهاه مسؤول' },
  },
];

export const refundReasons = [
  { id: 'notUsed', title: { en: 'The plan was never used', ar: 'لم تُستخدم الباقة' } },
  { id: 'wrongPlan', title: { en: 'The wrong plan was sold', ar: 'بيعت باقة خاطئة' } },
];
