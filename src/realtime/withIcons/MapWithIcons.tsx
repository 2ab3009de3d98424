import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { openInGoogleMaps } from '../../platform';
import { phoneVehicle } from '../../rides';
import { getLabel } from '../../store';
import { useRows } from '../../ui/hooks';
import { ThemeContext, themeContextValue, useTheme } from '../../ui/theme';
import { MapButton } from '../components/MapButton';
import { MapEdge } from '../components/MapEdge';
import { useMapTheme } from '../components/mapTheme';
import {
  type MapEvents,
  type MapOperations,
  type MapProps,
  Map as MapView,
  type ScreenPoint,
} from '../map';
import type { OwnVehicle } from '../mapVehicle';
import { showMapOptions } from '../options';
import { IconMap, type NamedVehicle, type PointMarker } from './IconMap';

interface MapWithIconsProps
  extends Partial<Pick<MapEvents, 'onCameraMoveStarted' | 'onMarkerClick' | 'onInfoWindowClick'>> {
  /** What the map shows is moved through this; there is nothing to move before the map is ready. */
  ref?: Ref<IconMap | null>;
  /** The map follows something that moves now, and its position can be shared. */
  isRealtime?: boolean;
  locGranted?: boolean;
  noButtons?: boolean;
  /** So much of the map's lower edge is covered; what it shows lies above. */
  covered?: number;
  /** So much of its upper edge is. */
  coveredAbove?: number;
  /** Where the buttons stand: above the lower edge, or wherever a style says. */
  fabPadding?: number;
  navigatorPos?: StyleProp<ViewStyle>;
  compassPadding?: ScreenPoint;
  /** The phone records the rides. */
  isAO?: boolean;
  /** Whose name stands over the live marker; it has none unless given. */
  vehicleProp?: NamedVehicle;
  partialMarkers?: readonly PointMarker[];
  /** The map has come up and had a moment to settle; with `noDelay` it gets none. */
  onReady?: () => void;
  noDelay?: boolean;
  onRegionChangeComplete?: MapEvents['onRegionChange'];
  /** Playback tells what it does. */
  onCustomEvent?: MapProps['onCustomEvent'];
  /** The user asks for what the map follows. */
  onMoveToUserLoc?: () => void;
  children?: ReactNode;
}

const SETTLING = 300;

const useIsShared = (vehicle: OwnVehicle | undefined): boolean =>
  useRows('RideShare', 'live == true AND vid == $0', vehicle?.idx ?? 0).length > 0;

/** A map of one moving vehicle, or of a few people, for whoever has something to show on one. */
export function MapWithIcons({
  ref,
  isRealtime = false,
  locGranted = true,
  noButtons = false,
  covered,
  coveredAbove,
  fabPadding = 0,
  navigatorPos,
  compassPadding,
  isAO = false,
  vehicleProp,
  partialMarkers,
  onReady,
  noDelay = false,
  onRegionChangeComplete,
  onMoveToUserLoc,
  onCameraMoveStarted,
  onMarkerClick,
  onInfoWindowClick,
  onCustomEvent,
  children,
}: MapWithIconsProps) {
  const { theme } = useTheme();
  const mapTheme = useMapTheme();
  const [vehicle] = useState(() => (isAO ? phoneVehicle() : undefined));
  const isShared = useIsShared(vehicle);
  const [shown, setShown] = useState<{ map: MapOperations; icons: IconMap }>();
  const icons = shown?.icons;
  useImperativeHandle<IconMap | null, IconMap | null>(ref, () => icons ?? null, [icons]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the holder hears of it once
  useEffect(() => {
    if (!icons || !onReady) return undefined;
    const timer = setTimeout(onReady, noDelay ? 0 : SETTLING);
    return () => clearTimeout(timer);
  }, [icons]);
  useEffect(() => {
    if (partialMarkers) icons?.setMultipleMWC(partialMarkers);
  }, [icons, partialMarkers]);

  const events = CL.analyticsEvents.button_click;
  const recentre = () => {
    onMoveToUserLoc?.();
    CL.logCustom(isRealtime ? events.nav_press_dashboard : events.nav_press_rides);
    icons?.recentre();
  };
  const share = () => {
    CL.logCustom(events.share_btn_dashboard);
    EE.emitEvent(EVENT_TYPES.SEC_ICON_PRESS_DASH);
  };
  const inform: MapEvents['onMarkerClick'] = ({ tag }) => {
    CL.logCustom(events.on_marker_click_default);
    icons?.showInfoWindow(tag.key, theme);
  };
  const openElsewhere: MapEvents['onInfoWindowClick'] = ({ cord }) => {
    CL.logCustom(events.on_info_window_click_default);
    openInGoogleMaps(cord);
  };
  return (
    <ThemeContext value={themeContextValue(mapTheme)}>
      <MapView
        config={{
          navigationTilt: 60,
          compassPosition: compassPadding,
          coveredBelow: covered,
          coveredAbove,
        }}
        onMapReady={(map) => setShown({ map, icons: new IconMap(map, vehicle, vehicleProp) })}
        onRegionChangeComplete={onRegionChangeComplete}
        onCameraMoveStarted={(move) => {
          icons?.onMoveStarted(move.reason);
          onCameraMoveStarted?.(move);
        }}
        onMarkerClick={onMarkerClick ?? inform}
        onInfoWindowClick={onInfoWindowClick ?? openElsewhere}
        onCustomEvent={onCustomEvent}
      />
      <MapEdge />
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {children}
        <View style={[styles.buttons, { bottom: 12 + fabPadding }, navigatorPos]}>
          {noButtons ? null : (
            <MapButton
              name={getLabel('MAP_STYLE')}
              glyph="mapsett"
              size={24}
              onPress={() => {
                CL.logCustom(events.dashboard_mapStyles);
                showMapOptions({ configureMap: shown?.map.configure });
              }}
            />
          )}
          {isRealtime && !noButtons && (
            <MapButton
              name={getLabel('SHARE_LIVE_LOCATION')}
              glyph="startshare"
              isOn={isShared}
              onPress={share}
            />
          )}
          <MapButton
            name={getLabel(onMoveToUserLoc ? 'SHOW_MY_LOCATION' : 'FOLLOW_VEHICLE')}
            glyph={isRealtime && !locGranted ? 'gps-missing' : 'mapfocus'}
            isWarning={isRealtime && !locGranted}
            onPress={recentre}
          />
        </View>
      </View>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({ buttons: { position: 'absolute', right: 12, gap: 10 } });
