import { useState } from 'react';
import { useEvents } from '../../base/bus';
import { useFetched } from '../../ui/hooks';
import { Users } from '../../users';
import { readCatalogue } from './catalogue';

/** What is known of the trackers on sale, read anew whenever it has been fetched. */
export function useResource<T>(read: () => T): T {
  const [data, setData] = useState(read);
  useEvents({ DEMO_RESOURCES_FETCHED: () => setData(read) });
  return data;
}

const fetchProducts = (_isMissing: true) => Users.instance.fetchProducts();

/** The trackers on sale; they are asked for here when the request of the home page has failed. */
export function useCatalogue() {
  const catalogue = useResource(readCatalogue);
  const asked = useFetched(fetchProducts, catalogue.products.length ? undefined : true);
  return { ...catalogue, asked };
}
