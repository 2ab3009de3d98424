/**
 * Who wants the phone's back key: overlays and screens in one list. The newest is asked first, until
 * one answers that it has dealt with the press.
 */
type BackKeyHandler = () => boolean;

const handlers: BackKeyHandler[] = [];

/** Registers a handler as the newest; the answer withdraws it. */
export function onBackKey(handler: BackKeyHandler): () => void {
  handlers.push(handler);
  return () => {
    const at = handlers.lastIndexOf(handler);
    if (at >= 0) handlers.splice(at, 1);
  };
}

/**
 * One press: each handler is asked once, however often it is registered. False when nobody has dealt
 * with the press, and the system may act. With a last handler, none older than that is asked.
 */
export function pressBackKey(last?: BackKeyHandler): boolean {
  const asked = [...new Set(handlers.toReversed())];
  if (last) asked.splice(asked.indexOf(last) + 1);
  return asked.some((handler) => handlers.includes(handler) && handler());
}
