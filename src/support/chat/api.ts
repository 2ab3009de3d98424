import { list, number, record, text } from '../../base/shapes';
import { dataForm, type FormFile, request } from '../../net';

const anyRecord = record({});
const batch = record(
  {},
  { conversation: anyRecord, message: list(anyRecord), msg_atchmnt_url: text },
);

/** A message as the server knows it, with the conversation or the vehicle whose dealer it is for. */
export interface Sent {
  appId: number;
  msg: string | null;
  appTs: number;
  convId?: number;
  vid?: number;
}

const send = (body: object) =>
  request({
    role: 'sellerHost',
    method: 'POST',
    path: '/user/dealerConnect/sendMsg',
    body,
    shape: batch,
  });

export const sendContact = (message: Sent, contact: unknown) =>
  send({ ...message, msg: message.msg || null, type: 'contact', contact });

export const sendFile = (message: Sent, file: FormFile) => send(dataForm({ ...message }, [file]));

/** A message of the dealer or the user, as the server tells it. */
export const message = record(
  { idx: number, convId: number, from: number },
  { ts: number, appTs: number, appId: number, msg: text, atchmnts: list(anyRecord) },
);
