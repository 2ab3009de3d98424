import { EVENT_TYPES, type VehicleMarkerChange } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { ColorsList } from '../../markers';
import { didWork, failureText, isDecided, type Outcome, type Replay } from '../../net';
import { Realm, type Rows } from '../../store';
import { Common } from '../../users';
import { MARKER_PATH, sendMarker } from './api';
import { chosenColor, chosenIcon, keepLook } from './look';

async function send(change: VehicleMarkerChange): Promise<Outcome<unknown>> {
  const outcome = await sendMarker(change);
  const { idx, icon, iconColor } = change;
  if (outcome.ok && idx && Realm.objectForPrimaryKey('Bikes', idx)) {
    Realm.write(() => Realm.create('Bikes', { idx, icon, iconColor }, true));
  }
  return outcome;
}

/** The choices for a vehicle of which the server has not heard. */
const waitingFor = (vid: number | undefined): number[] =>
  [...Realm.objects('OfflineData').filtered('handler == $0', MARKER_PATH)]
    .filter(({ data }) => JSON.parse(data ?? '{}').idx === vid)
    .map(({ id }) => id);

/**
 * Keeps the look that the user has chosen for a vehicle also on the server, for other phones. What the
 * server has not heard goes out on the next connection, and of several choices only the last one.
 */
export async function saveMarker(change: VehicleMarkerChange): Promise<void> {
  if (change.noAPI) return;
  const { offlineData } = Common.instance;
  const overtaken = waitingFor(change.idx);
  const id = offlineData.saveOfflineData(MARKER_PATH, change)?.id;
  for (const earlier of overtaken) offlineData.deleteOfflineData(earlier);
  const outcome = await send(change);
  if (!isDecided(outcome)) return;
  didWork(outcome);
  if (id) offlineData.deleteOfflineData(id);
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
  const outcome = await send(latest(data as VehicleMarkerChange));
  if (!isDecided(outcome)) return;
  // The user has chosen long ago, and the vehicle may be gone.
  if (!outcome.ok) CL.logCrashMessage(`A chosen marker was refused: ${failureText(outcome)}`);
  Common.instance.offlineData.deleteOfflineData(offlineId, true);
}

/** What another phone has chosen holds here, too, unless a choice of this one is still to be sent. */
export function takeLooks(vehicles: Rows<'Bikes'>): void {
  for (const vehicle of vehicles) {
    const { idx } = vehicle;
    const before = { icon: chosenIcon(vehicle), color: chosenColor(vehicle) };
    const icon = vehicle.icon ?? before.icon;
    const color = ColorsList.find((paint) => paint.idx === vehicle.iconColor) ?? before.color;
    if (icon === before.icon && color.idx === before.color.idx) continue;
    if (waitingFor(idx).length) continue;
    keepLook(idx, icon, color);
    EE.emitEvent(EVENT_TYPES.UPDATE_MWC, { noAPI: true, idx });
  }
}
