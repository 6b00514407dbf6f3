/*
 * Holds what a ticket's category and its other fields can be set to, with labels in English and
 * Arabic. Small builders make the entries, and shared lists keep the commercial and fraudulent
 * kinds alike. The categories nest by name, because a value under one key can be a key itself:
 * Complaint leads to Network, and Network to No coverage. Fraud is no key, so looking it up gives
 * undefined, which the Record type doesn't show.
 */
import type { Translated } from '../records/shop';

type Category = {
  value: string;
  label: Translated;
  /** What tickets hold, if not the value. */
  code?: string;
};

/**
 * The English label falls back to the value, so Network needs two arguments, while Sender passes a
 * third to be shown in other words.
 */
const category = (value: string, ar: string, en = value): Category => ({
  value,
  label: { en, ar },
});

/**
 * Both kinds of calls hold this very array, and senders copies its entries, so a change here
 * reaches messages too.
 */
const numbers = [
  category('Local Number', 'رقم جوال محلي', 'A Saudi mobile number'),
  category('Local Landline', 'رقم ثابت محلي', 'A Saudi landline'),
  category('International Number', 'رقم دولي', 'A number from abroad'),
];

const senders = [
  category('Sender', 'مرسل باسم', 'A name, no number'),
  ...numbers,
  category('Whatsapp Local Number', 'واتساب من رقم محلي', 'WhatsApp, from a Saudi number'),
  category('Whatsapp International Number', 'واتساب من رقم دولي', 'WhatsApp, from abroad'),
];

/** What each category of tickets divides into. */
export const ticketCategories: Record<string, Category[]> = {
  'Commercial Calls': numbers,
  'Fraudulent Calls': numbers,
  'Commercial Message': senders,
  'Fraudulent Message': senders,
  Complaint: [
    category('Network', 'الشبكة'),
    category('Billing', 'الفواتير'),
    category('Fraud', 'احتيال'),
  ],
  Request: [category('Account', 'الحساب'), category('SIM', 'الشريحة')],
  Network: [category('No coverage', 'لا توجد تغطية'), category('Slow data', 'بيانات بطيئة')],
  Billing: [category('Wrong amount', 'مبلغ غير صحيح'), category('Paid twice', 'دفع مكرر')],
  Account: [category('Change of details', 'تغيير البيانات')],
  SIM: [category('Lost SIM', 'شريحة مفقودة')],
};

/**
 * Keeps the code beside the value: "In progress" has the code in_progress.
 */
const coded = (code: string, value: string, ar: string): Category => ({
  code,
  ...category(value, ar),
});

/** What the other fields of a ticket can be set to. */
export const ticketFields: Record<string, Category[]> = {
  status: [
    coded('open', 'Open', 'مفتوحة'),
    coded('in_progress', 'In progress', 'قيد المعالجة'),
    coded('closed', 'Closed', 'مغلقة'),
    coded('Re_Opened', 'Opened again', 'أُعيد فتحها'),
  ],
  priority: [
    coded('P1', 'High', 'عالية'),
    coded('P2', 'Medium', 'متوسطة'),
    coded('P3', 'Low', 'منخفضة'),
  ],
  case_queue_c: [
    coded('Velmora_Level_2', 'Customers', 'العملاء'),
    coded('Tavro_Level_2', 'Second line', 'المستوى الثاني'),
  ],
  type: [category('Complaint', 'شكوى'), category('Request', 'طلب')],
  source: [
    coded('TAVROAPP', 'App', 'التطبيق'),
    coded('TAVROWEB', 'Website', 'الموقع'),
    coded('TAVROCARE', 'Agent', 'موظف الخدمة'),
  ],
  case_creator_c: [coded('care', 'Customer care', 'خدمة العملاء')],
};
