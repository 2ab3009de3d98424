import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import { phoneData } from '../../host';
import { dynamicReceivers } from '../../net';
import { noteNotifications, notifiedUntil } from './rows';

// What was read on other phones changes nothing here: each counts what is new to itself.
dynamicReceivers.plug({ isrMap() {} });

phoneData.plug({
  isAtHome: () => EE.isHeard(EVENT_TYPES.NAVIGATE_TABBAR),
  notifiedUntil,
  noteNotifications,
});
