import type { Translated } from '../../records/shop';

interface PaymentMethodText {
  title: Translated;
  /** In a few words, at the end of the line. */
  description?: Translated;
  isHighlighted?: boolean;
}

/** What the shop says of each way to pay. */
export const paymentMethods: Record<string, PaymentMethodText> = {
  CC: { title: { en: 'Credit card', ar: 'بطاقة ائتمان' } },
  DC: { title: { en: 'mada card', ar: 'بطاقة مدى' } },
  APPLEPAY: {
    title: { en: 'Apple Pay', ar: 'أبل باي' },
    description: { en: 'Fastest', ar: 'الأسرع' },
    isHighlighted: true,
  },
  WALLET: { title: { en: 'Account balance', ar: 'رصيد الحساب' } },
  VEKPAY: { title: { en: 'VekPay', ar: 'فيك باي' } },
  DELIVERY: { title: { en: 'Pay on delivery', ar: 'الدفع عند الاستلام' } },
  LOYAL: { title: { en: 'Mirel points', ar: 'نقاط ميريل' } },
};
