import { BT_LOG_STATES } from '../store/constants';
import { vehicleNeeds } from '../vehicles';
import { BluetoothNetwork } from './BluetoothNetwork';
import { linkNeeds } from './bluetooth/needs';
import { EngineLocks } from './relay/EngineLocks';
import { openRelayEnableModal } from './relay/modals';
import { Relay } from './relay/Relay';
import { RemoteSupport } from './support/RemoteSupport';
import { BtAndClb } from './tiles/BtAndClb';
import { EngineCalibration } from './tiles/EngineCalibration';

linkNeeds.plug({
  sendResponse: (...response) => BluetoothNetwork.instance?.sendResponse(...response),
  onUsable: (did) => EngineLocks.instance?.onLink(did),
  wantsLog: () => BluetoothNetwork.instance?.btLogState === BT_LOG_STATES.SEND_LOGS,
});
vehicleNeeds.plug({
  Relay,
  openRelayEnableModal,
  BtAndClb,
  EngineCalibration,
  RemoteSupport,
});
