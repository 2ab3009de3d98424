type Show = (hear: (isOpen: unknown) => void, onClosed: (isTaken?: boolean) => void) => void;

/**
 * Has an offer shown by whoever hears of it. Resolves when it has closed, or at once when nobody shows
 * it; true when the user has taken it, and is not to be disturbed by another one.
 */
export const showOffer = (show: Show, countAsShown: () => void) =>
  new Promise<boolean>((resolve) => {
    let isShown = false;
    show(
      (isOpen) => {
        isShown ||= isOpen !== false;
      },
      (isTaken = false) => resolve(isTaken),
    );
    if (isShown) countAsShown();
    else resolve(false);
  });
