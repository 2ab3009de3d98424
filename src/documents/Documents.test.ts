/*
 * Runs Documents, the form's useSending and the viewer's pageOf against the service that
 * connectToService gives, and compares the rows in Realm with what the service's household holds.
 * The tests share one connection, one Realm and one household, so their order counts: the second
 * test prunes the licence that the first one needs, and the last one deletes the user. Faults,
 * spies and direct calls of save stand for refused requests, lost answers and other phones.
 */
import { renderHook } from '@testing-library/react';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { WS } from '../base/services';
import { type Answer, type FormFile, StaticData } from '../net';
import { connectToService, giveBrowserSession } from '../net/testing';
import { localFile } from '../platform';
import { getLabel, Realm } from '../store';
import { BASE64_IMAGE_PREFIX, BILL_TYPES, DOCUMENT_TYPES } from '../store/constants';
import { record } from '../testing';
import { Common, leavingChores, Users } from '../users';
import { Vehicles } from '../vehicles';
import { Documents } from '.';
import { useSending } from './form/useSending';
import * as api from './records/api';
import { type Sent, save } from './records/api';
import { forgetReplaced, pageOf } from './viewer/pages';

const MOTORCYCLE = 2001;
const LICENCE = 5401;
const SERVICE = 5501;
const DAY = 86_400_000;
const PDF = 'application/pdf';

let connection: Awaited<ReturnType<typeof connectToService>>;
const household = () => connection.service.control.account().household;
const document = (idx: number) => Realm.objectForPrimaryKey('Documents', idx);
const bill = (idx: number) => Realm.objectForPrimaryKey('Bills', idx);

/**
 * The text is both the content of the file and, through pictureOf, its expected picture, so a
 * mismatch shows which page a picture came from.
 */
const page = (text: string) =>
  localFile(`data:image/png;base64,${btoa(text)}`, 'page.png', 'image/png');
const pictureOf = (text: string) => BASE64_IMAGE_PREFIX + btoa(text);

/** What has been stored; a refusal fails the test with its text. */
function dataOf<T>(answer: Answer<T>): T {
  if (!answer.ok) throw new Error(answer.text);
  return answer.data;
}

beforeAll(async () => {
  connection = await connectToService();
  await giveBrowserSession();
  for (const manager of [Common, Users, Vehicles, StaticData, Documents]) manager.startInstance();
});
afterAll(() => connection.stop());

it('draws the pages of what the servers send, at the next delivery if one has failed', async () => {
  const path = '/gl/users/documents/decryptDocuments';
  connection.service.control.fault({ at: path, how: 'refuse', times: 1 });
  const heard = record('DOCUMENTS_POPULATED', 'DOCUMENTS_UPDATED');
  WS.sendJson('fetchData');
  await vi.waitUntil(() => document(LICENCE) && bill(SERVICE));
  // The refused request ends in no event that could be waited for, so it is given some time.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(document(LICENCE)?.thumbnails).toEqual([null]);
  expect(heard).toEqual([['DOCUMENTS_UPDATED']]);

  const licence = household().documents.find(({ idx }) => idx === LICENCE)!;
  licence.files = [...licence.files, 'lost.png'];
  // The list is handed over directly; as pictures are still missing, it starts the second attempt.
  Documents.instance.onStaticData(household().documents as never);
  await vi.waitUntil(() => document(LICENCE)?.thumbnails[0]);
  const [drawn, lost] = document(LICENCE)!.thumbnails;
  expect([drawn?.startsWith(`${BASE64_IMAGE_PREFIX}iVBOR`), lost]).toEqual([true, '']);
});

it('keeps each page with its picture while pages are added, replaced and removed', async () => {
  const { CUSTOM: type } = DOCUMENT_TYPES;
  // The gap has a null in the same place of the pictures. Both are dropped together, so three
  // places give two pages and two pictures.
  const pages = [await page('front'), undefined, await page('back')];
  const sent = [pictureOf('front'), pictureOf('back')];
  const permit = { docNm: 'Permit', type, expDt: 5 * DAY };
  const { idx } = dataOf(
    await Documents.instance.uploadDocument(permit, pages, [sent[0]!, null, sent[1]!]),
  );
  expect(document(idx)).toMatchObject({ docNm: 'Permit', vid: null, thumbnails: sent });
  const [front, back] = document(idx)!.files;

  // Pulling front while sending new gives new, back: the new page comes first, and back keeps its
  // name and its picture.
  const pull = [front!];
  const change = { idx, type, docNm: 'Permit', expDt: '', pull };
  dataOf(await Documents.instance.uploadDocument(change, [await page('new')], [pictureOf('new')]));
  expect(document(idx)).toMatchObject({ expDt: null, thumbnails: [pictureOf('new'), sent[1]] });
  expect(document(idx)?.files[1]).toBe(back);

  // Another phone of the user takes the first page away.
  const stored = household().documents.find((one) => one.idx === idx)!;
  // The list has this document alone, and pruning deletes the rows it lacks, the licence among
  // them. Pictures follow the file names: back moves from place 1 to 0 and takes its picture
  // along.
  Documents.instance.onStaticData([{ ...stored, files: [back] }]);
  expect(document(idx)?.thumbnails).toEqual([sent[1]]);
  expect(document(LICENCE)).toBeUndefined();

  expect(await Documents.instance.deleteUserDocument(idx)).toMatchObject({ ok: true });
  expect(document(idx)).toBeUndefined();
});

it('gives no page the picture of another one when it changes while pictures are made', async () => {
  const { CUSTOM: type } = DOCUMENT_TYPES;
  const { instance } = Documents;
  const pages = [await page('front'), await page('back')];
  const { idx } = dataOf(await instance.uploadDocument({ docNm: 'Card', type }, pages));
  // A null is a picture that has yet to be made; the upload came without pictures, so they are
  // made in the background.
  const isDrawn = () => !document(idx)!.thumbnails.includes(null);
  await vi.waitUntil(isDrawn);
  // What is fetched for the old names may be the new pages.
  const fetched = vi.spyOn(api, 'fetchContents');
  // Contents carry no names. Matched by place with the old pages front and back, these two would
  // give front the picture of back, and back that of new.
  const files = [btoa('back'), btoa('new')];
  let answer = () => {};
  fetched.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answer = () => resolve({ ok: true, data: [{ idx, files }] });
      }),
  );
  const drawing = instance.populateDocumentThumbnails([idx]);
  // Calling answer does nothing until the request has been made and the mock has put the real
  // resolve into it.
  await vi.waitUntil(() => fetched.mock.calls.length);
  const pull = [document(idx)!.files[0]!];
  dataOf(await instance.uploadDocument({ idx, pull }, [await page('new')], [pictureOf('new')]));
  // The upload has replaced the instance's changes by now, so populateDocumentThumbnails discards
  // this answer and asks again, this time through the real fetchContents.
  answer();
  await drawing;
  expect(document(idx)!.thumbnails).toEqual([pictureOf('new'), pictureOf('back')]);
  fetched.mockRestore();
});

it('has nothing twice when a form is sent again because its answer got lost', async () => {
  const upload = vi.spyOn(Documents.instance, 'uploadDocument');
  const loseAnswer = () =>
    upload.mockImplementationOnce(async (fields, files = []) => {
      dataOf(await save('userDocuments', fields, files as FormFile[]));
      return { ok: false, text: '' };
    });
  const formOf = (files: readonly string[]) =>
    renderHook(() => useSending(true, files)).result.current.send;
  const { length } = household().documents;
  const { CUSTOM: type } = DOCUMENT_TYPES;
  const [first, second] = [await page('first'), await page('second')];

  loseAnswer();
  const add = formOf([]);
  expect(await add({ type, docNm: 'Pass ', expDt: 5 * DAY }, [first], [null])).toMatchObject({
    ok: false,
  });
  // The user has had another thought meanwhile.
  const fields = { type, docNm: 'Passport' };
  loseAnswer();
  expect(await add(fields, [second], [null])).toMatchObject({ ok: false });
  // Nobody knows what there is without the lists.
  vi.spyOn(WS, 'sendJson').mockReturnValueOnce(false);
  const text = getLabel('UNABLE_TO_CONNECT');
  expect(await add({ type, docNm: 'Visa' }, [], [])).toEqual({ ok: false, text });
  // Still two calls: without the lists nothing was sent for Visa.
  expect(upload).toHaveBeenCalledTimes(2);
  // This one does not get there.
  upload.mockResolvedValueOnce({ ok: false, text: '' });
  expect(await add(fields, [first, second], [null, null])).toMatchObject({ ok: false });
  const { idx } = dataOf(await add(fields, [second], [null]));
  expect(document(idx)).toMatchObject({ docNm: 'Passport', expDt: null });
  const files = [...document(idx)!.files];
  // Five tries have made one record. It has one page, since what the first try stored gives way to
  // the page sent last.
  expect([household().documents.length, files.length]).toEqual([length + 1, 1]);

  loseAnswer();
  const change = formOf(files);
  const back: Parameters<typeof change> = [{ ...fields, idx, pull: [] }, [first], [null, null]];
  expect(await change(...back)).toMatchObject({ ok: false });
  dataOf(await change(...back));
  // One page and one added make 2; a page stored by both tries would make it 3.
  expect([document(idx)?.files.length, document(idx)?.files[0]]).toEqual([2, files[0]]);
});

it('leaves alone what another phone has added when an answer got lost', async () => {
  const { CUSTOM: type } = DOCUMENT_TYPES;
  const [own, theirs] = [await page('own'), await page('theirs')];
  const fields = { type, docNm: 'Badge' };
  const isNowhere = { ok: false, text: '' } as const;
  const formOf = (files: readonly string[]) =>
    renderHook(() => useSending(true, files)).result.current.send;
  const upload = vi.spyOn(Documents.instance, 'uploadDocument');
  const byOtherPhone = (sent: Sent) => save('userDocuments', sent, [theirs]);

  // The same paper, added there before the second try.
  const add = formOf([]);
  // Unlike a lost answer, this try stores nothing.
  upload.mockResolvedValueOnce(isNowhere);
  expect(await add(fields, [own], [null])).toMatchObject(isNowhere);
  const other = dataOf(await byOtherPhone(fields));
  const { idx } = dataOf(await add(fields, [own], [null]));
  // Equal fields don't make it the form's own record: the retry has to add a second one and leave
  // the other with its single page.
  expect(idx).not.toBe(other.idx);
  expect(document(other.idx)?.files).toHaveLength(1);

  // A page more.
  const change = formOf([...document(idx)!.files]);
  upload.mockResolvedValueOnce(isNowhere);
  const more: Parameters<typeof change> = [{ ...fields, idx, pull: [] }, [own], [null]];
  expect(await change(...more)).toMatchObject(isNowhere);
  dataOf(await byOtherPhone({ ...fields, idx }));
  dataOf(await change(...more));
  // One page from the start, one of the other phone and one of the retry; 2 would mean that theirs
  // was taken for the form's own.
  expect(document(idx)?.files).toHaveLength(3);
  upload.mockRestore();
});

it('opens a page without a connection once it has been open, until its user leaves', async () => {
  const { CUSTOM: type } = DOCUMENT_TYPES;
  const pdf = await localFile(`data:application/pdf;base64,${btoa('%PDF-1')}`, 'a.pdf', PDF);
  const { idx } = dataOf(await Documents.instance.uploadDocument({ docNm: 'Map', type }, [pdf]));
  const open = () => pageOf(document(idx)!.toJSON(), 0);
  expect(dataOf(await open()).type).toBe(PDF);
  // The picture of its first page is not the page, also when its name does not tell of a PDF.
  const drawn = { files: ['map'], thumbnails: [pictureOf('map')] };
  expect(dataOf(await pageOf({ ...document(idx)!.toJSON(), ...drawn }, 0)).type).toBe(PDF);

  const { control } = connection.service;
  const fault = { at: '/gl/users/documents/decryptDocuments', how: 'refuse' } as const;
  // Without times the fault stays until it is cleared, so what opens from here on comes from what
  // was kept.
  control.fault(fault);
  expect(await open()).toMatchObject({ ok: true });
  await forgetReplaced(document(idx)!.toJSON(), document(idx)!.files);
  expect(await open()).toMatchObject({ ok: false });

  control.clear();
  // Opening it once more keeps it again, which gives the leaving chore something to forget.
  expect(await open()).toMatchObject({ ok: true });
  // The fault has to be there before the chore runs; otherwise a poll below could fetch the page
  // and keep it anew.
  control.fault(fault);
  leavingChores.get('papers')?.();
  await vi.waitUntil(async () => !(await open()).ok);
  control.clear();
});

it('empties only what a change of a bill has emptied', async () => {
  const { title, billDt } = bill(SERVICE)!;
  // Fields left out of the change keep their values from the row, such as title; only those sent
  // empty become null.
  dataOf(await Documents.instance.uploadBill({ idx: SERVICE, durReminder: '', dstReminder: '' }));
  expect(bill(SERVICE)).toMatchObject({ title, billDt, durReminder: null, dstReminder: null });
  expect(bill(SERVICE)?.shopName).toBeTruthy();
  // A name that was cleared on another phone is absent from the list.
  const { shopName: _cleared, ...stored } = household().bills.find(({ idx }) => idx === SERVICE)!;
  // A list is complete, so a field missing here empties the row, while one missing in the answer
  // to an upload does not. The undefined documents leave those rows untouched, and the null record
  // must not stop the others.
  Documents.instance.onStaticData(undefined, [null, stored] as never);
  expect(bill(SERVICE)?.shopName).toBeNull();
});

it('raises a reminder until the user has answered it', async () => {
  const { SERVICING: type } = BILL_TYPES;
  const billDt = Date.now() - 40 * DAY;
  const fields = { type, vid: MOTORCYCLE, title: 'Oil', billDt, billAmt: '450', durReminder: 1 };
  const { idx } = dataOf(await Documents.instance.uploadBill(fields, [await page('bill')]));
  const heard = record('SHOW_DOC_REMINDER');
  const due = () => heard.some(([, one]) => (one as { idx: number }).idx === idx);
  // Storing a bill raises nothing by itself; reminders are raised when the lists come.
  WS.sendJson('fetchData');
  await vi.waitUntil(due);

  expect(await Documents.instance.acknowledgeReminder({ idx, type })).toMatchObject({ ok: true });
  // Only userAck is set by the answer; the rest of the reminder is carried over, hence snooze is
  // still there.
  expect(bill(idx)?.reminder).toMatchObject({ userAck: true, snooze: true });
  heard.length = 0;
  Documents.instance.onStaticData(undefined, household().bills as never);
  expect(due()).toBe(false);
});

it('does not store what comes back after its user has left', async () => {
  const { CUSTOM: type } = DOCUMENT_TYPES;
  // It would bring the user back.
  StaticData.instance.deinit();
  const sending = Documents.instance.uploadDocument({ docNm: 'Late', type }, [await page('late')]);
  // By now send has noted the user, which it does before its first await. With the user deleted,
  // the ids differ when the answer comes, and changeDocument stops before it writes a row.
  Realm.write(() => Realm.delete(Realm.objects('User')));
  expect(await sending).toMatchObject({ ok: false });
  expect(Realm.objects('Documents').some(({ docNm }) => docNm === 'Late')).toBe(false);
});
