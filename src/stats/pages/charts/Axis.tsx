/*
 * Draws the labels of one vertical axis: an optional title turned on its side along the outer
 * edge, and a text for each tick. Both are placed absolutely in a column `AXIS` wide. Vertical
 * positions come from the same `ABOVE` and `BELOW` margins that `Bars` uses, so a tick stands
 * level with the line drawn for the same share.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { ABOVE, AXIS, BELOW } from './layout';

interface AxisProps {
  side: 'left' | 'right';
  /** How high the whole chart is. */
  height: number;
  title?: string;
  /** What stands at which part of the axis's height. */
  ticks: readonly { at: number; text: string }[];
}

/** What the heights of the bars mean. Screen readers hear the value of each bar instead. */
export function Axis({ side, height, title, ticks }: AxisProps) {
  const { styles } = useTheme(makeStyles);
  // The stretch between a share of 0 and a share of 1. With a height of 400 it is 400 - 50 - 60 =
  // 290, so the tick at 0.2 is centred at 50 + 290 * 0.8 = 282 from the top.
  const way = height - ABOVE - BELOW;
  const isLeft = side === 'left';
  return (
    <View aria-hidden style={styles.axis}>
      {!!title && (
        <Text
          allowFontScaling={false}
          numberOfLines={1}
          style={[
            styles.text,
            styles.title,
            {
              top: ABOVE + way / 2 - LINE / 2,
              width: way,
              maxWidth: way,
              [side]: LINE / 2 - way / 2,
              transform: [{ rotate: isLeft ? '-90deg' : '90deg' }],
            },
          ]}
        >
          {title}
        </Text>
      )}
      {ticks.map(({ at, text }) => (
        <Text
          key={at}
          allowFontScaling={false}
          style={[
            styles.text,
            styles.tick,
            { top: ABOVE + way * (1 - at) - LINE / 2 },
            isLeft ? styles.ofLeft : styles.ofRight,
          ]}
        >
          {text}
        </Text>
      ))}
    </View>
  );
}

/**
 * Half of it centres a text on its position. The title also turns around its centre, which lies
 * half a line from the outer edge; ticks are narrower by a whole line to leave it room.
 */
const LINE = Typography.xxs.lineHeight;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    axis: { width: AXIS, pointerEvents: 'none' },
    text: { ...Typography.xxs, position: 'absolute', color: theme.TextSecondary },
    title: { textAlign: 'center' },
    tick: { width: AXIS - LINE },
    ofLeft: { right: 4, textAlign: 'right' },
    ofRight: { left: 4, textAlign: 'left' },
  });
