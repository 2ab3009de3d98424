import type { Column } from './column';
import type { Numbers } from './kinds';
import { pack, unpack } from './packing';
import { CHUNK, type StoredTable } from './table';

/**
 * Consecutive slots of a table as the file holds them: the numbers packed, everything else as JSON. A
 * commit stores the few chunks that it touched.
 */
export interface Chunk {
  numbers: Uint8Array;
  texts: string;
}

/** All that is kept as numbers: which slots have a row, and the columns of numbers. */
const numbersOf = (table: StoredTable): Numbers[] => [
  table.alive,
  ...table.columns.filter(({ kind }) => kind.Numbers).map(({ cells }) => cells as Numbers),
];

const othersOf = (table: StoredTable): Column[] =>
  table.columns.filter(({ kind }) => !kind.Numbers);

/** Undefined when the table does not reach so far any more. */
export function encodeChunk(table: StoredTable, no: number): Chunk | undefined {
  const from = no * CHUNK;
  const to = Math.min(from + CHUNK, table.size);
  if (from >= to) return undefined;
  // What a deleted row said is not to stay in the file.
  const texts = othersOf(table).map(({ cells }) =>
    (cells.slice(from, to) as unknown[]).map((cell, i) => (table.alive[from + i] ? cell : null)),
  );
  return { numbers: pack(numbersOf(table), from, to), texts: JSON.stringify(texts) };
}

/** Fills a table that is being opened; throws when a chunk is not as it was written. */
export function decodeChunks(
  table: StoredTable,
  chunks: readonly (Chunk & { no: number })[],
): void {
  table.reserve(chunks.length * CHUNK);
  const numberColumns = numbersOf(table);
  const others = othersOf(table);
  for (const { no, numbers, texts } of chunks) {
    const count = unpack(numbers, numberColumns, table.size);
    const lists: unknown[][] = JSON.parse(texts);
    const fits = lists.length === others.length && lists.every(({ length }) => length === count);
    if (!fits || table.size !== no * CHUNK) throw new Error(`${table.name} has a malformed chunk`);
    for (let i = 0; i < others.length; i++) {
      const cells = others[i]!.cells as unknown[];
      for (const cell of lists[i]!) {
        cells.push(typeof cell === 'string' ? cell : Object.freeze(cell));
      }
    }
    table.extend(count);
  }
}
