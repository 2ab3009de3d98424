import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide, WS_ONLINE } from '../../base/services';
import { EB, NativeBL, platform } from '../../host';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startTestStore } from '../../store/testing';
import { connectionChores, NetInfo, WSManager } from '.';

const { NETWORK_STATE, CHECK_INTERNET, WS_ONLINE_STATE, APP_VERSION, TOGGLE_INFOBAR } = EVENT_TYPES;
vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});

/** The bar as the user sees it change. */
let bars: (string | undefined)[];

beforeEach(() => {
  startTestStore();
  provide({ EE: new EventEmitter(), CL: new Fabric(), newLogin: false, WS_ONLINE: false });
  bars = [];
  EE.addEventListener(TOGGLE_INFOBAR, ({ title }) => bars.push(title?.text));
  NetInfo.startInstance();
  WSManager.startInstance();
});

it('tells when the servers cannot be reached, and whether the internet is to blame', () => {
  for (const [isUp, hasInternet] of [
    [true],
    [false, false],
    [false, true],
    [true],
    [false, true],
  ]) {
    EE.emitEvent(NETWORK_STATE, isUp as boolean, 'api', hasInternet);
  }
  const [slow, hidden, unreachable] = bars;
  expect(bars).toHaveLength(3);
  expect(hidden).toBeUndefined();
  expect(slow).not.toBe(unreachable);
});

it('answers only the latest who asked for the internet, and once', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  NetInfo.instance.checkConnectivity(first);
  NetInfo.instance.checkConnectivity(second);
  EE.emitEvent(CHECK_INTERNET, true);
  EE.emitEvent(CHECK_INTERNET, false);
  expect(first).not.toHaveBeenCalled();
  expect(second.mock.calls).toEqual([[true]]);
});

it('warns once when the connection stays away, and anew after it was back', () => {
  const report = (isOnline: boolean, times = 1) => {
    for (let i = 0; i < times; i++) EE.emitEvent(WS_ONLINE_STATE, isOnline);
  };
  report(false, 3);
  expect(bars).toHaveLength(0);
  report(false, 5);
  expect([bars.length, WS_ONLINE, WSManager.instance.wsState]).toEqual([1, false, false]);
  report(true);
  EE.emitEvent(NETWORK_STATE, true, 'ws');
  expect([WS_ONLINE, WSManager.instance.wsState]).toEqual([true, true]);
  report(false, 4);
  expect(bars).toHaveLength(3);
});

it('has the features do their chores on each new connection', () => {
  const done: string[] = [];
  connectionChores.plug({
    upgradeRide: () => done.push('rides'),
    sendUserOnEB: () => done.push('user'),
  });
  const connect = () => {
    done.length = 0;
    EE.emitEvent(WS_ONLINE_STATE, true);
    return done.join();
  };
  expect(connect()).toBe('rides');
  Realm.write(() => {
    Realm.create('User', { idx: 1, fn: 'A', uh: 'a', cmob: '+91', isCurr: true });
  });
  expect(connect()).toBe('rides,user');
  Realm.setKeyValue('bgOpts', {});
  expect(connect()).toBe('rides');
  provide({ newLogin: true });
  expect(connect()).toBe('rides,user');
});

it('offers a new version as the platform does', () => {
  const store = vi.spyOn(NativeBL, 'checkForAppUpdate').mockImplementation(() => {});
  const dialog = vi.fn();
  provide({ alertDialog: dialog });
  const notice = {
    version: 400,
    stat_code: 1,
    status: 'high',
    url: 'https://store',
    message: 'new',
  };
  EE.emitEvent(APP_VERSION, { ...notice, stat_code: 0 });
  EE.emitEvent(APP_VERSION, { ...notice, url: undefined });
  expect(store).not.toHaveBeenCalled();
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.LATEST_APP_VER)).toBe(400);

  EE.emitEvent(APP_VERSION, notice);
  expect(store.mock.calls).toEqual([[true]]);
  Object.assign(platform, { isAndroid: false });
  for (const status of ['high', 'low']) EE.emitEvent(APP_VERSION, { ...notice, status });
  const buttons = dialog.mock.calls.map(([{ butConfig }]) => butConfig.buttons.length);
  expect(buttons).toEqual([1, 2]);
});
