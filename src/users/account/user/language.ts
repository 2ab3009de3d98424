import { request } from '../../../net';
import { getLang, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';

const { UNTOLD_LANGUAGE } = REALM_KEY_VALUE_KEYS;

/** A language that was chosen since then has been told by itself. */
const untoldLanguage = (): number | undefined => {
  const language = Realm.getValueFromKeyValue(UNTOLD_LANGUAGE);
  return language === Number(getLang()) ? language : undefined;
};

/** Has the server hear of the application's language, unless it is known to have done so. */
export async function tellLanguage(loader = false): Promise<void> {
  const alang = untoldLanguage();
  if (!alang) return;
  await request({
    method: 'PATCH',
    path: '/gl/users/devices/updateusersettings',
    body: { alang },
    road: 'plain',
    loader,
    context: 'language of a new account',
  });
}

/** The application's language after the server has named one: a choice still untold holds. */
export function languageAfter(told: number | undefined): number | undefined {
  const untold = untoldLanguage();
  if (told && told === untold) Realm.setKeyValue(UNTOLD_LANGUAGE, 0);
  return untold ?? told;
}
