import { useEffect, useState } from 'react';
import { useOnline } from '../../net';

/** The picture that could not be loaded, if any. With the next connection it is tried again. */
export function useAbsent() {
  const [absent, setAbsent] = useState<string>();
  const isOnline = useOnline();
  useEffect(() => {
    if (isOnline) setAbsent(undefined);
  }, [isOnline]);
  return [absent, setAbsent] as const;
}
