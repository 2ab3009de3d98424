import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES, EventEmitter, type InfoBar } from '../../base/bus';
import { EE, provide } from '../../base/services';
import { EB, NativeBL, showToast } from '../../host';
import { Fabric } from '../../log';
import { ERROR_CODES } from '../../store/constants';
import { startWithVehicle } from '../../store/testing';
import { getCaptureInstance } from './Capture';
import type { CaptureRequest } from './startMessage';

vi.mock('../../host', async (real) => ({ ...(await real<object>()), showToast: vi.fn() }));

const VID = 7;
const DAY = new Date(2026, 5, 3).getTime() / 1000;
const RIDE = { sdt: DAY + 3600, vid: VID };
const REQUEST: CaptureRequest = {
  ...RIDE,
  name: 'To the lake',
  vehCap: 'hw',
  vehicleType: 2,
  rides: [{ ...RIDE, fromTs: RIDE.sdt, toTs: RIDE.sdt + 600 }],
};

/** A phone that makes videos as the test says. */
const renderer = { state: 'IDLE', data: undefined as CaptureRequest | undefined };
const start = vi.fn();
let bars: (string | undefined)[];
let bar: InfoBar;
let toggled: [boolean, object][];
let overlay: string;

const report = (percent: number) => EE.emitEvent(EVENT_TYPES.MC_PROGRESS, percent);

beforeEach(() => {
  startWithVehicle({ typ: 2 });
  provide({ EE: new EventEmitter(), CL: new Fabric() });
  [bars, toggled, overlay] = [[], [], 'granted'];
  Object.assign(renderer, { state: 'IDLE', data: undefined });
  start.mockReset().mockImplementation((data) => {
    Object.assign(renderer, { state: 'CAPTURING', data });
    EE.emitEvent(EVENT_TYPES.MC_STATE, renderer.state);
  });
  vi.spyOn(NativeBL, 'checkAndRequestOverlayPermission').mockImplementation((tell) =>
    tell(overlay as never),
  );
  vi.spyOn(EB, 'sendMessageToMC').mockImplementation((message) => {
    if (message.action === 'getstate') EE.emitEvent(EVENT_TYPES.MC_STATE, renderer.state);
    if (message.action === 'getCaptureData' && renderer.data) {
      const { sdt, vid } = renderer.data;
      EE.emitEvent(EVENT_TYPES.MC_DATA, { sdt, vid });
    }
    if (message.action === 'start') start(message.data);
  });
  EE.addEventListener(EVENT_TYPES.TOGGLE_INFOBAR, (shown) => {
    bar = shown;
    bars.push(shown.show ? shown.title?.text.replace(/.* /, '') : undefined);
  });
  EE.addEventListener(EVENT_TYPES.MC_TOGGLED, (...change) => toggled.push(change));
  getCaptureInstance(true);
});
afterEach(() => getCaptureInstance().deinit());

it('says how far a video is, from its start to its end, and leads back to its day', async () => {
  await getCaptureInstance().startCapture(REQUEST);
  report(57.8);
  await expect(getCaptureInstance().startCapture(REQUEST)).rejects.toBe(
    ERROR_CODES.CAPTURE_RUNNING,
  );
  expect(start).toHaveBeenCalledOnce();
  const opened = vi.fn();
  EE.addEventListener(EVENT_TYPES.NAVIGATE_DAILY_RIDE, opened);
  bar.button?.onPress();
  expect(opened).toHaveBeenCalledWith({ vid: VID, sdt: DAY });

  report(100);
  EE.emitEvent(EVENT_TYPES.MC_STATE, 'CAPTURE_DONE');
  expect(bars).toEqual(['0%', '57%', '100%', undefined]);
  expect(toggled).toEqual([
    [true, RIDE],
    [false, RIDE],
  ]);
});

it('takes up a video that was in the making before, and lets go of one that fails', () => {
  Object.assign(renderer, { state: 'CAPTURING', data: REQUEST });
  const { capturing } = getCaptureInstance(true);
  report(-1);
  expect([capturing, getCaptureInstance().capturing, bars.at(-1)]).toEqual([
    true,
    false,
    undefined,
  ]);
  expect(vi.mocked(showToast).mock.lastCall?.[0]).toMatch(/could not be made/);
  report(30);
  expect(toggled).toHaveLength(2);
});

it('starts nothing without the permission to draw over other applications', async () => {
  overlay = 'denied';
  const refusal = { id: ERROR_CODES.OVERLAY_DENIED, msg: 'denied' };
  await expect(getCaptureInstance().startCapture(REQUEST)).rejects.toMatchObject(refusal);
  expect(start).not.toHaveBeenCalled();
});

it('draws the speed and the marker of the vehicle that is shown', async () => {
  await getCaptureInstance().startCapture(REQUEST);
  const { windowArr, mwc, totalDurationMS, name } = start.mock.calls[0]![0];
  expect([windowArr[1].value, totalDurationMS, name]).toEqual([90, 45_000, 'To the lake']);
  expect(mwc.mcfg.uri).toMatch(/car/i);
});
