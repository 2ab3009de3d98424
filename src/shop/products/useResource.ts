import { useState } from 'react';
import { useEvents } from '../../base/bus';

/** What is known of the trackers on sale, read anew whenever it has been fetched. */
export function useResource<T>(read: () => T): T {
  const [data, setData] = useState(read);
  useEvents({ DEMO_RESOURCES_FETCHED: () => setData(read) });
  return data;
}
