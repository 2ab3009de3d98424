import { type Replay, replayers, staticReceivers } from '../../net';
import { rideNeeds } from '../../rides';
import { getLabel, Realm } from '../../store';
import { leavingMatters } from '../../users';
import { ADD_PATH, DELETE_PATH, EDIT_PATH } from './api';
import { send, storeAllFuelLogs } from './changes';
import { Fuel } from './Fuel';

const sendAgain = ({ offlineId }: Replay) => send(offlineId);

const replays = { [ADD_PATH]: sendAgain, [EDIT_PATH]: sendAgain, [DELETE_PATH]: sendAgain };
replayers.plug(replays);
leavingMatters.plug({
  fuelLog: {
    warning() {
      const waiting = Realm.objects('OfflineData').map(({ handler }) => handler);
      const changes = waiting.filter((handler) => Object.hasOwn(replays, handler)).length;
      if (!changes) return undefined;
      return { text: getLabel('LOGOUT_LOSES_FUEL_LOGS', changes), count: changes };
    },
  },
});
staticReceivers.plug({ fuellogs: storeAllFuelLogs });
rideNeeds.plug({
  fuelAt: (vid, time) => Fuel.instance.getFuelCalcObj(vid, time),
  calcRemFuel: (vehicle) => Fuel.instance.calcRemFuel(vehicle),
});
