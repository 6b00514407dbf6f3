/*
 * Sorts complaints into areas with narrower kinds below them, where both levels have a value and a
 * label in two languages.
 */
import type { Translated } from '../records/shop';

type Kind = { value: string; label: Translated };

/**
 * The Arabic label comes before the English one because the latter may be left out: the value then
 * serves as the English label.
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
