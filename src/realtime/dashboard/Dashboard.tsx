import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { useEvents } from '../../base/bus';
import { runningShares, TimelineHelper } from '../../rides';
import { useTables } from '../../ui/hooks';
import { Icon } from '../../ui/kit';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { isOwn, type MapVehicle, ownVehicle } from '../mapVehicle';
import { FuelCard, hasFuelCard } from './FuelCard';
import { LiveShares } from './LiveShares';
import { StopSheet, type StopSheetHandle } from './StopSheet';
import { TodayStats } from './TodayStats';
import { useWatched } from './useWatched';
import { VehicleRow } from './VehicleRow';

/** The stops of the sheet, each with one more section to be seen. */
export const STOP = { min: 0, veh: 1, tdy: 2, fuel: 3, max: 4 } as const;

interface DashboardProps {
  ref?: Ref<StopSheetHandle>;
  /** One of the user's is shown as it is stored now, whatever this record says. */
  selected: MapVehicle;
  /** How much is to be seen at each stop. */
  breakpoints: readonly number[];
  /** Follows the height of what is to be seen. */
  height: Animated.Value;
  onChangeIndex: (stop: number, reason: string) => void;
}

/** All about one vehicle, more of it the further the sheet is pulled up. */
export function Dashboard({ ref, selected, breakpoints, height, onChangeIndex }: DashboardProps) {
  const { theme, styles } = useTheme(makeStyles);
  const sheet = useRef<StopSheetHandle>(null);
  useImperativeHandle(ref, () => sheet.current!);
  const [stop, setStop] = useState<number>(STOP.veh);
  useTables('TlLocationShare', 'Bikes');
  const vehicle = (isOwn(selected) && ownVehicle(selected.idx)) || selected;
  const watched = useWatched(vehicle);
  const shares = isOwn(vehicle) ? runningShares(vehicle.idx) : [];

  useEvents({
    // Not before the servers have ended it.
    TIMELINE_SHARING_STOP({ vid }) {
      const hadLast = isOwn(vehicle) && vid === vehicle.idx && !runningShares(vid).length;
      if (hadLast && sheet.current?.currentIndex === STOP.max) {
        sheet.current.changeIndex(STOP.veh, 'stopShare');
      }
    },
  });

  const stopShare = (share: (typeof shares)[number]) =>
    TimelineHelper.instance.stopLiveLocationSharing(share);

  const hasFuel = isOwn(vehicle) && hasFuelCard(vehicle);
  const highest = hasFuel ? STOP.fuel : STOP.tdy;
  // Without a fuel card the shares follow the day at once.
  const stops = breakpoints.map((stop, i) =>
    i === STOP.fuel && !hasFuel ? breakpoints[STOP.tdy]! : stop,
  );
  const [collapsed = 0, open = 1] = breakpoints;
  return (
    <StopSheet
      ref={sheet}
      stops={stops}
      maxStop={shares.length ? STOP.max : highest}
      height={height}
      onSettle={(next, reason) => {
        setStop(next);
        onChangeIndex(next, reason);
      }}
      sections={[
        <VehicleRow key="vehicle" vehicle={vehicle} watched={watched} />,
        <TodayStats key="today" vehicle={vehicle} figures={watched.figures} />,
        hasFuel && <FuelCard key="fuel" vehicle={vehicle} />,
        shares.length > 0 && <LiveShares key="shares" shares={shares} onStop={stopShare} />,
      ]}
    >
      <Animated.View
        pointerEvents={stop === STOP.min ? 'auto' : 'none'}
        style={[
          styles.bar,
          {
            height: collapsed,
            opacity: height.interpolate({
              inputRange: [collapsed, open],
              outputRange: [1, 0],
              extrapolate: 'clamp',
            }),
          },
        ]}
      >
        <Pressable
          aria-hidden
          tabIndex={-1}
          onPress={() => sheet.current?.changeIndex(STOP.veh, 'tap')}
          style={styles.opener}
        >
          <Icon name="big-chevron-up" size={8} color={theme.BorderPrimary} />
        </Pressable>
      </Animated.View>
    </StopSheet>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    bar: {
      position: 'absolute',
      top: 0,
      right: 0,
      left: 0,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: theme.BackgroundQuaternary,
    },
    // A tap anywhere beside the handle opens the sheet, too.
    opener: { flex: 1, paddingTop: 16, alignItems: 'center' },
  });
