/*
 * Holds the choices for a ticket's fields and, apart from them, the complaint types with their
 * area codes and sub-types. The choices are keyed by field, and those for case_creator_c are made
 * from the agents once, when the module loads.
 */
import type { Translated } from '../records/shop';
import { agents } from './agents';

type Choice = { name: string; value: string; label: Translated };

/**
 * The English text is both value and label, so rewording a label changes the value too: P1 has the
 * value High. For agents the email comes first, and their name fills value and both labels.
 */
const choice = (name: string, en: string, ar: string): Choice => ({
  name,
  value: en,
  label: { en, ar },
});

/** What the fields of a ticket can be set to, by the names that the server has for them. */
export const ticketChoices: Record<string, Choice[]> = {
  status: [
    choice('open', 'Open', 'مفتوحة'),
    choice('Closed', 'Closed', 'مغلقة'),
    choice('Re_Opened', 'Opened again', 'أُعيد فتحها'),
  ],
  priority: [choice('P1', 'High', 'عالية'), choice('P3', 'Low', 'منخفضة')],
  case_queue_c: [
    choice('Tavro_Level_1', 'First line', 'الخط الأول'),
    choice('Tavro_Level_2', 'Second line', 'الخط الثاني'),
  ],
  type: [choice('Complaint', 'Complaint', 'شكوى'), choice('Request', 'Request', 'طلب')],
  source: [choice('TAVROCARE', 'Care', 'خدمة العملاء'), choice('TAVROAPP', 'App', 'التطبيق')],
  case_creator_c: agents.map(({ email, name }) => choice(email, name, name)),
};

type Kind = { value: string; label: Translated };

/**
 * Arabic comes before English here, the other way round from choice. Both are strings, so swapped
 * arguments would still compile.
 */
const kind = (value: string, ar: string, en = value): Kind => ({ value, label: { en, ar } });

/** The complaints that the regulator hears, as it sorts them. */
export const complaintTypes: (Kind & { areaCode: string; subTypes: Kind[] })[] = [
  {
    ...kind('Network', 'الشبكة', 'Network and coverage'),
    areaCode: 'A1',
    subTypes: [
      kind('Service Poor Quality', 'ضعف جودة الخدمة', 'Poor quality'),
      kind('Service disconnection', 'انقطاع الخدمة', 'No service'),
      kind('Slow answers', 'بطء الرد', 'Nobody answers'),
    ],
  },
  {
    ...kind('Billing', 'الفواتير', 'Bills and balance'),
    areaCode: 'A2',
    subTypes: [
      kind('Deduction from Credit', 'خصم من الرصيد', 'Balance was taken'),
      kind('No balance Increase After Recharge', 'لم يزد الرصيد بعد الشحن', 'Recharge got lost'),
    ],
  },
];
