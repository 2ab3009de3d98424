import { ask } from '../../../net';

/** Which channels are on for one kind of notification, by their ids. */
type Channels = Readonly<Record<number, boolean>>;

export const saveChannels = (did: number, kind: number, channels: Channels) =>
  ask({
    method: 'POST',
    path: '/gl/users/notifications/setnotificationssettings',
    body: { did, [kind]: channels },
    context: 'setnotificationssettings',
  });
