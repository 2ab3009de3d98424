import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, type StaticDataBundle } from '../../base/bus';
import { EE, type MainSocket, provide } from '../../base/services';
import type { Fabric } from '../../log';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { startTestStore } from '../../store/testing';
import { hasTriggered } from '../../store/triggers';
import { DynamicData, dynamicReceivers } from './DynamicData';
import { StaticData } from './StaticData';
import { staticReceivers } from './staticMembers';

const sendJson = vi.fn<MainSocket['sendJson']>();
const logException = vi.fn();

const receive = (bundle: StaticDataBundle) => EE.emitEvent(EVENT_TYPES.STATIC_DATA, bundle);
const sync = (msync: number, dontFetch?: boolean) =>
  EE.emitEvent(EVENT_TYPES.SYNC_TS, { msync, dontFetch });
const requests = () => sendJson.mock.calls.map(([action]) => action);

beforeEach(() => {
  vi.clearAllMocks();
  sendJson.mockReturnValue(true);
  provide({
    EE: new EventEmitter(),
    WS: { sendJson } as unknown as MainSocket,
    CL: { logException } as unknown as Fabric,
  });
  startTestStore();
  StaticData.startInstance();
  DynamicData.startInstance();
});

/** A phone that lacks nothing. */
function fill(): void {
  Realm.write(() => {
    Realm.create('UserSettings', { uid: 1, lang: 1, alang: 1 });
    Realm.create('Device', { idx: 1, vid: 7, imei: 1, dm: 1, ofwv: 98 });
    Realm.create('DevWarranties', { idx: 1, uid: 1, spd: 1, sst: 1, sed: 1 });
    Realm.create('DevSubscriptions', { idx: 1, uid: 1, did: 1, spd: 1, sst: 1, sed: 1 });
  });
  sync(500, true);
}

describe('a sync record', () => {
  test.each([
    ['older than what the phone has', 400, []],
    ['newer', 501, ['fetchData']],
    ['without a time', 0, ['fetchData']],
  ])('%s', (_age, msync, expected) => {
    fill();
    sync(msync);
    expect(requests()).toEqual(expected);
  });

  it('is kept whole when the phone has its change already', () => {
    sync(700, true);
    expect(requests()).toEqual([]);
    expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.MSYNC)).toEqual({
      msync: 700,
      dontFetch: true,
    });
  });

  describe('of an own change hides none of another phone', () => {
    const report = (isOnline: boolean) => EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, isOnline);
    const point = () => StaticData.instance.realmMsyncTS;
    beforeEach(fill);

    it('that is still awaited, also over the next connection', () => {
      sync(600);
      sync(700, true);
      report(false);
      report(true);
      sync(800, true);
      expect(point()).toBe(500);
      sync(800);
      receive({ msync: { msync: 800 } });
      sync(900, true);
      expect(point()).toBe(900);
    });

    it('that was made after the bundle on its way', () => {
      sync(600);
      sync(650);
      receive({ msync: { msync: 600 } });
      sync(700, true);
      expect(point()).toBe(600);
      receive({ msync: { msync: 700 } });
      expect(point()).toBe(700);
    });

    it('that was made while this one was offline', () => {
      report(true);
      sync(700, true);
      expect(point()).toBe(500);
      sync(500);
      sync(700, true);
      expect(point()).toBe(700);
    });
  });

  it('fetches what is missing once for gaps that may stay', () => {
    fill();
    Realm.write(() => {
      Realm.delete(Realm.objects('DevWarranties'));
      Realm.objects('Device').update('ofwv', null);
    });
    for (let i = 0; i < 4; i++) {
      sync(400);
      receive({});
    }
    expect(requests()).toEqual(['fetchData', 'fetchData']);
  });

  it('asks for data plans until the server has answered, also that there are none', () => {
    fill();
    Realm.write(() => Realm.delete(Realm.objects('DevSubscriptions')));
    const ask = () => {
      sync(400);
      return requests().length;
    };
    expect(ask()).toBe(1);
    // The answer is lost with the connection.
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, false);
    expect(ask()).toBe(2);
    receive({});
    expect(ask()).toBe(2);
  });
});

describe('the gate', () => {
  it('lets one request out at a time', () => {
    sync(1);
    sync(2);
    expect(requests()).toHaveLength(1);
    receive({});
    sync(3);
    expect(requests()).toHaveLength(2);
  });

  it('opens again when nothing could be sent, and when the connection is lost', () => {
    sendJson.mockReturnValueOnce(false);
    sync(1);
    sync(2);
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, false);
    sync(3);
    expect(requests()).toHaveLength(3);
  });

  it('opens again when the answer stays away for 30 seconds', () => {
    vi.useFakeTimers();
    sync(1);
    vi.advanceTimersByTime(29_900);
    sync(2);
    expect(requests()).toHaveLength(1);
    vi.advanceTimersByTime(100);
    sync(3);
    expect(requests()).toHaveLength(2);
    vi.useRealTimers();
  });

  it('opens again even when a listener fails', () => {
    sync(1);
    EE.addEventListener(EVENT_TYPES.STATIC_DATA_FETCHED, () => {
      throw new Error('a screen');
    });
    expect(() => receive({})).toThrow('a screen');
    sync(2);
    expect(requests()).toHaveLength(2);
  });
});

describe('a bundle', () => {
  it('goes to its destinations in their order, and a failing one stops no other', () => {
    const seen: unknown[] = [];
    const note =
      (name: string) =>
      (value: unknown): void => {
        seen.push([name, value]);
      };
    staticReceivers.plug({
      documents: note('documents'),
      devReview: note('devReview'),
      bikes: () => {
        throw new Error('no vehicles today');
      },
      userDetails: note('userDetails'),
    });
    const onFetched = vi.fn();
    EE.addEventListener(EVENT_TYPES.STATIC_DATA_FETCHED, onFetched);
    const user = { idx: 1 };
    receive({ bikes: [], msync: { msync: 9 }, userDetails: [user], greetings: ['Hi'] });
    expect(seen).toEqual([
      ['userDetails', [user]],
      ['devReview', undefined],
      ['documents', undefined],
    ]);
    expect(logException).toHaveBeenCalledExactlyOnceWith('static data: bikes', expect.any(Error));
    expect(onFetched).toHaveBeenCalledOnce();
    expect(hasTriggered(REALM_KEY_VALUE_KEYS.FS_FETCH_KEY)).toBe(true);
    expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.GREETINGS)).toEqual(['Hi']);
    // What has failed is fetched again.
    expect(StaticData.instance.realmMsyncTS).toBe(0);

    staticReceivers.plug({ bikes: () => {} });
    receive({ bikes: [], msync: { msync: 9 } });
    expect(StaticData.instance.realmMsyncTS).toBe(9);
  });

  it('keeps alerts with the details of their kind', () => {
    const alert = { vehIdArr: [7], ts: 5, spdLmt: 80, r: 50, clat: 26.9, spTyp: 1, img: '' };
    receive({
      triggersData: [
        { ...alert, idx: 1, typ: 1, title: 'Fast' },
        { ...alert, idx: 2, typ: 2, title: 'Home' },
        { ...alert, idx: 3, typ: 4, title: 'Parked' },
      ],
    });
    const triggers = Realm.objects('Triggers').toJSON();
    expect(triggers[0]).toMatchObject({ idx: 1, nm: 'Fast', vids: [7], ts: 5, typ: 1 });
    expect(triggers.map(({ meta }) => JSON.parse(meta))).toEqual([
      { spdLmt: 80 },
      { r: 50, clat: 26.9 },
      { ts: 5, spTyp: 1 },
    ]);
    receive({ triggersData: [] });
    expect(Realm.objects('Triggers')).toHaveLength(0);
  });

  it('flattens paired phones, and keeps links under the names that they come with', () => {
    const phone = { idx: 5, uid: 1, did: 1, pairTs: 1, uuid: 'u', nm: 'A' };
    receive({
      pairedDevices: [{ ...phone, dd: { nm: 'B', mac: 'X' } }],
      staticLinks: { VEHICLE_PREFIX: 'https://pictures', BILLS_PREFIX: 'https://bills' },
    });
    expect(Realm.objects('PairedDevices').toJSON()).toEqual([{ ...phone, nm: 'B', mac: 'X' }]);
    expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.BILLS_PREFIX)).toBe('https://bills');
  });
});

describe('dynamic data', () => {
  it('are asked for on every connection', () => {
    for (const isOnline of [true, false, true]) {
      EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, isOnline);
    }
    expect(requests()).toEqual(['getDynamicData', 'getDynamicData']);
  });

  it('bring the pings with the positions, and a sync record like any other', () => {
    const onLastSeen = vi.fn();
    dynamicReceivers.plug({ lastSeen: (seen, { lastPing }) => onLastSeen(seen, lastPing) });
    const ping = { vid: 7, ts: 1 };
    EE.emitEvent(EVENT_TYPES.DYNAMIC_DATA, { lastPing: [ping] });
    expect(onLastSeen).not.toHaveBeenCalled();
    EE.emitEvent(EVENT_TYPES.DYNAMIC_DATA, {
      lastSeen: [ping],
      lastPing: [ping],
      msyncTS: { msync: 8, dontFetch: true },
    });
    expect(onLastSeen).toHaveBeenCalledExactlyOnceWith([ping], [ping]);
    expect(StaticData.instance.realmMsyncTS).toBe(8);
  });
});
