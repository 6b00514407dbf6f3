/*
 * Checks two ways of writing a query, one for nested records and one as forms are sent, and the
 * reading of a query from an address.
 */
import { mapSearchParamsFromObj, parseUrlForQueryStringParams, toQueryString } from './queryTexts';

test('joins the names of nested records and encodes every part', () => {
  const filter = { type: 'sms', tags: ['a&b', 'é'], until: undefined, none: {} };
  expect(toQueryString({ filter, page: 2 })).toBe(
    'filter.type=sms&filter.tags.0=a%26b&filter.tags.1=%C3%A9&page=2',
  );
});

// The later `status` wins, `a%20b` stays encoded, and "#top" is no part of the last value.
test.each([
  [
    'https://tavro.test/return?status=18&name=a%20b&empty=&status=14#top',
    { status: '14', name: 'a%20b', empty: '' },
  ],
  ['https://tavro.test/return', {}],
])('reads the query of %s', (address, expected) => {
  expect(parseUrlForQueryStringParams(address)).toEqual(expected);
});

test('encodes a form as a browser does', () => {
  const form = { name: "Huda (Ali)'s ~*plan*~!", 'a b': 'ü&=+', page: 0 };
  // `URLSearchParams` sets the measure; 0 must stay while `missing` is dropped.
  const expected = new URLSearchParams(Object.entries(form).map((pair) => pair.map(String)));
  expect(mapSearchParamsFromObj({ ...form, missing: undefined })).toBe(expected.toString());
});
