/*
 * Loads the served texts into i18next and checks which word form it picks for a number in English
 * and Arabic.
 */
import { createInstance } from 'i18next';
import { textService } from './texts';

// Forms stand in the order of the counts 1, 2, 5, 18 and 100, which in Arabic fall under one, two,
// few, many and other.
test.each([
  ['en', 'calendar.days', ['1 day', '2 days', '5 days', '18 days', '100 days']],
  ['ar', 'calendar.days', ['يوم واحد', 'يومان', '5 أيام', '18 يومًا', '100 يوم']],
  ['en', 'currency.MRP', ['point', 'points', 'points', 'points', 'points']],
  ['ar', 'currency.MRP', ['نقطة', 'نقطة', 'نقاط', 'نقطة', 'نقطة']],
  ['en', 'common.plans.text.vas', ['service', 'services', 'services', 'services', 'services']],
  ['ar', 'common.plans.text.vas', ['خدمة', 'خدمة', 'خدمات', 'خدمة', 'خدمة']],
])('in %s, %s takes the form of its number', async (language, key, forms) => {
  const texts = await (await textService().request(`/translation/${language}/app`)).json();
  const translations = createInstance();
  // Format v3 looks for endings such as _plural and _3. Separators are off because calendar.days
  // is one flat key.
  await translations.init({
    lng: language,
    resources: { [language]: { app: texts } },
    ns: ['app'],
    defaultNS: 'app',
    compatibilityJSON: 'v3',
    keySeparator: false,
    nsSeparator: false,
  });
  expect(
    [1, 2, 5, 18, 100].map((count) => translations.t(key, { count, context: 'unit' })),
  ).toEqual(forms);
});
