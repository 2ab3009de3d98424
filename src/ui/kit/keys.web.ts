import type { KeyboardEvent, MouseEvent, RefObject } from 'react';
import type { View } from 'react-native';
import type { Key } from './keys';

/** Has a control react to keys while the focus is within it. */
export const onKeys = (actions: Partial<Record<Key, () => void>>): object => ({
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const act = actions[event.key as Key];
    if (!act) return;
    event.preventDefault();
    act();
  },
});

const STEPS: Readonly<Record<string, number>> = {
  ArrowUp: -1,
  ArrowLeft: -1,
  ArrowDown: 1,
  ArrowRight: 1,
};

/** The choices that a choice stands among: all of its kind in the nearest block that holds several. */
function choicesAround(choice: HTMLElement): HTMLElement[] {
  const kind = `[role=${choice.role}]:not([aria-disabled=true])`;
  let block = choice.parentElement;
  while (block && block.querySelectorAll(kind).length < 2) block = block.parentElement;
  return [...(block?.querySelectorAll<HTMLElement>(kind) ?? [])];
}

/** The space bar presses whatever has the focus, and arrows go from one choice to the next. */
export const touchableKeys: object = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    const { key, target, currentTarget: control } = event;
    if (target !== control) return;
    // A button does so by itself.
    if (key === ' ' && control.role !== 'button') {
      event.preventDefault();
      control.click();
    }
    const step = STEPS[key];
    if (!step || !['radio', 'menuitem', 'tab'].includes(control.role ?? '')) return;
    event.preventDefault();
    const choices = choicesAround(control);
    choices[choices.indexOf(control) + step]?.focus();
  },
};

/** What a mouse presses here does not take the focus from the field that is typed in. */
export const leavesFocus: object = {
  onMouseDown: (event: MouseEvent<HTMLElement>) => event.preventDefault(),
};

export const focusOn = (control: RefObject<View | null>): void => control.current?.focus();
