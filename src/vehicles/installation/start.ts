import { RDH } from '../../base/services';
import { Realm, type Values } from '../../store';
import { HARNESS_TYPE, HW_TYPE, vehConventions, WEB_VIEW_TYPE } from '../../store/constants';
import { hasFourWires } from '../../store/trackers';
import { pageOf, type Routes, type useNavigation } from '../../ui/navigation';
import type { Resources } from './Resources';
import { updateInstallationStage } from './stages';

type Vehicle = Values<'Bikes'>;

export interface Way {
  navigation: Pick<ReturnType<typeof useNavigation>, 'reset' | 'replace'>;
  /** What the SIM card of the tracker costs, when it is still to be activated. */
  plan?: Readonly<Record<string, unknown>>;
  /** Leads on when nobody can guide the user through this installation. */
  goOn: () => void;
}

const SIM = 0;
const MAPPED = 1;

/** The video that comes before an installation, and the pages that follow it. */
const GUIDES: Readonly<
  Record<number, { log: string; next: string; type: (typ: number) => number }>
> = {
  [HW_TYPE.TARVO_WIRED]: {
    log: 'iai',
    next: 'DeviceInstallation',
    type: () => WEB_VIEW_TYPE.IN_APP_INSTALLATION,
  },
  [HW_TYPE.TARVO_WIRELESS]: {
    log: 'wireless',
    next: 'WirelessInst',
    type: () => WEB_VIEW_TYPE.WIRELESS_INSTALLATION,
  },
  [HW_TYPE.TARVO_NIMBO]: {
    log: 'nimbo',
    next: 'NimboInstallation',
    type: (typ) =>
      typ === vehConventions.bike
        ? WEB_VIEW_TYPE.NIMBO_2WHEELER_INSTALLATION
        : WEB_VIEW_TYPE.NIMBO_OTHER_INSTALLATION,
  },
};

function guideTo(next: string, log: string, webViewType: number, params?: object) {
  return {
    webViewType,
    startFBKey: `${log}_watch_video`,
    stopFBKey: `${log}_completed_watching`,
    continueNavigation: { method: 'replace', route: next, params },
  } as Routes['InAppVideo'];
}

/** Leads through the installation of a tracker that has just been connected with a vehicle. */
export async function startInstallation(
  vehicle: Vehicle,
  way: Way,
  resources: Resources,
): Promise<void> {
  // The new tracker is heard while it is fitted.
  RDH.init();
  RDH.subscribeToRTData();
  if (!way.plan || !pageOf('SimActivation')) return continueInstallation(vehicle, way, resources);
  if (!(await updateInstallationStage(vehicle.idx, SIM))) return;
  const params = { plan: way.plan, vehicle };
  way.navigation.reset('SimActivation', params);
}

/** The same from the moment on when its SIM card works. */
export async function continueInstallation(
  vehicle: Vehicle,
  { navigation, plan, goOn }: Way,
  resources: Resources,
): Promise<void> {
  const { idx, did, typ } = vehicle;
  if (!(await updateInstallationStage(idx, MAPPED))) return;
  const harness = Realm.objectForPrimaryKey('Device', did)?.wiredConf ?? 0;
  const hardware = vehicle.hwtyp || HW_TYPE.TARVO_WIRED;
  const guide = GUIDES[hardware];
  if (harness === HARNESS_TYPE.OBD) {
    if (pageOf('ObdInstallation')) navigation.replace('ObdInstallation', { vehicle });
    else goOn();
    return;
  }
  if (!guide || !pageOf(guide.next)) {
    goOn();
    return;
  }
  if (hardware === HW_TYPE.TARVO_WIRED && hasFourWires(harness)) {
    navigation.reset('InstallationProcess', { vehicle });
    return;
  }
  const isSim = hardware === HW_TYPE.TARVO_NIMBO;
  if (isSim) await resources.load(vehicle);
  const params = isSim ? { vid: idx, plan } : undefined;
  navigation.reset('InAppVideo', guideTo(guide.next, guide.log, guide.type(typ), params));
}
