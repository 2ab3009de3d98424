import type { ReactNode } from 'react';
import { getLabel } from '../../store/labels';
import { showDialog } from '.';
import { closeDialog } from './parts';
import type { DialogConfig } from './types';

interface WorkDialogConfig extends Omit<DialogConfig, 'body' | 'butConfig'> {
  mkey: string;
  /** A text, or what is drawn anew when the work begins, and when it has failed. */
  body: string | (() => ReactNode);
  /** What leaves the dialog, and what sets to work. */
  titles?: readonly [leave: string, work: string];
  onLeave?: () => void;
  /** True once it is done. */
  work: () => Promise<boolean>;
}

/**
 * Opens a dialog that asks before something is done that takes a while, or changes the open one with
 * its key. It stays open until that has worked, so that nothing typed is lost and one can try again.
 */
export function showWorkDialog(
  { mkey, body, titles, onLeave, work, ...config }: WorkDialogConfig,
  update = false,
): void {
  const [leave, begin] = titles ?? [getLabel('CANCEL_BUTTON'), getLabel('SAVE_BUTTON')];
  const draw = (disable: boolean, isOpen = true) =>
    showDialog(
      {
        dismissable: false,
        ...config,
        body: typeof body === 'string' ? { text: body } : { renderable: body() },
        butConfig: {
          mkey,
          buttons: [
            { title: leave, disable, onPress: onLeave },
            { title: begin, positive: true, avoidDismiss: true, disable, onPress: run },
          ],
        },
      },
      isOpen,
    );
  const run = async () => {
    draw(true);
    if (await work()) closeDialog(mkey);
    else draw(false);
  };
  draw(false, update);
}
