import { Realm, type Row } from '../../store';
import { selectedVehicle } from '../../store/selected';
import type { Waiting } from './outbox';

type Message = Row<'DealerCustMsgs'>;

/** The `convId` of a first message, until the server has begun a conversation. */
export const NO_CONVERSATION = -1;

/** The dealer of a vehicle, if it has one. */
export const dealerOf = (vid: number | null | undefined): number | undefined =>
  Realm.objectForPrimaryKey('Bikes', vid)?.dealerId || undefined;

export const conversationWith = (dealerId: number | undefined) =>
  dealerId === undefined
    ? undefined
    : Realm.objects('DealerCustConversations').filtered('dealerId == $0', dealerId).at(0);

export const messagesIn = (convId: number) =>
  Realm.objects('DealerCustMsgs').filtered('convId == $0', convId);

/** The newest first: what the server has not taken yet has numbers below 0. */
export const waitingRows = () => Realm.objects('DealerCustMsgs').filtered('idx < 0').sorted('idx');

const dealerOfMessage = ({ convId, vid }: Message): number | undefined =>
  convId > 0
    ? Realm.objectForPrimaryKey('DealerCustConversations', convId)?.dealerId
    : dealerOf(vid);

/** All that waits to be taken by the server and can still reach its dealer. */
export const waitingMessages = (): Waiting[] =>
  waitingRows()
    .map((row) => ({ idx: row.idx, appTs: row.appTs ?? 0, dealerId: dealerOfMessage(row) ?? 0 }))
    .filter(({ dealerId }) => dealerId);

/** First messages to a dealer with whom there is no conversation yet. */
export const firstMessagesTo = (dealerId: number): Message[] =>
  [...messagesIn(NO_CONVERSATION)].filter(({ vid }) => dealerOf(vid) === dealerId);

/**
 * When a message was written, in epoch seconds. What was written offline keeps its place, and nothing was
 * written after it came to the server, whatever the phone's clock says.
 */
export const writtenAt = ({ ts, appTs }: Pick<Message, 'ts' | 'appTs'>): number =>
  Math.min(appTs ?? ts ?? 0, ts ?? appTs ?? 0);

/** Messages of one second stand as the server has numbered them, those without its number below. */
const place = ({ idx }: Message) => (idx < 0 ? Number.MAX_SAFE_INTEGER : idx);

/** What was written to a dealer and by them, the oldest first. */
export function chatWith(dealerId: number | undefined): Message[] {
  if (dealerId === undefined) return [];
  const conversation = conversationWith(dealerId);
  const messages = conversation ? [...messagesIn(conversation.idx)] : firstMessagesTo(dealerId);
  return messages.sort((a, b) => writtenAt(a) - writtenAt(b) || place(a) - place(b));
}

/** The conversation with the dealer of the selected vehicle. */
export const selectedConversation = () =>
  conversationWith(selectedVehicle()?.dealerId || undefined);
