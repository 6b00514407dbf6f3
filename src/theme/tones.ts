import { ThemeMode } from './mode';

type Gradient = readonly [string, string, ...string[]];
type Tone = string | readonly [string, string] | readonly [Gradient, Gradient];

/** Colours for both modes: a leaf is one colour for both, or a pair, light and dark. */
export type Tones = { readonly [name: string]: Tone | Tones };

/** The same tree for one mode. */
export type Shades<T> = T extends string
  ? string
  : T extends readonly [infer Light, unknown]
    ? Shade<Light>
    : { readonly [Name in keyof T]: Shades<T[Name]> };

type Shade<Light> = Light extends string ? string : { readonly [Stop in keyof Light]: string };

/** Takes one mode's side of every pair, of each group when it is first asked for: a start needs few. */
export function pickShades<T extends Tones>(tones: T, mode: ThemeMode): Shades<T> {
  const side = mode === ThemeMode.DARK ? 1 : 0;
  const pick = (tone: Tone | Tones): unknown => {
    if (typeof tone === 'string') return tone;
    if (isPair(tone)) return tone[side];
    return Object.fromEntries(Object.entries(tone).map(([name, inner]) => [name, pick(inner)]));
  };
  const shades = {};
  for (const [name, tone] of Object.entries(tones))
    Object.defineProperty(shades, name, {
      get: () => {
        const value = pick(tone);
        Object.defineProperty(shades, name, { value });
        return value;
      },
      enumerable: true,
      configurable: true,
    });
  return shades as Shades<T>;
}

const isPair = (tone: Tone | Tones): tone is Exclude<Tone, string> => Array.isArray(tone);
