/*
 * Builds a cover over the whole window from plain DOM elements with inline styles, so that it
 * needs no stylesheet and no component tree; a press on its one button runs the caller's
 * `tryAgain`.
 */
import { tryAgainText } from './texts';

const STYLE = `
  position: fixed; inset: 0; z-index: 2147483647; padding: 32px; box-sizing: border-box;
  display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 24px;
  font: 18px/1.5 system-ui, sans-serif; text-align: center; color-scheme: light dark;
  background: Canvas; color: CanvasText;`;

const BUTTON_STYLE = `
  min-height: 44px; padding: 10px 24px; border: 1px solid; border-radius: 10px;
  font: inherit; color: inherit; background: none`;

/** Tells that the application has stopped, over a page whose own screens may be broken. */
export function showStopped(text: string, tryAgain: () => void): void {
  const cover = document.createElement('div');
  cover.setAttribute('role', 'alertdialog');
  cover.style.cssText = STYLE;
  const words = document.createElement('p');
  words.textContent = text;
  const button = document.createElement('button');
  button.textContent = tryAgainText();
  button.style.cssText = BUTTON_STYLE;
  button.onclick = tryAgain;
  cover.append(words, button);
  // Last in the body, it lies above an earlier layer of the same z-index, too.
  document.body.append(cover);
  // With the focus here, the Enter key is enough to try again.
  button.focus();
}
