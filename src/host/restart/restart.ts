import { system } from '../phone/system';
import { keepIfRoom } from '../storage/keepIfRoom';
import { storage } from '../storage/storage';
import { showStopped } from './stopped';

const KEY = 'failures';
/** After so many failures within this time (ms) the next one stops the application. */
const LIMIT = 3;
const WINDOW = 30_000;
/** How long the hook may hold up a restart, in ms. */
const PATIENCE = 10_000;

let beforeRestart = async () => {};
/** One failure often brings others; the scripts end only once. */
let ending = false;
/** The user has been told that failures have stopped the application, if there was a page to say it on. */
let isStopped = false;

/** What has to be done before the scripts may end, such as writing the last changes to disk. */
export function setBeforeRestart(hook: () => Promise<void>): void {
  beforeRestart = hook;
}

/** True when this failure follows others so closely that another start would fail as well. */
function failsAgainAndAgain(): boolean {
  const earlier: number[] = JSON.parse(storage.get(KEY) ?? '[]');
  const recent = earlier.filter((time) => Date.now() - time < WINDOW);
  // What can't be counted might go on for ever.
  return !keepIfRoom(KEY, JSON.stringify([...recent, Date.now()])) || recent.length >= LIMIT;
}

async function startAnew(): Promise<void> {
  if (ending) return;
  ending = true;
  const tooLong = new Promise((resolve) => setTimeout(resolve, PATIENCE));
  await Promise.race([beforeRestart(), tooLong]).catch((error) =>
    console.error('Restarting without the last changes', error),
  );
  try {
    await system.reload();
  } catch (error) {
    // Android has nothing to start anew while the page is closed: no start has failed, and a later one may be wanted.
    console.warn('The scripts go on', error);
    ending = false;
    isStopped = false;
    storage.remove(KEY);
  }
}

/** Starts the scripts anew; after a failure only as long as that may help, else `text` is shown. */
export function restart(failure?: string, text?: string): void {
  if (ending || (failure && isStopped)) return;
  if (!failure || !failsAgainAndAgain()) {
    startAnew();
    return;
  }
  isStopped = true;
  showStopped(text ?? failure, () => {
    storage.remove(KEY);
    startAnew();
  });
}
