import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { degrees, digits, integer, listOf, optional, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { addressOf, placeNamed } from '../streets';
import type { World } from '../world';

/** What a link opens, and nothing else of the vehicle: a span of time, or some rides. */
function sharedTrack(world: World, tkn: string) {
  const share = world.shareOf(tkn) ?? refuse('This share has ended.', 404);
  const { vid, tsFr, tsTo, rid } = share as typeof share & Partial<Record<'tsFr' | 'tsTo', number>>;
  if (tsFr && tsTo) return world.fleet.trackOf(vid, tsFr, tsTo + 1);
  const rides = Array.isArray(rid) ? rid : [];
  return rides.flatMap((idx) => world.phoneRides.find(idx)?.track ?? []).sort(([a], [b]) => a - b);
}

/** So many seconds of a vehicle's past are told at once, at most. */
const LONGEST_TRACK = 31 * 86_400;

export const live: Feature = {
  operations: [
    /** For the phone itself, which works out the past of the vehicles. */
    operation({
      method: 'GET',
      path: '/gl/users/timeline/track',
      query: {
        vid: optional(digits),
        from: optional(digits),
        to: optional(digits),
        tkn: optional(text),
      },
      answer({ world, account, query: { vid = 0, from = 0, to = 0, tkn } }) {
        if (tkn !== undefined) return sharedTrack(world, tkn);
        const vehicle = world.recordedFor(account, vid);
        if (to - from > LONGEST_TRACK) refuse('A track of up to 31 days is told at once.');
        return (vehicle.did ? world.fleet : world.phoneRides).trackOf(vid, from, to);
      },
    }),
    /** For browsers, which know no addresses. */
    operation({
      method: 'GET',
      path: '/gl/users/timeline/address',
      query: { lat: degrees, lng: degrees },
      answer: ({ query: { lat, lng } }) => addressOf([lat, lng]),
    }),
    operation({
      method: 'GET',
      path: '/gl/users/timeline/place',
      query: { text },
      answer: ({ query }) => placeNamed(query.text) ?? refuse('Nobody knows this place.', 404),
    }),
  ],
  actions: {
    /** Names all vehicles to follow from now on. */
    subVeh: action({
      data: record({ veh: listOf(integer) }),
      receive({ world, account, phone, data }) {
        const vehicles = data.veh.map((vid) => world.vehicleOf(account, vid));
        phone.unfollow();
        const ends = vehicles.map(({ idx }) =>
          world.fleet.follow(idx, (report) => phone.tell('rtEvent', report)),
        );
        for (const { idx, did } of vehicles) {
          const last = did ? world.fleet.reportOf(idx) : undefined;
          // One that stands reports seldom.
          if (last && !last.ignition) phone.tell('rtEvent', last);
        }
        phone.unfollow = () => {
          for (const end of ends) end();
        };
      },
    }),
  },
};
