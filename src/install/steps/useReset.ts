/*
 * Asks for confirmation, has the server reset the stage, and then puts the page of that stage in
 * place of the current one.
 */
import { getLabel } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { stepDueAt } from '../../store/trackers';
import { showWorkDialog } from '../../ui/dialogs';
import { useNavigation } from '../../ui/navigation';
import { Devices } from '../../vehicles';
import { selectedFitting } from './fitting';

/** Takes back a stage with all that follow it, once the user has confirmed that. */
export function useReset() {
  const { replace, isFocused } = useNavigation();
  const takeBack = async (stage: number) => {
    const vid = selectedVehicle()?.idx;
    const page = stepDueAt(stage, selectedFitting());
    // With no vehicle or no page for the stage there is nothing to send, and the dialog gets the
    // same answer as after a success.
    if (!vid || !page) return true;
    const isNoted = await Devices.instance.updateInstallationStage(vid, stage, {
      shouldReset: true,
    });
    if (isNoted && isFocused()) replace(page);
    return isNoted;
  };
  return (stage: number) =>
    showWorkDialog({
      mkey: 'CUSTOM_DATE_MODAL',
      text: getLabel('CONF_RESET_STEP'),
      yes: getLabel('RESET_TEXT'),
      work: () => takeBack(stage),
    });
}
