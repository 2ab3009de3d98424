import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { StoreError, type StoreFault } from '../../store';
import { getLabel } from '../../store/labels';
import { openStore } from '../../store/open';
import { fonts } from '../../ui/fonts';
import { THEMES, ThemeContext, themeContextValue } from '../../ui/theme';
import { AppContainer } from './AppContainer';
import './labels';
import { Notice } from './Notice';
import { Screens } from './Screens';
import { startServices, startStore } from './startServices';

type Stage = 'opening' | 'running' | StoreFault;

/** Opens the data and starts the services, or says why that is not possible. */
function useStart() {
  const [attempt, setAttempt] = useState(0);
  const [stage, setStage] = useState<Stage>('opening');
  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt starts it again
  useEffect(() => {
    let stop = () => {};
    openStore().then(
      (database) => {
        startStore(database);
        stop = startServices();
        setStage('running');
      },
      (error) => {
        console.error(error);
        setStage(error instanceof StoreError ? error.fault : 'unavailable');
      },
    );
    return () => stop();
  }, [attempt]);
  return { stage, tryAgain: () => setAttempt(attempt + 1) };
}

const AT_START = themeContextValue(THEMES.AMBER);

export function App() {
  const { stage, tryAgain } = useStart();
  const [hasFonts, fontError] = useFonts(fonts);
  if (stage === 'opening' || !(hasFonts || fontError)) return null;
  if (stage !== 'running') {
    const text = getLabel(`STORE_${stage.toUpperCase() as Uppercase<StoreFault>}`);
    return (
      <ThemeContext value={AT_START}>
        <Notice text={text} button={getLabel('TRY_AGAIN')} onPress={tryAgain} />
      </ThemeContext>
    );
  }
  return (
    <AppContainer>
      <Screens />
    </AppContainer>
  );
}
