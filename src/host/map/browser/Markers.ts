import type { Map as GLMap, Popup } from 'maplibre-gl';
import type { Stand } from '../glide';
import type { InfoWindow, MapEvents, MarkerOptions } from '../types';
import { BrowserMarker } from './BrowserMarker';
import { infoContent } from './infoContent';
import type { Library } from './library';
import { lngLat } from './MapCamera';

/** A map that moves has been drawn within so many ms, unless a finger holds it. */
const FRAMES = 50;

/** The markers of a map by their keys, and the window above one of them. */
export class Markers {
  private readonly markers = new Map<string, BrowserMarker>();
  private readonly moving = new Set<BrowserMarker>();
  private info?: { marker: BrowserMarker; popup: Popup };
  private frame = 0;
  private pause?: ReturnType<typeof setTimeout>;
  private mapMovedAt = 0;

  constructor(
    private readonly library: Library,
    private readonly map: GLMap,
    private readonly tell: Pick<MapEvents, 'onMarkerClick' | 'onInfoWindowClick'>,
  ) {
    const resize = () => {
      for (const marker of this.markers.values()) marker.resize();
    };
    map.on('zoom', resize);
    map.on('pitch', resize);
    // Every frame of it counts, and no other: the markers would tremble on their streets.
    map.on('move', () => {
      this.mapMovedAt = performance.now();
      this.advance(Number.POSITIVE_INFINITY);
    });
  }

  add(key: string, options: MarkerOptions, stand: Stand, radius: number) {
    this.remove(key);
    const marker = new BrowserMarker(this.library, this.map, options, stand, radius);
    this.markers.set(key, marker);
    const press = (event: Event) => {
      // The map below is not pressed.
      event.stopPropagation();
      this.tell.onMarkerClick({ tag: { key } });
    };
    marker.picture.addEventListener('click', press);
    marker.picture.addEventListener('keydown', (event) => {
      if (event.key === 'Enter' || event.key === ' ') press(event);
    });
  }

  move(key: string, stand: Stand, radius: number, duration: number) {
    const marker = this.markers.get(key);
    if (!marker) return;
    if (radius) marker.resize(radius);
    marker.move(stand, duration);
    this.moving.add(marker);
    this.frame ||= requestAnimationFrame(this.step);
  }

  private step = () => {
    const isLed = this.map.isMoving() && performance.now() - this.mapMovedAt < FRAMES;
    if (!isLed) this.advance((512 * 2 ** this.map.getZoom()) / 360);
    else if (this.moving.size) {
      this.pause = setTimeout(this.step, FRAMES);
      return;
    }
    this.frame = this.moving.size ? requestAnimationFrame(this.step) : 0;
  };

  /** Takes all moving markers as far as they are now. */
  private advance(pointsToADegree: number) {
    const now = performance.now();
    for (const marker of this.moving) {
      if (marker.step(now, pointsToADegree)) this.moving.delete(marker);
    }
    this.info?.popup.setLngLat(lngLat(this.info.marker.stand));
  }

  change(key: string, changes: MarkerOptions) {
    this.markers.get(key)?.change(changes);
  }

  remove(key: string) {
    const marker = this.markers.get(key);
    if (!marker) return;
    if (this.info?.marker === marker) this.info.popup.remove();
    marker.remove();
    this.moving.delete(marker);
    this.markers.delete(key);
  }

  showInfo(key: string, window: InfoWindow) {
    const marker = this.markers.get(key);
    if (!marker) return;
    this.info?.popup.remove();
    const content = infoContent(window, () => {
      const { latitude, longitude } = marker.stand;
      const tag = JSON.stringify({ key });
      this.tell.onInfoWindowClick({ tag, cord: [latitude, longitude] });
    });
    // Its own tip hangs below it.
    const offset = () => marker.height + 10;
    const popup = new this.library.Popup({
      className: 'map-info',
      closeButton: false,
      focusAfterOpen: false,
      anchor: 'bottom',
      offset: offset(),
      subpixelPositioning: true,
    });
    popup.setDOMContent(content).setLngLat(lngLat(marker.stand)).addTo(this.map);
    marker.onDrawn = () => popup.setOffset(offset());
    const info = { marker, popup };
    this.info = info;
    popup.on('close', () => {
      if (this.info === info) this.info = undefined;
    });
  }

  stop() {
    cancelAnimationFrame(this.frame);
    clearTimeout(this.pause);
  }
}
