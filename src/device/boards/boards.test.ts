/*
 * Runs both boards against a simulated radio and a fake clock. A test creates a tracker with
 * boardOf, scripts the lines of the board with talk or directly on radio, calls a method and lets
 * time go by with pass; then it compares what was sent and what the callbacks got. Most commands
 * are checked from one table, after which come the life of a link, the challenge, permissions,
 * scanning and the calibrations of lean angle and engine. Before each test the radio is reset, and
 * after it the links are closed.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { Bluetooth } from '../../host';
import * as platform from '../../platform';
import { Realm } from '../../store';
import { startWithoutServers } from '../../testing';
import { Devices } from '../../vehicles';
import { closeLinks } from '../bluetooth/BluetoothTransport';
import { RECORDING_TYPES, type RecordingType } from '../calibration';
import { radio, resetRadio } from '../testing';
import { getProtocols } from './getProtocols';
import type { Board } from './types';

/**
 * The older board expects it in front of each command; for the newer one it only goes into the
 * digest.
 */
const KEY = 'secret-7';
/**
 * Counts up from 100, so the number has three digits and completes the nine of the address below
 * to twelve: 101 gives 02a1b2c33101.
 */
let tracker = 100;

/** A tracker of its own for each test, so that no link is left from the one before. */
function boardOf(more: object): Board {
  const idx = ++tracker;
  const record = { idx, vid: 7, imei: idx, cyp: KEY, mac: `02a1b2c33${idx}`, soc: 3 };
  // The overrides come last, so a test can replace any default, for example with mac: null.
  Realm.write(() => Realm.create('Device', { ...record, ...more }));
  return getProtocols(Realm.objectForPrimaryKey('Device', idx))!;
}
/**
 * 61 is the first firmware tested as newer, 60 the last as older. Either of the two version fields
 * can make a board newer, as the test of getProtocols shows.
 */
const boards = { newer: () => boardOf({ fwv: 61 }), older: () => boardOf({ fwv: 60, ofwv: 60 }) };

/** The newer board lets this phone in; `answers` says the rest, by the beginning of a command. */
function talk(answers: Readonly<Record<string, readonly string[]>> = {}) {
  // Sent as soon as the link opens; the newer board's handshake waits for it.
  radio.greeting = ['#solve 5a'];
  radio.answers = (text) => {
    // Comes before the lookup, so a test needn't script the handshake.
    if (text.startsWith('#solved')) return ['#solve success'];
    // The first matching beginning wins, so a longer one has to stand before a shorter one that it
    // starts with. A command without a match gets no answer and runs into its time limit.
    const [, lines] = Object.entries(answers).find(([start]) => text.startsWith(start)) ?? [];
    return lines;
  };
}

beforeEach(() => {
  // The clock is replaced first, so that timers started by the setup are fake as well.
  vi.useFakeTimers();
  startWithoutServers();
  resetRadio();
});
afterEach(() => {
  // Done while the clock is still fake, as the links were opened under it.
  closeLinks();
  vi.useRealTimers();
});
/**
 * The async variant also lets promises settle between timers, which the queued commands need to
 * move on.
 */
const pass = (ms = 100) => vi.advanceTimersByTimeAsync(ms);

it('picks the board by its firmware, and the kind of link by its chip', () => {
  expect(getProtocols(undefined)).toBeUndefined();
  expect(boardOf({ fwv: 61 }).connectDirectly).toBeDefined();
  expect(boardOf({ fwv: 3, ofwv: 61 }).connectDirectly).toBeDefined();
  expect(boardOf({ fwv: 60, ofwv: 60 }).connectDirectly).toBeUndefined();
  expect(boardOf({ soc: 3 }).btInstance.isBle).toBe(true);
  expect(boardOf({ soc: 2 }).btInstance.isBle).toBe(false);
});

type Deed = (board: Board, callback: (...result: unknown[]) => void) => void;
interface Case {
  does: Deed;
  /** Each command with its answer, in order. */
  talk: readonly (readonly [string, string])[];
  /**
   * The arguments of the one call that the callback has to get.
   */
  gives: readonly unknown[];
}
/**
 * The second exchange of a setting that has to be saved. Its answer is a notice, which only some
 * commands accept.
 */
const saved = ['#conf_save', '#conf_save cmd_status=OK'] as const;
/**
 * What a callback gets when an answer came but was not fit.
 */
const WRONG = ['Invalid message'];

/**
 * The talk of a case serves twice: as the script of the radio and as the exact list of commands
 * expected, so a superfluous or missing save makes the case fail.
 */
const CASES: Readonly<Record<keyof typeof boards, Readonly<Record<string, Case>>>> = {
  newer: {
    'locks the engine': {
      does: (board, callback) => board.changeRelay(1, callback),
      talk: [['#conf_set OUT_CNF DOUT_1=1', '#conf_set OUT_CNF DOUT_1=1,17'], saved],
      gives: [undefined, { rlys: '1', rlyc: '17' }],
    },
    'takes a notice for no answer': {
      // The line has the key DOUT_1 but is a notice, so the change fails and no save follows.
      does: (board, callback) => board.changeRelay(0, callback),
      talk: [['#conf_set OUT_CNF DOUT_1=0', '#conf_set cmd_status=FAIL DOUT_1']],
      gives: WRONG,
    },
    'reads the lock': {
      does: (board, callback) => board.getRelaySettings(callback),
      talk: [['#conf_get OUT_CNF DOUT_1', '#conf_get OUT_CNF DOUT_1=0,3']],
      gives: [undefined, { rlys: '0', rlyc: '3' }],
    },
    'goes online': {
      does: (board, callback) => board.changeDeviceState(1, callback),
      talk: [['#conf_set DEV_CFG opr_mode=ONLINE', '#conf_set DEV_CFG opr_mode=ONLINE'], saved],
      gives: [undefined, 'ONLINE'],
    },
    'is offline': {
      does: (board, callback) => board.getDeviceState(callback),
      talk: [['#conf_get DEV_CFG opr_mode', '#conf_get DEV_CFG opr_mode=OFFLINE']],
      gives: [undefined, { dstate: 0 }],
    },
    'forgets its lean angle': {
      does: (board, callback) => board.removeCalibration(callback),
      talk: [['#conf_set TLT_CFG is_calibrated=0', '#conf_set TLT_CFG is_calibrated=0'], saved],
      gives: [undefined, '0'],
    },
    'leaves the phone': {
      // The record is empty because "=1" belongs to the command word, which parseData drops.
      does: (board, callback) => board.unpairDevice?.(callback),
      talk: [['#pan_disc 1', '#pan_disc=1']],
      gives: [undefined, {}],
    },
  },
  older: {
    'locks the engine': {
      does: (board, callback) => board.changeRelay(true, callback),
      talk: [[`${KEY}_RLYS_1_`, '[171]RLYS=1']],
      gives: [undefined, { rlys: '1' }],
    },
    'reads the lock': {
      // Both values come in one line, which is known by RLYC, the last field.
      does: (board, callback) => board.getRelaySettings(callback),
      talk: [[`${KEY}_RLYSETT_1_`, '[171]RLYS=1&RLYC=4']],
      gives: [undefined, { rlys: '1', rlyc: '4' }],
    },
    'misses half an answer': {
      // The line is recognised by RLYC and then rejected, since RLYS is missing.
      does: (board, callback) => board.getRelaySettings(callback),
      talk: [[`${KEY}_RLYSETT_1_`, 'RLYC=4']],
      gives: WRONG,
    },
    'goes offline': {
      // The older board's state stays a string, where the newer one gives a number.
      does: (board, callback) => board.changeDeviceState(0, callback),
      talk: [[`${KEY}_PMOD_0_`, 'PMOD=0']],
      gives: [undefined, { dstate: '0' }],
    },
    'forgets its lean angle': {
      does: (board, callback) => board.removeCalibration(callback),
      talk: [[`${KEY}_SCAL_0_`, '[1]SCAL=0']],
      gives: [undefined, '0'],
    },
  },
};

describe.each(['newer', 'older'] as const)('the %s board', (kind) => {
  it.each(Object.entries(CASES[kind]))('%s', async (_name, { does, talk: lines, gives }) => {
    talk(Object.fromEntries(lines.map(([text, answer]) => [text, [answer]])));
    const callback = vi.fn();
    // Nobody calls connectBt here: the first command opens the link itself.
    does(boards[kind](), callback);
    await pass();
    // The newer board's reply to the challenge is part of opening the link, so it is left out of
    // the comparison.
    expect(radio.sent.filter((text) => !text.startsWith('#solved'))).toEqual(
      lines.map(([text]) => text),
    );
    expect(callback).toHaveBeenCalledExactlyOnceWith(...gives);
  });

  // The first command has been sent and gets no answer, while the second still waits behind it.
  // Both have to hear of the end, or their callers would wait forever.
  it('tells that a link has ended to whoever waits, and starts anew after it', async () => {
    talk();
    const board = boards[kind]();
    const [first, second, third] = [vi.fn(), vi.fn(), vi.fn()];
    board.getRelaySettings(first);
    board.getDeviceState(second);
    await pass();
    radio.close(board.btInstance.address);
    await pass();
    for (const callback of [first, second]) {
      expect(callback).toHaveBeenCalledExactlyOnceWith('bt connection closed');
    }
    board.getRelaySettings(third);
    // Longer than a command may take, so the silence of the radio has become an error by now.
    await pass(6000);
    expect(third).toHaveBeenCalledExactlyOnceWith('No answer');
    // The third command has opened a link of its own after the first one was closed.
    expect(radio.attempts).toBe(2);
  });

  // Beside an error, true as second argument announces another attempt and false says that this
  // was the last.
  it('tries three times, a second apart', async () => {
    radio.connect = radio.fail;
    const board = boards[kind]();
    const callback = vi.fn();
    board.connectBt(true, callback);
    await pass(10_000);
    const error = { address: board.btInstance.address, message: 'gone' };
    expect(callback.mock.calls).toEqual([
      [error, true],
      [error, true],
      [error, false],
    ]);
    // Without retry there is a single attempt, and the callback gets the error alone.
    board.connectBt(false, callback);
    await pass(5000);
    expect(callback.mock.calls.slice(3)).toEqual([[error]]);
    // A new call starts counting afresh, so its first failure announces another attempt again.
    board.connectBt(true, callback);
    await pass();
    expect(callback).toHaveBeenLastCalledWith(error, true);
  });

  it('tries again when the phone says nothing at all', async () => {
    // The first attempt neither opens nor fails, so only the time limit can end it; the second one
    // opens normally.
    radio.connect = () => {
      radio.connect = radio.open;
    };
    talk();
    const callback = vi.fn();
    boards[kind]().connectBt(true, callback);
    await pass(30_000);
    expect(callback.mock.calls).toEqual([
      ['No answer', true],
      [undefined, true],
    ]);
  });

  // Without an error, true as second argument means that the link is up, and false that it is
  // lost. Two objects for one tracker share the link, so there is one attempt and both callbacks
  // hear the same.
  it('reports a link until it is lost, to every object for this tracker', async () => {
    talk();
    const board = boards[kind]();
    const other = getProtocols(board.device)!;
    const [callback, second] = [vi.fn(), vi.fn()];
    board.connectBt(true, callback);
    other.connectBt(true, second);
    await pass();
    expect(radio.attempts).toBe(1);
    radio.close(board.btInstance.address);
    await pass(5000);
    for (const { mock } of [callback, second]) {
      expect(mock.calls).toEqual([
        [undefined, true],
        [undefined, false],
      ]);
    }
  });

  // The first failure has announced another attempt, so the callback has to be told otherwise once
  // the link is given up.
  it('stays away once the link is given up', async () => {
    radio.connect = radio.fail;
    const board = boards[kind]();
    const callback = vi.fn();
    board.connectBt(true, callback);
    await pass();
    board.disconnectBt();
    await pass(5000);
    expect(radio.attempts).toBe(1);
    expect(callback.mock.lastCall?.[1]).not.toBe(true);
  });

  it('closes a link that the phone opens only after it was given up', async () => {
    talk();
    // Opens a second late, well after disconnectBt has been called.
    radio.connect = (address) => setTimeout(radio.open, 1000, address);
    const board = boards[kind]();
    const other = getProtocols(board.device)!;
    const [callback, second] = [vi.fn(), vi.fn()];
    board.connectBt(true, callback);
    other.connectBt(true, second);
    await pass();
    board.disconnectBt();
    await pass();
    // Giving up through one object also ends the wait of the other one for the same tracker.
    expect(second).toHaveBeenCalledExactlyOnceWith(undefined, false);
    // Watched only from here on, so what counts is the closing of the late link, not the giving up
    // before it.
    const close = vi.spyOn(board.btInstance.btNative, 'Disconnect');
    await pass(30_000);
    expect(close).toHaveBeenCalledExactlyOnceWith(board.btInstance.address);
    expect(board.btInstance.isConnected).toBe(false);
    // The link did open for a moment, but nobody may be told that it was usable.
    expect(callback.mock.calls.flat()).not.toContain(true);
    close.mockRestore();
  });
});

describe('the challenge of the newer board', () => {
  // Opens a link with the given challenge and confirmation, then tries a command on it. It returns
  // what both callbacks got, so a test sees the link and its use side by side.
  const connect = async (confirmation: string, challenge = '#solve 5a') => {
    radio.greeting = [challenge];
    radio.answers = (text) => (text.startsWith('#solved') ? [confirmation] : undefined);
    const board = boards.newer();
    const [callback, command] = [vi.fn(), vi.fn()];
    board.connectBt(true, callback);
    await pass(5000);
    board.getRelaySettings(command);
    await pass(5000);
    return { link: callback.mock.calls, command: command.mock.calls };
  };

  it('is answered with a digest, and never with the key', async () => {
    await connect('#solve success');
    // HMAC-SHA256 of "5a" with "secret-7".
    const { createHmac } = await import('node:crypto');
    // Computed with Node's own crypto, independently of the code under test, from the same
    // challenge and key.
    const digest = createHmac('sha256', KEY).update('5a').digest('hex');
    expect(radio.sent[0]).toBe(`#solved ${digest}`);
    expect(radio.sent.join()).not.toContain(KEY);
  });

  // The refusal is final: although retry is on, the callback gets the error without a second
  // argument. A later command fails too, and never reaches the board.
  it.each(['solve failed', '#solve failed'])('ends every wait with "%s"', async (refusal) => {
    const { link, command } = await connect(refusal);
    expect(link).toEqual([['Auth failed']]);
    expect(command).toEqual([['Auth failed']]);
    expect(radio.sent.every((text) => text.startsWith('#solved'))).toBe(true);
  });

  // Neither an unknown confirmation nor a greeting without a challenge is an error, so the
  // callback gets false and no message. A command sent afterwards is refused all the same.
  it('leaves the link unusable when nobody confirms it', async () => {
    expect(await connect('#solve later')).toEqual({
      link: [[undefined, false]],
      command: [['Auth failed']],
    });
    expect((await connect('', '#solve')).link).toEqual([[undefined, false]]);
  });
});

it('asks for devices nearby, and goes on when it may', async () => {
  talk();
  // The user says no the first time and yes the second.
  const answers = [false, true];
  vi.spyOn(platform, 'requestBluetoothPermission').mockImplementation(async () => answers.shift()!);
  const { tellBluetooth } = await import('../../host/bluetooth/events');
  // Denies one attempt and then puts the normal behaviour in its place, so a granted permission
  // leads to a link.
  radio.connect = (address) => {
    radio.connect = radio.open;
    tellBluetooth('btMsg', { action: 'nearbyDenied', data: address });
  };
  const board = boards.newer();
  const callback = vi.fn();
  const permission = vi.fn();
  EE.addEventListener(EVENT_TYPES.BT_PERM_STATUS, permission);
  // Kept because the function replaces itself when it is called; the later parts of the test need
  // it again.
  const refuse = radio.connect;
  board.connectBt(true, callback);
  await pass(60_000);
  expect(callback.mock.calls).toEqual([['Bluetooth is not allowed']]);
  radio.connect = refuse;
  board.connectBt(true, callback);
  await pass(60_000);
  expect(callback).toHaveBeenLastCalledWith(undefined, true);
  expect(permission.mock.calls).toEqual([[false], [true]]);

  // Whoever has left meanwhile gets no link by a late yes.
  let allow = (_isGranted: boolean) => {};
  vi.mocked(platform.requestBluetoothPermission).mockReturnValue(
    new Promise((resolve) => {
      allow = resolve;
    }),
  );
  radio.connect = refuse;
  const left = boards.newer();
  left.connectBt(true, callback);
  await pass();
  // Counted after the denied attempt, so any further one would show.
  const { attempts } = radio;
  left.disconnectBt();
  // The yes comes after disconnectBt, and half a minute is left for an attempt that must not
  // follow.
  allow(true);
  await pass(30_000);
  expect(radio.attempts).toBe(attempts);
});

// The error comes without a second argument although retry is on, since another attempt couldn't
// help.
it('says at once that a tracker without an address can’t be reached', async () => {
  const callback = vi.fn();
  boardOf({ mac: null }).connectBt(true, callback);
  await pass();
  expect(callback.mock.calls).toEqual([['This device has no Bluetooth']]);
});

it('finds phones, and pairs with one', async () => {
  const found = '#bt_scan addr=02:D4 name=My_phone rssi=-48';
  // The notice between the device and the end must neither be reported as a device nor end the
  // scan.
  talk({
    '#bt_scan 1 30': [found, '#bt_scan cmd_status=BUSY', '#bt_scan done'],
    '#pan_conn 0x02D4': ['#pan_conn event=CONNECTING', '#pan_conn event=CONNECTED'],
  });
  const board = boards.newer();
  const [scan, pairing] = [vi.fn(), vi.fn()];
  board.startNearbyScan?.(30, scan);
  await pass();
  board.pairDevice?.('02:D4', pairing);
  await pass(60_000);
  expect(scan.mock.calls).toEqual([
    [undefined, undefined, { addr: ['02:D4'], name: ['My_phone'], rssi: ['-48'] }],
    [undefined, true, '#bt_scan done'],
  ]);
  // Each event is passed on as it comes, and the last one isn't reported twice.
  expect(pairing.mock.calls.map(([, { event }]) => event)).toEqual([['CONNECTING'], ['CONNECTED']]);
});

describe('the lean angle', () => {
  // Plays one reading after the other, with a spare 0 at the end. The flag is what the board says
  // about an earlier calibration.
  const calibrate = async (angles: readonly number[], flag = '0') => {
    const left = [...angles, 0];
    talk({
      '#conf_get TLT_CFG': [`#conf_get TLT_CFG is_calibrated=${flag}`],
      '#conf_set TLT_CFG': ['#conf_set TLT_CFG is_calibrated=1'],
      '#conf_save': ['#conf_save'],
      '#tilt_cal': ['#tilt_cal TLT_CFG'],
    });
    const { answers } = radio;
    radio.answers = (text) =>
      text === '#rpt_get IMU_RPT angle'
        ? ['#rpt_get cmd_status=OK', `#rpt_get IMU_RPT angle=${left.shift()}`]
        : answers(text);
    const board = boards.newer();
    const [callback, refused] = [vi.fn(), vi.fn()];
    board.tiltCalib(callback);
    // A second start while the first is still running is refused and must not disturb it.
    board.tiltCalib(refused);
    await pass(15_000);
    expect(refused).toHaveBeenCalledExactlyOnceWith('Calibration in progress already');
    return callback.mock.calls;
  };

  // The 3 is bad but lies outside the last five of ten readings, so it does no harm, while 1.9
  // within them still counts as good.
  it('is calibrated when the last five are good', async () => {
    const calls = await calibrate([0.5, 3, 0.1, 0.2, 0.3, 0.4, 1.9, 0, 1, 1.5]);
    // Ten readings and the result.
    expect(calls).toHaveLength(11);
    expect(calls[9]).toEqual([
      undefined,
      { currAngle: '1.5', totalCounter: 10, currCounter: 9, validCount: 7 },
    ]);
    expect(calls[10]).toEqual([undefined, '1']);
  });

  it('is not while the vehicle moves, or has been already', async () => {
    // The last reading is 2, which is too much, although the nine before it are good.
    const moved = await calibrate([0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 2]);
    expect(moved.at(-1)).toEqual(['Unable to calibrate because the vehicle is moving']);
    // The -1 is the sixth of ten and thus the earliest of the last five, so it still spoils the
    // result.
    expect((await calibrate([0, 0, 0, 0, 0, -1, 0, 0, 0, 0])).at(-1)).toEqual(moved.at(-1));
    // A board that is calibrated already is refused before any reading is reported.
    expect(await calibrate([], '1')).toEqual([
      ['Device already calibrated, remove calibration first'],
    ]);
  });
});

describe.each(['newer', 'older'] as const)('the engine, by the %s board', (kind) => {
  let voltage = 0;
  // Added to the voltage with each reading: 2 lets it rise, -2 lets it fall.
  let step = 2;
  // Starts a calibration and lets 62 seconds go by with a rising voltage. The test then turns the
  // step round to play the other state of the engine.
  const calibrate = async (offset = '12', type?: RecordingType) => {
    voltage = 1800;
    step = 2;
    talk({
      '#conf_get IGN_CFG': [`#conf_get IGN_CFG mode=DIN_1 adc_val=1 adc_buff=${offset}`],
      '#conf_set IGN_CFG mode': ['#conf_set IGN_CFG mode=VIN'],
      '#conf_save': ['#conf_save'],
      [`${KEY}_IGNL`]: ['anything'],
    });
    const { answers } = radio;
    radio.answers = (text) => {
      // Matches only where a value follows, so writing the threshold is answered with an echo,
      // while the request for a reading goes on to the next check.
      const threshold = /adc_val=(.*)/.exec(text)?.[1];
      if (threshold) return [`#conf_set IGN_CFG adc_val=${threshold}`];
      if (text === '#rpt_get IGN_RPT adc_val') {
        voltage += step;
        return [`#rpt_get IGN_RPT adc_val=${voltage}`];
      }
      if (text !== `${KEY}_IGNSETT_1_`) return answers(text);
      voltage += step;
      return [`[1]ADCV=${voltage}&IGNB=${offset}&IGNL=1`];
    };
    const board = boards[kind]();
    const callback = vi.fn();
    board.initEngineCalibration(callback);
    // Set before any time goes by, so the type holds from the first reading.
    if (type !== undefined) board.setEngineRecordingType(type);
    await pass(62_000);
    // A function and not a list, because more calls arrive after this has returned.
    return { board, callback, ready: () => callback.mock.calls.filter(([name]) => name === READY) };
  };
  const READY = 'calculation_ready';

  it('is learnt, written to the board and told to the server', async () => {
    const save = vi.spyOn(Devices.instance, 'saveAdcValue');
    const { board, ready } = await calibrate();
    // The voltage now falls, which gives the calibration its second state to compare with.
    step = -2;
    await pass(65_000);
    const [[, { calibrationPoint }]] = ready() as [[string, { calibrationPoint: number }]];
    // Reported twice: first when the point is found, then when it has been written, with the error
    // of writing in third place, undefined here.
    expect(ready()).toEqual([
      [READY, expect.anything()],
      [READY, expect.anything(), undefined],
    ]);
    // Both boards subtract the offset of 12 before the threshold is saved.
    expect(save).toHaveBeenCalledExactlyOnceWith(board.device.idx, calibrationPoint - 12);

    board.stopEngineCalibration();
    const { length } = radio.sent;
    await pass(10_000);
    // A request that was already under way may still show up, but no new round starts.
    expect(radio.sent.length).toBeLessThanOrEqual(length + 1);
  });

  // "none" makes the difference NaN. The point is still reported, but writing it fails before a
  // command is sent.
  it('is not written with an offset that is no number', async () => {
    const { ready } = await calibrate('none');
    step = -2;
    await pass(65_000);
    expect(ready()).toEqual([
      [READY, expect.anything()],
      [READY, expect.anything(), 'Invalid message'],
    ]);
    expect(radio.sent.join()).not.toContain('NaN');
  });

  // With the default type one change of state is seen; when only the stopped engine is recorded,
  // none may be reported, not even for the first readings.
  it('is only looked at for what is recorded, from the very beginning', async () => {
    const changes = async (type?: RecordingType) => {
      const { board, callback } = await calibrate('12', type);
      board.stopEngineCalibration();
      return callback.mock.calls.filter(([name]) => name === 'engine_state_changed').length;
    };
    expect(await changes()).toBe(1);
    expect(await changes(RECORDING_TYPES.ENGINE_OFF)).toBe(0);
  });

  it('is asked for once more when a reading doesn’t come', async () => {
    const { board, callback } = await calibrate();
    const { answers } = radio;
    const { length } = callback.mock.calls;
    // The board falls silent for two seconds, so at least one reading is missed.
    radio.answers = () => undefined;
    await pass(2000);
    radio.answers = answers;
    await pass(2000);
    expect(callback.mock.calls.length).toBeGreaterThan(length);
    // An error would come as a single argument, so two of them show that readings go on.
    expect(callback.mock.lastCall).toHaveLength(2);
    board.stopEngineCalibration();
  });

  it('is given up with the link, and begins anew', async () => {
    const { board, callback } = await calibrate();
    radio.close(board.btInstance.address);
    await pass(5000);
    expect(callback).toHaveBeenLastCalledWith('bt connection closed');
    const again = vi.fn();
    board.initEngineCalibration(again);
    await pass(500);
    // The count starts at 1 again, so nothing from the lost calibration is carried over.
    expect(again.mock.calls[0]?.[1].calibrationData.dataCount).toBe(1);
    board.stopEngineCalibration();
  });
});

it('tells how its lock is also when that could not be saved', async () => {
  // conf_save is left without an answer, so the relay switches but saving runs out of time.
  talk({ '#conf_set OUT_CNF': ['#conf_set OUT_CNF DOUT_1=1,17'] });
  const callback = vi.fn();
  boards.newer().changeRelay(1, callback);
  await pass(6000);
  expect(callback).toHaveBeenCalledExactlyOnceWith('No answer', { rlys: '1', rlyc: '17' });
});

it.each(['older', 'newer'] as const)(
  'an %s one is not locked long after it was wished',
  async (name) => {
    talk({});
    const board = boards[name]();
    const callback = vi.fn();
    // Gets no answer and so holds the queue, with the lock waiting behind it.
    board.getRelaySettings(vi.fn());
    board.changeRelay(1, callback);
    await pass(1000);
    // The phone sleeps, and its timers with it.
    vi.setSystemTime(Date.now() + 600_000);
    await pass(10_000);
    // Covers the lock command of both boards: RLYS_1 for the older and DOUT_1=1 for the newer.
    expect(radio.sent.filter((text) => /RLYS_1|DOUT_1=1/.test(text))).toEqual([]);
    expect(callback).toHaveBeenCalledExactlyOnceWith('No answer');
  },
);

it('unpairs the phone as well', async () => {
  talk({ '#pan_disc 1': ['#pan_disc=1'] });
  const board = boards.newer();
  board.unpairDevice?.(vi.fn());
  await pass();
  // The board's answer alone isn't enough; the phone has to drop its side of the bond too.
  expect(Bluetooth.unpairDevice).toHaveBeenCalledWith(board.btInstance.address);
});
