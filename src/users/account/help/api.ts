import type { ServerRecord } from '../../../base/bus';
import { ask } from '../../../net';

/** A support issue as the server sends it; times in ms. */
export interface UserIssue {
  idx: number;
  cdt: number;
  vid?: number | null;
  itype?: number | null;
  title?: string | null;
  desc?: string | null;
  /** The booked time for a call. */
  apptSlot?: { from: number; to: number } | null;
  /** Opens the issue's booking page. */
  tkn?: string | null;
  /** Resolved; it waits for the user's feedback. */
  closed?: boolean;
  /** How far it has come, and who looks after it, in words of the support team. */
  status?: string | null;
  assignedTo?: string | null;
  /** Make and model of the vehicle. */
  bmid?: number;
  bmo?: number;
  /** The user has asked to be called. */
  cbRequested?: boolean;
}

const ISSUES = '/crm/issues/issues';

export const fetchIssues = () =>
  ask<UserIssue[]>({
    role: 'qemHost',
    path: `${ISSUES}/getIssuesByUidForApp`,
    context: 'support issues',
  });

export const requestIssueCall = (issId: number) =>
  ask(
    {
      role: 'qemHost',
      method: 'POST',
      path: `${ISSUES}/requestCallback`,
      body: { issId },
      loader: true,
      context: 'call about an issue',
    },
    'ERR_SETTING_CB',
  );

interface IssueFeedback {
  idx: number;
  /** Stars. */
  rating: number;
  com?: string;
}
export const sendFeedback = ({ idx, rating, com }: IssueFeedback) =>
  ask(
    {
      role: 'qemHost',
      method: 'POST',
      path: `${ISSUES}/addIssueFeedback`,
      body: { idx, rating, com: com || undefined },
      loader: true,
      context: 'issue feedback',
    },
    'FEEDBACK_ERR',
  );

/** Closes an issue at the user's word; `src` says where they gave it. */
export const resolveIssue = (idx: number, comment: string, src?: string) =>
  ask(
    {
      role: 'qemHost',
      method: 'PATCH',
      path: `${ISSUES}/updateissue`,
      body: { idx, stat: 4, rsnId: 7, com: { com: comment, ts: Date.now(), clst: -1, src } },
      loader: true,
      context: 'resolve issue',
    },
    'MARK_ISSUE_RESOLVED_ERR',
  );

export const sendReport = (report: ServerRecord) =>
  ask<UserIssue>({
    method: 'POST',
    path: '/gl/users/troublereport/requestcallback',
    body: report,
    loader: true,
    context: 'report issue',
  });

/** A way to reach us; the server names its kind in `typ`. */
export interface ReachUsContact {
  typ: string;
  value: string;
}
export const fetchContacts = () =>
  ask<ReachUsContact[]>({ path: '/gl/users/devices/reachus', context: 'reachus' });

interface Suggestion {
  sub: string;
  desc: string;
  sType: number;
}
export const sendSuggestion = (suggestion: Suggestion) =>
  ask<string>({
    method: 'POST',
    path: '/gl/users/users/saveusersuggestion',
    body: suggestion,
    context: 'saveSuggestion',
  });

interface SalesRequest {
  vid?: number;
  make?: string | null;
  model?: string | null;
}
export const requestSalesCall = (body: SalesRequest) =>
  ask<string>({
    method: 'POST',
    path: '/gl/users/support/requestCallback',
    road: 'plain',
    body,
    context: 'call from sales',
  });
