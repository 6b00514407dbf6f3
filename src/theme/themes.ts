/*
 * Builds the light and the dark theme while the module loads. The tables of the page, the elements
 * and the screen areas are merged into one, `pickShades` resolves it for a mode, and `buildTheme`
 * adds what isn't a table of pairs: the mode, the palette groups, the status bar style and the
 * second generation's colours. Each theme is made once and then shared, which matters because
 * `createStyles` keeps its sheets by theme object: a theme rebuilt for every drawing would never
 * find its sheet again.
 */
import { brightTeal, Colors } from './colors';
import { elements } from './elements';
import { ThemeMode } from './mode';
import { screenAreas } from './screenAreas';
import { tokensV2 } from './tokensV2';
import { pickShades, type Shades, type Tones } from './tones';

const { palette } = Colors;

/**
 * Colours of the page as a whole. A pair is light first, dark second, and a lone value holds for
 * both: `background` is #FFFFFF in light and #212225 in dark, while `transparent` doesn't change.
 * These keys end up at the top level of the theme, beside the names of the other groups.
 */
const page = {
  background: [palette.grey.white, palette.grey.blackest],
  backgroundInit: ['#FFFFFF', '#0F0F0F'],
  backgroundFinish: ['#F3F3F3', '#323232'],
  backgroundLayer: ['#F3F3F3', '#1D1D1D'],
  inactiveTintColor: [palette.grey.midGrey, palette.grey.white],
  illustration: [palette.grey.lightGrey, '#3A3E44'],
  divider: [`${palette.grey.midGrey}33`, palette.grey.lightGrey],
  dividerDark: ['#DFE1DF', '#40444A'],
  transparent: 'transparent',
} satisfies Tones;

/**
 * Derived from the tokens, so a token added or renamed there changes this type without an edit
 * here.
 */
type ThemeV2 = Shades<typeof tokensV2>;

/**
 * What a style description receives. The three tables lie side by side at the top level, with one
 * shade where the table has a pair, and the members below are added by `buildTheme`.
 */
export type Theme = Shades<typeof page> &
  Shades<typeof elements> &
  Shades<typeof screenAreas> & {
    /**
     * Lets code that has only the theme tell which mode it was built for.
     */
    readonly mode: ThemeMode;
    /**
     * Names the colour of the bar's content, not of the bar: the light theme needs dark content to
     * stay readable.
     */
    readonly barStyle: 'dark-content' | 'light-content';
    /**
     * The whole range of greys, passed on from the palette as it is. Both themes hold the same
     * object, so a grey read from here doesn't change with the mode.
     */
    readonly monochromatic: Shades<typeof palette.grey>;
    /**
     * The one palette group that differs between the themes, by its `tealGreen`: #00B0B9 in light
     * and #00A5AE in dark.
     */
    readonly primary: Shades<typeof palette.primary>;
    readonly secondary: Shades<typeof palette.secondary>;
    readonly alerts: Shades<typeof palette.alerts>;
    /** The second generation's colours of the same mode. */
    readonly V2: ThemeV2;
  };

/**
 * Takes the first shade of each pair, so `text.tertiary` becomes `grey[400]`; `darkV2` takes the
 * second, which is white. Both must stand above the themes, which read them as soon as the module
 * loads.
 */
export const lightV2 = pickShades(tokensV2, ThemeMode.LIGHT);
const darkV2 = pickShades(tokensV2, ThemeMode.DARK);

/**
 * Later tables win: a top-level name used in two of them would keep only the last one's entry,
 * with nothing merged below it. New groups therefore need names of their own.
 */
const areas = { ...page, ...elements, ...screenAreas };

/**
 * Joins the resolved tables with the rest of a theme. `own` carries what the caller must decide
 * for each mode, and the type makes it give all three. The added members are written over the
 * resolved ones, with `own` last, so a table with a key such as `primary` or `alerts` at its top
 * level would be hidden by them.
 */
const buildTheme = (mode: ThemeMode, own: Pick<Theme, 'barStyle' | 'primary' | 'V2'>): Theme =>
  // A spread would pick the shades of every group.
  Object.assign(pickShades(areas, mode), {
    mode,
    monochromatic: palette.grey,
    secondary: palette.secondary,
    alerts: palette.alerts,
    ...own,
  });

/**
 * The spread makes a copy of the primary colours before `tealGreen` is replaced, since the
 * palette's own object is also the dark theme's `primary`.
 */
export const lightThemeV1 = {
  theme: buildTheme(ThemeMode.LIGHT, {
    barStyle: 'dark-content',
    primary: { ...palette.primary, tealGreen: brightTeal },
    V2: lightV2,
  }),
};

/**
 * Uses the palette's primary colours unchanged, with the darker teal, and light content in the
 * status bar for its dark page.
 */
export const darkThemeV1 = {
  theme: buildTheme(ThemeMode.DARK, {
    barStyle: 'light-content',
    primary: palette.primary,
    V2: darkV2,
  }),
};
