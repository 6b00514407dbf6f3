/*
 * Draws a map as SVG tiles of 256 pixels, computed anew for each request from the list of towns.
 * The zoom, column and row of the address give a projection between degrees and the tile's pixels,
 * and each town near enough is drawn through it as a dot or as a disc of blocks, streets and
 * roads. A tile knows nothing of its neighbours, so whatever crosses an edge must follow from
 * positions in the world alone; otherwise the pictures wouldn't meet.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import type { Town } from '../records/shop';
import { towns } from '../seed/towns';

const SIZE = 256;
/** How far a town's streets reach from its middle, in degrees. */
const TOWN_RADIUS = 0.18;
/** Distances between streets in degrees, from main roads to lanes, each with its width. */
const GRIDS = [
  { spacing: 0.02, width: 9 },
  { spacing: 0.004, width: 6 },
  { spacing: 0.001, width: 4 },
];
/** Nearer to each other than this, in pixels, streets would only be grey. */
const NEAREST = 22;
/**
 * In pixels, both between two labels on a road and as the margin within which a road outside the
 * tile is still drawn.
 */
const LABEL_DISTANCE = 700;

const LOOKS = {
  light: {
    ground: '#F3F1EC',
    town: '#EAE7E1',
    street: '#FFFFFF',
    road: '#FBDCA8',
    park: '#CBE6C3',
    house: '#DEDAD2',
    text: '#4B5059',
  },
  dark: {
    ground: '#212121',
    town: '#26282B',
    street: '#383A3E',
    road: '#4E4A42',
    park: '#1F2E25',
    house: '#2E3034',
    text: '#BDBDBD',
  },
};
type Look = (typeof LOOKS)['light'];

/** The same pseudo-random number for the same place in every tile. */
const roll = (column: number, row: number) =>
  Math.abs(Math.imul(column * 73_856_093, 19_349_663) ^ Math.imul(row, 83_492_791)) % 100;

/** Where places lie in one tile of the whole world's map, in pixels. */
function createProjection(zoom: number, column: number, row: number) {
  // The world doubles in width with each zoom. At zoom 3 it has 2048 pixels, so longitude 45 lies
  // at 1280, which is x = 0 in column 5.
  const world = SIZE * 2 ** zoom;
  const toX = (lng: number) => ((lng + 180) / 360) * world - column * SIZE;
  const toY = (lat: number) => {
    const angle = (lat * Math.PI) / 180;
    // The Web Mercator formula: the equator falls on the middle of the world, and y shrinks
    // towards the north.
    return ((1 - Math.asinh(Math.tan(angle)) / Math.PI) / 2) * world - row * SIZE;
  };
  const toLng = (x: number) => ((x + column * SIZE) / world) * 360 - 180;
  const toLat = (y: number) =>
    (Math.atan(Math.sinh(Math.PI * (1 - (2 * (y + row * SIZE)) / world))) * 180) / Math.PI;
  return { toX, toY, toLng, toLat, pixelsPerDegree: world / 360 };
}
type Projection = ReturnType<typeof createProjection>;

/** The numbers of the lines of a grid that run through the tile, and one on either side. */
const countLines = (from: number, to: number, spacing: number) => {
  // Counted from degree zero and not from the tile's edge, so neighbouring tiles give a line the
  // same number. From 1.5 to 3.2 with a spacing of 1 this yields 0 to 5.
  const first = Math.floor(from / spacing) - 1;
  const last = Math.ceil(to / spacing) + 1;
  return Array.from({ length: last - first + 1 }, (_, position) => first + position);
};

function drawStreets({ toX, toY, toLng, toLat, pixelsPerDegree }: Projection, look: Look) {
  // Latitude grows upwards and y downwards, so the rows start from the tile's lower edge.
  const lines = (spacing: number) => ({
    columns: countLines(toLng(0), toLng(SIZE), spacing),
    rows: countLines(toLat(SIZE), toLat(0), spacing),
  });
  const fillBlocks = (spacing: number, pick: (chance: number) => string | undefined) => {
    const { columns, rows } = lines(spacing);
    return columns.flatMap((column) =>
      rows.map((row) => {
        // The chance is 0 to 99 and depends only on the block's numbers, so a block cut by an edge
        // looks the same in both tiles.
        const color = pick(roll(column, row));
        if (!color) return '';
        // The top of a block is its northern side, hence `row + 1` here and `row` for the height,
        // which stays positive.
        const [x, y] = [toX(column * spacing), toY((row + 1) * spacing)];
        const [width, height] = [toX((column + 1) * spacing) - x, toY(row * spacing) - y];
        return html`<rect
          x="${x + width * 0.12}"
          y="${y + height * 0.12}"
          width="${width * 0.76}"
          height="${height * 0.76}"
          rx="3"
          fill="${color}"
        />`;
      }),
    );
  };

  // Finer grids join as the zoom grows: the first from zoom 11 (0.02 degrees are 29 pixels there,
  // but 15 at zoom 10), the second from 13, the third from 15.
  const shown = GRIDS.filter(({ spacing }) => spacing * pixelsPerDegree >= NEAREST);
  // SVG paints in order, so the lanes come first and the wider streets cover them at crossings.
  const streets = shown.toReversed().map(({ spacing, width }) => {
    const { columns, rows } = lines(spacing);
    const path = [
      ...columns.map((column) => `M${toX(column * spacing)} 0V${SIZE}`),
      ...rows.map((row) => `M0 ${toY(row * spacing)}H${SIZE}`),
    ].join('');
    return html`<path d="${path}" stroke="${look.street}" stroke-width="${width}" />`;
  });
  // Blocks lie below the streets, and parks cover the houses in them. Houses fill 70 numbers in
  // 100 and need all three grids; parks fill 9 and need two.
  return [
    shown.length === GRIDS.length &&
      fillBlocks(0.001, (chance) => (chance < 70 ? look.house : undefined)),
    shown.length > 1 && fillBlocks(0.004, (chance) => (chance < 9 ? look.park : undefined)),
    ...streets,
  ].filter(Boolean);
}

/** A town's roads run straight through their known points, in turns to the north and to the east. */
function drawRoads(town: Town, { toX, toY }: Projection, look: Look, language: 'en' | 'ar') {
  const isNear = (place: number) => place > -LABEL_DISTANCE && place < SIZE + LABEL_DISTANCE;
  return town.streets.map(({ name, lat, lng }, position) => {
    const [x, y] = [toX(lng), toY(lat)];
    const isNorthward = position % 2 === 0;
    // A northward road is a vertical line, so only its x tells whether it comes near the tile; for
    // an eastward one it is y.
    if (!isNear(isNorthward ? x : y)) return '';
    // Measured from the road's known point, so labels agree across tiles. With y = 1500 the start
    // is 100 and the labels stand at -560, 140 and 840. The remainder is negative for a negative
    // y, which is why one step goes each way.
    const start = (isNorthward ? y : x) % LABEL_DISTANCE;
    const labels = [-1, 0, 1].map((step) => {
      const along = start + step * LABEL_DISTANCE + 40;
      const place = isNorthward
        ? `translate(${x + 4} ${along}) rotate(-90)`
        : `translate(${along} ${y + 4})`;
      return html`<text transform="${place}" font-size="11">${name[language]}</text>`;
    });
    return html`<path
        d="${isNorthward ? `M${x} 0V${SIZE}` : `M0 ${y}H${SIZE}`}"
        stroke="${look.road}"
        stroke-width="14"
      />${labels}`;
  });
}

/** The map that the page shows: a picture for each square of the world, made up but for the towns. */
export const mapTiles = () =>
  new Hono().get('/:zoom{\\d+}/:column{\\d+}/:file{\\d+\\.svg}', async (c) => {
    // `parseInt` stops at the dot, so `439.svg` gives 439.
    const [zoom, column, row] = [c.req.param('zoom'), c.req.param('column'), c.req.param('file')]
      .map((text) => Number.parseInt(text, 10))
      .map((number) => number || 0) as [number, number, number];
    const look = c.req.query('mode') === 'dark' ? LOOKS.dark : LOOKS.light;
    const language = c.req.query('language') === 'ar' ? 'ar' : 'en';
    const projection = createProjection(zoom, column, row);
    const { toX, toY, pixelsPerDegree } = projection;
    const radius = TOWN_RADIUS * pixelsPerDegree;

    const drawTown = (town: Town) => {
      const [x, y] = [toX(town.lng), toY(town.lat)];
      // The tile's corners are 181 pixels from its centre; the rest of the 512 leaves room for
      // labels that reach in from outside.
      const isFar = Math.hypot(x - SIZE / 2, y - SIZE / 2) > radius + SIZE * 2;
      if (isFar) return '';
      const label = html`<text x="${x}" y="${y - 8}" font-size="14" font-weight="600">
        ${town.name[language]}
      </text>`;
      // The radius is 33 pixels at zoom 8 and 66 at zoom 9, so towns are dots up to zoom 8.
      if (radius < 40)
        return html`<circle cx="${x}" cy="${y}" r="4" fill="${look.text}" />${label}`;
      // The postal code serves as the clip's id and must differ between towns, or one would be cut
      // to another's circle. Roads start at zoom 13, the last that still shows the town's label.
      return html`<clipPath id="${town.postalCode}"
          ><circle cx="${x}" cy="${y}" r="${radius}"
        /></clipPath>
        <g clip-path="url(#${town.postalCode})">
          <rect width="${SIZE}" height="${SIZE}" fill="${look.town}" />
          ${drawStreets(projection, look)}
          ${zoom > 12 && drawRoads(town, projection, look, language)}
        </g>
        ${zoom < 14 && label}`;
    };

    c.header('content-type', 'image/svg+xml');
    c.header('cache-control', 'max-age=3600');
    return c.body(
      String(
        await html`<svg
          xmlns="http://www.w3.org/2000/svg"
          viewBox="0 0 ${SIZE} ${SIZE}"
          width="${SIZE}"
          height="${SIZE}"
        >
          <style>
            text {
              fill: ${look.text};
              text-anchor: middle;
              font-family: system-ui, sans-serif;
              paint-order: stroke;
              stroke: ${look.town};
              stroke-width: 3px;
            }
          </style>
          <rect width="${SIZE}" height="${SIZE}" fill="${look.ground}" />
          ${towns.map(drawTown)}
        </svg>`,
      ),
    );
  });
