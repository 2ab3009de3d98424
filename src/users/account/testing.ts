/*
 * Signs a test in against a running service, one step after the other. The configuration is
 * pointed at the service's hosts, the credentials are posted, and the user who is answered goes
 * into the store. Then the managers start, and the socket is asked for by an event.
 */
import { vi } from 'vitest';
import type { Service } from '../../../service';
import { EVENT_TYPES } from '../../base/bus';
import { EE, provide, WS_ONLINE } from '../../base/services';
import { AppConfig } from '../../host/config';
import { request } from '../../net';
import { WSManager } from '../../net/connectivity';
import { DynamicData, OfflineData, StaticData } from '../../net/dispatch';
import { WS } from '../../net/sockets';
import { Realm, replaceRow } from '../../store';
import { receivers } from '../../testing';
import { Common, Sessions, Users } from '.';

/** Signs in at the running service, and resolves when the user's data have come. */
export async function signIn(service: Service, cmob: string, pwd: string): Promise<void> {
  Object.assign(AppConfig, { ...service.hosts, useSecure: false });
  provide({ WS: new WS(), WS_S: { sendJson: () => false, init() {}, dispose() {} } });
  const outcome = await request({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/login/',
    road: 'plain',
    body: { cmob, pwd },
    context: 'sign in',
  });
  if (!outcome.ok) throw new Error(`Sign-in failed: ${outcome.data}`);
  replaceRow('User', outcome.data as object, 'sign in');
  const own = [Common, Users, Sessions, WSManager, StaticData, DynamicData, OfflineData];
  for (const manager of [...own, ...receivers]) manager.startInstance();
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  // `WS_ONLINE` is a live import, so each poll reads its present value. After 5000 ms without both
  // the socket and a settings row, the wait throws.
  await vi.waitUntil(() => WS_ONLINE && Realm.objects('UserSettings').length > 0, 5000);
}
