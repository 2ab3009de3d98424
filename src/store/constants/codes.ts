/** The code of each kind in a table, by the kind's name. */
export const codesOf = <Kinds extends Readonly<Record<string, { code: number }>>>(kinds: Kinds) =>
  Object.fromEntries(Object.entries(kinds).map(([name, { code }]) => [name, code])) as {
    readonly [Name in keyof Kinds]: Kinds[Name]['code'];
  };
