import { EVENT_TYPES, listen, type SocketMessage } from '../../base/bus';
import {
  CL,
  COOKIE,
  EE,
  type MainSocket,
  provide,
  type Reply,
  type ReplyCallback,
  WS_ONLINE,
} from '../../base/services';
import { maybe, number, record, text } from '../../base/shapes';
import { EB, NativeBL, renewSockets } from '../../host';
import { AppConfig } from '../../host/config';
import { Debug } from '../../log';
import { Realm } from '../../store';
import { DEBUG_PARAMETERS } from '../../store/constants';
import { connectionChores, NetInfo } from '../connectivity';
import { GetUrl, MD_HEAD_NAMES } from '../http';
import { PATIENCE_MS } from '../requests/exchange';
import { Connection, type Frame } from './Connection';
import { connectionQuery } from './connectionQuery';
import { ScriptUpdates } from './ScriptUpdates';
import { kick, serverActions } from './serverActions';

/** Who was heard so long ago, in ms, can still be reached. */
const JUST_NOW = 3000;
const SESSION_COOKIE = 'connect.sid';
/** Time in ms until the host is asked again for the session cookie. */
const COOKIE_RETRY = 1000;
/** So many answers without it mean that it does not come any more. */
const ANSWERS_TO_GIVE_UP = 10;
const LOST_COOKIE_RETRY = 30_000;
/** The host finds the internet but not the server so many times before the user hears of it. */
const ANSWERS_TO_WARN = 8;
/** How long the host waits, in ms, before it opens its own connections again. */
const retryDuration = 2000;

const isReply = record({ s: number, d: maybe(text) });
const NO_ANSWER: Reply = { status: 0, response: '' };

/** A connection is lost or ended whatever those make of it who are told. */
function tell(news: () => void): void {
  try {
    news();
  } catch (error) {
    CL.logException('The end of the connection was not taken well', error);
  }
}

/** The one authenticated connection: live events, messages and tunnelled requests. */
export class WS extends Connection implements MainSocket {
  protected readonly name = 'ws';
  protected readonly actions = {
    ...serverActions,
    chkjsup: (offer: unknown) => {
      this.scripts.fetch(offer);
      return true;
    },
  };
  private readonly scripts = new ScriptUpdates();
  private readonly requests = new Map<number, { cb: ReplyCallback; lId?: number }>();
  private lastRequest = 0;
  /** Whoever has asked last waits until then. */
  private awaitedUntil = 0;
  private pushToken = '';
  private isTokenSent = false;
  private heardAt = 0;
  private internetAnswers = 0;
  /** The start that waits for the session cookie. */
  private starting?: object;
  /** The addresses of the connections that the host keeps itself. */
  private hostAddresses?: { endpoint: string; notifications: string };

  constructor() {
    super();
    listen(
      {
        WS_INIT: this.init,
        JS_UP: () => this.scripts.onInstalled(),
        WS_REQ: this.sendMessage,
        FCM_TOKEN: this.saveToken,
        SAVE_TOKENS: this.saveToken,
        CHECK_INTERNET: this.onInternetAnswer,
      },
      this,
    );
  }

  init(): void {
    this.starting = {};
    this.start(this.starting);
  }

  private start(start: object, answers = 0): void {
    if (this.starting !== start) return;
    NativeBL.getCookie(GetUrl(AppConfig.qemHost, '/crm/users/isloggedin'), (cookies) => {
      if (this.starting !== start) return;
      const cookie = cookies?.[SESSION_COOKIE];
      if (cookie) return this.connect(cookie);
      // Without its cookie the phone would count as signed out, and lose the user's data.
      const count = cookies ? answers + 1 : answers;
      const isLost = count >= ANSWERS_TO_GIVE_UP;
      setTimeout(() => this.start(start, count), isLost ? LOST_COOKIE_RETRY : COOKIE_RETRY);
      if (!this.ws) tell(() => this.setOffline('no cookie ws'));
      if (cookies && count % ANSWERS_TO_GIVE_UP === 0) connectionChores.get('askToLogIn')?.();
    });
  }

  private connect(cookie: string): void {
    provide({ COOKIE: cookie });
    const query = connectionQuery(cookie);
    this.hostAddresses = {
      endpoint: `${GetUrl(AppConfig.appEPHost, '/wss', true)}?cookie=${cookie}`,
      notifications: GetUrl(AppConfig.glHost, `/wssNotif?${query}`, true),
    };
    this.initBS('wsinit');

    const users = (path: string) => GetUrl(AppConfig.glHost, `/gl/users/${path}`);
    NativeBL.initFallPrefs('CCU', users('timeline/cancelnotif'));
    EB.sendMessageToNative({
      action: 'notifAckUrl',
      data: users('timeline/setlatestreceivedwts'),
    });
    NativeBL.initFallPrefs('AO_REPORT_FALL_URL', users('notifications/initiateaofallalert'));

    const token =
      this.pushToken && `&${MD_HEAD_NAMES.APNTOKEN}=${encodeURIComponent(this.pushToken)}`;
    this.open(GetUrl(AppConfig.wsHost, `/wss?${query}${token}`, true));
  }

  /** Has the host open its own connections. */
  initBS(_reason: string): void {
    if (!this.hostAddresses) return;
    const { endpoint, notifications } = this.hostAddresses;
    EB.sendMessage({ action: 'saveAppEPHost', retryDuration, host: endpoint });
    if (!Realm.objects('UserSettings').length) return;
    if (COOKIE) NativeBL.initFallPrefs('AUTH_COOKIE', COOKIE);
    EB.sendMessage({ action: 'connectNotif', retryDuration, notificationHost: notifications });
  }

  /** What is sent now reaches the server, even while the host sees no internet. */
  get isReady(): boolean {
    return this.hasBegun && this.isOpen;
  }

  isHeard(): boolean {
    if (!this.isReady) return false;
    if (Math.abs(Date.now() - this.heardAt) < JUST_NOW) return true;
    this.demandSign();
    return false;
  }

  override dispose(): void {
    this.starting = undefined;
    this.hostAddresses = undefined;
    super.dispose();
  }

  /** Looks for a newer script; one that is found restarts the application. */
  chkjsup(): void {
    this.scripts.check();
  }

  sendJson(action: string, data?: unknown, cb?: ReplyCallback, lId?: number): boolean {
    if (!this.isReady) return false;
    this.waitForSign();
    if (!cb) return this.send({ a: action, d: data });
    this.lastRequest += 1;
    this.awaitedUntil = Date.now() + PATIENCE_MS;
    this.requests.set(this.lastRequest, { cb, lId });
    return this.send({ a: action, d: data, r: this.lastRequest });
  }

  private sendMessage(message: SocketMessage): void {
    if (!WS_ONLINE) return;
    if ('action' in message) this.sendJson(message.action, message.data);
    else if (this.isOpen) this.ws?.send(message);
  }

  private saveToken(token: string | { apn: string }): void {
    this.pushToken = typeof token === 'string' ? token : token.apn;
    this.isTokenSent =
      this.pushToken !== '' && this.isReady && this.send({ a: 'mtkn', d: this.pushToken });
    Debug.instance?.processDebugValue(DEBUG_PARAMETERS.FCM_TKN.id, { tkn: this.pushToken });
  }

  private onInternetAnswer(hasInternet: boolean): void {
    if (!hasInternet) {
      // The server has been heard since the host was asked.
      if (this.heardAt > NetInfo.instance.askedAt) return;
      this.internetAnswers = 0;
      this.setOffline('no ip address found ws');
      NetInfo.instance.showCnctvtyInfo(true);
    } else if (!WS_ONLINE) {
      this.internetAnswers += 1;
      if (this.internetAnswers === ANSWERS_TO_WARN) NetInfo.instance.showCnctvtyInfo();
    }
  }

  private setOnline(reason: string): void {
    provide({ WS_ONLINE: true });
    NetInfo.instance.hideIssue();
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, true, reason);
    EE.emitEvent(EVENT_TYPES.NETWORK_STATE, true, 'ws');
  }

  private setOffline(reason: string): void {
    provide({ WS_ONLINE: false });
    EE.emitEvent(EVENT_TYPES.WS_ONLINE_STATE, false, reason);
  }

  protected override close(): void {
    super.close();
    this.isTokenSent = false;
    tell(() => this.setOffline('stopWS ws'));
    const unanswered = [...this.requests.values()];
    this.requests.clear();
    for (const { cb, lId } of unanswered) tell(() => cb(NO_ANSWER, lId));
  }

  override reopen(): void {
    // Whatever has ended this connection may have ended the phone's own without a word.
    if (this.hasBegun) renewSockets();
    super.reopen();
    NetInfo.instance.checkConnectivity();
  }

  protected override receiveFirstFrame(frame: Frame): void {
    if (frame.a === 'kick') kick(frame.d);
    else super.receiveFirstFrame(frame);
  }

  protected onReady(): void {
    this.heardAt = Date.now();
    this.internetAnswers = 0;
    this.setOnline('onready ws');
    if (!this.isTokenSent) EB.sendMessageToNative({ action: 'getFCMToken' });
    // Nobody waits for an answer to this.
    this.send({ a: 'chkjsup' });
  }

  /** Another frame is not the answer that somebody still waits for. */
  protected override receive(data: string | ArrayBuffer): void {
    super.receive(data);
    if (this.requests.size && Date.now() < this.awaitedUntil) this.waitForSign();
  }

  /** Who sends frames can be reached, whatever the host's check of the internet has said. */
  protected override noteSign(data: string | ArrayBuffer): boolean {
    this.heardAt = Date.now();
    if (!WS_ONLINE) this.setOnline('frame ws');
    return super.noteSign(data);
  }

  /** The output of a tracker is no JSON; it stands behind "> ". */
  protected override receiveText(frame: string): void {
    if (frame.startsWith('>')) EE.emitEvent(EVENT_TYPES.OTA_COMMAND_RESPONSE, frame.slice(2));
    else super.receiveText(frame);
  }

  protected override receiveFrame(frame: Frame): boolean {
    const { r, d } = frame;
    const request = typeof r === 'number' ? this.requests.get(r) : undefined;
    if (!request) return super.receiveFrame(frame);
    this.requests.delete(r as number);
    const isReadable = isReply(d);
    request.cb(isReadable ? { status: d.s, response: d.d ?? '' } : NO_ANSWER, request.lId);
    return isReadable;
  }
}
