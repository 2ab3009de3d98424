const listeners = new Set<() => boolean>();

/** Presses the back key; false when nobody has dealt with it. */
export const pressBack = (): boolean => [...listeners].some((listener) => listener());

const HERE = 'application';

/** An entry of the browser's history that its back button can leave without leaving the page. */
function holdBackButton(): void {
  if (window.history.state !== HERE) window.history.pushState(HERE, '');
}

/** The page's first entry and the one held; with no more there is nowhere to go back to. */
const OWN_ENTRIES = 2;

window.addEventListener('popstate', () => {
  if (pressBack() || window.history.length <= OWN_ENTRIES) holdBackButton();
  else window.history.back();
});

/** The browser's back button. When the listener answers false, the browser leaves the page. */
export function onBackPress(listener: () => boolean): () => void {
  holdBackButton();
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
