/** The application, with a page on which a recorded day is played back. */
import '../../../index';
import { type ComponentType, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDayStartTS } from '../../../src/base/time/boundaries';
import type { PlaybackMessage } from '../../../src/host/map';
import { NativeLabel, RangeSlider } from '../../../src/host/slider';
import { type IconMap, MapWithIcons } from '../../../src/realtime';
import { useMapTheme } from '../../../src/realtime/components/mapTheme';
import { getMarkerConfig, PlaybackStrategy, SECTION_DIFF_MINS } from '../../../src/store/constants';
import { Button, Text } from '../../../src/ui/kit';
import { definePages, openPage } from '../../../src/ui/navigation';
import { useTheme } from '../../../src/ui/theme';

const YESTERDAY = getDayStartTS(getDayStartTS() - 1) / 1000;
const FAST = '#FF0000';
const FIGURES = ['Speed', 'Distance', 'Average', 'Time'];

const told: PlaybackMessage[] = [];

function DayOnMap() {
  const { theme } = useTheme();
  const { palette } = useMapTheme();
  const map = useRef<IconMap>(null);
  const [handles] = useState<{ slider: number; labels: number[] }>({ slider: 0, labels: [] });
  const [isStopped, setStopped] = useState(true);
  const [sections, setSections] = useState<readonly number[]>([]);

  const bind = () => {
    const pictures = getMarkerConfig();
    map.current?.bindSlider(handles.slider, {
      rides: [{ vid: 2001, sdt: YESTERDAY }],
      vehCap: 'hw',
      sectionDiffMins: SECTION_DIFF_MINS,
      isWireless: false,
      strokeWidth: 4,
      polylineColor: palette.Primary,
      isHeatMap: true,
      windowArr: [
        { value: 0, color: palette.Primary },
        { value: 45, color: FAST },
      ],
      markers: { a: pictures.rbegin, b: pictures.rend },
      mwc: { mcfg: pictures.rtVeh, mrcfg: pictures.rtMotion },
      tv: { handles: handles.labels },
      playbackStrategy: PlaybackStrategy.TIME,
      totalDurationMS: 10_000,
    });
  };
  const hear = (message: PlaybackMessage) => {
    told.push(message);
    if (message.a === 'STATS') setSections(message.d.ecArr ?? []);
    if (message.a === 'BOUNDS') {
      const [south, west, north, east] = message.d;
      map.current?.setFitCoords(
        [
          { lat: south, lng: west },
          { lat: north, lng: east },
        ],
        'ride',
      );
    }
    if (message.a.startsWith('PLAYBACK')) setStopped(message.a === 'PLAYBACK_STOPPED');
  };
  const thumb = (color: string) => <View style={[styles.thumb, { backgroundColor: color }]} />;
  return (
    <View style={{ flex: 1, backgroundColor: theme.Background }}>
      <View testID="figures" style={styles.figures}>
        {FIGURES.map((name, i) => (
          <View key={name}>
            <Text>{name}</Text>
            <NativeLabel
              text="0.0"
              style={{ color: theme.TextPrimary }}
              onHandle={(handle) => {
                handles.labels[i] = handle;
              }}
            />
          </View>
        ))}
      </View>
      <View style={{ flex: 1 }}>
        <MapWithIcons ref={map} onReady={bind} onCustomEvent={hear} />
      </View>
      <RangeSlider
        style={styles.slider}
        names={{ from: 'Start', head: 'Playhead', to: 'End' }}
        onHandle={(handle) => {
          handles.slider = handle;
        }}
      >
        <View style={{ height: 4, backgroundColor: theme.DisabledButton }} />
        <View style={{ height: 4, backgroundColor: theme.Primary }} />
        {thumb(isStopped ? '#8ddd39' : theme.TextSecondary)}
        {thumb(isStopped ? '#cf0000' : theme.TextSecondary)}
        {thumb(theme.ConstantPrimary)}
        <View style={{ flexDirection: 'row', height: 16 }}>
          {sections.map((end, i) => (
            <View key={end} style={[styles.section, { flex: end - (sections[i - 1] ?? 0) }]} />
          ))}
        </View>
      </RangeSlider>
      <View style={styles.figures}>
        <Button title="Play" onPress={() => map.current?.startPlayback()} />
        <Button title="Pause" onPress={() => map.current?.pausePlayback()} />
        <Button title="Stop" onPress={() => map.current?.stopPlayback()} />
        <Button title="Fastest" onPress={() => map.current?.markValOnMap(0)} />
      </View>
    </View>
  );
}

definePages({ RideLog: DayOnMap } as Record<string, ComponentType>);

/** What a flow can have this page do. */
const commands = {
  openDay: () => openPage('RideLog'),
  told: () => told,
};
export type Commands = typeof commands;

Object.assign(window, commands);

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', justifyContent: 'space-around', padding: 8 },
  slider: { marginHorizontal: 40, flexDirection: 'row', alignItems: 'center' },
  section: { borderLeftWidth: 2, borderColor: '#888888' },
  thumb: { width: 20, height: 20, borderRadius: 10 },
});
