import { RDH } from '../../base/services';
import type { Values } from '../../store';
import { isTwoWheeler } from '../../store/constants';
import { fittingOf, wayOf } from '../../store/trackers';
import { pageOf, type useNavigation } from '../../ui/navigation';
import type { Resources } from './Resources';
import { MAPPED, SIM, updateInstallationStage } from './stages';

type Vehicle = Values<'Bikes'>;

export interface Way {
  navigation: Pick<ReturnType<typeof useNavigation>, 'reset'>;
  /** What the SIM card of the tracker costs, when it is still to be activated. */
  plan?: Readonly<Record<string, unknown>>;
  /** Leads on when nobody can guide the user through this installation. */
  goOn: () => void;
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
  { navigation, goOn }: Way,
  resources: Resources,
): Promise<void> {
  if (!(await updateInstallationStage(vehicle.idx, MAPPED))) return;
  const way = wayOf(fittingOf(vehicle));
  if (!way || !pageOf(way.first)) return goOn();
  resources.load(vehicle);
  const { first, video } = way;
  if (!video) return navigation.reset(first, { vehicle });
  const { log, type, ofTwoWheelers = type } = video;
  navigation.reset('InAppVideo', {
    webViewType: isTwoWheeler(vehicle.typ) ? ofTwoWheelers : type,
    startFBKey: `${log}_watch_video`,
    stopFBKey: `${log}_completed_watching`,
    continueNavigation: { method: 'replace', route: first, params: { vehicle } },
  });
}
