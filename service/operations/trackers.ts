/*
 * Lets phones steer and watch trackers: switching the engine lock, reading along with commands,
 * sending them, and handing in reports. Where a phone names a tracker to switch, follow or
 * command, it is looked up among the account's own bikes first. Switching the lock takes two
 * steps, a wish that is told at once and its fulfilment later, and the device record holds the
 * state between them.
 */
import type { Account } from '../accounts';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { type Field, integer, optional, record, text } from '../kit/fields';
import type { World } from '../world';

/**
 * The oldest reports give way beyond this number, so the list in memory can't grow without end.
 */
const MOST_REPORTS = 500;

/** After so long a tracker has switched the engine lock, in ms. */
const SWITCHING = 1000;

/**
 * A tracker that exists but is not on one of the account's bikes gives undefined, just like an
 * unknown one, so callers can't tell the two apart.
 */
const trackerOf = (world: World, account: Account, did: number) => {
  const isOwn = account.household.bikes.some(({ dev }) => dev?.idx === did);
  return isOwn ? world.trackers.get(did) : undefined;
};

const anything: Field<unknown> = { is: 'anything', read: (value) => value };
const report = record({
  state: text,
  addr: optional(text),
  data: optional(anything),
  char: optional(text),
});

const aboutDevice = record({ did: integer });

/** The trackers themselves: commands over the air, and help from afar over a phone's Bluetooth. */
export const trackers: Feature = {
  actions: {
    relay: action({
      data: record({ idx: integer, state: integer }),
      receive({ world, account, phone, data: { idx, state } }) {
        const tracker = trackerOf(world, account, idx);
        if (!tracker) return phone.tell('relay_err', 'This tracker is not one of yours.');
        const { device } = tracker;
        // Reads the device anew at each call, because it runs twice: once with the wish pending
        // and once with it fulfilled.
        const tell = () => {
          const { rls, rlp, rlc } = device;
          world.tell(account, 'rls', { did: idx, rls, rlp, rlc });
          world.changed(account);
        };
        phone.tell('relay_done');
        // rls holds the wish and rlp says that it is still pending. Both have to be set before
        // whenReached, since its callback compares them.
        Object.assign(device, { rls: state ? 1 : 0, rlp: true });
        tell();
        // If somebody locks and unlocks within a second, the first callback finds rls at 0 instead
        // of 1 and does nothing, and the second one unlocks. After on, off and on again, the first
        // callback already fulfils the wish, and the later ones stop because rlp is false.
        tracker.whenReached(() => {
          // A newer wish has taken the place of this one.
          if (!device.rlp || device.rls !== (state ? 1 : 0)) return;
          tracker.lock(device.rls);
          Object.assign(device, { rlp: false, rlc: tracker.relay.count });
          tell();
        }, SWITCHING);
        return undefined;
      },
    }),

    subtoDevCmd: action({
      data: aboutDevice,
      receive({ world, account, phone, data: { did } }) {
        if (!trackerOf(world, account, did)) return;
        world.trackers.read(did, phone);
        phone.tell('subtoDevCmd', { did });
      },
    }),
    unsubtoDevCmd: action({
      data: aboutDevice,
      receive({ world, phone, data: { did } }) {
        world.trackers.stopReading(did, phone);
        phone.tell('unsubtoDevCmd', { did });
      },
    }),
    sendDevCmd: action({
      data: record({ imei: integer, cmd: text }),
      receive({ world, account, phone, data: { imei, cmd } }) {
        const device = account.household.bikes.find(({ dev }) => dev?.imei === imei)?.dev;
        const tracker = device && world.trackers.get(device.idx);
        // 403 stands for a tracker that is not found on the account, 404 for one that is offline,
        // and 200 for one that can be reached. The status goes out before the command is handed
        // on.
        phone.tell('sendDevCmd', { status: !tracker ? 403 : tracker.isOffline ? 404 : 200 });
        if (tracker) world.trackers.command(tracker, cmd);
      },
    }),

    btres: action({
      data: record({ did: integer, d: report }),
      receive({ world, data }) {
        const { told } = world.trackers;
        told.push(data);
        // One report is added at a time, so dropping one is enough to stay within the limit: the
        // 501st pushes out the first.
        if (told.length > MOST_REPORTS) told.shift();
      },
    }),
    stopRS: action({ data: aboutDevice, receive() {} }),
  },
};
