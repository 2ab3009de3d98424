import { cookies } from '../cookies';
import { sendHostEvent } from '../events';
import { forgetTracks } from '../history';
import { reaches } from '../internet';
import { acknowledgeAt } from '../notifications';
import { position } from '../position';
import { restart } from '../restart';
import { closeSockets, keepSocket } from '../sockets';
import { system } from '../system';
import type { EBModule, HostActions, ServiceActions } from '../types';
import { unavailable } from '../unavailable';
import { preferences } from './preferences';

type Handlers<Actions> = { [Action in keyof Actions]: (message: Actions[Action]) => void };

/** Time between two positions when the application names none, in ms. */
const INTERVAL = 1000;

/** For what has already happened, or has nothing to end. */
const nothing = () => {};

let stopPositions = nothing;

const toNative: Handlers<HostActions> = {
  ready: nothing,
  clearSplash: nothing,
  getFCMToken() {
    const token = system.pushToken();
    if (token) sendHostEvent('fcmt', token);
  },
  reload: ({ exception, data, displayMsg }) => restart(exception ?? data, displayMsg),
  chkNet: async ({ data }) => sendHostEvent('chkNetResp', await reaches(data)),
  notifAckUrl: ({ data }) => acknowledgeAt(data),
  jsup: () => unavailable('install script updates'),
  openPerm: system.openSettings,
  startLocUpdates({ data = INTERVAL }) {
    stopPositions();
    stopPositions = position.watch(data, (news) => sendHostEvent('loc', news));
  },
  stopLocUpdates() {
    stopPositions();
    stopPositions = nothing;
  },
  STOP_RECORDING_RIDE: nothing,
  COOKIE_FLUSH: cookies.flush,
};

const toServices: Handlers<ServiceActions> = {
  saveAppEPHost: ({ host, retryDuration }) => keepSocket('endpoint', host, retryDuration),
  connectNotif: ({ notificationHost, retryDuration }) =>
    keepSocket('notifications', notificationHost, retryDuration),
  stopFd: nothing,
  stopLocShare: nothing,
  logoutCleanData() {
    closeSockets();
    forgetTracks();
    preferences.clear();
  },
  saveFallSensitivity: nothing,
  getFdStatus: () => sendHostEvent('fds', false),
  checkSensors: () => sendHostEvent('csr', false),
  HEALTHINS: nothing,
};

/** Each message goes to the entry of its action; what the message holds fits that entry by type. */
function handle<Actions>(handlers: Handlers<Actions>, message: { action: keyof Actions }): void {
  handlers[message.action](message as unknown as Actions[keyof Actions]);
}

export const EB: EBModule = {
  sendMessageToNative: (message) => handle(toNative, message),
  sendMessage: (message) => handle(toServices, message),
  sendMessageToMC: () => sendHostEvent('mcs', 'IDLE'),
};
