import type { GeoJSONSource, Map as GLMap, VectorTileSource } from 'maplibre-gl';
import { STREETS } from '../looks/layers';
import { drawSign } from '../looks/signs';
import type { TrackLine } from '../playback/lines';
import type { TrackMap } from '../playback/Scene';
import {
  type Camera,
  type Corners,
  type DrawingOperations,
  type InfoWindow,
  type MapConfiguration,
  type MapEvents,
  type MarkerOptions,
  MOVED_BY,
  type Position,
  type ScreenPoint,
} from '../types';
import { Compass } from './Compass';
import { type Drawing, drawWhenSeen } from './drawing';
import { Fences } from './Fences';
import type { Fence } from './fenceStyle';
import { type Library, loadLibrary } from './library';
import { firstView, MapCamera } from './MapCamera';
import { Markers } from './Markers';
import { styleOf, TRAFFIC } from './style';
import { TRACK, trackData } from './trackStyle';

/** What changes the look of the map. */
const LOOK = ['type', 'style', 'traffic'] as const;
/** Milliseconds after which tiles that did not come are asked for again. */
const PATIENCE = 10_000;

interface BrowserMapOptions {
  frame: HTMLElement;
  mapName: string;
  compassName: string;
  tell: MapEvents;
  /** This browser can't draw one. */
  onMissing?(): void;
}

/** What exists once the library is there. */
interface Opened {
  map: GLMap;
  camera: MapCamera;
  markers: Markers;
  fences: Fences;
  compass: Compass;
}

/** Milliseconds in which the map makes room for what comes to lie over it. */
const SHIFT = 300;

/** The map of a browser. It can be configured at once; all else works once it is ready. */
export class BrowserMap implements DrawingOperations, TrackMap {
  private config: MapConfiguration = {};
  private map?: GLMap;
  private drawing?: Drawing;
  private isCovered = false;
  private opened?: Opened;
  private track: readonly TrackLine[] = [];
  private isGone = false;
  /** Unknown until the tiles have been asked. */
  private hasTraffic?: boolean;
  private retry?: ReturnType<typeof setTimeout>;

  constructor(private readonly options: BrowserMapOptions) {
    loadLibrary()
      .then((library) => {
        if (!this.isGone) this.open(library);
      })
      .catch((error) => {
        console.warn(error);
        if (!this.isGone) options.onMissing?.();
      });
  }

  private open(library: Library) {
    const { frame, mapName, compassName, tell } = this.options;
    const first = this.config;
    const map = new library.Map({
      container: frame,
      style: this.styleWith([]),
      attributionControl: false,
      locale: { 'Map.Title': mapName },
      maxPitch: 65,
      fadeDuration: 150,
      // A vehicle that drives on leaves tiles behind, and their letters, that nobody looks at again.
      maxTileCacheZoomLevels: 1,
      ...firstView(first, frame),
    });
    this.map = map;
    this.drawing = drawWhenSeen(map, frame, () => !!this.opened?.camera.isSlow);
    this.drawing.cover(this.isCovered);
    map.addControl(new library.AttributionControl({ compact: false }), 'top-left');
    map.setMissingStyleImageResolver(async (name) => {
      const sign = drawSign(name);
      if (sign && !map.hasImage(name)) map.addImage(name, sign.image, sign.options);
    });
    map.on('error', ({ error }) => this.onFault(map, library, error));
    // Only now it is known whether the tiles tell of traffic.
    map.on('sourcedata', ({ sourceId, sourceDataType }) => {
      if (sourceId === STREETS && sourceDataType === 'metadata') this.showTraffic(map);
    });
    map.once('style.load', () => {
      const camera = new MapCamera(map, frame);
      const opened = {
        map,
        camera,
        markers: new Markers(library, map, tell),
        fences: new Fences(map, camera),
        compass: new Compass(map, frame, compassName),
      };
      this.opened = opened;
      this.listen(opened);
      // What was configured in the meantime is still to be drawn.
      const wanted = this.config;
      this.config = first;
      this.configure(wanted);
      tell.onReady();
    });
  }

  private listen({ map, camera, fences }: Opened) {
    const { tell } = this.options;
    map.on('movestart', ({ originalEvent }) =>
      tell.onCameraMoveStarted({
        reason: originalEvent ? MOVED_BY.GESTURE : MOVED_BY.APPLICATION,
      }),
    );
    map.on('move', () => fences.drawAround(this.config));
    map.on('moveend', () => {
      camera.isSlow = false;
      tell.onRegionChange({
        region: camera.region,
        continuous: false,
        radius: fences.drawnRadius(this.config),
      });
    });
  }

  /** Without a network the ground stays empty until the tiles can be had. */
  private onFault(map: GLMap, { AJAXError }: Library, error: { message: string }) {
    if (this.retry || this.isGone) return;
    console.warn('The map misses something:', error.message);
    // What is wrong with the map itself would be no better the next time.
    const isUnanswered = error instanceof AJAXError || error instanceof TypeError;
    if (!isUnanswered) return;
    this.retry = setTimeout(() => {
      this.retry = undefined;
      for (const name of [STREETS, 'pictures']) {
        map.getSource<VectorTileSource>(name)?.load(true);
      }
    }, PATIENCE);
  }

  /** Another page lies over the map, or no longer. */
  cover(isCovered: boolean) {
    this.isCovered = isCovered;
    this.drawing?.cover(isCovered);
  }

  configure(changes: MapConfiguration) {
    const before = this.config;
    this.config = { ...before, ...changes };
    if (!this.opened) return;
    const { map, camera, fences, compass } = this.opened;
    if (LOOK.some((name) => this.config[name] !== before[name])) {
      map.setStyle(this.styleWith(fences.all));
      if (this.config.traffic && !before.traffic) this.showTraffic(map);
    }
    if (changes.coveredBelow !== undefined) {
      camera.leaveFree(changes.coveredBelow, changes.region || changes.bounds ? 0 : SHIFT);
    }
    if (changes.coveredAbove !== undefined) {
      this.options.frame.style.setProperty('--covered-above', `${changes.coveredAbove}px`);
    }
    camera.show(changes);
    if (changes.compassPosition) compass.place(changes.compassPosition);
    if (changes.isGeofence) fences.drawAround(this.config);
  }

  /** What lies over the map has to be seen on it. */
  private styleWith(fences: readonly Fence[]) {
    const traffic = this.config.traffic && this.hasTraffic === true;
    const style = styleOf({ ...this.config, traffic }, fences, this.track);
    const { isDark } = style.metadata as { isDark: boolean };
    this.options.frame.classList.toggle('map-dark', isDark);
    return style;
  }

  /** Draws the traffic once the tiles are known to have it, or says that they have none. */
  private showTraffic(map: GLMap) {
    const layers = map.getSource<VectorTileSource>(STREETS)?.vectorLayerIds;
    if (!layers) return;
    const isNews = this.hasTraffic === undefined;
    this.hasTraffic = layers.includes(TRAFFIC);
    if (!this.config.traffic) return;
    if (!this.hasTraffic) this.options.tell.onTrafficMissing();
    else if (isNews) map.setStyle(this.styleWith(this.opened?.fences.all ?? []));
  }

  createMWC(
    key: string,
    options: MarkerOptions,
    position: Position,
    bearing: number,
    radius: number,
    camera: Camera,
  ) {
    this.opened?.markers.add(key, options, { ...position, bearing }, radius);
    this.attend(position, bearing, camera, this.config.animationDuration ?? 1000);
  }

  moveMWC(
    key: string,
    position: Position,
    bearing: number,
    radius: number,
    camera: Camera,
    duration: number,
  ) {
    // Unseen it is there at once: a glide would be drawn frame by frame for nobody.
    const time = this.drawing?.isSeen && !document.hidden ? duration : 0;
    this.opened?.markers.move(key, { ...position, bearing }, radius, time);
    this.attend(position, bearing, camera, time);
  }

  private attend(position: Position, bearing: number, camera: Camera, duration: number) {
    this.opened?.camera.attend(position, bearing, camera, duration, this.config);
  }

  changeMWC(key: string, changes: MarkerOptions) {
    this.opened?.markers.change(key, changes);
  }

  clearMWC(key: string) {
    this.opened?.markers.remove(key);
    this.opened?.fences.remove(key);
  }

  createFence(
    key: string,
    centre: Position,
    radius: number,
    fill: string,
    stroke: string,
    strokeWidth: number,
    zIndex: number,
  ) {
    this.opened?.fences.add({ key, centre, radius, fill, stroke, strokeWidth, zIndex });
  }

  drawTrack(lines: readonly TrackLine[]) {
    this.track = lines;
    this.opened?.map.getSource<GeoJSONSource>(TRACK)?.setData(trackData(lines));
  }

  showInfoWindow(key: string, _flag: boolean, window: InfoWindow) {
    this.opened?.markers.showInfo(key, window);
  }

  moveCameraWithBrg(
    position: Position,
    zoom: number,
    tilt: number,
    bearing: number,
    duration: number,
  ) {
    this.opened?.camera.fly(position, zoom, tilt, bearing, duration);
  }

  fitToCoordinates(corners: Corners, duration: number) {
    this.opened?.camera.fit(corners, duration);
  }

  coordinateForPoint({ x, y }: ScreenPoint, callback: (position: Position) => void) {
    if (!this.opened) return;
    const { lat, lng } = this.opened.map.unproject([x, y]);
    callback({ latitude: lat, longitude: lng });
  }

  remove() {
    this.isGone = true;
    clearTimeout(this.retry);
    this.drawing?.stop();
    this.opened?.markers.stop();
    this.opened = undefined;
    // Also one that has not come up yet: browsers have room for a few maps only.
    this.map?.remove();
  }
}
