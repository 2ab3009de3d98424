import { phoneData } from '../../host';
import { Realm } from '../../store';
import { currentUser } from '../../store/selected';

/** A backup belongs to its user, and brings back the past of the user's own vehicles only. */
phoneData.plug({
  owner() {
    const user = currentUser();
    return user && { idx: user.idx, vehicles: Realm.objects('Bikes').map(({ idx }) => idx) };
  },
});
