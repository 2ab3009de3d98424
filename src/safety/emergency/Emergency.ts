import { EVENT_TYPES, type EventPayloads, type EventTable } from '../../base/bus';
import { Manager } from '../../base/Manager';
import { observable } from '../../base/observable';
import { EE, newLogin, WS_ONLINE } from '../../base/services';
import { shownVictims, takeBackCallOf } from '../../host';
import { failureText } from '../../net';
import { NOTIF_TYPE } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { container, openPage } from '../../ui/navigation';
import { ABORT_PATH, acceptRequest, isEmergencyActive, isRefused, REJECT_PATH } from './api';
import { isCountDownOpen } from './countDown/CountDown';
import { type Place, type Victim, victimIn } from './people';
import { forgetCount, isQuestionKept, isUntold, keep, keepQuestion, kept } from './record';
import {
  after,
  hasToWait,
  isDone,
  isInProgress,
  isTaken,
  isWaiting,
  mayBeOut,
  newsOf,
  type Situation,
  type Step,
  type Task,
  taskOf,
} from './rules';
import { carryOut } from './tasks';
import { tell } from './tell';
import { forgetWithdrawals, withdraw } from './withdrawals';

/** Between two tries when the first ones have failed, in ms. */
const PAUSE = 5000;

/** After these, as after no answer at all, the servers have to be asked again. */
const FAILURES: readonly Step['step'][] = ['unsent', 'unanswered', 'unclear', 'not ended'];

type Notification = EventPayloads['NEW_NOTIF_SHOW'][0];

const PAGES = { call: 'EmergencyAlertOrigin', request: 'EmergencyAlertResponder' } as const;

const isOnPage = (kind: keyof typeof PAGES): boolean =>
  container.isReady() && container.getCurrentRoute()?.name === PAGES[kind];

const isSeen = (situation: Situation): boolean => !!situation && isOnPage(situation.kind);

const openOwnCall = () => openPage('EmergencyAlertOrigin', { skipInit: true });

/** Both are about the same call for help. */
const isSame = (one: Situation, other: Situation): boolean =>
  one?.kind === 'request' && other?.kind === 'request'
    ? one.victim.uid === other.victim.uid
    : one?.kind === other?.kind;

/**
 * Knows the emergency that the user is in, the own one or somebody else's, whichever page is open: it
 * hears the servers, asks them for what is due, one thing at a time but for a call for help, and tells the user.
 */
export class Emergency extends Manager<Emergency>() {
  protected override readonly events: EventTable = {
    EMERGENCY_RESPONDERS: (list) => this.take({ step: 'helpers', at: Date.now(), list }),
    EMERGENCY_VICTIM: this.onVictim,
    TERMINATE_EMERGENCY: this.onTerminated,
    WS_ONLINE_STATE: (isOnline) => isOnline && this.onOnline(),
    NEW_NOTIF_SHOW: this.onNotification,
  };
  readonly situation = observable<Situation>(undefined);
  private readonly uid = currentUser()?.idx ?? 0;
  /** A call from before the sign-in, or from long ago, may be on, of which this phone knows nothing. */
  private isNewHere = newLogin;
  private openPages = 0;
  /** What the servers are being asked for, and the number of that request. */
  private asking?: Task;
  private turn = 0;
  /** How many answers they still owe to the ends of calls before. */
  private endsOwed = 0;
  /** Such an end was answered since they were asked, which their answer may not know. */
  private isDoubted = false;
  private failures = 0;
  /** How often the user has promised to come. */
  private promises = 0;
  private pause?: ReturnType<typeof setTimeout>;
  private isSignedOut = false;
  /** Somebody has asked for help while the user was about to do so. */
  private unheard?: Notification;

  override init(): void {
    super.init();
    this.isSignedOut = false;
    this.situation.set(kept());
    if (this.isNewHere) keepQuestion();
    else this.isNewHere = isQuestionKept();
    if (isUntold()) tell('EMER_NOT_CALLED');
    forgetCount();
    void this.goOn();
  }

  /** The user is signed out, or a new instance takes its place. */
  override deinit(): void {
    super.deinit();
    clearTimeout(this.pause);
    const situation = this.situation.get();
    this.isSignedOut = true;
    this.situation.set(undefined);
    if (isWaiting(situation)) tell('EMER_NOT_CALLED');
    // Signed in, the user still has it.
    if (mayBeOut(situation) && !currentUser()) tell('EMER_OUTLASTS_LOGOUT');
  }

  /** The emergency button leads back to it. */
  get isInProgress(): boolean {
    return isInProgress(this.situation.get());
  }

  /** The user needs help, has called for it or gives it: the way to its page has to stay. */
  get keepsPages(): boolean {
    return isTaken(this.situation.get()) || this.needsScreen;
  }

  /** The user has its page open, maybe below another one. */
  get isOpen(): boolean {
    return this.openPages > 0;
  }

  /** Nothing may cover what the user sees: a page of an emergency, or the seconds before a call. */
  get needsScreen(): boolean {
    // The page counts as open only once it is drawn.
    return this.isOpen || isCountDownOpen() || isOnPage('call');
  }

  /** Its page opens; the answer closes it. */
  readonly open = (): (() => void) => {
    this.openPages++;
    return () => {
      this.openPages--;
      if (this.isOpen || this.isSignedOut) return;
      const before = this.situation.get();
      this.take({ step: 'left' });
      if (before?.kind === 'call' && before === this.situation.get()) {
        tell(before.wish === 'end' ? 'EMER_NOT_ENDED' : 'EMER_GOES_ON');
      }
      void this.goOn();
    };
  };

  /** The user calls nobody after all, and can hear who else needs help. */
  readonly onCancelled = (): void => {
    const { unheard } = this;
    this.unheard = undefined;
    if (unheard) this.onNotification(unheard);
  };

  /** The user calls for help. */
  call(): void {
    this.unheard = undefined;
    const before = this.situation.get();
    if (before?.kind === 'request' && isTaken(before)) withdraw(ABORT_PATH, before.victim.uid);
    const isUnsure = this.isNewHere;
    this.isNewHere = false;
    this.urge({ step: 'called', at: Date.now(), isUnsure });
  }

  /** The user has returned to the own call. */
  resume(): void {
    this.urge({ step: 'returned', at: Date.now() });
  }

  /** The phone is here. */
  onPlace(place: Place): void {
    const couldGo = !!taskOf(this.situation.get());
    this.take({ step: 'placed', place });
    if (!couldGo) void this.goOn();
  }

  /** The user wants the own call to end. */
  readonly stop = (): void => this.urge({ step: 'stopped', at: Date.now() });

  /** Somebody else asks the user to come. */
  ask(victim: Victim, hasAccepted: boolean): void {
    this.urge({ step: 'asked', at: Date.now(), victim, hasAccepted });
  }

  /** The user comes. */
  async accept({ uid }: Victim): Promise<void> {
    forgetWithdrawals(uid);
    const before = this.situation.get();
    const mayBeExpected = before?.kind === 'request' && before.isExpected === 'maybe';
    this.take({ step: 'accepting' });
    const request = this.situation.get();
    const count = ++this.promises;
    const outcome = await acceptRequest(uid);
    // Whoever has promised it once more meanwhile counts on the later answer.
    if (this.isSignedOut || count !== this.promises) return;
    const words = failureText(outcome);
    if (!isSame(request, this.situation.get())) {
      // The user has thought better of it meanwhile.
      if (outcome.ok) withdraw(ABORT_PATH, uid);
    } else if (outcome.ok) this.take({ step: 'confirmed', at: Date.now() });
    else {
      // The try before may have got through.
      if (isRefused(outcome) && mayBeExpected) withdraw(ABORT_PATH, uid);
      this.take({ step: isRefused(outcome) ? 'denied' : 'unconfirmed', words });
    }
  }

  /** The user does not come, or no longer. Nobody has to wait for the victim to know it. */
  async decline({ uid }: Victim): Promise<void> {
    const before = this.situation.get();
    const isExpected = before?.kind === 'request' && before.isExpected;
    this.take({ step: 'declined' });
    await Promise.all([
      isExpected !== 'yes' && withdraw(REJECT_PATH, uid),
      isExpected && withdraw(ABORT_PATH, uid),
    ]);
  }

  /** Who counts on the user to come. */
  get waitingVictim(): Victim | undefined {
    const situation = this.situation.get();
    const isExpected = situation?.kind === 'request' && isTaken(situation);
    return isExpected ? situation.victim : undefined;
  }

  private take(step: Step): void {
    if (this.isSignedOut) return;
    const before = this.situation.get();
    let now = after(before, step);
    // Only its page knows where the phone is: without it nothing goes out any more.
    if (!this.isOpen && isWaiting(now)) now = after(now, { step: 'left' });
    if (now === before) return;
    const next = this.isOpen || !isDone(now) ? now : undefined;
    this.set(next);
    keep(next);
    const news = newsOf(before, now);
    if (!news || isSeen(now)) return;
    const [label, words] = news;
    // Below another page it is found by going back.
    tell(label, words, this.isOpen ? undefined : openOwnCall);
  }

  private set(situation: Situation): void {
    const wasInProgress = this.isInProgress;
    this.situation.set(situation);
    const { isInProgress } = this;
    if (isInProgress === wasInProgress) return;
    EE.emitEvent(EVENT_TYPES.SET_SOS_BTN_STATE, isInProgress ? 'emergencyOn' : 'emergencyOff');
  }

  /** The servers are to hear at once what follows from it. */
  private urge(step: Step): void {
    this.failures = 0;
    this.take(step);
    void this.goOn();
  }

  /** Asks the servers for what is due, until nothing is. */
  private async goOn(): Promise<void> {
    clearTimeout(this.pause);
    const before = this.situation.get();
    const task = taskOf(before) ?? (!before && this.isNewHere ? 'ask' : undefined);
    if (!task || hasToWait(task, this.asking, before)) return;
    if (!WS_ONLINE) {
      if (task === 'end') this.take({ step: 'not ended' });
      return;
    }
    if (this.asking === 'end') this.endsOwed++;
    this.asking = task;
    const turn = ++this.turn;
    this.isDoubted = false;
    if (task === 'send') this.take({ step: 'sending' });
    const step = await carryOut(task, before, this.uid);
    if (turn !== this.turn) {
      if (task !== 'end') return;
      this.endsOwed--;
      this.isDoubted = true;
      if (!this.isSignedOut) this.urge({ step: 'overtaken' });
      return;
    }
    this.asking = undefined;
    if (this.isSignedOut) return;
    if (!before && step) {
      this.isNewHere = false;
      keep(this.situation.get());
    }
    // What was asked of one emergency says nothing of another.
    if (step && isSame(before, this.situation.get())) this.take(step);
    if (this.isDoubted) this.take({ step: 'overtaken' });

    if (step && !FAILURES.includes(step.step)) {
      if (task !== 'ask') this.failures = 0;
    } else if (this.failures++) {
      this.pause = setTimeout(() => this.goOn(), PAUSE);
      return;
    }
    void this.goOn();
  }

  private onOnline(): void {
    if (!this.isOpen && isQuestionKept()) {
      this.isNewHere = true;
      this.situation.set(undefined);
    }
    this.urge({ step: 'connected' });
    for (const victim of new Set(shownVictims())) this.checkCallOf(victim);
  }

  /** Its end may have been told while the phone was offline. */
  private async checkCallOf(victim: number): Promise<void> {
    if ((await isEmergencyActive(victim)).data === false) takeBackCallOf(victim);
  }

  private onVictim(news: EventPayloads['EMERGENCY_VICTIM'][0]): void {
    const victim = victimIn(news);
    const request = this.situation.get();
    if (victim && request?.kind === 'request' && request.victim.uid === victim.uid) {
      this.take({ step: 'moved', victim });
    }
  }

  /** A frame that names nobody is about the own call. */
  private onTerminated(victimId?: number | null): void {
    if (victimId) takeBackCallOf(victimId);
    const situation = this.situation.get();
    const uid = situation?.kind === 'request' ? situation.victim.uid : this.uid;
    if ((victimId ?? this.uid) === uid) {
      this.urge({ step: 'terminated', isLate: this.endsOwed > 0 });
    }
  }

  /**
   * Somebody near needs help. Two may need it at one place: whoever calls for help is asked for none,
   * and whoever is on the way to somebody goes on.
   */
  private onNotification(notification: Notification): void {
    const victim = victimIn(notification.victim);
    if (!notification.vid || notification.t !== NOTIF_TYPE.SOS_NOTIF || !victim) return;
    const situation = this.situation.get();
    const isKnown = situation?.kind === 'request' && situation.victim.uid === victim.uid;
    if (isTaken(situation) && !isKnown) return;
    if (isCountDownOpen()) {
      this.unheard = notification;
      return;
    }
    // The page may still show that this victim's last call is over.
    if (isKnown) this.ask(victim, false);
    openPage('EmergencyAlertResponder', { ...notification, victim });
  }
}
