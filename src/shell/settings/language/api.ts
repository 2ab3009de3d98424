import { ask } from '../../../net';

/** The application's language, or that of calls, under the server's name for it. */
export type LanguageKind = 'alang' | 'lang';

export const saveLanguage = (kind: LanguageKind, id: number) =>
  ask({
    method: 'PATCH',
    path: '/gl/users/devices/updateusersettings',
    body: { [kind]: id },
    loader: true,
    context: 'change of language',
  });
