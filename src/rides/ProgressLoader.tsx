import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEvents } from '../base/bus';
import { selectedVehicle } from '../store/selected';
import { Text } from '../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../ui/theme';
import { DailyRide } from './DailyRide';
import { TimelineHelper } from './TimelineHelper';

export interface ProgressHandle {
  /** Says at once that something is being fetched. */
  onRefresh(): void;
}

const progressNow = (): number =>
  TimelineHelper.instance.timelineStatus[selectedVehicle()?.idx ?? 0]?.progress ?? 0;

/** A beam that runs from edge to edge, once a second. */
function Beam() {
  const { theme } = useTheme();
  const { width } = useWindowDimensions();
  const [way] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const run = Animated.loop(
      // Lists draw their rows when nothing else goes on.
      Animated.timing(way, {
        toValue: width,
        duration: 1000,
        useNativeDriver: true,
        isInteraction: false,
      }),
    );
    run.start();
    return () => run.stop();
  }, [way, width]);
  return (
    <View style={{ overflow: 'hidden', backgroundColor: theme.TLLoader }}>
      <Animated.View
        style={{
          width: '25%',
          borderWidth: 1,
          borderColor: theme.Primary,
          transform: [{ translateX: way }],
        }}
      />
    </View>
  );
}

/** How far the phone has come in fetching the vehicle's past; nothing when it is up to date. */
export function ProgressLoader({
  fetchLabel,
  ref,
}: {
  fetchLabel: string;
  ref?: Ref<ProgressHandle>;
}) {
  const { styles } = useTheme(makeStyles);
  const [progress, setProgress] = useState(progressNow);
  // What the latest job has said last stays after its end.
  const [isShown, setShown] = useState(
    () =>
      TimelineHelper.instance.getTimelineJobStatus() || DailyRide.instance.generatingDailyRides(),
  );
  useImperativeHandle(ref, () => ({ onRefresh: () => setShown(true) }));
  useEvents({
    UPDATED_TL_STATUS: () => {
      const now = progressNow();
      setProgress(now);
      setShown(now > 0 && now < 100);
    },
    SET_RIDE_NOTIF_LOADER_STATE(isLoading) {
      setShown(isLoading);
      // The next job begins anew.
      if (!isLoading) setProgress(0);
    },
  });
  if (!isShown) return null;
  return (
    <View accessibilityLiveRegion="polite">
      <Beam />
      <Text style={styles.text}>
        <Text style={styles.percent}>{`${progress}% `}</Text>
        {`... ${fetchLabel}`}
      </Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    text: {
      ...Typography.s,
      paddingVertical: 4,
      textAlign: 'center',
      color: theme.TextNativeSecondary,
    },
    percent: { color: theme.Primary },
  });
