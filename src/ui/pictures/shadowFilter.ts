import type { Node } from './nodes';
import type { Shadow } from './shapes';

const alphaTimes = (factor: number) => `0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 ${factor} 0`;

/**
 * The filter that draws shadows behind a group. They lie below all of it: cut out where the group
 * is, as drawing programs write them, they would leave a bright seam around it.
 */
export function shadowFilter({ area, drops }: Shadow, id: string, ids: string): Node {
  const [x, y, width, height] = area;
  let below = 'BackgroundImageFix';
  const children: Node[] = [{ tag: 'feFlood', attributes: { floodOpacity: 0, result: below } }];
  const add = (tag: Node['tag'], attributes: Node['attributes']) =>
    children.push({ tag, attributes });

  drops.forEach(({ dx, dy, blur, opacity }, place) => {
    const drawn = `effect${place + 1}_dropShadow_${ids}`;
    add('feColorMatrix', { in: 'SourceAlpha', type: 'matrix', values: alphaTimes(127) });
    add('feOffset', { dx, dy });
    add('feGaussianBlur', { stdDeviation: blur });
    add('feColorMatrix', { type: 'matrix', values: alphaTimes(opacity) });
    add('feBlend', { mode: 'normal', in2: below, result: drawn });
    below = drawn;
  });
  add('feBlend', { mode: 'normal', in: 'SourceGraphic', in2: below, result: 'shape' });

  return {
    tag: 'filter',
    attributes: {
      id,
      x,
      y,
      width,
      height,
      filterUnits: 'userSpaceOnUse',
      colorInterpolationFilters: 'sRGB',
    },
    children,
  };
}
