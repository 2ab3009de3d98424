import { useEvents } from '../../base/bus';
import { BackButton, Stack, type StackTable, useNavigation } from '../../ui/navigation';
import { RIDE_PAGES } from './pages';
import { TopTabs } from './TopTabs';

export const PHONE_RIDE_PAGES = {
  DemoTopStack: { component: TopTabs },
  ...RIDE_PAGES,
  UnSyncedRides: { label: 'UNSYNCED_RIDES' },
} satisfies StackTable;

/**
 * The rides that the phone itself records. Pages with a header of their own hide the one above; a page
 * without one is closed by its arrow.
 */
export function DemoRidesStack() {
  const { setOptions } = useNavigation();
  const arrowFor = (close?: () => void) =>
    setOptions({ headerLeft: () => <BackButton onPress={close} /> });
  useEvents({
    HIDE_REC_VIA_HEADER: (isHidden) => setOptions({ headerShown: isHidden !== true }),
    ON_NAV_BACK: arrowFor,
  });
  return <Stack table={PHONE_RIDE_PAGES} />;
}
