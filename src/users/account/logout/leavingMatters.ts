import { Outlet } from '../../../base/Outlet';
import { CL } from '../../../base/services';
import { getLoaderInstance } from '../../../net';

/** What a feature has at stake when its user logs out. */
interface LeavingMatter {
  /** Ends and sends what still waits, while there is a session. The user has agreed to leave. */
  settle?(): Promise<void>;
  /**
   * A sentence for the question whether to log out, with numbers: what ends, or is lost, if the user
   * leaves now. Nothing when nothing is at stake.
   */
  warning?(): string | undefined;
}

/** Asked before the session is given up; `leavingChores` come once it is over. */
export const leavingMatters = new Outlet<Record<string, LeavingMatter>>();

const noteFailure = (error: unknown) => CL.logException('What waits at a log-out', error);

/** What the user has to know before leaving. */
export const warnings = (): string[] =>
  leavingMatters.all().flatMap((matter) => {
    try {
      return matter.warning?.() ?? [];
    } catch (error) {
      noteFailure(error);
      return [];
    }
  });

/** Has everything ended and sent that can be. Nobody waits for it longer than for a request. */
export const settleMatters = (): Promise<void> =>
  new Promise((resolve) => {
    const work = leavingMatters.all().map(async (matter) => {
      try {
        await matter.settle?.();
      } catch (error) {
        noteFailure(error);
      }
    });
    getLoaderInstance().during(
      (onEnd) => {
        Promise.all(work).then(() => onEnd({ status: 200, response: '' }));
      },
      () => resolve(),
    );
  });
