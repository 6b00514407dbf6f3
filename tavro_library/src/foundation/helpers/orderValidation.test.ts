/*
 * One code is translated, a known reason passes unchanged, others give nothing.
 */
import { mapOrderValidationCode } from './orderValidation';

test.each([
  ['EOC_ERROR_0801', 'missingOrder'],
  ['PersonUnderAge', 'PersonUnderAge'],
  ['EOC_ERROR_0802', undefined],
])('reads the refusal %s as %s', (code, expected) => {
  expect(mapOrderValidationCode(code)).toBe(expected);
});
