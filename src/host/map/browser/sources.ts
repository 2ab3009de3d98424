import type { RasterSourceSpecification, VectorSourceSpecification } from 'maplibre-gl';
import { settings } from '../../../base/settings';
import { movedServers } from '../../connectivity/movedServers';

/** A build against the stand-in servers shows their small town, where their vehicles drive. */
const inTown = (name: string) =>
  settings.buildKind === 'debug' &&
  `http://${movedServers().resHost ?? settings.releaseHosts.resHost}/map/${name}.json`;

const streets = settings.mapStreets || inTown('streets') || 'https://tiles.openfreemap.org/planet';

/** The public pictures end where a vehicle is only a dot: a release names sharper ones. */
const pictures = settings.mapPictures || inTown('pictures');

/** Both are TileJSON addresses, which carry the credit that the map shows. */
export const streetTiles: VectorSourceSpecification = { type: 'vector', url: streets };

export const pictureTiles: RasterSourceSpecification = pictures
  ? { type: 'raster', url: pictures, tileSize: 256 }
  : {
      type: 'raster',
      tiles: ['https://tiles.maps.eox.at/wmts/1.0.0/s2cloudless_3857/default/g/{z}/{y}/{x}.jpg'],
      tileSize: 256,
      maxzoom: 14,
      attribution:
        '<a href="https://s2maps.eu">Sentinel-2 cloudless by EOX</a> (contains modified Copernicus Sentinel data 2016 &amp; 2017)',
    };
