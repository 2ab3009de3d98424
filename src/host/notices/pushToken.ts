import { requireNativeModule } from 'expo';
import * as Notifications from 'expo-notifications';
import { sendHostEvent } from '../events';
import { unavailable } from '../unavailable';

/** Asked by itself, as the package's own function goes on failing once it has failed. */
const manager = () =>
  requireNativeModule<{ getDevicePushTokenAsync(): Promise<string> }>('ExpoPushTokenManager');

let isListening = false;

/** By what the servers reach this phone with push messages. The application hears of each new one. */
export const pushToken = {
  ask(): void {
    if (!isListening) Notifications.addPushTokenListener(({ data }) => sendHostEvent('fcmt', data));
    isListening = true;
    manager()
      .getDevicePushTokenAsync()
      .catch(() => unavailable('receive push messages'));
  },

  renew: (): void =>
    void Notifications.unregisterForNotificationsAsync().then(pushToken.ask, () =>
      unavailable('receive push messages'),
    ),
};
