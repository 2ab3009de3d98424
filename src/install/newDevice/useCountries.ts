import { useCallback, useEffect, useState } from 'react';
import { useEvents } from '../../base/bus';
import { fetchCountries } from './api';

/** The countries by name; without an answer there are none until the phone is connected again. */
export function useCountries(): readonly { nm: string }[] {
  const [countries, setCountries] = useState<readonly { nm: string }[]>([]);
  const load = useCallback(async () => {
    const answer = await fetchCountries();
    if (answer.ok) setCountries([...answer.data].sort((a, b) => a.nm.localeCompare(b.nm)));
  }, []);
  useEffect(() => {
    load();
  }, [load]);
  useEvents({ WS_ONLINE_STATE: (isOnline) => isOnline && !countries.length && load() });
  return countries;
}
