/*
 * Plugs the emergency code into the shell, the replay of requests and the logout. All of it
 * happens on import, so importing the module is the whole set-up.
 */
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

// Each withdrawal path gets its own replayer, which passes on just the `offlineId`.
for (const path of WITHDRAWALS) {
  replayers.plug({ [path]: ({ offlineId }) => deliver(offlineId) });
}

leavingMatters.plug({
  callForHelp: {
    // There is no `settle` here: leaving warns about the own call but does not end it.
    warning: () =>
      mayBeOut(Emergency.instance.situation.get())
        ? { text: getLabel('EMER_OUTLASTS_LOGOUT'), count: 1 }
        : undefined,
  },
  promisedHelp: {
    // A victim still waiting for this user is declined before leaving.
    async settle() {
      const victim = Emergency.instance.waitingVictim;
      if (victim) await Emergency.instance.decline(victim);
    },
    warning() {
      const victim = Emergency.instance.waitingVictim;
      return victim && { text: getLabel('EMER_LOGOUT_WITHDRAWS', victim.nm), count: 1 };
    },
  },
});
