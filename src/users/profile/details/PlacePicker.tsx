/*
 * Offers places of any type that has a name, sorted, and passes the picked one to onChoose. The
 * choice itself stays with the caller.
 */
import { useMemo } from 'react';
import { getSortedArray } from '../../../base/lists';
import { getLabel, type LabelKey } from '../../../store/labels';
import { PickerComponent } from '../../../ui/choosers';

interface Props<Place extends { nm: string }> {
  label: LabelKey;
  places: readonly Place[];
  /**
   * Needs just a name, so a stored place can be shown even if it is not among places.
   */
  chosen: { nm: string } | undefined;
  hasFlags?: boolean;
  isWrong?: boolean;
  onChoose: (place: Place) => void;
}

/** Chooses a country, a state or a city by name; there is nothing to see where there is none. */
export function PlacePicker<Place extends { nm: string }>({
  label,
  places,
  chosen,
  hasFlags,
  isWrong,
  onChoose,
}: Props<Place>) {
  // Sorts a copy, as the caller's list is readonly, and again only when a different array arrives.
  const byName = useMemo(() => getSortedArray([...places]), [places]);
  if (!byName?.length) return null;
  const title = getLabel(label);
  return (
    <PickerComponent<{ nm: string }>
      labelText={title}
      title={title}
      rowData={byName}
      itemLabel="nm"
      extraItemLabel={hasFlags ? 'flag' : undefined}
      placeholder={chosen?.nm ?? title}
      selectedItem={chosen ?? null}
      onValueChange={(place) => onChoose(place as Place)}
      error={isWrong}
      showNoError
    />
  );
}
