/*
 * Unpacks the drawn PNG and compares it, module by module, with the code that `uqr` gives for the
 * same text.
 */
import { inflateSync } from 'node:zlib';
import { encode } from 'uqr';
import { drawQrPicture } from './qrPicture';

const CODE = 'LPA:1$smdp.tavro.test$ABCD-1234';
const DOTS = 12;

test('the picture holds the code, each module as a square of dots', () => {
  const picture = Buffer.from(drawQrPicture(CODE));
  const { data, size } = encode(CODE, { ecc: 'H', border: 4 });
  expect(picture.readUInt32BE(16)).toBe(size * DOTS);

  const start = picture.indexOf('IDAT');
  const rows = inflateSync(
    picture.subarray(start + 4, start + 4 + picture.readUInt32BE(start - 4)),
  );
  const rowLength = 1 + Math.ceil((size * DOTS) / 8);
  // Looks at the middle of a module: for `x` 1 that is dot 18, bit 2 of byte 2, after the row's
  // leading byte. A 0 bit is black.
  const isDark = (x: number, y: number) => {
    const dot = x * DOTS + DOTS / 2;
    const byte = rows[(y * DOTS + DOTS / 2) * rowLength + 1 + (dot >> 3)] ?? 0;
    return ((byte >> (7 - (dot & 7))) & 1) === 0;
  };
  expect(data.map((row, y) => row.map((_, x) => isDark(x, y)))).toEqual(data);
});
