/** A message that the server has not taken yet. */
export interface Waiting {
  /** Below 0; the server knows the message by it and by `appTs`. */
  readonly idx: number;
  /** When it was written, in epoch seconds. */
  readonly appTs: number;
  readonly dealerId: number;
}

/** What is known of the sending; it begins anew with each start of the application. */
export interface Outbox {
  /** The message that is under way, and until when an answer may still come, in ms. */
  readonly underWay?: Pick<Waiting, 'idx' | 'appTs'> & { readonly until: number };
  /** When the last message to a dealer went out that has not arrived, in ms. */
  readonly triedAt: ReadonlyMap<number, number>;
}

export const EMPTY: Outbox = { triedAt: new Map() };

/** So long the answer to a message may take, and so long a dealer rests after a failure, in ms. */
export const PATIENCE = 30_000;

const isSame = (one: Pick<Waiting, 'idx' | 'appTs'>, other: Pick<Waiting, 'idx' | 'appTs'>) =>
  one.idx === other.idx && one.appTs === other.appTs;

/** The widest gap between two ids; thousands of messages may wait before the numbers end. */
const GAP = 1_000_000;

/**
 * What tells a new message from all others. Another phone of the user may write in the same second, so
 * there is a gap of any width below the last id that waits. On this phone each message counts as written
 * later than those that are there, whatever the clocks say.
 */
export const nameNew = (
  lowestIdx: number | null | undefined,
  latestAppTs: number | null | undefined,
  now: number,
): Pick<Waiting, 'idx' | 'appTs'> => ({
  idx: Math.min(lowestIdx ?? 0, 0) - 1 - Math.floor(Math.random() * GAP),
  appTs: Math.max(Math.floor(now / 1000), (latestAppTs ?? 0) + 1),
});

/** Whether the server's copy is that of a waiting message; older servers leave out its time. */
export const isCopyOf = (
  copy: { readonly appId?: number; readonly appTs?: number },
  { idx, appTs }: Pick<Waiting, 'idx' | 'appTs'>,
): boolean => copy.appId === idx && (copy.appTs === undefined || copy.appTs === appTs);

/** The first message to each dealer, those to the dealers first who have waited longest for a try. */
function heads({ triedAt }: Outbox, waiting: readonly Waiting[]): Waiting[] {
  const first = new Map<number, Waiting>();
  for (const message of [...waiting].sort((a, b) => b.idx - a.idx)) {
    if (!first.has(message.dealerId)) first.set(message.dealerId, message);
  }
  const tried = ({ dealerId }: Waiting) => triedAt.get(dealerId) ?? 0;
  return [...first.values()].sort((a, b) => tried(a) - tried(b));
}

/**
 * What to do now: send a message, look again at a time in ms, or neither. One message is under way at a
 * time, and none overtakes another to the same dealer; a dealer who can't be reached stops no other.
 */
export function nextStep(
  outbox: Outbox,
  waiting: readonly Waiting[],
  now: number,
): { send?: Waiting; lookAt?: number } {
  const { underWay, triedAt } = outbox;
  const isWaitedFor = underWay && waiting.some((message) => isSame(message, underWay));
  if (isWaitedFor && now < underWay.until) return { lookAt: underWay.until };
  const [send] = heads(outbox, waiting);
  if (!send) return {};
  const restsUntil = (triedAt.get(send.dealerId) ?? Number.NEGATIVE_INFINITY) + PATIENCE;
  return now < restsUntil ? { lookAt: restsUntil } : { send };
}

/** A message has gone out. An upload tells itself when it has ended, however long it takes. */
export const afterSending = (
  { triedAt }: Outbox,
  { idx, appTs, dealerId }: Waiting,
  now: number,
  isUpload = false,
): Outbox => ({
  underWay: { idx, appTs, until: isUpload ? Number.POSITIVE_INFINITY : now + PATIENCE },
  triedAt: new Map(triedAt).set(dealerId, now),
});

/** The server has taken a message, or refused it for good; the next one to its dealer may go at once. */
export function afterEnd({ underWay, triedAt }: Outbox, message: Waiting): Outbox {
  const left = new Map(triedAt);
  left.delete(message.dealerId);
  return { underWay: underWay && isSame(underWay, message) ? undefined : underWay, triedAt: left };
}

/** An upload has failed. */
export const afterFailure = ({ underWay, triedAt }: Outbox, message: Waiting): Outbox => ({
  underWay: underWay && isSame(underWay, message) ? undefined : underWay,
  triedAt,
});

/** Whoever rests after a failure is tried again now. */
export const withoutRest = ({ underWay }: Outbox): Outbox => ({ underWay, triedAt: new Map() });

/** There is a new connection: what went out over the one before may be lost. Uploads go on. */
export const afterConnecting = ({ underWay }: Outbox): Outbox => ({
  underWay: underWay?.until === Number.POSITIVE_INFINITY ? underWay : undefined,
  triedAt: new Map(),
});
