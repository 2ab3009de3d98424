/** Draws the tiles in the colours that a look gives their features. */
import type { LayerSpecification } from 'maplibre-gl';
import type { Paint } from '../rules';
import { areas, borders, buildings, groundColor, otherLines } from './ground';
import { shields, streetNames, waterNames } from './names';
import { airports, places, settlements } from './places';
import { roads } from './roads';
import { byZoom, type Maybe } from './shared';

export { STREETS } from './shared';

const shown = (layers: Maybe[]) => layers.filter((layer) => layer !== undefined);

/** The ground without a tile, and everything that lies on it. */
export const groundLayers = (paint: Paint): LayerSpecification[] =>
  shown([
    {
      id: 'ground',
      type: 'background',
      // Most tiles don't know where towns are; who looks closely looks at one.
      paint: {
        'background-color': byZoom(9, groundColor(paint), 11.5, groundColor(paint, 'man_made')),
      },
    },
    ...areas(paint),
    ...otherLines(paint),
    ...buildings(paint),
    ...roads(paint),
    ...borders(paint),
  ]);

export const labelLayers = (paint: Paint): LayerSpecification[] =>
  shown([
    ...waterNames(paint),
    // What comes later has the first choice of room: a street's name counts more than a bus stop.
    ...places(paint, false),
    ...airports(paint),
    ...streetNames(paint),
    // Who runs out of fuel looks for any station.
    ...places(paint, true),
    ...shields(paint),
    ...settlements(paint),
  ]);
