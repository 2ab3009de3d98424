/*
 * Reports to the server that a pairing has begun or ended, and changes the local `PairedDevices`
 * only after an answer that is ok. Both functions hand that answer back, so the caller learns of a
 * failure from it.
 */
import type { ServerRecord } from '../../base/bus';
import { isRecord } from '../../base/shapes';
import { AppConfig } from '../../host/config';
import { type Answer, ask } from '../../net';
import { Realm, syncRows } from '../../store';

/** Notes on the account that a tracker shares the internet of a phone, which is known by its Bluetooth name and address. */
export async function markPairing(nm: string, mac: string, did: number): Promise<Answer> {
  const { uuid, mob_brand, mob_model } = AppConfig;
  const answer = await ask<ServerRecord & { dd?: unknown }>({
    method: 'POST',
    path: '/gl/users/devices/markDevicePairing',
    body: { did, nm, mac, uuid, host: `${mob_brand} | ${mob_model}` },
    context: 'pairing of a tracker',
  });
  if (!answer.ok) return answer;
  const { dd, ...record } = answer.data;
  // The fields of `dd` are spread last and win over equal names in the record; when it is no
  // record, `false` is spread, which adds nothing.
  syncRows('PairedDevices', [{ ...record, ...(isRecord(dd) && dd) }], { context: 'pairings' });
  return answer;
}

export async function markUnpairing(did: number): Promise<Answer> {
  const answer = await ask({
    method: 'POST',
    path: '/gl/users/devices/markDeviceUnpairing',
    body: { did },
    context: 'end of a pairing',
  });
  if (answer.ok) {
    Realm.write(() => {
      // There may be no such row on this phone, and then nothing is deleted.
      const [paired] = Realm.objects('PairedDevices').filtered('did == $0', did);
      if (paired) Realm.delete(paired);
    });
  }
  return answer;
}
