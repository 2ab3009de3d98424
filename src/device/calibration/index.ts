/** Learns at which voltage the engine of a vehicle runs. */
export {
  CAL_EVENTS,
  ENGINE_STATES,
  LIST_SIZE_FOR_STDDEV,
  RECORDING_TYPES,
  type RecordingType,
} from './constants';
export { driver } from './driver';
export type * from './types';
