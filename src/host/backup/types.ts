/** Accounts that keep backups, each the last whole one of every user. */
export interface Drive {
  accounts: readonly string[];
  letsIn(account: string): boolean;
  /** Both tell how far they are in percent, and reject when the way breaks. */
  write(account: string, user: number, backup: string, onProgress: Progress): Promise<void>;
  read(account: string, user: number, onProgress: Progress): Promise<string | undefined>;
}
export type Progress = (percent: number) => void;
