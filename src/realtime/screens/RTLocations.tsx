import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useEvents } from '../../base/bus';
import { CL, RDH } from '../../base/services';
import { heldMouse } from '../../ui/kit';
import { useNavigation } from '../../ui/navigation';
import { EmailVerifReminder, Users } from '../../users';
import { Dashboard, STOP } from '../dashboard/Dashboard';
import type { StopSheetHandle } from '../dashboard/StopSheet';
import { MapWithIcons2 } from '../live/MapWithIcons2';
import { isOwn, type MapVehicle, ownVehicle } from '../mapVehicle';
import { shareLiveUrl } from '../sharing/shareLink';
import type { Subject } from '../subject';

/** The tabs below the screen, with their border. */
const TAB_BAR = 50.5;
/** How much of the sheet is to be seen at its lower stops. */
const LOWER_STOPS = [40, 100, 200, 244] as const;
const STOP_NAMES = Object.keys(STOP);
const ABOVE_SHEET = 12;

function useBreakpoints(): readonly number[] {
  const { height } = useSafeAreaFrame();
  const { top } = useSafeAreaInsets();
  return [...LOWER_STOPS, height - TAB_BAR - top];
}

/** The live map with the dashboard of the vehicle that is selected on it. */
export function RTLocations({ vehicle, link }: Subject) {
  const [selected, select] = useState<MapVehicle | undefined>(vehicle);
  const sheet = useRef<StopSheetHandle>(null);
  const breakpoints = useBreakpoints();
  const [height] = useState(() => new Animated.Value(breakpoints[STOP.veh]!));
  const [stop, setStop] = useState<number>(STOP.veh);
  const { goBack } = useNavigation();
  useEvents({
    // Without its tracker nothing more is heard of the vehicle.
    UN_MAP_FROM_APP: () => {
      if (selected && isOwn(selected) && !ownVehicle(selected.idx)?.did) goBack();
    },
  });
  // It may be another vehicle than the selected one that has the tracker.
  useEffect(() => RDH.watch(), []);
  useEffect(() => Users.instance.remindEmailVerification(EmailVerifReminder), []);

  const choose = (vehicle: MapVehicle) => {
    select(vehicle);
    const isTooHigh = (sheet.current?.currentIndex ?? 0) > STOP.tdy;
    if (!isOwn(vehicle) && isTooHigh) sheet.current?.changeIndex(STOP.tdy, 'shared');
  };
  const showShare = (share: { tkn: string }) =>
    sheet.current?.changeIndex(STOP.max, 'shareLive', () => shareLiveUrl(share));
  const onChangeIndex = (next: number, reason: string) => {
    if (next === stop) return;
    setStop(next);
    const { dashboard_sheet } = CL.analyticsEvents.button_click;
    CL.logCustom(`${dashboard_sheet}_${reason}_${STOP_NAMES[next]}`);
  };
  const [lowest, highest] = [breakpoints[STOP.min]!, breakpoints[STOP.fuel]!];
  return (
    <View style={styles.screen}>
      {/* A mouse that moves the map does not take the sheet along. */}
      <View {...heldMouse} style={styles.screen}>
        <MapWithIcons2
          vehicle={vehicle}
          link={link}
          onMarkerClick={choose}
          onShared={showShare}
          covered={breakpoints[Math.min(stop, STOP.fuel)]}
          buttonsAbove={height.interpolate({
            inputRange: [lowest, highest],
            outputRange: [lowest + ABOVE_SHEET, highest + ABOVE_SHEET],
            extrapolate: 'clamp',
          })}
        />
      </View>
      {selected && (
        <Dashboard
          ref={sheet}
          selected={selected}
          breakpoints={breakpoints}
          height={height}
          onChangeIndex={onChangeIndex}
        />
      )}
    </View>
  );
}

/** What is merely hidden a browser scrolls into view, and the map with it out of view. */
const cut = (Platform.OS === 'web' ? 'clip' : 'hidden') as 'hidden';

const styles = StyleSheet.create({ screen: { flex: 1, overflow: cut } });
