import { useState } from 'react';
import { useFetched } from '../../ui/hooks';
import { type DeliveryAddress, Users } from '../../users';

/** The user's saved addresses, with what has changed since they came. */
export function useAddresses() {
  const fetching = useFetched(Users.instance.getAddress);
  const [added, setAdded] = useState<readonly DeliveryAddress[]>([]);
  const [removed, setRemoved] = useState<readonly number[]>([]);
  const known = fetching.data ?? [];
  const list = [
    ...known,
    ...added.filter(({ idx }) => !known.some((address) => address.idx === idx)),
  ].filter(({ idx }) => !removed.includes(idx));
  return {
    fetching,
    list,
    add: (address: DeliveryAddress) => setAdded((before) => [...before, address]),
    remove: (idx: number) => setRemoved((before) => [...before, idx]),
  };
}
