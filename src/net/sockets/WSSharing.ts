import { EVENT_TYPES, listen } from '../../base/bus';
import { EE, type SharingSocket } from '../../base/services';
import { list, number, record, text } from '../../base/shapes';
import { ping } from '../../host';
import { AppConfig } from '../../host/config';
import { GetUrl } from '../http';
import { Connection, type Frame } from './Connection';
import { signal, toBus } from './toBus';

const refusal = toBus('SHARING_WS_ERR', text);

/** Follows what others share with this user; who has a share's token needs no session. */
export class WSSharing extends Connection implements SharingSocket {
  protected readonly name = 'wsSharing';
  protected readonly actions = {
    rtEvent: toBus('LIVE_SHARE_DETAILS', ping),
    sharedLastSeen: toBus('LAST_SEEN_SHARED', ping),
    sharingStopped: toBus('SHARE_STOPPED', record({ vid: number }, { rid: list(number) })),
    rideNotFound: refusal,
    invalidToken: refusal,
    ridesFetchDone: signal('SHARED_RIDE_FETCH_DONE'),
  };
  /** Messages that wait for the next "ready". */
  private readonly waiting: [action: string, data?: unknown][] = [];

  constructor() {
    super();
    listen({ WS_INIT: this.init }, this);
  }

  init(): void {
    this.open(GetUrl(AppConfig.glHost, '/wssSharing', true));
  }

  sendJson(action: string, data?: unknown): boolean {
    const isSent = this.send({ a: action, d: data || undefined });
    if (isSent) this.waitForSign();
    else this.waiting.push([action, data]);
    return isSent;
  }

  protected onReady(): void {
    EE.emitEvent(EVENT_TYPES.WS_SHARING_READY);
    for (const message of this.waiting.splice(0)) this.sendJson(...message);
  }

  /** Here an action without data says nothing. */
  protected override receiveFrame(frame: Frame): boolean {
    return !frame.a || !frame.d || super.receiveFrame(frame);
  }
}
