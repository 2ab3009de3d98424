import { Outlet } from '../../../base/Outlet';
import { CL, WS_ONLINE } from '../../../base/services';
import { within } from '../../../host/within';
import { getLoaderInstance, untilOnline } from '../../../net';
import { areServersThere } from './areServersThere';

/** What ends, or is lost, if the user leaves now. */
interface Loss {
  /** A sentence for the question whether to log out, with numbers. */
  text: string;
  /** Of how many things; the user is asked once more only when these have become more. */
  count: number;
}

/** What a feature has at stake when its user logs out. */
interface LeavingMatter {
  /** Ends and sends what still waits, while there is a session. The user has agreed to leave. */
  settle?(): Promise<void>;
  /** Nothing when nothing is at stake. */
  warning?(): Loss | undefined;
}

/** Asked before the session is given up; `leavingChores` come once it is over. */
export const leavingMatters = new Outlet<Record<string, LeavingMatter>>();

const noteFailure = (error: unknown) => CL.logException('What waits at a log-out', error);

type Losses = ReadonlyMap<LeavingMatter, Loss>;

/** What the user has to know before leaving. */
export function losses(): Losses {
  const found = new Map<LeavingMatter, Loss>();
  for (const matter of leavingMatters.all()) {
    try {
      const loss = matter.warning?.();
      if (loss) found.set(matter, loss);
    } catch (error) {
      noteFailure(error);
    }
  }
  return found;
}

export const isMore = (now: Losses, told: Losses): boolean =>
  [...now].some(([matter, { count }]) => count > (told.get(matter)?.count ?? 0));

/** By then one that has died without a word is found out. */
const SILENCE = 10_000;

/** Most of what waits goes over the connection, which may be down for a moment. */
async function untilReached(): Promise<void> {
  // Only an answer proves that there still is one.
  if (WS_ONLINE) await within(SILENCE, areServersThere('tunnel'));
  await untilOnline();
}

/** Has everything ended and sent that can be. Nobody waits for it longer than for a request. */
export const settleMatters = (): Promise<void> =>
  new Promise((resolve) => {
    const online = untilReached();
    const work = leavingMatters.all().map(async (matter) => {
      await online;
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
