/*
 * Puts still pictures together with animated wrappers, so that only a chosen part of each drawing
 * moves. A component either wraps that part in Pulse or takes an animated value from useRun and
 * interpolates it into turns, shifts, scales or opacity. The interpolations read that value as
 * going from 0 to 1. Layers are stacked with absolute positions over one child in normal flow,
 * which gives the box its size, and later children cover earlier ones.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useTheme } from '../theme';
import { Dial, Hub, Needle } from './art/calibration';
import { BTError } from './art/connecting';
import { GPSFixed } from './art/installation';
import { LargeShield, Tick } from './art/insurance';
import { ConnectionSVG } from './art/internetSharing';
import { Pulse, useRun } from './Pulse';
import { picture } from './picture';

/** The phone connects over Bluetooth. */
export function Connecting() {
  const { theme } = useTheme();
  return (
    <View style={styles.row}>
      <BTError colorPrimary={theme.BluetoothBlue} />
      <Pulse>
        <ConnectionSVG color={theme.BluetoothBlue} width={70} height={116} />
      </Pulse>
    </View>
  );
}

/** A tracker learns how its vehicle stands: the needle sways until it rests. */
export function Calibrating() {
  const { theme } = useTheme();
  const way = useRun(900, true);
  // The sway is even on both sides: a value of 0.25 gives -12deg, 0.5 stands upright and 0.75
  // gives 12deg.
  const rotate = way.interpolate({ inputRange: [0, 1], outputRange: ['-24deg', '24deg'] });
  const colors = {
    circumference: theme.Primary,
    background: theme.StatusBackground,
    bikeIcon: theme.TextBackground,
  };
  // Dial alone is in the flow, so the other two layers take their box from it. The needle turns
  // about the middle of the lower edge of that box, and Hub comes last to cover its foot.
  return (
    <View>
      <Dial {...colors} />
      <Animated.View
        style={[StyleSheet.absoluteFill, { transformOrigin: 'bottom', transform: [{ rotate }] }]}
      >
        <Needle color={theme.Primary} />
      </Animated.View>
      <Hub {...colors} style={StyleSheet.absoluteFill} />
    </View>
  );
}

/** A tracker looks for its place. */
export function Locating() {
  const { theme } = useTheme();
  const way = useRun(1600);
  // The ring is invisible when it is widest, so its return to the small size is not seen. Halfway
  // it has opacity 0.35 and scale 1.05; at 1.5 it is 144 wide and still fits the box of 160.
  const ring = {
    opacity: way.interpolate({ inputRange: [0, 1], outputRange: [0.7, 0] }),
    transform: [{ scale: way.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1.5] }) }],
  };
  return (
    <View style={styles.place}>
      <Animated.View style={[styles.ring, { borderColor: theme.Primary }, ring]} />
      <GPSFixed color={theme.Primary} width={96} height={96} />
    </View>
  );
}

const PAPERS = ['#FFBE00', '#00A8E2', '#E74141', '#78BB3F', '#8C7AE6', '#F28CA6'] as const;
/**
 * Also divides the width: piece 7 stands at 700 / 28 = 25% from the left.
 */
const PIECES = 28;

const Paper = picture<{ color: string }>({
  size: [10, 6],
  shapes: ({ color }) => [{ rect: [0, 0, 10, 6, 1], fill: color }],
});

/** Falls from one height of the box to the next; each piece on a way of its own. */
function Piece({ place, way }: { place: number; way: Animated.Value }) {
  // One shared value drives all pieces, each shifted by a fraction: piece 1 by 0.618, piece 2 by
  // 0.236. When the value drops from 1 to 0 the remainder stays the same, so no piece jumps in
  // mid-air.
  const fall = Animated.modulo(Animated.add(way, (place * 0.618) % 1), 1);
  // Both ends lie outside the clipped box of 200, which hides the wrap from bottom to top.
  const translateY = fall.interpolate({ inputRange: [0, 1], outputRange: [-12, 212] });
  // Odd pieces turn one and a half times forwards, even ones backwards: piece 3 goes from 120deg
  // to 660deg, piece 2 from 80deg to -460deg.
  const rotate = fall.interpolate({
    inputRange: [0, 1],
    outputRange: [`${place * 40}deg`, `${place * 40 + (place % 2 ? 540 : -540)}deg`],
  });
  return (
    <Animated.View
      style={[
        styles.piece,
        { left: `${(place * 100) / PIECES}%`, transform: [{ translateY }, { rotate }] },
      ]}
    >
      <Paper color={PAPERS[place % PAPERS.length]!} />
    </Animated.View>
  );
}

/** Something is done. */
export function Confetti() {
  const way = useRun(3600);
  return (
    <View aria-hidden pointerEvents="none" style={styles.party}>
      {Array.from({ length: PIECES }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a piece is nothing but its place
        <Piece key={place} place={place} way={way} />
      ))}
    </View>
  );
}

/** Somebody is protected: a tick comes up on a shield, and stays a while. */
export function ShieldTick({ height = 80 }: { height?: number }) {
  const way = useRun(2600);
  const size = { width: height, height };
  // Hidden for the first 4% of the run, the tick overshoots to 1.2 at 14%, settles at 22% and
  // holds until 97%. It shrinks to 0 at the end because the next run starts from 0.
  const scale = way.interpolate({
    inputRange: [0, 0.04, 0.14, 0.22, 0.97, 1],
    outputRange: [0, 0, 1.2, 1, 1, 0],
  });
  return (
    <View aria-hidden style={size}>
      <LargeShield {...size} />
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ scale }] }]}>
        <Tick {...size} />
      </Animated.View>
    </View>
  );
}

const Loudspeaker = picture<{ color: string }>({
  size: [24, 24],
  shapes: ({ color }) => [{ path: 'M3 9H7L12 4.6V19.4L7 15H3z', fill: color }],
});
/**
 * Drawn on the same 24 by 24 grid as the loudspeaker, so the waves line up when laid over it, yet
 * can pulse alone.
 */
const Sound = picture<{ color: string }>({
  size: [24, 24],
  shapes: ({ color }) => [
    {
      path: 'M15 9Q17 12 15 15M18 6.4Q22 12 18 17.6',
      stroke: color,
      strokeWidth: 1.8,
      strokeLinecap: 'round',
    },
  ],
});

/** A voice speaks. */
export function Speaking() {
  const { theme } = useTheme();
  return (
    <View>
      <Loudspeaker color={theme.Primary} />
      <View style={StyleSheet.absoluteFill}>
        <Pulse>
          <Sound color={theme.Primary} />
        </Pulse>
      </View>
    </View>
  );
}

/**
 * The ring is as wide as the GPSFixed picture, and its radius is half of that, which makes it a
 * circle. The party box must clip, or pieces would show above and below it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  place: { width: 160, height: 160, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: 96, height: 96, borderRadius: 48, borderWidth: 3 },
  party: { width: '100%', height: 200, overflow: 'hidden' },
  piece: { position: 'absolute', top: 0 },
});
