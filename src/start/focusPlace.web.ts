const controls = () =>
  Array.from(document.querySelectorAll<HTMLElement>('button, [tabindex="0"]')).filter(
    ({ tabIndex }) => tabIndex === 0,
  );

let place = -1;

/** Notes on which control of the first page somebody stands with the keyboard or a screen reader. */
export function noteFocus(): void {
  place = controls().indexOf(document.activeElement as HTMLElement);
}

/** Lets them go on from there on the page that has taken its place, and looks the same. */
export function takeUpFocus(): void {
  controls()[place]?.focus({ preventScroll: true });
  place = -1;
}
