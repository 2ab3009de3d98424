/** The town as it looks from above: pictures in place of those that satellites take. */
import type { LegacyFeature } from 'geojson-vt';
import { Canvas, type Color, noise, type Ring } from './canvas';
import { png } from './png';
import { DEEPEST, layersOf, type Tile, type TileLayers } from './vectorTiles';

const SIZE = 256;
const UNITS = 4096;
/** The deepest pictures: one pixel is half a metre. */
export const CLOSEST = 17;

const EARTH: Color = [158, 140, 112];
const TOWN: Color = [170, 154, 130];
const WOOD: Color = [86, 92, 60];
const GRASS: Color = [98, 112, 66];
const WATER: Color = [47, 70, 70];
const TREE: Color = [56, 74, 40];
const SHADOW: Color = [50, 44, 40];
const ROOFS: readonly Color[] = [
  [206, 196, 180],
  [190, 178, 160],
  [214, 208, 198],
  [186, 150, 128],
  [174, 168, 160],
  [200, 172, 150],
];

/** Metres across, and the colour of the surface. */
const WAYS: Record<string, readonly [width: number, color: Color]> = {
  motorway: [26, [118, 116, 114]],
  trunk: [24, [112, 110, 108]],
  primary: [20, [114, 112, 109]],
  secondary: [14, [120, 117, 112]],
  tertiary: [10, [126, 122, 115]],
  minor: [6, [142, 134, 122]],
  rail: [7, [104, 94, 84]],
};

/**
 * Runs from 0 to 1 with no slope at either end, so neighbouring patches of the ground meet without
 * creases. A quarter of the way gives about 0.16, half gives 0.5.
 */
const smooth = (t: number) => t * t * (3 - 2 * t);

/** The sizes of the ground's patches in pixels, and how much each of them counts. */
const MOTTLES = [
  [96, 0.5],
  [31, 0.3],
  [9, 0.2],
] as const;

/** Slow changes of the ground: from 0 to 1. */
function mottle(x: number, y: number): number {
  // Each size blends the noise at the four corners of its cell. The shares 0.5, 0.3 and 0.2 add up
  // to 1, which keeps the sum in the range of `noise`.
  let sum = 0;
  for (const [size, part] of MOTTLES) {
    const [i, j] = [Math.floor(x / size), Math.floor(y / size)];
    const [u, v] = [smooth(x / size - i), smooth(y / size - j)];
    const upper = noise(i, j) * (1 - u) + noise(i + 1, j) * u;
    const lower = noise(i, j + 1) * (1 - u) + noise(i + 1, j + 1) * u;
    sum += part * (upper * (1 - v) + lower * v);
  }
  return sum;
}

/** The features of a picture, which may be a small part of the deepest tile, in pixels. */
function shown({ z, x, y }: Tile) {
  // Beyond `DEEPEST` a picture is cut out of a tile further up. One level deeper, `parts` is 2: x
  // = 5 takes tile 2, whose 4096 units now span 512 pixels, so `scale` is 0.125, and `left` is
  // 256, the right half.
  const deeper = Math.max(0, z - DEEPEST);
  const parts = 2 ** deeper;
  const layers = layersOf({ z: z - deeper, x: Math.floor(x / parts), y: Math.floor(y / parts) });
  const scale = (SIZE * parts) / UNITS;
  const [left, top] = [(x % parts) * SIZE, (y % parts) * SIZE];
  const ringsOf = (feature: LegacyFeature): Ring[] =>
    feature.type === 1
      ? []
      : feature.geometry.map((ring) =>
          ring.map(([px, py]) => [px * scale - left, py * scale - top]),
        );
  return (layer: keyof TileLayers) =>
    (layers[layer]?.features ?? []).map((feature) => ({
      tags: feature.tags ?? {},
      rings: ringsOf(feature),
    }));
}

export function aerialPicture(tile: Tile): Buffer {
  const of = shown(tile);
  const canvas = new Canvas(SIZE, EARTH);
  /** Pixels to a metre. */
  const scale = (SIZE * 2 ** tile.z) / (40_075_017 * Math.cos((26.89 * Math.PI) / 180));
  const [left, top] = [tile.x * SIZE, tile.y * SIZE];

  // Factors from 0.86 to 1.14, worked out from pixel positions in the whole map, so that the
  // patches run on across the edges of neighbouring pictures.
  const light = new Float32Array(SIZE * SIZE);
  for (let i = 0; i < light.length; i++) {
    light[i] = 0.86 + 0.28 * mottle(left + (i % SIZE), top + Math.floor(i / SIZE));
  }
  // Later paint covers earlier, so the order matters: ground, water, ways, houses, trees.
  for (const { rings } of of('landuse')) canvas.fill(rings, TOWN, 14);
  for (const { tags, rings } of of('landcover')) {
    canvas.fill(rings, tags.class === 'wood' ? WOOD : GRASS, 22);
  }
  for (const { rings } of of('waterway')) {
    for (const line of rings) canvas.stroke(line, Math.max(1, 30 * scale), WATER, 6);
  }
  for (const { rings } of of('water')) canvas.fill(rings, WATER, 5);
  for (const { tags, rings } of of('transportation')) {
    const [width, color] = WAYS[String(tags.class)] ?? WAYS.minor!;
    for (const line of rings) canvas.stroke(line, Math.max(0.8, width * scale), color, 8);
  }
  for (const { tags, rings } of of('building')) {
    const [[x, y] = [0, 0]] = rings[0] ?? [];
    const height = Number(tags.render_height) * scale;
    const shadow = rings.map((ring) =>
      ring.map(([px, py]) => [px + height * 0.55, py - height * 0.4] as const),
    );
    // Houses lower than this in pixels get no shadow; a missing height becomes `NaN`, which fails
    // the comparison as well.
    if (height > 0.8) canvas.fill(shadow, SHADOW, 0, 0.55);
    // The first corner's place in metres picks the colour; `noise` stays below 1, so the index
    // stays within the list.
    const roof = ROOFS[Math.floor(noise((x + left) / scale, (y + top) / scale) * ROOFS.length)]!;
    canvas.fill(rings, roof, 10);
  }
  plantTrees(
    canvas,
    tile,
    scale,
    of('landcover').flatMap(({ rings }) => rings),
  );

  // The light comes last so that it falls on everything painted. Without the cap a value such as
  // 290 would wrap round to 34 in the byte array.
  for (let i = 0; i < canvas.pixels.length; i++) {
    canvas.pixels[i] = Math.min(255, canvas.pixels[i]! * light[Math.floor(i / 3)]!);
  }
  return png(SIZE, canvas.pixels);
}

/** Trees stand close in green places, and here and there between the houses. */
function plantTrees(canvas: Canvas, { x, y }: Tile, scale: number, green: readonly Ring[]) {
  const spacing = 11 * scale;
  // Trees too close to tell apart are left out: at zoom 15 the spacing is about 2.6 pixels, at
  // zoom 16 about 5.2.
  if (spacing < 3) return;
  const mask = new Canvas(SIZE, [0, 0, 0]);
  // Each ring is filled by itself, since rings filled together would cancel out where they
  // overlap.
  for (const ring of green) mask.fill([ring], [255, 0, 0]);
  const [left, top] = [x * SIZE, y * SIZE];
  // Cells are counted from the corner of the whole map. Those just beyond the edges are included,
  // as a crown there may reach into the picture.
  for (let i = Math.floor(left / spacing) - 1; i * spacing < left + SIZE + spacing; i++) {
    for (let j = Math.floor(top / spacing) - 1; j * spacing < top + SIZE + spacing; j++) {
      const px = (i + noise(i, j)) * spacing - left;
      const py = (j + noise(j, i + 7)) * spacing - top;
      const at = (Math.floor(py) * SIZE + Math.floor(px)) * 3;
      const isGreen = px >= 0 && py >= 0 && px < SIZE && py < SIZE && mask.pixels[at] === 255;
      if (noise(i + 3, j + 5) > (isGreen ? 0.62 : 0.07)) continue;
      const radius = scale * (2 + 3.2 * noise(i + 1, j));
      const crown = (dx: number, size: number) =>
        Array.from({ length: 9 }, (_, k): [number, number] => [
          px + dx + size * Math.cos((k * 2 * Math.PI) / 9),
          py - dx + size * Math.sin((k * 2 * Math.PI) / 9),
        ]);
      canvas.fill([crown(radius * 0.45, radius)], SHADOW, 0, 0.4);
      canvas.fill([crown(0, radius)], TREE, 26);
    }
  }
}
