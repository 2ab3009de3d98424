/*
 * Shows dialogs under one shared title that are not dismissable; a question runs its callback only
 * from the yes button, as the no button carries none.
 */
import { alertDialog } from '../../base/services';
import { getLabel } from '../../store';

/** Asks before something about a share changes. */
export const confirm = (mkey: string, text: string, onYes: () => void): void =>
  alertDialog({
    title: getLabel('NOTE_LABEL'),
    body: { text },
    dismissable: false,
    butConfig: {
      mkey,
      buttons: [
        { title: getLabel('NO_MSG') },
        { title: getLabel('YES_MSG'), positive: true, onPress: onYes },
      ],
    },
  });

/**
 * Passes no buttons of its own.
 */
export const note = (text: string): void =>
  alertDialog({ title: getLabel('NOTE_LABEL'), body: { text }, dismissable: false });
