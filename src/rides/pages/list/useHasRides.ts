import { useEffect, useState } from 'react';
import { useEvents } from '../../../base/bus';
import { NativeBL } from '../../../host';

/** Whether there is a day to list; undefined as long as the phone looks for one, or fetches it. */
export function useHasRides(vid: number, isOnline: boolean): boolean | undefined {
  const [hasRides, setHasRides] = useState<boolean>();
  useEvents({
    SERVER_DAILY_RIDE_COUNT({ vid: listed = vid, count }) {
      // The rides by phone have a list of their own, above this one.
      if (listed !== vid) return;
      // An empty list says something only when it had days before.
      setHasRides((known) => (known === undefined && !count ? undefined : count > 0));
    },
  });
  useEffect(() => {
    // Days that are not here may still come.
    if (!isOnline) return undefined;
    let isOpen = true;
    NativeBL.getSdtOfLatestRide(
      vid,
      (sdt) => isOpen && !sdt && setHasRides((known) => known ?? false),
    );
    return () => {
      isOpen = false;
    };
  }, [vid, isOnline]);
  return hasRides;
}
