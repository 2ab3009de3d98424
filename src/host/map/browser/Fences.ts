import type { GeoJSONSource, Map as GLMap } from 'maplibre-gl';
import { DRAWN_FENCE, type MapConfiguration } from '../types';
import { FENCES, type Fence, fenceData } from './fenceStyle';
import type { MapCamera } from './MapCamera';

/** The fences of a map by their keys. */
export class Fences {
  private readonly fences = new Map<string, Fence>();

  constructor(
    private readonly map: GLMap,
    private readonly camera: MapCamera,
  ) {}

  get all(): Fence[] {
    return [...this.fences.values()];
  }

  add(fence: Fence) {
    this.fences.set(fence.key, fence);
    this.draw();
  }

  remove(key: string) {
    if (this.fences.delete(key)) this.draw();
  }

  private draw() {
    this.map.getSource<GeoJSONSource>(FENCES)?.setData(fenceData(this.all));
  }

  /** Metres from the middle of the map to the point that the drawn fence runs through. */
  drawnRadius({ isGeofence, circumferenceCoords, minGfRadius = 0 }: MapConfiguration) {
    if (!isGeofence || !circumferenceCoords) return undefined;
    const edge = this.map.unproject([circumferenceCoords.x, circumferenceCoords.y]);
    return Math.max(minGfRadius, this.map.getCenter().distanceTo(edge));
  }

  /** Keeps the drawn fence around the middle of the map. */
  drawAround(config: MapConfiguration) {
    const fence = this.fences.get(DRAWN_FENCE);
    const radius = this.drawnRadius(config);
    if (fence && radius !== undefined) this.add({ ...fence, centre: this.camera.centre, radius });
  }
}
