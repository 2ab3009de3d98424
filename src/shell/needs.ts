import type { ComponentType } from 'react';

/** What the shell wants of rooms that may be there or not. */
export interface ShellNeeds {
  /** Chooses the range of time that the statistics are about. */
  RangeHeader?: ComponentType<{ isAO?: boolean }>;
  /** Asks the user what to say about the application in its store. */
  showAppReviewPopup?(): void;
}

export const needs: ShellNeeds = {};

/** A room that can help puts itself in place: `helpShell({ RangeHeader })`. */
export const helpShell = (own: ShellNeeds): void => {
  Object.assign(needs, own);
};
