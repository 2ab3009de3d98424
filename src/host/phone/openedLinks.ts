import { Linking } from 'react-native';
import { sendHostEvent } from '../events';
import { untilSignedIn } from '../servers';
import { page } from './page';

/** What tells the link of a share from the address of the application itself. */
const MARK = '?tkn=';

/** The application hears of a link when somebody is signed in who can follow it. */
async function tell(address: string | null): Promise<void> {
  if (!address?.includes(MARK)) return;
  await untilSignedIn;
  page.leaveLink();
  sendHostEvent('su', address);
}

let isWatching = false;

/** Hands on the link with which the application was opened, and those that follow. */
export function watchLinks(): void {
  // While a ride is recorded Android keeps the scripts, though their page may be closed and opened anew.
  Linking.getInitialURL().then(tell, () => {});
  if (!isWatching) Linking.addEventListener('url', ({ url }) => tell(url));
  isWatching = true;
}
