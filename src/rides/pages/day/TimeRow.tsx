/*
 * Lays out a slider for the day between the clock times of the chosen stretch. The slider takes
 * its children by position: two tracks, three thumbs and the strip of parts, so their order
 * matters. Its handle is written into the object that the parent passes in, which lets code
 * outside this component reach the slider without a render here.
 */
import { StyleSheet, View } from 'react-native';
import { RangeSlider } from '../../../host/slider';
import { getLabel } from '../../../store';
import { getHourMin } from '../../../texts/dateTime';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Handles } from './Live';
import type { Part } from './rides';

interface TimeRowProps {
  handles: Handles;
  isStopped: boolean;
  /** The ends of the chosen stretch in epoch seconds. */
  from?: number;
  to?: number;
  /**
   * The shares are flex weights, so 10 and 30 take a quarter and three quarters of the strip. The
   * start is also the React key and has to differ between parts.
   */
  parts: readonly Part[];
  /** The numbers of its first and its last point. */
  selected: readonly [from: number, to: number];
}

/**
 * Colours of the two end thumbs while playback is stopped; otherwise both turn grey like secondary
 * text.
 */
const [GREEN, RED] = ['#8ddd39', '#cf0000'];

function Time({ seconds }: { seconds: number | undefined }) {
  const { styles } = useTheme(makeStyles);
  // Date wants milliseconds. The text is cut at the space, so "9:05 AM" would give "9:05" and
  // "AM". Without seconds, and also for 0, the time is "NA" and the second line stays empty.
  const [time = 'NA', half] = seconds ? getHourMin(new Date(seconds * 1000)).split(' ') : [];
  return (
    <View style={styles.time}>
      <Text style={[Typography.s, Typography.bold]}>{time}</Text>
      <Text style={styles.half}>{half}</Text>
    </View>
  );
}

/** The time of the day as a slider: its ends choose a stretch, the middle thumb is what is played. */
export function TimeRow({ handles, isStopped, from, to, parts, selected }: TimeRowProps) {
  const { theme, styles } = useTheme(makeStyles);
  const thumb = (color: string) => <View style={[styles.thumb, { backgroundColor: color }]} />;
  // What is coloured is the line at the start of a part. With 10 to 50 selected, parts that start
  // at 30 and 50 are marked, but one that starts at 10 is not.
  const isSelected = ({ start }: Part) => selected[0] < start && start <= selected[1];
  return (
    <View style={styles.row}>
      <Time seconds={from} />
      <RangeSlider
        smooth
        style={styles.slider}
        names={{
          from: getLabel('STRETCH_START'),
          head: getLabel('PLAYHEAD'),
          to: getLabel('STRETCH_END'),
        }}
        onHandle={(handle) => {
          handles.slider = handle;
        }}
      >
        <View style={[styles.track, { backgroundColor: theme.DisabledButton }]} />
        <View style={[styles.track, { backgroundColor: theme.Primary }]} />
        {thumb(isStopped ? GREEN : theme.TextSecondary)}
        {thumb(isStopped ? RED : theme.TextSecondary)}
        {thumb(theme.ConstantPrimary)}
        <View style={styles.parts}>
          {parts.map((part, index) => (
            <View
              key={part.start}
              style={[
                { flex: part.share },
                index > 0 && styles.mark,
                isSelected(part) && { borderColor: theme.Primary },
              ]}
            />
          ))}
        </View>
      </RangeSlider>
      <Time seconds={to} />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingBottom: 12 },
    time: { width: 44, alignItems: 'center' },
    half: { ...Typography.xs, color: theme.TextSecondary },
    slider: { flex: 1, flexDirection: 'row', alignItems: 'center', marginHorizontal: 36 },
    track: { height: 4, borderRadius: 2 },
    thumb: { width: 20, height: 20, borderRadius: 10 },
    parts: { flexDirection: 'row', height: 16 },
    mark: { borderLeftWidth: 1.5, borderColor: theme.TextSecondary },
  });
