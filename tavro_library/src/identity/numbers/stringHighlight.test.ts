/*
 * Each case writes the highlighted parts in square brackets and joins everything, so one string
 * shows both that no text is lost and where the cuts fall.
 */
import { stringHighlight } from './stringHighlight';

test.each([
  [{ sentence: '553', highlight: '53' }, '5[53]'],
  [{ sentence: '553', highlight: '55' }, '[55]3'],
  [{ sentence: '553', highlight: '53', minHightlightLength: 3 }, '553'],
  [{ sentence: 'AbC', highlight: 'b' }, 'A[b]C'],
  [{ sentence: 'AbC', highlight: 'B', caseSensitive: true }, 'AbC'],
  [{ sentence: '5555', highlight: '55' }, '[55][55]'],
  [{ sentence: '5.5', highlight: '.' }, '5[.]5'],
  [{ sentence: '', highlight: '5' }, ''],
])('%j', (input, marked) => {
  const parts = stringHighlight(input).map((part) =>
    part.highlight ? `[${part.text}]` : part.text,
  );
  expect(parts.join('')).toBe(marked);
});
