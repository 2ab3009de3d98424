import type { BoardCallback } from './types';

/** What a board answers to one question; its refusal rejects. */
export const answerOf = <T>(ask: (callback: BoardCallback<T>) => void): Promise<T> =>
  new Promise((resolve, reject) => {
    ask((error, result) => (error ? reject(error) : resolve(result as T)));
  });
