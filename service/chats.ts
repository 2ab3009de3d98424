import type { Account } from './accounts';
import { DEALERS } from './data/dealers';
import { refuse } from './kit/refusal';
import { later } from './later';
import type { Phone } from './phones';
import type { World } from './world';

/** Who has sent a message: a phone, or the dealer. */
const [USER, DEALER] = [2, 5];

/** The kind of notices that a dealer has written, and how long we wait for somebody who reads it anyway. */
const [NOTICE, PAUSE] = [301, 1500];

interface Message {
  idx: number;
  convId: number;
  msg: string | null;
  from: number;
  ts: number;
  appTs: number;
  /** The number under which the phone knew it; numbers are used again. */
  appId?: number;
  atchmnts: { type: string; nm: unknown; dur?: number }[];
}

/** A user's conversation with a dealer. */
export interface Chat {
  idx: number;
  dealerId: number;
  messages: Message[];
  /** The newest message of the other side that has arrived, and that was read. */
  delivered: number;
  read: Record<'user' | 'dealer', number>;
}

export type Written = Pick<Message, 'msg' | 'appTs' | 'appId' | 'atchmnts'>;

const chatsOf = (account: Account): Chat[] => {
  account.chats ??= [];
  return account.chats;
};

/** The conversation itself, or the one with the dealer of a vehicle; without one it is still to begin. */
export function findChat(
  world: World,
  account: Account,
  { convId, vid }: { convId?: number; vid?: number },
): Chat | undefined {
  const chats = chatsOf(account);
  if (convId) {
    return chats.find(({ idx }) => idx === convId) ?? refuse('There is no such conversation.', 404);
  }
  const { dealerId } = world.vehicleOf(account, vid ?? 0);
  if (!dealerId) refuse('This vehicle has no dealer.', 404);
  return chats.find((chat) => chat.dealerId === dealerId);
}

function begin(world: World, account: Account, dealerId: number): Chat {
  const dealer = DEALERS.find(({ idx }) => idx === dealerId) ?? refuse('There is no such dealer.');
  const chat: Chat = {
    idx: world.newId(),
    dealerId: dealer.idx,
    messages: [],
    delivered: 0,
    read: { user: 0, dealer: 0 },
  };
  chatsOf(account).push(chat);
  return chat;
}

const unread = ({ messages, read }: Chat, by: 'user' | 'dealer') =>
  messages.filter(({ from, idx }) => (from === USER) === (by === 'dealer') && idx > read[by])
    .length;

const countsOf = (chat: Chat) => ({
  delIdDealer: chat.delivered || undefined,
  unreadCountDealer: unread(chat, 'dealer'),
  unreadCountUser: unread(chat, 'user'),
});

/** What a phone is told of a conversation, with some of its messages. */
export const batchOf = (
  world: World,
  chat: Chat | undefined,
  message: readonly Message[],
  reaches: string,
) => ({
  ...(chat && {
    conversation: {
      idx: chat.idx,
      dealerId: chat.dealerId,
      lastContact: chat.messages.at(-1)?.ts ?? 0,
      lastMsg: chat.messages.at(-1)?.msg ?? '',
      ...countsOf(chat),
    },
  }),
  message,
  msg_atchmnt_url: `http://${reaches}:${world.filesPort}/pictures`,
});

function add(world: World, chat: Chat, written: Written, from: number): Message {
  const ts = Math.floor(world.now() / 1000);
  const message = { idx: world.newId(), convId: chat.idx, from, ts, ...written };
  chat.messages.push(message);
  return message;
}

/** Takes what the user has written, once, and tells all other phones; the answer is for the one. */
export function take(
  world: World,
  account: Account,
  to: { convId?: number; vid?: number },
  written: Written,
  sender?: Phone,
) {
  const chat =
    findChat(world, account, to) ??
    begin(world, account, Number(world.vehicleOf(account, to.vid ?? 0).dealerId));
  const { appId, appTs } = written;
  const known = chat.messages.find((one) => one.appId === appId && one.appTs === appTs);
  const message = known ?? add(world, chat, written, USER);
  for (const phone of account.phones) {
    if (phone !== sender)
      phone.tell('receiveMessage', batchOf(world, chat, [message], phone.reaches));
  }
  return { chat, message };
}

/** The user has received, or read, everything until a message. */
export function acknowledge(
  account: Account,
  chat: Chat,
  until: number,
  isRead: boolean,
  by: Phone,
) {
  if (isRead) chat.read.user = Math.max(chat.read.user, until);
  by.tell('updateDeliveryIdResp', countsOf(chat));
  for (const phone of account.phones) {
    // Without a message of the user nothing says which conversation is meant.
    if (phone !== by && chat.delivered) phone.tell('receiveDeliveryId', countsOf(chat));
  }
}

/** What a dealer does: writes something, or sees what the user has written, and reads it. */
export interface DealerDeed {
  dealerId: number;
  text?: string;
  /** The name of a file that is kept here. */
  picture?: string;
  contact?: { fullName: string; number: string };
  /** Of which vehicle the service is due. */
  reminder?: { vmk?: string; reg?: string };
  read?: boolean;
}

/** Whoever has the chat open needs no notice; the next one takes the place of the last. */
function noticeLater(world: World, account: Account, chat: Chat, { idx, msg }: Message) {
  const vid = account.household.bikes.find(({ dealerId }) => dealerId === chat.dealerId)?.idx;
  const title = DEALERS.find((dealer) => dealer.idx === chat.dealerId)?.name;
  const notice = {
    id: chat.idx,
    title,
    text: msg ?? 'See what we have sent.',
    notif: { vid, t: NOTICE },
  };
  const tell = () => chat.read.user < idx && world.tellHosts(account, 'notice', notice);
  if (vid) later(PAUSE, tell);
}

export function speakAsDealer(world: World, account: Account, deed: DealerDeed) {
  const { dealerId, text, picture, contact, reminder, read } = deed;
  const chat =
    chatsOf(account).find((one) => one.dealerId === dealerId) ?? begin(world, account, dealerId);
  const dealerName = DEALERS.find(({ idx }) => idx === dealerId)?.name;
  const atchmnts = [
    ...(picture ? [{ type: 'image/png', nm: picture }] : []),
    ...(contact ? [{ type: 'contact', nm: contact }] : []),
    ...(reminder ? [{ type: 'serviceReminder', nm: { dealerName, ...reminder } }] : []),
  ];
  const newest = chat.messages.findLast(({ from }) => from === USER)?.idx ?? 0;
  chat.delivered = newest;
  if (read) chat.read.dealer = newest;
  const isWritten = text !== undefined || atchmnts.length > 0;
  const ts = Math.floor(world.now() / 1000);
  const message = isWritten
    ? [add(world, chat, { msg: text ?? null, appTs: ts, atchmnts }, DEALER)]
    : [];
  for (const one of message) noticeLater(world, account, chat, one);
  for (const phone of account.phones) {
    if (isWritten) phone.tell('receiveMessage', batchOf(world, chat, message, phone.reaches));
    if (newest) phone.tell('receiveDeliveryId', countsOf(chat));
  }
}
