import { type Ref, useImperativeHandle, useState } from 'react';
import { useEvents } from '../../base/bus';
import { MapView, RNMap, showToast } from '../../host';
import type { MapConfiguration, MapEvents, MapOperations, MapViewProps } from '../../host/map';
import { getLabel, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useIsCovered } from '../../ui/navigation';
import { getCurrentMapConfig } from '../../ui/theme/appearance';

/** Before the map is ready its operations do not exist. */
type MapRef = { isReady: false } | ({ isReady: true } & MapOperations);

export interface MapProps
  extends Partial<Omit<MapEvents, 'onReady' | 'onRegionChange' | 'onTrafficMissing'>> {
  ref?: Ref<MapRef>;
  /** Goes to the map once, over what all maps begin with. */
  config?: MapConfiguration;
  onMapReady?(map: MapOperations): void;
  /** The map has come to rest somewhere else. */
  onRegionChangeComplete?: MapEvents['onRegionChange'];
  onCustomEvent?: MapViewProps['onCustomEvent'];
}

const BEGINNING = {
  navigationZoom: 17,
  navigationTilt: 60,
  animationDuration: 2000,
  navigationDuration: 1050,
};

/** The whole country, for maps that begin with nothing else. */
const COUNTRY = { latitude: 22.5, longitude: 82, latitudeDelta: 30, longitudeDelta: 35 };

/** The operations of one map, without its handle. */
const operationsOf = (handle: number) =>
  Object.fromEntries(
    Object.entries(RNMap).map(([name, operation]) => [
      name,
      (operation as (...given: unknown[]) => void).bind(null, handle),
    ]),
  ) as unknown as MapOperations;

/** A map that fills its parent, in the look that the user has chosen. */
function MapWithOperations({
  ref,
  config,
  onMapReady,
  onRegionChangeComplete,
  ...events
}: MapProps) {
  const [map] = useState<{ isReady: boolean; handle?: number }>(() => ({ isReady: false }));
  useImperativeHandle(ref, () => map as MapRef, [map]);
  const isCovered = useIsCovered();
  const takeLook = () => {
    if (map.handle) RNMap.configure(map.handle, getCurrentMapConfig());
  };
  // Until the user chooses a look the map follows the theme.
  useEvents({ MAP_STYLE_UPDATED: takeLook, SWITCHED_THEME: takeLook });

  return (
    <MapView
      {...events}
      mapName={getLabel('MAP_NAME')}
      isCovered={isCovered}
      compassName={getLabel('TURN_MAP_NORTH')}
      missingText={getLabel('NO_MAP')}
      onHandle={(handle) => {
        map.handle = handle;
        const place = config?.bounds ? {} : { region: COUNTRY };
        RNMap.configure(handle, { ...BEGINNING, ...place, ...getCurrentMapConfig(), ...config });
      }}
      onReady={() => {
        if (map.isReady || !map.handle) return;
        const operations = operationsOf(map.handle);
        Object.assign(map, operations, { isReady: true });
        onMapReady?.(operations);
      }}
      onRegionChange={(change) => {
        if (!change.continuous) onRegionChangeComplete?.(change);
      }}
      onTrafficMissing={() => {
        showToast(getLabel('NO_TRAFFIC_DATA'));
        Realm.setKeyValue(REALM_KEY_VALUE_KEYS.MAP_SHOW_TRAFFIC, false);
        if (map.handle) RNMap.configure(map.handle, getCurrentMapConfig());
      }}
    />
  );
}

// The language has a `Map` of its own, which this file would hide.
export { MapWithOperations as Map };
