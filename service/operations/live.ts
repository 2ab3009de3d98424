import { action } from '../kit/action';
import type { Feature } from '../kit/feature';
import { integer, listOf, record } from '../kit/fields';

export const live: Feature = {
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
