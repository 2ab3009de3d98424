import { expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter } from '../base/bus';
import { EE, provide, type RealTimeData, type Services } from '../base/services';
import { NativeBL } from '../host';
import { Realm } from '../store';
import { startWithVehicle } from '../store/testing';
import { RootStage } from './RootStage';

const { note, noted } = vi.hoisted(() => {
  const steps: string[] = [];
  return {
    note: (step: string) => () => {
      steps.push(step);
    },
    noted: () => steps.splice(0),
  };
});

vi.mock('../store/open', () => ({}));
vi.mock('./managers', () => ({
  startManagers: note('managers start'),
  stopManagers: note('managers stop'),
}));
vi.mock('../rides', () => ({ Rides: { instance: {} } }));
vi.mock('../vehicles', () => ({ Vehicles: { instance: { fetchSelectedVehicle() {} } } }));

it('starts once for each user what they need, and greets the phone’s services when they enter', () => {
  startWithVehicle({ did: null });
  const socket = {
    sendJson: () => false,
    isHeard: () => false,
    initBS: note('greet'),
    chkjsup: note('look for scripts'),
  };
  provide({ EE: new EventEmitter(), WS: { ...socket, dispose() {} } });
  provide({ RDH: { init: note('follow the vehicle') } as unknown as RealTimeData });
  provide({ CL: { setDefaultUserProperties: note('count') } as unknown as Services['CL'] });
  vi.spyOn(NativeBL, 'setRideCount').mockImplementation(() => {});
  vi.spyOn(NativeBL, 'ignoreBatteryOptimisation').mockImplementation(() => {});
  EE.addEventListener(EVENT_TYPES.WS_INIT, note('connect'));

  const stage = new RootStage();
  const look = (outcomes?: Parameters<RootStage['evaluate']>[0]) => {
    stage.evaluate(outcomes);
    return [stage.root, ...noted()];
  };
  const [user] = Realm.objects('User').toJSON();
  const signIn = () =>
    Realm.write(() => {
      Realm.create('User', { ...user!, mbv: true }, true);
      Realm.create('UserSettings', { uid: 1, lang: 1, alang: 1 }, true);
    });

  expect(look()).toEqual(['intermediate', 'managers start', 'connect', 'count']);
  signIn();
  expect(look()).toEqual(['app', 'count', 'greet', 'follow the vehicle']);
  expect(look({ onApp: () => stage.changeVehicle() })).toEqual([
    'app',
    'count',
    'follow the vehicle',
  ]);
  stage.showSetup();
  expect(stage.root).toBe('intermediate');

  Realm.write(() => Realm.delete(Realm.objects('User')));
  expect(look()).toEqual(['auth', 'look for scripts']);
  stage.onSignedOut();
  expect(noted()).toEqual(['managers stop']);

  signIn();
  expect(look({ onApp: () => stage.changeVehicle() })).toEqual([
    ...['app', 'managers start', 'connect', 'count'],
    ...['greet', 'follow the vehicle'],
  ]);
  Realm.write(() => Realm.delete(Realm.objects('Bikes')));
  expect(look({ onIntermediate: note('set the vehicle up') })).toEqual([
    ...['intermediate', 'count', 'set the vehicle up'],
  ]);
});
