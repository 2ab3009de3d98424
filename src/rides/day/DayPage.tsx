/*
 * Plays back the rides of a vehicle's day on a map, beside their figures and a row of times.
 * DayPage reads the vehicle and its rides once and hands them to DayView, which binds them to the
 * map as soon as the map is ready. After that the map speaks through playback messages, and these
 * set the figures, the selected stretch and the state of the buttons. A press on a button is only
 * a request: the state on show changes when the map answers. Figures also travel up through
 * onFigures, so that the share button can use them.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { MARKED, type PlaybackMessage, type StretchFigures } from '../../host/map';
import { type IconMap, MapWithIcons } from '../../realtime';
import { getLabel, Realm, type Values } from '../../store';
import {
  getMarkerConfig,
  PlaybackStrategy,
  REALM_KEY_VALUE_KEYS,
  SECTION_DIFF_MINS,
  vehConventions,
} from '../../store/constants';
import { checkTarvoWisp, checkZelmor } from '../../store/trackers';
import { getWeekDay, stampToDate } from '../../texts/dateTime';
import { Spinner, Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { AlertIcon } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { checkIfHeatMapEnabled } from '../../ui/theme/appearance';
import { speedWindowsOf } from '../days/look';
import { useShareButton } from '../share/useShareButton';
import { DayFigures } from './DayFigures';
import { markEvents } from './drivingEvents';
import { type Handles, Live } from './Live';
import { PlaybackButtons, type PlayState } from './PlaybackButtons';
import { type DayParams, isTracked, type Part, partsOfDay, partsOfRides, ridesOf } from './rides';
import { TimeRow } from './TimeRow';

const PAGE = 'RideLog';
/** How long a day plays, in ms. */
const PLAYS = 50_000;

const AROUND_VEHICLE = {
  fillColor: '#100094de',
  strokeColor: '#400094de',
  strokeWidth: 3,
  zIndex: 1,
};

/**
 * The sdt counts seconds: 1,700,000,000 goes to stampToDate as 1,700,000,000,000 milliseconds,
 * while getWeekDay gets the seconds as they are.
 */
const titleOf = (sdt: number) => `${stampToDate(sdt * 1000, false, true)} ${getWeekDay(sdt, true)}`;

/** Tells the other pages which day is open, and the header what it is. */
function useDayTitle(sdt: number, isByPhone: boolean, backPressed?: (canOpen: boolean) => void) {
  const { goBack } = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each page
  useEffect(() => {
    EE.emitEvent(EVENT_TYPES.HIDE_REC_VIA_HEADER, true);
    // The list of days listens to this event to learn which day is open, so the cleanup has to
    // send it again with mounted set to false.
    EE.emitEvent(EVENT_TYPES.DAILY_RIDE_MOUNT_STATE, { mounted: true, sdt });
    EE.emitEvent(EVENT_TYPES.ON_NAV_P_TAB_BAR, PAGE, titleOf(sdt));
    if (isByPhone) EE.emitEvent(EVENT_TYPES.ON_NAV_BACK, goBack);
    // Takes back what was announced on opening. The effect runs once, so it works with the sdt,
    // goBack and backPressed of the first render.
    return () => {
      EE.emitEvent(EVENT_TYPES.DAILY_RIDE_MOUNT_STATE, { mounted: false, sdt });
      EE.emitEvent(EVENT_TYPES.RESET_P_TAB_BAR_HEADER, PAGE, '');
      EE.emitEvent(EVENT_TYPES.HIDE_REC_VIA_HEADER);
      if (isByPhone) EE.emitEvent(EVENT_TYPES.ON_NAV_BACK);
      backPressed?.(true);
    };
  }, []);
}

function Missing() {
  const { themeName, styles } = useTheme(makeStyles);
  return (
    <View style={styles.missing}>
      <AlertIcon theme={themeName} />
      <Text style={styles.missingText}>{getLabel('RIDE_MISSING_TEXT')}</Text>
    </View>
  );
}

/** A vehicle's day, or a part of it. */
export function DayPage() {
  const params = useParams<'RideLog'>();
  const { vid, sdt, isSplitRide, isOffline, rideAbsent, drivingEvents, backPressed } = params;
  // Vehicle and rides are plain copies taken on opening; later changes in the store do not alter a
  // day that is being played.
  const [vehicle] = useState(() => Realm.objectForPrimaryKey('Bikes', vid)?.toJSON());
  const hasTracker = isTracked(vehicle);
  const [rides] = useState(() => ridesOf(vehicle, params));
  // Two sets for the share button: this one stays at the first figures, the next follows each
  // stretch that the map reports.
  const [whole, setWhole] = useState<StretchFigures>();
  const [figures, setFigures] = useState<StretchFigures>();
  useDayTitle(sdt, !hasTracker, backPressed);
  useShareButton({
    vehicle,
    title: titleOf(sdt),
    sdt,
    rides,
    isPart: isSplitRide,
    whole,
    figures,
    isOffered: !isOffline && !rideAbsent,
  });
  // Hooks must run in the same order on each render, so this early return has to stay below all of
  // them.
  if (rideAbsent) return <Missing />;
  const hear = (shown: StretchFigures) => {
    // The first figures are those of all that was opened.
    setWhole((known) => known ?? shown);
    setFigures(shown);
  };
  return (
    <DayView
      vehicle={vehicle}
      hasTracker={hasTracker}
      vid={vid}
      sdt={sdt}
      rides={rides}
      drivingEvents={drivingEvents}
      onFigures={hear}
    />
  );
}

/**
 * Without a vehicle the map still gets its type from named, but no lean angle is shown. DayPage
 * passes only the vehicle, and named falls back to it.
 */
interface DayViewProps extends Pick<DayParams, 'vid' | 'sdt' | 'drivingEvents'> {
  /** The user's own one. */
  vehicle?: Values<'Bikes'>;
  /** What is known of somebody else's. */
  named?: Pick<Values<'Bikes'>, 'typ' | 'reg' | 'mo'>;
  /** The phone cuts the track into rides by itself. */
  hasTracker: boolean;
  /**
   * With a tracker this is a single entry with the bounds of the day; otherwise there is one for
   * each recorded ride.
   */
  rides: ReturnType<typeof ridesOf>;
  onFigures?: (figures: StretchFigures) => void;
}

/** Rides on the map: to be played back and looked at stretch by stretch. */
export function DayView({
  vehicle,
  named = vehicle,
  hasTracker,
  vid,
  sdt,
  rides,
  drivingEvents,
  onFigures,
}: DayViewProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [figures, setFigures] = useState<StretchFigures>();
  // Recorded rides bring their numbers of points, so their parts are known at once: rides with 10
  // and 4 points get shares of 11 and 5. With a tracker the row stays empty until the first
  // figures arrive.
  const [parts, setParts] = useState<readonly Part[]>(() =>
    hasTracker ? [] : partsOfRides(rides),
  );
  // The range up to Infinity takes in all parts until the map reports a selection.
  const [selected, setSelected] = useState<readonly [from: number, to: number]>([0, Infinity]);
  const [playState, setPlayState] = useState<PlayState>('stopped');
  /** The map has not answered yet. */
  const [isAsked, setAsked] = useState(false);
  const [isReady, setReady] = useState(false);
  const map = useRef<IconMap>(null);
  // Live and TimeRow get this same object, and begin reads it when the map is ready. It has to be
  // filled in place, since replacing it would not cause a render.
  const handles = useRef<Handles>({ slider: 0, labels: [] });

  const begin = () => {
    const pictures = getMarkerConfig();
    map.current?.bindSlider(handles.current.slider, {
      rides,
      vehCap: hasTracker ? 'hw' : 'ao',
      sectionDiffMins: SECTION_DIFF_MINS,
      isWireless: checkTarvoWisp(vid),
      strokeWidth: 4,
      strokeColor: theme.Primary,
      polylineColor: theme.Primary,
      isHeatMap: checkIfHeatMapEnabled(),
      windowArr: speedWindowsOf(named?.typ),
      markers: { a: pictures.rbegin, b: pictures.rend },
      mwc: { ccfg: AROUND_VEHICLE, mcfg: pictures.rtVeh, mrcfg: pictures.rtMotion },
      cirlce: AROUND_VEHICLE,
      tv: { handles: handles.current.labels },
      playbackStrategy: PlaybackStrategy.TIME,
      totalDurationMS: PLAYS,
      showLeanAngle: hasTracker && vehicle?.typ === vehConventions.bike,
      isVehZelmor: checkZelmor(vehicle?.fs),
      sliderConfig: { min: 0, left: 0, uthresh: 100 },
    });
    if (drivingEvents && map.current) markEvents(map.current, drivingEvents, named?.typ);
  };
  // The map's answer to a request: only here are the buttons freed again, so figures or bounds
  // that arrive in between do not release them.
  const change = (state: PlayState) => {
    setPlayState(state);
    setAsked(false);
  };
  // Any message shows that the map is at work, so the first one, whatever its kind, lets the
  // buttons act.
  const hear = (message: PlaybackMessage) => {
    setReady(true);
    switch (message.a) {
      case 'SELSEG':
        return setSelected(message.d);
      case 'STATS':
        setFigures(message.d);
        onFigures?.(message.d);
        // The first figures are those of the whole day.
        if (message.d.ecArr) {
          const { ecArr } = message.d;
          // Each end is counted from the start of the day: ends of 10 and 25 give shares of 10 and
          // 15, starting at 0 and 10. Parts once known are kept, so figures of a shorter stretch
          // cannot cut the row anew.
          setParts((known) => (known.length ? known : partsOfDay(ecArr)));
        }
        return undefined;
      case 'BOUNDS': {
        // The four numbers come in this order, and two opposite corners are enough to fit the map
        // to the ride.
        const [south, west, north, east] = message.d;
        const corners = [
          { lat: south, lng: west },
          { lat: north, lng: east },
        ];
        return map.current?.setFitCoords(corners, 'ride');
      }
      case 'PLAYBACK_STARTED':
        return change('playing');
      case 'PLAYBACK_PAUSED':
        return change('paused');
      // Whatever is not named above counts as stopped, so a new kind of message that leaves
      // playback running needs a case of its own.
      default:
        return change('stopped');
    }
  };

  const events = CL.analyticsEvents.button_click;
  // Drops a press while the map has not spoken yet, while an earlier request is unanswered or when
  // the map is gone. This keeps a double tap from sending two commands, and dropped presses are
  // not logged.
  const ask = (event: string, act: (shown: IconMap) => void) => {
    if (!isReady || isAsked || !map.current) return;
    CL.logCustom(event);
    setAsked(true);
    act(map.current);
  };
  // Starting and resuming share one command, so a paused ride takes the same way as a stopped one.
  // A pause returns early and leaves PLAYED_ONCE alone.
  const play = () => {
    if (playState === 'playing') {
      ask(events.pause_ridePlayback, (shown) => shown.pausePlayback());
      return;
    }
    ask(events.play_ridePlayback, (shown) => shown.startPlayback());
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.PLAYED_ONCE, true);
  };
  const stop = () => ask(events.stop_ridePlayback, (shown) => shown.stopPlayback());
  const markTopSpeed = () => {
    CL.logCustom(CL.analyticsEvents.touchable_text.topSpeed_dailyRide);
    map.current?.markValOnMap(MARKED.TOP_SPEED);
  };

  // A tracker's figures come from the map itself, so the spinner waits for the first of them.
  // Recorded rides show their buttons at once.
  const isLoading = hasTracker && !figures;
  const isStopped = playState === 'stopped';
  return (
    <View style={styles.page}>
      <View style={styles.map}>
        <MapWithIcons ref={map} vehicleProp={named} onReady={begin} onCustomEvent={hear} />
        <Live handles={handles.current} isStopped={isStopped} typ={named?.typ} />
        {!isLoading && (
          <PlaybackButtons state={playState} isAsked={isAsked} onPlay={play} onStop={stop} />
        )}
      </View>
      {figures && (
        <DayFigures
          vehicle={vehicle}
          figures={figures}
          day={sdt}
          onTopSpeed={isStopped ? markTopSpeed : undefined}
        />
      )}
      <TimeRow
        handles={handles.current}
        isStopped={isStopped}
        from={figures?.sdt}
        to={figures?.edt}
        parts={checkTarvoWisp(vid) ? [] : parts}
        selected={selected}
      />
      {isLoading && (
        <View style={styles.loading}>
          <Spinner size="large" color={theme.Primary} />
        </View>
      )}
    </View>
  );
}

/**
 * The loading style lies over the page instead of replacing it: the map has to stay mounted
 * beneath, as it delivers the figures that end the waiting.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    map: { flex: 1 },
    loading: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Background,
    },
    missing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
    missingText: { ...Typography.l, lineHeight: 26, textAlign: 'center' },
  });
