import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type PhoneLocation, useEvents } from '../../../base/bus';
import { hasPosition } from '../../../base/geo';
import { NativeBL } from '../../../host';
import { checkLocationServicePerm, mayWatchPhone } from '../../../platform';
import { unwatchPhone, watchPhone } from '../../../platform/phonePositions';
import { type IconMap, MapWithIcons } from '../../../realtime';
import { Realm, type Values } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { currentUser } from '../../../store/selected';
import { activeRide } from '../../own/rows';
import { getCheckInstance } from './CommonChecks';

const CITY_ZOOM = 12;

/** This phone records a ride or shares where it is, and its user relies on that. */
const isNeeded = () =>
  !!activeRide() || !!Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.PHONE_SHARE);

/** Whether the phone tells where it is; on the home page only as long as that is shown. */
function useLocation(isHome: boolean) {
  const [isGranted, setGranted] = useState(false);
  const isFollowed = useIsFocused() || !isHome;
  const watcher = isHome ? 'home' : 'recording';
  // An iPhone has asked its user meanwhile.
  useEvents({ USER_LOC: (news) => typeof news === 'object' && setGranted(true) });
  const follow = useRef((isUsable: boolean) => {
    setGranted(isUsable);
    if (isUsable) watchPhone(watcher);
  }).current;
  useEffect(() => {
    if (!isFollowed) return undefined;
    const checks = getCheckInstance();
    const { loc } = checks.actions;
    let isLeft = false;
    checks.addActionListner(loc, follow);
    checks.checkLoc(async (isUsable) => {
      if (isUsable) return;
      // A phone that may not tell its place any more says so, and the user is told.
      const isWanted = (!isHome && isNeeded()) || (await mayWatchPhone());
      if (isWanted && !isLeft) watchPhone(watcher);
    });
    return () => {
      isLeft = true;
      checks.removeActionListener(loc, follow);
      if (isHome) unwatchPhone(watcher);
    };
  }, [follow, isHome, isFollowed, watcher]);
  return { isGranted, ask: async () => follow(await checkLocationServicePerm()) };
}

interface PhoneMapProps {
  vehicle: Values<'Bikes'> | undefined;
  /** A small map to look at, without buttons. */
  isHome?: boolean;
  /** Where the buttons stand above the lower edge. */
  fabPadding?: number;
  children?: ReactNode;
}

/** Where the phone is, live. */
export function PhoneMap({ vehicle, isHome = false, fabPadding = 0, children }: PhoneMapProps) {
  const { isGranted, ask } = useLocation(isHome);
  const map = useRef<IconMap>(null);
  const place = useRef<Exclude<PhoneLocation, number>>(undefined);

  const show = () => {
    if (!place.current) return;
    const appRide = !!vehicle && !!activeRide(vehicle.idx);
    map.current?.setLatLon({ ...place.current, appRide });
  };
  /** Until the phone knows where it is, the user's city is to be seen. */
  const showCity = () => {
    const { cName, sName } = currentUser() ?? {};
    if (!cName) return;
    NativeBL.getAddressDetailsFromString(`${cName}, ${sName}`, (city) => {
      if (!place.current && hasPosition(city)) map.current?.lookAt(city, CITY_ZOOM);
    });
  };
  useEvents({
    USER_LOC(fix) {
      if (typeof fix !== 'object') return;
      place.current = fix;
      show();
    },
  });
  return (
    <MapWithIcons
      ref={map}
      isAO
      isRealtime
      locGranted={isGranted}
      noButtons={isHome}
      fabPadding={fabPadding}
      vehicleProp={vehicle}
      onReady={() => (place.current ? show() : showCity())}
      onMoveToUserLoc={ask}
    >
      {children}
    </MapWithIcons>
  );
}
