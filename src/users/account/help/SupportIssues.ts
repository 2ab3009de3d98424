import { EVENT_TYPES, type ServerRecord } from '../../../base/bus';
import { EE } from '../../../base/services';
import { list, maybe, number, record, text } from '../../../base/shapes';
import type { Answer } from '../../../net';
import { Realm, syncRows } from '../../../store';
import { currentUser } from '../../../store/selected';
import { changeUser } from '../user/user';
import * as api from './api';

type UserIssue = api.UserIssue;

const words = maybe(text);
const isIssue = record(
  { idx: number, cdt: number },
  {
    vid: maybe(number),
    bmid: number,
    bmo: number,
    apptSlot: record({ from: number, to: number }),
    title: words,
    desc: words,
    status: words,
    assignedTo: words,
  },
);
const isIssueList = list(isIssue);

/** The stored issues; whether one is closed is not kept. */
const storedIssues = (): UserIssue[] =>
  Realm.objects('UserIssues')
    .toJSON()
    .map(({ apptFrom, apptTo, ...issue }) => ({
      ...issue,
      apptSlot: apptFrom && apptTo ? { from: apptFrom, to: apptTo } : null,
    }));

/** Nobody is to be asked about the booked call of an issue that is closed, also after a restart. */
const storeIssues = (issues: readonly UserIssue[]) =>
  syncRows('UserIssues', issues, {
    context: 'support issues',
    map: ({ apptSlot, closed, ...issue }) => ({
      ...issue,
      apptFrom: (!closed && apptSlot?.from) || null,
      apptTo: (!closed && apptSlot?.to) || null,
    }),
    prune: true,
  });

/** An issue whose booked call is over, and the vehicle that it is about. */
export type PendingIssue = NonNullable<ReturnType<SupportIssues['findPending']>>;

/** What the user has asked support. */
export class SupportIssues {
  /** As the server last sent it, with what was changed here since. */
  list: readonly UserIssue[] = storedIssues();
  private isFetched = false;
  /** The issue whose rating is still to be offered. */
  private unrated?: number;

  /** Resolves with whether the list is fresh; otherwise it stays as it was. */
  fetch = async (): Promise<boolean> => {
    const user = currentUser()?.idx;
    const answer = await api.fetchIssues();
    if (!answer.ok || !isIssueList(answer.data) || currentUser()?.idx !== user) return false;
    if (!this.isFetched) this.unrated = answer.data.find(({ closed }) => closed)?.idx;
    this.isFetched = true;
    this.keep(answer.data);
    return true;
  };

  /** Fetches the list when the server has changed it since it was last fetched. */
  onSyncTime = async (changed: number): Promise<void> => {
    const known = currentUser()?.syncIssueTs ?? 0;
    if (known < changed && (await this.fetch())) changeUser({ syncIssueTs: changed });
  };

  requestCall = async (id: number): Promise<Answer> => {
    const answer = await api.requestIssueCall(id);
    if (answer.ok) this.change(id, { cbRequested: true });
    return answer;
  };

  report = async (report: ServerRecord): Promise<Answer<UserIssue>> => {
    const answer = await api.sendReport(report);
    if (answer.ok && isIssue(answer.data)) this.keep([...this.list, answer.data]);
    return answer;
  };

  /** The user has said that the issue is resolved, or that it is done with. */
  markResolved = (id: number, isRemoved = false): void => {
    if (isRemoved) this.keep(this.list.filter(({ idx }) => idx !== id));
    else this.change(id, { closed: true });
  };

  /** The first resolved issue that waits for the user's rating; told once, after the list has come. */
  takeUnrated = (): UserIssue | undefined => {
    const issue = this.list.find(({ idx }) => idx === this.unrated);
    this.unrated = undefined;
    return issue;
  };

  /** The first open issue whose booked call should have taken place by now, with its vehicle. */
  findPending = () => {
    const now = Date.now();
    const userIssue = this.list.find(
      ({ apptSlot, closed }) => !closed && apptSlot && apptSlot.from < now && apptSlot.to < now,
    );
    const vehicle = Realm.objectForPrimaryKey('Bikes', userIssue?.vid);
    return userIssue && vehicle && { userIssue, vehicle };
  };

  private change(id: number, change: Partial<UserIssue>): void {
    this.keep(this.list.map((issue) => (issue.idx === id ? { ...issue, ...change } : issue)));
  }

  private keep(issues: readonly UserIssue[]): void {
    this.list = issues;
    storeIssues(issues);
    EE.emitEvent(EVENT_TYPES.USER_ISSUES_CHANGED);
  }
}
