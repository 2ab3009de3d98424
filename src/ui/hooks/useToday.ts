import { useSyncExternalStore } from 'react';
import type { DayStart } from '../../base/time/dates';
import { today } from '../../host';

/** The present day; the component is drawn again when another one has begun. */
export const useToday = (): DayStart => useSyncExternalStore(today.subscribe, today.get);
