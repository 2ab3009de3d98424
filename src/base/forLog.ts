/** The names of fields stand at the beginning, too; after so many characters nobody reads on. */
const LONGEST = 20_000;

const FIELD = /"([a-z_]\w*)"\s*:/gi;

/**
 * What may be logged of a frame or reply from outside: its length and the names of its fields. Their
 * values may be anybody's name, number, place or key.
 */
export function forLog(text: string): string {
  const names = [...text.slice(0, LONGEST).matchAll(FIELD)].map(([, name]) => name);
  return `${text.length} characters with ${[...new Set(names)].join() || 'no fields'}`;
}
