import { encode } from 'uqr';

/** The file that an activation code is handed on in. */
export const ESIM_PICTURE = 'tavro-esim.png';

/** Dots for each module, and modules of ground around the code: less, and some cameras miss it. */
const DOTS = 12;
const MARGIN = 4;

const CRC_TABLE = Uint32Array.from({ length: 256 }, (_, value) => {
  for (let bit = 0; bit < 8; bit += 1) value = value & 1 ? 0xedb88320 ^ (value >>> 1) : value >>> 1;
  return value;
});

function getCrc(bytes: readonly number[]) {
  const crc = bytes.reduce(
    (sum, byte) => (CRC_TABLE[(sum ^ byte) & 255] ?? 0) ^ (sum >>> 8),
    0xffffffff,
  );
  return (crc ^ 0xffffffff) >>> 0;
}

/** The sum at the end of compressed data. */
function getAdler(bytes: readonly number[]) {
  let [low, high] = [1, 0];
  for (const byte of bytes) {
    low = (low + byte) % 65521;
    high = (high + low) % 65521;
  }
  return ((high << 16) | low) >>> 0;
}

const toBytes = (value: number) => [24, 16, 8, 0].map((shift) => (value >>> shift) & 255);

function createChunk(name: string, content: readonly number[]) {
  const named = [...Array.from(name, (letter) => letter.charCodeAt(0)), ...content];
  return [...toBytes(content.length), ...named, ...toBytes(getCrc(named))];
}

const MOST_IN_BLOCK = 65535;

/** As compressed data that isn't compressed: for a small picture, that does. */
function wrap(bytes: readonly number[]) {
  const wrapped = [0x78, 0x01];
  for (let start = 0; start < bytes.length; start += MOST_IN_BLOCK) {
    const block = bytes.slice(start, start + MOST_IN_BLOCK);
    const isLast = start + MOST_IN_BLOCK >= bytes.length;
    const size = [block.length & 255, block.length >>> 8];
    wrapped.push(Number(isLast), ...size, ...size.map((byte) => byte ^ 255));
    for (const byte of block) wrapped.push(byte);
  }
  return [...wrapped, ...toBytes(getAdler(bytes))];
}

/** One bit a dot, each row after a byte that says "as it is". */
function drawRow(row: readonly boolean[]) {
  const dots = row.flatMap((isDark) => Array.from({ length: DOTS }, () => Number(!isDark)));
  const bytes = Array.from({ length: Math.ceil(dots.length / 8) }, (_, index) =>
    Array.from({ length: 8 }, (__, bit) => dots[index * 8 + bit] ?? 1).reduce(
      (byte, dot) => byte * 2 + dot,
      0,
    ),
  );
  return [0, ...bytes];
}

/** A text as a PNG picture for cameras; it can still be read with a part of it covered. */
export function drawQrPicture(text: string): Uint8Array<ArrayBuffer> {
  const { data, size } = encode(text, { ecc: 'H', border: MARGIN });
  const rows = data.flatMap((row) => {
    const drawn = drawRow(row);
    return Array.from({ length: DOTS }, () => drawn).flat();
  });
  const side = toBytes(size * DOTS);
  return Uint8Array.from([
    ...[0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a],
    // A bit a dot, black or white.
    ...createChunk('IHDR', [...side, ...side, 1, 0, 0, 0, 0]),
    ...createChunk('IDAT', wrap(rows)),
    ...createChunk('IEND', []),
  ]);
}
