/*
 * Keeps the questions an account has put to support, and passes suggestions and requests for calls
 * on as messages. The list of issues hangs on the account and comes into being when issuesOf is
 * first called, so the code here reaches it through that function before changing it. An issue
 * starts open, is closed by updateissue and leaves the list once it is rated. Handlers that change
 * an issue call issuesChanged afterwards, as phones would otherwise keep their old copy.
 */
import type { Account } from '../accounts';
import type { Issue } from '../data/records';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { integer, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import type { World } from '../world';

const DAY = 86_400_000;
/**
 * The one stat that closes an issue in updateissue; another leaves it open.
 */
const RESOLVED = 4;

/** As long as nobody has closed it. */
const OPEN = { closed: false, status: 'We are looking into it', assignedTo: 'Meera' };

/** What an account has asked support. Whoever has a vehicle has asked about it once. */
export function issuesOf(world: World, account: Account): Issue[] {
  const now = world.now();
  const [vehicle] = account.household.bikes;
  // Runs once for an account: later calls return the same array, and an emptied list stays empty
  // instead of getting its first issue back. For vehicle 12 that issue has idx 70012, dates from
  // two days ago and has a one-hour slot that begins a day from now. An account that had no
  // vehicle at that moment keeps its empty list when one is added.
  account.issues ??= vehicle
    ? [
        {
          idx: 70_000 + vehicle.idx,
          cdt: now - 2 * DAY,
          vid: vehicle.idx,
          itype: 1,
          title: 'No alert at night',
          desc: 'The vehicle was moved, and I did not hear of it.',
          apptSlot: { from: now + DAY, to: now + DAY + 3_600_000 },
          tkn: `slot${vehicle.idx}`,
          ...OPEN,
        },
      ]
    : [];
  return account.issues;
}

/** Phones fetch the issues anew when they next connect. */
export function issuesChanged(world: World, account: Account): void {
  account.issuesChanged = world.now();
}

/** Something new that a user has asked. */
export function fileIssue(
  world: World,
  account: Account,
  { vid, title, desc, apptSlot }: Partial<Pick<Issue, 'vid' | 'title' | 'desc' | 'apptSlot'>>,
): Issue {
  const idx = world.newId();
  // OPEN is spread into a new object, so closing this issue later leaves the constant as it is.
  const issue: Issue = {
    idx,
    cdt: world.now(),
    vid: vid ?? null,
    itype: 4,
    title: title ?? 'A question',
    desc: desc ?? '',
    apptSlot,
    tkn: `slot${idx}`,
    ...OPEN,
  };
  // The list may not exist yet, so issuesOf creates it first. It returns the account's own array,
  // which is why a push is enough.
  issuesOf(world, account).push(issue);
  issuesChanged(world, account);
  return issue;
}

/**
 * Relies on a first entry in userDetails.
 */
const nameOf = ({ household: { userDetails } }: Account) =>
  `${userDetails[0].fn} (${userDetails[0].cmob})`;

/**
 * Searches this account's list alone, so the idx of somebody else's issue is answered with 404.
 * What it returns is the stored record itself, and handlers change it directly.
 */
const issueOf = (world: World, account: Account, idx: number) =>
  issuesOf(world, account).find((issue) => issue.idx === idx) ??
  refuse('We don’t know this issue.', 404);

export const help: Feature = {
  actions: {
    /** A phone answers what it has in one of its tables. */
    resRlmData: action({
      data: record({ key: text }),
      // Support hears the key of the table, not what was in it.
      receive: ({ world, data }) => world.message('support', `A phone has sent its "${data.key}".`),
    }),
  },
  operations: [
    operation({
      method: 'GET',
      path: '/crm/issues/issues/getIssuesByUidForApp',
      answer: ({ world, account }) => issuesOf(world, account),
    }),
    operation({
      method: 'POST',
      path: '/crm/issues/issues/requestCallback',
      body: { issId: integer },
      answer({ world, account, body }) {
        issueOf(world, account, body.issId).cbRequested = true;
        issuesChanged(world, account);
        return 'We’ll call you soon.';
      },
    }),
    operation({
      method: 'POST',
      path: '/crm/issues/issues/addIssueFeedback',
      body: { idx: integer, rating: integer, com: optional(text) },
      answer({ world, account, body }) {
        const issue = issueOf(world, account, body.idx);
        // The order of events is fixed: updateissue closes the issue, then one rating from 1 to 5
        // removes it. A second rating finds nothing and gets 404.
        if (!issue.closed) refuse('This issue is still open.');
        if (body.rating < 1 || body.rating > 5) refuse('A rating has one to five stars.');
        account.issues = account.issues?.filter((other) => other !== issue);
        issuesChanged(world, account);
        return 'Thank you!';
      },
    }),
    operation({
      method: 'PATCH',
      path: '/crm/issues/issues/updateissue',
      body: {
        idx: integer,
        stat: integer,
        rsnId: integer,
        com: record({ com: text, ts: integer, clst: integer, src: optional(text) }),
      },
      answer({ world, account, body }) {
        const issue = issueOf(world, account, body.idx);
        if (body.stat === RESOLVED) Object.assign(issue, { closed: true, status: 'Resolved' });
        issuesChanged(world, account);
        return 'The issue is up to date.';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/troublereport/requestcallback',
      body: { vid: optional(integer), title: optional(text), desc: optional(text) },
      answer({ world, account, body }) {
        // Checks the vehicle before anything is filed. Without a vid the issue is filed with null,
        // as it concerns no vehicle.
        if (body.vid) world.vehicleOf(account, body.vid);
        return fileIssue(world, account, body);
      },
    }),

    operation({
      method: 'GET',
      path: '/crm/users/users/gettermsandcondition',
      answer: () => ({
        link: 'https://www.tarvo.example/terms.html?for=app',
        ppLink: 'https://www.tarvo.example/privacypolicy.html?for=app',
      }),
    }),
    operation({
      method: 'GET',
      path: '/gl/users/devices/reachus',
      answer: () => [
        { typ: 'call', value: '+915555500100' },
        { typ: 'whatsapp', value: '+915555500101' },
        { typ: 'email', value: 'help@tarvo.example' },
      ],
    }),
    operation({
      method: 'POST',
      path: '/gl/users/users/saveusersuggestion',
      body: { sub: text, desc: text, sType: integer },
      answer({ world, account, body: { sub, desc } }) {
        world.message('support', `${nameOf(account)} suggests “${sub}”: ${desc}`);
        return 'Thank you for your suggestion!';
      },
    }),
    operation({
      method: 'POST',
      path: '/gl/users/support/requestCallback',
      body: { vid: optional(integer), make: optional(text), model: optional(text) },
      answer({ world, account, body: { make, model } }) {
        const vehicle = [make, model].filter(Boolean).join(' ');
        // Make and model are joined by a space and follow the name after a comma; when neither is
        // given, the sentence ends after the name. This leaves a message and files no issue,
        // unlike the callback for trouble reports.
        world.message('sales', `Please call ${nameOf(account)}${vehicle && `, ${vehicle}`}.`);
        return 'Our sales team will call you soon.';
      },
    }),
  ],
};
