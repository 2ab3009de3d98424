import type { GlyphName } from '../../base/glyphs';
import type { LabelKey } from '../labels/define';

/** Where a ride that the phone records is kept: the entry "selectedRideType". */
export const RIDE_TYPE = { ONLINE: 0, OFFLINE: 1, ASK_EVERY_TIME: -1 } as const;

/** The `state` of a recorded ride; any but 0 is still being recorded. */
export const RIDE_STATE = { SERVER: 0, NEW: 1, STARTED: 2, STOPPING: 3, STOPPED: 0 } as const;

/** A pause of so many minutes splits the track of a day. */
export const SECTION_DIFF_MINS = 2;

/** In seconds. */
export const RIDE_VIDEO_DUR = 45;

/** Tells the phone's ride list to show or hide the download icon of one row. */
export const TOGGLE_RIDE_EXPORT_ICON_TASK = 'toggleDownloadIconVisibility';

/** What a ride that is played back advances by. */
export const PlaybackStrategy = { TIME: 0, DISTANCE: 1 } as const;

/** Why a permission or the capture of a ride video was refused. */
export const ERROR_CODES = { STORAGE_DENIED: 1, OVERLAY_DENIED: 2, CAPTURE_RUNNING: 3 } as const;

/** What the phone says about its position updates; "disbaled" is the service switched off. */
export const LM_STATUS = {
  STARTED: 0,
  STOPPED: 1,
  PERM_DENIED: 2,
  SERVICE_DISBALED: 3,
  UNAVAILABLE: 4,
} as const;

/** Actions of the phone around a ride. */
export const nativeCommActions = {
  startRide: 'START_RECORDING_RIDE',
  stopRide: 'STOP_RECORDING_RIDE',
  startLocUpdates: 'startLocUpdates',
  stopLocUpdates: 'stopLocUpdates',
} as const;

/** The labels that a ride can have besides those of the user. */
export const TRANSPORT_LABELS = [
  'Friend’s vehicle',
  'Train',
  'Bus',
  'Auto',
  'Cab',
  'Cycle',
  'Walk',
  'Others',
] as const;

/** Kinds of public transport, the `pubTransType` of a ride; `key` is a label. */
export const publicTransportOptions = [
  { idx: 1, icon: 'rikshaw', key: 'AUTO' },
  { idx: 2, icon: 'taxi', key: 'TAXI' },
  { idx: 3, icon: 'bus', key: 'BUS' },
  { idx: 4, icon: 'train', key: 'TRAIN' },
] as const satisfies readonly { idx: number; icon: GlyphName; key: LabelKey }[];

/** For how many hours the live position can be shared. */
export const SHARE_CONST: readonly { value: number; duration?: number; title: string }[] = [
  { value: 1, duration: 2, title: '2 hours' },
  { value: 2, duration: 4, title: '4 hours' },
  { value: 3, duration: 8, title: '8 hours' },
  { value: 4, title: 'Until Stopped' },
];
