import { useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { easel } from './picture';
import { pngOf } from './pngOf';
import { sketch } from './sketch';
import { WIDTH } from './trackLines';

const PNG = 'data:image/png;base64,';
/** Pixels to a point of what is drawn. */
const DENSITY = 2;

/** Draws rides where nobody sees it: a phone makes pictures only of what is in its window. */
export function Easel() {
  const drawing = useRef<Svg>(null);
  const job = useSyncExternalStore(easel.subscribe, easel.get);
  if (!job) return null;
  const { height, lines, ends } = sketch(job.track, job.look);
  const pixels = { width: WIDTH * DENSITY, height: height * DENSITY };
  const capture = () =>
    drawing.current && job.done(pngOf(drawing.current, pixels).then((data) => PNG + data));
  return (
    <View key={job.no} aria-hidden pointerEvents="none" style={styles.hidden} onLayout={capture}>
      <Svg ref={drawing} width={WIDTH} height={height} viewBox={`0 0 ${WIDTH} ${height}`}>
        {lines.map(({ d, color }, i) => (
          <Path
            // biome-ignore lint/suspicious/noArrayIndexKey: two short ones may be the same
            key={i}
            d={d}
            stroke={color}
            strokeWidth={4}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        ))}
        {ends.map(({ x, y, color, fill }) => (
          <Circle key={fill} cx={x} cy={y} r={7} stroke={color} strokeWidth={3} fill={fill} />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', top: 0, left: 0 } });
