import type { Feature } from '../kit/feature';
import { openOperation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { aerialPicture, CLOSEST } from './aerial';
import { LAYERS } from './feature';
import { DEEPEST, type Tile, vectorTile } from './vectorTiles';

/** A phone without a network still has the map of where it has been. */
const LASTING = { 'cache-control': 'max-age=3600' };

/** A kind of tiles: where it is, how deep it goes, how one is made, and a credit as long as real ones. */
const KINDS = {
  streets: {
    ending: 'pbf',
    type: 'application/x-protobuf',
    maxzoom: DEEPEST,
    make: vectorTile,
    credit: 'Made-up streets © nobody, for trying things out',
  },
  pictures: {
    ending: 'png',
    type: 'image/png',
    maxzoom: CLOSEST,
    make: aerialPicture,
    credit:
      'Made-up pictures from above, without a single cloud (contain no data of any satellite, of this year or another)',
  },
};

function tileIn(params: unknown, maxzoom: number): Tile {
  const [z, x, y] = (['z', 'x', 'y'] as const).map((name) =>
    Number((params as Record<string, string>)[name]?.replace(/\.\w+$/, '')),
  ) as [number, number, number];
  const isWithin = (value: number, end: number) =>
    Number.isInteger(value) && value >= 0 && value < end;
  if (!isWithin(z, maxzoom + 1) || !isWithin(x, 2 ** z) || !isWithin(y, 2 ** z)) {
    refuse('There is no such tile.', 404);
  }
  return { z, x, y };
}

/** Tiles once drawn; the town never changes. */
const drawn = new Map<string, Buffer>();
const ROOM = 2000;

function draw(name: string, make: (tile: Tile) => Buffer, tile: Tile): Buffer {
  const address = [name, tile.z, tile.x, tile.y].join();
  const picture = drawn.get(address) ?? make(tile);
  if (drawn.size >= ROOM) drawn.clear();
  drawn.set(address, picture);
  return picture;
}

/** A map of a small town, streets and pictures from above, for working without a network. */
export const tiles: Feature = {
  operations: Object.entries(KINDS).flatMap(([name, { ending, type, maxzoom, make, credit }]) => [
    openOperation({
      method: 'GET',
      path: `/map/${name}.json`,
      answer: ({ request, reply }) =>
        reply.headers(LASTING).send({
          tilejson: '3.0.0',
          tiles: [`http://${request.headers.host}/map/${name}/{z}/{x}/{y}.${ending}`],
          minzoom: 0,
          maxzoom,
          attribution: credit,
          ...(name === 'streets' && { vector_layers: LAYERS.map((id) => ({ id, fields: {} })) }),
        }),
    }),
    openOperation({
      method: 'GET',
      path: `/map/${name}/:z/:x/:y`,
      answer: ({ request, reply }) =>
        reply
          .type(type)
          .headers(LASTING)
          .send(draw(name, make, tileIn(request.params, maxzoom))),
    }),
  ]),
};
