import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { vi } from 'vitest';
import { EventEmitter } from '../base/bus';
import { provide, type Services } from '../base/services';
import { Firebase } from '../host';
import { Debug, Fabric } from '../log';
import { type NewRow, Realm } from '../store';
import { startWithVehicle } from '../store/testing';
import { Common, Users } from '../users';
import { Devices, Vehicles } from '../vehicles';

/** What the tests can see of the overlays, the connection and the log. */
export const MC = { open: vi.fn(), update: vi.fn(), close: vi.fn(), closeAll: vi.fn() };
export const alertDialog = vi.fn<Services['alertDialog']>();
export const logged = vi.fn<(event: string) => void>();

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

/** A server that never answers. */
class Silence {
  open() {}
  setRequestHeader() {}
  send() {}
}

/** An application without servers, whose user has selected vehicle 7 with tracker 70. */
export function startShell(vehicle: Partial<NewRow<'Bikes'>> = {}): void {
  vi.clearAllMocks();
  vi.stubGlobal('XMLHttpRequest', Silence);
  vi.spyOn(Firebase, 'log').mockImplementation(() => {});
  vi.spyOn(Firebase, 'logEvent').mockImplementation(logged);
  const socket = { sendJson: () => false, initBS() {}, chkjsup() {}, init() {}, dispose() {} };
  provide({
    EE: new EventEmitter(),
    CL: new Fabric(),
    MC,
    alertDialog,
    WS: socket,
    WS_S: socket,
  });
  startWithVehicle(vehicle);
  Realm.write(() => Realm.create('UserSettings', { uid: 1, lang: 1, alang: 1 }));
  for (const manager of [Common, Users, Devices, Vehicles, Debug]) manager.startInstance();
}
