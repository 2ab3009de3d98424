/*
 * Offers the items of a fetched list in a picker, sorted, and reports the one chosen. The caller
 * owns both the fetching and the choice.
 */
import { useMemo } from 'react';
import { getSortedArray } from '../../base/lists';
import { getLabel, type LabelKey } from '../../store';
import { PickerComponent } from '../../ui/choosers';
import type { Fetching } from '../../ui/hooks';
import { Fetched } from '../../ui/kit';

interface Named {
  nm: string;
}

interface NamePickerProps<Item extends Named> {
  /** What is chosen, and how to choose it. */
  label: LabelKey;
  hint: LabelKey;
  of: Fetching<readonly Item[]>;
  chosen: Named | undefined;
  error?: string;
  onChoose: (item: Item) => void;
}

/** Chooses something from a server's list by its name. */
export function NamePicker<Item extends Named>({
  label,
  hint,
  of,
  chosen,
  error,
  onChoose,
}: NamePickerProps<Item>) {
  // The list is copied first so that sorting can't reorder the fetched data, which others may
  // hold. It is sorted again only when new data arrives.
  const byName = useMemo(() => getSortedArray([...(of.data ?? [])]) ?? [], [of.data]);
  const picker = (
    <PickerComponent<Named>
      labelText={getLabel(label)}
      title={getLabel(hint)}
      rowData={byName}
      itemLabel="nm"
      placeholder={chosen?.nm || getLabel(hint)}
      selectedItem={chosen ?? null}
      onValueChange={(item) => onChoose(item as Item)}
      showLoader={of.isAsking}
      error={!!error}
      errorText={error}
    />
  );
  // While asking, the picker stays in view with its own loader; otherwise Fetched decides from the
  // outcome whether it is shown.
  return of.isAsking ? picker : <Fetched of={of}>{() => picker}</Fetched>;
}
