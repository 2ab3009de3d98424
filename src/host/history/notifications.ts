import { dataOf } from '../dataOf';
import { phoneData } from '../phoneData';
import { askServers } from '../servers';

/** Brings what the user was told about a vehicle while this phone heard nothing. */
export async function bringNotifications(vid: number, isWanted: () => boolean): Promise<void> {
  const since = phoneData.get('notifiedUntil')?.(vid);
  if (since === undefined) return;
  try {
    const answer = await askServers('notifications', { query: { vid, since } });
    if (!answer.ok) throw new Error(`The servers refuse them: ${answer.status}`);
    const data = await dataOf(answer);
    if (isWanted()) phoneData.get('noteNotifications')?.(vid, data);
  } catch (error) {
    // The next job asks for them again.
    console.warn('Notifications are missing', error);
  }
}
