/*
 * Turns a list of shapes into a tree of plain elements that a renderer can walk. nodesOf goes
 * through the shapes in order and descends into groups and clips. Gradients, filters and clips met
 * on the way are collected in one shared list, while the shape itself keeps only a reference by
 * id. That list ends up in a single defs element after the drawn ones.
 */
import { shadowFilter } from './shadowFilter';
import type { Gradient, Paint, Shape } from './shapes';

export type Tag =
  | 'path'
  | 'circle'
  | 'ellipse'
  | 'rect'
  | 'g'
  | 'defs'
  | 'clipPath'
  | 'linearGradient'
  | 'radialGradient'
  | 'stop'
  | 'filter'
  | 'feBlend'
  | 'feColorMatrix'
  | 'feFlood'
  | 'feGaussianBlur'
  | 'feOffset';

/** An element of a vector drawing, with attributes by their names in scripts. */
export interface Node {
  tag: Tag;
  attributes: Readonly<Record<string, string | number>>;
  children?: readonly Node[];
}

const gradientNode = ({ type, at, transform, stops }: Gradient, id: string): Node => {
  // A linear gradient reads the four numbers as start and end points, a radial one reads centre
  // and radius and ignores the fourth. Missing numbers count as 0.
  const [a = 0, b = 0, c = 0, d = 0] = at;
  const place: Node['attributes'] =
    type === 'linear' ? { x1: a, y1: b, x2: c, y2: d } : { cx: a, cy: b, r: c };
  // With userSpaceOnUse the numbers are in the units of the drawing, not fractions of the painted
  // shape.
  return {
    tag: type === 'linear' ? 'linearGradient' : 'radialGradient',
    attributes: {
      id,
      gradientUnits: 'userSpaceOnUse',
      ...place,
      ...(transform && { gradientTransform: transform }),
    },
    children: stops.map(({ offset, color, opacity = 1 }) => ({
      tag: 'stop',
      attributes: { offset, stopColor: color, stopOpacity: opacity },
    })),
  };
};

/**
 * The elements that draw some shapes. Gradients, shadows and clips are defined last, under names
 * that end with `ids`: it has to differ for each drawing on a page.
 */
export function nodesOf(shapes: readonly Shape[], ids: string): Node[] {
  const definitions: Node[] = [];
  const counts = { paint: 0, filter: 0, clip: 0 };
  // Numbers run separately for each name: with `ids` of "a", the first linear gradient becomes
  // paint0_linear_a and the next gradient starts with paint1. Equal gradients are not shared; each
  // use adds its own definition.
  const define = (name: keyof typeof counts, kind: string, make: (id: string) => Node) => {
    const id = `${name}${counts[name]++}_${kind}${ids}`;
    definitions.push(make(id));
    return `url(#${id})`;
  };
  const paint = (value: Paint) =>
    typeof value === 'string'
      ? value
      : define('paint', `${value.type}_`, (id) => gradientNode(value, id));

  const nodeOf = (shape: Shape): Node => {
    // What is left in `look` after the geometry is taken out passes on as attributes under its own
    // name, so a new look property needs no code here.
    const { fill, stroke, ...look } = shape;
    const painted = {
      ...(fill && { fill: paint(fill) }),
      ...(stroke && { stroke: paint(stroke) }),
    };
    if ('path' in look) {
      const { path, ...rest } = look;
      return { tag: 'path', attributes: { d: path, ...painted, ...rest } };
    }
    if ('circle' in look) {
      const { circle, ...rest } = look;
      const [cx, cy, r] = circle;
      return { tag: 'circle', attributes: { cx, cy, r, ...painted, ...rest } };
    }
    if ('ellipse' in look) {
      const { ellipse, ...rest } = look;
      const [cx, cy, rx, ry] = ellipse;
      return { tag: 'ellipse', attributes: { cx, cy, rx, ry, ...painted, ...rest } };
    }
    if ('rect' in look) {
      const { rect, ...rest } = look;
      const [x, y, width, height, rx = 0] = rect;
      return { tag: 'rect', attributes: { x, y, width, height, rx, ...painted, ...rest } };
    }
    // Only a group can reach this point. Its children are converted first, so their definitions
    // come before its own filter and clip. A shadow with two drops gets a name like filter0_dd_
    // followed by `ids`.
    const { group, clip, shadow, ...rest } = look;
    const children = group.map(nodeOf);
    const filter =
      shadow &&
      define('filter', `${'d'.repeat(shadow.drops.length)}_`, (id) =>
        shadowFilter(shadow, id, ids),
      );
    const within = clip?.map(nodeOf);
    const clipPath =
      within &&
      define('clip', '', (id) => ({ tag: 'clipPath', attributes: { id }, children: within }));
    return {
      tag: 'g',
      attributes: { ...(clipPath && { clipPath }), ...(filter && { filter }), ...painted, ...rest },
      children,
    };
  };

  const drawn = shapes.map(nodeOf);
  // Without definitions the result has no empty defs element.
  return definitions.length
    ? [...drawn, { tag: 'defs', attributes: {}, children: definitions }]
    : drawn;
}
