import { Users } from '../../account';
import type { TitledCity } from '../rules';

type ChosenCity = Pick<TitledCity, 'idx' | 'nm' | 'sid' | 'sName'>;

/** Keeps the city for the signed-in user. */
export const saveCity = ({ idx, nm, sid, sName = '' }: ChosenCity): Promise<boolean> =>
  Users.instance.updateStateCity({ cid: idx, cName: nm, sid, sName });
