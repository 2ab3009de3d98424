import type { Account } from './accounts';
import type { PhoneShare, Share } from './data/records';
import type { World } from './world';

type List = Readonly<Record<string, unknown>>[];

const isOfRides = (share: Share): share is PhoneShare => !share.liveSharing && 'rid' in share;

const without = (list: readonly object[], gone: readonly Share[]) =>
  list.filter((one) => !gone.some(({ tkn }) => tkn === (one as Share).tkn)) as never[];

/** The shared vehicle as lists name it, once. */
function named(list: readonly object[], world: World, vid: number): List {
  const vehicle = world.vehicle(vid);
  const others = list.filter((one) => (one as { idx: number }).idx !== vid) as List;
  if (!vehicle) return others;
  const { idx, reg, mo, typ } = vehicle;
  return [...others, { idx, reg, mo, typ }];
}

/** Whoever has looked a share up finds it among their own data from then on. */
export function join(world: World, account: Account, share: Share) {
  if (share.uid === account.idx) return;
  const [{ fn, ln, cmob }] = account.household.userDetails;
  const viewers = (share.sharedUsers ?? []) as { mob: string; nm: string }[];
  if (viewers.some(({ mob }) => mob === cmob)) return;
  share.sharedUsers = [...viewers, { mob: cmob, nm: `${fn} ${ln}` }];
  const { household } = account;
  if (isOfRides(share)) {
    const { active, inactive, veh } = household.sharedWithMe;
    household.sharedWithMe = {
      active: [...active, share],
      inactive,
      veh: named(veh, world, share.vid),
    };
  } else {
    household.sharing.active.push(share);
    household.sharing.veh = named(household.sharing.veh, world, share.vid);
  }
  world.changed(account);
  const owner = world.accounts.get(share.uid);
  if (owner) world.changed(owner);
}

/** What others share with a user. */
export const seenBy = ({ idx, household: { sharing, sharedWithMe } }: Account): Share[] =>
  [...sharing.active, ...(sharedWithMe.active as unknown as Share[])].filter(
    ({ uid }) => uid !== idx,
  );

/** A share as an account hears of it: whose phones look at it is only its owner's business. */
export const toldTo = ({ idx }: Account, { sharedUsers, ...share }: Share) =>
  share.uid === idx ? { ...share, sharedUsers } : share;

/** The shares by and with a user, as they are told. */
export function sharesFor(account: Account) {
  const told = <List extends { active: readonly object[] }>(list: List) => ({
    ...list,
    active: list.active.map((share) => toldTo(account, share as Share)),
  });
  const { sharing, sharedWithMe } = account.household;
  return { sharing: told(sharing), sharedWithMe: told(sharedWithMe) };
}

/** How many are looking at each of a user's vehicles just now, by its number. */
export function viewersOf(world: World, { idx, household, phoneShares }: Account) {
  const counts: Record<number, number> = {};
  for (const { tkn, vid, uid } of [...household.sharing.active, ...phoneShares]) {
    if (uid === idx) counts[vid] = (counts[vid] ?? 0) + (world.watching.get(tkn) ?? 0);
  }
  return counts;
}

/** The user no longer wants to see a share; false when it was not there. */
export function leave(world: World, account: Account, tkn: string): boolean {
  const gone = seenBy(account).filter((share) => share.tkn === tkn);
  const { sharing, sharedWithMe } = account.household;
  const wasOver = [sharing, sharedWithMe].some((list) => {
    const before = list.inactive.length;
    list.inactive = list.inactive.filter(
      (group) => !(group.stats as Share[]).some((share) => share.tkn === tkn),
    );
    return list.inactive.length < before;
  });
  if (!gone.length && !wasOver) return false;
  sharing.active = without(sharing.active, gone);
  sharedWithMe.active = without(sharedWithMe.active, gone);
  const [{ cmob }] = account.household.userDetails;
  for (const share of gone) {
    const viewers = (share.sharedUsers ?? []) as { mob: string }[];
    share.sharedUsers = viewers.filter(({ mob }) => mob !== cmob);
  }
  world.changed(account);
  return true;
}

/** Ends shares for everybody who sees them. */
export function end(world: World, ended: readonly Share[]) {
  for (const account of world.accounts.values()) {
    const { household } = account;
    const seen = seenBy(account).filter((share) => ended.includes(share));
    const isOwner = ended.some(({ uid }) => uid === account.idx);
    if (!seen.length && !isOwner) continue;
    household.sharing.active = without(household.sharing.active, ended);
    household.sharedWithMe.active = without(household.sharedWithMe.active, ended);
    account.phoneShares = without(account.phoneShares, ended);
    for (const share of seen) {
      const list = isOfRides(share) ? household.sharedWithMe : household.sharing;
      const { vid, uid, uh, rid, rTitle } = share;
      list.inactive = [
        ...list.inactive,
        { vid, uid, uh, rid, rTitle, stats: [toldTo(account, share)] },
      ];
    }
    world.changed(account);
  }
  world.ended(ended);
}
