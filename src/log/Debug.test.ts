/*
 * Checks who gets to see debug output, what it says and how the choice of output is kept. Events
 * go through a real Fabric into Debug, with the console and Firebase replaced by spies. Each test
 * begins with a fresh store and fresh services, then signs a user in through start.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventEmitter } from '../base/bus';
import { CL, provide } from '../base/services';
import { settings } from '../base/settings';
import { Firebase } from '../host';
import { Realm } from '../store';
import { startTestStore } from '../store/testing';
import { Debug } from './Debug';
import { Fabric } from './Fabric';

const USER = { idx: 1, fn: 'A', uh: 'a', cmob: '+91', isCurr: true };
/**
 * Built from the settings, so the tests hold whichever staff domain comes first there.
 */
const STAFF = `a@${settings.staffDomains[0]}`;
const shown = vi.spyOn(console, 'log').mockImplementation(() => {});
const sent = vi.spyOn(Firebase, 'logEvent').mockImplementation(() => {});
vi.spyOn(Firebase, 'setCurrentScreen').mockImplementation(() => {});

/** Signs in and has events shown on the console. */
function start(eml: string, emv = true) {
  Realm.write(() => Realm.create('User', { ...USER, eml, emv }));
  Debug.startInstance();
  Debug.instance.updateDebugParameters('analyticsEvent', 'log', true);
  // Turning the output on logs an event, which is itself shown on the console for staff, so it is
  // cleared before the test looks.
  shown.mockClear();
}

beforeEach(() => {
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric() });
});

it('shows staff each event and screen, valid or not', () => {
  start(STAFF);
  CL.logCustom('tap', { a: 1 });
  // One character more than the 40 that a valid name may have.
  CL.logCustom('a'.repeat(41));
  CL.logCustom(undefined as never);
  CL.setCurrentScreen('Home');
  expect(shown.mock.calls.map(([text]) => text)).toEqual([
    'Event: 3: \'tap\' parameters: {"a":1}',
    `Invalid Event: 41: '${'a'.repeat(41)}'`,
    'Invalid Event!',
    'Event: 11: \'screen_view\' parameters: {"path":"Home"}',
  ]);
});

it('tells staff that a push token has come, and keeps it secret', () => {
  start(STAFF);
  Debug.instance.updateDebugParameters('fcmToken', 'log', true);
  // With events already shown, the change just made has put a line on the console too.
  shown.mockClear();
  Debug.instance.processDebugValue('fcmToken', { tkn: 's3cret' });
  expect(shown.mock.calls).toEqual([['FCM token: received']]);
});

// The last case ends with the staff domain but has no @ right before it, so a comparison without
// the @ would let it in.
it.each([
  ['an address that is not verified', STAFF, false],
  ['a stranger', 'a@example.com', true],
  ['a stranger with a similar domain', `a@not${settings.staffDomains[0]}`, true],
])('shows nothing to %s', (_, eml, emv) => {
  start(eml, emv);
  CL.logCustom('tap');
  // The event still reaches Firebase; only the display is withheld.
  expect(sent).toHaveBeenLastCalledWith('tap', {});
  expect(shown).not.toHaveBeenCalled();
});

it('remembers what to show, and ignores what does not exist', () => {
  start(STAFF);
  expect(sent).toHaveBeenLastCalledWith('changeDebugValue_AddtionalSettings', {});
  // An id without an entry is turned away before anything is stored or logged.
  Debug.instance.updateDebugParameters('unknown', 'log', true);
  Debug.startInstance();
  // The entry for fcmToken is empty rather than absent, since init gives each valid id an object.
  expect(Debug.instance.debugMethodPreference).toEqual({
    analyticsEvent: { log: true },
    fcmToken: {},
  });
  Debug.instance.updateDebugParameters('analyticsEvent', 'log', false);
  shown.mockClear();
  CL.logCustom('tap');
  expect(shown).not.toHaveBeenCalled();
});
