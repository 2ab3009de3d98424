import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { showDialog } from '../../ui/dialogs';
import { Typography } from '../../ui/theme';

/** Explains why a tracker with a battery of its own may lock the engine late. */
export const showDeviceSleepModal = (): void =>
  showDialog({
    title: getLabel('SLEEP_DESC_HEADER'),
    headerStyle: [Typography.medium, { textAlign: 'center' }],
    body: { text: getLabel('SLEEP_DESC') },
    butConfig: {
      mkey: 'deviceSleepPopup',
      buttons: [
        {
          title: getLabel('OK_BUTTON'),
          positive: true,
          onPress: () => CL.logCustom('offer_popup_close'),
        },
      ],
    },
  });
