import * as Notifications from 'expo-notifications';
import { AppState } from 'react-native';
import { platform } from '../phone/platform';
import { phoneData } from '../phoneData';
import { untilSignedIn } from '../servers';
import { keepIfRoom } from '../storage/keepIfRoom';
import { storage } from '../storage/storage';
import type { Notice } from './notices';
import { cargoOf, channelOf, notifIn } from './rules';

type Press = (notice: Pick<Notice, 'id' | 'notif'>) => void;
type Show = (notice: Notice) => void;

/** Names the notices that were pressed last: Android tells of them again after a restart. */
const KEY = 'pressedNotices';
const MOST = 20;

const isAway = () => AppState.currentState !== 'active';
const warn = (error: unknown) => console.warn('The phone does not do as it is told', error);

/** A kind that is known already keeps its sound, which the user may have chosen, and whether it vibrates. */
async function makeChannels(): Promise<void> {
  const importance = Notifications.AndroidImportance.HIGH;
  for (const { id, name } of phoneData.get('noticeChannels')?.() ?? [])
    await Notifications.setNotificationChannelAsync(id, { name, importance, enableVibrate: true });
}

/** An iPhone hands over what a push message carries in a place of its own. */
const notifOf = ({ content, trigger }: Notifications.NotificationRequest) =>
  notifIn(content.data) ?? notifIn(trigger && 'payload' in trigger ? trigger.payload : undefined);

/** Whether the phone is to show it. In front the application does that itself, with all that it can read. */
function isForPhone(request: Notifications.NotificationRequest, showInside: Show): boolean {
  if (isAway()) return true;
  // Nobody is to read what was meant for the user before.
  if (!phoneData.get('owner')?.()) return false;
  const notif = notifOf(request);
  if (!notif) return true;
  const { title, body } = request.content;
  // A push message has a name in place of a number.
  const id = Number(request.identifier) || 0;
  showInside({ id, title: title ?? '', text: body ?? '', notif });
  return false;
}

/** Does what the notice asks for by which the application was opened, once. */
function followPress(press: Press): void {
  const response = Notifications.getLastNotificationResponse();
  if (!response) return;
  Notifications.clearLastNotificationResponse();
  const { date, request } = response.notification;
  const name = `${request.identifier} ${date}`;
  const pressed: string[] = JSON.parse(storage.get(KEY) ?? '[]');
  if (pressed.includes(name)) return;
  keepIfRoom(KEY, JSON.stringify([name, ...pressed].slice(0, MOST)));
  const notif = notifOf(request);
  if (notif) press({ id: Number(request.identifier), notif });
}

let isPrepared = false;

/** The phone's own list of notices, which everybody sees who holds it. */
export const phoneNotices = {
  /** In front the application shows them itself. */
  areWanted: isAway,

  async show({ id, title, text, notif }: Notice): Promise<void> {
    await Notifications.scheduleNotificationAsync({
      identifier: String(id),
      content: { title, body: text, data: cargoOf({ notif }) },
      trigger: { channelId: channelOf(notif.t ?? 0, phoneData.get('noticeChannels')?.() ?? []) },
    });
  },

  takeBack: (id: number): void =>
    void Notifications.dismissNotificationAsync(String(id)).catch(warn),

  async takeBackAll(isMeant: (notif: Notice['notif']) => boolean): Promise<void> {
    try {
      for (const { request } of await Notifications.getPresentedNotificationsAsync()) {
        const notif = notifOf(request);
        // One that a push message has brought has no number.
        if (notif && isMeant(notif))
          await Notifications.dismissNotificationAsync(request.identifier);
      }
    } catch (error) {
      warn(error);
    }
  },

  forget(): void {
    Notifications.clearLastNotificationResponse();
    Notifications.dismissAllNotificationsAsync().catch(warn);
  },

  /** Once somebody is signed in, and can be shown what a notice is about. */
  async prepare(press: Press, showInside: Show): Promise<void> {
    if (isPrepared) return;
    isPrepared = true;
    Notifications.setNotificationHandler({
      async handleNotification({ request }) {
        const isShown = isForPhone(request, showInside);
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          shouldPlaySound: isShown,
          shouldSetBadge: false,
        };
      },
    });
    await untilSignedIn;
    followPress(press);
    Notifications.addNotificationResponseReceivedListener(() => followPress(press));
    // Android's own question comes from the application.
    const permitted = platform.isAndroid ? makeChannels() : Notifications.requestPermissionsAsync();
    permitted.catch(warn);
  },
};
