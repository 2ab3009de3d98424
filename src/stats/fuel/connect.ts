import { type Replay, replayers, staticReceivers } from '../../net';
import { rideNeeds } from '../../rides';
import { ADD_PATH, DELETE_PATH, EDIT_PATH } from './api';
import { send, storeAllFuelLogs } from './changes';
import { Fuel } from './Fuel';

const sendAgain = ({ offlineId }: Replay) => void send(offlineId);

replayers.plug({ [ADD_PATH]: sendAgain, [EDIT_PATH]: sendAgain, [DELETE_PATH]: sendAgain });
staticReceivers.plug({ fuellogs: storeAllFuelLogs });
rideNeeds.plug({
  fuelAt: (vid, time) => Fuel.instance.getFuelCalcObj(vid, time),
  calcRemFuel: (vehicle) => Fuel.instance.calcRemFuel(vehicle),
});
