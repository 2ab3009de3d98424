import type { Point } from './data/routes';
import { mainStreets, smallThings } from './tiles/blocks';
import type { Layer, TownFeature } from './tiles/feature';
import { type Spot, spotOf } from './tiles/ground';
import { largeThings } from './tiles/town';

/** Metres around a place in which small streets are looked for. */
const AROUND = 150;

const main = mainStreets();

/** Metres from a place to a stretch of street. */
function distance([x, y]: Spot, [ax, ay]: Spot, [bx, by]: Spot): number {
  const [dx, dy] = [bx - ax, by - ay];
  const part = ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1);
  const on = Math.max(0, Math.min(1, part));
  return Math.hypot(ax + on * dx - x, ay + on * dy - y);
}

function distanceTo(spot: Spot, { geometry }: TownFeature): number {
  if (geometry.type === 'Point') {
    const [lng = 0, lat = 0] = geometry.coordinates;
    return distance(spot, spotOf([lat, lng]), spotOf([lat, lng]));
  }
  if (geometry.type !== 'LineString') return Infinity;
  const spots = geometry.coordinates.map(([lng = 0, lat = 0]) => spotOf([lat, lng]));
  return Math.min(...spots.slice(1).map((to, i) => distance(spot, spots[i]!, to)));
}

/** The name of what is nearest to a place. */
function nearest(spot: Spot, features: readonly TownFeature[], layer: Layer): string | undefined {
  const named = features.filter(({ properties }) => properties.layer === layer && properties.name);
  const [first] = named
    .map((feature) => ({
      name: String(feature.properties.name),
      metres: distanceTo(spot, feature),
    }))
    .sort((a, b) => a.metres - b.metres);
  return first?.name;
}

const PIN_CODES: Readonly<Record<string, string>> = {
  Jaipur: '302001',
  'C-Scheme': '302001',
  'Walled City': '302002',
  'Raja Park': '302004',
  'Bapu Nagar': '302015',
  'Malviya Nagar': '302017',
  Durgapura: '302018',
  Sodala: '302019',
  Mansarovar: '302020',
  'Vaishali Nagar': '302021',
  Sanganer: '302029',
};

/** Metres from its middle that the town reaches. */
const TOWN = 20_000;

/** What the people of the town would call a place: its street and its quarter. Elsewhere nobody knows. */
export function addressOf(place: Point) {
  const spot = spotOf(place);
  const [x, y] = spot;
  if (Math.hypot(x, y) > TOWN) return {};
  const small = smallThings({ from: [x - AROUND, y - AROUND], to: [x + AROUND, y + AROUND] });
  const streets = [...largeThings, ...main, ...small];
  const premises = nearest(spot, streets, 'transportation_name');
  const sublocality = nearest(spot, largeThings, 'place') ?? 'Jaipur';
  const postalCode = PIN_CODES[sublocality];
  const [locality, state] = ['Jaipur', 'Rajasthan'];
  const parts = new Set([premises, sublocality, locality, `${state} ${postalCode}`]);
  return {
    premises,
    sublocality,
    locality,
    city: locality,
    state,
    country: 'India',
    postalCode,
    address: [...parts].filter(Boolean).join(', '),
  };
}

const named = largeThings.filter(
  ({ geometry, properties }) => geometry.type === 'Point' && properties.name,
);

/** What can be found by its name. */
export const PLACES = [...new Set(named.map(({ properties }) => String(properties.name)))];

/** Where something is that a text names, such as a sight in an address; the longest name counts. */
export function placeNamed(text: string): { lat: number; lng: number } | undefined {
  const wanted = text.toLowerCase();
  const [found] = named
    .map(({ geometry, properties }) => ({ geometry, name: String(properties.name) }))
    .filter(({ name }) => wanted.includes(name.toLowerCase()))
    .sort((a, b) => b.name.length - a.name.length);
  if (found?.geometry.type !== 'Point') return undefined;
  const [lng = 0, lat = 0] = found.geometry.coordinates;
  return { lat, lng };
}
