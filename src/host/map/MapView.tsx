import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import NativeMap, { Circle, PROVIDER_GOOGLE } from 'react-native-maps';
import { alphaLast } from './looks/color';
import { register } from './module';
import { mapKind } from './phone/kind';
import { MarkerView } from './phone/MarkerView';
import { PhoneMap } from './phone/PhoneMap';
import { TrackView } from './phone/TrackView';
import { strokePoints } from './strokes';
import { type MapViewProps, MOVED_BY } from './types';

const KIND = mapKind();

/** A map that fills its parent. */
export function MapView({ onHandle, missingText, ...events }: MapViewProps) {
  const latest = useRef(events);
  latest.current = events;
  const [map] = useState(() => new PhoneMap(KIND));
  const { config, markers, fences, track, info } = useSyncExternalStore(map.subscribe, map.read);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a map is registered once
  useEffect(() => {
    const { handle, unregister } = register(map, (message) =>
      latest.current.onCustomEvent?.(message),
    );
    onHandle(handle);
    // All around a missing map goes on as if it was there.
    if (!KIND) latest.current.onReady?.();
    return unregister;
  }, []);

  if (!KIND)
    return (
      <View style={styles.missing}>
        <Text style={styles.words}>{missingText}</Text>
      </View>
    );
  return (
    <NativeMap
      ref={(view) => {
        map.view = view;
      }}
      style={StyleSheet.absoluteFill}
      provider={KIND === 'google' ? PROVIDER_GOOGLE : undefined}
      onLayout={({ nativeEvent }) => {
        map.size = nativeEvent.layout;
      }}
      onTouchStart={map.touch}
      onTouchMove={map.touch}
      mapType={config.type ?? 'standard'}
      customMapStyle={JSON.parse(config.style ?? '[]')}
      // Apple's map takes no rules; Google's are made for its light look.
      userInterfaceStyle={KIND === 'apple' && config.isDark ? 'dark' : 'light'}
      showsTraffic={config.traffic ?? false}
      mapPadding={{ top: 0, right: 0, bottom: config.coveredBelow ?? 0, left: 0 }}
      showsCompass={!!config.compassPosition}
      toolbarEnabled={false}
      moveOnMarkerPress={false}
      onMapReady={() => {
        map.show(map.drawn.config);
        map.readHeading();
        events.onReady?.();
      }}
      onRegionChangeStart={(_region, { isGesture }) =>
        events.onCameraMoveStarted?.({
          reason: map.isMovedByHand(isGesture) ? MOVED_BY.GESTURE : MOVED_BY.APPLICATION,
        })
      }
      onRegionChange={(region) => {
        map.readHeading();
        map.drawAround(region);
      }}
      onRegionChangeComplete={async (region) => {
        map.readHeading();
        const radius = await map.drawAround(region);
        events.onRegionChange?.({ region, continuous: false, radius });
      }}
    >
      {[...markers.values()].map((marker) => (
        <MarkerView
          key={marker.key}
          map={map}
          marker={marker}
          info={info?.key === marker.key ? info : undefined}
          events={latest}
        />
      ))}
      {[...fences.values()].map(({ key, centre, radius, fill, stroke, strokeWidth, zIndex }) => (
        <Circle
          key={key}
          center={centre}
          radius={radius}
          fillColor={alphaLast(fill)}
          strokeColor={alphaLast(stroke)}
          strokeWidth={strokePoints(strokeWidth)}
          zIndex={zIndex}
        />
      ))}
      <TrackView track={track} />
    </NativeMap>
  );
}

const styles = StyleSheet.create({
  missing: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: '#3a424b',
  },
  words: { color: '#fff', fontSize: 14, lineHeight: 20, textAlign: 'center' },
});
