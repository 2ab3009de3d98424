const swallow = (click: Event) => click.stopPropagation();

/** A browser presses what a mouse has dragged, right after it has let go. */
export function ignoreClick(): void {
  window.addEventListener('click', swallow, { capture: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}
