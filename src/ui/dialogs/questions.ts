import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { getLabel } from '../../store/labels';
import { showDialog } from './dialog';
import { closeDialog } from './parts';
import type { DialogButton, DialogConfig } from './types';

interface Question extends Omit<DialogConfig, 'body' | 'butConfig'> {
  mkey: string;
  text?: string;
  /** In place of a text. */
  body?: () => ReactNode;
  /** What the buttons say: "Yes" and "No", or "Cancel" beside a word of its own. */
  yes?: string;
  no?: string;
  yesStyle?: StyleProp<TextStyle>;
  onNo?: () => void;
}

function ask(
  { mkey, text, body, yes, no, yesStyle, onNo, ...config }: Question,
  press: Omit<DialogButton, 'title'>,
  isOpen = false,
): void {
  const buttons = [
    {
      title: no ?? getLabel(yes ? 'CANCEL_BUTTON' : 'NO_MSG'),
      disable: press.disable,
      onPress: onNo,
    },
    { title: yes ?? getLabel('YES_MSG'), positive: true, titleStyle: yesStyle, ...press },
  ];
  const content = body ? { renderable: body() } : { text };
  showDialog({ ...config, body: content, butConfig: { mkey, buttons } }, isOpen);
}

/** Asks something that is answered with one of two buttons. */
export const showQuestion = ({ onYes, ...question }: Question & { onYes: () => void }): void =>
  ask(question, { onPress: onYes });

interface Work extends Question {
  /** True once it is done. */
  work: () => Promise<boolean>;
}

/**
 * Asks before something is done that takes a while, or changes the open question with its key. It stays
 * open until that has worked, so that nothing typed is lost and one can try again; its body is drawn
 * anew when the work begins, and when it has failed.
 */
export function showWorkDialog({ work, ...question }: Work, update = false): void {
  const draw = (disable: boolean, isOpen = true) =>
    ask({ dismissable: false, ...question }, { avoidDismiss: true, disable, onPress: run }, isOpen);
  let isWorking = false;
  const run = async () => {
    // The second of two quick taps may come before the button is off.
    if (isWorking) return;
    isWorking = true;
    draw(true);
    const isDone = await work();
    isWorking = false;
    if (isDone) closeDialog(question.mkey);
    else draw(false);
  };
  draw(false, update);
}
