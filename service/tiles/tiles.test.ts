/*
 * Starts the service once for all tests and checks the map in two ways. The first reads the
 * deepest tiles directly through layersOf and measures how far places on each vehicle's route lie
 * from the nearest street. The second asks over HTTP for the description of each kind of tiles,
 * follows its address to one tile, and then asks for two that must not exist.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Service, startService } from '..';
import { JOURNEYS } from '../data/journeys';
import { ROUTES } from '../data/routes';
import { pathOf } from '../path';
import { DEEPEST, layersOf } from './vectorTiles';

let service: Service;
beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
});
afterAll(() => service.stop());

/** Where a place lies in the deepest tiles, counted in tiles. */
function inTiles(lat: number, lng: number): [x: number, y: number] {
  const size = 2 ** DEEPEST;
  const north = Math.asinh(Math.tan((lat * Math.PI) / 180)) / Math.PI;
  return [((lng + 180) / 360) * size, ((1 - north) / 2) * size];
}

const known = new Map<string, ReturnType<typeof layersOf>>();
/** Neighbouring places share their tile, which takes a while to draw. */
function streetsOf(x: number, y: number) {
  const layers = known.get(`${x}/${y}`) ?? layersOf({ z: DEEPEST, x, y });
  known.set(`${x}/${y}`, layers);
  return layers.transportation?.features ?? [];
}

/** Metres from a place to the middle of the nearest street that its tile shows. */
function toStreet(lat: number, lng: number): number {
  const [x, y] = inTiles(lat, lng);
  const [column, row] = [Math.floor(x), Math.floor(y)];
  const [px, py] = [(x - column) * 4096, (y - row) * 4096];
  // Stays infinite when the tile shows no street, so that the test fails.
  let nearest = Number.POSITIVE_INFINITY;
  for (const street of streetsOf(column, row)) {
    for (const line of street.type === 1 ? [] : street.geometry) {
      for (let i = 1; i < line.length; i++) {
        const [[ax, ay], [bx, by]] = [line[i - 1]!, line[i]!];
        const [dx, dy] = [bx - ax, by - ay];
        // Two equal points would divide by zero; with 1 instead, the foot falls on the first of
        // them.
        const along = ((px - ax) * dx + (py - ay) * dy) / (dx * dx + dy * dy || 1);
        const part = Math.min(1, Math.max(0, along));
        nearest = Math.min(nearest, Math.hypot(px - ax - dx * part, py - ay - dy * part));
      }
    }
  }
  // Distances so far count units of 4096 to a tile side; one unit is about 0.533 metres at this
  // latitude and depth.
  return nearest * 0.533;
}

test.each(JOURNEYS)('there is a street all along the way of vehicle $vid', ({ route }) => {
  const places = pathOf(ROUTES[route]).places.filter((_, index) => index % 7 === 0);
  expect(Math.max(...places.map(({ lat, lng }) => toStreet(lat, lng)))).toBeLessThan(3);
});

test.each(['streets', 'pictures'])('the %s tell where their tiles are', async (name) => {
  const kind = await fetch(`http://${service.hosts.resHost}/map/${name}.json`);
  const { tiles, maxzoom } = (await kind.json()) as { tiles: [string]; maxzoom: number };
  const [x, y] = inTiles(26.9, 75.806).map(Math.floor) as [number, number];
  const ask = (z: number, column: number) =>
    fetch(tiles[0].replace('{z}', `${z}`).replace('{x}', `${column}`).replace('{y}', `${y}`));
  const tile = await ask(DEEPEST, x);
  expect(tile.status).toBe(200);
  expect((await tile.arrayBuffer()).byteLength).toBeGreaterThan(10_000);
  // The column exists at this depth too, so only the depth can cause the 404. The next line has
  // the right depth and the first column past the end.
  expect((await ask(maxzoom + 1, x)).status).toBe(404);
  expect((await ask(DEEPEST, 2 ** DEEPEST)).status).toBe(404);
});
