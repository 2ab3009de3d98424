import { useCallback, useMemo, useSyncExternalStore } from 'react';
import {
  Realm,
  RealmWrapper,
  type Rows,
  type SharedRows,
  type SharedTableName,
  type StoreKey,
  type TableName,
} from '../../store';

type Value = string | number | boolean | null;

/** Draws the component again after each change to one of the tables. */
export function useTables(...tables: TableName[]): void {
  // Its own count tells React also of a commit between the drawing and the subscription.
  useSyncExternalStore(Realm.onCommit, () => Realm.countCommits(tables));
}

interface Narrowed<Narrow> {
  filtered(condition: string, ...values: readonly Value[]): Narrow;
}

/** The same result at each drawing, as long as the same is asked for. */
function useFiltered<Result extends Narrowed<Result>>(
  all: () => Result,
  table: string,
  condition: string | undefined,
  values: readonly Value[],
): Result {
  const wanted = JSON.stringify(values);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `all` gives the rows of the table
  return useMemo(() => {
    const rows = all();
    return condition ? rows.filtered(condition, ...JSON.parse(wanted)) : rows;
  }, [table, condition, wanted]);
}

/** Live rows: the component shows them as they are, whoever changes them. */
export function useRows<Name extends TableName>(
  table: Name,
  condition?: string,
  ...values: Value[]
): Rows<Name> {
  useTables(table);
  return useFiltered(() => Realm.objects(table), table, condition, values);
}

const onSharedCommit = (listener: () => void) => RealmWrapper.file.onCommit(listener);

/** Live rows of the file that the host keeps. */
export function useSharedRows<Name extends SharedTableName>(
  table: Name,
  condition?: string,
  ...values: Value[]
): SharedRows<Name> {
  useSyncExternalStore(onSharedCommit, () => RealmWrapper.file.countCommits([table]));
  return useFiltered(() => RealmWrapper.file.objects(table), table, condition, values);
}

/** The value kept under a key, the same object until it changes, and how to keep another. */
export function useKeyValue<Kept>(
  key: StoreKey<Kept>,
): [Kept | null, (value: NoInfer<Kept>) => void] {
  const text = useSyncExternalStore(
    Realm.onCommit,
    () => Realm.objectForPrimaryKey('KeyValue', key)?.value,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text stands for the value
  const value = useMemo(() => Realm.getValueFromKeyValue(key), [key, text]);
  const keep = useCallback((value: NoInfer<Kept>) => Realm.setKeyValue(key, value), [key]);
  return [value, keep];
}
