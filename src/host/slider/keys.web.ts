import type { KeyboardEvent } from 'react';

/** Hands over the keys that are pressed on a control; true says that one has been made use of. */
export const onKeys = (act: (key: string) => boolean): object => ({
  onKeyDown(event: KeyboardEvent) {
    if (act(event.key)) event.preventDefault();
  },
});
