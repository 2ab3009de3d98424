import { EVENT_TYPES } from '../../../base/bus';
import { CL, EE, RESTART } from '../../../base/services';
import { platform, showToast } from '../../../host';
import { getLabel, Realm } from '../../../store';
import { REALM_KEY_VALUE_KEYS } from '../../../store/constants';
import { closeDialog, showDialog, showRadioDialog } from '../../../ui/dialogs';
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

const DIALOG = 'changeLanguage';

const present = (kind: LanguageKind): number => Realm.getValueFromKeyValue(KINDS[kind].key) ?? 1;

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

async function change(kind: LanguageKind, id: number): Promise<void> {
  CL.logCustom(CL.analyticsEvents.button_click.languageChange_setting);
  confirm(kind, id, 'sending');
  const answer = await saveLanguage(kind, id);
  if (!answer.ok) {
    showToast(answer.text, true);
    confirm(kind, id, 'again');
    return;
  }
  if (kind === 'alang') {
    speak(id);
    return;
  }
  Realm.setKeyValue(KINDS[kind].key, id);
  closeDialog(DIALOG);
}

/** Asks whether it shall be so; the question stays while the answer is on its way to the server. */
function confirm(kind: LanguageKind, id: number, stage?: 'sending' | 'again'): void {
  const { title, text } = KINDS[kind];
  const { isAndroid } = platform;
  const dialog = {
    title: getLabel(title),
    body: { text: getLabel(text) },
    dismissable: false,
    butConfig: {
      mkey: DIALOG,
      buttons: [
        { title: getLabel(isAndroid ? 'NO_MSG' : 'CANCEL_BUTTON') },
        {
          title: getLabel(isAndroid ? 'YES_MSG' : 'OK_BUTTON'),
          positive: true,
          disable: stage === 'sending',
          avoidDismiss: isAndroid,
          onPress: () => change(kind, id),
        },
      ],
    },
  };
  showDialog(dialog, stage !== undefined);
}

/** Lets the user choose the language of the application, or that of calls. */
export function chooseLanguage(kind: LanguageKind): void {
  const current = present(kind);
  const { name, languages } = KINDS[kind];
  showRadioDialog({
    title: getLabel(name),
    options: languages,
    selectedValue: current,
    dismissOnSelect: true,
    onSelect: (id) => {
      if (id !== current) confirm(kind, id);
    },
  });
}

export function showAppLanguageModal(): void {
  CL.logCustom(CL.analyticsEvents.button_click.settings_chooseLanguage);
  chooseLanguage('alang');
}
