import { vi } from 'vitest';
import { type Service, startService } from '../../service';
import { signIn } from '../../service/testing';
import { EVENT_TYPES, EventEmitter } from '../base/bus';
import { EE, provide, WS_ONLINE } from '../base/services';
import { EB, Firebase, NativeBL } from '../host';
import { AppConfig } from '../host/config';
import { Fabric } from '../log';
import { startTestStore } from '../store/testing';
import { NetInfo } from './connectivity';
import { request } from './requests';
import { WS } from './sockets';

/** Long enough for a machine with much else to do; in ms. */
export const PATIENCE = 30_000;

/** Starts the stand-in service and, with an empty store, a signed-in user's connection to it. */
export async function connectToService(): Promise<{ service: Service; stop(): Promise<void> }> {
  const service = await startService({ ports: 0, quiet: true });
  Object.assign(AppConfig, service.hosts, { useSecure: false });
  const cookie = await signIn(service);
  vi.spyOn(NativeBL, 'getCookie').mockImplementation((_, cb) => cb({ 'connect.sid': cookie }));
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  const socket = new WS();
  provide({ WS: socket });
  NetInfo.startInstance();
  await reconnect();
  return {
    service,
    async stop() {
      socket.dispose();
      // The phone has connections of its own.
      EB.sendMessage({ action: 'logoutCleanData' });
      await service.stop();
    },
  };
}

/** Opens the connection at once, without the pause that it makes after a loss. */
export async function reconnect(): Promise<void> {
  EE.emitEvent(EVENT_TYPES.WS_INIT);
  await vi.waitUntil(() => WS_ONLINE, { interval: 1, timeout: PATIENCE });
}

/** Plain requests take the session from the browser, which gets it here. */
export const giveBrowserSession = () =>
  request({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/login/',
    road: 'plain',
    body: { cmob: '+915555500001', pwd: 'pinkcity', alang: 1 },
    context: 'sign in',
  });
