import type { AnimationDocument } from '../../platform/animation';

// The few words of the Lottie format that our animations are written in.

type Value = number | readonly number[];
type Property = object;

/** Speed between two keyframes: even, or slow at both ends. */
type Pace = 'even' | 'soft';

const PACES: Record<Pace, { o: object; i: object }> = {
  even: { o: { x: [0.5], y: [0.5] }, i: { x: [0.5], y: [0.5] } },
  soft: { o: { x: [0.45], y: [0] }, i: { x: [0.35], y: [1] } },
};

const still = (value: Value): Property => ({ a: 0, k: value });

/** A frame with its value; "hold" keeps the value until the next keyframe, then leaps. */
type Keyframe = readonly [frame: number, value: Value, hold?: 'hold'];

export const moving = (keyframes: readonly Keyframe[], pace: Pace = 'soft'): Property => ({
  a: 1,
  k: keyframes.map(([t, value, hold]) => ({
    t,
    s: [value].flat(),
    ...(hold ? { h: 1 } : PACES[pace]),
  })),
});

const asProperty = (value: Value | Property): Property =>
  typeof value === 'number' || Array.isArray(value) ? still(value as Value) : value;

const colour = (hex: string): Property =>
  still([...[1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16) / 255), 1]);

export const circle = (diameter: number, centre: readonly [number, number] = [0, 0]) => ({
  ty: 'el',
  p: still(centre),
  s: still([diameter, diameter]),
});

export const rectangle = (width: number, height: number, radius: number) => ({
  ty: 'rc',
  p: still([0, 0]),
  s: still([width, height]),
  r: still(radius),
});

export const fill = (hex: string, opacity = 100) => ({
  ty: 'fl',
  c: colour(hex),
  o: still(opacity),
  r: 1,
});

export const stroke = (hex: string, width: number, opacity = 100) => ({
  ty: 'st',
  c: colour(hex),
  o: still(opacity),
  w: still(width),
  lc: 2,
  lj: 2,
});

/** Draws only a part of the outline, in percent of its length, from an angle on. */
export const trim = (
  from: Value | Property,
  to: Value | Property,
  angle: Value | Property = 0,
) => ({
  ty: 'tm',
  s: asProperty(from),
  e: asProperty(to),
  o: asProperty(angle),
  m: 1,
});

type Layer = {
  name: string;
  shapes: readonly object[];
  position: Value | Property;
  /** Degrees. */
  rotation?: Value | Property;
  /** Percent of width and height. */
  size?: Value | Property;
  /** Percent. */
  opacity?: Value | Property;
};

type Composition = Omit<AnimationDocument, 'ip' | 'assets' | 'layers'> & {
  /** Front to back. */
  layers: readonly Layer[];
  /** The frame at which the layers end; that of the composition when not given. */
  layersEnd?: number;
};

export const compose = ({ layers, layersEnd, ...composition }: Composition): AnimationDocument => ({
  ...composition,
  ip: 0,
  assets: [],
  layers: layers.map(({ name, shapes, position, rotation = 0, size, opacity = 100 }, index) => ({
    ty: 4,
    nm: name,
    ind: index + 1,
    ip: 0,
    op: layersEnd ?? composition.op,
    st: 0,
    sr: 1,
    ddd: 0,
    bm: 0,
    ao: 0,
    ks: {
      a: still([0, 0, 0]),
      p: asProperty(position),
      r: asProperty(rotation),
      s: asProperty(size ?? [100, 100, 100]),
      o: asProperty(opacity),
    },
    shapes: [{ ty: 'gr', nm: name, it: [...shapes, UNMOVED] }],
  })),
});

const UNMOVED = {
  ty: 'tr',
  a: still([0, 0]),
  p: still([0, 0]),
  s: still([100, 100]),
  r: still(0),
  o: still(100),
};
