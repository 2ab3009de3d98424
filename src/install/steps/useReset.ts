import { getLabel } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { showDialog } from '../../ui/dialogs';
import { useNavigation } from '../../ui/navigation';
import { Devices } from '../../vehicles';
import { RESET_PAGES } from './path';

/** Takes back a stage with all that follow it, once the user has confirmed that. */
export function useReset() {
  const { replace, isFocused } = useNavigation();
  const takeBack = async (stage: number) => {
    const vid = selectedVehicle()?.idx;
    const page = RESET_PAGES[stage - 1];
    if (!vid || !page) return;
    const isNoted = await Devices.instance.updateInstallationStage(vid, stage, {
      shouldReset: true,
    });
    if (isNoted && isFocused()) replace(page);
  };
  return (stage = 0) =>
    showDialog({
      body: { text: getLabel('CONF_RESET_STEP') },
      butConfig: {
        mkey: 'CUSTOM_DATE_MODAL',
        horizontal: true,
        buttons: [
          { title: getLabel('CANCEL_BUTTON') },
          { title: getLabel('RESET_TEXT'), positive: true, onPress: () => takeBack(stage) },
        ],
      },
    });
}
