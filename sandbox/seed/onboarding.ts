/*
 * Lists the introduction slides, from the welcome to the offer of help, each with a title, a text
 * and a picture.
 */
import { picture } from '../pictures';

/**
 * No type is declared, so the shape is inferred from the entries. A misspelt or forgotten key
 * isn't reported here, only where a reader of the list depends on it.
 */
export const onboarding = [
  {
    title: { en: 'Welcome to Tavro', ar: 'أهلًا بك في تافرو' },
    description: {
      en: 'Your lines, plans and balance in one place.',
      ar: 'خطوطك وباقاتك ورصيدك في مكان واحد.',
    },
    fileAsset: picture('onboarding/welcome.svg'),
  },
  {
    title: { en: 'A plan that fits you', ar: 'باقة على مقاسك' },
    description: {
      en: 'Take more data or fewer minutes, and change your mind any time.',
      ar: 'زد البيانات أو قلّل الدقائق، وغيّر رأيك متى شئت.',
    },
    fileAsset: picture('onboarding/plan.svg'),
  },
  {
    title: { en: 'Bring the family', ar: 'اجمع عائلتك' },
    description: {
      en: 'Add lines to your account and share what you have.',
      ar: 'أضف خطوطًا إلى حسابك وشارك ما لديك.',
    },
    fileAsset: picture('onboarding/family.svg'),
  },
  {
    title: { en: 'We are here to help', ar: 'نحن هنا لمساعدتك' },
    description: {
      en: 'Ask us in the app, day or night.',
      ar: 'تواصل معنا من التطبيق ليلًا أو نهارًا.',
    },
    fileAsset: picture('onboarding/help.svg'),
  },
];
