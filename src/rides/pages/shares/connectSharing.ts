import { WS_S } from '../../../base/services';

/** Connects for what others share, if that is not so yet. */
export function connectSharing(): void {
  if (!WS_S.ws) WS_S.init();
}
