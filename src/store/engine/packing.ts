import type { Numbers } from './kinds';

/**
 * Numbers are packed column by column, each number of a column in as many bytes as the largest of
 * them needs. A column that is the same in all rows is stored once.
 */
const whole = { 1: Int8Array, 2: Int16Array, 4: Int32Array };

const SAME = 0;

function isSame(cells: Numbers, from: number, to: number): boolean {
  const first = cells[from]!;
  let slot = from + 1;
  while (slot < to && Object.is(cells[slot], first)) slot++;
  return slot === to;
}

/** The bytes that a number of these rows takes. */
function widthOf(cells: Numbers, from: number, to: number): number {
  if (isSame(cells, from, to)) return SAME;
  if (!(cells instanceof Float64Array)) return cells.BYTES_PER_ELEMENT;
  let bits = 0;
  for (let slot = from; slot < to; slot++) {
    const integer = cells[slot]! | 0;
    if (integer !== cells[slot]) return 8;
    bits |= integer ^ (integer >> 31);
  }
  return bits < 2 ** 7 ? 1 : bits < 2 ** 15 ? 2 : 4;
}

function bytesOf(cells: Numbers, from: number, to: number, width: number): Uint8Array {
  const size = cells.BYTES_PER_ELEMENT;
  if (width === SAME) return new Uint8Array(cells.buffer, from * size, size);
  if (width === size) return new Uint8Array(cells.buffer, from * size, (to - from) * size);
  return new Uint8Array(new whole[width as 1 | 2 | 4](cells.subarray(from, to)).buffer);
}

/** The number of rows, the width of each column, and the columns. */
export function pack(columns: readonly Numbers[], from: number, to: number): Uint8Array {
  const widths = columns.map((cells) => widthOf(cells, from, to));
  const parts = columns.map((cells, i) => bytesOf(cells, from, to, widths[i]!));
  let place = 1 + widths.length;
  const packed = new Uint8Array(parts.reduce((sum, { length }) => sum + length, place));
  packed.set([to - from, ...widths]);
  for (const part of parts) {
    packed.set(part, place);
    place += part.length;
  }
  return packed;
}

/** Fills the columns from a pack, and gives back its number of rows. */
export function unpack(packed: Uint8Array, columns: readonly Numbers[], from: number): number {
  const to = from + packed[0]!;
  let place = 1 + columns.length;
  for (let i = 0; i < columns.length; i++) {
    const cells = columns[i]!;
    const size = cells.BYTES_PER_ELEMENT;
    const width = packed[1 + i]!;
    const end = place + (width === SAME ? size : width * (to - from));
    if (width === SAME || width === size) {
      new Uint8Array(cells.buffer).set(packed.subarray(place, end), from * size);
      if (width === SAME) cells.fill(cells[from]!, from, to);
    } else {
      cells.set(new whole[width as 1 | 2 | 4](packed.slice(place, end).buffer), from);
    }
    place = end;
  }
  if (place !== packed.length) throw new Error('the numbers are malformed');
  return to - from;
}
