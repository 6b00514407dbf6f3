import { getDarkShade, getGiftboxSVG } from './getGiftboxSVG';

test.each([
  ['#FF6117', 'hsl(19, 100%, 46%)'],
  ['#F1F1F1', 'hsl(0, 0%, 80%)'],
  ['#0B1818', 'hsl(180, 37%, 6%)'],
  ['#00A5AE', 'hsl(183, 100%, 29%)'],
])('the shade of %s is %s', (color, shade) => {
  expect(getDarkShade(color)).toBe(shade);
});

test('a box without a ribbon shows none', () => {
  const colors = { packageColor: '#FF6117', ribbonPrimary: undefined, ribbonSecondary: undefined };
  expect(getGiftboxSVG(colors)).not.toContain('undefined');
});
