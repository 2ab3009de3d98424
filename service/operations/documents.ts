/*
 * Keeps two lists of papers per household, documents and bills, which share the path through
 * store. A request that names an idx changes that paper, and one without it adds a new one,
 * whichever of POST and PATCH was used. The pages themselves lie in world.uploads, and a paper
 * holds just their names, so adding, replacing and deleting have to deal with both places. The
 * remaining operations hand out pages, delete a paper and note that a reminder was seen.
 */
import type { Account } from '../accounts';
import type { Paper } from '../data/records';
import type { Feature } from '../kit/feature';
import { digits, type Field, flag, integer, optional, text, type Values } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { Upload } from '../uploads';
import type { World } from '../world';

const PATH = '/gl/users/documents';

/** One value or several, as forms and queries repeat a name. */
const several = <T>({ is, read }: Field<T>): Field<T[]> => ({
  is: `${is}, or more of them`,
  read(value) {
    // A single value becomes a list of one, and a list stays as it is.
    const items = [value].flat().map(read);
    // One item that can't be read makes the whole list unreadable, so no shortened list gets
    // through.
    return items.includes(undefined) ? undefined : (items as T[]);
  },
});

/** "" empties a member of a record. */
const clearable = <T>(field: Field<T>): Field<T | ''> & { optional: true } =>
  optional({ ...field, read: (value) => (value === '' ? '' : field.read(value)) });

const common = {
  idx: optional(digits),
  vid: optional(digits),
  type: optional(digits),
  pull: optional(several(text)),
};
const document = { ...common, docNm: optional(text), expDt: clearable(digits) };
const bill = {
  ...common,
  title: optional(text),
  billDt: optional(digits),
  billAmt: optional(digits),
  shopName: clearable(text),
  shopContact: clearable(text),
  warrDt: clearable(digits),
  durReminder: clearable(digits),
  dstReminder: clearable(digits),
};

interface Sent {
  world: World;
  account: Account;
  body: Values<typeof document> | Values<typeof bill>;
  files: readonly Upload[];
}

/** New pages take the places of those that go, and the rest stands behind the others. */
function pagesOf(world: World, files: readonly string[], pull: readonly string[], sent: string[]) {
  // With pages a, b, c, a pull of b and new pages x, y, the result is a, x, c, y: x takes the
  // place of b and y goes to the end. If more pages go than come, the gaps close. The shift uses
  // up sent, so what remains of it below are the pages without a place.
  const kept = files.flatMap((name) => {
    if (!pull.includes(name)) return name;
    world.uploads.remove(name);
    return sent.shift() ?? [];
  });
  return [...kept, ...sent];
}

/** Stores a new paper, or what has changed in one. */
function store(papers: Paper[], { world, account, body, files }: Sent, needed: readonly string[]) {
  const { idx, pull = [], ...fields } = body;
  if (fields.vid) world.vehicleOf(account, fields.vid);
  // No idx means a new paper; an unknown one is refused with 404 by find.
  const before = idx ? find(papers, idx) : undefined;
  const paper = before ?? {
    idx: world.newId(),
    cdt: Math.floor(world.now() / 1000),
    type: 0,
    files: [],
    reminder: {},
  };
  // An emptied field stays in the list as undefined, so that it overwrites the old value in the
  // spread below. A field that wasn't sent keeps its old value.
  const emptied = Object.entries(fields).map(([name, value]) => [
    name,
    value === '' ? undefined : value,
  ]);
  // This is a copy, so a refusal below leaves the stored paper as it was. Any change also drops
  // what was acknowledged about the reminder.
  const changed: Paper = { ...paper, ...Object.fromEntries(emptied), reminder: {} };
  // The check runs on the merged paper, so a change need not repeat what is stored. Zero counts as
  // missing, which is why the type 0 of a new paper has to be replaced.
  for (const name of needed) if (!changed[name as keyof Paper]) refuse(`${name} is missing.`);
  // Pages are counted before any upload is kept or removed, so a refusal here touches no file.
  const left = paper.files.filter((name) => !pull.includes(name));
  if (!left.length && !files.length) refuse('A page is missing.');
  const sent = files.map((file) => world.uploads.keep(file));
  changed.files = pagesOf(world, paper.files, pull, sent);
  // The stored object is filled in place and keeps its position in the list.
  if (before) Object.assign(before, changed);
  else papers.push(changed);
  world.changed(account);
  return changed;
}

const find = (papers: readonly Paper[], idx: number): Paper =>
  papers.find((paper) => paper.idx === idx) ?? refuse('There is no such paper.', 404);

const DOCUMENT = ['type', 'docNm'];
const BILL = ['type', 'vid', 'title', 'billDt', 'billAmt'];

/** The papers and bills that users keep with us. */
export const documents: Feature = {
  operations: [
    ...(['POST', 'PATCH'] as const).flatMap((method) => [
      operation({
        method,
        path: `${PATH}/userDocuments`,
        body: document,
        answer: (sent) => store(sent.account.household.documents, sent, DOCUMENT),
      }),
      operation({
        method,
        path: `${PATH}/vehicleBills`,
        body: bill,
        answer: (sent) => store(sent.account.household.bills, sent, BILL),
      }),
    ]),
    operation({
      method: 'GET',
      path: `${PATH}/decryptDocuments`,
      query: { docs: several(digits) },
      // Pages come as base64 text in the order of the paper. One unknown idx refuses the whole
      // request.
      answer: ({ world, account, query }) =>
        query.docs.map((idx) => ({
          idx,
          files: find(account.household.documents, idx).files.map((name) =>
            world.uploads.find(name)?.bytes.toString('base64'),
          ),
        })),
    }),
    operation({
      method: 'DELETE',
      path: `${PATH}/userDocuments`,
      body: { idx: integer, bill: flag },
      answer({ world, account, body }) {
        const papers = account.household[body.bill ? 'bills' : 'documents'];
        const paper = find(papers, body.idx);
        // The names are known only through the paper, so its pages go before it does.
        for (const name of paper.files) world.uploads.remove(name);
        papers.splice(papers.indexOf(paper), 1);
        world.changed(account);
        return 'It is gone.';
      },
    }),
    operation({
      method: 'PATCH',
      path: `${PATH}/acknowledgeReminder`,
      body: { idx: integer, type: integer, snoozeTs: optional(integer) },
      answer({ world, account, body }) {
        const { documents, bills } = account.household;
        const isSame = ({ idx, type }: Paper) => idx === body.idx && type === body.type;
        const paper =
          [...documents, ...bills].find(isSame) ?? refuse('There is no such paper.', 404);
        // Without a snoozeTs, again becomes undefined and so clears an earlier snooze.
        Object.assign(paper.reminder, { userAck: true, again: body.snoozeTs });
        world.changed(account);
        return 'Noted.';
      },
    }),
  ],
};
