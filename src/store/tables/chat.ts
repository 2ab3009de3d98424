import { table } from '../engine/schema';

/** The user's conversation with a vehicle's dealer. */
export const DealerCustConversations = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    dealerId: 'int',
    /** When the last message was sent. */
    lastContact: 'int',
    /** What the dealer has not read, and what the user has not. */
    unreadCount: 'int',
    unreadCountUser: 'int',
    /** The last message that reached the dealer. */
    deliveredId: 'int?',
    /** No message is missing until this one; newer ones are asked for from there. */
    heldId: 'int?',
    lastMsg: 'text?',
  },
});

export const DealerCustMsgs = table({
  primaryKey: 'idx',
  fields: {
    idx: 'int',
    convId: { type: 'int', indexed: true },
    /** Whose dealer a first message goes to, as long as there is no conversation with them. */
    vid: 'int?',
    msg: 'text?',
    /** One of `SOURCE`. */
    from: { type: 'int', indexed: true },
    atchmnts: 'ChatAttachments[]',
    /** By the server's clock, and by the phone's. */
    ts: { type: 'int?', indexed: true },
    appTs: { type: 'int?', indexed: true },
  },
});

export const ChatAttachments = table({
  fields: {
    msgId: 'int?',
    convId: { type: 'int?', indexed: true },
    /** File name; the JSON of the record for a service reminder or a contact. */
    nm: 'text?',
    type: 'text?',
    uri: 'text?',
    /** Length of a voice note. */
    dur: 'int?',
  },
});
