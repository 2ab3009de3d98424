import { phoneData } from '../../host';
import { Realm } from '../../store';
import { Users } from '../../users';

/** A backup belongs to its user, and brings back the past of the user's own vehicles only. */
phoneData.plug({
  owner() {
    const user = Users.instance.userInRealm;
    return user && { idx: user.idx, vehicles: Realm.objects('Bikes').map(({ idx }) => idx) };
  },
});
