import type { ComponentType } from 'react';
import { Outlet } from '../base/Outlet';
import type { PendingIssue, UserIssue } from '../users';

interface ShellNeeds {
  /** Chooses the range of time that the statistics are about. */
  RangeHeader: ComponentType<{ isAO?: boolean }>;
  /** Does what a press of the emergency button does. */
  callForHelp(): void;
  /** Leads back to the emergency that the user is in, if any. */
  EmergencyAlertButton: ComponentType<{ top: number }>;
  /** What guards the parked vehicle at the moment, or soon will. */
  SPActivationStatus: ComponentType<{ onPress: () => void }>;
  /** Asks the user how an issue went whose appointment is over. */
  openPendingIssueAlert(pending: PendingIssue): void;
  /** Asks the user how support has dealt with an issue that is resolved. */
  feedBackModal(issue: UserIssue): void;
  /** Records rides by phone, with a live map that others may show. */
  PhoneRideMap: ComponentType;
  /** Asks for a review when the time for one has come. */
  checkForAppReview(): void;
  /** Asks the user what to say about the application in its store. */
  showAppReviewPopup(): void;
}

/** What the shell wants of rooms that may be there or not. */
export const shellNeeds = new Outlet<ShellNeeds>();
