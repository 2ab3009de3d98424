import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { getTimeInMinsAndSecs } from '../../texts/numbers';
import { Icon, Slider, Text } from '../kit';
import { type ThemePalette, Typography, useTheme } from '../theme';
import { createSound, type Sound } from './sound';

interface AudioPlayerProps {
  /** The message whose first attachment is heard. */
  msgObj: {
    idx: number;
    /** Lengths are in ms. */
    atchmnts: readonly { uri: string; dur?: number | null }[];
  };
  /** Gets the way to pause this message while it plays, and nothing once it doesn't. */
  getPause?: (pause?: () => void) => void;
  /** Silences all but this message. */
  stopActivity?: (except: number) => void;
}

/** Between two looks at how far it has come, in ms. */
const TICK = 50;
/** The slider's steps: a part of the whole, as some messages last seconds and some half an hour. */
const STEPS = 100;

/** Plays a voice message. */
export function AudioPlayer({ msgObj, getPause, stopActivity }: AudioPlayerProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { uri, dur } = msgObj.atchmnts[0]!;
  const [isPlaying, setPlaying] = useState(false);
  const [elapsed, setElapsed] = useState(0);
  const [total, setTotal] = useState(dur ?? 0);
  const sound = useRef<Sound>(undefined);
  const wantsToHear = useRef(false);
  /** Known at once: a last look at the sound would else put the slider back to its end. */
  const isHeard = useRef(false);
  const latest = useRef(getPause);
  latest.current = getPause;

  useEffect(() => {
    const rest = () => {
      isHeard.current = false;
      latest.current?.();
      setPlaying(false);
    };
    const own = createSound(uri, {
      onReady: () => setTotal(dur || own.duration * 1000),
      onPlay() {
        isHeard.current = true;
        setPlaying(true);
      },
      onPause: rest,
      onEnd() {
        rest();
        setElapsed(0);
      },
      onError(message) {
        rest();
        if (wantsToHear.current) showToast(message || getLabel('SOMETHING_WRONG'));
      },
    });
    sound.current = own;
    return () => {
      latest.current?.();
      own.release();
    };
  }, [uri, dur]);

  useEffect(() => {
    if (!isPlaying) return undefined;
    const look = () => {
      if (isHeard.current) setElapsed((sound.current?.position ?? 0) * 1000);
    };
    const timer = setInterval(look, TICK);
    return () => clearInterval(timer);
  }, [isPlaying]);

  const toggle = () => {
    if (isPlaying) {
      sound.current?.pause();
      return;
    }
    wantsToHear.current = true;
    getPause?.(() => sound.current?.pause());
    stopActivity?.(msgObj.idx);
    sound.current?.play();
  };
  const seek = (step: number) => {
    const to = (step / STEPS) * total;
    setElapsed(to);
    sound.current?.seek(to / 1000);
  };
  const time = getTimeInMinsAndSecs(Math.max(0, total - elapsed));
  return (
    <View style={styles.player}>
      <Icon
        name={isPlaying ? 'pause' : 'play'}
        size={24}
        color={theme.Primary}
        accessibilityLabel={getLabel(isPlaying ? 'PAUSE' : 'PLAY')}
        onPress={toggle}
      />
      <Slider
        accessibilityLabel={getLabel('NOTE_POSITION')}
        valueText={getTimeInMinsAndSecs(elapsed)}
        value={total ? Math.min(STEPS, Math.round((elapsed / total) * STEPS)) : 0}
        max={STEPS}
        onChange={seek}
        color={theme.Primary}
        restColor={theme.TextSecondary}
        style={styles.slider}
      />
      <Text style={styles.time}>{time}</Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    player: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
    slider: { width: 160, minWidth: 0, flexShrink: 1 },
    time: { ...Typography.s, fontVariant: ['tabular-nums'], color: theme.TextPrimary },
  });
