import { type ReactElement, useEffect, useRef, useState, useSyncExternalStore } from 'react';
import {
  FlatList,
  type RefreshControlProps,
  StyleSheet,
  useWindowDimensions,
  type ViewToken,
} from 'react-native';
import { DayList, lists } from './DayList';
import { DayRow, heightOf, rowWidth } from './DayRow';
import { texts as known } from './texts';
import type { ListTap } from './types';

interface DayListViewProps {
  /** For the operations of the module; known once, right after the first drawing. */
  onHandle(handle: number): void;
  onTapCallback(event: { nativeEvent: ListTap }): void;
  refreshControl?: ReactElement<RefreshControlProps>;
  /** In place of the days when none has a ride with the chosen labels. */
  withoutMatch?: ReactElement;
  /** Below the last day when earlier ones may be missing. */
  ending?: ReactElement;
}

/** So much of a row has to be on the screen before its picture is drawn, in percent. */
const VIEWABILITY = { itemVisiblePercentThreshold: 10 };

/** The days of a vehicle, the latest first. */
export function DayListView({
  onHandle,
  onTapCallback,
  refreshControl,
  withoutMatch,
  ending,
}: DayListViewProps) {
  const [list] = useState(() => new DayList());
  const view = useRef<FlatList>(null);
  const shown = useSyncExternalStore(list.subscribe, list.read);
  const { vid, days, colors, hasFuel, captured, isWithoutMatch, isPartial } = shown;
  const texts = useSyncExternalStore(known.subscribe, known.get);
  const width = rowWidth(useWindowDimensions());
  const [inView, setInView] = useState<ReadonlySet<unknown>>(new Set());
  const latest = useRef(onTapCallback);
  latest.current = onTapCallback;
  const [onTap] = useState(() => (tap: ListTap) => latest.current({ nativeEvent: tap }));
  const [onViewableItemsChanged] = useState(
    () =>
      ({ viewableItems }: { viewableItems: ViewToken[] }) =>
        setInView(new Set(viewableItems.map(({ key }) => key))),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: a list is registered once
  useEffect(() => {
    list.scrollToTop = () => view.current?.scrollToOffset({ offset: 0 });
    const { handle, unregister } = lists.register(list);
    onHandle(handle);
    return () => {
      unregister();
      list.end();
    };
  }, []);

  if (!texts) return null;
  const height = heightOf(width, hasFuel);
  return (
    <FlatList
      // A list that begins without rows waits for a quiet moment before it draws any, which may not come.
      key={days.length ? 'days' : 'none'}
      ref={view}
      data={days}
      extraData={[inView, colors, captured, texts, width]}
      keyExtractor={({ start }) => String(start)}
      getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
      renderItem={({ item }) => (
        <DayRow
          vid={vid}
          day={item}
          texts={texts}
          colors={colors}
          hasFuel={hasFuel}
          isCaptured={item.start === captured}
          isInView={inView.has(String(item.start))}
          width={width}
          onTap={onTap}
        />
      )}
      refreshControl={refreshControl}
      ListEmptyComponent={isWithoutMatch ? withoutMatch : undefined}
      ListFooterComponent={isPartial && days.length ? ending : undefined}
      contentContainerStyle={isWithoutMatch && styles.whole}
      initialNumToRender={12}
      maxToRenderPerBatch={20}
      windowSize={31}
      updateCellsBatchingPeriod={10}
      onViewableItemsChanged={onViewableItemsChanged}
      viewabilityConfig={VIEWABILITY}
    />
  );
}

const styles = StyleSheet.create({ whole: { flexGrow: 1 } });
