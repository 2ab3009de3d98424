import { memo, type RefObject, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Callout, Circle, Marker } from 'react-native-maps';
import { afterFrames } from '../../../base/afterFrames';
import { platform } from '../../phone/platform';
import { alphaLast } from '../looks/color';
import type { InfoWindow, MapEvents } from '../types';
import type { PhoneMap, PhoneMarker } from './PhoneMap';
import { Picture, useShown } from './Picture';
import { standing, turnOf } from './standing';

/** The upper edge of a name stands on the place. */
const NAME = { height: 20, anchor: { x: 0.5, y: 0 }, centerOffset: { x: 0, y: 10 } };

/** So long the phone's map looks after a change whether a marker still changes, in ms. */
const WATCHED = 300;

/** Until its picture is known a marker of Android's map is empty: there it can't come in between later. */
const EMPTY = platform.isAndroid
  ? standing({ width: 0, height: 0 }, { x: 0.5, y: 0.5 }, false)
  : undefined;

interface Props {
  map: PhoneMap;
  marker: PhoneMarker;
  info?: InfoWindow;
  events: RefObject<Partial<MapEvents>>;
}

/** A marker of the phone's map with its circle and its window. */
export const MarkerView = memo(({ map, marker, info, events }: Props) => {
  const { key, options, drawnAt, position, bearing, radius } = marker;
  const { mcfg = {}, ccfg = {}, nm } = options;
  const isFlat = !!mcfg.flat;
  const shown = useShown(options);
  const angle = useSyncExternalStore(map.subscribe, () =>
    isFlat ? turnOf(bearing, map.heading) : 0,
  );

  // The map shows a copy of the marker, which it takes when it is told to, or as long as it watches.
  const [loaded, setLoaded] = useState<string>();
  const look = `${angle} ${loaded} ${shown?.source}`;
  const [copied, setCopied] = useState<string>();
  useEffect(() => {
    map.markerViews.get(key)?.redraw();
    const timer = setTimeout(() => setCopied(look), WATCHED);
    return () => clearTimeout(timer);
  }, [map, key, look]);

  const [isLaidOut, setLaidOut] = useState(false);
  const isThere = !!shown && isLaidOut;
  useEffect(() => {
    if (!info || !isThere) return undefined;
    // Android takes the orders of a frame before it draws what is new in it.
    return afterFrames(2, () => {
      const view = map.markerViews.get(key);
      // The tap has chosen the marker already, and Apple's map opens no window for one that is chosen.
      view?.hideCallout();
      view?.showCallout();
    });
  }, [map, key, info, isThere]);
  // Android's keeps the first window of a marker for good.
  const last = useRef(info);
  last.current = info ?? last.current;
  const window = last.current;

  const onPress = () => events.current.onMarkerClick?.({ tag: { key } });
  const stand = shown
    ? standing(shown.size, { x: mcfg.x ?? 0.5, y: mcfg.y ?? 0.5 }, isFlat)
    : EMPTY;
  return (
    <>
      {stand && (
        <Marker
          // On an iPhone a marker keeps the size with which it came.
          key={platform.isAndroid ? key : `${stand.frame.width} ${stand.frame.height}`}
          ref={(view) => {
            if (view) map.markerViews.set(key, view);
            else map.markerViews.delete(key);
          }}
          identifier={key}
          coordinate={drawnAt}
          anchor={stand.anchor}
          centerOffset={stand.centerOffset}
          tracksViewChanges={copied !== look}
          onPress={onPress}
        >
          {/* Apple's map lays out what is directly in a marker, and would undo its turn. */}
          <View collapsable={false} style={stand.frame}>
            <View
              collapsable={false}
              style={[StyleSheet.absoluteFill, { transform: [{ rotate: `${angle}deg` }] }]}
            >
              <View style={[styles.picture, stand.picture]}>
                {shown && (
                  <Picture shown={shown} options={mcfg} onLoad={() => setLoaded(shown.source)} />
                )}
              </View>
            </View>
          </View>
          {window && (
            <Callout
              tooltip
              onPress={(event) => {
                // It would else be a press of the marker, too.
                event.stopPropagation();
                events.current.onInfoWindowClick?.({
                  tag: JSON.stringify({ key }),
                  cord: [position.latitude, position.longitude],
                });
              }}
            >
              <View
                onLayout={() => setLaidOut(true)}
                style={[styles.info, { backgroundColor: window.bgColor }]}
              >
                {window.title && (
                  <Text style={[styles.title, { color: window.titleColor }]}>{window.title}</Text>
                )}
                {window.snippet && (
                  <Text style={{ color: window.snippetColor }}>{window.snippet}</Text>
                )}
              </View>
            </Callout>
          )}
        </Marker>
      )}
      {nm && (
        <Marker
          coordinate={position}
          anchor={NAME.anchor}
          centerOffset={NAME.centerOffset}
          tracksViewChanges={copied !== look}
          onPress={onPress}
        >
          <View collapsable={false} style={styles.below}>
            <Text style={styles.name}>{nm}</Text>
          </View>
        </Marker>
      )}
      {radius > 0 && (
        <Circle
          center={position}
          radius={radius}
          fillColor={alphaLast(ccfg.fillColor ?? '#100094de')}
          strokeColor={alphaLast(ccfg.strokeColor ?? '#400094de')}
          strokeWidth={ccfg.strokeWidth ?? 1}
        />
      )}
    </>
  );
});

const styles = StyleSheet.create({
  picture: { position: 'absolute' },
  below: { height: NAME.height, justifyContent: 'flex-end' },
  name: {
    paddingHorizontal: 7,
    borderRadius: 9,
    backgroundColor: '#00a8e2',
    color: '#ffffff',
    fontSize: 10,
    fontWeight: 'bold',
    lineHeight: 17,
  },
  info: { paddingHorizontal: 14, paddingVertical: 8, borderRadius: 12 },
  title: { fontWeight: 'bold' },
});
