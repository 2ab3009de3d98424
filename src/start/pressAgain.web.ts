declare global {
  interface Window {
    /** What was pressed on the first page of a build before any script had come. */
    pressedEarly?: HTMLElement;
  }
}

/** Does what was asked for when nothing could answer yet. */
export function pressAgain(): void {
  document.getElementById('root')?.removeAttribute('onclick');
  window.pressedEarly?.click();
  window.pressedEarly = undefined;
}
