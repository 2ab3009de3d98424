import { useReducer } from 'react';
import { useEvents } from '../../base/bus';
import { Users } from '../../users';

/** What the user has asked support, as it is now. */
export function useUserIssues() {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEvents({ USER_ISSUES_CHANGED: redraw });
  return Users.instance.userIssues;
}
