/*
 * Answers in JavaScript the messages that the application sends to the phone's EB module. The
 * action of a message picks its entry in one of two tables, one for each way of sending; both
 * share the entries about the location, and with them the one running stream of positions. Entries
 * hand the work to other modules, and answers go back as host events, not as return values.
 */
import { hasInternet } from '../connectivity/connectivity';
import { closeSockets, keepSocket } from '../connectivity/sockets';
import { sendHostEvent } from '../events';
import { tellCounts } from '../history/counts';
import { forgetNotices, pressNotice, showFromPhone } from '../notices/notices';
import { phoneNotices } from '../notices/phoneNotices';
import { pushToken } from '../notices/pushToken';
import { watchLinks } from '../phone/openedLinks';
import { system } from '../phone/system';
import { follow } from '../position/follow';
import { locationShare } from '../position/locationShare';
import { restart } from '../restart/restart';
import { forgetPictures, resumeRide, tellHistory, uploadRides } from '../rideStore';
import { acknowledgeAt } from '../servers';
import { cookies } from '../storage/cookies';
import type { EBModule, HostActions, LocationActions, ServiceActions } from '../types';
import { unavailable } from '../unavailable';
import { preferences } from './preferences';

/**
 * Makes the compiler demand an entry for each action, so one without any work here still needs a
 * function.
 */
type Handlers<Actions> = { [Action in keyof Actions]: (message: Actions[Action]) => void };

/** Time between two positions when the application names none, in ms. */
const INTERVAL = 1000;

/** For what has already happened, or has nothing to end. */
const nothing = () => {};

/** The reason of a restart that the user has asked for. */
const WANTED = 'app reload request';

let stopPositions = nothing;

const aboutLocation: Handlers<LocationActions> = {
  startLocUpdates({ data = INTERVAL }) {
    // Ends the stream before, so that no more than one runs. The interval is 1000 without data,
    // else the number itself or its locReqInterval.
    stopPositions();
    const interval = typeof data === 'number' ? data : data.locReqInterval;
    stopPositions = follow(interval, (news) => sendHostEvent('loc', news));
  },
  stopLocUpdates() {
    stopPositions();
    stopPositions = nothing;
  },
  startLocShare: ({ data }) => locationShare.start(data.vid),
  stopLocShare: locationShare.stop,
};

const toNative: Handlers<HostActions> = {
  ...aboutLocation,
  ready() {
    locationShare.resume();
    resumeRide();
    uploadRides();
    tellCounts();
    watchLinks();
    phoneNotices.prepare(pressNotice, showFromPhone);
  },
  clearSplash: nothing,
  getFCMToken: pushToken.ask,
  reload({ exception, data, displayMsg }) {
    // An exception outweighs data. A restart that was wanted passes on no reason, but still its
    // displayMsg.
    const reason = exception ?? data;
    restart(reason === WANTED ? undefined : reason, displayMsg);
  },
  chkNet: async () => sendHostEvent('chkNetResp', await hasInternet()),
  // This also sets going what waits for the sign-in, such as following the press that opened the
  // application.
  notifAckUrl: ({ data }) => acknowledgeAt(data),
  jsup: () => unavailable('install script updates'),
  openPerm: system.openSettings,
  // What the phone knew of the user is gone by then, and the ride with it.
  STOP_RECORDING_RIDE: nothing,
  getRideHist: ({ data }) => void tellHistory(data),
  COOKIE_FLUSH: cookies.flush,
};

const toServices: Handlers<ServiceActions> = {
  ...aboutLocation,
  saveAppEPHost: ({ host, retryDuration }) => keepSocket('endpoint', host, retryDuration),
  connectNotif: ({ notificationHost, retryDuration }) =>
    keepSocket('notifications', notificationHost, retryDuration),
  startFd: () => unavailable('watch for falls'),
  stopFd: nothing,
  // The list reads its days itself.
  refreshNativeRide: nothing,
  cancelAppKillNotif: nothing,
  logoutCleanData() {
    aboutLocation.stopLocUpdates({});
    closeSockets();
    // Besides emptying the lists, this cancels a pressed notice that still waits for the home
    // page.
    forgetNotices();
    forgetPictures();
    system.forgetImage();
    preferences.clear();
  },
  saveFallSensitivity: nothing,
  getFdStatus: () => sendHostEvent('fds', false),
  checkSensors: () => sendHostEvent('csr', false),
  HEALTHINS: nothing,
};

/** Each message goes to the entry of its action; what the message holds fits that entry by type. */
function handle<Actions>(handlers: Handlers<Actions>, message: { action: keyof Actions }): void {
  // The compiler cannot tie the action to its message here, hence the cast; the types of the
  // callers keep the two together.
  handlers[message.action](message as unknown as Actions[keyof Actions]);
}

export const EB: EBModule = {
  sendMessageToNative: (message) => handle(toNative, message),
  sendMessage: (message) => handle(toServices, message),
  // The answer is IDLE whatever the action; for a start it is first told that videos are
  // unavailable.
  sendMessageToMC({ action }) {
    if (action === 'start') unavailable('make videos');
    sendHostEvent('mcs', 'IDLE');
  },
};
