import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, type EventName } from './base/bus';
import { EE, provide, type Services } from './base/services';
import { Firebase } from './host';
import { Debug, Fabric } from './log';
import { getLoaderInstance } from './net';
import { NetInfo } from './net/connectivity';
import { Rides } from './rides';
import { type NewRow, Realm } from './store';
import { startTestStore, startWithVehicle } from './store/testing';
import { Common, Users } from './users';
import { Devices, EmergencyContacts, Vehicles } from './vehicles';

/** What the tests can see of the overlays, the dialogs, the connection and the analytics. */
export const MC = {
  open: vi.fn(),
  update: vi.fn(),
  close: vi.fn(),
  closeAll: vi.fn(),
  setAside: vi.fn(),
};
export const alertDialog = vi.fn<Services['alertDialog']>();
export const sendJson = vi.fn((_action: string, _data?: unknown) => true);
export const logged = vi.fn<(event: string) => void>();

/** An application without screens: empty store, bus and log. */
export function startApplication(): void {
  vi.clearAllMocks();
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});
  vi.spyOn(Firebase, 'logEvent').mockImplementation(logged);
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric(), MC, alertDialog });
  NetInfo.startInstance();
  getLoaderInstance(true).initLoader();
}

/** The managers of other rooms that take what the servers send after a sign-in. */
export const receivers = [Vehicles, Devices, EmergencyContacts, Rides];

/** A server that never answers. */
class Silence {
  open() {}
  setRequestHeader() {}
  send() {}
}

/** The managers without any server, and a user who has selected a motorcycle (7) with tracker 70. */
export function startWithoutServers(vehicle: Partial<NewRow<'Bikes'>> = {}): void {
  startApplication();
  vi.stubGlobal('XMLHttpRequest', Silence);
  const socket = {
    sendJson,
    isHeard: () => true,
    initBS() {},
    chkjsup() {},
    init() {},
    dispose() {},
  };
  provide({ WS: socket, WS_S: socket });
  startWithVehicle({ reg: 'RJ14AS3501', vmk: 'Aravalli', mo: 'Sawai 350', ...vehicle });
  Realm.write(() => Realm.create('UserSettings', { uid: 1, lang: 1, alang: 1 }));
  for (const manager of [Common, Users, Devices, Vehicles, EmergencyContacts, Debug]) {
    manager.startInstance();
  }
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

/** Presses a button of the alert that was opened last. */
export const pressInAlert = (title: string): void =>
  alertDialog.mock.lastCall?.[0].butConfig?.buttons
    ?.find((button) => button.title === title)
    ?.onPress?.();

/**
 * Draws the dialog that was opened last, presses one of its buttons or choices, and tells which of
 * them was marked before.
 */
export function pressInDialog(role: 'button' | 'radio', place: number): number {
  cleanup();
  render(MC.open.mock.lastCall![0].content);
  MC.open.mockClear();
  const all = screen.getAllByRole(role);
  const marked = all.findIndex((one) => one.getAttribute('aria-checked') === 'true');
  fireEvent.click(all[place]!);
  return marked;
}
