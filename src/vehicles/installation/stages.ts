import { type Answer, didWork } from '../../net';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { trackerIn } from '../../store/trackers';
import { sendStage } from './api';

const { CONNECTING_IMEI, CURRENT_INST_STEP, UNTOLD_INST_STEP } = REALM_KEY_VALUE_KEYS;

/** The stages with which an installation begins: with a SIM card to pay for, or without. */
export const SIM = 0;
export const MAPPED = 1;

interface StageReport {
  vid: number;
  stage: number;
  status: number;
  /** Also says so when the vehicle has been further. */
  shouldReset?: boolean;
  calibSkipTyp?: number;
}

/** Notes that an installation can be taken up, whether the server hears of that now or later. */
export function noteBeginning(vid: number, stage: number): void {
  Realm.write(() => {
    Realm.setKeyValue(CURRENT_INST_STEP(vid), stage + 1);
    Realm.setKeyValue(UNTOLD_INST_STEP(vid), stage + 1);
  });
}

const isConnecting = (imei: unknown): boolean =>
  !!imei && Number(imei) === Realm.getValueFromKeyValue(CONNECTING_IMEI);

/** The same for a tracker of which only the server's list tells that it was connected. */
export function noteConnected(vid: number, imei: unknown): void {
  if (isConnecting(imei)) noteBeginning(vid, trackerIn(vid).sellsSim ? SIM : MAPPED);
}

/** Once its installation has begun, the same box is one that the user has had before. */
export function forgetConnecting(imei: unknown): void {
  if (isConnecting(imei)) Realm.setKeyValue(CONNECTING_IMEI, 0);
}

/** Tells the server of an installation whose beginning it has missed. */
export async function tellBeginning(vid: number): Promise<Answer> {
  const step = Realm.getValueFromKeyValue(UNTOLD_INST_STEP(vid));
  if (!step) return { ok: true, data: undefined };
  const answer = await sendStage({ vid, stage: step - 1, status: 1 });
  if (answer.ok) Realm.setKeyValue(UNTOLD_INST_STEP(vid), 0);
  return answer;
}

/** Tells the server how far an installation has come, unless it knows. */
export async function updateInstStage({ shouldReset, ...report }: StageReport): Promise<Answer> {
  const beginning = await tellBeginning(report.vid);
  if (!beginning.ok) return beginning;
  const step = Realm.getValueFromKeyValue(CURRENT_INST_STEP(report.vid)) ?? 0;
  if (step > report.stage && !shouldReset) return { ok: true, data: undefined };
  return sendStage({ ...report, reset: shouldReset });
}

/**
 * Records that a stage of an installation is done, so that it goes on behind it after a break. False
 * when it could not be recorded; the user has been told.
 */
export async function updateInstallationStage(
  vid: number,
  stage: number,
  more: Pick<StageReport, 'shouldReset' | 'calibSkipTyp'> = {},
): Promise<boolean> {
  if (!didWork(await updateInstStage({ vid, stage, status: 1, ...more }))) return false;
  // A stage that is taken back comes next again.
  Realm.setKeyValue(CURRENT_INST_STEP(vid), more.shouldReset ? stage : stage + 1);
  return true;
}
