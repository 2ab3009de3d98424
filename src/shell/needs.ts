import type { ComponentType } from 'react';
import { Outlet } from '../base/Outlet';

interface ShellNeeds {
  /** Chooses the range of time that the statistics are about. */
  RangeHeader: ComponentType<{ isAO?: boolean }>;
  /** Asks the user what to say about the application in its store. */
  showAppReviewPopup(): void;
}

/** What the shell wants of rooms that may be there or not. */
export const shellNeeds = new Outlet<ShellNeeds>();
