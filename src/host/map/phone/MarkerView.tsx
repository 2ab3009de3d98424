import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Callout, Circle, Marker } from 'react-native-maps';
import { SvgXml } from 'react-native-svg';
import { alphaLast } from '../looks/color';
import { strokePoints } from '../strokes';
import type { InfoWindow } from '../types';
import type { PhoneMap, PhoneMarker } from './PhoneMap';

/** Pictures of the application have three pixels to a point. */
const PIXELS_TO_A_POINT = 3;
const PHOTO = { width: 44, height: 44 };
/** The upper edge of a name stands on the place. */
const BELOW = { x: 0.5, y: 0 };

function Picture({ uri, onLoad }: { uri: string; onLoad: () => void }) {
  const [size, setSize] = useState<{ width: number; height: number }>();
  useEffect(() => {
    Image.getSize(uri, (width, height) =>
      setSize({ width: width / PIXELS_TO_A_POINT, height: height / PIXELS_TO_A_POINT }),
    );
  }, [uri]);
  // Apple's map draws a pin of its own for a marker that has nothing in it when it is added.
  return (
    <View collapsable={false}>
      {size && <Image source={{ uri }} style={size} onLoad={onLoad} />}
    </View>
  );
}

/** The phone's map shows a window that is drawn already; it takes orders before it draws. */
const UNTIL_DRAWN = 50;

interface Props {
  map: PhoneMap;
  marker: PhoneMarker;
  info?: InfoWindow;
  onPress: () => void;
  onInfoPress: () => void;
}

/** A marker of the phone's map with its circle and its window. */
export function MarkerView({ map, marker, info, onPress, onInfoPress }: Props) {
  const { key, options, drawnAt, position, bearing, radius } = marker;
  const { mcfg = {}, ccfg = {}, svgIc, nm } = options;
  const source = svgIc ?? mcfg.uri;
  // The map takes a picture of the marker; it need not look again once that is drawn.
  const [drawn, setDrawn] = useState<string>();
  const onLoad = () => setDrawn(source);
  useEffect(() => {
    if (!svgIc) return undefined;
    const timer = setTimeout(() => setDrawn(svgIc), 300);
    return () => clearTimeout(timer);
  }, [svgIc]);

  useEffect(() => {
    if (!info) return undefined;
    const timer = setTimeout(() => map.markerViews.get(key)?.showCallout(), UNTIL_DRAWN);
    return () => clearTimeout(timer);
  }, [map, key, info]);
  // Android's keeps the first window of a marker for good.
  const window = useRef(info);
  window.current = info ?? window.current;
  const shown = window.current;

  return (
    <>
      <Marker
        ref={(view) => {
          if (view) map.markerViews.set(key, view);
          else map.markerViews.delete(key);
        }}
        identifier={key}
        coordinate={drawnAt}
        anchor={{ x: mcfg.x ?? 0.5, y: mcfg.y ?? 0.5 }}
        flat={mcfg.flat}
        rotation={mcfg.flat ? bearing : 0}
        tracksViewChanges={drawn !== source}
        onPress={onPress}
        onCalloutPress={onInfoPress}
      >
        {svgIc && <SvgXml xml={svgIc} />}
        {!svgIc && mcfg.uri && mcfg.isVehPng && (
          <View style={[styles.frame, { backgroundColor: mcfg.iconColor }]}>
            <Image source={{ uri: mcfg.uri }} style={styles.photo} onLoad={onLoad} />
          </View>
        )}
        {!svgIc && mcfg.uri && !mcfg.isVehPng && <Picture uri={mcfg.uri} onLoad={onLoad} />}
        {shown && (
          <Callout tooltip>
            <View style={[styles.info, { backgroundColor: shown.bgColor }]}>
              {shown.title && (
                <Text style={[styles.title, { color: shown.titleColor }]}>{shown.title}</Text>
              )}
              {shown.snippet && <Text style={{ color: shown.snippetColor }}>{shown.snippet}</Text>}
            </View>
          </Callout>
        )}
      </Marker>
      {nm && (
        <Marker
          coordinate={position}
          anchor={BELOW}
          tracksViewChanges={drawn !== source}
          onPress={onPress}
        >
          <Text style={styles.name}>{nm}</Text>
        </Marker>
      )}
      {radius > 0 && (
        <Circle
          center={position}
          radius={radius}
          fillColor={alphaLast(ccfg.fillColor ?? '#100094de')}
          strokeColor={alphaLast(ccfg.strokeColor ?? '#400094de')}
          strokeWidth={ccfg.strokeWidth ? strokePoints(ccfg.strokeWidth) : 1}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  frame: { padding: 3, borderRadius: 25 },
  photo: { ...PHOTO, borderRadius: 22 },
  name: {
    marginTop: 3,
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
