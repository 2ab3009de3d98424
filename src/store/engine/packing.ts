import type { Numbers } from './kinds';

/**
 * Numbers are packed column by column, each column in the form that takes the fewest bytes, and just
 * once where all rows have the same number. A pack begins with the count of rows and a mark for each
 * column; every column then starts at a multiple of 8 bytes, to be read right where it lies.
 */
const forms = [Int8Array, Int16Array, Int32Array, Float32Array, Float64Array];

/** Added to the mark of a column that has the same number in all rows. */
const SAME = 128;

const aligned = (place: number): number => Math.ceil(place / 8) * 8;

function isSame(cells: Numbers, from: number, to: number): boolean {
  const first = cells[from]!;
  let slot = from + 1;
  while (slot < to && Object.is(cells[slot], first)) slot++;
  return slot === to;
}

/** The place in the list of forms of the one for these numbers. */
function formOf(cells: Numbers, from: number, to: number): number {
  if (cells instanceof Int8Array) return 0;
  let bits = 0;
  for (let slot = from; slot < to; slot++) {
    const whole = cells[slot]! | 0;
    if (whole !== cells[slot]) return cells instanceof Float32Array ? 3 : 4;
    bits |= whole ^ (whole >> 31);
  }
  return bits < 2 ** 7 ? 0 : bits < 2 ** 15 ? 1 : 2;
}

export function pack(columns: readonly Numbers[], from: number, to: number): Uint8Array {
  const marks = [to - from];
  const parts = columns.map((cells) => {
    const end = isSame(cells, from, to) ? from + 1 : to;
    const form = formOf(cells, from, end);
    marks.push(end === to ? form : form + SAME);
    const numbers = new forms[form]!(cells.subarray(from, end));
    return new Uint8Array(numbers.buffer);
  });
  const head = aligned(marks.length);
  const packed = new Uint8Array(parts.reduce((sum, { length }) => sum + aligned(length), head));
  packed.set(marks);
  let place = head;
  for (const part of parts) {
    packed.set(part, place);
    place += aligned(part.length);
  }
  return packed;
}

/** Fills the columns from a pack, beginning at a slot, and gives back its count of rows. */
export function unpack(pack: Uint8Array, columns: readonly Numbers[], from: number): number {
  const { buffer, byteOffset, length } = pack.byteOffset % 8 ? pack.slice() : pack;
  const count = pack[0]!;
  let place = aligned(1 + columns.length);
  for (let i = 0; i < columns.length; i++) {
    const mark = pack[1 + i]!;
    const Form = forms[mark % SAME]!;
    const numbers = new Form(buffer as ArrayBuffer, byteOffset + place, mark < SAME ? count : 1);
    if (mark < SAME) columns[i]!.set(numbers, from);
    else columns[i]!.fill(numbers[0]!, from, from + count);
    place += aligned(numbers.byteLength);
  }
  if (place !== length) throw new Error('the numbers are malformed');
  return count;
}
