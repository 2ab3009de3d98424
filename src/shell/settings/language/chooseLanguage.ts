import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE, RESTART } from '../../../base/services';
import { platform } from '../../../host';
import { didWork } from '../../../net';
import { getLabel, getLang, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { showRadioDialog, showWorkDialog } from '../../../ui/dialogs';
import { LANGUAGES } from '../../../users';
import { type LanguageKind, saveLanguage } from './api';

const ALL = Object.entries(LANGUAGES).map(([id, title]) => ({ value: Number(id), title }));

const KINDS = {
  alang: {
    key: REALM_KEY_VALUE_KEYS.ALANG,
    languages: ALL,
    name: 'CHANGE_APP_LANG_TEXT',
    title: platform.isAndroid ? 'RESTART_TARVO_APP' : 'RESTART_TARVO_REQ',
    text: platform.isAndroid ? 'CHANGE_LANG_CONFIRM_TEXT' : 'IOS_APP_REBOOT_NOTIF',
  },
  lang: {
    key: REALM_KEY_VALUE_KEYS.CLANG,
    languages: ALL.slice(0, 2),
    name: 'CHANGE_CALL_LANG_TEXT',
    title: 'CHANGE_CALL_LANG_TEXT',
    text: 'CALL_LANG_DESC',
  },
} as const;

const stored = (kind: LanguageKind): number => Realm.getValueFromKeyValue(KINDS[kind].key) ?? 1;

/** The texts are chosen at the start, so the application has to start anew. */
function speak(id: number): void {
  EE.emitEvent(EVENT_TYPES.LANG_CHANGE, id);
  Realm.write(() => {
    // They were written in the language before.
    Realm.delete(Realm.objects('Notification'));
    Realm.setKeyValue(KINDS.alang.key, id);
    const settings = Realm.objects('UserSettings').at(0);
    if (settings) settings.alang = id;
  });
  RESTART();
}

async function change(kind: LanguageKind, id: number): Promise<boolean> {
  CL.logCustom(CL.analyticsEvents.button_click.languageChange_setting);
  if (!didWork(await saveLanguage(kind, id))) return false;
  if (kind === 'alang') speak(id);
  else Realm.setKeyValue(KINDS[kind].key, id);
  return true;
}

function confirm(kind: LanguageKind, id: number): void {
  const { title, text } = KINDS[kind];
  showWorkDialog({
    mkey: 'changeLanguage',
    title: getLabel(title),
    text: getLabel(text),
    yes: platform.isAndroid ? undefined : getLabel('OK_BUTTON'),
    work: () => change(kind, id),
  });
}

/** Lets the user choose the language of the application, or that of calls. */
export function chooseLanguage(kind: LanguageKind): void {
  const next = stored(kind);
  // Another phone may have chosen a language that is spoken here only after a restart.
  const current = kind === 'alang' ? Number(getLang()) : next;
  const { name, languages } = KINDS[kind];
  showRadioDialog({
    title: getLabel(name),
    options: languages,
    selectedValue: current,
    dismissOnSelect: true,
    onSelect: (id) => {
      if (id !== current || id !== next) confirm(kind, id);
    },
  });
}

export function showAppLanguageModal(): void {
  CL.logCustom(CL.analyticsEvents.button_click.settings_chooseLanguage);
  chooseLanguage('alang');
}
