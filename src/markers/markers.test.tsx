/*
 * Checks the marker styles through what they draw, comparing the SVG text for the map with the
 * rendered picture for screens. The tests look for telltale fills and circles, compare ids and
 * compare whole texts. They cover the layers for a vehicle's state, the arrow of the plate, the
 * separation of definitions between drawings, and which styles follow which colour.
 */
import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import {
  ColorsList,
  FourWheelersList,
  HeavyVehiclesList,
  OtherVehiclesList,
  ThreeWheelersList,
  TwoWheelersList,
} from '.';
import type { MarkerState } from './types';

const [white, red] = ColorsList;
/**
 * The filter drops 'My Vehicle', which has no picture and whose getSVG returns null.
 */
const vehicles = [
  ...TwoWheelersList,
  ...FourWheelersList,
  ...ThreeWheelersList,
  ...HeavyVehiclesList,
].filter(({ comp }) => comp);
const [plate] = OtherVehiclesList;
const drawn = [...vehicles, plate!];

const parse = (text: string | null) =>
  new DOMParser().parseFromString(text ?? '', 'image/svg+xml').documentElement;

/** What a drawing shows besides the vehicle. */
const shown = (drawing: Element) =>
  [
    drawing.querySelector('[fill^="url(#paint"]') && 'beams',
    drawing.querySelector('[fill="#888888"]') && 'vibration',
    drawing.querySelector('circle[r="7"]') && 'unplugged',
  ].filter(Boolean);

/**
 * Main power comes first: false shows the unplugged mark alone, even with ignition and motion on,
 * and null or nothing shows no layer. With power on, ignition gives beams, and motion without
 * ignition gives vibration.
 */
const STATES: [MarkerState, string[]][] = [
  [{ mainPower: true, ignition: true, motion: true }, ['beams']],
  [{ mainPower: true, ignition: false, motion: true }, ['vibration']],
  [{ mainPower: true }, []],
  [{ mainPower: false, ignition: true, motion: true }, ['unplugged']],
  [{ mainPower: null, ignition: true, motion: true }, []],
  [{}, []],
];

it.each(STATES)(
  'a vehicle in the state %o shows %o, on the map and on a screen',
  (state, layers) => {
    // The map state says mainPower where the screen picture says mp; the other names are the same
    // in both.
    const { mainPower: mp, ...rest } = state;
    for (const { name, getSVG, comp: Preview } of vehicles) {
      // The name is part of the compared pair so that a failure tells which style it was.
      expect([name, shown(parse(getSVG(red, state)))]).toEqual([name, layers]);
      const { container } = render(Preview && <Preview {...red} {...rest} mp={mp} />);
      expect([name, shown(container)]).toEqual([name, layers]);
    }
  },
);

it('the plate of other vehicles points ahead above 5 km/h, and on the map before any speed is known', () => {
  const Preview = plate!.comp!;
  const pointsAhead = (drawing: Element) => !!drawing.querySelector('[fill="#FFBE00"]');
  // 5 and 5.1 stand on either side of the threshold. Null and undefined are separate rows because
  // the map treats them differently.
  for (const [spd, onMap, onScreen] of [
    [5, false, false],
    [5.1, true, true],
    [null, false, false],
    [undefined, true, false],
  ] as const) {
    expect([spd, pointsAhead(parse(plate!.getSVG(white, { spd })))]).toEqual([spd, onMap]);
    const { container } = render(<Preview {...white} spd={spd} />);
    expect([spd, pointsAhead(container)]).toEqual([spd, onScreen]);
  }
});

it('a drawing finds its own definitions, whatever else is on the page', () => {
  // Carries the power under both names, as documents read mainPower and previews mp. With ignition
  // on, the vehicles draw beams, whose fills refer to definitions by id.
  const lit = { ignition: true, mainPower: true, mp: true };
  const documents = drawn.map(({ getSVG }) => parse(getSVG(white, lit)));
  // Renders the list twice, so that two copies of one picture on a page are also held to different
  // ids.
  const previews = [...drawn, ...drawn].map(
    ({ comp: Preview }) => render(Preview && <Preview {...white} {...lit} />).container,
  );
  const taken = new Set<string>();
  for (const drawing of [...documents, ...previews]) {
    const own = [...drawing.querySelectorAll('[id]')].map(({ id }) => id);
    const used = [...drawing.outerHTML.matchAll(/url\(#(.+?)\)/g)].map(([, id]) => id);
    expect(own).toEqual(expect.arrayContaining(used));
    // Has to come before the ids are added to taken, or a drawing would clash with itself.
    expect(own.filter((id) => taken.has(id))).toEqual([]);
    for (const id of own) taken.add(id);
  }
});

it('every marker takes the first colour, and some the second', () => {
  const plain = (color: typeof white | typeof red, name: string) =>
    drawn.find((style) => style.name === name)?.getSVG(color, {});
  const names = drawn.map(({ name }) => name);
  // Gives the names whose map text differs once part of the white paint is replaced. It also
  // catches a text kept under a key that ignores the changed colour, since the old text would come
  // back.
  const changedBy = (change: object) =>
    names.filter((name) => plain(white, name) !== plain({ ...white, ...change }, name));
  expect(changedBy({ primary: '#123456' })).toEqual(names);
  // Follows the order of drawn. A style that starts or stops using the second colour has to be
  // added or removed here.
  expect(changedBy({ secondary: '#123456' })).toEqual([
    'Scooty',
    'Sedan 2',
    'Hatchback',
    'SUV',
    'SUV 2',
    'Bus',
  ]);
});
