import { Realm } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { getProtocols } from '../boards/getProtocols';
import type { Board, BoardProtocols, NewerBoardProtocols } from '../boards/types';

/** Only the newer board can use the internet of a phone. */
export type SharingBoard = BoardProtocols & NewerBoardProtocols;

const canShare = (board: Board | undefined): board is SharingBoard => !!board?.pairDevice;

/** The tracker that gets the phone's internet. */
export interface SharingTracker {
  did: number;
  imei: number;
  board: SharingBoard;
  /** Its vehicle has more than two wheels. */
  isCar: boolean;
}

/** The tracker of the selected vehicle; none when it can't use a phone's internet. */
export function selectedTracker(): SharingTracker | undefined {
  const vehicle = selectedVehicle();
  const device = Realm.objectForPrimaryKey('Device', vehicle?.did);
  const board = getProtocols(device);
  if (!vehicle || !device || !canShare(board)) return undefined;
  const isCar = !isTwoWheeler(vehicle.typ);
  return { did: device.idx, imei: Number(device.imei), board, isCar };
}
