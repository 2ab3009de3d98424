import { afterEach, expect, it, vi } from 'vitest';
import { driver, RECORDING_TYPES } from '.';

afterEach(driver.stopEngineCalibration);

function start() {
  const events: unknown[][] = [];
  driver.startEngineCalibration((...event) => events.push(event));
  /** Reports a voltage that changes by `step` with each of `count` readings, and gives what was told. */
  const feed = (from: number, step: number, count: number) => {
    events.length = 0;
    for (let i = 0; i < count; i++) driver.reportData({ ADCV: `${from + step * i}` });
    return events.map(([name]) => name);
  };
  return { events, feed };
}
const UP = 'data_updated';
const FLAT = 'invariable_voltage';
const CHANGE = 'engine_state_changed';

it('tells starts and stops of the engine, and a voltage that says nothing', () => {
  const { events, feed } = start();
  expect(feed(1800, 0, 19)).toEqual(Array(19).fill(UP));
  expect(feed(1800, 0, 10)).toEqual(Array(10).fill(UP));
  expect(feed(1800, 0, 2)).toEqual([FLAT, FLAT]);
  expect(feed(1830, 2, 8)).toContain(CHANGE);
  expect(events.find(([name]) => name === CHANGE)).toEqual([CHANGE, 1]);
  feed(1846, 2, 20);
  expect(feed(1880, -2, 20).filter((name) => name === CHANGE)).toHaveLength(1);
  expect(events.find(([name]) => name === CHANGE)).toEqual([CHANGE, 0]);
});

it('takes no plunge for a stop', () => {
  const { feed } = start();
  feed(2000, 0, 20);
  const before = driver.getDataStatus();
  // The sixteenth flat reading leaves the window still quiet; a drop of more than 4 per cent does not.
  expect(feed(1800, 0, 1)).toEqual([UP]);
  expect(driver.getDataStatus()).toMatchObject({ engineOffCount: 0 });
  expect(before).toMatchObject({ engineOffCount: 0, dataCount: 20 });
  feed(1800, 0, 1);
  expect(driver.getDataStatus()).toMatchObject({ engineOffCount: 1 });
});

it('looks only for what is being recorded', () => {
  const { feed } = start();
  driver.setRecordingType(RECORDING_TYPES.ENGINE_ON);
  feed(2000, -3, 40);
  expect(driver.getDataStatus()).toMatchObject({ engineOnCount: 0, engineOffCount: 0 });
  driver.setRecordingType(RECORDING_TYPES.ENGINE_OFF);
  feed(1900, 3, 40);
  expect(driver.getDataStatus()).toMatchObject({ engineOnCount: 0 });
  expect(driver.setRecordingType(7 as never)).toBe('Invalid recording type');
});

it('gives its result once, between the two voltages', () => {
  const { events, feed } = start();
  feed(1800, 2, 60);
  expect(driver.calculate()).toBe('Insufficient data to calculate');
  feed(1918, -2, 60);
  const [, result] = events.find(([name]) => name === 'calculation_ready')!;
  expect(result).toEqual(driver.calculate());
  expect(result).toEqual({
    calibrationPoint: expect.any(Number),
    highVoltWeight: expect.any(Number),
    lowVoltWeight: expect.any(Number),
    avgHighVoltage: 1889,
    avgLowVoltage: 1829,
  });
  const { calibrationPoint } = result as { calibrationPoint: number };
  expect(calibrationPoint).toBeGreaterThan(1829);
  expect(calibrationPoint).toBeLessThan(1889);
  expect(driver.getDataStatus()).toMatchObject({
    dataCount: 120,
    dataCountPercent: 100,
    canCalculate: true,
  });
  expect(feed(1800, 2, 60)).not.toContain('calculation_ready');
});

it('reads lines of the older board, and says what it cannot use', () => {
  expect(driver.reportData({ ADCV: 1 })).toBe('Engine calibration is off');
  const listener = vi.fn();
  driver.startEngineCalibration(listener);
  expect(driver.reportData()).toBe('Invalid data provided');
  expect(driver.reportData({ IGNB: 1 })).toBe('ADCV not found in data');
  expect(driver.reportData('[171')).toBeUndefined();
  expect(driver.reportData('[171]')).toBeUndefined();
  expect(listener).not.toHaveBeenCalled();
  driver.reportData('[171]ADCV=1801&IGNB=20');
  expect(listener).toHaveBeenCalledWith(
    UP,
    expect.objectContaining({ ignitionPingObj: { ADCV: '1801', IGNB: '20', ts: '171' } }),
  );
});
