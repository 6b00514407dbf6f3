/*
 * Checks the finished themes and the opacity helpers against literal colours. Each row of the
 * first table reads one path from both themes, so together the rows cover the kinds of entry a
 * theme can have: pairs, single colours, lists, the palette groups and the second generation. The
 * other tests guard the shared palette against the light theme's own teal, and the rounding and
 * limits of opacities.
 */
import { Colors } from './colors';
import { getColorWithOpacity, opacityToHex } from './opacity';
import { darkThemeV1, lightThemeV1, type Theme } from './themes';

// A row is a label, a reader, and what the reader must find in light and in dark. The readers are
// typed with `Theme`, so a path that is renamed fails in the compiler as well. The two teal rows
// take different ways to the same pair of colours: one through a button's entry, the other through
// the copy of the palette that `themes.ts` makes for the light theme. The row on line colours
// counts four in each mode, which shows that the pair was resolved and the list inside it kept
// whole.
test.each<[string, (theme: Theme) => unknown, unknown, unknown]>([
  ['page', (theme) => theme.background, '#FFFFFF', '#212225'],
  ['mode', (theme) => theme.mode, 'light', 'dark'],
  ['status bar', (theme) => theme.barStyle, 'dark-content', 'light-content'],
  ['teal', (theme) => theme.button.background.secondary.active, '#00B0B9', '#00A5AE'],
  ['teal of the palette copy', (theme) => theme.primary.tealGreen, '#00B0B9', '#00A5AE'],
  ['translucent label', (theme) => theme.input.label, '#474C554D', '#FFFFFF4D'],
  ['disabled link', (theme) => theme.button.title.link.disabled, '#C0C0C0', '#FFFFFF88'],
  ['one colour for both', (theme) => theme.pill.historyBackground.used, '#00A5AE', '#00A5AE'],
  [
    'gradient',
    (theme) => theme.creditCard.background.primary,
    ['#00B0B9', '#00B0B9'],
    ['#FFCD00', '#FFCD00'],
  ],
  ['colours of the lines', (theme) => theme.reVidad.shared.userColorPalette.length, 4, 4],
  ['second generation', (theme) => theme.V2.text.tertiary, '#878A8F', '#FFFFFF'],
  ['second overlay', (theme) => theme.V2.bottomSheet.overlayColor, '#212224D9', '#212224D9'],
])('%s is right in both modes', (_, read, light, dark) => {
  // `toEqual` compares by content, which the gradient row needs: its lists are equal to those in
  // the theme but aren't the same arrays.
  expect(read(lightThemeV1.theme)).toEqual(light);
  expect(read(darkThemeV1.theme)).toEqual(dark);
});

// The light theme replaces `tealGreen` in its `primary`. If it did so in the palette instead of in
// a copy, the dark theme, which uses the palette's own group, would turn bright as well.
test('the palette itself holds the darker teal', () => {
  expect(Colors.palette.primary.tealGreen).toBe('#00A5AE');
});

// The first and last rows are held to 0 and 100. Between them the share of 255 is rounded: 10 % is
// 25.5, so 26 or `1A`; 50 % is 127.5, so 128 or `80`; 70 % is 178.5, so 179 or `B3`. The row with
// 0.2 gives 0.51, so 1, and shows that a single digit is padded to two.
test.each([
  [-5, '00'],
  [0.2, '01'],
  [10, '1A'],
  [50, '80'],
  [70, 'B3'],
  [150, 'FF'],
])('an opacity of %d %% is %s', (opacity, digits) => {
  expect(opacityToHex(opacity)).toBe(digits);
  // The digits go behind the colour, as #RRGGBBAA expects, and the colour itself stays as it was.
  expect(getColorWithOpacity('#212224', opacity)).toBe(`#212224${digits}`);
});
