import { type Node, nodesOf } from './nodes';
import { type Picture, sizeOf } from './shapes';

const kebab = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

/** Attributes that SVG itself writes with capitals. */
const AS_IS = new Set([
  'filterUnits',
  'gradientTransform',
  'gradientUnits',
  'stdDeviation',
  'viewBox',
]);

const quoted = (value: string | number) =>
  String(value).replace(/[&<"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const write = ({ tag, attributes, children = [] }: Node): string => {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => ` ${AS_IS.has(name) ? name : kebab(name)}="${quoted(value)}"`);
  return `<${tag}${written.join('')}>${children.map(write).join('')}</${tag}>`;
};

/**
 * A picture as a whole SVG document, for the map and other places that take text. Give each
 * document `ids` of its own when several are to stand in one page.
 */
export function svgText<Props>(definition: Picture<Props>, props: Props, ids = 'p'): string {
  const [width, height] = sizeOf(definition, props);
  const drawn = nodesOf(definition.shapes(props), ids).map(write).join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="none">${drawn}</svg>`;
}
