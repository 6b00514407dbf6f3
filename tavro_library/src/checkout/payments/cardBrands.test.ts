/*
 * Checks what the beginning of a card number tells, and that a mada card keeps the lengths of the
 * brand it counts as while its picture becomes mada's.
 */
import { findCardBrand, findCardPicture, isCardNumberValid } from './cardBrands';

test.each([
  ['4111 1111 1111 1111', 'visa', 16, 3, 'visa'],
  ['3782 822463 10005', 'american-express', 15, 4, 'american-express'],
  // mada cards that also count as others', or as nobody's.
  ['5297 4125 0000 9004', 'mastercard', 16, 3, 'mada'],
  ['5888 4500 0000 0003', 'maestro', 16, 3, 'mada'],
  ['9682 0100 0000 0005', 'mada', 16, 3, 'mada'],
])('%s is a card of its brand', (number, type, numberLength, securityCodeLength, picture) => {
  expect(findCardBrand(number)).toMatchObject({ type, numberLength, securityCodeLength });
  expect(findCardPicture(number)).toBe(picture);
  expect(isCardNumberValid(number)).toBe(true);
});

test('a number that could be anybody’s has no brand yet', () => {
  // Several brands have numbers that begin with 5, so one digit settles nothing.
  expect([findCardBrand(''), findCardBrand('5'), findCardPicture('5')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
