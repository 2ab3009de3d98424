import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { NativeBL } from '../../host';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { alertDialog, MC, startWithoutServers } from '../../testing';
import { Backup } from './Backup';

vi.mock('../../base/settings', async (original) => {
  const { settings } = await original<typeof import('../../base/settings')>();
  return { settings: { ...settings, buildKind: 'debug' } };
});

const LOADER = 'backuploader';
const DAY = 86_400_000;

const toldText = () => alertDialog.mock.lastCall?.[0].body?.text;
const report = (progress: object) => EE.emitEvent(EVENT_TYPES.RESTORE_PROGRESS, progress);

beforeEach(() => {
  vi.useFakeTimers();
  startWithoutServers();
  Backup.startInstance();
});
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  { answered: null, isComplete: false, goesOn: false, outcome: ['asked'] },
  { answered: null, isComplete: false, goesOn: true, outcome: ['asked'] },
  { answered: null, isComplete: true, goesOn: false, outcome: ['complete'] },
  { answered: 8, isComplete: true, goesOn: true, outcome: ['complete', 'went on'] },
  { answered: 6, isComplete: false, goesOn: true, outcome: ['went on'] },
  { answered: 6, isComplete: true, goesOn: false, outcome: ['asked'] },
])('offers a restore: %o', ({ answered, isComplete, goesOn, outcome }) => {
  if (answered)
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.RESTORE_PROMPT_TS, Date.now() - answered * DAY);
  const backup = Backup.startInstance();
  // That the phone has caught up with the servers says nothing of a backup.
  EE.emitEvent(isComplete ? EVENT_TYPES.BACKUP_RESTORE_DONE : EVENT_TYPES.TIMELINE_JOB_COMPLETED);
  const happened: string[] = [];
  MC.open.mockImplementation(() => happened.push('asked'));
  backup.showRestoreDialog(goesOn ? () => happened.push('went on') : undefined, () =>
    happened.push('complete'),
  );
  expect(happened).toEqual(outcome);
});

it('ends a restore a moment after the phone has reported the whole', () => {
  vi.spyOn(NativeBL, 'startRestore').mockImplementation(() => {});
  Backup.instance.selectedAccount = 'me';
  Backup.instance.onRestorePress();
  report({ percent: 100 });
  vi.advanceTimersByTime(900);
  expect(MC.close).not.toHaveBeenCalled();
  vi.advanceTimersByTime(100);
  expect(MC.close).toHaveBeenCalledWith(LOADER);
  expect(Backup.instance).toMatchObject({ stopRestore: true, restoreRunning: false });
  expect(Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.RESTORE_DONE_KEY)).toBe(true);
});

it.each([
  ['the phone says so', () => report({ hasFailed: true })],
  ['the phone falls silent', () => vi.advanceTimersByTime(120_000)],
])('does not wait for ever for a backup: %s', (_case, fail) => {
  const start = vi.spyOn(NativeBL, 'startBackup').mockImplementation(() => {});
  Backup.instance.startBackup();
  expect(start).toHaveBeenCalledWith([7]);
  report({ backupProgress: true, percent: 40 });
  fail();
  expect(MC.close).toHaveBeenCalledWith(LOADER);
  expect(toldText()).toMatch(/^The backup was not finished/);
});

it('says so when there is nothing to bring back', () => {
  vi.spyOn(NativeBL, 'startRestore').mockImplementation(() => {});
  Backup.instance.selectedAccount = 'me';
  for (const [progress, words] of [
    [{ hasFailed: true, hasNone: true }, /^There is no backup/],
    [{ hasFailed: true }, /Your backup is still there/],
  ] as const) {
    Backup.instance.onRestorePress();
    report(progress);
    expect(toldText()).toMatch(words);
  }
});

it('names every vehicle with a tracker or with rides of this phone, and never none', () => {
  startWithoutServers({ did: null });
  const start = vi
    .spyOn(NativeBL, 'startBackup')
    .mockReset()
    .mockImplementation(() => {});
  Backup.startInstance().startBackup();
  expect(start).not.toHaveBeenCalled();
  expect(MC.open).not.toHaveBeenCalled();
  expect(toldText()).toMatch(/^No rides are kept only on this phone/);
  Realm.write(() => Realm.create('LocalRides', { idx: 1, vid: 7 }));
  Backup.instance.startBackup();
  expect(start).toHaveBeenCalledWith([7]);
});
