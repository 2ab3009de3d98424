import { type ReactElement, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import NativeMap, { type Camera, Circle, PROVIDER_GOOGLE } from 'react-native-maps';
import { platform } from '../phone/platform';
import { alphaLast } from './looks/color';
import { MissingMap } from './MissingMap';
import { register } from './module';
import { inOrderOfArrival } from './phone/arrival';
import { mapKind } from './phone/kind';
import { MarkerView } from './phone/MarkerView';
import { PhoneMap } from './phone/PhoneMap';
import { TrackLineView } from './phone/TrackLineView';
import { type MapViewProps, MOVED_BY } from './types';

const KIND = mapKind();

/** The phone's own map, which may have to be made anew where it was. */
interface Native {
  count: number;
  camera?: Camera;
  /** What covered it when it was made. */
  coveredBelow?: number;
}

/** A map that fills its parent. */
export function MapView({ onHandle, missingText, ...events }: MapViewProps) {
  const latest = useRef(events);
  latest.current = events;
  const [map] = useState(() => new PhoneMap(KIND));
  const { config, markers, fences, track, info } = useSyncExternalStore(map.subscribe, map.read);
  const [native, setNative] = useState<Native>();
  const [ready, setReady] = useState<Native>();
  const view = useRef<NativeMap>(null);
  useEffect(() => {
    map.isCovered = !!events.isCovered;
  }, [map, events.isCovered]);
  const order = useRef<readonly string[]>([]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a map is registered once
  useEffect(() => {
    const { handle, unregister } = register(map, (message) =>
      latest.current.onCustomEvent?.(message),
    );
    onHandle(handle);
    setNative({ count: 0, coveredBelow: map.drawn.config.coveredBelow });
    // All around a missing map goes on as if it was there.
    if (!KIND) latest.current.onReady?.();
    return () => {
      map.view = null;
      unregister();
    };
  }, []);

  if (!KIND) return <MissingMap text={missingText} />;
  if (!native) return null;

  const onMapReady = () => {
    // Android's comes back from under another page without what has changed on it meanwhile.
    if (platform.isAndroid && ready === native) {
      map.leave();
      const { coveredBelow } = map.drawn.config;
      setNative({ count: native.count + 1, camera: map.camera, coveredBelow });
      return;
    }
    setReady(native);
    map.view = view.current;
    if (!native.camera) map.show(map.drawn.config);
    map.readCamera();
    events.onReady?.();
  };

  const layers = new Map<string, ReactElement>();
  for (const marker of markers.values()) {
    // With a circle or a name it is another one: they would else come between what is there.
    const key = `marker ${marker.key} ${marker.radius > 0} ${!!marker.options.nm}`;
    const window = info?.key === marker.key ? info : undefined;
    layers.set(
      key,
      <MarkerView key={key} map={map} marker={marker} info={window} events={latest} />,
    );
  }
  for (const fence of fences.values()) {
    const key = `fence ${fence.key}`;
    layers.set(
      key,
      <Circle
        key={key}
        center={fence.centre}
        radius={fence.radius}
        fillColor={alphaLast(fence.fill)}
        strokeColor={alphaLast(fence.stroke)}
        strokeWidth={fence.strokeWidth}
        zIndex={fence.zIndex}
      />,
    );
  }
  for (const [i, line] of track.entries()) {
    const key = `line ${i}`;
    layers.set(key, <TrackLineView key={key} line={line} zIndex={i} />);
  }
  order.current = inOrderOfArrival(order.current, [...layers.keys()]);

  // Android's fails when it is told what covers it after it was laid out, and before it is ready.
  const { coveredBelow = 0 } = ready === native ? config : native;
  return (
    <NativeMap
      key={native.count}
      ref={view}
      initialCamera={native.camera}
      style={StyleSheet.absoluteFill}
      provider={KIND === 'google' ? PROVIDER_GOOGLE : undefined}
      onLayout={({ nativeEvent }) => {
        map.size = nativeEvent.layout;
      }}
      onTouchStart={map.touch}
      onTouchMove={map.touch}
      mapType={KIND === 'apple' && config.isQuiet ? 'mutedStandard' : (config.type ?? 'standard')}
      showsPointsOfInterests={config.hasLabels}
      customMapStyle={JSON.parse(config.style ?? '[]')}
      // Apple's map takes no rules; Google's are made for its light look.
      userInterfaceStyle={KIND === 'apple' && config.isDark ? 'dark' : 'light'}
      showsTraffic={config.traffic ?? false}
      mapPadding={{ top: 0, right: 0, bottom: coveredBelow, left: 0 }}
      showsCompass={!!config.compassPosition}
      toolbarEnabled={false}
      moveOnMarkerPress={false}
      onMapReady={onMapReady}
      onRegionChangeStart={(_region, { isGesture }) =>
        events.onCameraMoveStarted?.({
          reason: map.isMovedByHand(isGesture) ? MOVED_BY.GESTURE : MOVED_BY.APPLICATION,
        })
      }
      onRegionChange={(region) => {
        map.readCamera();
        map.drawAround(region);
      }}
      onRegionChangeComplete={async (region) => {
        map.readCamera();
        const radius = await map.drawAround(region);
        events.onRegionChange?.({ region, continuous: false, radius });
      }}
    >
      {order.current.map((key) => layers.get(key))}
    </NativeMap>
  );
}
