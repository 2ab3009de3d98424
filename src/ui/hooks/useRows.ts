import { useEffect, useMemo, useReducer } from 'react';
import { Realm, type Rows, type TableName } from '../../store';

/** Draws the component again after each change to one of the tables. */
export function useTables(...tables: TableName[]): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const names = tables.join();
  useEffect(
    () =>
      Realm.onCommit((changed) => names.split(',').some((name) => changed.has(name)) && redraw()),
    [names],
  );
}

/** Live rows: the component shows them as they are, whoever changes them. */
export function useRows<Name extends TableName>(
  table: Name,
  condition?: string,
  ...values: (string | number | boolean | null)[]
): Rows<Name> {
  useTables(table);
  const wanted = JSON.stringify(values);
  return useMemo(() => {
    const rows = Realm.objects(table);
    return condition ? (rows.filtered(condition, ...JSON.parse(wanted)) as Rows<Name>) : rows;
  }, [table, condition, wanted]);
}

/** The value kept under a key, and how to keep another. */
export function useKeyValue<Value>(key: string): [Value | null, (value: Value) => void] {
  useTables('KeyValue');
  return [Realm.getValueFromKeyValue<Value>(key), (value) => Realm.setKeyValue(key, value)];
}
