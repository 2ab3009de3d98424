import { expect, it } from 'vitest';
import { CAL_EVENTS, ENGINE_STATES } from '../calibration';
import { beginAt, type Guide, progressOf, STEPS, thresholdOf, told } from './engine';

const { UPDATES, INVARIABLE_VOLTAGE, READY, ENGINE_STATE_CHANGE } = CAL_EVENTS;
const { ON } = ENGINE_STATES;

const update = (status: object, reading: object = {}) =>
  told(UPDATES, {
    calibrationData: { dataCount: 30, engineOnPercent: 0, engineOffPercent: 0, ...status },
    ignitionPingObj: { ADCV: 1800, ...reading },
  } as never);
type Change = (guide: Guide) => Guide;
const confirmed = (step: Guide['step'], ...changes: Change[]) =>
  changes.reduce((guide, change) => change(guide), { ...beginAt(step), isConfirmed: true });
const times = (count: number, change: Change) => Array.from({ length: count }, () => change);

it.each<[string, Guide['step'], Change[]]>([
  ['Waiting to assure engine is ON', 3, []],
  ['Waiting to assure engine is ON, filling data 8', 3, [update({ dataCount: 12 })]],
  ['So far, engine ON not detected', 3, times(6, update({}))],
  ['Engine voltage is not changing', 3, [...times(6, update({})), told(INVARIABLE_VOLTAGE)]],
  ['Collecting Engine On data', 3, [...times(9, update({})), told(ENGINE_STATE_CHANGE, ON)]],
  [
    'Lets go to next step',
    3,
    [told(ENGINE_STATE_CHANGE, ON), update({ engineOnPercent: 100, engineOffPercent: 60 })],
  ],
  ['Collecting Engine Off data', 4, [update({})]],
  ['Waiting for engine OFF, filling', 4, [told(ENGINE_STATE_CHANGE, ON), update({ dataCount: 9 })]],
  ['So far, engine OFF', 4, [told(ENGINE_STATE_CHANGE, ON), ...times(6, update({}))]],
  ['Lets go to previous step', 4, [update({ engineOffPercent: 100, engineOnPercent: 40 })]],
  [
    'Collecting remaining data 80%',
    4,
    [update({ engineOffPercent: 100, engineOnPercent: 100, dataCountPercent: 80 })],
  ],
])('says "%s"', (text, step, changes) => {
  expect(progressOf(confirmed(step, ...changes)).texts[0]).toContain(text);
});

it('ends once the tracker reports its new threshold, and when that fails', () => {
  const result = { calibrationPoint: 1812 } as never;
  const ready = confirmed(
    STEPS.engineOff,
    update({}, { IGNL: '1790', IGNB: '12' }),
    told(READY, result),
  );
  expect([ready.step, thresholdOf(ready)]).toEqual([STEPS.ready, undefined]);
  const written = update({}, { IGNL: '1800', IGNB: '12' })(ready);
  expect(thresholdOf(written)).toBe(1800);
  expect(told('bt connection closed')(written).step).toBe(STEPS.ready);
  expect(told('bt connection closed')(ready).step).toBe(STEPS.lost);
  expect(told(READY, result, 'No answer')(ready).step).toBe(STEPS.failed);
  expect(told('bt connection closed')(confirmed(STEPS.engineOn)).step).toBe(STEPS.lost);
});
