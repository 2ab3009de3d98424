import { showToast } from '../../../host';
import { failureText, Users } from '../../account';
import { INDIA } from '../person';
import type { City } from '../records';
import { Services } from '../Services';

/** Looks up the name of the city's state; nothing when that fails, of which the user is told. */
export async function withState(
  city: City,
  countryId = INDIA.gid,
): Promise<(City & { sName?: string }) | undefined> {
  const states = await Services.instance.getStatesApi(countryId);
  if (!states.ok) {
    showToast(failureText(states));
    return undefined;
  }
  return { ...city, sName: states.data?.find(({ idx }) => idx === city.sid)?.nm };
}

/** Keeps the city for the signed-in user. */
export async function saveCity(city: City): Promise<boolean> {
  const chosen = await withState(city, Users.instance.userInRealm?.ctrid ?? undefined);
  if (!chosen) return false;
  const { idx: cid, nm: cName, sid, sName = '' } = chosen;
  return Users.instance.updateStateCity({ cid, cName, sid, sName });
}
