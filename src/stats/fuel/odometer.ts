import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { showToast } from '../../host';
import { failureText } from '../../net';
import { getLabel, Realm } from '../../store';
import { addOdoReading } from './api';

/** What the odometer of a vehicle said, in km, at a moment in epoch ms. */
interface OdometerReading {
  ts: number;
  odo: number;
  vid: number;
}

/** Keeps a reading; tells whether it has, once the user has been told so. */
export async function saveOdometer(
  reading: OdometerReading,
  callback?: (isSaved: boolean) => void,
): Promise<void> {
  const end = await addOdoReading(reading);
  if (end.ok) {
    const { odots, odo } = end.data ?? {};
    const vehicle = Realm.objectForPrimaryKey('Bikes', reading.vid);
    if (odots && odo !== undefined && vehicle) {
      Realm.write(() => Object.assign(vehicle, { odots, odo: Math.round(odo) }));
    }
    EE.emitEvent(EVENT_TYPES.ODO_CHANGED);
  }
  showToast(end.ok ? getLabel('ODOMETER_SAVED') : failureText(end), true);
  callback?.(end.ok);
}
