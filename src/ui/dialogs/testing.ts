import type { ReactElement } from 'react';
import { type AlertRecord, type ModalRecord, provide } from '../../base/services';

/** Writes down the dialogs that are opened, in place of showing them. */
export function noteDialogs(): AlertRecord[] {
  const dialogs: AlertRecord[] = [];
  const alertDialog = (dialog: AlertRecord) => void dialogs.push(dialog);
  const open = ({ content }: ModalRecord) =>
    alertDialog((content as ReactElement<AlertRecord>).props);
  provide({
    alertDialog,
    MC: { open, update() {}, close() {}, closeAll() {}, setAside: () => () => {} },
  });
  return dialogs;
}
