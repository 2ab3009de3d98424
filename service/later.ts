import { setTimeout } from 'node:timers';

/** Does something after a while, in ms; nothing stays open for it when all else has ended. */
export const later = (after: number, task: () => void): void => {
  setTimeout(task, after).unref();
};
