import { useSyncExternalStore } from 'react';
import { listen } from '../../base/bus';
import { WS_ONLINE } from '../../base/services';

const onChange = (draw: () => void) => listen({ WS_ONLINE_STATE: draw });

/** Whether the application is online, for what is drawn. */
export const useOnline = (): boolean => useSyncExternalStore(onChange, () => WS_ONLINE);
