/*
 * Shows a pill with the number of chosen labels and opens the modal that changes them; the labels
 * themselves belong to the parent, which gets the new list through onChange.
 */
import { View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { FilterPill } from '../../../ui/kit';
import { statsNeeds } from '../../needs';

interface LabelFilterProps {
  labels: readonly string[];
  onChange: (labels: string[]) => void;
}

/** Chooses whose labels a ride needs to count; nothing while there is nothing to choose with. */
export function LabelFilter({ labels, onChange }: LabelFilterProps) {
  // The modal is supplied through statsNeeds, and without it the pill is left out.
  const open = statsNeeds.get('openRideLabelFilterModal');
  if (!open) return null;
  const choose = () => {
    CL.logCustom(CL.analyticsEvents.button_click.filter_tags_free_stats);
    // The current labels go in as the preselection.
    open({ preLabels: labels }, onChange);
  };
  return (
    <View style={{ marginTop: 12, marginHorizontal: 16 }}>
      <FilterPill title={getLabel('FILTER_BY_TAGS')} count={labels.length} onPress={choose} />
    </View>
  );
}
