/** The plain requests. Each starts its request and returns nothing; the reply goes to `cb`. */
import type { ReplyCallback } from '../../base/services';
import {
  dataForm,
  elementsForm,
  type Fields,
  type FilesByName,
  type FormFile,
  fieldsForm,
  messageForm,
} from './forms';
import { type Method, send } from './send';

const start = (
  method: Method,
  url: string,
  body: string | FormData | undefined,
  cb?: ReplyCallback,
  lId?: number,
): void => {
  send(method, url, body, (reply) => cb?.(reply, lId));
};

const withJson =
  (method: Method) => (url: string, body: unknown, cb?: ReplyCallback, lId?: number) =>
    start(method, url, JSON.stringify(body), cb, lId);

export const GetRequest = (url: string, cb?: ReplyCallback, lId?: number) =>
  start('GET', url, undefined, cb, lId);
export const PostRequest = withJson('POST');
export const PatchRequest = withJson('PATCH');
export const PutRequest = withJson('PUT');
export const DeleteRequest = withJson('DELETE');

const withForm =
  <Files>(method: Method, form: (fields: Fields, files: Files) => FormData) =>
  (url: string, fields: Fields, files: Files, cb?: ReplyCallback, lId?: number) =>
    start(method, url, form(fields, files), cb, lId);

export const PostFileRequest = withForm<readonly FormFile[]>('POST', dataForm);
export const PostImageRequest = withForm<readonly FormFile[] | null | undefined>(
  'POST',
  messageForm,
);
export const MultiPartPostRequest = withForm<FilesByName | undefined>('POST', fieldsForm);
export const MultiPartPatchRequest = withForm<FilesByName | undefined>('PATCH', elementsForm);
