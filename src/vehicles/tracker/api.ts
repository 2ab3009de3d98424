import { request } from '../../net';

/** The voltage from which the tracker takes the engine for running. */
export const saveAdcValue = (did: number, adcv: number) =>
  request({
    method: 'POST',
    path: '/gl/users/devices/saveAdcValue',
    body: { did, adcv },
    road: 'plain',
    context: 'saveAdcValue',
  });

interface BatteryMode {
  imei: number | string;
  mode: number;
  /** Minutes between two reports. */
  wakeUp?: number;
}
export const saveBatteryMode = (mode: BatteryMode) =>
  request({
    method: 'POST',
    path: '/gl/users/devices/updateDevPowerMode',
    body: mode,
    road: 'plain',
    context: 'updateDevPowerMode',
  });
