/** The application, in which addresses can be chosen before any of its pages asks for one. */
import '../../../index';
import { type AddressWishes, openAddressPicker, type PickedAddress } from '../../../src/support';

let picked: PickedAddress | undefined;

/** What a flow can have this page do. */
const commands = {
  pickAddress(wishes: AddressWishes = {}) {
    picked = undefined;
    openAddressPicker({
      ...wishes,
      getAddrDetails: (address) => {
        picked = address;
      },
    });
  },
  picked: () => picked,
};
export type Commands = typeof commands;

Object.assign(window, commands);
