import { type RefObject, useLayoutEffect, useState } from 'react';
import { landingActions } from '../../users/signin';
import '../../ui/fonts/everyday';
import { AppContainer } from './AppContainer';
import { Screens } from './Screens';
import { startServices } from './startServices';

/** What the user has pressed before the application was there to do it. */
export type Wish = (actions: typeof landingActions) => void;

/** The application with its services and screens. */
export function Running({ wish }: { wish: RefObject<Wish | undefined> }) {
  const [isStarted, setStarted] = useState(false);
  // Before the browser draws, as the first page would vanish for a moment.
  useLayoutEffect(() => {
    const stop = startServices();
    setStarted(true);
    return stop;
  }, []);
  const fulfilWish = () => {
    wish.current?.(landingActions);
    wish.current = undefined;
  };
  return (
    isStarted && (
      <AppContainer>
        <Screens onReady={fulfilWish} />
      </AppContainer>
    )
  );
}
