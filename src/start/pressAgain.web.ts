declare global {
  interface Window {
    /** What was pressed on the first page of a build before any script had come. */
    pressedEarly?: HTMLElement[];
  }
}

/** Does what was asked for when nothing could answer yet. */
export function pressAgain(): void {
  const root = document.getElementById('root');
  if (root) root.onclick = null;
  for (const control of window.pressedEarly ?? []) {
    control.style.opacity = '';
    control.click();
  }
  window.pressedEarly = undefined;
}
