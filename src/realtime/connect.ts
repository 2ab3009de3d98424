import { RDH } from '../base/services';
import { dynamicReceivers } from '../net';
import { unwatchPhoneAtAll } from '../platform/phonePositions';
import { leavingChores } from '../users';

/** Where the vehicles were while the phone was not connected. */
dynamicReceivers.plug({
  lastSeen: (lastSeen, { lastPing }) => RDH.onLastSeenWS(lastSeen, lastPing),
  wirelessLastSeen: (lastSeen) => RDH.onLastSeenWS(lastSeen),
});

leavingChores.plug({
  liveData: () => RDH.deinit(),
  phonePositions: unwatchPhoneAtAll,
});
