import { vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, type EventName } from '../base/bus';
import { EE, provide } from '../base/services';
import { Firebase } from '../host';
import { Fabric } from '../log';
import { startWithVehicle } from '../store/testing';
import { Common } from '../users';
import { Devices, EmergencyContacts, Vehicles } from '.';

/** What the tests can see of the overlays and of the connection. */
export const MC = { open: vi.fn(), update: vi.fn(), close: vi.fn(), closeAll: vi.fn() };
export const sendJson = vi.fn((_action: string, _data?: unknown) => true);

/** A server that never answers. */
class Silence {
  open() {}
  setRequestHeader() {}
  send() {}
}

/** The managers of the vehicles, and a selected motorcycle (7) with a wired tracker (70). */
export function startVehicles(): void {
  vi.clearAllMocks();
  vi.stubGlobal('XMLHttpRequest', Silence);
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});
  const socket = { sendJson, initBS() {}, chkjsup() {}, init() {}, dispose() {} };
  provide({ EE: new EventEmitter(), CL: new Fabric(), MC, WS: socket, WS_S: socket });
  startWithVehicle({ reg: 'RJ14AS3501', vmk: 'Aravalli', mo: 'Sawai 350' });
  for (const manager of [Common, Devices, Vehicles, EmergencyContacts]) manager.startInstance();
  sendJson.mockClear();
}

/** Writes down which of the events are emitted, with their first value. */
export function record(...names: EventName[]): unknown[][] {
  const heard: unknown[][] = [];
  for (const name of names) {
    EE.addEventListener(EVENT_TYPES[name], (...payload: unknown[]) => {
      heard.push([name, ...payload.slice(0, 1)]);
    });
  }
  return heard;
}
