import type { Notice } from './notices';

/** A page shows its notices itself, and only while it is open. */
export const phoneNotices = {
  areWanted: (): boolean => false,
  show: async (_notice: Notice): Promise<void> => {},
  takeBack(_id: number): void {},
  takeBackAll(_isMeant: (notif: Notice['notif']) => boolean): void {},
  forget(): void {},
  prepare(
    _press: (notice: Pick<Notice, 'id' | 'notif'>) => void,
    _showInside: (notice: Notice) => void,
  ): void {},
};
