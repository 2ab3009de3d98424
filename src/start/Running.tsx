import './texts';
import { type RefObject, useLayoutEffect, useState } from 'react';
import { init as initLabels } from '../store/labels';
import { landingActions } from '../users/signin';
import '../ui/fonts/everyday';
import { AppContainer } from './AppContainer';
import { takeUpFocus } from './focusPlace';
import { Screens } from './Screens';
import { startServices } from './startServices';

/** The application with its services and screens. */
export function Running({ wantsOn }: { wantsOn: RefObject<boolean> }) {
  const [isStarted, setStarted] = useState(false);
  // Before the browser draws, as the first page would vanish for a moment.
  useLayoutEffect(() => {
    // The first page may have changed the language until now.
    initLabels();
    const stop = startServices();
    setStarted(true);
    return stop;
  }, []);
  const goOn = () => {
    if (wantsOn.current) landingActions.onStart();
    else takeUpFocus();
    wantsOn.current = false;
  };
  return (
    isStarted && (
      <AppContainer>
        <Screens onReady={goOn} />
      </AppContainer>
    )
  );
}
