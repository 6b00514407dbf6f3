/*
 * Gives each channel a title and a description for the customer to choose by. The keys are the
 * library's own values of mediumType, so a contact preference finds its texts by its medium,
 * without any mapping.
 */
import type { ContactPreference } from 'tavro_library';
import type { Translated } from '../records/shop';

/**
 * Both texts hold both languages, so whoever reads them has to pick one.
 */
interface ChannelText {
  title: Translated;
  description: Translated;
}

/** What is said of each channel by which customers are written to. The app has their pictures. */
export const channelTexts: Record<ContactPreference['mediumType'], ChannelText> = {
  sms: {
    title: { en: 'Text message', ar: 'رسالة نصية' },
    description: { en: 'To your number, also without internet', ar: 'إلى رقمك، حتى دون إنترنت' },
  },
  email: {
    title: { en: 'Email', ar: 'البريد الإلكتروني' },
    description: { en: 'Invoices and longer letters', ar: 'الفواتير والرسائل الطويلة' },
  },
  push: {
    title: { en: 'In the app', ar: 'إشعارات التطبيق' },
    description: { en: 'Short notices on this phone', ar: 'إشعارات قصيرة على هذا الهاتف' },
  },
  whatsapp: {
    title: { en: 'WhatsApp', ar: 'واتساب' },
    description: { en: 'In the chat with Tavro', ar: 'في محادثتك مع تافرو' },
  },
  twitter: {
    title: { en: 'Twitter', ar: 'تويتر' },
    description: { en: 'As a direct message', ar: 'رسالة خاصة' },
  },
};
