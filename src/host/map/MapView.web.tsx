import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrowserMap } from './browser/BrowserMap';
import { laySheet } from './browser/sheet';
import { MissingMap } from './MissingMap';
import { register } from './module';
import type { MapEvents, MapViewProps } from './types';

/** A map that fills its parent. */
export function MapView(props: MapViewProps) {
  const frame = useRef<View>(null);
  const latest = useRef(props);
  latest.current = props;
  const drawn = useRef<BrowserMap>(null);
  const [isMissing, setMissing] = useState(false);

  useEffect(() => {
    laySheet();
    const tell: MapEvents = {
      onReady: () => latest.current.onReady?.(),
      onRegionChange: (change) => latest.current.onRegionChange?.(change),
      onCameraMoveStarted: (move) => latest.current.onCameraMoveStarted?.(move),
      onMarkerClick: (click) => latest.current.onMarkerClick?.(click),
      onInfoWindowClick: (click) => latest.current.onInfoWindowClick?.(click),
      onTrafficMissing: () => latest.current.onTrafficMissing?.(),
    };
    const map = new BrowserMap({
      frame: frame.current as unknown as HTMLElement,
      mapName: latest.current.mapName,
      compassName: latest.current.compassName,
      tell,
      onMissing() {
        setMissing(true);
        // All around a missing map goes on as if it was there.
        tell.onReady();
      },
    });
    drawn.current = map;
    map.cover(!!latest.current.isCovered);
    const { handle, unregister } = register(map, (message) =>
      latest.current.onCustomEvent?.(message),
    );
    latest.current.onHandle(handle);
    return () => {
      unregister();
      map.remove();
    };
  }, []);

  useLayoutEffect(() => drawn.current?.cover(!!props.isCovered), [props.isCovered]);

  return (
    <View ref={frame} style={StyleSheet.absoluteFill}>
      {isMissing && <MissingMap text={props.missingText} />}
    </View>
  );
}
