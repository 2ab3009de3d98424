/** What a promise gives, or nothing when it fails or takes longer than so many ms. */
export const within = <Value>(time: number, promise: Promise<Value>): Promise<Value | undefined> =>
  Promise.race([
    promise.catch(() => undefined),
    new Promise<undefined>((resolve) => setTimeout(resolve, time, undefined)),
  ]);
