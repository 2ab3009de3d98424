/** The map's own look: what is drawn where the application's rules say nothing. */
type Element =
  'geometry.fill' | 'geometry.stroke' | 'labels.text.fill' | 'labels.text.stroke' | 'labels.icon';

const HALO = '#ffffff';

/** From the general to the special; the last that fits counts. */
const COLORS: readonly (readonly [feature: string, Partial<Record<Element, string>>])[] = [
  [
    '',
    {
      'geometry.fill': '#eeeeea',
      'geometry.stroke': '#d2d3d1',
      'labels.text.fill': '#5f6872',
      'labels.text.stroke': HALO,
      'labels.icon': '#7c8894',
    },
  ],
  ['administrative', { 'geometry.stroke': '#a9a2ad' }],
  ['administrative.locality', { 'labels.text.fill': '#2f3740' }],
  ['administrative.neighborhood', { 'labels.text.fill': '#6b7580' }],
  ['landscape.natural', { 'geometry.fill': '#ebede6' }],
  ['landscape.natural.landcover', { 'geometry.fill': '#d5e8cd' }],
  ['landscape.natural.terrain', { 'geometry.fill': '#ebe7dc' }],
  ['landscape.man_made', { 'geometry.fill': '#eeeeea' }],
  ['landscape.man_made.building', { 'geometry.fill': '#e2e1da', 'geometry.stroke': '#d5d3ca' }],
  ['poi', { 'geometry.fill': '#efece4', 'labels.text.fill': '#6b6f75' }],
  [
    'poi.park',
    {
      'geometry.fill': '#c5e5bd',
      'geometry.stroke': '#b4d9ab',
      'labels.text.fill': '#3f7f45',
      'labels.icon': '#4c9a54',
    },
  ],
  ['poi.sports_complex', { 'geometry.fill': '#d3ead0', 'labels.icon': '#4c9a54' }],
  [
    'poi.medical',
    { 'geometry.fill': '#f8e6e4', 'labels.text.fill': '#b04a4f', 'labels.icon': '#d65a5f' },
  ],
  ['poi.school', { 'geometry.fill': '#eeeae0', 'labels.icon': '#7f8ca0' }],
  ['poi.business', { 'labels.text.fill': '#4d6f96', 'labels.icon': '#5b8ac2' }],
  ['poi.attraction', { 'labels.text.fill': '#2d7d83', 'labels.icon': '#2f9aa0' }],
  ['road', { 'geometry.fill': '#ffffff', 'geometry.stroke': '#c9ccce' }],
  [
    'road.highway',
    {
      'geometry.fill': '#fbdf8d',
      'geometry.stroke': '#e9bd55',
      'labels.text.fill': '#6b5320',
      'labels.icon': '#4f7fb5',
    },
  ],
  ['road.highway.controlled_access', { 'geometry.fill': '#f8c667', 'geometry.stroke': '#dd9e37' }],
  [
    'transit',
    { 'geometry.fill': '#c3c5cc', 'labels.icon': '#4773b8', 'labels.text.fill': '#3f66a3' },
  ],
  ['transit.station.airport', { 'geometry.fill': '#e3e6ee' }],
  ['water', { 'geometry.fill': '#a9d5ee', 'labels.text.fill': '#39789f' }],
];

export function ownColor(feature: string, element: string): string {
  const fitting = COLORS.filter(([name]) => !name || `${feature}.`.startsWith(`${name}.`));
  const colors = fitting.map(([, elements]) => elements[element as Element]).filter(Boolean);
  return colors.at(-1) ?? HALO;
}
