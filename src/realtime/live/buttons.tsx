/*
 * Draws the two columns of buttons over the live map and turns each press into a call on the
 * LiveMap, its camera, or a sheet. The components keep no copy of the map's state: they read it
 * from `live` while rendering, so a change there shows only once the parent renders again, which
 * MapWithIcons2 arranges by handing its `redraw` to the LiveMap. Handlers that need fresh
 * positions read them at the moment of the press.
 */
import { useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { CL } from '../../base/services';
import { openInGoogleMaps } from '../../platform';
import { getLabel } from '../../store';
import { kindOf } from '../../store/constants';
import { Icon } from '../../ui/kit';
import { showBottomSheet } from '../../ui/sheet';
import { useTheme } from '../../ui/theme';
import { MarkerSelector } from '../../vehicles';
import { BUTTON, MapButton } from '../components/MapButton';
import type { MapOperations } from '../map';
import { isOwn, type OwnVehicle, ownVehicle } from '../mapVehicle';
import { showMapOptions } from '../options';
import { shareLiveLocation } from '../sharing/ShareSheet';
import type { LiveMap } from './LiveMap';

/**
 * The event name is the common prefix, an underscore and `what`, so changing one of these strings
 * starts a separate event in the analytics.
 */
const tap = (what: string) =>
  CL.logCustom(`${CL.analyticsEvents.button_click.dashboard_Tap_FAB}_${what}`);

/** Lets the user choose how a vehicle looks on the map. */
const chooseLook = (vehicle: OwnVehicle): void =>
  showBottomSheet({
    body: { renderable: <MarkerSelector selectedVeh={vehicle} /> },
    dismissable: true,
    noBar: true,
    butConfig: { mkey: 'VEH_ICON_OPTIONS' },
  });

/** A button that shakes its head when something that it stands for is missing. */
function useShake() {
  // The initialiser runs once, so a render in the middle of a shake keeps the value that is being
  // animated. The steps take 100 ms each, to 10, to -10 and back to 0; without the last one the
  // button would stay displaced.
  const [offset] = useState(() => new Animated.Value(0));
  const shake = () =>
    Animated.sequence(
      [10, -10, 0].map((toValue) =>
        Animated.timing(offset, { toValue, duration: 100, useNativeDriver: true }),
      ),
    ).start();
  return [offset, shake] as const;
}

/** A window so low that the raised sheet would push a single column into the header. */
const LOW = 640;

interface ButtonsProps {
  live: LiveMap;
  map: MapOperations;
}

interface VehicleButtonsProps {
  live: LiveMap;
  /** The live share that the user has asked for here is there. */
  onShared: (share: { tkn: string }) => void;
}

/** What the map shows, and how: the column at the right edge. */
export function ViewButtons({ live, map }: ButtonsProps) {
  const { theme } = useTheme();
  const { height } = useWindowDimensions();
  const [offset, shake] = useShake();
  // Only the objects are taken out here, and their methods are still called on them, so `this`
  // stays intact.
  const { camera, phone, selected } = live;
  const focus = () => {
    tap('focus');
    // When the camera already follows and the phone may not tell its place, the location button
    // shakes, not the one pressed.
    if (camera.isFollowing && !phone.mayTell) shake();
    else live.focusNext();
  };
  return (
    <View style={[styles.column, styles.right, height < LOW && styles.folded]}>
      {selected && isOwn(selected) && (
        <MapButton
          name={getLabel('CHANGE_MAP_ICON')}
          glyph={kindOf(selected.typ).markerGlyph ?? 'other-edit'}
          size={30}
          onPress={() => {
            CL.logCustom(CL.analyticsEvents.button_click.dashboard_veh_edit_icon);
            chooseLook(ownVehicle(selected.idx) ?? selected);
          }}
        >
          <Icon name="edit" size={14} color={theme.Primary} style={styles.badge} />
        </MapButton>
      )}
      <MapButton
        name={getLabel('MAP_STYLE')}
        glyph="mapsett"
        size={24}
        onPress={() => {
          tap('map_opt');
          // `configure` can be passed on by itself because Map.tsx has bound each operation to its
          // map's handle.
          showMapOptions({ configureMap: map.configure });
        }}
      />
      <Animated.View style={{ transform: [{ translateX: offset }] }}>
        <MapButton
          name={getLabel('SHOW_MY_LOCATION')}
          glyph="usr-map"
          size={26}
          isOn={phone.isOn}
          onPress={() => {
            tap('loc_usr');
            live.togglePhone();
          }}
        />
      </Animated.View>
      <MapButton
        name={getLabel('FOLLOW_VEHICLE')}
        glyph={camera.isFollowing ? 'mapfocus' : 'gps-not-fixed'}
        onPress={focus}
      />
      <MapButton
        name={getLabel('SHOW_ALL_VEHICLES')}
        glyph="zoom-out"
        onPress={() => {
          tap('zoom_out');
          // The places are those of the vehicle markers, shared ones included; the phone and the
          // fences do not count.
          camera.survey(live.markers.places);
        }}
      />
    </View>
  );
}

/** What can be done with the selected vehicle: the column at the left edge. */
export function VehicleButtons({ live, onShared }: VehicleButtonsProps) {
  const { selected } = live;
  return (
    <View style={[styles.column, styles.left]}>
      {selected && isOwn(selected) && (
        <MapButton
          name={getLabel('SHARE_LIVE_LOCATION')}
          glyph="startshare"
          onPress={() => {
            tap('live_shre');
            shareLiveLocation(selected, onShared);
          }}
        />
      )}
      <MapButton
        name={getLabel('ROUTE_TO_VEHICLE')}
        glyph="g-maps"
        onPress={() => {
          tap('rch_veh');
          // Without a last known place the press is logged but opens nothing.
          const { lastSeen } = live;
          if (lastSeen) openInGoogleMaps([lastSeen.lat, lastSeen.lng]);
        }}
      />
    </View>
  );
}

const GAP = 10;

/**
 * `folded` leaves room for three buttons and the two gaps between them, so GAP must serve both
 * styles. With an own vehicle selected there are five buttons: three stand at the right edge, and
 * `wrap-reverse` puts the other two to their left.
 */
const styles = StyleSheet.create({
  column: { position: 'absolute', bottom: 0, gap: GAP },
  right: { right: 12 },
  left: { left: 12 },
  folded: { height: 3 * BUTTON + 2 * GAP, flexWrap: 'wrap-reverse', justifyContent: 'flex-end' },
  badge: { position: 'absolute', top: 2, right: 2 },
});
