/*
 * Brings a phone up to date over its socket. One action sends the whole household together with
 * shares and picture addresses, another the latest reports of the trackers. Both carry the
 * account's changed stamp, which ties the two messages to the same state. A third action keeps the
 * token for push messages on the phone's connection.
 */
import { DEALER_CITIES } from '../data/places';
import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { text } from '../kit/fields';
import { raiseReminders } from '../reminders';
import { sharesFor } from '../shares';

const WIRELESS = 2;
/** What a report says even without a position. */
const PING = ['vid', 'ts', 'ang', 'temp', 'motion', 'ignition', 'mainPower', 'relayState'] as const;

/** How phones catch up: what changes slowly on demand, what changes fast at each connection. */
export const sync: Feature = {
  actions: {
    fetchData: action({
      receive({ world, account, phone }) {
        const { household, changed } = account;
        // Runs before the household is spread into the message, so reminders that it puts there go
        // out at once.
        raiseReminders(world, account);
        // Built from the host name by which this phone reaches the service, since another name
        // might not work from where it is.
        const pictures = `http://${phone.reaches}:${world.filesPort}/pictures`;
        phone.tell('sData', {
          ...household,
          ...sharesFor(account),
          msync: { msync: changed },
          staticLinks: { VEHICLE_PREFIX: pictures, BILLS_PREFIX: pictures },
        });
      },
    }),
    getDynamicData: action({
      receive({ world, account, phone }) {
        const { bikes } = account.household;
        // Splits the bikes by kind of tracker. Bikes without a tracker are left out, and so are
        // those without a report yet: the empty list vanishes in flatMap.
        const seen = (isWireless: boolean) =>
          bikes
            .filter(({ did, hwtyp }) => did && (hwtyp === WIRELESS) === isWireless)
            .flatMap(({ idx }) => world.fleet.reportOf(idx) ?? []);
        // Kept in a variable because lastPing is cut from the same reports, so the two lists match
        // entry by entry.
        const lastSeen = seen(false);
        phone.tell('dynamicData', {
          lastSeen,
          lastPing: lastSeen.map((report) =>
            Object.fromEntries(PING.map((name) => [name, report[name]])),
          ),
          wirelessLastSeen: seen(true),
          isrMap: {},
          msyncTS: { msync: account.changed },
          dealerCities: DEALER_CITIES,
          syncIssueTs: account.issuesChanged ?? world.started,
          syncStatsData: Object.fromEntries(
            bikes.map(({ idx }) => [idx, world.journal.settledAt()]),
          ),
        });
      },
    }),
    mtkn: action({
      data: text,
      receive({ phone, data }) {
        phone.pushToken = data;
      },
    }),
  },
};
