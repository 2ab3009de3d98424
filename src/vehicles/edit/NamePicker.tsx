import { useMemo } from 'react';
import { getSortedArray } from '../../base/lists';
import { getLabel, type LabelKey } from '../../store';
import { PickerComponent } from '../../ui/choosers';
import type { Named } from './rules';

interface NamePickerProps<Item extends Named> {
  /** What is chosen, and how to choose it. */
  label: LabelKey;
  hint: LabelKey;
  /** Undefined while they are on their way. */
  items: readonly Item[] | undefined;
  chosen: Named | undefined;
  error?: string;
  onChoose: (item: Item) => void;
}

/** Chooses a make or a model by its name. */
export function NamePicker<Item extends Named>({
  label,
  hint,
  items,
  chosen,
  error,
  onChoose,
}: NamePickerProps<Item>) {
  const byName = useMemo(() => getSortedArray([...(items ?? [])]) ?? [], [items]);
  return (
    <PickerComponent<Named>
      labelText={getLabel(label)}
      title={getLabel(hint)}
      rowData={byName}
      itemLabel="nm"
      placeholder={chosen?.nm || getLabel(hint)}
      selectedItem={chosen ?? null}
      onValueChange={(item) => onChoose(item as Item)}
      showLoader={!items}
      error={!!error}
      errorText={error}
    />
  );
}
