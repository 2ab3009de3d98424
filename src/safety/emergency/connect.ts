import { shellNeeds } from '../../shell';
import { EmergencyAlertButton } from './EmergencyAlertButton';
import { EmergencyButton } from './EmergencyButton';

shellNeeds.plug({
  callForHelp: () => void EmergencyButton.instance.press(),
  EmergencyAlertButton,
});
