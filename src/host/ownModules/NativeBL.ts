/*
 * Answers the application's native calls with what this host has: storage, position, notices and
 * settings are passed on to the modules that own them. Questions whose lookup may fail go through
 * `answer`, which calls back once with the result or a fallback. Requests the host cannot meet end
 * in `unavailable`, and the preferences are only put in memory.
 */
import { backup } from '../backup';
import { hmac } from '../bluetooth/hmac';
import { history } from '../history';
import { takeBackNotice, takeBackNotices } from '../notices/notices';
import { pushToken } from '../notices/pushToken';
import { CALL_FOR_HELP, DEALER_CHAT } from '../notices/rules';
import { deviceInfo } from '../phone/deviceInfo';
import { screenOn } from '../phone/screenOn';
import { system } from '../phone/system';
import { LOCATION } from '../position/locationStates';
import { position } from '../position/position';
import { rides } from '../rideStore';
import { cookies } from '../storage/cookies';
import type { NativeBLModule } from '../types';
import { unavailable } from '../unavailable';
import { within } from '../within';
import { preferences } from './preferences';

/** How long the search for an address may take, in ms. */
const PATIENCE = 10_000;

/**
 * Stands in for a call that must exist but needs no effect here.
 */
const nothing = () => {};

/** Every question gets its answer, `otherwise` when looking for it has failed. */
function answer<Value, Otherwise>(
  found: Promise<Value>,
  otherwise: Otherwise,
  callback: (value: Value | Otherwise) => void,
): void {
  // The failure is caught before the callback is attached. An error thrown inside the callback is
  // therefore not taken for a failed search, and the callback does not run a second time with
  // `otherwise`.
  const certain = found.catch((error) => {
    console.error('The host has found no answer', error);
    return otherwise;
  });
  certain.then(callback);
}

/**
 * The spreads come first, so an entry named below would replace one of the same name from them.
 */
export const NativeBL: NativeBLModule = {
  ...backup,
  ...history,
  ...rides,
  ...screenOn,
  hmac,
  deviceInfo,

  getCookie: (address, callback) => answer(cookies.of(address), null, callback),
  clearAllCookies: cookies.clear,

  // Both calls fill the same map, so a key set by one is overwritten by the other.
  initFallPrefs: (key, value) => preferences.set(key, value),
  initSPPrefs: (key, value) => preferences.set(key, value),

  getLMStatus: (callback) => answer(position.state(), LOCATION.unavailable, callback),
  askLocationPermission: (callback) =>
    answer(position.askPermission(), LOCATION.unavailable, callback),
  enableLocation: (callback) => answer(position.switchOn(), LOCATION.unavailable, callback),
  checkAndRequestOverlayPermission: (callback) =>
    answer(system.askForOverlay(), 'denied', callback),
  // The caller gets an empty object, not null or undefined, when no address comes back.
  getAddressForLatLng: async (place, callback) =>
    callback((await within(PATIENCE, position.addressOf(place))) ?? {}),
  getAddressDetailsFromString: async (text, callback) =>
    callback(await within(PATIENCE, position.placeOf(text))),

  cancelNotifWithId: takeBackNotice,
  // Clears one vehicle's notices but leaves calls for help and dealer chats standing; the chats go
  // through `cancelDealerChatNotifs`.
  cancelNotif: (vehicle) =>
    takeBackNotices(({ vid, t }) => vid === vehicle && t !== CALL_FOR_HELP && t !== DEALER_CHAT),
  cancelDealerChatNotifs: () => takeBackNotices(({ t }) => t === DEALER_CHAT),

  // There is no sheet of the store here; its page takes reviews.
  askForReview: (callback) => callback(true),
  openInAppReview: (callback) => callback(),

  checkForAppUpdate: () => unavailable('update the application'),
  finishDownloadedUpdate: () => unavailable('update the application'),
  ignoreBatteryOptimisation: system.askToIgnoreBattery,
  initializeSMSRetriever: () => unavailable('read text messages'),
  resetFCMInstanceId: pushToken.renew,
  // A rejected attempt is reported as false, so the caller hears back either way.
  openInChrome: (address, callback) => answer(system.openInChrome(address), false, callback),
  navigateToAppSettings: system.openSettings,
  openNotificationChannelSettings: system.openChannel,

  // Only a phone that lists the rides itself needs their count.
  setRideCount: nothing,
};
