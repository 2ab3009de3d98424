/*
 * Shows a map under a fixed pin and turns the point below it into an address. One draft holds all
 * that is known: the phone, the vehicle's last place, a search by name and the resting map write
 * the place, the native side adds the name and pin code, and the form in the sheet adds the rest.
 * Confirming reads the draft, hands the address to the caller and closes the sheet and the picker.
 * Answers arrive late and in no fixed order, so they are compared with the draft before they may
 * change it.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasPosition, type Position, sphericalCosinus } from '../../base/geo';
import { observable } from '../../base/observable';
import { MC, WS_ONLINE } from '../../base/services';
import { NativeBL, showToast } from '../../host';
import { MOVED_BY, type Region } from '../../host/map';
import { usePhonePlace } from '../../platform';
import { type ContainedMap, MapButton, MapContainer } from '../../realtime';
import { getLabel, Realm } from '../../store';
import { currentUser } from '../../store/selected';
import { Button, Icon, Text } from '../../ui/kit';
import { WebviewHeader } from '../../ui/page/WebviewHeader';
import { showBottomSheet } from '../../ui/sheet';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { AddressForm } from './AddressForm';
import {
  draftOf,
  faultOf,
  type PageAddress,
  type PickedAddress,
  pickedFrom,
  withFound,
} from './rules';

/**
 * The keys by which the picker and its sheet are closed; the sheet is a modal of its own.
 */
const PICKER = 'OpenMap';
const SHEET = 'address_modal';
/** In degrees from west to east: on a wider map nobody points at a house. */
const WIDEST = 3;

export interface AddressWishes {
  /** Begins at the place that has this name. */
  getLocationBy?: string;
  /** Changes the address of `data`. */
  editAddress?: boolean;
  /**
   * Fills the draft with `editAddress` alone; a new address starts empty even if this is given.
   */
  data?: PageAddress;
  /** With `editAddress`: the address lacks only its place. */
  getCoordinates?: boolean;
}

interface MapUserLocationProps extends AddressWishes {
  /**
   * `hasPlace` is set when just the place was wanted, `isEdited` when an address was changed, and
   * neither for a new one.
   */
  getAddrDetails: (address: PickedAddress, isEdited?: boolean, hasPlace?: boolean) => void;
}

/** Lets the user choose an address by moving a map under a pin. */
export const openAddressPicker = (props: MapUserLocationProps): void =>
  MC.open({
    key: PICKER,
    content: <MapUserLocation {...props} />,
    style: { padding: 0 },
    // However the picker goes, its sheet must not stay behind without it.
    cleanup: () => MC.close(SHEET),
  });

/** Where the selected vehicle was seen last. */
function vehiclePlace(): Position | undefined {
  // Gives nothing when no vehicle is selected or its row holds no usable position.
  const seen = Realm.objectForPrimaryKey('LastSeen', currentUser()?.selVeh);
  return hasPosition(seen) ? { lat: seen.lat, lng: seen.lng } : undefined;
}

function MapUserLocation({
  getAddrDetails,
  getLocationBy,
  editAddress = false,
  data,
  getCoordinates = false,
}: MapUserLocationProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { bottom } = useSafeAreaInsets();
  // Made once for each opening and owned by the picker, not the sheet: what was typed is still
  // there when the sheet is closed and opened again.
  const [draft] = useState(() => observable(draftOf(editAddress ? data : undefined)));
  const { place, name } = useSyncExternalStore(draft.subscribe, draft.get);
  // Empty until the map is ready.
  const map = useRef<ContainedMap>(undefined);
  /** The user moves the map: what lies under the pin is known once it rests. */
  const [isMoving, setMoving] = useState(false);
  const isClosed = useRef(false);

  // Writes the place before it moves the camera. With no map yet just the draft changes, and
  // `onMapReady` calls this again for the place it finds there.
  const goTo = (to: Position) => {
    draft.set({ ...draft.get(), place: to });
    map.current?.moveCameraWithBrg([{ latitude: to.lat, longitude: to.lng }]);
  };
  const phone = usePhonePlace('address', {
    onFound: goTo,
    // The phone's place can't be had. If the vehicle's isn't known either, the draft stays without
    // a place until the user moves the map.
    onUnknown() {
      const seen = vehiclePlace();
      if (seen) goTo(seen);
    },
  });
  const findByName = (text: string) => {
    Keyboard.dismiss();
    // Shows the searched name while the answer is awaited. The place stays unset, and that is how
    // the answer can tell that nothing else has set one meanwhile.
    draft.set({ ...draft.get(), name: text });
    NativeBL.getAddressDetailsFromString(text, (found) => {
      // The user may have moved the map meanwhile, or be elsewhere.
      if (draft.get().place || isClosed.current) return;
      if (found) goTo(found);
      else showToast(getLabel(WS_ONLINE ? 'PLACE_NOT_FOUND' : 'SLOW_INTERNET'), true);
    });
  };

  const rest = ({ latitude, longitude, longitudeDelta }: Region) => {
    setMoving(false);
    if (longitudeDelta > WIDEST) return;
    const before = draft.get().place;
    // A camera sent to a place may rest a hair beside it. Up to a distance of 1 the old place is
    // kept, the same object, so that exact coordinates don't drift by being looked at.
    const isMoved = !before || sphericalCosinus(before.lat, before.lng, latitude, longitude) > 1;
    const here = isMoved ? { lat: latitude, lng: longitude } : before;
    if (isMoved) {
      // The user has chosen another spot; a phone's place that came later would pull the map away
      // from it.
      phone.stop();
      draft.set({ ...draft.get(), place: here });
    }
    NativeBL.getAddressForLatLng(here, (found) => {
      // Compared by identity: a later move puts a new object into the draft, and the answer for
      // the old one is dropped. This is why `here` must be the very object that the draft holds.
      if (draft.get().place === here) draft.set(withFound(draft.get(), found));
    });
  };

  const confirm = () => {
    const chosen = draft.get();
    // An address that is being changed goes back as it is, even if a part is lacking that a new
    // one must have. On a fault nothing is closed, so the user can complete the form.
    const fault = editAddress ? undefined : faultOf(chosen);
    if (fault) {
      showToast(getLabel(fault));
      return;
    }
    if (getCoordinates && !chosen.place) {
      // The map lies under the sheet.
      MC.close(SHEET);
      showToast(getLabel('MOVE_MAP_TO_PLACE'));
      return;
    }
    // `idx` tells the page which address was changed; a new one goes without.
    const address = pickedFrom(chosen, editAddress ? data?.idx : undefined);
    if (getCoordinates) getAddrDetails(address, false, true);
    else if (editAddress) getAddrDetails(address, true);
    else getAddrDetails(address);
    MC.close(SHEET);
    MC.close(PICKER);
  };
  const openSheet = () =>
    showBottomSheet({
      body: { renderable: <AddressForm draft={draft} /> },
      butConfig: {
        mkey: SHEET,
        buttons: [
          {
            title: getLabel(editAddress && !getCoordinates ? 'SAVE_BUTTON' : 'BOOK_SRVC'),
            onPress: confirm,
            avoidDismiss: true,
          },
        ],
      },
    });

  // biome-ignore lint/correctness/useExhaustiveDependencies: it begins once
  useEffect(() => {
    // The address came with a location that is no position, such as 0 and 0, so the phone is
    // asked. An address without a `location` doesn't start that search unless `getCoordinates` is
    // set.
    const isNowhere = data?.location !== undefined && !draft.get().place;
    if (editAddress) openSheet();
    if (!editAddress && getLocationBy) findByName(getLocationBy);
    else if (!editAddress || getCoordinates || isNowhere) phone.find();
    return () => {
      // The native answer to a search by name can't be called back, so it looks at this mark
      // before it shows a message.
      isClosed.current = true;
    };
  }, []);

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <WebviewHeader
        title={{ code: 101, text: getLabel('CONFIRM_LOCATION') }}
        handleBackPress={() => MC.close(PICKER)}
      />
      <View style={styles.map}>
        <MapContainer
          onMapReady={(ready) => {
            map.current = ready;
            // The place may have been known before the map was, from the address or from the
            // phone.
            const { place: known } = draft.get();
            if (known) goTo(known);
          }}
          onCameraMoveStarted={({ reason }) => {
            const isByHand = reason === MOVED_BY.GESTURE;
            // A move by `goTo` doesn't block the confirm button, since its place is in the draft
            // already.
            setMoving(isByHand);
            if (isByHand) phone.stop();
          }}
          onRegionChangeComplete={({ region }) => rest(region)}
        />
        <View pointerEvents="none" style={styles.pin}>
          <Icon name="location" size={PIN} color="#00A8E2" style={styles.glyph} />
        </View>
        <View style={styles.button}>
          <MapButton name={getLabel('MY_LOCATION')} glyph="mapfocus" onPress={phone.find} />
        </View>
      </View>
      <View style={styles.panel}>
        <Text style={styles.heading}>{getLabel('SLCT_PCKP_LOC')}</Text>
        <View accessibilityLiveRegion="polite" style={styles.place}>
          <Icon name="location" size={20} color={theme.Primary} />
          <Text numberOfLines={2} style={styles.name}>
            {name || getLabel('MOVE_MAP_TO_PLACE')}
          </Text>
        </View>
        <View style={styles.buttons}>
          <Button
            title={getLabel('CHANGE_PLACE')}
            onPress={() => MC.close(PICKER)}
            style={styles.change}
            titleStyle={{ color: theme.Primary }}
          />
          <Button
            title={getLabel('CNFM_LOC_AND_PRCD')}
            disabled={!place || isMoving}
            onPress={openSheet}
            containerStyle={styles.confirm}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The glyph's box is twice as high as its line, 76 to 38. Centred on the map, it has the glyph in
 * its upper half, which puts the tip in the middle.
 */
const PIN = 38;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    screen: { ...StyleSheet.absoluteFill, backgroundColor: theme.CardTertiary },
    map: { flex: 1 },
    // Its tip stands in the middle of the map.
    pin: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    glyph: { height: 2 * PIN, lineHeight: PIN },
    button: { position: 'absolute', right: 12, bottom: 12 },
    panel: { minHeight: 160, gap: 12, padding: 16, backgroundColor: theme.CardTertiary },
    heading: { ...Typography.l, ...Typography.bold },
    place: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40 },
    name: { ...Typography.m, flex: 1 },
    buttons: { flexDirection: 'row', gap: 12 },
    change: { minWidth: 88, paddingHorizontal: 12, backgroundColor: theme.Transparent },
    confirm: { flex: 1 },
  });
