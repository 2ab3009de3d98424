import { ENGINE_STATES, type engineGuide, LIST_SIZE_FOR_STDDEV } from '../../device';
import { getLabel } from '../../store';

type Guide = Pick<engineGuide.Guide, 'engine' | 'isSteady' | 'waited' | 'status'>;

/** So many readings without the change that is waited for, and the user has to help. */
const MANY = 5;

const again = {
  on: () => [getLabel('ENG_OFF_5_SEC'), getLabel('ENG_ON_AGAIN')],
  off: () => [getLabel('ENG_ACCELERATE'), getLabel('ENG_OFF_AGAIN')],
} as const;

/** How many readings are missing until the first change could be seen. */
const missing = ({ status }: Guide): number =>
  status ? Math.max(0, LIST_SIZE_FOR_STDDEV - status.dataCount) : 0;

/** What a recording tells the user: that it runs, what it waits for, or how to help it. */
export function messageOf(wanted: 'on' | 'off', guide: Guide): readonly string[] {
  const { engine, isSteady, waited } = guide;
  const isOn = wanted === 'on';
  const isThere = engine === (isOn ? ENGINE_STATES.ON : ENGINE_STATES.OFF);
  if (isThere && !isSteady) return [getLabel(isOn ? 'COLL_ENG_ON_DATA' : 'COLL_ENG_OFF_DATA')];

  const steady = isSteady && [getLabel('ENG_NOT_CHANGING'), ...again[wanted]()];
  if (isOn && steady) return steady;
  if (waited > MANY) {
    return [getLabel(isOn ? 'ENG_ON_NOT_SEEN' : 'ENG_OFF_NOT_SEEN'), ...again[wanted]()];
  }
  const left = missing(guide);
  if (left) return [getLabel(isOn ? 'ENG_ON_FILLING' : 'ENG_OFF_FILLING', left)];
  return steady || [getLabel(isOn ? 'WAIT_ENGINE_ON' : 'WAIT_ENG_OFF')];
}
