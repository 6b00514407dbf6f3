import type { Translated } from '../records/shop';

/** Short answers that the search finds. */
export const helpTopics: { id: string; question: Translated; answer: Translated }[] = [
  {
    id: 'HELP-01',
    question: { en: 'Install an eSIM', ar: 'تثبيت الشريحة الإلكترونية' },
    answer: {
      en: 'After the purchase, press “Install” in the app and let the phone add the new plan.',
      ar: 'بعد الشراء، اضغط على «تثبيت» في التطبيق ثم اسمح للهاتف بإضافة الباقة الجديدة.',
    },
  },
  {
    id: 'HELP-02',
    question: { en: 'Change your plan', ar: 'تغيير الباقة' },
    answer: {
      en: 'Open your plan on the first page and choose another size. More counts at once, less from the next cycle.',
      ar: 'افتح باقتك في الصفحة الأولى واختر حجمًا آخر. الزيادة تسري فورًا، والتقليل من الدورة التالية.',
    },
  },
  {
    id: 'HELP-03',
    question: { en: 'Recharge a line', ar: 'شحن خط' },
    answer: {
      en: 'With a payment card, from your balance or with a recharge card, for yourself or for somebody else.',
      ar: 'ببطاقة دفع أو من رصيدك أو ببطاقة شحن، لك أو لشخص آخر.',
    },
  },
  {
    id: 'HELP-04',
    question: { en: 'Keep your number', ar: 'الاحتفاظ برقمك' },
    answer: {
      en: 'Your number comes along from another operator within a day. Choose it when you buy a new line.',
      ar: 'ينتقل رقمك من مشغّل آخر خلال يوم. اختره عند شراء خط جديد.',
    },
  },
  {
    id: 'HELP-05',
    question: { en: 'Use your line abroad', ar: 'استخدام خطك في السفر' },
    answer: {
      en: 'Add a roaming package before you leave, and switch on data roaming in the settings of your phone.',
      ar: 'أضف باقة تجوال قبل السفر، وفعّل تجوال البيانات من إعدادات هاتفك.',
    },
  },
];
