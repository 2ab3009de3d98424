/*
 * Checks the two ways a picture leaves its plain records: as a node tree with shared definitions,
 * and as SVG text that has to survive a real XML parser.
 */
import { expect, it } from 'vitest';
import { nodesOf } from './nodes';
import { svgText } from './svgText';

const fade = {
  type: 'linear',
  at: [0, 0, 10, 0],
  stops: [{ offset: 0, color: '#fff' }],
} as const;

it('defines gradients and clips under ids of the drawing', () => {
  // The same gradient paints the circle and the clipping rectangle; together with the clip path,
  // three distinct ids are expected.
  const nodes = nodesOf(
    [{ group: [{ circle: [5, 5, 4], fill: fade }], clip: [{ rect: [0, 0, 5, 5], fill: fade }] }],
    'p1-',
  );
  const ids = nodes
    .find(({ tag }) => tag === 'defs')
    ?.children?.map(({ attributes }) => attributes.id);
  expect(new Set(ids).size).toBe(3);
  expect(ids?.every((id) => String(id).endsWith('p1-'))).toBe(true);
  // The group has to refer to an id that was really defined.
  const clipPath = nodes.find(({ tag }) => tag === 'g')?.attributes.clipPath;
  expect(ids?.map((id) => `url(#${id})`)).toContain(clipPath);
});

it('writes a picture as a document that a parser accepts', () => {
  const text = svgText(
    {
      size: [10, 10],
      shapes: ({ color }: { color: string }) => [
        { path: 'M0 0h10', stroke: color, strokeWidth: 2, fillRule: 'evenodd' },
        { circle: [5, 5, 4], fill: fade },
      ],
    },
    { color: '"<&' },
  );
  // `DOMParser` reports malformed XML through a `parsererror` element instead of throwing.
  const document = new DOMParser().parseFromString(text, 'image/svg+xml');
  expect(document.querySelector('parsererror')).toBeNull();
  // Quote, angle bracket and ampersand must come back unchanged, which proves that attribute
  // values are escaped.
  expect(document.querySelector('path')?.getAttribute('stroke')).toBe('"<&');
  expect(document.querySelector('path')?.getAttribute('fill-rule')).toBe('evenodd');
  expect(document.querySelector('linearGradient')?.getAttribute('gradientUnits')).toBe(
    'userSpaceOnUse',
  );
});
