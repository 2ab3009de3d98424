import { act, renderHook } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { EB, NativeBL } from '../../host';
import { Fabric } from '../../log';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { getLabel } from '../../store/labels';
import { startTestStore } from '../../store/testing';
import { connectionChores, NetInfo, useOnline, WSManager } from '.';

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

it('says nothing of a request that fails beside a connection that works', () => {
  provide({ WS_ONLINE: true });
  EE.emitEvent(NETWORK_STATE, false, 'api', true);
  expect(bars).toEqual([]);
  provide({ WS_ONLINE: false });
  EE.emitEvent(NETWORK_STATE, false, 'ws', true);
  expect(bars).toHaveLength(1);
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
    EE.emitEvent(CHECK_INTERNET, true);
  };
  report(false, 3);
  expect(bars).toHaveLength(0);
  report(false, 5);
  expect(bars).toEqual([getLabel('UNABLE_TO_CONNECT')]);
  report(true);
  EE.emitEvent(NETWORK_STATE, true, 'ws');
  report(false, 4);
  expect(bars).toHaveLength(3);
});

it('tells screens whether it is online', () => {
  const { result } = renderHook(useOnline);
  const seen = [true, false].map((isOnline) => {
    provide({ WS_ONLINE: isOnline });
    act(() => EE.emitEvent(WS_ONLINE_STATE, isOnline));
    return result.current;
  });
  expect(seen).toEqual([true, false]);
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
  Realm.setKeyValue(REALM_KEY_VALUE_KEYS.BG_OPTS, {});
  expect(connect()).toBe('rides');
  provide({ newLogin: true });
  expect(connect()).toBe('rides,user');
});

it('offers a new version as the phone can take it', () => {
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

  NativeModules.NativeBL = {};
  EE.emitEvent(APP_VERSION, notice);
  expect(store.mock.calls).toEqual([[true]]);
  delete NativeModules.NativeBL;
  for (const status of ['high', 'low']) EE.emitEvent(APP_VERSION, { ...notice, status });
  const buttons = dialog.mock.calls.map(([{ butConfig }]) => butConfig.buttons.length);
  expect(buttons).toEqual([1, 2]);
});
