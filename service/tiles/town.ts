/** The large things of the town: its ways, waters, hills and names. */
import { type Point, ROUTES, type RouteName } from '../data/routes';
import { pathOf } from '../path';
import { area, line, type Properties, point, street, type TownFeature } from './feature';
import { curved, frayed, type Spot, Strip, softened, spotOf } from './ground';

/**
 * Turns latitude and longitude into metres, and with that swaps the order to east, north: [26.9,
 * 75.806] becomes about [595, 1112].
 */
const spots = (points: readonly Point[]): Spot[] => points.map(spotOf);

/** The ways that the vehicles drive, cut at these points into streets. */
const DRIVEN: Record<RouteName, readonly (readonly [until: number, street: Properties])[]> = {
  'Raja Park – Jawahar Circle': [
    [3, { class: 'secondary', name: 'Govind Marg' }],
    [17, { class: 'primary', name: 'Jawaharlal Nehru Marg', ref: 'SH 2' }],
  ],
  'Vaishali Nagar – Jal Mahal': [
    [8, { class: 'trunk', name: 'Ajmer Road', ref: 'NH 48' }],
    [14, { class: 'primary', name: 'Mirza Ismail Road' }],
    [18, { class: 'secondary', name: 'Johari Bazaar' }],
    [23, { class: 'primary', name: 'Amer Road' }],
  ],
  'C-Scheme round': [[11, { class: 'secondary', name: 'Bhagwan Das Road' }]],
  'Rambagh Circle – Sanganer': [[15, { class: 'trunk', name: 'Tonk Road', ref: 'NH 52' }]],
};

/**
 * Walks each route once, when the module loads, and hands its places out to the streets of DRIVEN
 * in turn. Both ends of a street are kept; between them every tenth place stays on a straight part
 * and every second in a bend, counted from the start of the street.
 */
const driven = Object.entries(DRIVEN).flatMap(([route, streets]) => {
  const { places, at } = pathOf(ROUTES[route as RouteName]);
  // Carried from one street to the next, so the entries of a route must stand in driving order
  // with rising numbers.
  let from = 0;
  return streets.map(([until, properties]) => {
    // Translates the number in DRIVEN into an index of places. The number must exist in at:
    // otherwise end is undefined, the slice comes out empty and the street has no spots.
    const end = at[until]!;
    // Points lie five metres apart: so close that their rounding would show on a straight street.
    const part = places
      .slice(from, end + 1)
      .filter(
        ({ bend }, i) => !i || i === end - from || i % (Math.abs(bend) > 0.002 ? 2 : 10) === 0,
      );
    // The slice above includes the place at end, and the next street starts with the same place,
    // so there is no gap where the name changes.
    from = end;
    return { properties, spots: part.map(({ lat, lng }) => spotOf([lat, lng])) };
  });
});

/**
 * Given by few points, since ways rounds them with curved. That keeps the two ends exactly where
 * they are but cuts the corners between them, so a way can be joined to another at its ends, while
 * its inner points only guide it.
 */
const OTHER_WAYS: readonly (readonly [Properties, readonly Point[]])[] = [
  [
    { class: 'motorway', name: 'Ring Road', ref: 'NE 4' },
    [
      [26.995, 75.69],
      [26.95, 75.702],
      [26.9, 75.705],
      [26.85, 75.722],
      [26.81, 75.742],
      [26.782, 75.78],
      [26.776, 75.83],
      [26.79, 75.88],
    ],
  ],
  [
    { class: 'trunk', name: 'Ajmer Road', ref: 'NH 48' },
    [
      [26.9, 75.66],
      [26.9066, 75.705],
      [26.9112, 75.7431],
    ],
  ],
  [
    { class: 'trunk', name: 'Tonk Road', ref: 'NH 52' },
    [
      [26.8189, 75.7821],
      [26.798, 75.7795],
      [26.76, 75.775],
    ],
  ],
  [
    { class: 'primary', name: 'Amer Road' },
    [
      [26.9531, 75.8439],
      [26.968, 75.8475],
      [26.99, 75.851],
    ],
  ],
  [
    { class: 'primary', name: 'Jawaharlal Nehru Marg' },
    [
      [26.8957, 75.8163],
      [26.903, 75.8185],
      [26.91, 75.8197],
      [26.9168, 75.8203],
    ],
  ],
  [
    { class: 'primary', name: 'Tonk Road' },
    [
      [26.8962, 75.8079],
      [26.9035, 75.8108],
      [26.9105, 75.8129],
      [26.9164, 75.8141],
    ],
  ],
];

/**
 * Each of the three rounds turns n spots into 2n - 2, so these ten become 18, 34 and then 66. Two
 * of the points are also the places of the stations in SIGHTS, so moving the line there means
 * moving the station as well.
 */
const RAILWAY = curved(
  spots([
    [26.935, 75.68],
    [26.9275, 75.73],
    [26.9215, 75.768],
    [26.9196, 75.7878],
    [26.9135, 75.7925],
    [26.9, 75.7915],
    [26.875, 75.786],
    [26.852, 75.7795],
    [26.82, 75.77],
    [26.78, 75.7655],
  ]),
);

/**
 * Serves twice, as the waterway that is drawn and in broad, which keeps houses off it. A change of
 * its course therefore also moves the free strip.
 */
const RIVER = curved(
  spots([
    [26.982, 75.772],
    [26.958, 75.7712],
    [26.94, 75.7655],
    [26.922, 75.7668],
    [26.905, 75.7725],
    [26.888, 75.7712],
    [26.872, 75.7655],
    [26.855, 75.7672],
    [26.838, 75.7752],
    [26.82, 75.7895],
    [26.8, 75.8],
    [26.77, 75.806],
  ]),
);

/**
 * An open ring: area repeats the first spot to close it, so it must not be listed again at the
 * end. Many corners are shared with HILLS, so that the houses end about where the woods begin;
 * change them together.
 */
export const OUTLINE = spots([
  [26.937, 75.7175],
  [26.9585, 75.742],
  [26.9545, 75.776],
  [26.9395, 75.796],
  [26.9325, 75.812],
  [26.9395, 75.8235],
  [26.9535, 75.8365],
  [26.9685, 75.8445],
  [26.9655, 75.8595],
  [26.938, 75.8655],
  [26.913, 75.862],
  [26.9035, 75.8455],
  [26.885, 75.8325],
  [26.862, 75.8295],
  [26.84, 75.8345],
  [26.815, 75.829],
  [26.7965, 75.808],
  [26.7985, 75.771],
  [26.822, 75.7475],
  [26.857, 75.7395],
  [26.885, 75.7195],
]);

/**
 * Also an open ring, because softened joins the last spot to the first by itself. Each of its
 * three rounds doubles the spots, from 8 to 64, and none of the corners listed here is left in the
 * result, so the shore runs between them.
 */
export const LAKE = softened(
  spots([
    [26.9615, 75.8485],
    [26.9622, 75.8535],
    [26.9575, 75.8575],
    [26.9508, 75.8562],
    [26.9468, 75.8518],
    [26.9475, 75.8462],
    [26.9518, 75.8455],
    [26.957, 75.8468],
  ]),
);

/**
 * Only the rough corners; largeThings frays and then softens them. Four rounds of fraying double
 * the spots each time and one of softening doubles them again, so nine corners become 288. A bend
 * moves the middle of an edge sideways by at most 0.175 of its length, and chance gives the same
 * bends on every start.
 */
const HILLS = [
  [
    [26.9395, 75.796],
    [26.9545, 75.776],
    [26.972, 75.78],
    [26.99, 75.8],
    [26.992, 75.835],
    [26.9685, 75.8445],
    [26.9535, 75.8365],
    [26.9395, 75.8235],
    [26.9325, 75.812],
  ],
  [
    [26.9035, 75.8455],
    [26.913, 75.862],
    [26.908, 75.885],
    [26.87, 75.89],
    [26.842, 75.862],
    [26.84, 75.8345],
    [26.862, 75.8295],
    [26.885, 75.8325],
  ],
] as const satisfies readonly (readonly Point[])[];

/** The gardens that everyone knows, each as the place of its middle and its half sides in metres. */
const GARDENS: readonly (readonly [name: string, middle: Point, across: number, up: number])[] = [
  ['Central Park', [26.9035, 75.8037], 280, 330],
  ['Ram Niwas Garden', [26.9122, 75.8166], 175, 250],
  ['Smriti Van', [26.8665, 75.8152], 420, 380],
];

/**
 * Places far from the town may stand here too: their metres would be wrong on the ground, but
 * positionOf undoes spotOf with the same factors, so they come out at the degrees given.
 */
const PLACES: readonly (readonly [kind: string, name: string, rank: number, at: Point])[] = [
  ['country', 'India', 1, [22.9, 79.6]],
  ['city', 'Delhi', 1, [28.61, 77.21]],
  ['city', 'Mumbai', 1, [19.08, 72.88]],
  ['city', 'Bengaluru', 2, [12.97, 77.59]],
  ['city', 'Chennai', 2, [13.08, 80.27]],
  ['city', 'Kolkata', 2, [22.57, 88.36]],
  ['city', 'Hyderabad', 2, [17.39, 78.49]],
  ['city', 'Ahmedabad', 3, [23.02, 72.57]],
  ['city', 'Jodhpur', 5, [26.24, 73.02]],
  ['city', 'Udaipur', 5, [24.58, 73.71]],
  ['city', 'Jaipur', 4, [26.9075, 75.806]],
  ['suburb', 'Vaishali Nagar', 10, [26.9215, 75.7465]],
  ['suburb', 'C-Scheme', 10, [26.9115, 75.8005]],
  ['suburb', 'Raja Park', 10, [26.9015, 75.8345]],
  ['suburb', 'Walled City', 10, [26.9255, 75.8345]],
  ['suburb', 'Malviya Nagar', 10, [26.8525, 75.8195]],
  ['suburb', 'Bapu Nagar', 11, [26.8875, 75.8085]],
  ['suburb', 'Mansarovar', 10, [26.8585, 75.7555]],
  ['suburb', 'Sodala', 11, [26.9005, 75.7785]],
  ['suburb', 'Durgapura', 11, [26.8495, 75.7965]],
  ['suburb', 'Sanganer', 10, [26.8195, 75.7915]],
];

/**
 * The first entry becomes the class of the point and the second its subclass, so their order
 * matters although both are plain strings.
 */
const SIGHTS: readonly (readonly [
  kind: string,
  subclass: string,
  name: string,
  rank: number,
  at: Point,
])[] = [
  ['attraction', 'attraction', 'Jal Mahal', 1, [26.9536, 75.8512]],
  ['attraction', 'attraction', 'Hawa Mahal', 1, [26.9239, 75.8283]],
  ['attraction', 'attraction', 'City Palace', 2, [26.9258, 75.8237]],
  ['museum', 'museum', 'Albert Hall', 2, [26.9117, 75.8195]],
  ['town_hall', 'town_hall', 'Secretariat', 3, [26.9068, 75.8012]],
  ['railway', 'station', 'Jaipur Junction', 1, [26.9196, 75.7878]],
  ['railway', 'station', 'Durgapura', 3, [26.852, 75.7795]],
  ['stadium', 'stadium', 'Sawai Mansingh Stadium', 2, [26.894, 75.8026]],
  ['hospital', 'hospital', 'SMS Hospital', 2, [26.9042, 75.8149]],
  ['college', 'university', 'Rajasthan University', 2, [26.882, 75.8175]],
  ['shop', 'mall', 'Gaurav Tower', 3, [26.8545, 75.8087]],
];

/** A place by its way in metres from one near the middle of the town. */
const beside = (near: Point, across: number, up: number): Spot => {
  const [x, y] = spotOf(near);
  // Positive numbers go east and north, negative ones west and south: 10 and -55 from SQUARE is 10
  // metres east and 55 south of it.
  return [x + across, y + up];
};
/**
 * Each step is measured from near and not from the step before. Thus [-70, -60] and [70, 60] make
 * one straight line through near, some 184 metres long.
 */
const lineFrom = (near: Point, ...steps: readonly Spot[]): Spot[] =>
  steps.map(([across, up]) => beside(near, across, up));

/**
 * The middle of the pedestrian area, 90 by 80 metres, and the origin for the paths and most of the
 * points in oddities; moving it moves them all together.
 */
const SQUARE: Point = [26.9089, 75.8015];
/**
 * The south-west corner of the car park: five aisles run 90 metres east from here, 14 metres
 * apart.
 */
const CAR_PARK: Point = [26.9012, 75.8098];
/**
 * Origin of the two ditches, which meet at [260, 70], and of the two borders, which run 9 and 11
 * kilometres to the west.
 */
const FIELDS: Point = [26.9, 75.7745];

/** What streets have besides streets: each of these has a look of its own on the map. */
const oddities: readonly TownFeature[] = [
  // A square with an underpass, a corridor in a building, and a passage below one
  area(
    'transportation',
    { class: 'path', subclass: 'pedestrian' },
    lineFrom(SQUARE, [-45, -40], [45, -40], [45, 40], [-45, 40]),
  ),
  line(
    'transportation',
    { class: 'path', subclass: 'footway', brunnel: 'tunnel' },
    lineFrom(SQUARE, [-70, -60], [70, 60]),
  ),
  line(
    'transportation',
    { class: 'path', subclass: 'corridor', indoor: 1 },
    lineFrom(SQUARE, [60, -40], [60, 60], [120, 60]),
  ),
  ...street(
    { class: 'minor', name: 'Old Passage', brunnel: 'tunnel' },
    lineFrom(SQUARE, [-160, 20], [-40, 30]),
  ),
  line(
    'transportation',
    { class: 'path', subclass: 'footway' },
    lineFrom(SQUARE, [-120, -90], [0, -70], [110, -95]),
  ),
  // A car park with its aisles
  ...[0, 14, 28, 42, 56].map((up) =>
    line(
      'transportation',
      { class: 'service', service: 'parking_aisle' },
      lineFrom(CAR_PARK, [0, up], [90, up]),
    ),
  ),
  point(
    'poi',
    { class: 'parking', subclass: 'parking', name: 'Parking', rank: 70 },
    spotOf(CAR_PARK),
  ),
  // A ditch that goes below a street, and a canal
  line('waterway', { class: 'ditch' }, lineFrom(FIELDS, [0, 0], [120, 60], [260, 70])),
  line('waterway', { class: 'ditch', brunnel: 'tunnel' }, lineFrom(FIELDS, [260, 70], [320, 75])),
  // What is looked for, though the tiles rank it last
  point(
    'poi',
    { class: 'bus', subclass: 'bus_stop', name: 'Bhagwan Das Road', rank: 60 },
    beside(SQUARE, 10, -55),
  ),
  point(
    'poi',
    { class: 'fuel', subclass: 'fuel', name: 'Marudhar Fuel', rank: 290 },
    beside(SQUARE, 140, -60),
  ),
  point(
    'poi',
    { class: 'fuel', subclass: 'charging_station', name: 'Charging', rank: 300 },
    beside(SQUARE, -150, 80),
  ),
  point(
    'poi',
    { class: 'car', subclass: 'car_repair', name: 'Sharma Motors', rank: 120 },
    beside(SQUARE, 170, 90),
  ),
  point(
    'aerodrome_label',
    { class: 'international', name: 'Jaipur Airport' },
    spotOf([26.8242, 75.8122]),
  ),
  // A border that is disputed, and one that is drawn as the country of the service has it
  line(
    'boundary',
    { admin_level: 2, disputed: 1, claimed_by: 'PK' },
    lineFrom(FIELDS, [-9000, 9000], [-9000, -9000]),
  ),
  line(
    'boundary',
    { admin_level: 2, disputed: 1, claimed_by: 'IN' },
    lineFrom(FIELDS, [-11000, 9000], [-11000, -9000]),
  ),
];

/**
 * Both kinds of ways in one form, for broad and largeThings alike, so a way added to either list
 * is drawn and also kept free of houses. The driven ones are not curved, because their spots
 * already follow the path of the vehicles.
 */
const ways = [
  ...driven,
  ...OTHER_WAYS.map(([properties, points]) => ({ properties, spots: curved(spots(points)) })),
];

/** What keeps houses and small streets away. */
export const broad = new Strip([...ways.map((way) => way.spots), RAILWAY, RIVER], 45);

export const gardens = GARDENS.map(([name, middle, across, up]) => {
  const [x, y] = spotOf(middle);
  // Goes round from the east by the north in steps of 15 degrees, without repeating the first
  // spot, as area closes the ring.
  const round = Array.from({ length: 24 }, (_, i): Spot => {
    const angle = (i / 24) * 2 * Math.PI;
    // Between an ellipse and a rectangle.
    const soft = (part: number) => Math.sign(part) * Math.abs(part) ** 0.55;
    // The sign is put back after the power, as a negative number to the power of 0.55 is NaN. At
    // 45 degrees soft gives 0.83 instead of 0.71, so the corner of Central Park lies 231 metres
    // east and 273 north of its middle, where an ellipse would have 198 and 233.
    return [x + across * soft(Math.cos(angle)), y + up * soft(Math.sin(angle))];
  });
  return { name, middle: [x, y] as Spot, outline: round };
});

/**
 * Made once at loading, so everything it uses must be defined above. The order counts beyond
 * drawing: trafficOn numbers its stretches in the order of these features, and a way added in
 * front changes the traffic on those behind it.
 */
export const largeThings: readonly TownFeature[] = [
  ...oddities,
  area('landuse', { class: 'residential' }, OUTLINE),
  ...HILLS.map((hill) =>
    area('landcover', { class: 'wood', subclass: 'forest' }, softened(frayed(spots(hill)), 1)),
  ),
  ...gardens.flatMap(({ name, middle, outline }) => [
    area('landcover', { class: 'grass', subclass: 'park' }, outline),
    point('poi', { class: 'park', subclass: 'park', name, rank: 2 }, middle),
  ]),
  area('water', { class: 'lake' }, LAKE),
  point('water_name', { class: 'lake', name: 'Man Sagar Lake' }, spotOf([26.9496, 75.8518])),
  line('waterway', { class: 'river', name: 'Dravyavati' }, RIVER),
  line('transportation', { class: 'rail' }, RAILWAY),
  ...ways.flatMap((way) => street(way.properties, way.spots)),
  ...PLACES.map(([kind, name, rank, at]) =>
    point('place', { class: kind, name, rank }, spotOf(at)),
  ),
  ...SIGHTS.map(([kind, subclass, name, rank, at]) =>
    point('poi', { class: kind, subclass, name, rank }, spotOf(at)),
  ),
];
