import { useSyncExternalStore } from 'react';
import { observable } from '../../base/observable';

/** Whether an overlay lies over the screens. */
export const covered = observable(false);

/** For what is covered: the screen reader of a phone would else go on into it. */
export const silenced = (isCovered: boolean) =>
  ({
    importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto',
    accessibilityElementsHidden: isCovered,
  }) as const;

/** `covered.get` also stands for what a page was drawn with that a build brings (`start/FirstPage`). */
export const useSilence = () =>
  silenced(useSyncExternalStore(covered.subscribe, covered.get, covered.get));
