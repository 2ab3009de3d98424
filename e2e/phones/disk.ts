import { sqlite } from './database';
import type { Payer } from './gateway';

/** A notice in the phone's own list, as the application has ordered it. */
export interface Notice {
  identifier: string;
  content: object;
  trigger: unknown;
}

/** What a phone keeps when the application does not run. */
export const newDisk = async () => ({
  database: await sqlite(),
  cookies: new Map<string, string>(),
  secrets: new Map<string, string>(),
  notices: new Map<string, Notice>(),
  /** The notice by which the application was opened. */
  pressed: null as object | null,
  /** Where the picture lies that was last handed to another application. */
  handedOn: undefined as string | undefined,
  /** Who gets the phone's positions, also while the application is away. */
  tracker: undefined as string | undefined,
  /** Its user lets the application know only roughly where it is. */
  isImprecise: false,
  /** Who sits before the page of the payment gateway. */
  payer: {} as { act?: Payer },
  /** So far the phone’s clock has gone on ahead of ours, in ms. */
  lead: 0,
});

export type Disk = Awaited<ReturnType<typeof newDisk>>;
