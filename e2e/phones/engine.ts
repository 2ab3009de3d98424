import { type Context, runInContext } from 'node:vm';

const drop = (owner: object, names: readonly string[]) => {
  for (const name of names) Reflect.deleteProperty(owner, name);
};

/** What there is of it; the engine has no plurals, lists or relative times. */
const INTL = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];

/** Regular expressions with a flag that is unknown there fail as they do there. */
function expressions(world: typeof globalThis): RegExpConstructor {
  const check = ([, flags]: unknown[]) => {
    if (String(flags).includes('v')) throw new world.SyntaxError('Invalid flags');
  };
  return new Proxy(world.RegExp, {
    construct(target, given, made) {
      check(given);
      return Reflect.construct(target, given, made);
    },
    apply(target, self, given) {
      check(given);
      return Reflect.apply(target, self, given);
    },
  });
}

/**
 * Takes out of a world what the engine of real phones lacks beside the one that plays here. Buffers
 * stay whole: they are those of the stand-in servers.
 */
export function likeOnPhones(context: Context): void {
  const world: typeof globalThis = runInContext('globalThis', context);
  drop(world, ['WebAssembly', 'FinalizationRegistry', 'SharedArrayBuffer', 'Atomics']);
  drop(world.Array.prototype, ['toSorted']);
  const lists = Object.getPrototypeOf(world.Int8Array.prototype);
  drop(lists, ['toSorted', 'toReversed', 'with']);
  drop(world.Symbol, ['dispose', 'asyncDispose']);
  drop(
    world.Intl,
    Object.getOwnPropertyNames(world.Intl).filter((name) => !INTL.includes(name)),
  );
  world.RegExp = expressions(world);
}
