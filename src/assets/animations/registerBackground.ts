import { circle, compose, fill, moving, rectangle, stroke } from './lottie';

const PAGE = { width: 375, height: 812 };
const END = 300;
const PIECES = 28;
/** Pieces come and go this far outside the page. */
const EDGE = 20;
const GOLDEN_RATIO = 0.618034;

const COLOURS = ['#FF6117', '#00B0B9', '#FFCD00', '#00C389'] as const;

const SHAPES = [
  (colour: string) => [rectangle(14, 6, 3), fill(colour)],
  (colour: string) => [circle(9), fill(colour)],
  (colour: string) => [rectangle(10, 10, 2.5), fill(colour)],
  (colour: string) => [circle(11), stroke(colour, 3)],
] as const;

const pick = <Item>(items: readonly [Item, ...Item[]], at: number): Item =>
  items[at % items.length] ?? items[0];

/** One piece of confetti. Its fall begins anywhere and ends where it began, so that the loop has no seam. */
function createPiece(_: unknown, index: number) {
  const x = ((index * GOLDEN_RATIO) % 1) * PAGE.width;
  const fallen = (index + 0.5) / PIECES;
  const [top, bottom] = [-EDGE, PAGE.height + EDGE];
  const start = top + fallen * (bottom - top);
  const landing = Math.round((1 - fallen) * END);
  const drift = index % 2 ? 14 : -14;
  return {
    name: `piece ${index + 1}`,
    shapes: pick(SHAPES, index + Math.floor(index / 4))(pick(COLOURS, index)),
    position: moving(
      [
        [0, [x, start, 0]],
        [landing, [x + drift, bottom, 0], 'hold'],
        [landing + 1, [x - drift, top, 0]],
        [END, [x, start, 0]],
      ],
      'even',
    ),
    rotation: moving(
      [
        [0, index * 40],
        [END, index * 40 + (index % 2 ? 360 : -360)],
      ],
      'even',
    ),
    opacity: 60,
  };
}

/** Confetti that falls over the whole page, slowly and without an end. */
export const registerBackground = compose({
  v: '5.7.0',
  fr: 30,
  op: END,
  w: PAGE.width,
  h: PAGE.height,
  layers: Array.from({ length: PIECES }, createPiece),
});
