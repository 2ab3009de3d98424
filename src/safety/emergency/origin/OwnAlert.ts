import { listen } from '../../../base/bus';
import { observable } from '../../../base/observable';
import { WS_ONLINE } from '../../../base/services';
import { showToast } from '../../../host';
import { failureText } from '../../../net';
import { getLabel, type LabelKey } from '../../../store';
import { currentUser } from '../../../store/selected';
import * as api from '../api';
import { type Helper, helpersIn, type Place } from '../people';
import {
  beginOwnCall,
  forgetOwnCall,
  isCalling,
  keepOwnCall,
  noteOwnCall,
  type OwnCall,
} from '../progress';
import { tell } from '../tell';
import { after, LOOKS, type Stage, type Step } from './road';

/** Between two tries where nothing tells when the next one makes sense, in ms. */
const PAUSE = 5000;

interface View {
  stage: Stage;
  header: LabelKey;
  helpers: readonly Helper[];
  /** When the call went out. */
  since?: number;
  /** What the server has refused; it stays to be seen. */
  refusal?: string;
  /** The user wants to end the call … */
  isEnding: boolean;
  /** … and that has not worked. */
  hasNotEnded: boolean;
}

const IS_UNKNOWN: ReadonlySet<Stage> = new Set(['unsure', 'doubtful']);
const IS_RUNNING: ReadonlySet<Stage> = new Set(['searching', 'helped', 'alone']);
const IS_GOING_OUT: ReadonlySet<Stage> = new Set(['held', 'sending', 'unsure']);

/** The call that went out last, maybe from a page that the user has left since. */
let sent: Promise<void> | undefined;

function stageOf(call?: OwnCall): Stage {
  if (!call) return 'locating';
  if (!call.isUnsure) return 'searching';
  return call.isWanted ? 'unsure' : 'doubtful';
}

/** The user's own call for help, from the first position of the phone to its end. */
export class OwnAlert {
  readonly view;
  private place?: Place;
  private isLeft = false;
  private readonly uid = currentUser()?.idx ?? 0;
  private pause?: ReturnType<typeof setTimeout>;

  /** Goes on with a call that the user has left, or that the end of the application has cut off. */
  constructor(call?: OwnCall) {
    this.view = observable<View>({
      stage: stageOf(call),
      header: 'EMR_ALERT_PRGS',
      helpers: [],
      since: call?.isUnsure ? undefined : call?.ts,
      isEnding: false,
      hasNotEnded: false,
    });
  }

  /** The answer is to be called when the user leaves. */
  readonly start = (): (() => void) => {
    const stopListening = listen(
      {
        EMERGENCY_RESPONDERS: this.onHelpers,
        TERMINATE_EMERGENCY: this.onTerminated,
        WS_ONLINE_STATE: this.goOn,
      },
      this,
    );
    const close = beginOwnCall();
    if (this.stage === 'locating') noteOwnCall();
    this.goOn(WS_ONLINE);
    return () => {
      stopListening();
      close();
      this.leave();
    };
  };

  /** The phone is here. A call that has yet to go out says so. */
  onPlace(place: Place): void {
    const isFirst = !this.place;
    this.place = place;
    this.take('placed');
    if (isFirst && this.stage === 'held') this.goOn(WS_ONLINE);
  }

  /** All that it still needs is a connection. */
  get isGoingOut(): boolean {
    return !!this.place && IS_GOING_OUT.has(this.stage);
  }

  /** Ends the call. True once one that was out is over; else the stage says what holds. */
  async end(): Promise<boolean> {
    if (this.view.get().isEnding) return false;
    this.change({ isEnding: true, hasNotEnded: false });
    // Should the application be closed now, a call that is not out does not go out by itself later.
    if (!IS_RUNNING.has(this.stage)) keepOwnCall({ ts: Date.now(), isUnsure: true });
    await sent;
    this.take('dropped');
    if (IS_UNKNOWN.has(this.stage)) {
      this.take('withdrawn');
      await this.find();
    }
    if (!IS_RUNNING.has(this.stage)) {
      this.change({ isEnding: false, hasNotEnded: IS_UNKNOWN.has(this.stage) });
      return false;
    }
    const { ok } = await (this.stage === 'helped' ? api.closeAlert() : api.cancelAlert());
    const isOver = ok || (await this.isActive()) === false;
    this.change({ isEnding: false, hasNotEnded: !isOver });
    if (!isOver) return false;
    this.take('ended');
    forgetOwnCall();
    return true;
  }

  /** What concerns somebody who has logged out is neither kept for the next user nor told later. */
  private get isUserHere(): boolean {
    return currentUser()?.idx === this.uid;
  }

  private get stage(): Stage {
    return this.view.get().stage;
  }

  private change(change: Partial<View>): void {
    this.view.set({ ...this.view.get(), ...change });
  }

  private take(step: Step): void {
    const { stage: before, header } = this.view.get();
    const stage = after(before, step);
    if (stage === before) return;
    this.change({ stage, header: LOOKS[stage].header ?? header, hasNotEnded: false });
    if (this.isLeft) return;
    if (stage === 'sending') sent = this.send();
    else if (stage === 'held') this.goOnLater();
    else if (stage === 'unsure') void this.find();
  }

  private async send(): Promise<void> {
    const outcome = await api.sendAlert(this.place!);
    if (!this.isUserHere) return;
    if (outcome.ok) {
      this.take('accepted');
      // Helpers, or the end, may have come before the answer.
      if (this.stage === 'searching') this.keep();
    } else if (api.isRefused(outcome)) {
      this.change({ refusal: failureText(outcome) });
      this.take('refused');
    } else this.take(outcome.outcome === 'not sent' ? 'unsent' : 'unanswered');
    // Whoever has returned meanwhile sees it there.
    if (this.isLeft && !isCalling()) this.tellLate();
  }

  /** Whoever has left before that was known was told that help may have been called. */
  private tellLate(): void {
    if (IS_RUNNING.has(this.stage)) showToast(getLabel('EMER_GOES_ON'), true);
    else if (this.stage === 'refused' || this.stage === 'held') {
      forgetOwnCall();
      tell('EMER_NOT_CALLED');
    }
  }

  /** The call has gone out. */
  private keep(responders?: unknown): void {
    const { since = Date.now() } = this.view.get();
    this.change({ since });
    keepOwnCall({ ts: since, responders });
  }

  /** Whether the server knows of the call; nothing when it does not say. */
  private async isActive(): Promise<boolean | undefined> {
    const outcome = await api.isEmergencyActive(this.uid);
    return outcome.ok ? outcome.data : undefined;
  }

  private async find(): Promise<void> {
    const { stage } = this;
    // Before its answer the server may not know of the call yet.
    await sent;
    const isActive = await this.isActive();
    // News that have come meanwhile count more.
    if (this.isLeft || this.stage !== stage) return;
    if (isActive === undefined) this.goOnLater();
    else {
      if (isActive && IS_UNKNOWN.has(stage)) this.keep();
      this.take(isActive ? 'active' : 'inactive');
    }
  }

  /** Does what was not possible without a connection, and learns what was missed. */
  private goOn(isOnline: boolean): void {
    clearTimeout(this.pause);
    if (!isOnline || this.view.get().isEnding) return;
    if (this.place) this.take('online');
    if (IS_UNKNOWN.has(this.stage) || IS_RUNNING.has(this.stage)) void this.find();
  }

  private goOnLater(): void {
    clearTimeout(this.pause);
    this.pause = setTimeout(() => this.goOn(WS_ONLINE), PAUSE);
  }

  private onHelpers(list: unknown): void {
    const helpers = helpersIn(list);
    const step = helpers.length ? 'helpers' : 'nobody';
    const stage = after(this.stage, step);
    if (stage !== 'helped' && stage !== 'alone') return;
    this.keep(list);
    this.change({ helpers });
    this.take(step);
  }

  /** Somebody else's call may end, too. */
  private onTerminated(victimId?: number | null): void {
    if (victimId == null || victimId === this.uid) this.take('terminated');
  }

  /** Also when the server signs the user out, who then has to know as well. */
  private leave(): void {
    this.isLeft = true;
    clearTimeout(this.pause);
    const { stage } = this;
    if (stage === 'locating' || stage === 'held') {
      forgetOwnCall();
      tell('EMER_NOT_CALLED');
    } else if (stage === 'sending' || IS_UNKNOWN.has(stage)) {
      if (this.isUserHere) keepOwnCall({ ts: Date.now(), isUnsure: true });
      tell('EMER_MAY_BE_CALLED');
    } else if (IS_RUNNING.has(stage)) showToast(getLabel('EMER_GOES_ON'), true);
    else if (stage !== 'ended') forgetOwnCall();
  }
}
