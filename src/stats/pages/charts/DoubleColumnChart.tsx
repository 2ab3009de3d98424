import { type ReactNode, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../../base/services';
import { Text, Touchable } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { Axis } from './Axis';
import { Bars } from './Bars';
import {
  ABOVE,
  AXIS,
  BAR,
  BELOW,
  columnsOf,
  layOut,
  TOOLTIP,
  ticksOf,
  tooltipLeft,
} from './layout';
import { Scroller } from './Scroller';

/** A place of the chart, with the values of the series that have any. */
interface Bucket<Point> {
  datum: Point;
  index: number;
  value1: number;
  value2?: number;
}

type Format = (value: number) => string;

interface DoubleColumnChartProps<Point> {
  /** Two series over the same places, each with a scale of its own. One of them may be missing. */
  data1?: readonly Point[];
  data2?: readonly Point[];
  /** The members of a point that place it and say its value. */
  xKey?: string;
  y1Key?: string;
  y2Key?: string;
  /** The values at the top of the axes. */
  y1Max?: number;
  y2Max?: number;
  yTickCount?: number;
  y1Format?: Format;
  y2Format?: Format;
  y1Label?: string;
  y2Label?: string;
  xTickFormatter?: Format;
  /** A point may have a `color` of its own. */
  y1Color?: string;
  y2Color?: string;
  getTooltipContent?: (bucket: Bucket<Point>) => ReactNode;
  /** What a screen reader says of the bars at a place. */
  describe: (bucket: Bucket<Point>) => string;
  height?: number;
  /** Leaves room for a few more bars beside one, two or three. */
  fillDummy?: boolean;
  /** Names the chart in analytics. */
  logKey?: string;
}

/** What the axes and the margins of a page leave free of the screen's width. */
const BESIDE = 2 * AXIS + 32;
/** Low bars are hit as easily as high ones. */
const TOUCH_AREA = 44;

const noText = () => '';

const read = (point: object, key: string) => (point as Readonly<Record<string, unknown>>)[key];

/** Bars of one or two series side by side; a tap on them shows more. */
export function DoubleColumnChart<Point extends object>({
  data1 = [],
  data2 = [],
  xKey = 'x',
  y1Key = 'y',
  y2Key = 'y',
  y1Max = 0,
  y2Max = 0,
  yTickCount = 5,
  y1Format = noText,
  y2Format = noText,
  y1Label,
  y2Label,
  xTickFormatter = noText,
  y1Color,
  y2Color,
  getTooltipContent,
  describe,
  height = 400,
  fillDummy,
  logKey,
}: DoubleColumnChartProps<Point>) {
  const { styles } = useTheme(makeStyles);
  const [page, setPage] = useState(useWindowDimensions().width - BESIDE);
  const offset = useRef(0);
  const [selection, select] = useState<{ index: number; left: number }>();
  const selected = selection?.index;

  const seriesOf = (data: readonly Point[], key: string, max: number, color?: string) => ({
    max,
    bars: data.map((point) => ({
      value: Number(read(point, key)) || 0,
      color: (read(point, 'color') as string | undefined) ?? color,
    })),
  });
  const points = data1.length ? data1 : data2;
  const { width, step, centreOf } = layOut(points.length, page, fillDummy);
  const series = [
    seriesOf(data1, y1Key, y1Max, y1Color),
    seriesOf(data2, y2Key, y2Max, y2Color),
  ].filter(({ bars }) => bars.length);
  const columns = columnsOf(series, centreOf);
  const ticks = ticksOf(yTickCount);
  const heightOf = (share: number) => share * (height - ABOVE - BELOW);

  const bucketOf = (index: number): Bucket<Point> => {
    const [value1 = 0, value2] = columns[index]!.bars.map(({ value }) => value);
    return { datum: points[index]!, index, value1, value2 };
  };
  const press = (index: number) => {
    if (logKey) CL.logCustom(CL.analyticsEvents.button_click.stat_graph_bar_ + logKey);
    const left = tooltipLeft(columns[index]!.centre, offset.current, page);
    select(index === selected ? undefined : { index, left });
  };
  const shown = selection && columns[selection.index];

  return (
    <View style={[styles.chart, { height }]}>
      <Axis
        side="left"
        height={height}
        title={y1Label}
        ticks={ticks.map((at) => ({ at, text: y1Format(at * y1Max) }))}
      />
      <Scroller width={width} page={page} onPage={setPage} offset={offset}>
        <Pressable aria-hidden tabIndex={-1} onPress={() => select(undefined)}>
          <Bars {...{ columns, selected, width, height }} lines={[0, ...ticks]} />
        </Pressable>
        {columns.map(({ centre, share }, index) => {
          const place = Number(read(points[index]!, xKey));
          return (
            <View key={place} style={[styles.place, { left: centre - step / 2, width: step }]}>
              <Touchable
                disabled={!share}
                aria-expanded={selected === index}
                accessibilityLabel={describe(bucketOf(index))}
                onPress={() => press(index)}
                style={{ width: 2 * BAR, height: Math.max(heightOf(share), TOUCH_AREA) }}
              />
              <Text aria-hidden allowFontScaling={false} style={styles.name}>
                {xTickFormatter(place)}
              </Text>
            </View>
          );
        })}
        {shown && getTooltipContent && (
          <View
            style={[
              styles.tooltip,
              { left: selection.left, bottom: BELOW + heightOf(shown.share) },
            ]}
          >
            {getTooltipContent(bucketOf(selection.index))}
          </View>
        )}
      </Scroller>
      <Axis
        side="right"
        height={height}
        title={y2Label}
        ticks={ticks.map((at) => ({ at, text: y2Format(at * y2Max) }))}
      />
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    chart: { flexDirection: 'row' },
    place: { position: 'absolute', bottom: 0, alignItems: 'center', pointerEvents: 'box-none' },
    name: {
      ...Typography.xxs,
      height: BELOW,
      paddingTop: 4,
      pointerEvents: 'none',
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    tooltip: {
      position: 'absolute',
      width: TOOLTIP,
      alignItems: 'center',
      padding: 6,
      borderRadius: 4,
      backgroundColor: theme.CardOctonary,
    },
  });
