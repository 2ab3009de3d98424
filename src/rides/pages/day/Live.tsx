/*
 * Lays a strip of figures over the map, and under it a legend of speed colours when the heat map
 * is on. React draws only titles, units and the initial 0.0. Each NativeLabel reports its handle,
 * which is stored in the Handles object shared with DayView, and DayView passes those handles to
 * the map when it binds the track. The overlay takes no touches, so the map beneath can still be
 * moved.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { platform } from '../../../host';
import { NativeLabel } from '../../../host/slider';
import { getLabel, type LabelKey } from '../../../store';
import { Text } from '../../../ui/kit';
import { IconSVG } from '../../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { checkIfHeatMapEnabled } from '../../../ui/theme/appearance';
import { speedWindowsOf } from '../../days/look';

/** What the map writes into and is moved by, by the numbers of the phone's own views. */
export interface Handles {
  /**
   * DayView starts it at 0 and passes it to bindSlider as the view that moves the playback.
   */
  slider: number;
  /** For speed, distance, average speed and time. */
  labels: number[];
}

/** So many points of the map are below the figures. */
export const LIVE_HEIGHT = 72;

/**
 * A column's order on the screen and its place among the handles are independent: time is drawn
 * second but has place 3. The places have to follow the order of Handles.labels, or the map writes
 * a figure under the wrong title.
 */
interface Column {
  title: LabelKey;
  /**
   * A function, so that the label is looked up at each drawing and not once when the module loads.
   */
  unit: () => string;
  /** Its place among the handles. */
  place: number;
  /** In parts of the text's size. */
  width: number;
  /** Only while the day plays. */
  comesLater?: true;
}

const COLUMNS: readonly Column[] = [
  { title: 'SPEED', unit: () => getLabel('KMPH'), place: 0, width: 4 },
  {
    title: 'TIME',
    unit: () => `${getLabel('HRS_TEXT')}:${getLabel('MIN_TEXT')}`,
    place: 3,
    width: 6,
  },
  {
    title: 'DISTANCE_TEXT',
    unit: () => getLabel('KILOMETERS_TEXT'),
    place: 1,
    width: 5,
    comesLater: true,
  },
  { title: 'AVG_SPEED_TEXT', unit: () => getLabel('KMPH'), place: 2, width: 5, comesLater: true },
];

/** Which colour of the track stands for which speed. */
function Legend({ typ }: { typ: number | null | undefined }) {
  const { styles } = useTheme(makeStyles);
  // A window's value is its lower limit, and 0 marks the lowest one, which is named by the limit
  // of the next. Values of 0, 40 and 60 read below 40, above 40 and above 60. If the lowest has no
  // successor, its label gets 0.
  const windows = speedWindowsOf(typ);
  return (
    <View style={[styles.box, styles.legend]}>
      <Text style={styles.title}>{getLabel('SPEED')}</Text>
      {windows.map(({ value, color }, index) => (
        <View key={value} style={styles.window}>
          <View style={[styles.swatch, { backgroundColor: color }]} />
          <Text style={styles.unit}>
            {getLabel(
              value ? 'ABOVE_KMPH' : 'BELOW_KMPH',
              value || (windows[index + 1]?.value ?? 0),
            )}
          </Text>
        </View>
      ))}
    </View>
  );
}

interface LiveProps {
  /**
   * Changed in place, so it has to be the same object at each drawing; DayView keeps it in a ref.
   */
  handles: Handles;
  isStopped: boolean;
  typ: number | null | undefined;
}

/** The figures of the moment that is played; the map writes them in by itself. */
export function Live({ handles, isStopped, typ }: LiveProps) {
  const { theme, styles } = useTheme(makeStyles);
  const isNarrow = useWindowDimensions().width < 375;
  // Text size and column widths both follow from this. On Android it is 16, so the speed column is
  // 4 * 16 = 64 wide; in a window under 375 points it is 14 and the column 56.
  const size = (platform.isAndroid ? 16 : 14) - (isNarrow ? 2 : 0);
  return (
    <View pointerEvents="none" style={[styles.place, platform.isAndroid && styles.atRight]}>
      <View style={styles.box}>
        <View style={styles.brand}>
          <IconSVG width={16} height={18} color={theme.Primary} />
          <Text style={styles.name}>TARVO</Text>
        </View>
        {COLUMNS.map(({ title, unit, place, width, comesLater }) => (
          <View
            key={title}
            style={[styles.column, { width: width * size }, comesLater && isStopped && styles.away]}
          >
            <Text style={styles.title}>{getLabel(title)}</Text>
            <Text style={styles.unit}>{unit()}</Text>
            <NativeLabel
              text="0.0"
              style={{ fontFamily: 'NunitoSans-bold', fontSize: size, color: theme.TextPrimary }}
              onHandle={(handle) => {
                // Written by place, not pushed, so the order in which the labels report does not
                // matter. Nothing is drawn again, as only the map reads the handles.
                handles.labels[place] = handle;
              }}
            />
          </View>
        ))}
      </View>
      {checkIfHeatMapEnabled() && <Legend typ={typ} />}
    </View>
  );
}

/**
 * Columns that come later are hidden with display none and not left out, so their native labels
 * stay mounted and the handles given to the map remain valid when playback starts.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    place: { position: 'absolute', top: 8, left: 8, right: 8, alignItems: 'flex-start', gap: 8 },
    atRight: { alignItems: 'flex-end' },
    box: {
      maxWidth: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      padding: 6,
      borderRadius: 10,
      backgroundColor: theme.BackgroundQuaternary,
    },
    brand: { alignItems: 'center', gap: 2, paddingHorizontal: 8 },
    name: { ...Typography.bold, fontSize: 8, color: theme.Primary },
    column: {
      flexShrink: 1,
      alignItems: 'center',
      borderLeftWidth: StyleSheet.hairlineWidth,
      borderColor: theme.BorderPrimary,
    },
    away: { display: 'none' },
    title: { ...Typography.xs, ...Typography.medium },
    unit: { ...Typography.xs, color: theme.TextSecondary },
    legend: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
    window: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    swatch: { width: 16, height: 4, borderRadius: 2 },
  });
