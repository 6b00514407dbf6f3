import type { Translated } from '../records/shop';

/** Why orders are called off: the app has a text for each value, agents see the name. */
export const cancellationReasons: { code: string; value: string; name: Translated }[] = [
  {
    code: 'CR01',
    value: 'changedMind',
    name: { en: 'I changed my mind', ar: 'غيّرت رأيي' },
  },
  {
    code: 'CR02',
    value: 'takesTooLong',
    name: { en: 'It takes too long', ar: 'يستغرق وقتًا طويلًا' },
  },
  {
    code: 'CR03',
    value: 'orderedByMistake',
    name: { en: 'I ordered by mistake', ar: 'طلبته بالخطأ' },
  },
  {
    code: 'CR04',
    value: 'betterOffer',
    name: { en: 'I found a better offer', ar: 'وجدت عرضًا أفضل' },
  },
  { code: 'CR05', value: 'other', name: { en: 'Another reason', ar: 'سبب آخر' } },
];
