import { AppState } from 'react-native';
import type { EventPayloads, EventTable, ServerRecord } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { CL, WS } from '../../base/services';
import { NativeBL, showToast } from '../../host';
import { isDecided, type Outcome } from '../../net';
import { getLabel, Realm, syncRows } from '../../store';
import { SOURCE } from '../../store/constants';
import { ownVehicles } from '../../store/selected';
import { openPage } from '../../ui/navigation';
import * as api from './api';
import { type Attachment, waitingFiles } from './attachments';
import {
  conversationWith,
  dealerOf,
  firstMessagesTo,
  messagesIn,
  NO_CONVERSATION,
  waitingMessages,
  waitingRows,
} from './conversations';
import * as box from './outbox';
import { CONTACT, messageRow, recordIn } from './received';

type Batch = EventPayloads['DEALER_CUSTOMER_NEW_MSG'][0];
type Delivery = EventPayloads['DEALER_CUSTOMER_RCV_DELID'][0];

const rowOf = (message: Pick<box.Waiting, 'idx' | 'appTs'>) => {
  const row = Realm.objectForPrimaryKey('DealerCustMsgs', message.idx);
  return row?.appTs === message.appTs ? row : undefined;
};

const isOwnCopy = ({ from }: ServerRecord) => from === SOURCE.GL;

/** The chat between the user and the dealers of the vehicles. What was written waits until it is taken. */
export class DealerCustomer extends Manager<DealerCustomer>() {
  protected override readonly events: EventTable = {
    WS_ONLINE_STATE: this.onOnline,
    DEALER_CUSTOMER_NEW_MSG: this.onMsgFromServer,
    DEALER_CUSTOMER_RCV_DELID: this.updateDelId,
    REFRESH_BIKES: this.fetchNewMsgsFromServer,
    DEALER_CONNECT: () => openPage('DealerConnect', { serviceBooking: true }),
  };

  /** The dealer whose chat is open. */
  private shownDealer?: number;
  private outbox = box.EMPTY;
  private timer?: ReturnType<typeof setTimeout>;
  /** What is being written down; one message after the other, as a file takes its time. */
  private writing: Promise<unknown> = Promise.resolve();
  private acknowledged?: number;
  /** Ends with the session; answers that come later are for nobody. */
  private isAtWork = false;

  override init(): void {
    super.init();
    this.isAtWork = true;
    this.writing = waitingFiles
      .keepOnly(waitingRows().map(({ idx, appTs }) => ({ idx, appTs: appTs ?? 0 })))
      .catch((error) => CL.logException('Files of the chat are left behind', error));
  }

  override deinit(): void {
    super.deinit();
    this.isAtWork = false;
    clearTimeout(this.timer);
  }

  /** Everything that comes from this dealer until the chat is left counts as read, once it is seen. */
  openChat(dealerId: number): () => void {
    this.shownDealer = dealerId;
    this.fetchNewMsgsFromServer();
    const read = () => {
      NativeBL.cancelDealerChatNotifs();
      this.acknowledgeNews();
    };
    read();
    const front = AppState.addEventListener('change', (state) => state === 'active' && read());
    return () => {
      front.remove();
      if (this.shownDealer === dealerId) this.shownDealer = undefined;
    };
  }

  /**
   * Writes to the dealer of a vehicle, and sends it as soon as it can be. False when it could not even
   * be written down, or there was nothing to write.
   */
  onNewChatMsgFromUI(vid: number, msg: string, attachment?: Attachment): Promise<boolean> {
    const written = this.writing.then(() => this.insertPendingMsg(vid, msg, attachment));
    this.writing = written.catch(() => {});
    return written.catch((error) => {
      CL.logException('A message to a dealer is not kept', error);
      return false;
    });
  }

  private async insertPendingMsg(
    vid: number,
    msg: string,
    attachment?: Attachment,
  ): Promise<boolean> {
    const dealerId = dealerOf(vid);
    if (!dealerId || !(msg.trim() || attachment)) return false;
    const rows = Realm.objects('DealerCustMsgs');
    const name = box.nameNew(rows.min('idx'), rows.max('appTs'), Date.now());
    if (attachment?.file) await waitingFiles.keep(name, attachment.file);
    // The user may have left meanwhile.
    const isKept =
      this.isAtWork &&
      Realm.write(() => {
        const conversation = conversationWith(dealerId);
        const convId = conversation?.idx ?? NO_CONVERSATION;
        if (conversation) conversation.unreadCount += 1;
        Realm.create('DealerCustMsgs', {
          ...name,
          ts: name.appTs,
          convId,
          vid,
          msg,
          from: SOURCE.GL,
          atchmnts: attachment
            ? [
                {
                  convId,
                  msgId: name.idx,
                  type: attachment.type,
                  nm: attachment.nm,
                  dur: attachment.dur,
                },
              ]
            : [],
        });
      });
    if (!isKept && attachment?.file) await waitingFiles.remove(name);
    if (isKept) this.sendNext();
    return isKept;
  }

  private onOnline(isOnline: boolean): void {
    if (!isOnline) return;
    this.outbox = box.afterConnecting(this.outbox);
    this.fetchNewMsgsFromServer();
    this.sendNext();
  }

  /** Asks for what each dealer of the user's vehicles has written since the last answer. */
  fetchNewMsgsFromServer(): void {
    const asked = new Set<number>();
    for (const { idx: vid, dealerId } of ownVehicles()) {
      if (!dealerId || asked.has(dealerId)) continue;
      asked.add(dealerId);
      const conversation = conversationWith(dealerId);
      const to = conversation ? { convId: conversation.idx } : { vid };
      WS.sendJson('getMessages', { idx: conversation?.heldId ?? 0, ...to });
    }
  }

  /** Sends the next message, if it may go now, and looks again when the next one may. */
  private sendNext(): void {
    clearTimeout(this.timer);
    if (!WS?.isReady) return;
    const { send, lookAt } = box.nextStep(this.outbox, waitingMessages(), Date.now());
    if (lookAt !== undefined && Number.isFinite(lookAt)) {
      this.timer = setTimeout(() => this.sendNext(), lookAt - Date.now());
    }
    const row = send && rowOf(send);
    if (!row) return;
    const { idx: appId, appTs, convId, vid } = row;
    const to = convId > 0 ? { convId } : { vid: vid ?? undefined };
    const sent = { appId, msg: row.msg ?? '', appTs: appTs ?? 0, ...to };
    const [attachment] = row.atchmnts;
    if (!attachment && !WS.sendJson('SendMsg', sent)) return;
    this.outbox = box.afterSending(this.outbox, send, Date.now(), !!attachment);
    if (attachment) this.upload(send, sent, attachment);
    else this.sendNext();
  }

  private async upload(
    message: box.Waiting,
    sent: api.Sent,
    { type, nm }: { readonly type: string | null; readonly nm: string | null },
  ): Promise<void> {
    let isRefused = false;
    try {
      let outcome: Outcome<Batch> | undefined;
      if (type === CONTACT) outcome = await api.sendContact(sent, recordIn(nm));
      else {
        const file = await waitingFiles.read(message);
        outcome = file && (await api.sendFile(sent, file));
      }
      if (!this.isAtWork) return;
      if (outcome?.ok) this.onMsgFromServer(outcome.data);
      // A file that is gone can't be sent any more.
      else isRefused = !outcome || isDecided(outcome);
    } catch (error) {
      CL.logException('An attachment for a dealer', error);
    }
    if (!this.isAtWork) return;
    if (isRefused && rowOf(message)) {
      const conversation = conversationWith(message.dealerId);
      Realm.write(() => {
        this.deletePendingMsg(message);
        if (conversation?.unreadCount) conversation.unreadCount -= 1;
      });
      showToast(getLabel('SOMETHING_WRONG'), true);
    }
    this.outbox = (isRefused ? box.afterEnd : box.afterFailure)(this.outbox, message);
    this.sendNext();
  }

  private deletePendingMsg(message: box.Waiting): void {
    const row = rowOf(message);
    if (row) Realm.write(() => Realm.delete(row));
    waitingFiles
      .remove(message)
      .catch((error) => CL.logException('A file of the chat is left behind', error));
  }

  /** Stores what the server tells: news of a dealer, and its copies of what the user has written. */
  onMsgFromServer({ conversation, message = [], msg_atchmnt_url, isFetched }: Batch): void {
    const messages = message.filter((one) => api.message(one));
    let taken: box.Waiting[] = [];
    Realm.write(() => {
      if (conversation) this.storeConversation(conversation);
      const stored = syncRows('DealerCustMsgs', messages, {
        context: 'dealer chat',
        map: (record) => messageRow(record, msg_atchmnt_url),
      });
      const ids = new Set(stored.map(({ idx }) => idx));
      const copies = messages.filter((one) => isOwnCopy(one) && ids.has(one.idx));
      taken = waitingMessages().filter((own) => copies.some((copy) => box.isCopyOf(copy, own)));
      if (isFetched) {
        for (const { convId, idx } of stored) {
          const row = Realm.objectForPrimaryKey('DealerCustConversations', convId);
          if (row && idx > (row.heldId ?? 0)) row.heldId = idx;
        }
      }
      for (const own of taken) this.deletePendingMsg(own);
      if (conversation) this.countUnread(Number(conversation.idx), conversation.unreadCountDealer);
    });
    for (const own of taken) this.outbox = box.afterEnd(this.outbox, own);
    this.acknowledgeNews(messages.filter((one) => !isOwnCopy(one)).map(({ convId }) => convId));
    this.sendNext();
  }

  private storeConversation(conversation: ServerRecord): void {
    const [row] = syncRows('DealerCustConversations', [conversation], {
      context: 'dealer chat',
      map: ({ idx, dealerId, lastContact, lastMsg, delIdDealer, ...counts }) => ({
        idx,
        dealerId,
        lastContact: lastContact ?? 0,
        unreadCount: counts.unreadCountDealer ?? 0,
        unreadCountUser: counts.unreadCountUser ?? 0,
        deliveredId: delIdDealer,
        ...(lastMsg ? { lastMsg } : undefined),
      }),
    });
    // What was written before joins it.
    for (const first of row ? firstMessagesTo(row.dealerId) : []) first.convId = row!.idx;
  }

  /** What the dealer has not read: as the server counts, and what it does not know yet. */
  private countUnread(convId: number, known: unknown): void {
    const row = Realm.objectForPrimaryKey('DealerCustConversations', convId);
    if (!row || typeof known !== 'number') return;
    row.unreadCount = known + messagesIn(convId).filtered('idx < 0').length;
  }

  /** Tells the dealers concerned that their messages have come, or were read. */
  private acknowledgeNews(convIds: readonly unknown[] = []): void {
    const isInFront = AppState.currentState === 'active';
    for (const { idx, dealerId, unreadCountUser } of Realm.objects('DealerCustConversations')) {
      const isRead = isInFront && dealerId === this.shownDealer;
      if (convIds.includes(idx) || (isRead && unreadCountUser > 0)) {
        this.acknowledgeMsgResp(idx, isRead);
      }
    }
  }

  private acknowledgeMsgResp(convId: number, isRead: boolean): void {
    const delId = messagesIn(convId).filtered('from != $0', SOURCE.GL).max('idx');
    if (delId === undefined) return;
    if (WS?.sendJson('updateDeliveryId', { convId, delId, isRead })) this.acknowledged = convId;
  }

  /** The record names a message of the conversation that it is about; without one it is an answer. */
  private updateDelId({ delIdDealer, unreadCountDealer, unreadCountUser }: Delivery): void {
    const convId = delIdDealer
      ? Realm.objectForPrimaryKey('DealerCustMsgs', delIdDealer)?.convId
      : this.acknowledged;
    const row = Realm.objectForPrimaryKey('DealerCustConversations', convId);
    if (!row) return;
    Realm.write(() => {
      if (delIdDealer) row.deliveredId = delIdDealer;
      if (unreadCountUser !== undefined) row.unreadCountUser = unreadCountUser;
      this.countUnread(row.idx, unreadCountDealer);
    });
  }

  /** Sends what can be sent before the user leaves; resolves once nothing waits, or it takes too long. */
  settle(): Promise<void> {
    return new Promise((resolve) => {
      const end = () => {
        stop();
        clearTimeout(timer);
        resolve();
      };
      const look = () => {
        if (!waitingMessages().length || !WS?.isReady) end();
      };
      const stop = Realm.onCommit(look);
      const timer = setTimeout(end, SETTLING);
      // There is no later: what has failed just now is tried again at once.
      this.outbox = box.withoutRest(this.outbox);
      this.sendNext();
      look();
    });
  }
}

/** So long somebody who logs out waits for the messages, in ms. */
const SETTLING = 10_000;
