import { CL } from '../../../base/services';
import { Realm } from '../../../store';
import { goesWithUser } from '../../../store/keys';
import { tableNames } from '../tables';

/** Removes everything that the store knows of the user, at one go. */
export function removeTraces(): void {
  Realm.write(() => {
    for (const table of tableNames()) if (table !== 'KeyValue') Realm.delete(Realm.objects(table));
    Realm.delete([...Realm.objects('KeyValue')].filter(({ key }) => goesWithUser(key)));
  });
  Realm.purge().catch((error) => CL.logException('Traces of the user are left in the file', error));
}
