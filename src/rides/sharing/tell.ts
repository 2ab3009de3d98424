import { listen } from '../../base/bus';
import { WS } from '../../base/services';
import { showToast } from '../../host';
import { getLoaderInstance } from '../../net';
import { getLabel, type LabelKey } from '../../store';

/** What the servers are told about shares, and the event by which they confirm it. */
const CONFIRMED = {
  rideShareON: 'RIDE_SHARE_ON',
  rideShareOFF: 'RIDE_SHARE_OFF',
  tlStartSharing: 'TIMELINE_SHARING_STARTED_WS',
  tlStopSharing: 'TIMELINE_SHARING_STOPPED_WS',
} as const;

/** Whether the connection of this moment, if there is one, is still there: an answer comes over no other. */
export function thisConnection(): () => boolean {
  const { ws, isReady } = WS;
  return () => !!isReady && !!WS.isReady && WS.ws === ws;
}

/**
 * Tells the servers something about a share. Unless it is a silent one, the user waits for the answer, and
 * hears when none comes. False when there is no connection.
 */
export function tellServer(
  action: keyof typeof CONFIRMED,
  data: { readonly vid: number; readonly tkn?: string },
  isSilent = false,
  /** What the user hears without an answer. */
  lost: LabelKey = 'UNABLE_TO_CONNECT',
): boolean {
  if (isSilent) return WS.sendJson(action, data);
  let stop = () => {};
  return getLoaderInstance().during(
    (onReply) => {
      const isThere = thisConnection();
      const answer = () => onReply({ status: 200, response: '' });
      stop = listen({
        [CONFIRMED[action]]: ({ vid }: { vid: number }) => vid === data.vid && answer(),
        RIDE_SHARE_ERROR: answer,
        WS_ONLINE_STATE: () => !isThere() && onReply({ status: 0, response: '' }),
      });
      return WS.sendJson(action, data);
    },
    (end) => {
      stop();
      if (typeof end === 'string' || !end.status) showToast(getLabel(lost), true);
    },
  );
}
