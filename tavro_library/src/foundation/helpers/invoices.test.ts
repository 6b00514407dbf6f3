import { LanguageEnum } from '../configuration/clientValues';
import { getMsisdnCategoryId, getPurchasedItemLabels, pickLanguageHalf } from './invoices';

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

test('a chosen number must say what it is, even if its category is unknown', () => {
  expect(getMsisdnCategoryId({ characteristics: [{ id: 'msisdnCategory', value: '7' }] })).toBe(
    '7',
  );
  expect(getMsisdnCategoryId({ characteristics: [] })).toBe('');
  expect(() => getMsisdnCategoryId({})).toThrow('Msisdn must have a related category id');
});
