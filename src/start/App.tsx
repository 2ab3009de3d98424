import { lazy, Suspense, useEffect, useRef, useState } from 'react';
import { untilLoaded } from '../base/untilLoaded';
import { StoreError, type StoreFault } from '../store';
import { THEME_OPTIONS } from '../store/constants/settingsKeys';
import { getLabel, speakToNewUser } from '../store/labels';
import { isFirstStart, takeOver } from '../store/open';
import { useTextFonts } from '../ui/fonts';
import { THEMES, ThemeContext, themeContextValue } from '../ui/theme';
import { chosenScheme } from './chosenScheme';
import { FirstPage } from './FirstPage';
import '../texts/common';
import '../users/signin/landing/labels';
import './labels';
import { Notice } from './Notice';
import { explainFault, isSignedIn, startStore } from './startStore';
import { wantsGallery } from './wantsGallery';

type Stage = 'opening' | 'new' | 'open' | StoreFault;

/** A promise, and what fulfils it. */
function promised(): [promise: Promise<void>, fulfil: () => void] {
  let fulfil = () => {};
  const promise = new Promise<void>((resolve) => {
    fulfil = resolve;
  });
  return [promise, fulfil];
}

const [shown, tellShown] = promised();
const [opened, tellOpen] = promised();

const isNew = isFirstStart() && !wantsGallery;
if (isNew) speakToNewUser();
/** Nothing is asked for before a new user sees the first page, which needs none of it. */
const ready = isNew ? shown : Promise.resolve();
const firstOpening = ready.then(startStore);

const Running = lazy(async () => {
  await ready;
  const { Running } = await untilLoaded(() => import('./Running'));
  await opened;
  return { default: Running };
});

/** Opens the data, or says why that is not possible. */
function useData() {
  const [opening, open] = useState<Promise<void> | undefined>(firstOpening);
  const [stage, setStage] = useState<Stage>(isNew ? 'new' : 'opening');
  useEffect(() => {
    opening?.then(
      () => {
        tellOpen();
        setStage('open');
      },
      (error) => {
        console.error(error);
        setStage(error instanceof StoreError ? error.fault : 'unavailable');
        open(undefined);
      },
    );
  }, [opening]);
  return { stage, isOpening: opening !== undefined, open };
}

const AT_START = themeContextValue(THEMES.AMBER);

export function App() {
  const { stage, isOpening, open } = useData();
  const hasFonts = useTextFonts();
  const wantsOn = useRef(false);
  if (!hasFonts) return null;
  if (stage === 'opening' || stage === 'new' || stage === 'open') {
    const isWelcome = stage === 'new' || (stage === 'open' && !wantsGallery && !isSignedIn());
    const scheme = stage === 'open' ? chosenScheme() : THEME_OPTIONS.DARK;
    return (
      <Suspense
        fallback={isWelcome && <FirstPage scheme={scheme} wantsOn={wantsOn} onShown={tellShown} />}
      >
        <Running wantsOn={wantsOn} />
      </Suspense>
    );
  }
  const isElsewhere = stage === 'elsewhere';
  return (
    <ThemeContext value={AT_START}>
      <Notice
        text={explainFault(stage)}
        button={getLabel(isElsewhere ? 'USE_HERE' : 'TRY_AGAIN')}
        // Data that is opened twice does not know of its own changes.
        disabled={isOpening}
        onPress={() => open(isElsewhere ? takeOver().then(startStore) : startStore())}
      />
    </ThemeContext>
  );
}
