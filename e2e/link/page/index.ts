/** The application, with somebody in it whose requests have to reach the server some time. */
import '../../../index';
import { EVENT_TYPES } from '../../../src/base/bus';
import { EE } from '../../../src/base/services';
import { OfflineData, type Replay, replayers, request } from '../../../src/net';
import { Realm } from '../../../src/store';

const ADD = '/gl/users/fuelLogv2/addfuellog';

async function send({ offlineId, data }: Omit<Replay, 'handler'>): Promise<void> {
  const { ok } = await request({ method: 'POST', path: ADD, body: data, context: 'fill-up' });
  if (ok) EE.emitEvent(EVENT_TYPES.DELETE_OFFLINE_DATA, offlineId, true);
}
replayers.plug({ [ADD]: send });

/** What a flow can have this page do. */
const commands = {
  addFillUp(data: object): void {
    const record = OfflineData.instance.saveOfflineData(ADD, data);
    if (record) send({ offlineId: record.id, data });
  },
  countWaiting: () => Realm.objects('OfflineData').length,
};
export type Commands = typeof commands;

Object.assign(window, commands);
