import { connectionChores } from '../../net/connectivity';
import { dynamicReceivers, OfflineData, staticReceivers } from '../../net/dispatch';
import { confirmWaiting, unconfirmedPayments } from '../../payments';
import { Common } from './Common';
import { leavingMatters } from './logout/leavingMatters';
import { Sessions } from './logout/Sessions';
import { Users } from './Users';

/** What the servers send for the account. */
staticReceivers.plug({
  userDetails: (list) => Users.instance.saveUserDetails(list),
  userSett: ([settings]) => {
    if (settings?.atyp) Users.instance.saveUserSettings(settings);
  },
  insurance: (list) => Users.instance.saveInsurance(list),
  glSubs: (plans) => Common.instance.devices.saveSubscriptionData(plans),
  glWarranties: (warranties) => Common.instance.devices.saveWarrantyData(warranties),
});
dynamicReceivers.plug({ syncIssueTs: (changed) => Users.instance.onSyncIssueTS(changed) });
leavingMatters.plug({
  waitingRequests: { settle: () => OfflineData.instance.settle() },
  // They go on only once the user is here again.
  payments: {
    settle: confirmWaiting,
    warning() {
      const texts = unconfirmedPayments();
      return texts.length ? { text: texts.join('\n\n'), count: texts.length } : undefined;
    },
  },
});
connectionChores.plug({
  sendUserOnEB: () => Users.instance.sendUserOnEB(),
  askToLogIn: () => Sessions.instance.askToLogIn(),
});
