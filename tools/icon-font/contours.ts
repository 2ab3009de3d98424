import type { Path } from 'pathkit-wasm/bin/pathkit.js';

type Point = [x: number, y: number];
/** A line (2 points), or a quadratic (3) or cubic (4) curve. */
type Segment = Point[];

const mix = (a: Point, b: Point, t: number): Point => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
];

function pointAt(segment: Segment, t: number): Point {
  if (segment.length === 1) return segment[0]!;
  return pointAt(
    segment.slice(1).map((point, i) => mix(segment[i]!, point, t)),
    t,
  );
}

function readContours(path: Path): Segment[][] {
  const contours: Segment[][] = [];
  let last: Point = [0, 0];
  for (const [verb, ...numbers] of path.toCmds()) {
    if (verb === 5) continue;
    const points: Point[] = [last];
    for (let i = 0; i + 1 < numbers.length; i += 2) points.push([numbers[i]!, numbers[i + 1]!]);
    last = points.at(-1)!;
    if (verb === 0) {
      contours.push([]);
      continue;
    }
    const [from, bend, to] = points as [Point, Point, Point];
    if (verb === 3) {
      // An arc of a circle, with its weight as the odd last number: the closest cubic curve.
      const weight = numbers.at(-1)!;
      const pull = (4 * weight) / (3 * (1 + weight));
      contours.at(-1)!.push([from, mix(from, bend, pull), mix(to, bend, pull), to]);
    } else contours.at(-1)!.push(points);
  }
  return contours.filter((contour) => contour.length > 0);
}

function area(polygon: Point[]): number {
  return polygon.reduce((sum, [x, y], i) => {
    const [nextX, nextY] = polygon[(i + 1) % polygon.length]!;
    return sum + x * nextY - nextX * y;
  }, 0);
}

function contains(polygon: Point[], [x, y]: Point): boolean {
  let inside = false;
  polygon.forEach(([x1, y1], i) => {
    const [x2, y2] = polygon[(i + 1) % polygon.length]!;
    if (y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1)) inside = !inside;
  });
  return inside;
}

/**
 * SVG path data whose outer edges run one way and whose holes run the other way, as a font needs
 * it: the path tools leave the directions to chance.
 */
export function toFontOutline(path: Path): string {
  const contours = readContours(path);
  const polygons = contours.map((contour) =>
    contour.flatMap((segment) => [0, 0.5].map((t) => pointAt(segment, t))),
  );
  const format = (point: Point) => point.map((value) => Math.round(value * 10) / 10).join(' ');

  return contours
    .map((contour, i) => {
      const polygon = polygons[i]!;
      // Edges may touch, so most of the points decide what lies inside what.
      const depth = polygons.filter((other) => {
        const within = polygon.filter((point) => contains(other, point)).length;
        return other !== polygon && within > polygon.length / 2;
      }).length;
      const wrongWay = area(polygon) > 0 === (depth % 2 === 0);
      const segments = wrongWay
        ? contour.map((segment) => segment.toReversed()).toReversed()
        : contour;
      const parts = segments.map(
        ([, ...rest]) => 'LQC'[rest.length - 1] + rest.map(format).join(' '),
      );
      return `M${format(segments[0]![0]!)}${parts.join('')}Z`;
    })
    .join('');
}
