import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { degrees, digits, integer, listOf, record, text } from '../kit/fields';
import { operation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { addressOf, placeNamed } from '../streets';

/** So many seconds of a vehicle's past are told at once, at most. */
const LONGEST_TRACK = 31 * 86_400;

export const live: Feature = {
  operations: [
    /** For the phone itself, which works out the past of the vehicles. */
    operation({
      method: 'GET',
      path: '/gl/users/timeline/track',
      query: { vid: digits, from: digits, to: digits },
      answer({ world, account, query: { vid, from, to } }) {
        world.vehicleOf(account, vid);
        if (to - from > LONGEST_TRACK) refuse('A track of up to 31 days is told at once.');
        return world.fleet.trackOf(vid, from, to);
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
        phone.unfollow = () => {
          for (const end of ends) end();
        };
      },
    }),
  },
};
