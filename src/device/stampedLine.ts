/** The parts of a line "[time stamp]KEY=VALUE&KEY=VALUE", as the older board writes them. */
export const readStamp = (line: string): { stamp?: string; fields?: string } => ({
  stamp: /\[([^\]]*)\]/.exec(line)?.[1],
  fields: /\]([^\]]+)/.exec(line)?.[1],
});

const read = (text: string) => decodeURIComponent(text).trim();

/** The pairs of a text "KEY=VALUE&KEY=VALUE"; a key alone is true. Throws when one can't be decoded. */
export function parseqs2(text: string): Record<string, string | true> {
  const pairs = text.split('&').map((part) => {
    const [key = '', value] = part.split('=');
    return [read(key), value === undefined || read(value)] as const;
  });
  return Object.fromEntries(pairs);
}
