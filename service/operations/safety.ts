import type { Account } from '../accounts';
import type { Trigger } from '../data/records';
import type { Feature } from '../kit/feature';
import {
  flag,
  integer,
  listOf,
  number,
  optional,
  readFields,
  record,
  text,
  type Values,
} from '../kit/fields';
import { openOperation, operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { layout, scripted } from '../site/layout';
import { PLACES } from '../streets';
import type { World } from '../world';
import { picturesFor } from './tour';

const SPEED = 1;
const FENCE = 2;
const PARKING = 4;
const INSTANT = 1;

/** What an alert may say, by its kind. */
const speed = { spdLmt: optional(number), thrshld: optional(integer) };
const fence = {
  gfTyp: optional(integer),
  r: optional(number),
  clat: optional(number),
  clong: optional(number),
  gfCts: optional(listOf(record({ nm: text, mob: integer }))),
  region: optional(text),
};
const parking = {
  spTyp: optional(integer),
  sts: optional(integer),
  ets: optional(integer),
  notifTypes: optional(listOf(integer)),
  gfIds: optional(listOf(integer)),
};
const details = {
  ...speed,
  ...fence,
  ...parking,
  title: optional(text),
  ts: optional(number),
  isEnabled: optional(flag),
  vehIdArr: optional(listOf(integer)),
};
type Details = Values<typeof details>;

const triggerOf = ({ household }: Account, idx: number): Trigger =>
  household.triggersData.find((trigger) => trigger.idx === idx) ??
  refuse('This alert is gone.', 404);

/** Refuses what makes no sense, so that nobody counts on an alert that never comes. */
function check(world: World, account: Account, trigger: Trigger): void {
  const { idx, typ, title, vehIdArr, spdLmt = 0, r = 0, notifTypes, spTyp, sts, ets } = trigger;
  const before = account.household.triggersData.find((other) => other.idx === idx);
  // One that the alert has had for long may have been deleted since.
  const added = vehIdArr.filter((vid) => !before?.vehIdArr.includes(vid));
  for (const vid of added) world.vehicleOf(account, vid);
  if (!title) refuse('An alert needs a name.');
  if (typ === SPEED && (spdLmt < 30 || spdLmt > 300)) refuse('The limit is 30 to 300 km/h.');
  if (typ === FENCE && r < 50) refuse('A geofence reaches 50 m at least.');
  if (typ !== PARKING) return;
  if (!notifTypes?.length) refuse('Say what you want to be told.');
  if (spTyp !== INSTANT && (sts === undefined || ets === undefined))
    refuse('Say from when to when.');
}

/** Takes in an alert as it is from now on. */
function keep(world: World, account: Account, trigger: Trigger): void {
  check(world, account, trigger);
  const { household } = account;
  const others = household.triggersData.filter(({ idx }) => idx !== trigger.idx);
  household.triggersData = [...others, trigger].sort((a, b) => a.idx - b.idx);
  world.guards.begin(account, trigger);
  world.changed(account);
}

const known = (given: Details) =>
  Object.fromEntries(Object.entries(given).filter(([, value]) => value !== undefined));

/** Finds places for whoever types a part of their names; it is loaded out of sight. */
const searchPage = layout({
  title: 'Places',
  body: '',
  script: `
    const places = ${scripted(PLACES)};
    onSaid((name, { searchedVal }) => {
      if (name !== 'getSuggestions') return;
      const wanted = searchedVal.trim().toLowerCase();
      const data = places
        .filter((place) => place.toLowerCase().includes(wanted))
        .map((place) => place + ', Jaipur');
      say({ action: 'suggestedAddresses', data });
    });`,
});

/** The alerts that a user has set up, and what becomes of them. */
export const safety: Feature = {
  operations: [
    openOperation({
      method: 'GET',
      path: '/dealerconnect/search-address',
      answer: ({ reply }) => reply.type('text/html; charset=utf-8').send(searchPage),
    }),
    operation({
      method: 'POST',
      path: '/gl/users/triggers/insertTrigger',
      body: { ...details, typ: integer, title: text, vehIdArr: listOf(integer) },
      answer({ world, account, body }) {
        const now = world.now();
        const idx = world.newId();
        const started = {
          ts: now,
          isEnabled: true,
          ...(body.spTyp === INSTANT && { sts: now }),
        };
        const trigger = { ts: now, ...body, ...(body.typ === PARKING && started), idx };
        keep(world, account, trigger);
        return { idx };
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/triggers/updatetrigger',
      body: { ...details, idx: integer },
      answer({ world, account, body }) {
        keep(world, account, { ...triggerOf(account, body.idx), ...known(body) });
        return { idx: body.idx };
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/triggers/updatesptrigger',
      body: { data: text },
      answer({ world, account, body, files: [photo], request }) {
        const given = JSON.parse(body.data);
        const change = readFields({ ...details, idx: integer, skipTill: optional(number) }, given);
        const trigger = { ...triggerOf(account, change.idx), ...known(change) };
        if (given.skipTill === null) trigger.skipTill = undefined;
        if (photo) trigger.img = `${picturesFor(world, request)}/${world.uploads.keep(photo)}`;
        keep(world, account, trigger);
        return { idx: change.idx };
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/triggers/deletetrigger',
      body: { idx: integer, vehIdArr: listOf(integer), typ: optional(integer) },
      answer({ world, account, body: { idx } }) {
        const { household } = account;
        triggerOf(account, idx);
        household.triggersData = household.triggersData.filter((trigger) => trigger.idx !== idx);
        world.guards.forget(idx);
        world.changed(account);
        return 'The alert is deleted.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/triggers/getTriggerData',
      body: { typ: integer },
      answer: ({ account, body }) =>
        account.household.triggersData.filter(({ typ }) => typ === body.typ),
    }),
  ],
};
