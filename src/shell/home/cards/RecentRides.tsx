import { LinearGradient } from 'expo-linear-gradient';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import { NativeBL, type RideRecord } from '../../../host';
import { ridePictures } from '../../../rides';
import { getLabel, RealmWrapper } from '../../../store';
import { SECTION_DIFF_MINS, SPEED_THRESHOLD } from '../../../store/constants';
import { checkTarvoWisp } from '../../../store/trackers';
import { getDateOrDay, shortDuration } from '../../../texts/dateTime';
import { Text, TouchableScale } from '../../../ui/kit';
import { openPage } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

const USER = 'recent ride';

type Ride = RideRecord & { imgUri?: string };

interface Shown {
  ride: Ride;
  snap?: string;
}

/** The latest ride of a vehicle with its picture, which may come later than the ride. */
function useLatestRide(vid: number): Shown | undefined {
  const { theme } = useTheme();
  const [shown, setShown] = useState<Shown>();
  /** What an answer has to belong to. */
  const attempt = useRef({});
  const awaited = useRef<number>(undefined);
  const end = useCallback(() => {
    attempt.current = {};
    awaited.current = undefined;
    ridePictures.release(USER);
  }, []);

  const load = () => {
    end();
    const own = attempt.current;
    const take = (ride: Ride | null | undefined) => {
      if (attempt.current !== own) return;
      if (ride) setShown((before) => ({ ride, snap: ride.imgUri ?? before?.snap }));
      if (!ride) end();
      else awaited.current = ride.sdt;
    };
    if (checkTarvoWisp(vid)) {
      NativeBL.getDailyRideBySdt(vid, -1, take);
      return;
    }
    const day = RealmWrapper.file
      .objects('ServerDailyRide')
      .filtered('vid == $0', vid)
      .sorted('sdt', true)
      .at(0);
    if (!day) return;
    ridePictures.hold(USER);
    NativeBL.getDailyRideSections(
      vid,
      day.sdt,
      SECTION_DIFF_MINS,
      { frate: 0 },
      false,
      true,
      theme.Primary,
      (rides) => take(rides?.[0]),
    );
  };
  useEvents({
    GET_RECENT_RIDE_DATA: load,
    SWITCHED_THEME: load,
    SECTION_SNAPSHOT: ({ sdt, snap }) => {
      if (sdt !== awaited.current) return;
      if (snap) setShown((now) => now && { ...now, snap });
      end();
    },
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: later rides come with the events
  useEffect(() => {
    load();
    return end;
  }, [vid]);
  return shown;
}

function Figure({ value, unit, caption }: { value: string; unit?: string; caption: string }) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.figure}>
      <Text style={styles.value}>
        {value}
        {unit && <Text style={styles.caption}>{` ${unit}`}</Text>}
      </Text>
      <Text style={styles.caption}>{caption}</Text>
    </View>
  );
}

/** The vehicle's latest ride on a map; nothing as long as there is no picture of it. */
export function RecentRides({ vid }: { vid: number }) {
  const { theme, styles } = useTheme(makeStyles);
  const { ride, snap } = useLatestRide(vid) ?? {};
  if (!ride || !snap) return null;
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.recentRides_Home);
    if (ride.sdt) openPage('RideLog', { sdt: ride.sdt, vid });
  };
  const [ground, none] = [theme.CardPrimary, `${theme.CardPrimary}00`];
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('PREVIOUS_RIDE')}
      </Text>
      <TouchableScale
        activeScale={0.99}
        rippleBackground="rgba(0, 0, 0, 0.15)"
        onPress={open}
        style={styles.card}
      >
        <Text style={styles.date}>{getDateOrDay(ride.sdt)}</Text>
        <View>
          <Image accessibilityIgnoresInvertColors source={{ uri: snap }} style={styles.picture} />
          <LinearGradient colors={[ground, none]} style={[styles.fade, styles.above]} />
          <LinearGradient colors={[none, ground]} style={[styles.fade, styles.below]} />
        </View>
        <View style={styles.figures}>
          <Figure
            value={(ride.dst / 1000).toFixed(1)}
            unit={getLabel('KILOMETERS_TEXT')}
            caption={getLabel('DISTANCE_TEXT')}
          />
          <Figure value={shortDuration(ride.dur)} caption={getLabel('TOTAL_DURATION_TEXT')} />
          <Figure
            value={Math.min(ride.avs, SPEED_THRESHOLD).toFixed(1)}
            unit={getLabel('KMPH')}
            caption={getLabel('AVG_SPEED_TEXT')}
          />
        </View>
      </TouchableScale>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    section: { gap: 12 },
    heading: { ...Typography.l, ...Typography.bold },
    card: { borderRadius: 12, overflow: 'hidden', backgroundColor: theme.CardPrimary },
    date: { ...Typography.m, ...Typography.bold, padding: 12, color: theme.TextPrimary },
    picture: { width: '100%', aspectRatio: 2 },
    fade: { position: 'absolute', left: 0, right: 0, height: 24 },
    above: { top: 0 },
    below: { bottom: 0 },
    figures: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, padding: 12 },
    figure: { gap: 2 },
    value: { ...Typography.m, ...Typography.bold, color: theme.TextPrimary },
    caption: { ...Typography.s, fontWeight: undefined, color: theme.TextSecondary },
  });
