/*
 * Draws the pictures of products as SVG text when they are asked for by name. Offers hold only a
 * name, made by drawn from a shape and a colour; draw takes the name apart, looks both up and puts
 * the picture together. The shapes are functions that join elements from a few small helpers.
 * Elements that come later cover earlier ones, so the order within a shape is part of the drawing.
 */
import type { Translated } from '../../records/shop';

/** What products are sold in. The drawings have no other colours for the products themselves. */
export const COLOURS = {
  midnight: { hex: '#2B3350', label: { en: 'Midnight', ar: 'كحلي' } },
  coral: { hex: '#EE7038', label: { en: 'Coral', ar: 'مرجاني' } },
  sand: { hex: '#E2C79C', label: { en: 'Sand', ar: 'رملي' } },
  mint: { hex: '#6FC9A6', label: { en: 'Mint', ar: 'نعناعي' } },
  sky: { hex: '#7DB4E6', label: { en: 'Sky', ar: 'سماوي' } },
  plum: { hex: '#7A4B7C', label: { en: 'Plum', ar: 'برقوقي' } },
  pearl: { hex: '#F1EFEA', label: { en: 'Pearl', ar: 'لؤلؤي' } },
} satisfies Record<string, { hex: string; label: Translated }>;

/**
 * Follows the keys above, so a new colour is known here at once. Its name may have only small
 * letters from a to z, or draw won't recognise it.
 */
export type Colour = keyof typeof COLOURS;

/** The screen of a device, or what shines on a card. */
const SCREEN = '#FFF6EF';
const INK = '#0B1818';
const YELLOW = '#FFCD00';
const TEAL = '#00B0B9';

/**
 * From the top left corner. With rx alone, SVG rounds the corners equally both ways.
 */
const box = (x: number, y: number, width: number, height: number, round: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`;
const dot = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;
/**
 * Sets no fill and no caps: the svg element around it gives "none" and round ends, which its
 * children inherit.
 */
const line = (path: string, stroke: string, width: number) =>
  `<path d="${path}" stroke="${stroke}" stroke-width="${width}"/>`;

/** Hills under a sun, as every screen shows them. */
const view = (x: number, y: number, width: number, height: number) =>
  box(x, y, width, height, 6, SCREEN) +
  dot(x + width * 0.68, y + height * 0.34, Math.min(width, height) * 0.16, YELLOW) +
  `<path d="M${x} ${y + height * 0.78}q${width * 0.3} -${height * 0.26} ${width * 0.55} -${height * 0.06}t${width * 0.45} -${height * 0.04}v${height * 0.32 - 6}a6 6 0 0 1 -6 6h-${width - 12}a6 6 0 0 1 -6 -6z" fill="${TEAL}"/>`;

/**
 * The lines over the yellow contacts have the colour of the card, so they look like gaps between
 * them.
 */
const simCard = (colour: string) =>
  `<path d="M66 40h46l26 26v82a12 12 0 0 1-12 12H66a12 12 0 0 1-12-12V52a12 12 0 0 1 12-12z" fill="${colour}"/>` +
  box(70, 88, 52, 48, 8, YELLOW) +
  line('M96 88v48M70 112h52', colour, 4);

/** Each is drawn in a square of 200, for one colour. */
const SHAPES = {
  // The box in the colour of the ground is 4 larger on each side than the phone drawn over it,
  // which leaves a gap between the two phones. No other shape needs the ground.
  phone: (colour: string, ground: string) =>
    // From behind, where the colour is, with the screen of a second one in front.
    box(46, 28, 72, 140, 14, colour) +
    box(54, 36, 30, 30, 9, INK) +
    dot(64, 46, 5, TEAL) +
    dot(76, 46, 5, SCREEN) +
    dot(64, 58, 5, SCREEN) +
    box(84, 34, 76, 144, 18, ground) +
    box(88, 38, 68, 136, 14, colour) +
    view(94, 44, 56, 124),
  // The halves meet at x = 100 and one view spans both, so the fold has to be drawn after it.
  foldable: (colour: string) =>
    box(30, 40, 70, 124, 12, colour) +
    box(100, 40, 70, 124, 12, colour) +
    view(38, 48, 124, 108) +
    line('M100 48v108', colour, 2),
  // The view sits 10 inside the edge all round. Its sun has the radius min(128, 90) * 0.16 = 14.4,
  // and its hills end at y = 144, just where the screen does.
  tablet: (colour: string) =>
    box(26, 44, 148, 110, 12, colour) + view(36, 54, 128, 90) + line('M44 172h112', colour, 7),
  // The strap is one long box, of which the case covers the middle.
  watch: (colour: string) =>
    box(76, 18, 48, 164, 12, colour) +
    box(60, 58, 80, 84, 24, INK) +
    box(68, 66, 64, 68, 18, SCREEN) +
    line('M100 82v20l12 8', TEAL, 6),
  earbuds: (colour: string) =>
    dot(70, 72, 22, colour) +
    box(62, 72, 16, 52, 8, colour) +
    dot(130, 72, 22, colour) +
    box(122, 72, 16, 52, 8, colour) +
    dot(66, 68, 8, INK) +
    dot(134, 68, 8, INK) +
    box(52, 132, 96, 40, 20, colour) +
    line('M52 150h96', INK, 2) +
    dot(100, 160, 3, TEAL),
  router: (colour: string) =>
    box(68, 66, 64, 106, 20, colour) +
    dot(100, 148, 5, TEAL) +
    line('M84 86h32M84 98h32M84 110h32', INK, 3) +
    line('M76 46q24 -20 48 0M64 32q36 -30 72 0', TEAL, 6),
  sim: simCard,
  esim: (colour: string) =>
    box(52, 28, 96, 148, 16, colour) +
    box(60, 36, 80, 132, 10, SCREEN) +
    box(78, 66, 18, 18, 4, colour) +
    box(104, 66, 18, 18, 4, colour) +
    box(78, 92, 18, 18, 4, colour) +
    box(104, 92, 8, 8, 2, colour) +
    box(114, 102, 8, 8, 2, colour) +
    line('M84 134l10 10 22 -22', TEAL, 7),
  // The stripe can have square ends because it starts at y = 78, below the rounded corners, which
  // end at 72.
  card: (colour: string) =>
    box(28, 58, 144, 92, 14, colour) +
    box(28, 78, 144, 14, 0, INK) +
    box(44, 114, 52, 12, 6, SCREEN) +
    dot(146, 126, 12, YELLOW),
  cup: (colour: string) =>
    `<path d="M58 74h76v52a28 28 0 0 1-28 28H86a28 28 0 0 1-28-28z" fill="${colour}"/>` +
    line('M134 84h10a14 14 0 0 1 0 32h-10', colour, 8) +
    line('M80 58q-8 -10 0 -20M104 58q-8 -10 0 -20', TEAL, 6) +
    line('M48 170h96', INK, 6),
  // The handles come first, so that the basket hides their lower ends.
  basket: (colour: string) =>
    line('M70 88l20 -40M130 88l-20 -40', INK, 6) +
    `<path d="M46 86h108l-12 62a10 10 0 0 1-10 8H68a10 10 0 0 1-10-8z" fill="${colour}"/>` +
    line('M84 104v34M100 104v34M116 104v34', SCREEN, 6),
  shirt: (colour: string) =>
    `<path d="M78 46l-34 20 12 28 16-6v66h56v-66l16 6 12-28-34-20q-22 20-44 0z" fill="${colour}"/>` +
    line('M100 72v68', SCREEN, 4) +
    dot(108, 88, 3, SCREEN) +
    dot(108, 108, 3, SCREEN),
  health: (colour: string) =>
    `<path d="M100 160C60 132 42 112 42 86a30 30 0 0 1 58-10 30 30 0 0 1 58 10c0 26-18 46-58 74z" fill="${colour}"/>` +
    line('M100 88v36M82 106h36', SCREEN, 10),
  house: (colour: string) =>
    `<path d="M58 92l42-36 42 36v62H58z" fill="${colour}"/>` +
    line('M44 98l56 -50 56 50', INK, 8) +
    box(88, 114, 24, 40, 4, YELLOW),
  ball: (colour: string) =>
    dot(100, 100, 54, colour) +
    line('M46 100h108M100 46v108M62 62q38 38 0 76M138 62q-38 38 0 76', SCREEN, 5),
  book: (colour: string) =>
    `<path d="M100 66q-26-16-56-10v82q30-6 56 10q26-16 56-10V56q-30-6-56 10z" fill="${colour}"/>` +
    line('M100 66v82', SCREEN, 4) +
    line('M60 80q14 -2 26 4M60 98q14 -2 26 4M140 80q-14 -2 -26 4M140 98q-14 -2 -26 4', SCREEN, 4),
  // The wheels come last, over the body, each with its yellow hub on top.
  car: (colour: string) =>
    `<path d="M36 124v-18q0-8 8-10l16-4 16-24q4-6 12-6h30q8 0 13 6l17 24 10 3q8 2 8 10v19z" fill="${colour}"/>` +
    `<path d="M76 92l12-18h14v18zM110 74h10l12 18h-22z" fill="${SCREEN}"/>` +
    dot(66, 126, 14, INK) +
    dot(138, 126, 14, INK) +
    dot(66, 126, 5, YELLOW) +
    dot(138, 126, 5, YELLOW),
  data: (colour: string) =>
    dot(100, 100, 58, colour) +
    line('M42 100h116M100 42c-36 36 -36 80 0 116M100 42c36 36 36 80 0 116', SCREEN, 7),
  voice: (colour: string) =>
    dot(100, 100, 58, colour) +
    `<path d="M77 68l15 2 6 21-10 8c6 13 14 21 25 27l10-11 20 7 1 15c-5 10-16 11-28 6-26-10-44-30-50-54-1-10 3-19 11-21z" fill="${SCREEN}"/>`,
  social: (colour: string) =>
    `<path d="M52 50h74a18 18 0 0 1 18 18v30a18 18 0 0 1-18 18H82l-22 20v-20h-8a18 18 0 0 1-18-18V68a18 18 0 0 1 18-18z" fill="${colour}"/>` +
    `<path d="M98 92h52a16 16 0 0 1 16 16v24a16 16 0 0 1-16 16h-4v18l-20-18H98a16 16 0 0 1-16-16v-24a16 16 0 0 1 16-16z" fill="${INK}"/>` +
    dot(106, 120, 5, SCREEN) +
    dot(124, 120, 5, SCREEN) +
    dot(142, 120, 5, SCREEN),
  // Here the colour is only that of the plane; the disc behind it is always light.
  roaming: (colour: string) =>
    dot(100, 100, 58, SCREEN) +
    line('M46 150q54 26 108 -6', TEAL, 6) +
    `<path d="M96 110l34-16-25-30 12-5 39 23 27-12c12-5 16 5 7 11l-25 15-7 45-10 4-5-37-32 12-9 13-7 1z" transform="translate(-28 4)" fill="${colour}"/>`,
  unlimited: (colour: string) =>
    dot(100, 100, 62, SCREEN) +
    line('M100 100c-14-20-44-24-44 0s30 20 44 0 44-24 44 0-30 20-44 0z', colour, 13),
} satisfies Record<string, (colour: string, ground: string) => string>;

/** What would be lost on the usual ground stands on another one. */
const GROUNDS: Partial<Record<string, string>> = {
  coral: '#D9F1F0',
  sand: '#D9F1F0',
  pearl: '#B5DEDD',
};

export type Shape = keyof typeof SHAPES;

/**
 * Makes only the name. The pattern in draw has to match whatever is built here.
 */
export const drawn = (shape: Shape, colour: Colour) => `drawn/${shape}-${colour}.svg`;

/** The picture of such a name; nothing for a shape or a colour that isn't sold. */
export const draw = (name: string) => {
  // A name that doesn't fit gives an empty list, so both parts become '' and fail the next check.
  const [, shape = '', colour = ''] = /^drawn\/([a-z]+)-([a-z]+)\.svg$/.exec(name) ?? [];
  // Only own keys count: "constructor" fits the pattern, and a plain lookup would find it on any
  // object. The casts below rely on this check.
  if (!Object.hasOwn(SHAPES, shape) || !Object.hasOwn(COLOURS, colour)) return undefined;
  const { hex } = COLOURS[colour as Colour];
  // Coral has a ground of its own; mint has none and gets the usual one.
  const ground = GROUNDS[colour] ?? '#FFE3D3';
  // The disc of the ground comes first, so that it lies behind the shape. Each shape is given the
  // ground, though most take only the colour.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 200 200" fill="none" stroke-linecap="round" stroke-linejoin="round">${dot(100, 100, 96, ground)}${SHAPES[shape as Shape](hex, ground)}</svg>`;
};
