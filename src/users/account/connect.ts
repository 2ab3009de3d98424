import { onNewConnection } from '../../net/connectivity';
import { receiveDynamicData, receiveStaticData } from '../../net/dispatch';
import { Common } from './Common';
import { Users } from './Users';

/** What the servers send for the account. */
receiveStaticData({
  userDetails: (list) => Users.instance.saveUserDetails(list),
  userSett: ([settings]) => {
    if (settings?.atyp) Users.instance.saveUserSettings(settings);
  },
  insurance: (list) => Users.instance.saveInsurance(list),
  glSubs: (plans) => Common.instance.devices.saveSubscriptionData(plans),
  glWarranties: (warranties) => Common.instance.devices.saveWarrantyData(warranties),
});
receiveDynamicData({ syncIssueTs: (changed) => Users.instance.onSyncIssueTS(changed) });
onNewConnection({ sendUserOnEB: () => Users.instance.sendUserOnEB() });
