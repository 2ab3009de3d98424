/*
 * Draws a card with the latest ride of a vehicle, its picture and three figures, and opens the
 * ride's log on a press. The hook asks the phone for the ride in one of two ways, depending on
 * whether the tracker knows the ignition. One way delivers any picture with the ride, the other
 * sends it later as an event. A single open job ties answers and pictures to their request, and
 * events that arrive meanwhile lead to one repetition at its end.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import { dayKeptAs } from '../../../base/time/dates';
import { NativeBL, type RideRecord } from '../../../host';
import { ridePictures } from '../../../rides';
import { getLabel, RealmWrapper } from '../../../store';
import { SECTION_DIFF_MINS } from '../../../store/constants';
import { trackerIn } from '../../../store/trackers';
import { getDateOrDay, shortDuration } from '../../../texts/dateTime';
import { distance, type Quantity, speed } from '../../../texts/units';
import { useToday } from '../../../ui/hooks';
import { Text, TouchableScale } from '../../../ui/kit';
import { openPage } from '../../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { getThemedPalette } from '../../../ui/theme/appearance';

/**
 * Holding and releasing the ride pictures must use the same name.
 */
const USER = 'recent ride';

type Ride = RideRecord & { imgUri?: string };

interface Shown {
  ride: Ride;
  snap?: string;
}

/** A question to the phone, until the picture of its answer has come. */
interface Job {
  /** When the awaited ride began. */
  sdt?: number;
  /** There is something newer to ask for by now. */
  isOutdated?: boolean;
}

/** The latest ride of a vehicle with its picture, which may come later than the ride. */
function useLatestRide(vid: number): Shown | undefined {
  const [shown, setShown] = useState<Shown>();
  // The job in progress, or undefined. Its identity tells a current answer from one that was asked
  // for earlier, so each request needs an object of its own.
  const open = useRef<Job>(undefined);

  const load = () => {
    // Pictures of the same ride can't be told apart, so one is asked for at a time.
    if (open.current) {
      // However many events come during a job, this flag is set once and causes a single new
      // request in `end`.
      open.current.isOutdated = true;
      return;
    }
    const job: Job = {};
    if (!trackerIn(vid).knowsIgnition) {
      open.current = job;
      NativeBL.getDailyRideBySdt(vid, -1, (ride: Ride | null | undefined) => {
        // After unmounting or a change of vehicle the job is no longer the open one, and its late
        // answer is dropped.
        if (open.current !== job) return;
        // Here the picture comes with the ride, so the job ends without waiting for a snapshot. If
        // there is none, the one before stays.
        if (ride) setShown((before) => ({ ride, snap: ride.imgUri ?? before?.snap }));
        end(job);
      });
      return;
    }
    // Sorted with the newest first, so the first row belongs to the latest day with rides.
    const day = RealmWrapper.file
      .objects('ServerDailyRide')
      .filtered('vid == $0', vid)
      .sorted('sdt', true)
      .at(0);
    // Returns before a job is opened; otherwise it would block every later request, as nothing
    // would end it.
    if (!day) return;
    // Set before the phone is asked, since the answer may come within the call itself and is
    // checked against it.
    open.current = job;
    ridePictures.hold(USER);
    // The palette is read now and not taken from a render, so that a request set off by a theme
    // change gets the new colour.
    NativeBL.getDailyRideSections(
      vid,
      dayKeptAs(day.sdt),
      SECTION_DIFF_MINS,
      { frate: 0 },
      false,
      true,
      getThemedPalette().palette.Primary,
      (rides) => {
        if (open.current !== job) return;
        const ride = rides?.[0];
        if (!ride) return end(job);
        // From here on the snapshot event can be matched. The job stays open until that picture
        // comes.
        job.sdt = ride.sdt;
        // The former picture is kept meanwhile, so the card doesn't vanish while it is drawn anew.
        setShown((before) => ({ ride, snap: before?.snap }));
      },
    );
  };
  const end = ({ isOutdated }: Job) => {
    // Must be cleared before `load` runs again, which would otherwise only mark the finished job
    // as outdated.
    open.current = undefined;
    ridePictures.release(USER);
    if (isOutdated) load();
  };
  useEvents({
    GET_RECENT_RIDE_DATA: load,
    SWITCHED_THEME: load,
    SECTION_SNAPSHOT: ({ sdt, snap }) => {
      const job = open.current;
      // Snapshots of other rides are ignored, and so are those that come before the ride is known.
      if (!job || sdt !== job.sdt) return;
      // An event without a picture still ends the job but leaves the shown one in place.
      if (snap) setShown((now) => now && { ...now, snap });
      end(job);
    },
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: later rides come with the events
  useEffect(() => {
    load();
    return () => {
      // Makes open answers stale. When `vid` changes, this runs before the new `load`, which thus
      // finds no job in its way.
      open.current = undefined;
      ridePictures.release(USER);
    };
  }, [vid]);
  return shown;
}

function Figure({ figure, caption }: { figure: Quantity | readonly [string]; caption: string }) {
  const { styles } = useTheme(makeStyles);
  // A duration comes as a single text, so `unit` is undefined and no second text is drawn.
  const [value, unit] = figure;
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
  useToday();
  // Stands below the hooks, which must run in the same order in every render.
  if (!ride || !snap) return null;
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.recentRides_Home);
    if (ride.sdt) openPage('RideLog', { sdt: ride.sdt, vid });
  };
  // The same colour with an alpha of 00 appended, so the picture's edges fade into the card
  // without another tint. This needs `CardPrimary` to be a hex colour of six digits.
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
          <Figure figure={distance(ride.dst)} caption={getLabel('DISTANCE_TEXT')} />
          <Figure
            figure={[shortDuration(ride.dur).replace(/^00/, '0')]}
            caption={getLabel('TOTAL_DURATION_TEXT')}
          />
          <Figure figure={speed(ride.avs)} caption={getLabel('AVG_SPEED_TEXT')} />
        </View>
      </TouchableScale>
    </View>
  );
}

/**
 * The two fades lie over the picture's upper and lower 24 points; the picture is half as high as
 * it is wide.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    section: { gap: 12, paddingHorizontal: 16 },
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
