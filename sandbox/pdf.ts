/*
 * Writes a one-page PDF by hand; only the QR code's pattern comes from a library. The page first
 * becomes one stream of drawing commands, which is then wrapped in numbered objects and followed
 * by a table of their positions. Lengths and positions are counted in characters, which works
 * because toLatin leaves nothing outside ASCII, so that a character is one byte.
 */
import { encode } from 'uqr';

/** One page with a heading, pairs of names and values, sentences and perhaps a QR code. */
export interface Page {
  title: string;
  subtitle: string;
  rows: [name: string, value: string][];
  sentences?: string[];
  qrCode?: string;
}

/**
 * A4 in points. PDF measures y from the bottom edge, so everything further down the page has a
 * smaller y.
 */
const [WIDTH, HEIGHT, MARGIN] = [595, 842, 56];
const ORANGE = '1 0.39 0.08';
const GREY = '0.45 0.45 0.45';
const BLACK = '0.1 0.1 0.1';

/** The fonts that every reader brings along have Latin letters alone. */
const toLatin = (text: string) =>
  text.replace(/[^\x20-\x7e]/g, '?').replace(/[\\()]/g, (sign) => `\\${sign}`);

/**
 * The font is a name from the page's resources in writePdf, where F1 is the regular and F2 the
 * bold one.
 */
const write = (text: string, x: number, y: number, size: number, color = BLACK, font = 'F1') =>
  `BT ${color} rg /${font} ${size} Tf ${x} ${y} Td (${toLatin(text)}) Tj ET`;

const drawQrCode = (code: string, top: number) => {
  const { data, size } = encode(code, { ecc: 'M', border: 0 });
  // The code is 180 points wide whatever its size: with 25 modules, each is 7.2 points.
  const side = 180 / size;
  // A rectangle starts at its lower left corner, hence y + 1: the first row hangs below top. The
  // single 'f' at the end fills them all.
  const squares = data.flatMap((row, y) =>
    row.flatMap((isDark, x) =>
      isDark ? `${MARGIN + x * side} ${top - (y + 1) * side} ${side} ${side} re` : [],
    ),
  );
  return [`0 0 0 rg`, ...squares, 'f'];
};

const draw = ({ title, subtitle, rows, sentences = [], qrCode }: Page) => {
  const rowsFrom = HEIGHT - 190;
  // With three rows this is 652 - 78 - 20 = 554.
  const sentencesFrom = rowsFrom - rows.length * 26 - 20;
  return [
    `${ORANGE} rg 0 ${HEIGHT - 12} ${WIDTH} 12 re f`,
    write('tavro', MARGIN, HEIGHT - 64, 24, ORANGE, 'F2'),
    write(title, MARGIN, HEIGHT - 118, 20, BLACK, 'F2'),
    write(subtitle, MARGIN, HEIGHT - 140, 10, GREY),
    ...rows.flatMap(([name, value], position) => {
      const y = rowsFrom - position * 26;
      return [
        write(name, MARGIN, y, 10, GREY),
        write(value, 240, y, 11),
        `0.9 0.9 0.9 RG 0.5 w ${MARGIN} ${y - 9} m ${WIDTH - MARGIN} ${y - 9} l S`,
      ];
    }),
    ...sentences.map((sentence, position) =>
      write(sentence, MARGIN, sentencesFrom - position * 18, 10),
    ),
    ...(qrCode ? drawQrCode(qrCode, sentencesFrom - sentences.length * 18 - 10) : []),
  ].join('\n');
};

/** The page as a PDF. */
export const writePdf = (page: Page): Buffer => {
  const content = draw(page);
  const font = (name: string) => `<< /Type /Font /Subtype /Type1 /BaseFont /${name} >>`;
  // The order gives the numbers: the first is object 1, and references such as "4 0 R" rely on it.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${WIDTH} ${HEIGHT}] /Contents 4 0 R ` +
      '/Resources << /Font << /F1 5 0 R /F2 6 0 R >> >> >>',
    `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
    font('Helvetica'),
    font('Helvetica-Bold'),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, position) => {
    // Taken before the object is added, so it points at the object's first byte; the first one is
    // at 9, right after the header.
    const place = file.length;
    file += `${position + 1} 0 obj\n${object}\nendobj\n`;
    // A table entry has to be exactly 20 bytes, including the space before the line break.
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  // One more than the objects, for the free entry 0 that opens the table.
  const count = objects.length + 1;
  const table = `xref\n0 ${count}\n0000000000 65535 f \n${places.join('')}`;
  // The table isn't part of file yet, so the length of file is where the table begins.
  const end = `trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
};
