/*
 * Lets the user place a geofence by moving a map under a fixed circle, and saves it as a new or a
 * changed one. The draft holds what will be saved; the map, its size and whether it has been moved
 * are kept in refs, as they change without a redraw. Phone, search and vehicle places move the
 * camera, and when the map rests, its centre and radius go back into the draft. Map and size may
 * arrive in either order, so each step that needs both is tried on both occasions.
 */
import { useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasPosition, type Position, sphericalCosinus } from '../../base/geo';
import { CL, RDH, WS_ONLINE } from '../../base/services';
import { NativeBL, platform, showToast } from '../../host';
import { DRAWN_FENCE, MOVED_BY, type RegionChange } from '../../host/map';
import { didWork } from '../../net';
import { usePhonePlace } from '../../platform';
import { type ContainedMap, drawFence, MapButton, MapContainer } from '../../realtime';
import { getLabel, Realm } from '../../store';
import { getMarkerConfig, type MarkerName, MIN_GEOFENCE_RADIUS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { useResize } from '../../ui/hooks';
import { useNavigation, useParams } from '../../ui/navigation';
import { useTheme } from '../../ui/theme';
import { getMarkerAsset } from '../../vehicles';
import { AutoSearchBar, SEARCH_BAR_END, type SearchBarHandle } from '../places/AutoSearchBar';
import { AlertsBL } from '../triggers/customAlert';
import { FencePanel } from './FencePanel';
import { draftOf, type FenceDraft, pointOnCircle, recordOf, type Size, zoomFor } from './rules';

const GLIDE = 100;

const mapPoint = ({ lat, lng }: Position) => ({ latitude: lat, longitude: lng });

/**
 * Shows the selected vehicle where it was last seen, or nothing if there is no such vehicle or no
 * usable position.
 */
function markVehicle(map: ContainedMap): void {
  const vehicle = selectedVehicle();
  const seen = Realm.objectForPrimaryKey('LastSeen', vehicle?.idx);
  if (!vehicle || !hasPosition(seen)) return;
  const picture = getMarkerConfig()[getMarkerAsset(false, vehicle.typ, seen) as MarkerName];
  const title = vehicle.mo || vehicle.reg || getLabel('VEHICLE');
  map.setMWC(String(vehicle.idx), { ...picture, title }, undefined, mapPoint(seen), 0, -1);
}

/** Draws a geofence: its circle stands on the screen, and the user moves the map under it. */
export function AddGeofence() {
  const { theme } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const { goBack, isFocused } = useNavigation();
  const { geofence } = useParams<'AddGeofence'>();
  // The initialiser runs once, so a vehicle selected later doesn't change a draft that has been
  // begun.
  const [draft, setDraft] = useState(() => draftOf(geofence, selectedVehicle()?.idx));
  const [isSaving, setSaving] = useState(false);
  const bar = useRef<SearchBarHandle>(null);
  const map = useRef<ContainedMap>(undefined);
  const size = useRef<Size>(undefined);
  /** A stored fence stays as it is until the map has been moved under it. */
  const isMoved = useRef(!draft.idx);
  const change = (changes: Partial<FenceDraft>) => setDraft((now) => ({ ...now, ...changes }));

  /** Which zoom gives the circle its size depends on the room that the map has. */
  const look = (place: Position) => {
    if (!size.current) return;
    // The radius is that of the fence as it was opened, not of the current draft. A jump to
    // another place thus gives the circle its starting size again, whatever the user had zoomed
    // to.
    const zoom = zoomFor(draftOf(geofence, undefined).radius, place, size.current);
    map.current?.moveCameraWithBrg([mapPoint(place)], zoom, 0, 0, GLIDE);
  };
  // Marks the map as moved before the camera starts, so that the report at the end of this move is
  // taken into the draft.
  const goTo = (place: Position) => {
    isMoved.current = true;
    change({ centre: place });
    look(place);
  };
  const phone = usePhonePlace('geofence', {
    onFound(place, error) {
      goTo(place);
      map.current?.plotMarker(place, error);
    },
    onUnknown() {
      // With no vehicle chosen, key 0 is looked up instead of undefined; without an entry the map
      // stays where it is.
      const seen = RDH.lastSeenMap[draft.vids[0] ?? 0];
      if (!seen) return;
      if (!draft.idx) {
        goTo(seen);
        return;
      }
      // Nobody has chosen this place: a stored fence goes there only under a map that shows it.
      isMoved.current = true;
      look(seen);
    },
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new fence begins where the phone is
  useEffect(() => {
    // A stored fence has a place of its own, which the phone's must not replace.
    if (!draft.idx) phone.find();
  }, []);

  /** Lays the circle over the map, once there are a map and a size. */
  const layCircle = () => {
    if (!size.current) return;
    map.current?.mapViewRef.configure({
      isGeofence: true,
      circumferenceCoords: pointOnCircle(size.current),
      minGfRadius: MIN_GEOFENCE_RADIUS,
      coveredAbove: top + SEARCH_BAR_END,
    });
  };
  // The ref must be set first, since `layCircle` and `look` work through it. If the size isn't
  // known yet, both do nothing and `onLayout` catches up. A new fence without a centre is drawn at
  // 0, 0 for the time being.
  const begin = (ready: ContainedMap) => {
    map.current = ready;
    const { centre, radius } = draft;
    drawFence(ready.mapViewRef, DRAWN_FENCE, mapPoint(centre ?? { lat: 0, lng: 0 }), radius);
    layCircle();
    if (centre) look(centre);
    markVehicle(ready);
  };
  /** The circle goes through another place when the keyboard takes a part of the map. */
  const onLayout = useResize((next) => {
    const isFirst = !size.current;
    size.current = next;
    layCircle();
    // On the first layout, or while a stored fence is untouched, the camera is set again so that
    // the circle fits the fence. Later the camera stays and the radius gives way.
    if (isFirst || !isMoved.current) {
      if (draft.centre) look(draft.centre);
      return;
    }
    // Asks the map which place now lies under the edge of the circle; its distance from the centre
    // is the new radius. The answer comes in a callback, so the centre is read from the draft as
    // it is by then.
    map.current?.coordinateForPoint(pointOnCircle(next), ({ latitude, longitude }) =>
      setDraft((now) => {
        if (!now.centre) return now;
        const { lat, lng } = now.centre;
        return { ...now, radius: Math.round(sphericalCosinus(lat, lng, latitude, longitude)) };
      }),
    );
  });
  // Runs whenever the map comes to rest, also after moves that the screen made itself. The address
  // is looked up in each case, but centre and radius are taken only once the map counts as moved.
  const rest = ({ region, radius }: RegionChange) => {
    const here = { lat: region.latitude, lng: region.longitude };
    if (isMoved.current) {
      // A radius of 0 from the map is no measurement and leaves the one in the draft.
      setDraft((now) => ({ ...now, centre: here, radius: Math.round(radius || now.radius) }));
    }
    NativeBL.getAddressForLatLng(here, ({ sublocality, locality, city, state, country }) => {
      // The smallest area that is known wins: without a sublocality, the locality is taken, then
      // the city, and so on.
      const place = sublocality ?? locality ?? city ?? state ?? country;
      if (!place) return;
      change({ region: place });
      bar.current?.setSearchValue(place);
    });
  };
  const search = (text: string) => {
    // A position of the phone that came in late would otherwise pull the map away from the place
    // searched for.
    phone.stop();
    change({ region: text });
    NativeBL.getAddressDetailsFromString(text, (place) => {
      // The answer may come after the user has left the screen, when neither a move nor a message
      // makes sense.
      if (!isFocused()) return;
      if (place) goTo(place);
      else showToast(getLabel(WS_ONLINE ? 'PLACE_NOT_FOUND' : 'SLOW_INTERNET'), true);
    });
  };

  const save = async () => {
    // The circle can be made as small as the map's zoom allows, so the lower limit is checked
    // here, before anything is logged or sent.
    if (draft.radius < MIN_GEOFENCE_RADIUS) {
      showToast(getLabel('MIN_RADIUS_ERR'));
      return;
    }
    const { geoFence_Add, geoFence_Update } = CL.analyticsEvents.button_click;
    CL.logCustom(draft.idx ? geoFence_Update : geoFence_Add);
    setSaving(true);
    const record = recordOf(draft);
    const answer = await (draft.idx
      ? AlertsBL.editGeofence(record)
      : AlertsBL.insertTrigger(record));
    // The screen stays open with the draft intact, and the button is freed for another try.
    if (!didWork(answer)) {
      setSaving(false);
      return;
    }
    showToast(getLabel(draft.idx ? 'GF_UPDATED_SUCCESSFULLY' : 'GF_SAVED_SUCCESSFULLY'));
    goBack();
  };

  return (
    // On Android the whole window makes room for the keyboard.
    <KeyboardAvoidingView
      behavior={platform.isAndroid ? undefined : 'padding'}
      style={[styles.screen, { paddingBottom: bottom, backgroundColor: theme.CardTertiary }]}
    >
      <View style={styles.map} onLayout={onLayout}>
        <MapContainer
          onMapReady={begin}
          onCameraMoveStarted={({ reason }) => {
            // Only moves that the application didn't start count as the user's. They also end the
            // search for the phone, which could otherwise move the map from under the finger.
            if (reason === MOVED_BY.APPLICATION) return;
            isMoved.current = true;
            phone.stop();
          }}
          onRegionChangeComplete={rest}
        />
        <View style={styles.focus}>
          <MapButton
            name={getLabel('MY_LOCATION')}
            glyph="mapfocus"
            size={24}
            onPress={phone.find}
          />
        </View>
      </View>
      <FencePanel draft={draft} onChange={setDraft} isSaving={isSaving} onSave={save} />
      <AutoSearchBar ref={bar} handleBack={goBack} getLocationFromString={search} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  map: { flex: 1 },
  focus: { position: 'absolute', right: 10, bottom: 10 },
});
