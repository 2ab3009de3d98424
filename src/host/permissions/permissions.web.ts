import { changeSurroundings, surroundings } from '../panel/surroundings';
import { LOCATION, type LocationState } from '../position/locationStates';
import { position } from '../position/position.web';
import type { Permission, PermissionAnswer, PermissionsModule } from '../types';

interface Asked {
  held(): Promise<boolean>;
  ask(): Promise<boolean>;
}

const MISSING = ['NotFoundError', 'NotReadableError'];

/** A device that the browser lets the page use once the user agrees. */
const captureDevice = (name: 'camera' | 'microphone', wanted: MediaStreamConstraints): Asked => ({
  held: async () =>
    (await navigator.permissions.query({ name: name as PermissionName })).state === 'granted',
  async ask() {
    try {
      const stream = await navigator.mediaDevices.getUserMedia(wanted);
      for (const track of stream.getTracks()) track.stop();
      return true;
    } catch (error) {
      // Nobody refuses what is missing or in use; whoever wants it has to tell that.
      return MISSING.includes((error as Error).name);
    }
  },
});

// Location that is permitted and switched off is still permitted.
const isPermitted = (state: LocationState) =>
  state !== LOCATION.denied && state !== LOCATION.unavailable;
const location: Asked = {
  held: async () => isPermitted(await position.state()),
  // A browser may leave a second question without an answer.
  ask: async () => (await location.held()) || isPermitted(await position.askPermission()),
};

/** For what no browser asks, the page asks like a phone, and keeps a yes. */
function askUser(question: string, ...wanted: Permission[]): boolean {
  const isGranted = window.confirm(question);
  if (isGranted) {
    const granted = Object.fromEntries(wanted.map((permission) => [permission, 'granted']));
    changeSurroundings({ permissions: { ...surroundings.get().permissions, ...granted } });
  }
  return isGranted;
}

const CONTACTS = 'android.permission.READ_CONTACTS';
const SCAN = 'android.permission.BLUETOOTH_SCAN';
const CONNECT = 'android.permission.BLUETOOTH_CONNECT';

/** A browser that has contacts asks about them itself. */
const contacts: Asked = {
  held: async () => 'contacts' in navigator,
  ask: async () => askUser('Allow Tarvo to access your contacts?', CONTACTS),
};

const nearbyDevices: Asked = {
  held: async () => false,
  ask: async () => askUser('Allow Tarvo to find and connect to devices nearby?', SCAN, CONNECT),
};

/** What a browser can be asked for; everything else is granted in the panel only. */
const ASKED: Partial<Record<Permission, Asked>> = {
  'android.permission.ACCESS_FINE_LOCATION': location,
  'android.permission.ACCESS_COARSE_LOCATION': location,
  // A page that may know it goes on knowing it while another is in front.
  'android.permission.ACCESS_BACKGROUND_LOCATION': location,
  'android.permission.CAMERA': captureDevice('camera', { video: true }),
  [CONTACTS]: contacts,
  [SCAN]: nearbyDevices,
  [CONNECT]: nearbyDevices,
  'android.permission.RECORD_AUDIO': captureDevice('microphone', { audio: true }),
  'android.permission.POST_NOTIFICATIONS': {
    held: async () => Notification.permission === 'granted',
    ask: async () => (await Notification.requestPermission()) === 'granted',
  },
};

const chosen = (permission: Permission) => surroundings.get().permissions?.[permission];

async function request(permission: Permission): Promise<PermissionAnswer> {
  const answer = chosen(permission);
  if (answer) return answer;
  const granted = await ASKED[permission]?.ask().catch(() => false);
  return granted ? 'granted' : 'denied';
}

export const permissions: PermissionsModule = {
  async check(permission) {
    const answer = chosen(permission);
    if (answer) return answer === 'granted';
    return (await ASKED[permission]?.held().catch(() => false)) ?? false;
  },
  request,
  async requestMultiple(wanted) {
    const answers: Partial<Record<Permission, PermissionAnswer>> = {};
    // One after the other: a browser shows one question at a time.
    for (const permission of wanted) answers[permission] = await request(permission);
    return answers as Record<Permission, PermissionAnswer>;
  },
};
