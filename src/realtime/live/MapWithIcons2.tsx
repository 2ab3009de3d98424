import { useIsFocused } from '@react-navigation/native';
import { useEffect, useReducer, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { listen } from '../../base/bus';
import { CL, RDH } from '../../base/services';
import { platform } from '../../host';
import { Realm } from '../../store';
import { useNavigation } from '../../ui/navigation';
import { ThemeContext, themeContextValue, useTheme } from '../../ui/theme';
import { Vehicles } from '../../vehicles';
import { BUTTON } from '../components/MapButton';
import { MapEdge } from '../components/MapEdge';
import { useMapTheme } from '../components/mapTheme';
import { type MapOperations, Map as MapView } from '../map';
import { idOf, type MapVehicle } from '../mapVehicle';
import type { Subject } from '../subject';
import { VehicleButtons, ViewButtons } from './buttons';
import { firstView } from './framing';
import { CLOSE_UP } from './LiveCamera';
import { LiveMap } from './LiveMap';
import { MapHeader } from './MapHeader';
import { sharedVehicles } from './sharedVehicles';

interface MapWithIcons2Props {
  /** Nothing but vehicles and fences: no buttons, no info windows, and not the phone. */
  isPicture?: boolean;
  /** What it is about at first. */
  vehicle?: MapVehicle;
  /** Somebody's live share to open. */
  link?: Subject['link'];
  /** When the camera goes to the vehicle, in ms after the map has come up. */
  focusDelay?: number;
  onMarkerClick?: (vehicle: MapVehicle) => void;
  /** The live share that the user has asked for here is there. */
  onShared?: (share: { tkn: string }) => void;
  /** How far the buttons stand above the lower edge. */
  buttonsAbove?: Animated.AnimatedInterpolation<number>;
  /** How many points at the lower edge something else covers. */
  covered?: number;
}

/** Where the map begins: at the selected vehicle, or with everything that it is going to show. */
function firstPlaces(selected: MapVehicle | undefined) {
  const seen = selected && RDH.lastSeenMap[idOf(selected)];
  if (seen) return [seen];
  const shown = [...Vehicles.instance.vehicles.map(({ idx }) => idx), ...sharedVehicles().keys()];
  return shown.flatMap((vid) => RDH.lastSeenMap[vid] ?? []);
}

/** Where the map writes its compass: below the header. */
function useCompassPosition() {
  const { top } = useSafeAreaInsets();
  return platform.isAndroid ? { x: 12, y: top + BUTTON + 24 } : { x: 10, y: 57 };
}

/** The live map: the user's vehicles, those shared with the user, fences and the phone. */
export function MapWithIcons2({
  isPicture = false,
  vehicle,
  link,
  focusDelay = 500,
  onMarkerClick,
  onShared = () => {},
  buttonsAbove,
  covered = 0,
}: MapWithIcons2Props) {
  const { theme } = useTheme();
  const mapTheme = useMapTheme();
  const { navigate } = useNavigation();
  const isFocused = useIsFocused();
  const compassPosition = useCompassPosition();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [shown, setShown] = useState<{ map: MapOperations; live: LiveMap }>();
  const [config] = useState(() => ({
    ...CLOSE_UP,
    coveredBelow: covered,
    ...firstView(firstPlaces(isPicture ? undefined : vehicle)),
    ...(!isPicture && { compassPosition }),
  }));
  const live = shown?.live;

  const begin = (map: MapOperations) => {
    const options = { isPicture, windowTheme: theme, onSelect: onMarkerClick, onChange: redraw };
    setShown({ map, live: new LiveMap(map, vehicle, options) });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: it starts with what it was opened with
  useEffect(() => {
    if (!live) return;
    const end = listen(live.events, live);
    live.start(link);
    const toVehicle = () => live.camera.isFollowing && live.focus();
    const timer = link ? undefined : setTimeout(toVehicle, focusDelay);
    return () => {
      end();
      clearTimeout(timer);
    };
  }, [live]);

  useEffect(() => {
    if (live) live.markers.areCovered = !isFocused;
  }, [live, isFocused]);
  useEffect(() => shown?.map.configure({ coveredBelow: covered }), [shown, covered]);

  const openProfile = ({ tag }: { tag: string }) => {
    const events = CL.analyticsEvents.button_click;
    CL.logCustom(events.dashboard_info_window);
    const selVeh = Number(JSON.parse(tag).key);
    if (!Realm.objectForPrimaryKey('Bikes', selVeh)) return;
    CL.logCustom(events.dashboard_info_veh_profile);
    navigate('EditVehicle', { selVeh });
  };
  return (
    <ThemeContext value={themeContextValue(mapTheme)}>
      <MapView
        config={config}
        onMapReady={begin}
        onMarkerClick={({ tag }) => live?.onMarkerClick(tag.key)}
        onInfoWindowClick={openProfile}
        onCameraMoveStarted={({ reason }) => live?.camera.onMoveStarted(reason)}
      />
      {!isPicture && (
        <>
          <MapEdge />
          {shown && (
            <Animated.View
              pointerEvents="box-none"
              style={[
                styles.buttons,
                buttonsAbove && {
                  transform: [{ translateY: Animated.multiply(buttonsAbove, -1) }],
                },
              ]}
            >
              <VehicleButtons live={shown.live} onShared={onShared} />
              <ViewButtons {...shown} />
            </Animated.View>
          )}
          <MapHeader />
        </>
      )}
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  buttons: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
