import type { Translated } from '../../records/shop';

/** What the shop says of each way to pay. */
export const paymentMethods: Record<string, Translated> = {
  CC: { en: 'Credit card', ar: 'بطاقة ائتمان' },
  DC: { en: 'mada card', ar: 'بطاقة مدى' },
  APPLEPAY: { en: 'Apple Pay', ar: 'أبل باي' },
  WALLET: { en: 'Account balance', ar: 'رصيد الحساب' },
  VEKPAY: { en: 'VekPay', ar: 'فيك باي' },
  DELIVERY: { en: 'Pay on delivery', ar: 'الدفع عند الاستلام' },
  LOYAL: { en: 'Mirel points', ar: 'نقاط ميريل' },
};
