import {
  EVENT_TYPES,
  type EventPayloads,
  type EventTable,
  type ServerRecord,
} from '../../base/bus';
import { Manager } from '../../base/Manager';
import { CL, EE } from '../../base/services';
import { isRecord, number, record } from '../../base/shapes';
import { DEALER_CHAT } from '../../host/notices/rules';
import { keepEvents } from '../../stats';
import { Realm } from '../../store';
import { DRIVING_EVENT_TYPE, NOTIF_TYPE, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { openDealerChat } from '../chat/DealerChat';
import { forgetNotifs, keepNotifs } from './rows';
import { type Criteria, withNews } from './rules';

type Notification = EventPayloads['NEW_NOTIF_SHOW'][0];

const { UNREAD_NOTIFS, WEB_TOKEN } = REALM_KEY_VALUE_KEYS;

const isUnread = record({ vid: number, wts: number });

const openList = () => EE.emitEvent(EVENT_TYPES.NAVIGATE_TABBAR, 'Notifications');

/** Takes what the phone hears for the user, and leads to it. */
export class Notifications extends Manager<Notifications>() {
  protected override readonly events: EventTable = {
    RR_NOTIF_TAP: this.onBasicNotifTap,
    WEB_TKN_STATUS: this.onWebTknStatus,
    NEW_NOTIF_SHOW: this.onNewNotifShown,
    NEW_UNREAD_NOTIFS: this.onUnreadNotif,
    DRIVING_EVENTS_TODAY: this.onDrivingEvents,
    // They were written in the language before.
    LANG_CHANGE: forgetNotifs,
  };

  /** What the list was narrowed to last, by vehicle, until the application ends. */
  readonly appliedFilters = new Map<number, Criteria>();

  /** The phone's notice about a vehicle was pressed. */
  onNewNotifShown({ vid, t }: Notification): void {
    const user = currentUser();
    // A call for help has a page of its own, whose room hears of it, too.
    if (!vid || !user || t === NOTIF_TYPE.SOS_NOTIF) return;
    const open = t === DEALER_CHAT ? () => openDealerChat() : openList;
    if (user.selVeh === vid) open();
    else EE.emitEvent(EVENT_TYPES.NAVIGATE_DRAWER, { vid: String(vid), cb: open });
  }

  /** The same in a list of the phone's own, which is open already. */
  onBasicNotifTap({ vid }: Notification): void {
    const user = currentUser();
    if (!vid || !user || user.selVeh === vid) return;
    EE.emitEvent(EVENT_TYPES.NAVIGATE_DRAWER, { vid: String(vid) });
  }

  onUnreadNotif(text: string): void {
    if (!currentUser()) return;
    try {
      const notifications: unknown[] = JSON.parse(text);
      const news = notifications.filter(isUnread);
      const isKept = Realm.write(() => {
        keepNotifs(news);
        const unread = Realm.getValueFromKeyValue(UNREAD_NOTIFS) ?? {};
        Realm.setKeyValue(UNREAD_NOTIFS, withNews<ServerRecord>(unread, news), true);
      });
      if (isKept) EE.emitEvent(EVENT_TYPES.UPDATED_NOTIF);
    } catch (error) {
      // The error itself may quote a notification, which is private.
      console.warn(`Notifications cannot be read: ${(error as Error).name}`);
    }
  }

  /** The user has the list of a vehicle open. */
  markRead(vid: number): void {
    const unread = Realm.getValueFromKeyValue(UNREAD_NOTIFS) ?? {};
    if (!unread[vid]?.length) return;
    Realm.setKeyValue(UNREAD_NOTIFS, { ...unread, [vid]: [] });
    EE.emitEvent(EVENT_TYPES.UPDATED_NOTIF);
  }

  private onDrivingEvents(events: EventPayloads['DRIVING_EVENTS_TODAY'][0]): void {
    keepEvents(
      events.flatMap(({ t, ...event }) => {
        const typ = DRIVING_EVENT_TYPE[t];
        return typ ? [{ ...event, typ }] : [];
      }),
    );
  }

  /** Whether the user's browser shows notifications, too. */
  private onWebTknStatus(status: unknown): void {
    if (!isRecord(status)) {
      CL.logException('webtknstatus', new TypeError('This is no record'));
      return;
    }
    Realm.setKeyValue(WEB_TOKEN, status);
    EE.emitEvent(EVENT_TYPES.WEB_TKN_UPDATED);
  }

  getWebTknStatus = (): ServerRecord | null => Realm.getValueFromKeyValue(WEB_TOKEN);
}
