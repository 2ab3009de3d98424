import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import PathKitInit, { type Path } from 'pathkit-wasm/bin/pathkit.js';
import type { Recipe, Step } from './recipe';
import { shapes } from './shapes';

const { resolve } = createRequire(import.meta.url);
const readPackage = (file: string) => readFileSync(resolve(file));
const kit = await PathKitInit({ wasmBinary: readPackage('pathkit-wasm/bin/pathkit.wasm') });

interface IconSet {
  icons: Record<string, { body: string }>;
  aliases: Record<string, { parent: string }>;
}
const readIcons = (set: string): IconSet =>
  JSON.parse(readPackage(`@iconify-json/${set}/icons.json`).toString());

const materialSymbols = readIcons('material-symbols');
const communityIcons = readIcons('mdi');

/** Outlines are worked out on a grid 100 times finer than that of the recipes. */
export const FINENESS = 100;
const MIDDLE = 12 * FINENESS;

const move = (path: Path, x: number, y: number) => path.transform(1, 0, x, 0, 1, y, 0, 0, 1);

const drawn = (d: string): Path =>
  kit.FromSVGString(d).transform(FINENESS, 0, 0, 0, FINENESS, 0, 0, 0, 1);

const widened = (path: Path, width: number): Path =>
  path.stroke({
    width: width * FINENESS,
    cap: kit.StrokeCap.ROUND,
    join: kit.StrokeJoin.ROUND,
    miter_limit: 4,
  });

function icon({ icons, aliases }: IconSet, name: string): Path {
  const body = (icons[name] ?? icons[aliases[name]?.parent ?? ''])?.body;
  if (!body) throw new Error(`There is no icon "${name}"`);
  return drawn([...body.matchAll(/ d="([^"]+)"/g)].map(([, d]) => d).join(''));
}

/** Takes the points off sharp corners, to match icons that are drawn round. */
function softened(path: Path): Path {
  path.simplify();
  path.op(widened(path.copy(), 0.9), kit.PathOp.DIFFERENCE);
  return path.op(widened(path.copy(), 0.9), kit.PathOp.UNION);
}

function named(name: string): Path {
  const shape = shapes[name];
  if (shape) return outline(shape);
  const [set, key] = name.split(':') as [string, string?];
  if (!key) return icon(materialSymbols, `${name}-rounded`);
  // The marks of others stay as their owners draw them.
  return set === 'logo' ? icon(communityIcons, key) : softened(icon(communityIcons, key));
}

function source(step: Step): Path {
  if ('fill' in step) return drawn(step.fill);
  if ('line' in step) return widened(drawn(step.line), step.width ?? 2);
  return typeof step.use === 'string' ? named(step.use) : outline(step.use);
}

function placed(step: Step): Path {
  const { size = 1, turn = 0, mirror = false, at = [12, 12] } = step;
  const cos = Math.cos((turn * Math.PI) / 180) * size;
  const sin = Math.sin((turn * Math.PI) / 180) * size;
  const side = mirror ? -1 : 1;
  const path = move(source(step), -MIDDLE, -MIDDLE);
  path.transform(cos * side, -sin, 0, sin * side, cos, 0, 0, 0, 1);
  return move(path, at[0] * FINENESS, at[1] * FINENESS).simplify();
}

/** One outline from the steps of a recipe, each laid over what the earlier ones left. */
export function outline(recipe: Recipe): Path {
  const whole = kit.NewPath();
  for (const entry of Array.isArray(recipe) ? recipe : [recipe]) {
    const step = typeof entry === 'string' ? { use: entry } : entry;
    const part = placed(step);
    if (step.gap) whole.op(widened(part.copy(), step.gap * 2), kit.PathOp.DIFFERENCE);
    whole.op(part, step.cut ? kit.PathOp.DIFFERENCE : kit.PathOp.UNION);
  }
  return whole;
}
