/*
 * Wraps the native list of days and steers it by a numeric handle, which `DayListView` reports
 * through `onHandle`. Before that, calls through the ref do nothing, except that chosen labels are
 * remembered. Once there is a handle, one effect configures the list and sends the labels, and a
 * second one recolours it when the theme changes. While the page has the focus, SCROLL_TO_TOP
 * brings the list back to its start.
 */
import { useFocusEffect } from '@react-navigation/native';
import {
  type ComponentProps,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { EVENT_TYPES } from '../../../base/bus';
import { EE } from '../../../base/services';
import { DayListView, RV } from '../../../host';
import type { ListData, ListTap } from '../../../host/rideList/types';
import { useTheme } from '../../../ui/theme';

export interface DaysHandle {
  refresh(): void;
  refreshOne(isCapturing: boolean, row: { sdt: number; task: string }): void;
  applyFilters(tags: readonly string[]): void;
}

interface RecyclerListViewProps
  extends Pick<ComponentProps<typeof DayListView>, 'refreshControl' | 'withoutMatch' | 'ending'> {
  ref?: Ref<DaysHandle>;
  /** One of `RVAdapters`. */
  type: number;
  data: Pick<ListData, 'vid' | 'showFuelStats'>;
  onTap: (tap: ListTap) => void;
}

/** The phone's own list of days, in the colours of the theme. */
export function RecyclerListView({ ref, type, data, onTap, ...parts }: RecyclerListViewProps) {
  const { theme, themeName, isDarkTheme } = useTheme();
  const [handle, setHandle] = useState<number>();
  // Name of the theme that the list was last given. Both effects share it: the first notes it, so
  // the second, which runs right after, does not recolour a list that was just configured.
  const drawn = useRef<string>(undefined);
  /** They may be chosen before the list has its handle. */
  const tags = useRef<readonly string[]>([]);
  const { vid, showFuelStats } = data;
  const colors = theme as unknown as Readonly<Record<string, string>>;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another theme needs no other rows
  useEffect(() => {
    if (handle === undefined) return;
    drawn.current = themeName;
    RV.configure(handle, type, { vid, showFuelStats, isDarkTheme, themeMap: colors });
    if (tags.current.length) RV.applyFilters(handle, type, { tags: tags.current });
  }, [handle, type, vid, showFuelStats]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: its colours come with the theme
  useEffect(() => {
    if (handle === undefined || drawn.current === themeName) return;
    drawn.current = themeName;
    RV.applyTheme(handle, { ...colors, isDarkTheme });
    RV.refresh(handle);
  }, [handle, themeName]);

  // A new object is made when the handle or the type changes. Callers must go through
  // `ref.current` each time, as a kept copy would still see the old handle.
  useImperativeHandle(
    ref,
    () => ({
      refresh: () => handle !== undefined && RV.refresh(handle),
      refreshOne: (isCapturing, row) =>
        handle !== undefined && RV.refreshOne(handle, isCapturing, row),
      applyFilters(chosen) {
        // Remembered even when there is a handle, since another vehicle or type configures the
        // list again and needs the labels once more.
        tags.current = chosen;
        if (handle !== undefined) RV.applyFilters(handle, type, { tags: chosen });
      },
    }),
    [handle, type],
  );
  useFocusEffect(
    useCallback(() => {
      // Bound to the focus, so a list that stays mounted behind another page does not scroll
      // along.
      if (handle === undefined) return undefined;
      const toTop = () => RV.scrollToTop(handle);
      EE.addEventListener(EVENT_TYPES.SCROLL_TO_TOP, toTop);
      return () => EE.removeEventListener(EVENT_TYPES.SCROLL_TO_TOP, toTop);
    }, [handle]),
  );
  return (
    <DayListView
      onHandle={setHandle}
      onTapCallback={({ nativeEvent }) => onTap(nativeEvent)}
      {...parts}
    />
  );
}
