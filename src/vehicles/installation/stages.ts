import { showToast } from '../../host';
import type { Answer } from '../../net';
import { Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { sendStage } from './api';

const { CURRENT_INST_STEP } = REALM_KEY_VALUE_KEYS;

export interface StageReport {
  vid: number;
  stage: number;
  status: number;
  /** Also says so when the vehicle has been further. */
  shouldReset?: boolean;
  calibSkipTyp?: number;
}

/** Tells the server how far an installation has come, unless it knows. */
export async function updateInstStage({ shouldReset, ...report }: StageReport): Promise<Answer> {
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
  const answer = await updateInstStage({ vid, stage, status: 1, ...more });
  if (!answer.ok) {
    showToast(answer.text, true);
    return false;
  }
  // A stage that is taken back comes next again.
  Realm.setKeyValue(CURRENT_INST_STEP(vid), more.shouldReset ? stage : stage + 1);
  return true;
}
