import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import * as Location from 'expo-location';
import { AppState } from 'react-native';
import { platform } from '../phone/platform';
import { phoneData } from '../phoneData';
import { showToast } from '../toast/toast';
import { LOCATION } from './locationStates';
import type { PastFix, Purpose } from './onTheWay';
import { position } from './position';
import { watched } from './watched';

/** The phone hands positions over under this name, also after it has ended the application. */
export const TASK = 'onTheWay';

/** How long until it is tried once more to begin, in ms. */
const RETRY = 10_000;

/** Android 9 ends the application where other versions hand positions over. */
const NEEDS_SCREEN = platform.isAndroid && platform.version === 28;

function options(purposes: readonly Purpose[]): Location.LocationTaskOptions {
  const { title = 'Tarvo', text = '' } = phoneData.get('wayNotice')?.(purposes) ?? {};
  return {
    accuracy: Location.Accuracy.High,
    timeInterval: 1000,
    distanceInterval: 0,
    deferredUpdatesInterval: 5000,
    pausesUpdatesAutomatically: false,
    showsBackgroundLocationIndicator: true,
    foregroundService: { notificationTitle: title, notificationBody: text },
  };
}

let wanted: readonly Purpose[] = [];
let turn = Promise.resolve();
let retry: ReturnType<typeof setTimeout> | undefined;
let isWatchingFront = false;

async function adjust(): Promise<void> {
  if (!wanted.length) return endTask();
  // It can only begin in front. There it begins anew each time, as the notice may have gone.
  if (AppState.currentState !== 'active') return;
  if ((await position.state()) !== LOCATION.on) throw new Error('Location is off');
  await Location.startLocationUpdatesAsync(TASK, options(wanted));
}

function renew(): void {
  clearTimeout(retry);
  turn = turn.then(adjust).catch((error) => {
    console.warn('Positions do not come yet', error);
    retry = setTimeout(renew, RETRY);
  });
}

async function endTask(): Promise<void> {
  if (await Location.hasStartedLocationUpdatesAsync(TASK))
    await Location.stopLocationUpdatesAsync(TASK);
}

/**
 * Before the scripts begin anew. If a position comes meanwhile, Android takes them for some without a
 * page, and soon hands over no more. In front this begins again with them.
 */
export async function pauseTask(): Promise<void> {
  if (!platform.isAndroid || NEEDS_SCREEN || AppState.currentState !== 'active') return;
  wanted = [];
  renew();
  await turn;
}

let endWatch: (() => void) | undefined;

function serveWithScreen(tell: (fixes: readonly PastFix[]) => void): void {
  if (!wanted.length) {
    endWatch?.();
    endWatch = undefined;
    deactivateKeepAwake(TASK).catch(() => {});
    return;
  }
  if (endWatch) return;
  endWatch = watched(tell);
  activateKeepAwakeAsync(TASK).catch(() => {});
  const words = phoneData.get('keepScreenOn')?.();
  if (words) showToast(words, true);
}

/** Where positions come from that are wanted also while the screen is off. */
export const source = {
  /** From the task they reach those who listen by `host/background.ts`, otherwise by `tell`. */
  serve(purposes: readonly Purpose[], tell: (fixes: readonly PastFix[]) => void): void {
    wanted = purposes;
    if (NEEDS_SCREEN) {
      serveWithScreen(tell);
      return;
    }
    if (!isWatchingFront)
      AppState.addEventListener('change', (state) => {
        if (state === 'active' && wanted.length) renew();
      });
    isWatchingFront = true;
    renew();
  },
};
