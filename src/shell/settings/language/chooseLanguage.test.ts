import { beforeEach, expect, it, vi } from 'vitest';
import { provide } from '../../../base/services';
import { Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { MC, pressInDialog, startWithoutServers } from '../../../testing';
import { type LanguageKind, saveLanguage } from './api';
import { chooseLanguage } from './chooseLanguage';

vi.mock('./api', () => ({ saveLanguage: vi.fn() }));

const stored = (key: string) => Realm.objectForPrimaryKey('KeyValue', key)?.value;
const restart = vi.fn<() => void>();

/** Chooses a language by its id and presses the second button of the question that follows. */
function choose(kind: LanguageKind, id: number): void {
  chooseLanguage(kind);
  pressInDialog('radio', id - 1);
  if (MC.open.mock.lastCall) pressInDialog('button', 1);
}

beforeEach(() => {
  startWithoutServers();
  provide({ RESTART: restart });
  Realm.write(() => {
    Realm.create('Notification', {
      idx: 1,
      uid: 1,
      h: 'Fall',
      ir: false,
      msg: '',
      dc: 1,
      t: 4,
      c: 0,
      vid: 7,
    });
  });
  vi.mocked(saveLanguage).mockResolvedValue({ ok: true, data: undefined });
});

it('has the new language in the store when the application starts anew', async () => {
  let atRestart: unknown;
  restart.mockImplementation(() => {
    const settings = Realm.objects('UserSettings').at(0);
    atRestart = [stored('alang'), settings?.alang, Realm.objects('Notification').length];
  });
  choose('alang', 4);
  await vi.waitFor(() => expect(atRestart).toEqual(['4', 4, 0]));
});

it('changes the language of calls without a restart', async () => {
  choose('lang', 2);
  await vi.waitFor(() => expect(stored('cLang')).toBe('2'));
  expect(MC.close).toHaveBeenCalledWith('changeLanguage');
  expect(restart).not.toHaveBeenCalled();
});

it.each([2, 1])('lets the user take or refuse what another phone has chosen: %i', async (id) => {
  Realm.write(() => Realm.setKeyValue(REALM_KEY_VALUE_KEYS.ALANG, 2));
  choose('alang', id);
  await vi.waitFor(() => expect(restart).toHaveBeenCalledOnce());
  expect(stored('alang')).toBe(String(id));
});

it('sends nothing for the present language, and stores nothing that was refused', async () => {
  choose('alang', 1);
  expect(saveLanguage).not.toHaveBeenCalled();
  vi.mocked(saveLanguage).mockResolvedValue({ ok: false, text: 'Not now.' });
  choose('alang', 2);
  await vi.waitFor(() => expect(MC.update).toHaveBeenCalledTimes(2));
  const buttons = MC.update.mock.lastCall![0].content.props.butConfig.buttons;
  expect(buttons[1].disable).toBe(false);
  expect(stored('alang')).not.toBe('2');
});
