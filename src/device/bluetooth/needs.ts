import { Outlet } from '../../base/Outlet';

/** The end of a link that something has happened on. */
export interface LinkEnd {
  deviceId: number;
  address: string;
  /** The channel, when it is about one. */
  characteristic?: string;
}

interface LinkNeeds {
  /** Lets our staff follow what happens on a link. */
  sendResponse(end: LinkEnd, state: string, data?: unknown): void;
  /** Commands can be sent to a tracker from now on. */
  onUsable(did: number): void;
  /** Whether our staff wants the log of the phone's Bluetooth, too. */
  wantsLog(): boolean;
}

/** What the links want of the manager above them. */
export const linkNeeds = new Outlet<LinkNeeds>();
