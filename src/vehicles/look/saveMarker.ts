import type { VehicleMarkerChange } from '../../base/bus';
import { didWork, type Replay } from '../../net';
import { Realm } from '../../store';
import { Common } from '../../users';
import { MARKER_PATH, sendMarker } from './api';
import { chosenColor, chosenIcon } from './look';

/** Tells whether the server has answered; what it has not heard goes out on the next connection. */
async function send(change: VehicleMarkerChange): Promise<boolean> {
  const end = await sendMarker(change);
  if (end.outcome === 'not sent' || end.outcome === 'no answer') return false;
  const { idx, icon, iconColor } = change;
  if (didWork(end) && idx && Realm.objectForPrimaryKey('Bikes', idx)) {
    Realm.write(() => Realm.create('Bikes', { idx, icon, iconColor }, true));
  }
  return true;
}

/** Keeps the look that the user has chosen for a vehicle also on the server, for other phones. */
export async function saveMarker(change: VehicleMarkerChange): Promise<void> {
  if (change.noAPI) return;
  const { offlineData } = Common.instance;
  const waiting = offlineData.saveOfflineData(MARKER_PATH, change);
  const id = waiting?.id;
  if ((await send(change)) && id) offlineData.deleteOfflineData(id);
}

/** What the user has chosen for the vehicle since then, if anything. */
function latest(change: VehicleMarkerChange): VehicleMarkerChange {
  const vehicle = Realm.objectForPrimaryKey('Bikes', change.idx);
  if (!vehicle) return change;
  const color = chosenColor(vehicle);
  return { ...change, icon: chosenIcon(vehicle), color, iconColor: color.idx };
}

/** Sends a choice that the server has not heard of; a later one may have reached it before. */
export async function replayMarker({ data, offlineId }: Replay): Promise<void> {
  if (await send(latest(data as VehicleMarkerChange))) {
    Common.instance.offlineData.deleteOfflineData(offlineId, true);
  }
}
