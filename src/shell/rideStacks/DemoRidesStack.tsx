import { useEvents } from '../../base/bus';
import { Stack, type StackTable, useNavigation } from '../../ui/navigation';
import { RIDE_PAGES } from './pages';
import { TopTabs } from './TopTabs';

export const PHONE_RIDE_PAGES = {
  DemoTopStack: { component: TopTabs },
  ...RIDE_PAGES,
  UnSyncedRides: { label: 'UNSYNCED_RIDES' },
} satisfies StackTable;

/** The rides that the phone itself records. Pages with a header of their own hide the one above. */
export function DemoRidesStack() {
  const { setOptions } = useNavigation();
  useEvents({ HIDE_REC_VIA_HEADER: (isHidden) => setOptions({ headerShown: isHidden !== true }) });
  return <Stack table={PHONE_RIDE_PAGES} />;
}
