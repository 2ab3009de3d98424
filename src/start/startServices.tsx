import { EVENT_TYPES, EventEmitter } from '../base/bus';
import * as services from '../base/services';
import { provide, type RestartOptions } from '../base/services';
import { EB, NativeModulesWrapper, platform } from '../host';
import { Fabric } from '../log';
import { getLoaderInstance } from '../net';
import { NetInfo } from '../net/connectivity';
import { WS, WSSharing } from '../net/sockets';
import { RealTimeDataHandler } from '../realtime';
import { getCaptureInstance } from '../rides';
import { getLabel } from '../store';
import {
  crashlyticsDisabled,
  IS_RIDE_EXPORT_AVAILABLE,
  init as initConstants,
} from '../store/constants';
import { alertDialog } from '../ui/dialogs';
import { WaitingOverlay } from '../ui/overlay';
import { Services } from '../users';
import { earlyModals } from './earlyModals';
import { type FailureHandlers, onUncaughtFailure } from './uncaught';

function restart({ exception, displayMsg }: RestartOptions = {}): void {
  // What goes wrong may do so before they are there.
  services.WS?.dispose();
  services.WS_S?.dispose();
  const reason = platform.isAndroid ? { data: exception } : { exception };
  EB.sendMessageToNative({ action: 'reload', ...(exception && { ...reason, displayMsg }) });
}

const UNCAUGHT: FailureHandlers = {
  onException(error) {
    services.CL?.logException('unhandled exception', error);
    restart({
      exception: 'Non-Fatal Exception',
      displayMsg: getLabel('RESTART_APP'),
    });
  },
  onPromise: (reason) => services.CL?.logException('unhandled promise', reason),
};

/**
 * Creates the services that live as long as the process. The order counts: each may use those before
 * it. Returns what ends them.
 */
export function startServices(): () => void {
  if (!crashlyticsDisabled) onUncaughtFailure(UNCAUGHT);
  initConstants(getLabel);
  const host = new NativeModulesWrapper(() => services.EE);
  provide({ EE: new EventEmitter() });
  provide({ WS: new WS() });
  provide({ WS_S: new WSSharing() });
  provide({ CL: new Fabric() });
  provide({ RDH: new RealTimeDataHandler() });
  provide({ RESTART: restart });
  EB.sendMessageToNative({ action: 'getFCMToken' });
  NetInfo.startInstance();
  Services.startInstance();
  provide({ MC: earlyModals, alertDialog, waitingOverlay: <WaitingOverlay /> });
  services.EE.emitEvent(EVENT_TYPES.APP_CONTAINER_MOUNTED);
  getLoaderInstance().initLoader();
  // The phone may be making a video since before the application was started.
  if (IS_RIDE_EXPORT_AVAILABLE) getCaptureInstance(true);
  return () => {
    host.removeListeners();
    services.WS.dispose();
  };
}
