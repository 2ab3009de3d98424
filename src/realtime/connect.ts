import { RDH } from '../app/services';
import { receiveDynamicData } from '../net';
import { whenUserLeaves } from '../users';

/** Where the vehicles were while the phone was not connected. */
receiveDynamicData({
  lastSeen: (lastSeen, { lastPing }) => RDH.onLastSeenWS(lastSeen, lastPing),
  wirelessLastSeen: (lastSeen) => RDH.onLastSeenWS(lastSeen),
});

whenUserLeaves(() => RDH.deinit());
