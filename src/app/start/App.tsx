import { useFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { StoreError, type StoreFault } from '../../store';
import { getLabel } from '../../store/labels';
import { takeOver } from '../../store/open';
import { fonts } from '../../ui/fonts';
import { THEMES, ThemeContext, themeContextValue } from '../../ui/theme';
import { AppContainer } from './AppContainer';
import './labels';
import { Notice } from './Notice';
import { Screens } from './Screens';
import { startServices } from './startServices';
import { explainFault, startStore } from './startStore';

type Stage = 'opening' | 'running' | StoreFault;

/** Opens the data and starts the services, or says why that is not possible. */
function useStart() {
  const [attempt, setAttempt] = useState<{ first?: () => Promise<void> }>({});
  const [stage, setStage] = useState<Stage>('opening');
  useEffect(() => {
    let stop = () => {};
    const start = async () => {
      await attempt.first?.();
      await startStore();
      stop = startServices();
      setStage('running');
    };
    start().catch((error) => {
      console.error(error);
      setStage(error instanceof StoreError ? error.fault : 'unavailable');
    });
    return () => stop();
  }, [attempt]);
  return { stage, tryAgain: (first?: () => Promise<void>) => setAttempt({ first }) };
}

const AT_START = themeContextValue(THEMES.AMBER);

export function App() {
  const { stage, tryAgain } = useStart();
  const [hasFonts, fontError] = useFonts(fonts);
  if (stage === 'opening' || !(hasFonts || fontError)) return null;
  if (stage !== 'running') {
    const isElsewhere = stage === 'elsewhere';
    return (
      <ThemeContext value={AT_START}>
        <Notice
          text={explainFault(stage)}
          button={getLabel(isElsewhere ? 'USE_HERE' : 'TRY_AGAIN')}
          onPress={() => tryAgain(isElsewhere ? takeOver : undefined)}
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
