/*
 * Takes chat messages in by two ways, an action from the phone and a POST for attachments. Both
 * hand their fields to take, which gives back the chat and the message, and batchOf makes the
 * answer from these. Reading and acknowledging look the chat up with findChat instead.
 */
import { acknowledge, batchOf, findChat, take, type Written } from '../chats';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { flag, integer, optional, readFields, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';

const to = { convId: optional(integer), vid: optional(integer) };
const written = { appId: integer, msg: optional(text), appTs: integer, ...to };
const contact = record({ fullName: text, number: text });

const attachment = (type: string, nm: unknown): Written['atchmnts'] => [{ type, nm }];

/** The chat between users and dealers; what dealers say comes from the control page. */
export const chats: Feature = {
  actions: {
    SendMsg: action({
      data: record(written),
      receive({ world, account, phone, data }) {
        const { appId, appTs, msg = '' } = data;
        const own = { appId, appTs, msg, atchmnts: [] };
        const { chat, message } = take(world, account, data, own, phone);
        phone.tell('sendMsgResp', batchOf(world, chat, [message], phone.reaches));
      },
    }),
    getMessages: action({
      data: record({ idx: integer, ...to }),
      receive({ world, account, phone, data }) {
        const chat = findChat(world, account, data);
        // Phones name the highest idx they have: with 7, messages from 8 on are sent. Without a
        // chat the list is empty, and the phone still gets its answer.
        const news = chat?.messages.filter(({ idx }) => idx > data.idx) ?? [];
        phone.tell('getMessagesResp', batchOf(world, chat, news, phone.reaches));
      },
    }),
    updateDeliveryId: action({
      data: record({ convId: integer, delId: integer, isRead: flag }),
      receive({ world, account, phone, data: { convId, delId, isRead } }) {
        const chat = findChat(world, account, { convId });
        if (chat) acknowledge(account, chat, delId, isRead, phone);
      },
    }),
  },
  operations: [
    operation({
      method: 'POST',
      path: '/user/dealerConnect/sendMsg',
      body: {
        /** A form has all its fields in one, beside the file. */
        data: optional(text),
        type: optional(text),
        contact: optional(contact),
      },
      answer({ world, account, body, files: [file], request }) {
        // The declared body has no msg or appTs, so without the data field they are read from the
        // raw request. Either way readFields checks them against the same record.
        const fields = body.data === undefined ? request.body : JSON.parse(body.data);
        const { appId, appTs, msg = null, ...to } = readFields(written, fields);
        // A file wins over a contact. With neither, the request is refused here, before take has
        // seen the message.
        const atchmnts = file
          ? attachment(file.type, world.uploads.keep(file))
          : attachment('contact', body.contact ?? refuse('An attachment is missing.'));
        const own = { appId, appTs, msg, atchmnts };
        const { chat, message } = take(world, account, to, own);
        return batchOf(world, chat, [message], request.hostname);
      },
    }),
  ],
};
