import type { ServerRecord } from '../../../base/bus';
import { list, number, record } from '../../../base/shapes';
import type { Answer } from '../../../net';
import { Realm, syncRows } from '../../../store';
import { currentUser } from '../../../store/selected';
import { changeUser } from '../user/user';
import * as api from './api';

type UserIssue = api.UserIssue;

const isIssue = record({ idx: number }, { apptSlot: record({ from: number, to: number }) });
const isIssueList = list(isIssue);

/** The stored issues; whether one is closed is not kept. */
const storedIssues = (): UserIssue[] =>
  Realm.objects('UserIssues')
    .toJSON()
    .map(({ apptFrom, apptTo, ...issue }) => ({
      ...issue,
      apptSlot: apptFrom && apptTo ? { from: apptFrom, to: apptTo } : null,
    }));

const storeIssues = (issues: readonly UserIssue[]) =>
  syncRows('UserIssues', issues, {
    context: 'support issues',
    map: ({ apptSlot, ...issue }) => ({
      ...issue,
      apptFrom: apptSlot?.from ?? null,
      apptTo: apptSlot?.to ?? null,
    }),
    prune: true,
  });

/** What the user has asked support. */
export class SupportIssues {
  /** As the server last sent it, with what was changed here since. */
  list = storedIssues();

  /** Resolves with whether the list is fresh; otherwise it stays as it was. */
  fetch = async (): Promise<boolean> => {
    const user = currentUser()?.idx;
    const answer = await api.fetchIssues();
    if (!answer.ok || !isIssueList(answer.data) || currentUser()?.idx !== user) return false;
    this.list = answer.data;
    storeIssues(this.list);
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
    if (answer.ok && isIssue(answer.data)) this.list = [...this.list, answer.data];
    return answer;
  };

  /** The user has said that the issue is resolved, or that it is done with. */
  markResolved = (id: number, isRemoved = false): void => {
    if (isRemoved) this.list = this.list.filter(({ idx }) => idx !== id);
    else this.change(id, { closed: true });
  };

  /** The first issue whose booked call should have taken place by now, with its vehicle. */
  findPending = () => {
    const now = Date.now();
    const userIssue = this.list.find(
      ({ apptSlot }) => apptSlot && apptSlot.from < now && apptSlot.to < now,
    );
    const vehicle = Realm.objectForPrimaryKey('Bikes', userIssue?.vid);
    return userIssue && vehicle && { userIssue, vehicle };
  };

  private change(id: number, change: Partial<UserIssue>): void {
    this.list = this.list.map((issue) => (issue.idx === id ? { ...issue, ...change } : issue));
  }
}
