import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { Position } from '../../base/geo';
import type { MapEvents, MapOperations, Position as Place, ScreenPoint } from '../../host/map';
import { getMarkerConfig, getMarkerWithCircleKeys } from '../../store/constants';
import { Map as MapView } from './Map';
import { MarkedMap, marginFor, userCircle } from './MarkedMap';

const CLOSE = 17;
const GLIDE = 1050;

/** What the holder of a contained map can do with it. */
export class ContainedMap extends MarkedMap {
  constructor(
    /** Every operation of the map itself. */
    readonly mapViewRef: MapOperations,
    private readonly countPeople: () => number,
  ) {
    super(mapViewRef);
  }

  coordinateForPoint(point: ScreenPoint, callback: (place: Place) => void): void {
    this.map.coordinateForPoint(point, callback);
  }

  /** To the first of these places. */
  moveCameraWithBrg(
    [place]: readonly Place[],
    zoom = CLOSE,
    tilt = 0,
    bearing = 0,
    duration = GLIDE,
  ): void {
    if (place) this.map.moveCameraWithBrg(place, zoom, tilt, bearing, duration);
  }

  /** Shows where the user is, give or take so many metres. */
  plotMarker({ lat, lng }: Position, error = 0): void {
    const { key } = getMarkerWithCircleKeys().usr;
    const place = { latitude: lat, longitude: lng };
    this.setMWC(key, getMarkerConfig().usr, userCircle(), place, 0, error);
  }

  override setFitCoords(points: readonly Position[], kind?: 'ride'): void {
    super.setFitCoords(points, kind, marginFor(this.countPeople()));
  }
}

interface MapContainerProps {
  /** There is nothing to hold before the map is ready. */
  ref?: Ref<ContainedMap | null>;
  onMapReady?: (map: ContainedMap) => void;
  /** The map has come to rest somewhere else. */
  onRegionChangeComplete?: MapEvents['onRegionChange'];
  onCameraMoveStarted?: MapEvents['onCameraMoveStarted'];
  /** Who is shown; the camera leaves room around them. */
  partialMarkers?: readonly unknown[];
}

/** A map of the whole country that fills its parent, for whoever moves it and marks places on it. */
export function MapContainer({
  ref,
  onMapReady,
  onRegionChangeComplete,
  onCameraMoveStarted,
  partialMarkers = [],
}: MapContainerProps) {
  const [held, hold] = useState<ContainedMap>();
  const people = useRef(partialMarkers);
  people.current = partialMarkers;
  useImperativeHandle<ContainedMap | null, ContainedMap | null>(ref, () => held ?? null, [held]);
  return (
    <MapView
      onMapReady={(map) => {
        const container = new ContainedMap(map, () => people.current.length);
        hold(container);
        onMapReady?.(container);
      }}
      onRegionChangeComplete={onRegionChangeComplete}
      onCameraMoveStarted={onCameraMoveStarted}
    />
  );
}
