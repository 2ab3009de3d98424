import { replayers } from '../../net';
import { shellNeeds } from '../../shell';
import { getLabel } from '../../store';
import { leavingMatters } from '../../users';
import { Emergency } from './Emergency';
import { EmergencyAlertButton } from './EmergencyAlertButton';
import { pressEmergency } from './pressEmergency';
import { mayBeOut } from './rules';
import { deliver, WITHDRAWALS } from './withdrawals';

shellNeeds.plug({ callForHelp: pressEmergency, EmergencyAlertButton });

for (const path of WITHDRAWALS) {
  replayers.plug({ [path]: ({ offlineId }) => deliver(offlineId) });
}

leavingMatters.plug({
  emergency: {
    warning: () =>
      mayBeOut(Emergency.instance.situation.get()) ? getLabel('EMER_OUTLASTS_LOGOUT') : undefined,
  },
});
