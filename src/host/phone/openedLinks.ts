import { Linking } from 'react-native';
import { sendHostEvent } from '../events';
import { phoneData } from '../phoneData';
import { untilNextSignIn, untilSignedIn } from '../servers';
import { keepIfRoom } from '../storage/keepIfRoom';
import { storage } from '../storage/storage';
import { page } from './page';

/** What tells the link of a share from the address of the application itself. */
const MARK = '?tkn=';

/**
 * Names the link that waits for a sign-in, behind the time when it was opened: the phone may end the
 * application before, and forget it.
 */
const WAITING = 'waitingLink';
/** After so long nobody expects it any more, in ms. */
const PATIENCE = 86_400_000;

function waitingLink(): string | null {
  const [time, address = null] = storage.get(WAITING)?.split(' ') ?? [];
  return Date.now() - Number(time) < PATIENCE ? address : null;
}

/** The application hears of a link when somebody is signed in who can follow it. */
async function tell(address: string | null): Promise<void> {
  if (!address?.includes(MARK)) return;
  const own = `${Date.now()} ${address}`;
  keepIfRoom(WAITING, own);
  // The one who was signed in may have left since.
  await (phoneData.get('owner')?.() ? untilSignedIn : untilNextSignIn());
  if (storage.get(WAITING) === own) storage.remove(WAITING);
  page.leaveLink();
  sendHostEvent('su', address);
}

/** Names the links that were followed before the scripts began anew. */
const KEY = 'followedLinks';

const followed = new Set<string>();

async function follow(address: string | null): Promise<void> {
  await tell(address);
  if (address) followed.add(address);
}

/** To be called before the scripts begin anew: the phone then names one of them once more. */
export function keepFollowed(): void {
  if (followed.size) keepIfRoom(KEY, [...followed].join(' '));
}

/** Only scripts that have just begun look at what was kept: later it is about a start that came to nothing. */
async function tellFirst(isBeginning: boolean): Promise<void> {
  const waiting = isBeginning ? waitingLink() : null;
  const before = (isBeginning && storage.get(KEY)?.split(' ')) || [];
  storage.remove(KEY);
  const address = await Linking.getInitialURL();
  for (const one of before) followed.add(one);
  const isNew = address?.includes(MARK) && !before.includes(address);
  await follow(isNew ? address : waiting);
}

let isWatching = false;

/** Hands on the link with which the application was opened, and those that follow. */
export function watchLinks(): void {
  // While a ride is recorded Android keeps the scripts, though their page may be closed and opened anew.
  tellFirst(!isWatching).catch(() => {});
  if (!isWatching) Linking.addEventListener('url', ({ url }) => follow(url));
  isWatching = true;
}
