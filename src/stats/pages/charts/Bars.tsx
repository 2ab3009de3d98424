/*
 * Draws the bars of a chart and the lines behind them as one SVG, from columns whose positions and
 * shares are already worked out. It keeps no state and handles no touches; `DoubleColumnChart`
 * does both and passes in the selected place.
 */
import Svg, { Line, Rect } from 'react-native-svg';
import { useTheme } from '../../../ui/theme';
import { ABOVE, BAR, BELOW, type Column } from './layout';

interface BarsProps {
  columns: readonly Column[];
  /** Where lines lie behind the bars, as parts of their height. */
  lines: readonly number[];
  /** The place that is looked at; the bars of the others fade. */
  selected?: number;
  width: number;
  height: number;
}

export function Bars({ columns, lines, selected, width, height }: BarsProps) {
  const { theme } = useTheme();
  const ground = height - BELOW;
  // SVG counts y from the top, so a higher share gives a smaller y. With a height of 400 the
  // ground is at 340, a share of 1 at 50 and a share of 0.5 at 195.
  const levelOf = (share: number) => ground - share * (ground - ABOVE);
  return (
    <Svg width={width} height={height}>
      {lines.map((at) => (
        <Line
          key={at}
          x1={0}
          x2={width}
          y1={levelOf(at)}
          y2={levelOf(at)}
          stroke={theme.GraphBG}
          strokeWidth={0.5}
        />
      ))}
      {columns.flatMap(({ bars }, place) =>
        bars.map(({ left, share, color }) => (
          <Rect
            key={left}
            x={left}
            y={levelOf(share)}
            width={BAR}
            height={ground - levelOf(share)}
            rx={2}
            fill={color}
            fillOpacity={selected === undefined || selected === place ? 1 : 0.4}
          />
        )),
      )}
    </Svg>
  );
}
