import { keepsBackups, phoneData, platform, soleRides } from '../../host';
import { getLabel, Realm } from '../../store';
import { currentUser } from '../../store/selected';
import { leavingMatters } from '../../users';

/** A backup belongs to its user, and brings back the past of the user's own vehicles only. */
phoneData.plug({
  owner() {
    const user = currentUser();
    return user && { idx: user.idx, vehicles: Realm.objects('Bikes').map(({ idx }) => idx) };
  },
});

leavingMatters.plug({
  ridesOnPhone: {
    warning() {
      const { toStay } = soleRides();
      if (!toStay) return undefined;
      const loss = getLabel('LOGOUT_DELETES_RIDES', toStay);
      const hasRemedy = keepsBackups && platform.isAndroid;
      const text = hasRemedy ? `${loss}\n${getLabel('BACKUP_KEEPS_RIDES')}` : loss;
      return { text, count: toStay };
    },
  },
});
