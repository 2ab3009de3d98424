import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { MARKED, type PlaybackMessage, type StretchFigures } from '../../../host/map';
import { type IconMap, MapWithIcons, useMapTheme } from '../../../realtime';
import { getLabel, Realm, type Values } from '../../../store';
import {
  featuresMap,
  getMarkerConfig,
  PlaybackStrategy,
  REALM_KEY_VALUE_KEYS,
  SECTION_DIFF_MINS,
} from '../../../store/constants';
import { checkZelmor, trackerIn } from '../../../store/trackers';
import { getVehicleImg } from '../../../texts/vehicleNames';
import { useResize } from '../../../ui/hooks';
import { Spinner } from '../../../ui/kit';
import { type ThemePalette, useTheme } from '../../../ui/theme';
import { checkIfHeatMapEnabled } from '../../../ui/theme/appearance';
import { AROUND_VEHICLE, speedWindowsOf } from '../../days/look';
import { rideNeeds } from '../../needs';
import { NoRides } from '../cards/RideList';
import { DayFigures } from './DayFigures';
import { markEvents, popupOf } from './drivingEvents';
import { type Handles, LIVE_HEIGHT, Live } from './Live';
import { PlaybackButtons, type PlayState } from './PlaybackButtons';
import { type DayParams, type Part, partsOfDay, partsOfRides, type ridesOf } from './rides';
import { TimeRow } from './TimeRow';

/** How long a day plays, in ms. */
const PLAYS = 50_000;
/** So many ms a map takes to notice its new size. */
const RESIZING = 200;

/** Until the map has told the first figures, which keep their room on the page. */
const NOTHING: StretchFigures = {
  dst: 0,
  dur: 0,
  runningTime: 0,
  tps: 0,
  mang: 0,
  avs: 0,
  sdt: 0,
  edt: 0,
};

interface DayViewProps extends Pick<DayParams, 'vid' | 'sdt' | 'drivingEvents'> {
  /** The user's own one. */
  vehicle?: Values<'Bikes'>;
  /** What is known of somebody else's. */
  named?: Pick<Values<'Bikes'>, 'typ' | 'reg' | 'mo'>;
  /** The phone cuts the track into rides by itself. */
  hasTracker: boolean;
  rides: ReturnType<typeof ridesOf>;
  /** What they amount to, where that is known before the map is there. */
  sums?: StretchFigures;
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
  sums,
  drivingEvents,
  onFigures,
}: DayViewProps) {
  const { theme, styles } = useTheme(makeStyles);
  const mapTheme = useMapTheme().palette;
  // By the same list the map knows the track again when only its colour is new.
  const [played] = useState(rides);
  const [figures, setFigures] = useState(sums);
  const [isUnknown, setUnknown] = useState(false);
  const [parts, setParts] = useState<readonly Part[]>(() =>
    hasTracker ? [] : partsOfRides(rides),
  );
  const [selected, setSelected] = useState<readonly [from: number, to: number]>([0, Infinity]);
  const [playState, setPlayState] = useState<PlayState>('stopped');
  /** The map has not answered yet. */
  const [isAsked, setAsked] = useState(false);
  const [isReady, setReady] = useState(false);
  const map = useRef<IconMap>(null);
  const handles = useRef<Handles>({ slider: 0, labels: [] });
  /** What the map is to show, and how high it is. */
  const bounds = useRef<Extract<PlaybackMessage, { a: 'BOUNDS' }>['d']>(undefined);
  const height = useRef(Number.POSITIVE_INFINITY);

  const bind = () => {
    const pictures = getMarkerConfig();
    const title = named?.reg || named?.mo || getLabel('VEHICLE');
    map.current?.bindSlider(handles.current.slider, {
      rides: played,
      vehCap: hasTracker ? 'hw' : 'ao',
      sectionDiffMins: SECTION_DIFF_MINS,
      isWireless: !trackerIn(vid).knowsIgnition,
      strokeWidth: 4,
      strokeColor: mapTheme.Primary,
      polylineColor: mapTheme.Primary,
      isHeatMap: checkIfHeatMapEnabled(),
      windowArr: speedWindowsOf(named?.typ),
      markers: {
        a: { ...pictures.rbegin, title: getLabel('STRETCH_START') },
        b: { ...pictures.rend, title: getLabel('STRETCH_END') },
      },
      mwc: {
        ccfg: AROUND_VEHICLE,
        mcfg: {
          ...(named ? { ...pictures.rtVeh, uri: getVehicleImg(named.typ) } : pictures.rtIdle),
          title,
        },
        mrcfg: { ...pictures.rtMotion, title },
      },
      cirlce: AROUND_VEHICLE,
      tv: { handles: handles.current.labels },
      playbackStrategy: PlaybackStrategy.TIME,
      totalDurationMS: PLAYS,
      showLeanAngle: hasTracker && !!vehicle && featuresMap.leanAngle.includes(vehicle.typ),
      isVehZelmor: checkZelmor(vehicle?.fs),
      sliderConfig: { min: 0, left: 0, uthresh: 100 },
    });
  };
  // On a map of another style the track has to be seen, too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the colour is new
  useEffect(bind, [mapTheme]);
  const begin = () => {
    bind();
    if (drivingEvents && map.current) markEvents(map.current, drivingEvents, named?.typ);
  };
  /** Shows the whole way, none of it below the running figures over the upper part of the map. */
  const frame = () => {
    if (!bounds.current) return;
    const [south, west, north, east] = bounds.current;
    const above = (north - south) * (LIVE_HEIGHT / (height.current - LIVE_HEIGHT));
    const corners = [
      { lat: south, lng: west },
      { lat: north + above, lng: east },
    ];
    map.current?.setFitCoords(corners, 'ride');
  };
  const onLayout = useResize((size) => {
    height.current = size.height;
    // Figures that take another line leave the map less room, of which it hears a little later.
    setTimeout(frame, RESIZING);
  });
  const change = (state: PlayState) => {
    setPlayState(state);
    setAsked(false);
  };
  const hear = (message: PlaybackMessage) => {
    setReady(true);
    setUnknown(message.a === 'UNKNOWN');
    switch (message.a) {
      case 'UNKNOWN':
        return undefined;
      case 'SELSEG':
        return setSelected(message.d);
      case 'STATS':
        setFigures(message.d);
        onFigures?.(message.d);
        // The first figures are those of the whole day.
        if (message.d.ecArr) {
          const { ecArr } = message.d;
          setParts((known) => (known.length ? known : partsOfDay(ecArr)));
        }
        return undefined;
      case 'BOUNDS':
        bounds.current = message.d;
        return frame();
      case 'PLAYBACK_STARTED':
        return change('playing');
      case 'PLAYBACK_PAUSED':
        return change('paused');
      default:
        return change('stopped');
    }
  };

  const events = CL.analyticsEvents.button_click;
  const ask = (event: string, act: (shown: IconMap) => void) => {
    if (!isReady || isAsked || !map.current) return;
    CL.logCustom(event);
    setAsked(true);
    act(map.current);
  };
  const play = () => {
    if (playState === 'playing') {
      ask(events.pause_ridePlayback, (shown) => shown.pausePlayback());
      return;
    }
    ask(events.play_ridePlayback, (shown) => shown.startPlayback());
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.PLAYED_ONCE, true);
  };
  const stop = () =>
    ask(events.stop_ridePlayback, (shown) => {
      shown.stopPlayback();
      rideNeeds.get('checkForAppReview')?.();
    });
  const explain = ({ tag: { key } }: { tag: { key: string } }) => {
    const { name, popup } = popupOf(key, drivingEvents) ?? {};
    if (name) CL.logCustom(name);
    map.current?.showInfoWindow(key, theme, popup, !popup);
  };
  const markTopSpeed = () => {
    CL.logCustom(CL.analyticsEvents.touchable_text.topSpeed_dailyRide);
    map.current?.markValOnMap(MARKED.TOP_SPEED);
  };

  const isLoading = hasTracker && !figures;
  const isStopped = playState === 'stopped';
  const unknown = <NoRides text={getLabel('UNABLE_TO_CONNECT')} />;
  return (
    <View style={styles.page}>
      <View style={styles.map} onLayout={onLayout}>
        <MapWithIcons
          ref={map}
          vehicleProp={named}
          coveredAbove={LIVE_HEIGHT}
          onReady={begin}
          onCustomEvent={hear}
          onMarkerClick={explain}
        >
          <Live handles={handles.current} isStopped={isStopped} typ={named?.typ} />
          {!isLoading && (
            <PlaybackButtons state={playState} isAsked={isAsked} onPlay={play} onStop={stop} />
          )}
        </MapWithIcons>
        {isUnknown && !isLoading && <View style={styles.cover}>{unknown}</View>}
      </View>
      <DayFigures
        vehicle={vehicle}
        figures={figures ?? NOTHING}
        day={sdt}
        onTopSpeed={isStopped ? markTopSpeed : undefined}
      />
      <TimeRow
        handles={handles.current}
        isStopped={isStopped}
        from={figures?.sdt}
        to={figures?.edt}
        parts={trackerIn(vid).knowsIgnition ? parts : []}
        selected={selected}
      />
      {isLoading && (
        <View style={styles.cover}>
          {isUnknown ? unknown : <Spinner size="large" color={theme.Primary} />}
        </View>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: theme.Background },
    map: { flex: 1 },
    cover: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.Background,
    },
  });
