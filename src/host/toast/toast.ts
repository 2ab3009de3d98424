import { observable } from '../../base/observable';

const SHORT = 2000;
const LONG = 3500;

/** The text that is shown for a moment; drawn by `ToastView`. */
export const toast = observable('');
let timer: ReturnType<typeof setTimeout>;

/** Shows a text for a moment, in place of the one before. */
export function showToast(text: string, long = false): void {
  clearTimeout(timer);
  toast.set(text);
  timer = setTimeout(() => toast.set(''), long ? LONG : SHORT);
}
