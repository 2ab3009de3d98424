/*
 * Opens the store as soon as the module loads, then draws either the running application or a
 * notice that names the fault and offers another attempt. `useStart` runs each attempt in an
 * effect: open, load the signed-in part if needed, start the services, set the stage. `App` only
 * reads that stage and hands back the next way to open.
 */
import { useEffect, useState } from 'react';
import { StoreError, type StoreFault } from '../../store';
import { getLabel } from '../../store/labels';
import { takeOver } from '../../store/open';
import { useTextFonts } from '../../ui/fonts';
import { THEMES, ThemeContext, themeContextValue } from '../../ui/theme';
import { AppContainer } from './AppContainer';
import './labels';
import { loadSignedIn } from './loadSignedIn';
import { Notice } from './Notice';
import { isSignedIn } from './RootStage';
import { Screens } from './Screens';
import { startServices } from './startServices';
import { explainFault, startStore } from './startStore';

// Opening takes a while, in which the rest of the application gets ready.
const firstOpening = startStore();
// Whether it fails matters below.
firstOpening.catch(() => {});

type Stage = 'opening' | 'running' | StoreFault;

/** Opens the data and starts the services, or says why that is not possible. */
function useStart() {
  // The object around `open` is new on every press, so the effect runs again even when
  // `startStore` is tried twice in a row.
  const [attempt, setAttempt] = useState<{ open: () => Promise<void> }>(() => ({
    open: () => firstOpening,
  }));
  const [stage, setStage] = useState<Stage>('opening');
  useEffect(() => {
    let stop = () => {};
    const start = async () => {
      await attempt.open();
      // Needs the open store, and comes before the services: `RootStage.evaluate` chooses 'auth'
      // as long as `signedIn` is missing.
      if (isSignedIn()) await loadSignedIn();
      stop = startServices();
      setStage('running');
    };
    start().catch((error) => {
      console.error(error);
      // An error without a fault of its own, also one from `startServices`, counts as
      // 'unavailable'.
      setStage(error instanceof StoreError ? error.fault : 'unavailable');
    });
    return () => stop();
  }, [attempt]);
  return { stage, openWith: (open: () => Promise<void>) => setAttempt({ open }) };
}

const AT_START = themeContextValue(THEMES.AMBER);

export function App() {
  const { stage, openWith } = useStart();
  const hasFonts = useTextFonts();
  if (stage === 'opening' || !hasFonts) return null;
  if (stage !== 'running') {
    const isElsewhere = stage === 'elsewhere';
    return (
      <ThemeContext value={AT_START}>
        <Notice
          text={explainFault(stage)}
          button={getLabel(isElsewhere ? 'USE_HERE' : 'TRY_AGAIN')}
          onPress={() => openWith(isElsewhere ? () => takeOver().then(startStore) : startStore)}
        />
      </ThemeContext>
    );
  }
  return (
    <AppContainer>
      <Screens />
    </AppContainer>
  );
}
