/** The lock as the server knows it. While a change is under way, its state is only what was ordered. */
export interface ServerLock {
  /** 1 is locked. */
  rls?: number | null;
  rlp?: boolean | null;
  /** How many changes there were. */
  rlc?: number | null;
}

/** The lock as the tracker itself told over Bluetooth, in its own digits. */
export interface SeenLock {
  did: number;
  RLYS?: string | number;
  /** A number when the tracker was lost before it told its count: it's no less than this. */
  RLYC?: string | number;
  /** What the server knew, which only an order puts right, as long as it has not heard of one. */
  corrects?: ServerLock;
  /** The tracker was lost while it was switched, so that it may have obeyed. */
  isUnsure?: boolean;
  /** What went out over the air, oldest first, and may still be carried out: nobody has told of it. */
  sent?: readonly boolean[];
}

/** An order of this phone. The server may still refuse it. */
interface OwnOrder {
  locks: boolean;
  /** The server has it. */
  isConfirmed: boolean;
  /** What another order wants, which stands again when this one is refused. */
  before?: boolean;
}

/** What the engine is, what was ordered, and what nobody has answered yet are three things. */
export interface LockState {
  isLocked: boolean;
  /** How many changes there were when that was known. */
  count: number;
  /** It may have been switched since. */
  isUnsure?: boolean;
  /** What the order wants that waits for the tracker, whoever has given it. */
  ordered?: boolean;
  own?: OwnOrder;
}

export type LockEvent =
  /** The server's record at the start, as a list has brought it, or after the server told of a change. */
  | { is: 'stored' | 'listed' | 'reported'; server: ServerLock; seen?: SeenLock }
  /** This phone gives an order, which may show only once the server tells of it. */
  | { is: 'ordered'; locks: boolean; isShown: boolean }
  | { is: 'confirmed' }
  /** Or it has never left the phone. */
  | { is: 'refused' }
  /** The tracker has told over Bluetooth how it is: when it was only asked, or switched. */
  | { is: 'read' | 'switched'; seen: SeenLock }
  /** It was lost while it was switched there. */
  | { is: 'lost' };

type News = Extract<LockEvent, { server: ServerLock }>;

export const UNKNOWN: LockState = { isLocked: false, count: -1 };

const told = ({ RLYS, RLYC }: SeenLock) => ({ isLocked: Number(RLYS) === 1, count: Number(RLYC) });

const isSame = (one: ServerLock, other: ServerLock): boolean =>
  one.rls === other.rls && !one.rlp === !other.rlp && one.rlc === other.rlc;

/** News that the server had before it heard of the tracker's last change. */
const isOutdated = ({ RLYC }: SeenLock, { rlp, rlc }: ServerLock): boolean =>
  !rlp && Number(RLYC) > (rlc ?? 0);

/**
 * Whether the server tells of a change. A list may be older than an order, and what went into a dying
 * connection may arrive after it.
 */
const isNew = ({ is, server }: News, count: number): boolean =>
  is === 'reported' || !!server.rlp || (server.rlc ?? 0) > count;

/** What is still to be put right, and to be heard of, once the server has told how things are. */
export function openAfter(
  seen: SeenLock,
  { count }: LockState,
  news: News,
): Pick<SeenLock, 'corrects' | 'sent'> {
  const { server } = news;
  if (isOutdated(seen, server)) return seen;
  const { corrects, sent = [] } = seen;
  // The server takes them one after the other.
  const left = isNew(news, count) ? sent.slice(sent.indexOf(server.rls === 1) + 1) : sent;
  return {
    corrects: corrects && isSame(corrects, server) ? corrects : undefined,
    sent: left.length ? left : undefined,
  };
}

/** Whether an order is somewhere out there that would turn the engine round. */
export function mayTurn(seen: SeenLock | undefined, isLocked: boolean): boolean {
  const { corrects, sent = [] } = seen ?? {};
  return [corrects ? corrects.rls === 1 : undefined, ...sent].includes(!isLocked);
}

/** What the tracker has told counts while the server has not heard of anything later. */
function isLater(seen: SeenLock, { is, server }: News): boolean {
  if (seen.RLYS === undefined) return false;
  if (seen.corrects && isSame(seen.corrects, server)) return true;
  const lead = Number(seen.RLYC) - (server.rlc ?? 0);
  // An order for what the tracker is already has nothing to wait for; any other one is later.
  const isDone = Number(seen.RLYS) === server.rls;
  if (is === 'reported') return server.rlp === true && lead >= 0 && isDone;
  if (lead !== 0) return lead > 0;
  return server.rlp ? isDone : is === 'listed';
}

/** What becomes of this phone's order when the server tells how things are. */
function ownAfter({ own, count }: LockState, { is, server }: News): OwnOrder | undefined {
  if (!own) return undefined;
  const locks = server.rls === 1;
  if (own.locks === locks && server.rlp) return { ...own, isConfirmed: true };
  // One that the server had is over. Any other may still be on its way, and a list be older.
  const isOver = own.isConfirmed || (own.locks === locks && isNew({ is, server }, count));
  return isOver ? undefined : { ...own, before: server.rlp ? locks : undefined };
}

/** Only what is later than the loss of the tracker tells whether it had obeyed. */
function isStillUnsure({ count }: LockState, { is, server, seen }: News): boolean | undefined {
  const isOld = is === 'listed' ? (server.rlc ?? 0) <= count : is === 'stored' || server.rlp;
  return (seen?.isUnsure && isOld) || undefined;
}

function afterNews(state: LockState, news: News): LockState {
  const { is, server, seen } = news;
  const rest = { own: ownAfter(state, news), isUnsure: isStillUnsure(state, news) };
  if (seen && isLater(seen, news)) return { ...told(seen), ...rest };
  const locks = server.rls === 1;
  const count = server.rlc ?? 0;
  if (!server.rlp) return { isLocked: locks, count, ...rest };
  const known = seen && Number(seen.RLYC) > state.count ? told(seen) : state;
  // Of changes that nobody has told of only the wish is known: the engine is the other way until then.
  const isKnown = is === 'reported' || count <= known.count;
  return { isLocked: isKnown ? known.isLocked : !locks, count, ordered: locks, ...rest };
}

/** What the order wants that the server has, as far as anybody has told. */
function standing({ own, ordered }: LockState): boolean | undefined {
  if (!own) return ordered;
  return own.isConfirmed ? own.locks : own.before;
}

export function stateAfter(state: LockState, event: LockEvent): LockState {
  const { own, ordered } = state;
  switch (event.is) {
    case 'ordered': {
      const { locks, isShown } = event;
      const next = { locks, isConfirmed: false, before: standing(state) };
      return { ...state, ordered: isShown ? locks : ordered, own: next };
    }
    case 'confirmed':
      return own ? { ...state, own: { ...own, isConfirmed: true } } : state;
    case 'refused':
      return own ? { ...state, ordered: own.before, own: undefined } : state;
    case 'lost':
      return { ...state, isUnsure: true };
    case 'switched':
      return told(event.seen);
    case 'read': {
      const now = told(event.seen);
      const isDone = (locks?: boolean) => locks === now.isLocked;
      return {
        ...now,
        ordered: isDone(ordered) ? undefined : ordered,
        own: isDone(own?.locks) ? undefined : own,
      };
    }
    default:
      return afterNews(state, event);
  }
}

/**
 * What the server wants, or may still get to want, of a tracker that was switched over Bluetooth
 * otherwise. The tracker's own count does not take that back, nor that it was so for a while.
 */
export function openAgainst(
  isLocked: boolean,
  server: ServerLock,
  sent: readonly boolean[] = [],
): ServerLock | undefined {
  const wanted = server.rlp ? server.rls === 1 : undefined;
  const isOpen = [wanted, ...sent].includes(!isLocked);
  return isOpen ? { ...server, rls: isLocked ? 0 : 1, rlp: true } : undefined;
}

/** Where the thumb belongs: at the right the engine is locked, or will be. */
export const sideOf = ({ isLocked, ordered }: LockState): 'left' | 'right' =>
  (ordered ?? isLocked) ? 'right' : 'left';
