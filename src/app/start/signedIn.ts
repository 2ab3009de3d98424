/** What only a signed-in user needs. It is loaded after the first screen, unless somebody waits. */
import { NativeBL, platform } from '../../host';
import { provideMarkers } from '../../markers';
import { RealTimeDataHandler } from '../../realtime';
import { Rides } from '../../rides';
import { AppStack, navigators } from '../../shell';
import { declareNavigators, type StackTable } from '../../ui/navigation';
import { INTERMEDIATE, Intermediate } from '../../users';
import { Vehicles } from '../../vehicles';
import { provide, RDH, WS } from '../services';
import type { Root } from './RootStage';

export { SETUP_STAGE, setupStage } from '../../users';
export { startManagers, stopManagers } from './managers';

provide({ RDH: new RealTimeDataHandler() });
provideMarkers();

export const STACKS: Readonly<Partial<Record<Root, StackTable>>> = {
  intermediate: { intermediate: { component: Intermediate } },
  app: { app: { component: AppStack } },
};

declareNavigators({
  intermediate: Object.fromEntries(Object.keys(INTERMEDIATE).map((name) => [name, undefined])),
  app: navigators,
});

/** Tells the host which vehicle is selected, and whom to ask how many rides there are. */
export function handOverVehicle(): void {
  WS.initBS('userAndBikeCheck');
  if (platform.isAndroid) NativeBL.ignoreBatteryOptimisation();
  Vehicles.instance.fetchSelectedVehicle();
  RDH.init();
  NativeBL.setRideCount(-1, -1, -1, Rides.instance.setRideCountCB);
}
