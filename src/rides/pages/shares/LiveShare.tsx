import { useEffect, useReducer, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents, type VehiclePing } from '../../../base/bus';
import { hasPosition } from '../../../base/geo';
import { WS_S } from '../../../base/services';
import { type IconMap, MapWithIcons } from '../../../realtime';
import { getLabel, Realm } from '../../../store';
import { vehConventions } from '../../../store/constants';
import { getHourMin, returnConventionalTime, stampToDate } from '../../../texts/dateTime';
import * as units from '../../../texts/units';
import { Text } from '../../../ui/kit';
import { connectSharing } from './connectSharing';
import type { ShownShare } from './ownShares';

type Point = Partial<VehiclePing> & Pick<VehiclePing, 'ts'>;

/** A point that is a little older than the latest has only come late; with a much older one the clock was wrong. */
const LATE = 100;
/** Below it a ride id says that the point is of no use. */
const NO_RIDE = -1;
const TICK = 5000;

export function isNews(point: Point, latest: Point | undefined): boolean {
  if ((point.rideid ?? NO_RIDE) < NO_RIDE) return false;
  const age = latest ? latest.ts - point.ts : 0;
  return age <= 0 || age >= LATE;
}

/** Watches a share as long as the component is there, also over a new connection. */
function useSubscription(tkn: string): void {
  const subscribe = () => WS_S.sendJson('timelineSharingSubscribe', { tkn });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each share
  useEffect(() => {
    connectSharing();
    subscribe();
    return () => {
      WS_S.sendJson('timelineSharingUnsubscribe', { tkn });
    };
  }, [tkn]);
  useEvents({ WS_SHARING_READY: subscribe });
}

const whenOf = ({ ts }: Point) => `${getHourMin(new Date(ts * 1000))}  ${stampToDate(ts * 1000)}`;

/** Where a vehicle is now that somebody shares, and how fast it goes. */
export function LiveShare({ sDetails }: { sDetails: ShownShare }) {
  const { tkn, vid, sBikeMo, sBikeReg, vtyp } = sDetails;
  const map = useRef<IconMap>(null);
  const [latest, setLatest] = useState<Point | undefined>(() =>
    Realm.objectForPrimaryKey('LastSeen', vid)?.toJSON(),
  );
  const [, tick] = useReducer((count: number) => count + 1, 0);
  useSubscription(tkn);
  useEffect(() => {
    const timer = setInterval(tick, TICK);
    return () => clearInterval(timer);
  }, []);

  // It moves by what is said of itself, whatever the user's own vehicle does.
  const show = (point: Point | undefined) =>
    point && map.current?.setLatLon({ ...point, appRide: true });
  const hear = (point: VehiclePing) => {
    if (point?.vid !== vid || !isNews(point, latest)) return;
    // Without a position it is still where it was.
    setLatest(
      hasPosition(point) ? point : { ...latest, ...point, lat: latest?.lat, lng: latest?.lng },
    );
    show(point);
  };
  useEvents({ LIVE_SHARE_DETAILS: hear, LAST_SEEN_SHARED: hear });

  const speed = latest?.spd ?? 0;
  const when = latest && (speed > 0 ? returnConventionalTime(latest.ts) : whenOf(latest));
  return (
    <View style={styles.page}>
      <View style={styles.page}>
        <MapWithIcons
          ref={map}
          vehicleProp={{
            typ: vtyp ?? vehConventions.bike,
            mo: sBikeMo || getLabel('VEHICLE'),
            reg: sBikeReg ?? null,
          }}
          onReady={() => show(latest)}
        />
      </View>
      <View style={styles.bar}>
        <View>
          <Text style={styles.caption}>{getLabel('LAST_UPDATE_TEXT')}</Text>
          <Text style={styles.value}>{when ?? 'N/A'}</Text>
        </View>
        {speed > 0 && (
          <View>
            <Text style={styles.caption}>{getLabel('CURR_SPEED_TEXT')}</Text>
            <Text style={styles.value}>{units.inWords(units.speed(speed))}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // As light as the map in every theme.
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    padding: 16,
    backgroundColor: '#f3f3f3',
  },
  caption: { fontSize: 12, color: '#6b6b6b' },
  value: { fontSize: 18, color: '#4a4a4a' },
});
