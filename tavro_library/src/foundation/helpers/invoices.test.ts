/*
 * Checks the readers that take names, rows, number categories and lines out of invoices and basket
 * products. Most work on their arguments alone; getNamedMsisdn also reads the session store, so
 * its test has to fill that first, and the one subscription stays there for whatever runs later.
 */
import { LanguageEnum } from '../configuration/clientValues';
import { getSession, setSession } from '../session/sessionStore';
import type { AccountSubscription } from '../session/userSession';
import {
  getMsisdnCategoryId,
  getNamedMsisdn,
  getPurchasedItemLabels,
  pickLanguageHalf,
} from './invoices';

// The last name has no separator, so its second half is undefined and the whole name is used.
test.each([
  ['Tavro Plus | تافرو بلس', LanguageEnum.EN, 'Tavro Plus'],
  ['Tavro Plus | تافرو بلس', LanguageEnum.AR, 'تافرو بلس'],
  ['Tavro Plus', LanguageEnum.AR, 'Tavro Plus'],
])('"%s" reads in "%s" as "%s"', (name, language, expected) => {
  expect(pickLanguageHalf(name, language)).toBe(expected);
});

test('the number whose SIM is swapped is no item of the purchase', () => {
  const itemRows = [
    { label: 'eSIM' },
    { label: '966512345678', esimSwapNumberInfo: { msisdn: '966512345678' } },
  ];
  expect(getPurchasedItemLabels({ invoiceDetails: { itemRows } })).toEqual(['eSIM']);
});

// An empty list finds no category and gives ''; only a missing list throws.
test('a chosen number must say what it is, even if its category is unknown', () => {
  expect(getMsisdnCategoryId({ characteristics: [{ id: 'msisdnCategory', value: '7' }] })).toBe(
    '7',
  );
  expect(getMsisdnCategoryId({ characteristics: [] })).toBe('');
  expect(() => getMsisdnCategoryId({})).toThrow('Msisdn must have a related category id');
});

test('the only line of a customer is named beside a new one', () => {
  const line = { msisdn: '966500000010' } as AccountSubscription;
  setSession({ ...getSession(), accountSubscriptions: [line] });
  const minutes = { relatedEntity: [{ id: line.msisdn, type: 'msisdn' }] };
  expect(getNamedMsisdn(minutes, [{ product: minutes }])).toBeUndefined();
  // The empty product has no number, so not every item is for the same line.
  expect(getNamedMsisdn(minutes, [{ product: minutes }, { product: {} }])).toBe(line.msisdn);
});
