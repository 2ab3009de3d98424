import { vi } from 'vitest';
import type { Service } from '../../../service';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide, type Services, WS_ONLINE } from '../../base/services';
import { Firebase } from '../../host';
import { AppConfig } from '../../host/config';
import { Fabric } from '../../log';
import { getLoaderInstance, request } from '../../net';
import { NetInfo, WSManager } from '../../net/connectivity';
import { DynamicData, StaticData } from '../../net/dispatch';
import { WS } from '../../net/sockets';
import { Realm, replaceRow } from '../../store';
import { startTestStore } from '../../store/testing';
import { Common, Sessions, Users } from '.';

/** What the tests can see of the overlays and dialogs. */
export const MC = { open: vi.fn(), update: vi.fn(), close: vi.fn(), closeAll: vi.fn() };
export const alertDialog = vi.fn<Services['alertDialog']>();

/** Presses a button of the dialog that was opened last. */
export const pressInDialog = (title: string): void =>
  alertDialog.mock.lastCall?.[0].butConfig?.buttons
    ?.find((button) => button.title === title)
    ?.onPress?.();

/** An application without screens: empty store, bus, log and managers. */
export function startApplication(): void {
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric(), MC, alertDialog });
  NetInfo.startInstance();
  getLoaderInstance(true).initLoader();
}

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
  for (const manager of [Common, Users, Sessions, WSManager, StaticData, DynamicData]) {
    manager.startInstance();
  }
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  await vi.waitUntil(() => WS_ONLINE && Realm.objects('UserSettings').length > 0, 5000);
}
